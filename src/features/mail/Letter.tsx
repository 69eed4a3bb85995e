/*
 * Shows a mail as plain text under its letterhead, with the attachments on a plate below. Claiming
 * is handed to MailManager; no state is kept here, so the button gives way to the tag only when
 * the mail is drawn again with geted set.
 */
import { MailManager } from '@/game/mail/MailManager';
import { AwardManager } from '@/game/rewards/AwardManager';
import type { MailBean } from '@/protocol';
import { Button, Label, Paper, Plate, Scroll, Tag } from '@/ui';
import { RewardList } from '@/widgets/items/RewardList';
import { Letterhead } from './Letterhead';

/** An ordinary mail, with its attachments. */
export function Letter({ mail }: { mail: MailBean }) {
  // An empty list leaves out the whole plate, button and tag included.
  const attachments = AwardManager.getAwardOfMailBean(mail);
  return (
    <>
      <Paper name="p0" grow padding={32}>
        <Letterhead mail={mail} />
        <Scroll name="txt_content">
          <Label>{mail.content}</Label>
        </Scroll>
      </Paper>
      {attachments.length > 0 && (
        <Plate row align="center">
          <RewardList name="attachments" grow scroll named lines={attachments} />
          {mail.geted ? (
            <Tag tone="green">已领取</Tag>
          ) : (
            <Button name="btn_get" onClick={() => MailManager.instance.claim(mail)}>
              领 取
            </Button>
          )}
        </Plate>
      )}
    </>
  );
}
