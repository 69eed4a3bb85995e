import { texts } from '@/rules/text';
import { BaseView, Window } from '@/ui';
import css from './login.module.css';

const t = texts('ui_login');

/** A frame never says that it failed. Another site's answer is opaque, so there only the network can be judged. */
async function isReachable(url: string): Promise<boolean> {
  const response = await fetch(url, { mode: 'no-cors' }).catch(() => undefined);
  return response !== undefined && (response.ok || response.type === 'opaque');
}

/** One of the operator's web pages in a window, without its scripts: those could call the phone app, payments included. */
export class PageView extends BaseView {
  override readonly layer = 'dialog_top';

  constructor(
    private readonly title: string,
    private readonly url: string,
  ) {
    super('show');
  }

  override async open(): Promise<void> {
    if ((this.url && (await isReachable(this.url))) || this.scope.disposed) return;
    this.onClose();
    this.showMsg(t('webView.加载失败'));
  }

  override render() {
    return (
      <Window title={this.title} size="large" onClose={() => this.onClose()}>
        <iframe class={css.page} title={this.title} src={this.url || undefined} sandbox="" />
      </Window>
    );
  }
}
