/*
 * Writes a legion rank's name in bold, gold from TITLE_DUJUN upward and blue for the ranks below.
 */
import { LegionConstants } from '@/protocol';
import { LegionTextInfo } from '@/rules/legions/LegionTextInfo';
import { Label } from '@/ui';

export function RankName({ rank }: { rank: number }) {
  return (
    <Label name="txt_title" bold color={rank >= LegionConstants.TITLE_DUJUN ? '#ebc80e' : '#6a97d0'}>
      {LegionTextInfo.getLegionTitle(rank)}
    </Label>
  );
}
