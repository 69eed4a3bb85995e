/*
 * Handles the two things a battle mail offers: replay asks for its stored report, and revenge
 * leads to picking heroes against the enemy's fief.
 */
import { afterNews } from '@/game/afterNews';
import { askForReport } from '@/game/battle/storedReports';
import { RevengeMission } from '@/game/missions/RevengeMission';
import { Player } from '@/game/player/Player';
import { type MailBean, OpenFunctionId } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl, openView, PanelConst, screens } from '@/ui';

const t = texts('ui_mail');

export function replay({ battleReport }: MailBean): void {
  if (battleReport) askForReport(battleReport);
}

export function revenge({ enemyFief, mailId = '' }: MailBean): void {
  // Without a fief there is no target, and the harry function must be open to the player.
  if (!enemyFief || !Player.instance.IsFunctionalOpenOfid(OpenFunctionId.harry)) return;
  const pickHeroes = () =>
    openView(PanelConst.HeroSelectListView, { mission: new RevengeMission(enemyFief, [], mailId) });
  afterNews(() => {
    // The callback may run later, when the mail view is already closed; then nothing pops up.
    if (!screens.isOpen(PanelConst.MailView)) return;
    const { revengeNum, revengeGold } = Player.instance.getBean();
    // With no revenge left, the same picker opens after the player confirms the gold.
    if (revengeNum > 0) pickHeroes();
    else DialogCtrl.instance.showConfirmDialog(t('mail_main.复仇次数用完', { gold: revengeGold }), pickHeroes);
  });
}
