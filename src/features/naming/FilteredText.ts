import { signal } from '@preact/signals';
import { TextUtils, texts } from '@/rules/text';
import { DialogCtrl } from '@/ui';

const t = texts('ui_login');

/** The text of a box that is checked for blocked words at every change. */
export class FilteredText {
  readonly text = signal('');
  readonly blocked = signal(false);

  /** What the player typed. A blocked word masks all of it. */
  type(typed: string) {
    this.offer(typed);
    if (this.blocked.value) this.text.value = TextUtils.Block(typed);
  }

  /** A text from elsewhere, which stays readable even when it is blocked. */
  offer(text: string) {
    this.text.value = text;
    this.blocked.value = TextUtils.Block_word_stock(text);
    if (this.blocked.value) DialogCtrl.instance.showMsg(t('create_role.屏蔽字'));
  }
}
