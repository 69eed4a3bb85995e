/*
 * Draws the head that letters and battle reports share: title, sender and time above a divider.
 * Sender and time go through senderOf and momentText, as in the mail list, so both places show the
 * same words for a mail.
 */
import type { MailBean } from '@/protocol';
import { momentText } from '@/rules/text';
import { Column, Divider, Label, Row } from '@/ui';
import css from './mail.module.css';
import { senderOf } from './mailContent';

export function Letterhead({ mail }: { mail: MailBean }) {
  return (
    <Column gap={8}>
      <Label class={css.title} size="large" tone="gold" bold align="center">
        {mail.title}
      </Label>
      <Row justify="between">
        <Label name="txt_sender" size="small" tone="dim">
          发件人：{senderOf(mail)}
        </Label>
        <Label size="small" tone="dim">
          {momentText(mail.serverTime)}
        </Label>
      </Row>
      <Divider />
    </Column>
  );
}
