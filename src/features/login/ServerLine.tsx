/*
 * Draws a server as one line, shared by the quick panel and the server list. The status number
 * picks both the badge's tone and its text key, so a new status needs an entry in each.
 */
import { type ServerBean, ServerConstants } from '@/protocol';
import { texts } from '@/rules/text';
import { Label, Row, Tag, type Tone } from '@/ui';
import { serverTitle } from './serverTabs';

const t = texts('ui_login');

const STATUS_TONES: Record<number, Tone> = {
  [ServerConstants.SERVER_STATUS_NORMAL]: 'green',
  [ServerConstants.SERVER_STATUS_VINDICATE]: 'dim',
  [ServerConstants.SERVER_STATUS_FULL]: 'red',
  [ServerConstants.SERVER_STATUS_BUSY]: 'gold',
};

/** A server's status badge and name. A status that the client does not know has no badge. */
export function ServerLine({ server }: { server: ServerBean }) {
  const tone = STATUS_TONES[server.status];
  // Maintenance dims the name too; a full server changes only its badge.
  const closed = server.status === ServerConstants.SERVER_STATUS_VINDICATE;
  return (
    <Row gap={24} grow align="center">
      {tone && <Tag tone={tone}>{t(`服务器状态.${server.status}`)}</Tag>}
      <Label size="large" tone={closed ? 'dim' : undefined} truncate>
        {serverTitle(server)}
      </Label>
    </Row>
  );
}
