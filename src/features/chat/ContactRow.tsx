/*
 * Fills one row of a contact list with portrait, name, level and an info button. The level is left
 * out only when it is undefined, so a level of 0 still shows.
 */
import { Column, IconButton, Label } from '@/ui';
import { LordPortrait } from '@/widgets/LordPortrait';
import type { Contact } from './contacts';

export function ContactRow({ contact, onInfo }: { contact: Contact; onInfo: () => void }) {
  return (
    <>
      <LordPortrait iconId={contact.iconId} size={80} />
      <Column grow gap={0}>
        <Label name="txt_name" bold truncate>
          {contact.playerName}
        </Label>
        {contact.playerLv !== undefined && (
          <Label name="txt_lv" size="small" tone="dim">
            {contact.playerLv}级
          </Label>
        )}
      </Column>
      <IconButton name="btn_info" label="玩家信息" icon="person" onClick={onInfo} />
    </>
  );
}
