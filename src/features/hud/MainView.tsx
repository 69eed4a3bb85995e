import { signal } from '@preact/signals';
import { GPS } from '@/game/navigation';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { RelationManager } from '@/game/relations/RelationManager';
import type { RewardLine } from '@/game/rewards/AwardManager';
import { showRewards } from '@/game/rewards/showRewards';
import { BattleSituationManager } from '@/game/situation/BattleSituationManager';
import { worldMap } from '@/game/world/worldMap';
import { request } from '@/net';
import { ChatConstant, type ChatMsgEvent, eventType, GPSType, type MainQuestBean, NetConst } from '@/protocol';
import { BaseView, guide, type Layer, MainConst, MainType, openView, PanelConst, replyHandler, screens } from '@/ui';
import { SafeArea } from '@/ui/effects/SafeArea';
import { ChatLine } from '@/widgets/ChatLine';
import { BottomButtons, HomeButtons, SideButtons, WorldButtons } from './buttons';
import { DefendedCities } from './DefendedCities';
import { FiefLine } from './FiefLine';
import css from './hud.module.css';
import { onCloseDiTu, onOpenDiTu } from './mapSwitch';
import { PlayerCard } from './PlayerCard';
import { QuestShortcut } from './QuestShortcut';
import { QueuePanel } from './QueuePanel';
import { ResourceBar } from './ResourceBar';

declare module '@/net/events' {
  interface ClientEvents {
    /** A city screen has closed. True: the map's zoom returns at once, not in steps. */
    openmainview: boolean;
  }
}

const ALARM_DELAY_MS = 1000;

/** The heads-up display over the home city and the world map. */
export class MainView extends BaseView {
  override readonly layer: Layer = 'main';
  override readonly modal = false;

  private readonly visible = signal(true);
  private readonly queueOpen = signal(!guide.running);
  /** Whether a private message has come since the friends screen was last opened. */
  private readonly hasMessages = signal(false);
  /** Each new value starts the quest arrow's cycle again. */
  private readonly arrowCycle = signal(0);
  private questAward: RewardLine[] = [];

  override init() {
    this.onSuccess(NetConst.Pvp_getPvpRoomInfoList_Reader, (reply) => openView(PanelConst.PVPRoomListView, reply));
    this.on(NetConst.ChatMsgEvent, (message) => this.notePrivateMessage(message));
    this.on(NetConst.Quest_awardMainQuest_Reader, (reply) => {
      // The quest screen answers for its own claims.
      if (!screens.isOpen(PanelConst.QuestView)) replyHandler(() => this.showQuestAward())(reply);
    });
    this.on(eventType.openditu, onOpenDiTu);
    this.on(eventType.closeditu, onCloseDiTu);
    this.on(eventType.closemainview, () => (this.visible.value = false));
    this.on(eventType.openmainview, (atOnce) => {
      worldMap.current?.zoomTo(1, atOnce);
      this.visible.value = true;
    });
    this.on(eventType.setFastMissionArrow, () => this.arrowCycle.value++);
  }

  override open() {
    request.quest_getMainQuestList();
    this.scope.after(ALARM_DELAY_MS, () => BattleSituationManager.instance.updateAlarm());
  }

  override render() {
    if (!this.visible.value || MainConst.mainType === MainType.SIEGE) return null;
    const atHome = MainConst.mainType === MainType.HOME;
    return (
      <SafeArea>
        <div class={css.footer} />
        {!atHome && (
          <div class={css.right}>
            <WorldButtons />
            <DefendedCities />
          </div>
        )}
        <div class={css.side}>
          <FiefLine atHome={atHome} />
          <SideButtons atHome={atHome} hasMessages={this.hasMessages.value} onFriends={() => this.openFriends()} />
        </div>
        <BottomButtons atHome={atHome} />
        <div class={css.header}>
          <ResourceBar />
          {atHome && <HomeButtons />}
        </div>
        <div class={css.left}>
          <PlayerCard />
          <QueuePanel open={this.queueOpen} />
          <QuestShortcut arrowCycle={this.arrowCycle.value} onTap={(quest) => this.followQuest(quest)} />
          <ChatLine />
        </div>
      </SafeArea>
    );
  }

  private followQuest(quest: MainQuestBean) {
    if (!quest.finish) {
      // With nowhere to lead him, the shortcut at least says what is to be done.
      if (quest.mid === GPSType.Null && quest.questDesc && !guide.running) this.showMsg(quest.questDesc);
      return GPS(quest.mid, quest.gid);
    }
    this.questAward = QuestViewManager.instance.getQuestAward(quest);
    QuestViewManager.instance.claimMainQuest(quest);
  }

  private showQuestAward() {
    if (!guide.running) showRewards(this.questAward);
    this.questAward = [];
  }

  private notePrivateMessage(message: ChatMsgEvent) {
    if (message.channel !== ChatConstant.CHAT_PRIVATE || message.selfWords) return;
    if (!RelationManager.instance.isInBlackList(message.fromPlayer)) this.hasMessages.value = true;
  }

  private openFriends() {
    this.hasMessages.value = false;
    openView(PanelConst.RelationView, { index: 0 });
  }
}
