import { signal } from '@preact/signals';
import { BaseDialog, Button, Glyph, guide, IconButton, Paper, TextInput, Window } from '@/ui';
import { FilteredText } from './FilteredText';

export interface NameDialogArgs {
  /** Shown while the box is empty. */
  readonly oldname?: string;
  /** Shows the button that runs `fun1`, which asks the server for a name to offer. */
  readonly isRandom: boolean;
  /** Checks the name and sends it. */
  readonly fun: (name: string, close: () => void) => void;
  readonly fun1?: (offer: (name: string) => void) => void;
}

/** The box for a lord's, a hero's or a legion's name. It lets no blocked word through; other checks are the opener's. */
export class ChangeNameDialog extends BaseDialog<NameDialogArgs> {
  override readonly layer = 'dialog_top';
  private readonly args = signal<NameDialogArgs | undefined>(undefined);
  private readonly input = new FilteredText();

  override open(args: NameDialogArgs) {
    this.args.value = args;
  }

  override render() {
    const args = this.args.value;
    if (!args) return null;
    const footer = (
      <Button name="btn_sure" disabled={this.input.blocked.value} onClick={() => this.submit(args)}>
        确 定
      </Button>
    );
    return (
      <Window
        name="bg_canvas"
        title="更改名称"
        size="small"
        onClose={guide.running ? undefined : () => this.onClose()}
        footer={footer}
      >
        <Paper row padding={44} gap={24}>
          <Glyph icon="seal" size={72} tone="red" />
          <TextInput
            name="shuru"
            label="名称"
            grow
            height={92}
            style={{ fontSize: '42px', textAlign: 'center' }}
            value={this.input.text.value}
            placeholder={args.oldname || '请输入名称'}
            onChange={(typed) => this.input.type(typed)}
            onEnter={() => this.submit(args)}
          />
          {args.isRandom && (
            <IconButton
              name="btn_random"
              label="随机名称"
              icon="refresh"
              kind="lacquer"
              size={88}
              onClick={() => this.suggest(args)}
            />
          )}
        </Paper>
      </Window>
    );
  }

  /** A name that comes late gives way to what the player has typed since. */
  private suggest({ fun1 }: NameDialogArgs) {
    const before = this.input.text.value;
    fun1?.((name) => this.input.text.value === before && this.input.offer(name));
  }

  private submit({ fun }: NameDialogArgs) {
    if (!this.input.blocked.value) fun(this.input.text.value, () => this.onClose());
  }
}
