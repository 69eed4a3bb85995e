/*
 * Asks for consent with two buttons: refusing quits the game, agreeing closes the dialog and hands
 * over to the shared `Agreement`, which stores the consent and runs whatever action waited for it.
 */
import { quitGame } from '@/game/session/director';
import { BaseView, Button, Plate, Window } from '@/ui';
import type { Agreement } from './Agreement';
import { AgreementLinks } from './AgreementLinks';
import css from './login.module.css';

export class AgreementPrompt extends BaseView {
  override readonly layer = 'dialog';

  constructor(private readonly agreement: Agreement) {
    super('alert');
  }

  override render() {
    const buttons = (
      <>
        <Button name="btn_refuse" kind="lacquer" onClick={quitGame}>
          拒 绝
        </Button>
        <Button name="btn_agree" onClick={() => this.accept()}>
          同 意
        </Button>
      </>
    );
    return (
      <Window title="用户协议及隐私保护指引" size="small" width={1100} footer={buttons}>
        <Plate padding={40}>
          <p class={css.prose}>
            欢迎来到 Wrenfold。进入游戏之前，请您仔细阅读
            <AgreementLinks />
            ，了解您的权利，以及我们如何使用您的信息。
          </p>
          <p class={css.prose}>如您接受以上内容，请点击“同 意”开始游戏。</p>
        </Plate>
      </Window>
    );
  }

  private accept(): void {
    // Closing comes first, because `agreement.accept` runs the waiting action at once, and that
    // action may bring up something of its own.
    this.onClose();
    this.agreement.accept();
  }
}
