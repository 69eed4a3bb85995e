/*
 * Sets the game's name above the current panel and surrounds the panel with the corner buttons and
 * the foot. The consent toggle writes through `toggleAgree`, so the choice is stored as well as
 * shown. Since `agree.value` is read while rendering, accepting the prompt also moves the toggle.
 */
import type { ComponentChildren } from 'preact';
import { versionText } from '@/game/session/connections';
import { host } from '@/platform/host';
import { UpdateConst } from '@/platform/update/UpdateConst';
import { IconButton, Toggle } from '@/ui';
import { Wordmark } from '@/widgets/Wordmark';
import { AgeView } from './AgeView';
import type { Agreement } from './Agreement';
import { AgreementLinks } from './AgreementLinks';
import { LoginNotice } from './LoginNotice';
import css from './login.module.css';

/** What stands around every sign-in panel: the game's name, the corner buttons, the agreement and the versions. */
export function LoginFrame({ agreement, children }: { agreement: Agreement; children: ComponentChildren }) {
  // Without children only the name is drawn. That is the state before the first panel is chosen,
  // so the notice button and the toggle cannot be used yet. The resource version appears on the
  // phone runtime alone.
  return (
    <div class={css.frame}>
      <Wordmark />
      {children && (
        <>
          {children}
          <nav class={css.corner}>
            <IconButton name="noticebtn" icon="gong" caption="公告" onClick={() => new LoginNotice().present()} />
            <IconButton name="btn_showAge" caption="适龄提示" onClick={() => new AgeView().present()}>
              <span class={css.age}>16+</span>
            </IconButton>
          </nav>
          <footer class={css.foot} data-surface="dark">
            <span data-anchor="txt_game_version">游戏版本：{versionText()}</span>
            <span class={css.consent}>
              <Toggle
                name="toggleAgree"
                value={agreement.agree.value}
                onChange={(agree) => agreement.toggleAgree(agree)}
              >
                我已阅读并同意
              </Toggle>
              <AgreementLinks />
            </span>
            <span data-anchor="txt_res_version">{host.isPhoneRuntime && `资源版本：${UpdateConst.resVersion}`}</span>
          </footer>
        </>
      )}
    </div>
  );
}
