/*
 * Shows the VIP level held by `VipData` and, below the top level, the progress to the next. Level
 * 0 is drawn as a name in place of a picture. At `TOP_VIP_LEVEL` a closing line replaces the bar,
 * so no name is asked for beyond the top.
 */
import { VipData } from '@/game/player/VipData';
import { TOP_VIP_LEVEL, VipInfo } from '@/game/player/VipInfo';
import { AssetConst } from '@/platform/AssetConst';
import { Column, Label, Picture, ProgressBar, Row } from '@/ui';

const PURPLE_QUALITY = 4;

/** The player's VIP level, and how far it is to the next. */
export function VipStanding() {
  const vip = VipData.instance;
  // `needed` is the whole sum for the next level, not the rest of it: with 300 paid of 500, the
  // label says 200 and the bar stands at 300 of 500.
  const [level, paid, needed] = [vip.getLevel(), vip.getCurrentGold(), vip.getNextGold()];
  return (
    <Row grow gap={24}>
      {level > 0 ? (
        <Picture name="sp" src={AssetConst.getVipUrl(level)} size={100} alt={VipInfo.getVipName(level)} />
      ) : (
        <Label name="lv" title size="huge" tone="gold">
          {VipInfo.getVipName(0)}
        </Label>
      )}
      {level < TOP_VIP_LEVEL ? (
        <Column grow gap={8}>
          <Label name="nextVip">
            离<Label quality={PURPLE_QUALITY}>{VipInfo.getVipName(level + 1)}</Label>还需充值：{needed - paid}
          </Label>
          <ProgressBar name="exp" tone="gold" value={paid} max={needed} caption />
        </Column>
      ) : (
        <Label title size="huge" tone="gold">
          位极人臣，尽享全部特权
        </Label>
      )}
    </Row>
  );
}
