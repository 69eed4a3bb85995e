/*
 * Shows a text while it is revealed, inside one button that passes its clicks to the Reveal. The
 * Reveal decides whether a click completes or closes the text.
 */
import { Player } from '@/game/player/Player';
import { AssetConst } from '@/platform/AssetConst';
import { assets } from '@/platform/assets';
import type { DialogueGuideBean } from '@/rules/guide/GuideBean';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { classes, Mark, Picture } from '@/ui';
import { renderNodes } from '@/ui/kit/RichText';
import { lordFigureUrl } from '@/widgets/LordPortrait';
import type { SpeechCue } from './Cue';
import css from './Speech.module.css';

/** By a dialogue's `aside`. */
const FORMS = [css.narration, css.box, css.plot, css.title];
/**
 * The index of `css.box` in `FORMS`, the one form with a speaker. The two must change together.
 */
const SPEAKER_BOX = 1;

/**
 * If there is no figure for the speaker, the hero's picture takes its place, in the portrait
 * style. An empty `dialogueName` gives way to the player's name.
 */
function Speaker({ step }: { step: DialogueGuideBean }) {
  const lord = Player.instance.getBean();
  const figure = step.isPlayer ? lordFigureUrl(lord.iconId) : assets.url(`guide/speaker/${step.dialogueIcon}`);
  return (
    <>
      <Picture class={figure ? css.figure : css.portrait} src={figure ?? AssetConst.getHeroUrl(step.dialogueIcon)} />
      <span class={css.name}>{step.dialogueName || lord.playerName}</span>
    </>
  );
}

/**
 * The reveal's signals are read only here, so that a new character redraws the words and not the
 * speaker.
 */
function Words({ reveal }: Pick<SpeechCue, 'reveal'>) {
  return (
    <>
      <span class={css.words}>{renderNodes(reveal.nodes)}</span>
      {reveal.closable && (
        <span class={css.more} data-anchor="more">
          <Mark icon="down" />
        </span>
      )}
    </>
  );
}

/** A dialogue in one of its four forms, or a scroll. The whole stage takes its taps. */
export function Speech({ cue: { step, reveal } }: { cue: SpeechCue }) {
  // The comparison narrows the union, so `aside` is read from dialogues alone. A scroll leaves
  // this undefined and gets its own style.
  const dialogue = step.guideType === GuideConstants.dialogue ? step : undefined;
  return (
    <button type="button" class={css.speech} data-anchor="speech" onClick={() => reveal.tap()}>
      <span class={classes(css.form, dialogue ? FORMS[dialogue.aside] : css.scroll)}>
        {dialogue?.aside === SPEAKER_BOX && <Speaker step={dialogue} />}
        <Words reveal={reveal} />
      </span>
    </button>
  );
}
