import { signal } from '@preact/signals';
import { serverNow } from '@/game/TimeManager';
import { TextUtils, texts } from '@/rules/text';
import { DialogCtrl } from '@/ui';

const t = texts('ui_chat');

const TIME_REPEAT = 2000;
const EMPTY_MESSAGE_INTERVAL = 5000;

const toast = (key: string) => DialogCtrl.instance.showMsg(t(`chat_main.${key}`));

/** A message being written, and the rules that every message must pass. Each check tells the player why it fails. */
export class Draft {
  /** What the box shows, which is not always the text that is held for sending. */
  readonly shown = signal('');
  readonly blocked = signal(false);

  private message = '';
  private lastMsg: string | undefined;
  private sendMsgTime = 0;
  private msgEmptyTmpTime = 0;

  /** `minGapMs` is the shortest time between two messages. */
  constructor(private readonly minGapMs: number) {}

  /** Nothing is in the box, and nothing is held for another try. */
  get isEmpty(): boolean {
    return this.message === '';
  }

  type(text: string) {
    this.shown.value = text;
    this.blocked.value = false;
    this.hold(text);
  }

  /** Editing has ended: takes the box's text, and masks it if it has a blocked word. */
  commit() {
    if (!this.shown.value || this.blocked.value) return;
    this.hold(this.shown.value);
    this.blocked.value = !this.requireClean();
    if (this.blocked.value) this.shown.value = TextUtils.Block(this.message);
  }

  hold(message: string) {
    this.message = message;
  }

  requireText(): boolean {
    if (this.message) return true;
    if (serverNow() - this.msgEmptyTmpTime > EMPTY_MESSAGE_INTERVAL) {
      this.msgEmptyTmpTime = serverNow();
      toast('内容不能为空提示');
    }
    return false;
  }

  requireClean(): boolean {
    const isClean = !TextUtils.Block_word_stock(this.message);
    if (!isClean) toast('屏蔽字');
    return isClean;
  }

  /** Empties the box. A text that comes too soon stays held, so that another tap sends it. */
  send(deliver: (text: string) => void) {
    const { message } = this;
    const elapsed = serverNow() - this.sendMsgTime;
    this.shown.value = '';
    this.blocked.value = false;
    if (elapsed <= this.minGapMs) return toast('发言太快提示');
    if (elapsed < TIME_REPEAT && message === this.lastMsg) return toast('重复发言太快提示');
    this.sendMsgTime = serverNow();
    this.msgEmptyTmpTime = 0;
    this.lastMsg = message;
    this.message = '';
    deliver(message);
  }
}
