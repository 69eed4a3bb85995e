/*
 * Shows a window of activity tabs with the chosen activity's page beside them. Opening data and
 * server replies both pass through `list`, which rebuilds the entries, and mostly on to `select`,
 * which moves the choice; tabs and page are drawn from the result. Row 0 belongs to the famous
 * heroes, so the activity at index n of the server's list sits at row n + 1. `list` has to run
 * before `select`, because a row has meaning only against the current entries.
 */
import { signal } from '@preact/signals';
import { worldMap } from '@/game/world/worldMap';
import { gameNet, request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { onceForAll } from '@/platform/onceForAll';
import { type ActivityBean, eventType, NetConst, present } from '@/protocol';
import { texts } from '@/rules/text';
import { MINUTE_MS } from '@/rules/time';
import { anchorOf, type Cell } from '@/rules/world/MapConst';
import {
  ask,
  Badge,
  BaseView,
  Choice,
  Column,
  IconButton,
  Label,
  List,
  ListHandle,
  openView,
  PanelConst,
  Picture,
  Row,
  Window,
} from '@/ui';
import { ActivityPage } from './ActivityPage';
import { FuncHeroView } from './FuncHeroView';

const t = texts('ui_activity');

const FAMOUS_HEROES = 0;
/** Lets the world map take the stage before it glides. */
const MAP_SWITCH_MS = 10;

/**
 * `page` is the React-style key, the argument for `openWheel` and the end of the picture's name:
 * 'free' leads to activities/entry-free.
 */
const WHEELS = [
  { name: 'btn_freeWheel', caption: '免费轮盘', page: 'free' },
  { name: 'btn_goldWheel', caption: '黄金轮盘', page: 'gold' },
] as const;

/**
 * Both buttons send the same request; `page` matters only to the wheel view, which opens once the
 * reply is in.
 */
function openWheel(page: (typeof WHEELS)[number]['page']) {
  ask(request.roulette_getRouletteItems(), (gold) => openView(PanelConst.WheelMainView, { gold, page }));
}

/** `gid` is the activity to open on. */
type ActivityData = { bean: ActivityBean[]; gid: number };

/** The server's running activities, after the famous heroes' page, which is always there. */
export class ActivityView extends BaseView<ActivityData> {
  /** The empty first entry stands for the famous heroes. */
  private readonly activityBeans = signal<(ActivityBean | undefined)[]>([]);
  /**
   * Entries are told apart by id, as each reply brings new bean objects. The famous heroes' entry
   * has undefined for its key.
   */
  private readonly choice = new Choice(
    () => this.activityBeans.value,
    (activity) => activity?.id,
  );
  private readonly entryList = new ListHandle();
  private readonly goalList = new ListHandle();

  override init() {
    this.follow(NetConst.Quest_activityList_Reader, ({ activities }) => {
      // Read before the list is replaced: an activity that was chosen and is now gone sends the
      // player to the famous heroes. If they were chosen already, `item` is undefined and no
      // second request for tips goes out.
      const { item } = this.choice;
      this.list(activities);
      if (item && !this.choice.item) this.select(FAMOUS_HEROES);
    });
    this.follow(NetConst.Quest_awardActivity_Reader, ({ activities }) => {
      this.list(activities);
      // The row is read after the new list is in place, so a claim that ends the last activity
      // lands on the one before it.
      this.select(this.choice.row.value);
    });
    // A goal may be reached meanwhile, such as by the recharge to which a page leads.
    const look = onceForAll(this.scope, () => request.quest_activityList());
    // Both events share one `look`, so a burst of news leads to a single request.
    for (const news of [NetConst.ActivityUpdate, NetConst.PlayerVipUpdate]) this.on(news, () => look());
    this.onRefusal([NetConst.Quest_awardActivity_Reader], () => request.quest_activityList());
    // The famous heroes come and go by the hour.
    this.scope.every(MINUTE_MS, () => this.choice.row.value === FAMOUS_HEROES && request.hero_heroTips());
  }

  override open({ bean, gid }: ActivityData) {
    this.list(bean);
    // An unknown `gid` gives -1, which the + 1 turns into row 0, the famous heroes; an activity at
    // index 2 goes to row 3.
    this.select(bean.findIndex(({ id }) => id === gid) + 1);
    this.entryList.scrollTo(this.choice.row.value, 'auto');
  }

  /**
   * Without any activities the first entry still remains, so row 0 can be selected at all times.
   */
  private list(activities: readonly (ActivityBean | undefined)[] | undefined) {
    this.activityBeans.value = [undefined, ...present(activities)];
  }

  private select(row: number) {
    this.choice.select(row);
    this.goalList.scrollTo(0);
    if (row === FAMOUS_HEROES) ask(request.hero_heroTips());
  }

  private goTo(city: Cell) {
    gameNet.emit(eventType.openditu);
    // The map is looked up when the delay is over, not before it. If there is none by then, the
    // view just closes.
    this.scope.after(MAP_SWITCH_MS, () => {
      const { x, y } = anchorOf(city);
      worldMap.current?.moveto(x, y);
      this.onClose();
    });
  }

  private renderPage() {
    const activity = this.choice.item;
    // The key makes Preact mount a new page for another activity, so no component state carries
    // over from the last one.
    if (activity) return <ActivityPage key={activity.id} activity={activity} goalList={this.goalList} />;
    return <FuncHeroView onGo={(city) => this.goTo(city)} />;
  }

  override render() {
    return (
      <Window title="活动" size="large" width={1560} row onClose={() => this.onClose()}>
        <Column width={310} gap={8}>
          <List
            name="tabs"
            gap={8}
            handle={this.entryList}
            items={this.activityBeans.value}
            selected={this.choice.row.value}
            onSelect={(_, row) => this.select(row)}
            render={(activity, _, selected) => (
              <>
                <Picture src={AssetConst.getActivityUrl(activity?.icon ?? 'heroes')} size={56} />
                <Label color={selected ? '#fefdde' : '#95bde3'} outlined={selected} bold truncate>
                  {activity ? activity.name : t('activity.名将.name')}
                </Label>
                <Badge value={activity?.finish} />
              </>
            )}
          />
          <Row justify="evenly">
            {WHEELS.map(({ page, ...button }) => (
              <IconButton
                key={page}
                {...button}
                size={104}
                picture={AssetConst.getAllRes(`activities/entry-${page}`)}
                onClick={() => openWheel(page)}
              />
            ))}
          </Row>
        </Column>
        {this.renderPage()}
      </Window>
    );
  }
}
