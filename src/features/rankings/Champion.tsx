import type { ComponentChildren } from 'preact';
import { Label, Row } from '@/ui';
import { RankMedal } from '@/widgets/RankMedal';
import { Showcase } from '@/widgets/Showcase';

/** Whoever heads a board: a lord in person, by the URL of his figure, any other by an emblem. */
export interface Leader {
  readonly name: ComponentChildren;
  readonly figure?: string;
  readonly emblem?: ComponentChildren;
}

export function Champion({ name, figure, emblem }: Leader) {
  const caption = (
    <Row height={76}>
      <RankMedal rank={1} />
      <Label size="large" tone="gold" bold>
        {name}
      </Label>
    </Row>
  );
  return (
    <Showcase scenery="scene/hall" width={460} subject={figure} caption={caption}>
      {emblem}
    </Showcase>
  );
}
