/*
 * Assembles the display that lies over the map and chooses its parts by `MainConst.mainType`: home
 * buttons at home, world buttons and sieges elsewhere, nothing during a siege. Events enter
 * through `init`, where the two map events go to the handlers of mapSwitch and the arrow event
 * raises a counter that is passed down to QuestShortcut. Taps on the quest come back up to
 * `followQuest`.
 */
import { signal } from '@preact/signals';
import { GPS } from '@/game/navigation';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { BattleSituationManager } from '@/game/situation/BattleSituationManager';
import { playerState } from '@/game/state/playerState';
import { eventType, GPSType, type MainQuestBean } from '@/protocol';
import { BaseView, guide, type Layer, MainConst, MainType } from '@/ui';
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

/**
 * How long after opening the alarm is brought up to date.
 */
const ALARM_DELAY_MS = 1000;

/** A reconnect leaves the panel as it was. */
const queueOpen = playerState(true);

/** The heads-up display over the home city and the world map. */
export class MainView extends BaseView {
  override readonly layer: Layer = 'main';
  override readonly modal = false;

  /** Each new value starts the quest arrow's cycle again. */
  private readonly arrowCycle = signal(0);

  override init() {
    this.on(eventType.openditu, onOpenDiTu);
    this.on(eventType.closeditu, onCloseDiTu);
    // The number itself means nothing; it only has to differ from the last one.
    this.on(eventType.setFastMissionArrow, () => this.arrowCycle.value++);
  }

  override open() {
    // A running guide starts with the queue panel folded away. Otherwise the panel keeps the state
    // the player left it in.
    if (guide.running) queueOpen.value = false;
    QuestViewManager.instance.refresh();
    this.scope.after(ALARM_DELAY_MS, () => BattleSituationManager.instance.updateAlarm());
  }

  override render() {
    // The view stays open and merely draws nothing, so it can reappear without `open` running
    // again.
    if (MainConst.mainType === MainType.SIEGE) return null;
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
          <SideButtons atHome={atHome} />
        </div>
        <BottomButtons atHome={atHome} />
        <div class={css.header}>
          <ResourceBar />
          {atHome && <HomeButtons />}
        </div>
        <div class={css.left}>
          <PlayerCard />
          <QueuePanel open={queueOpen} />
          <QuestShortcut arrowCycle={this.arrowCycle.value} onTap={(quest) => this.followQuest(quest)} />
          <ChatLine />
        </div>
      </SafeArea>
    );
  }

  /**
   * A finished quest is claimed and goes no further. Any other is passed to `GPS`, even one with
   * `GPSType.Null`, for which the description is shown first unless a guide is running.
   */
  private followQuest(quest: MainQuestBean) {
    if (quest.finish) return QuestViewManager.instance.claim(quest);
    // With nowhere to lead him, the shortcut at least says what is to be done.
    if (quest.mid === GPSType.Null && quest.questDesc && !guide.running) this.showMsg(quest.questDesc);
    GPS(quest.mid, quest.gid);
  }
}
