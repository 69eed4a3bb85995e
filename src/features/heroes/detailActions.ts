/*
 * Carries out what a player can ask for on one hero. Each function first checks whether the action
 * is possible, then shows a message, opens the next view or sends a request. Dismissing and
 * renaming send theirs from a dialog's callback, so they finish after the function has returned.
 */
import { isIdle } from '@/game/heroes/availability';
import { HeroUpgradeDataManager } from '@/game/heroes/HeroUpgradeDataManager';
import { HeroWineDataManager } from '@/game/heroes/HeroWineDataManager';
import { ALL, Item } from '@/game/items/Item';
import { showGetDialog } from '@/game/items/showGetDialog';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { type HeroBean, ItmeType, OpenFunctionId } from '@/protocol';
import { ask, DialogConst, DialogCtrl, guide, openDialog, openView, PanelConst } from '@/ui';
import { isPlaced } from './heroLists';
import { piecesOfPart, wornOn } from './pieces';
import { dismissalText, nameRefusal, t } from './wording';

const dialogs = DialogCtrl.instance;

export function openRebirth(hero: HeroBean) {
  // The count depends on the hero and serves both as the limit and as the number in the message.
  const count = HeroUpgradeDataManager.instance.getRebirthDataNum(hero);
  if (hero.rebirthCount < count) openDialog(DialogConst.RebirthDialog, { herobean: hero });
  else dialogs.showMsg(t('hero_rebirth.武将最大转生次数', { count }));
}

export function openRankUp(hero: HeroBean) {
  if (HeroWineDataManager.instance.getHeroWineData(hero)) {
    openView(PanelConst.HeroWineView, hero);
    return;
  }
  // No further rule exists at this point, so the hero's own count is the maximum to name.
  dialogs.showMsg(t('hero_wine.武将最大升段次数', { count: hero.wineCount }));
  guide.report(PanelConst.HeroInfoNewView, 'topRank');
}

export function openHone(hero: HeroBean) {
  if (!isIdle(hero)) dialogs.showMsg(t('hero_no_idle'));
  else if (!HeroUpgradeDataManager.instance.getUpgradeRule(hero)) dialogs.showMsg(t('hero_upgrade.次数上限'));
  else openView(PanelConst.HeroUpgradeView, hero);
}

export function openEquipment(hero: HeroBean, part: number) {
  // piecesOfPart counts worn pieces too, so this branch means that the player owns none for the
  // part.
  if (piecesOfPart(part).length === 0) showGetDialog(new Item(ALL, ItmeType.equip));
  else if (Player.instance.IsFunctionalOpenOfid(OpenFunctionId.equip_put)) {
    openView(PanelConst.HeroEquipReplaceView, { hero, equip: wornOn(hero, part), part });
  }
}

export function dismiss(hero: HeroBean, dismissed: () => void) {
  if (isPlaced(hero)) return dialogs.showMsg(t('hero_properties.解雇任命'));
  // Read before the dialog opens, so the question, the request and the closing message all speak
  // of the same hero and name.
  const { fiefId, id, name } = hero;
  dialogs.showConfirmDialog(t('hero_properties.解雇', { name }), () =>
    ask(request.hero_kick(fiefId, id), ({ playerItem }) => {
      dialogs.showMsg(dismissalText(name, playerItem));
      // Runs only once the reply is in, so the caller does not move on after a mere confirmation.
      dismissed();
    }),
  );
}

export function rename(hero: HeroBean) {
  if (!isIdle(hero)) return dialogs.showMsg(t('hero_rename.只有在空闲时才能改名'));
  openDialog(DialogConst.ChangeNameDialog, {
    oldname: hero.name,
    isRandom: false,
    fun: (name: string, close: () => void) => {
      const refusal = nameRefusal(name, hero.name);
      // Returning before close() keeps the dialog open for another try.
      if (refusal) return dialogs.showMsg(refusal);
      ask(request.hero_alterName(hero.fiefId, hero.id, name), () => dialogs.showMsg(t('hero_rename.成功')));
      // Does not wait for the reply; only the success message does.
      close();
    },
  });
}
