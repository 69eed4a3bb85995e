/*
 * Pairs a resource's item cell with one rich text that joins the number and an optional note, so
 * the two read as one.
 */
import type { ResourceKey } from '@/game/resources/ResourceKey';
import { Markup, type RichContent } from '@/rules/text';
import { RichText, Row } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';

/** An amount of a resource, written out in full. */
export function Amount({ id, amount, note }: { id: ResourceKey; amount: number; note?: RichContent }) {
  return (
    <Row gap={14}>
      <ItemCell id={id} size={84} />
      <RichText text={Markup.join([String(amount), note])} />
    </Row>
  );
}
