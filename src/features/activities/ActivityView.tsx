import { signal } from '@preact/signals';
import { FuncViewManager } from '@/game/activities/FuncViewManager';
import { showRewards } from '@/game/rewards/showRewards';
import { worldMap } from '@/game/world/worldMap';
import { gameNet, request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { type ActivityBean, eventType, FunctionConstants, NetConst, OK_DEFAULT, present } from '@/protocol';
import { texts } from '@/rules/text';
import { anchorOf, type Cell } from '@/rules/world/MapConst';
import { Badge, BaseView, Column, IconButton, Label, List, ListHandle, Picture, Row, Window } from '@/ui';
import { ActivityPage } from './ActivityPage';
import { FuncHeroView } from './FuncHeroView';
import { grantedRewards } from './goals';

const t = texts('ui_activity');

const FAMOUS_HEROES = 0;
/** Lets the world map take the stage before it glides. */
const MAP_SWITCH_MS = 10;

const WHEELS = [
  { name: 'btn_freeWheel', caption: '免费轮盘', picture: 'activities/entry-free', id: FunctionConstants.gratiswheel },
  { name: 'btn_goldWheel', caption: '黄金轮盘', picture: 'activities/entry-gold', id: FunctionConstants.paywheel },
];

/** `gid` is the activity to open on. */
type ActivityData = { bean: ActivityBean[]; gid: number };

/** The server's running activities, after the famous heroes' page, which is always there. */
export class ActivityView extends BaseView<ActivityData> {
  /** The empty first entry stands for the famous heroes. */
  private readonly activityBeans = signal<(ActivityBean | undefined)[]>([]);
  private readonly selectionIndex = signal(FAMOUS_HEROES);
  private readonly hasTips = signal(false);
  private readonly entryList = new ListHandle();
  private readonly goalList = new ListHandle();

  override init() {
    this.on(NetConst.Hero_heroTips_Reader, ({ ok }) => {
      if (ok === OK_DEFAULT) this.hasTips.value = true;
    });
    this.onSuccess(NetConst.Quest_awardActivity_Reader, (reply) => {
      showRewards(grantedRewards(reply));
      const activities = present(reply.activities);
      this.activityBeans.value = [undefined, ...activities];
      this.select(Math.min(this.selectionIndex.value, activities.length));
    });
  }

  override open({ bean, gid }: ActivityData) {
    this.activityBeans.value = [undefined, ...bean];
    this.select(bean.findIndex(({ id }) => id === gid) + 1);
    this.entryList.scrollTo(this.selectionIndex.value, 'auto');
  }

  private select(index: number) {
    this.selectionIndex.value = index;
    if (index !== FAMOUS_HEROES) {
      this.hasTips.value = false;
      this.goalList.scrollTo(0);
      return;
    }
    this.showLoading();
    request.hero_heroTips();
  }

  private goTo(city: Cell) {
    gameNet.emit(eventType.openditu);
    this.scope.after(MAP_SWITCH_MS, () => {
      const { x, y } = anchorOf(city);
      worldMap.current?.moveto(x, y);
      this.onClose();
    });
  }

  private renderPage() {
    const activity = this.activityBeans.value[this.selectionIndex.value];
    if (activity) return <ActivityPage key={activity.id} activity={activity} goalList={this.goalList} />;
    return this.hasTips.value && <FuncHeroView onGo={(city) => this.goTo(city)} />;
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
            selected={this.selectionIndex.value}
            onSelect={(_, index) => this.select(index)}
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
            {WHEELS.map(({ id, picture, ...button }) => (
              <IconButton
                key={id}
                {...button}
                size={104}
                picture={AssetConst.getAllRes(picture)}
                onClick={() => FuncViewManager.instance.openWheel(id)}
              />
            ))}
          </Row>
        </Column>
        {this.renderPage()}
      </Window>
    );
  }
}
