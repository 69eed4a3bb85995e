import { NationInfo } from '@/game/nations/NationInfo';
import { AssetConst } from '@/platform/AssetConst';
import type { LegionBean } from '@/protocol';
import { Label, Picture, Row } from '@/ui';

/** A legion in a table's row, under its nation's banner. `flagged` also writes the nation after the name. */
export function LegionName({ legion: { name = '', nationId }, flagged }: { legion: LegionBean; flagged?: boolean }) {
  return (
    <Row>
      <Picture src={AssetConst.getNationIconUrl(nationId)} size={60} />
      <Label name="txt_legion_name" tone="gold">
        {flagged ? `${name}（${NationInfo.instance.getFlag(nationId)}）` : name}
      </Label>
    </Row>
  );
}
