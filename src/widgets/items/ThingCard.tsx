/*
 * Lays out a thing's cell beside its name and whatever the caller passes as children, with the
 * description across the full width below.
 */
import type { ComponentChildren } from 'preact';
import type { ItemDetailInfo } from '@/game/items/things';
import { TextUtils } from '@/rules/text';
import { Column, Label, RichText, Row } from '@/ui';
import { ItemCell } from './ItemCell';

/** A thing's picture, name and description. The children say how many the player owns. */
export function ThingCard({ info, children }: { info: ItemDetailInfo; children: ComponentChildren }) {
  // The description sits outside the row, and an empty one adds no element at all.
  return (
    <>
      <Row gap={24}>
        <ItemCell info={info} plain />
        <Column gap={8}>
          <Label name="txt_name" size="large" tone="gold" quality={info.quality} bold>
            {info.name}
          </Label>
          {children}
        </Column>
      </Row>
      {info.des && <RichText name="txt_des" text={TextUtils.interpret(info.des)} />}
    </>
  );
}
