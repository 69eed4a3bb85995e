/*
 * Draws one row of the mail list: a checkbox, an icon, the title, the sender and the time. Ticking
 * is reported through onCheck and kept by the caller.
 */
import { AwardManager } from '@/game/rewards/AwardManager';
import type { MailBean } from '@/protocol';
import { momentText, TextUtils } from '@/rules/text';
import { Column, Glyph, Label, Row, Slot, Spacer, Toggle } from '@/ui';
import { battleOf, senderOf } from './mailContent';

const TITLE_LENGTH = 19;
/**
 * The keys are the kinds of battle that battleOf can report; a further kind needs an icon here.
 */
const BATTLE_ICONS = { harry: 'fire', attack: 'battle', defend: 'shield' };

function MailIcon({ mail }: { mail: MailBean }) {
  const battle = battleOf(mail);
  const shared = { size: 84, badge: !mail.readed };
  // An ordinary mail changes its icon once read. A battle mail keeps the icon of its kind, so
  // there only the badge tells that it is unread.
  if (!battle) return <Slot {...shared} icon={mail.readed ? 'scroll' : 'mail'} />;
  const result = <Label tone={battle.won ? 'green' : 'red'}>{battle.won ? '胜' : '败'}</Label>;
  return <Slot {...shared} icon={BATTLE_ICONS[battle.kind]} count={result} />;
}

export function MailRow({
  mail,
  checked,
  onCheck,
}: {
  mail: MailBean;
  checked: boolean;
  onCheck: (checked: boolean) => void;
}) {
  // The gift mark disappears once the attachments are claimed, even though the mail still lists
  // them.
  const hasGift = !mail.geted && AwardManager.getAwardOfMailBean(mail).length > 0;
  return (
    <>
      <Toggle name="toggle_mail" label="选择邮件" value={checked} onChange={onCheck} />
      <MailIcon mail={mail} />
      <Column grow gap={4}>
        <Row gap={8}>
          <Label name="txt_title" bold={!mail.readed} tone={mail.readed ? 'plain' : 'gold'} truncate>
            {TextUtils.setLength(mail.title ?? '', TITLE_LENGTH)}
          </Label>
          {hasGift && <Glyph icon="gift" tone="gold" />}
        </Row>
        <Row>
          <Label size="small" tone="dim" truncate>
            {senderOf(mail)}
          </Label>
          <Spacer />
          <Label size="small" tone="dim">
            {momentText(mail.serverTime)}
          </Label>
        </Row>
      </Column>
    </>
  );
}
