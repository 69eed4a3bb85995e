/*
 * Draws a lord's portrait with his name beside it, cutting the name short where the room runs out.
 */
import type { PlayerInfoBean } from '@/protocol';
import { Label, Row } from '@/ui';
import { LordPortrait } from '@/widgets/LordPortrait';

/** A lord in a table's row. */
export function LordName({ lord }: { lord: PlayerInfoBean }) {
  return (
    <Row>
      <LordPortrait iconId={lord.iconId} size={70} />
      <Label name="txt_name" truncate>
        {lord.playerName}
      </Label>
    </Row>
  );
}
