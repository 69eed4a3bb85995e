/*
 * Shows who the player is and how far he has come, with the portrait leading to the role screen
 * and the VIP mark to the VIP screen. It holds no state: each render reads the player's record,
 * the VIP level and the battle value afresh from their owners.
 */
import { getAllBattleValue } from '@/game/home/fiefValues';
import { Player } from '@/game/player/Player';
import { VipData } from '@/game/player/VipData';
import { AssetConst } from '@/platform/AssetConst';
import { IconButton, Label, openView, PanelConst, Pressable, ProgressBar, Row } from '@/ui';
import css from './hud.module.css';

export function PlayerCard() {
  // `iconId` has to pass through `getPlayerIconNum` before it can name a picture. `currExp` is
  // measured against `needExp`, so 300 of 1200 fills a quarter of the bar.
  const { iconId, playerName, level, currExp, needExp } = Player.instance.getBean();
  return (
    <div class={css.card}>
      <IconButton
        name="btn_role"
        label="君主"
        kind="lacquer"
        size={132}
        class={css.portrait}
        picture={AssetConst.getPlayerIconUrl(AssetConst.getPlayerIconNum(iconId))}
        onClick={() => openView(PanelConst.RoleView, { gid: 0 })}
      />
      <div class={css.lord}>
        <Row gap={12}>
          <Label name="txt_name" grow bold truncate>
            {playerName}
          </Label>
          <Label name="txt_lv" tone="gold" class={css.whole}>
            {level}级
          </Label>
        </Row>
        <Row gap={8}>
          <Label name="txt_battle_value" grow tone="gold" size="small" truncate>
            战力 {getAllBattleValue()}
          </Label>
          <Pressable name="btn_VIP" class={css.vip} onClick={() => openView(PanelConst.VipView)}>
            VIP {VipData.instance.getLevel()}
          </Pressable>
        </Row>
        <ProgressBar name="bar_exp" label="经验" value={currExp} max={needExp} />
      </div>
    </div>
  );
}
