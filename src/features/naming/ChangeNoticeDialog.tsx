/*
 * Lets a player write an announcement and hands it to the opener's `fun`. What is typed passes
 * through a `FilteredText`, whose `blocked` signal disables the confirm button, while an empty
 * text is caught on submit.
 */
import { texts } from '@/rules/text';
import { BaseDialog, Button, TextArea, Window } from '@/ui';
import { FilteredText } from './FilteredText';

const t = texts('ui-nation');

export interface NoticeDialogArgs {
  /** Sends the announcement. */
  readonly fun: (text: string) => void;
}

/** The box for a legion's or a nation's announcement. */
export class ChangeNoticeDialog extends BaseDialog<NoticeDialogArgs> {
  private readonly input = new FilteredText();
  /**
   * No signal is needed, as `render` doesn't read it.
   */
  private args: NoticeDialogArgs | undefined;

  override open(args: NoticeDialogArgs) {
    this.args = args;
  }

  override render() {
    const { text, blocked } = this.input;
    const footer = (
      <Button name="btn_sure" disabled={blocked.value} onClick={() => this.submit(text.value)}>
        确 定
      </Button>
    );
    return (
      <Window name="bg_canvas" title="更改公告" size="small" onClose={() => this.onClose()} footer={footer}>
        <TextArea
          name="shuru"
          label="公告"
          placeholder="点击输入..."
          rows={6}
          value={text.value}
          onChange={(typed) => this.input.type(typed)}
        />
      </Window>
    );
  }

  private submit(text: string) {
    // `blocked` starts out false, so the button works on an empty box; this check refuses it and
    // leaves the dialog open.
    if (!text) return this.showMsg(t('change_announce.公告内容为空提示'));
    this.args?.fun(text);
    // Closes without waiting for an outcome, since `fun` reports none.
    this.onClose();
  }
}
