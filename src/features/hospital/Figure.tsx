/*
 * Lays out a dim caption over a large gold value, with an optional coin.
 */
import type { ComponentChildren } from 'preact';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Column, Label, Row } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';

/** A figure under its caption; `copper` puts the coin before it. */
export function Figure({
  caption,
  copper,
  children,
}: {
  caption: string;
  copper?: boolean;
  /**
   * These land inside a gold Label, so a caller who wants another tone nests a Label of its own,
   * as GodView does for the number of wounded.
   */
  children: ComponentChildren;
}) {
  return (
    <Column align="center" gap={4}>
      <Label tone="dim" size="small">
        {caption}
      </Label>
      <Row gap={8}>
        {copper && <ResourceIcon id={ResourceKeys.copper} />}
        <Label tone="gold" size="large" bold>
          {children}
        </Label>
      </Row>
    </Column>
  );
}
