import type { ComponentChildren } from 'preact';
import { Label, Picture, Row } from '@/ui';
import { RankMedal } from '@/widgets/RankMedal';
import { Showcase } from '@/widgets/Showcase';

/** Whoever heads a board: a lord in person, any other by an emblem. Both are URLs. */
export interface Leader {
  readonly name: ComponentChildren;
  readonly figure?: string;
  readonly emblem?: string;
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
      {emblem && <Picture src={emblem} size={210} />}
    </Showcase>
  );
}
