/*
 * Draws the cue that the overlay holds in front, and a skip button over it once the tutorial
 * offers one. The Tutorial writes cues to the Overlay, and rendering reads them from the overlay's
 * signals. `init` ties saving, hints and the confinement of keys to the view's scope, and `open`
 * starts the chapters only if the tutorial is running.
 */
import { effect } from '@preact/signals';
import { GuideManager } from '@/game/guide/GuideManager';
import { guideOverlay } from '@/game/guide/guideOverlay';
import { SECOND_MS } from '@/rules/time';
import { BaseView, Button, Column, guide } from '@/ui';
import type { Cue } from './Cue';
import { confineKeys } from './confineKeys';
import { followHints } from './followHints';
import css from './GuideDialog.module.css';
import { Overlay } from './Overlay';
import { Arrow, Pointer } from './Pointer';
import { Speech } from './Speech';
import { Tutorial } from './Tutorial';
import { Veil } from './Veil';

/** A number that the server has refused, or not answered, is sent again. */
const SAVING_MS = 5 * SECOND_MS;

/**
 * The index is the answer's place in the step's text, which is split at `|`, and picks the
 * callback in the same place: for `a|b`, the second button calls `choose(1)`.
 */
function Answers({ cue }: { cue: Extract<Cue, { kind: 'choice' }> }) {
  return (
    <Column name="answers" class={css.answers} gap={32}>
      {cue.answers.map((answer, index) => (
        <Button key={answer} kind="lacquer" size="large" onClick={() => cue.choose(index)}>
          {answer}
        </Button>
      ))}
    </Column>
  );
}

/** The overlay of the tutorial and of go-to hints. It lasts as long as the main scene, and mostly draws nothing. */
export class GuideDialog extends BaseView {
  override readonly layer = 'guide';
  override readonly modal = false;

  /**
   * Must stay above `tutorial`: fields are initialized in order, and that one's initializer reads
   * this one.
   */
  private readonly overlay = new Overlay(this.scope);
  private readonly tutorial = new Tutorial(this.overlay, this.scope);

  override init() {
    const { front: cue } = this.overlay;
    GuideManager.instance.save();
    this.scope.add(effect(() => this.keepSaving()));
    this.scope.add(guideOverlay.fill(this.overlay));
    this.scope.add(followHints());
    // The second function yields the target only for a pointer without `tapped`. With one, the
    // button drawn over the hole takes the click in the target's place.
    this.scope.add(
      confineKeys(
        () => cue.value !== undefined && cue.value.kind !== 'arrow',
        () => (cue.value?.kind === 'pointer' && !cue.value.tapped ? cue.value.tracker.element : undefined),
      ),
    );
  }

  override open() {
    if (guide.running) this.tutorial.start();
  }

  override render() {
    return (
      <>
        {this.renderCue()}
        {this.tutorial.skippable.value && (
          <Button name="btn" class={css.skip} icon="fast" onClick={() => GuideManager.instance.finish()}>
            跳过引导
          </Button>
        )}
      </>
    );
  }

  /**
   * Runs as an effect. The returned cleanup disposes of the child scope before the next run, so
   * that a second timer never joins the first.
   */
  private keepSaving() {
    if (GuideManager.instance.isSaved) return undefined;
    const unsaved = this.scope.child();
    unsaved.every(SAVING_MS, () => GuideManager.instance.save());
    return () => unsaved.dispose();
  }

  private renderCue() {
    const cue = this.overlay.front.value;
    if (!cue) return null;
    // Returns ahead of the veil, so that the game stays open to taps beneath an arrow.
    if (cue.kind === 'arrow') return <Arrow box={cue.tracker.box} step={cue.step} />;
    return (
      <div class={css.overlay} data-anchor="stage">
        <Veil cue={cue} background={this.overlay.background.value} troops={this.overlay.troops.value} />
        {cue.kind === 'pointer' && <Pointer cue={cue} />}
        {cue.kind === 'speech' && <Speech cue={cue} />}
        {cue.kind === 'choice' && <Answers cue={cue} />}
      </div>
    );
  }
}
