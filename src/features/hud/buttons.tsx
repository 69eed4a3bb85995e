/*
 * Draws the button groups of the main screen: the shortcuts, the map plate with the search, the
 * side medallions and the bottom bar. A button is mostly a tuple of control name, glyph, caption
 * and click handler, with an optional fifth value that marks news such as unread mail. Handlers
 * either call a game manager or open a panel or dialog directly. Where a group depends on the
 * place, it takes atHome and swaps one entry. The news values are worked out while rendering, the
 * handlers run at the click.
 */
import { DailySignInManager } from '@/game/activities/DailySignInManager';
import { FuncViewManager } from '@/game/activities/FuncViewManager';
import { ChatManager } from '@/game/chat/ChatManager';
import { FavorManager } from '@/game/favor/FavorManager';
import { ItemShop } from '@/game/items/ItemShop';
import { MailManager, MailTab } from '@/game/mail/MailManager';
import { Player } from '@/game/player/Player';
import { NationQuestManager } from '@/game/quests/NationQuestManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { RankViewManager } from '@/game/ranks/RankViewManager';
import { NationConstants } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogConst, DialogCtrl, Glyph, IconButton, openDialog, openView, PanelConst, Pressable, Row } from '@/ui';
import { type Entry, Medallions, mainEntries } from '@/widgets/Medallions';
import { SmallMiniMap } from '@/widgets/map/SmallMiniMap';
import css from './hud.module.css';
import { onCloseDiTu, onOpenDiTu } from './mapSwitch';

const t = texts('ui_main');
const dialogs = DialogCtrl.instance;

/**
 * The nation is read at the click, so a player who has left NATION_0 gets the map the next time
 * without a new render.
 */
function openMiniMap() {
  if (Player.instance.getBean().nationId === NationConstants.NATION_0) dialogs.showMsg(t('大汉的点击地图提示'));
  else openView(PanelConst.MapMiniView);
}

/**
 * The arrows delay each manager lookup until the click, so loading this module touches none of
 * them. The names also serve as list keys and must stay distinct.
 */
const HOME_ENTRIES: readonly Entry[] = [
  ['btn_shop', 'shop', '商店', () => ItemShop.instance.openItemShop()],
  ['btn_dailysignin', 'calendar', '签到', () => DailySignInManager.instance.openCalendar()],
  ['btn_favor', 'fan', '名将', () => FavorManager.instance.openFavors()],
  ['btn_rank', 'rank', '排行', () => RankViewManager.instance.openRankings()],
  ['btn_notice', 'gong', '公告', () => openView(PanelConst.NoticeView)],
  ['btn_help', 'book', '帮助', () => openView(PanelConst.HelpView)],
];

export function HomeButtons() {
  return (
    <Row name="btn_top" gap={0} class={css.shortcuts}>
      {HOME_ENTRIES.map(([name, icon, caption, onClick]) => (
        <Pressable key={name} name={name} class={css.shortcut} onClick={onClick}>
          <Glyph icon={icon} size={38} tone="gold" />
          {caption}
        </Pressable>
      ))}
    </Row>
  );
}

export function WorldButtons() {
  return (
    <Row name="minimap" gap={24} align="start">
      <Medallions entries={[['btn_findbtn', 'search', '查找', () => openDialog(DialogConst.FindDialog)]]} size={80} />
      <Pressable name="btn_minimap" label="天下地图" class={`${css.plate} ${css.minimap}`} onClick={openMiniMap}>
        <SmallMiniMap />
      </Pressable>
    </Row>
  );
}

export function SideButtons({ atHome }: { atHome: boolean }) {
  const activities = FuncViewManager.instance;
  const mail = MailManager.instance;
  const hasMessages = ChatManager.instance.unread.value.length > 0;
  // The flag becomes the index to open: 1 while messages are unread, otherwise 0.
  const openTalks = () => openView(PanelConst.RelationView, { index: Number(hasMessages) });
  const hasFinishedQuest = QuestViewManager.instance.getFinishedCount() > 0;
  const nationQuest = NationQuestManager.instance.getNationQuestBean();
  // The order here is the order handed to Medallions. The third place changes with the map: at
  // home it opens the whole mailbox and marks unread mail, on the world map it opens the battle
  // tab and carries no mark.
  const entries: Entry[] = [
    ['btn_activity', 'gift', '活动', () => activities.openActivity(0), activities.getActivityFinished()],
    ['btn_mission', 'scroll', '任务', () => openView(PanelConst.QuestView, { gid: 0 }), hasFinishedQuest],
    atHome
      ? ['btn_mail', 'mail', '邮件', () => mail.openMailbox(MailTab.ALL), mail.getUnreadCount() > 0]
      : ['btn_shark', 'drum', '战报', () => mail.openMailbox(MailTab.BATTLE)],
    ['btn_relation', 'friends', '好友', openTalks, hasMessages],
  ];
  // Added last and only while a nation quest exists, so the other medallions keep their places.
  // The bean itself is passed as the parameters of the view.
  if (nationQuest) {
    entries.push(['btn_nationmission', 'seal', '国家任务', () => openView(PanelConst.NationQuestView, nationQuest)]);
  }
  return (
    <div class={css.news}>
      <Medallions entries={entries} size={76} />
    </div>
  );
}

export function BottomButtons({ atHome }: { atHome: boolean }) {
  // The last entry is the way to the other map, so the bar offers only the switch that has an
  // effect where the player is.
  const entries: Entry[] = [
    ...mainEntries(),
    atHome ? ['btn_OpenDiTu', 'map', '世界', onOpenDiTu] : ['btn_CloseDiTu', 'city', '回城', onCloseDiTu],
  ];
  return (
    <div class={css.bottom}>
      <Medallions entries={entries} size={92} />
      <IconButton name="btn_chuzheng" kind="lacquer" size={152} onClick={() => openView(PanelConst.BattleTargetView)}>
        出征
      </IconButton>
    </div>
  );
}
