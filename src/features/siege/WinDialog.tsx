/*
 * Shows a victory picture with a message over the whole screen until the player taps it. The
 * message comes through open and may hold formatted text.
 */
import { signal } from '@preact/signals';
import type { RichContent } from '@/rules/text';
import { Backdrop, BaseDialog, Label, Picture, Pressable, RichText } from '@/ui';
import css from './siege.module.css';

/** The city has been taken. */
export class WinDialog extends BaseDialog<RichContent> {
  override readonly layer = 'dialog_top';
  /**
   * A signal, so that opening the dialog again with another message redraws it.
   */
  private readonly title = signal<RichContent>('');

  override open(title: RichContent) {
    this.title.value = title;
  }

  override render() {
    return (
      <Backdrop>
        <Pressable name="bg_canvas" class={css.victory} onClick={() => this.onClose()}>
          <Picture path="siege/victory" class={css.triumph} />
          <span class={css.ribbon}>攻城胜利</span>
          <RichText name="txt_title" size="large" align="center" class={css.tidings} text={this.title.value} />
          <Label tone="dim">点击任意处继续</Label>
        </Pressable>
      </Backdrop>
    );
  }
}
