/*
 * Renders the links to the service agreement and the privacy policy, each opening its page in a
 * new `PageView`. The login frame and the consent prompt share it, so both offer the same two
 * pages.
 */
import { GameConst } from '@/platform/GameConst';
import { Pressable } from '@/ui';
import css from './login.module.css';
import { PageView } from './PageView';

function PageLink({ name, title, url }: { name: string; title: string; url: string }) {
  return (
    <Pressable name={name} class={css.link} onClick={() => new PageView(title, url).present()}>
      《{title}》
    </Pressable>
  );
}

export function AgreementLinks() {
  return (
    <span>
      <PageLink name="show_service" title="服务协议" url={GameConst.serviceUrl} />和
      <PageLink name="show_private" title="隐私政策" url={GameConst.privateUrl} />
    </span>
  );
}
