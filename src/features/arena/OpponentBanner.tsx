/*
 * Draws one opponent as a column, with the rank over the figure, the name and the button. It keeps
 * no state, and onChallenge is declared without arguments, so the parent itself has to know which
 * opponent the banner stands for.
 */
import type { AthleticPlayer } from '@/protocol';
import { texts } from '@/rules/text';
import { Button, Column, Label, RichText } from '@/ui';
import { LordFigure } from '@/widgets/LordPortrait';
import css from './arena.module.css';

const t = texts('ui-arena');

export function OpponentBanner({ opponent, onChallenge }: { opponent: AthleticPlayer; onChallenge(): void }) {
  return (
    <Column align="center" gap={6} class={css.banner}>
      <RichText name="txt_rank" size="large" bold outlined text={t.rich('排名', { rank: opponent.rank })} />
      <LordFigure iconId={opponent.icon} width={248} height={316} fading />
      <Label name="txt_name" title size="large" tone="gold" align="center" width={248} truncate outlined>
        {opponent.playerName}
      </Label>
      <Button name="btn_challenge" onClick={onChallenge}>
        挑 战
      </Button>
    </Column>
  );
}
