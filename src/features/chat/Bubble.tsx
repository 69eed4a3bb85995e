/*
 * Draws one chat message as a portrait beside a header line and the text. Header and text go
 * through `RichText`, while the time is a plain label that is left out when there is none. Without
 * an `iconId`, or with 0, the portrait falls back to the gong icon.
 */
import { classes, Label, RichText, Row } from '@/ui';
import { LordPortrait } from '@/widgets/LordPortrait';
import css from './chat.module.css';
import type { Speech } from './messages';

/** One message: the player's own on the right, all others on the left. */
export function Bubble({ speech, onPortrait }: { speech: Speech; onPortrait?: () => void }) {
  const { header, text, own, system, iconId, time } = speech;
  return (
    <div class={classes(css.message, own && css.own, system && css.system)}>
      <LordPortrait name="sp" size={88} iconId={iconId} icon={iconId ? undefined : 'gong'} onClick={onPortrait} />
      <div class={css.words}>
        <Row>
          <RichText name="txt_info" text={header} size="small" tone="gold" />
          {time && (
            <Label name="txt_time" size="small" tone="dim">
              {time}
            </Label>
          )}
        </Row>
        <RichText name="txt_msg" text={text} class={css.bubble} />
      </div>
    </div>
  );
}
