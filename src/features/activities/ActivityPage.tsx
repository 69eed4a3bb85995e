/*
 * Draws the page of one activity in one of three layouts, chosen by the activity's icon. Each
 * layout puts the goals in order and takes their words and rewards from the same helpers, so they
 * differ only in arrangement and in the button offered. The two recharge layouts lead to a
 * recharge button, while the general one lets rewards be claimed and marks those that already are.
 * Nothing is kept here between renders: everything shown follows from the activity passed in.
 */
import { AssetConst } from '@/platform/AssetConst';
import type { ActivityBean } from '@/protocol';
import { ActivityKind } from '@/rules/activities/goals';
import { Column, Label, List, type ListHandle, Picture, Row, Spacer } from '@/ui';
import { RewardList } from '@/widgets/items/RewardList';
import css from './activities.module.css';
import { Banner } from './Banner';
import { ClaimButton, RechargeButton } from './GoalButton';
import { activityText, goalRewards, goalsInOrder, goalWords, isClaimed, topRewards } from './goals';

interface PageProps {
  activity: ActivityBean;
}

/**
 * The handle belongs to the caller, who can reach the list of goals through it; this page only
 * passes it on.
 */
interface TaskPageProps extends PageProps {
  goalList: ListHandle;
}

const HOST_PORTRAIT = -1;
/**
 * The cards take the backgrounds in turn: 0, 1, 2, then 0 again for the fourth.
 */
const DAILY_BACKGROUNDS = 3;

/**
 * A single offer on a large picture, with the host beside it.
 */
function FirstRechargePage({ activity }: PageProps) {
  // Only the first goal in order is shown. Without goals this is undefined, and the banner appears
  // with the host alone.
  const [goal] = goalsInOrder(activity);
  return (
    <Banner name="first_recharge_view" grow src={AssetConst.getAllRes('activities/first-recharge')}>
      <Picture
        name="sp"
        class={css.host}
        src={AssetConst.getPlayerIconUrl(AssetConst.getPlayerIconNum(HOST_PORTRAIT))}
      />
      {goal && (
        <Column class={css.gift} align="center" justify="evenly">
          <Label size="large" tone="gold" align="center" outlined>
            {goalWords(goal).text}
          </Label>
          <RewardList name="awardList" lines={goalRewards(goal)} size={116} justify="center" named />
          <RechargeButton name="btn_get" size="large" activityId={activity.id} goal={goal} />
        </Column>
      )}
    </Banner>
  );
}

/**
 * One card for each goal in a horizontal list. A goal's position, not its id, picks its
 * background, so a card's picture changes if the order does. An activity without goals shows the
 * list's empty text.
 */
function DailyRechargePage({ activity }: PageProps) {
  return (
    <Column name="daily_recharge_view" grow gap={8}>
      <Banner height={220} src={AssetConst.getActivityTitleUrl(activity.icon)} />
      <List
        name="list"
        bare
        horizontal
        spread
        items={goalsInOrder(activity)}
        empty="今日暂无奖励"
        render={(goal, index) => (
          <Banner width={356} height={530} src={AssetConst.getActivityDailyBgUrl(index % DAILY_BACKGROUNDS)}>
            <Column grow align="center" padding={18} gap={4}>
              <Label name="txt_title" title size="huge" tone="gold" outlined>
                {goalWords(goal).name}
              </Label>
              <Label name="txt_des" class={css.condition} size="small" align="center">
                {goalWords(goal).text}
              </Label>
              <Spacer />
              <RewardList name="awardList" lines={goalRewards(goal)} size={90} gap={10} justify="center" padding={8} />
              <RechargeButton name="btn_buy" activityId={activity.id} goal={goal} />
            </Column>
          </Banner>
        )}
      />
    </Column>
  );
}

/**
 * The layout for all other activities: a banner with the activity's text and top rewards, above a
 * list with one row for each goal. A claimed goal shows a picture where the others have their
 * claim button, in a column of fixed width, so the rows stay aligned.
 */
function TaskPage({ activity, goalList }: TaskPageProps) {
  // Ordered once for both uses, the banner and the list. The top rewards are worked out only when
  // there is a goal to take them from.
  const goals = goalsInOrder(activity);
  return (
    <Column name="all_view" grow gap={8}>
      <Banner height={260} src={AssetConst.getActivityTitleUrl(activity.icon)}>
        <Row class={css.caption} justify="between">
          <Label name="txt_des" size="small" grow outlined>
            {activityText(activity)}
          </Label>
          {goals.length > 0 && (
            <RewardList name="awardList" class={css.top} lines={topRewards(goals)} size={76} gap={8} scroll empty="" />
          )}
        </Row>
      </Banner>
      <List
        name="list"
        handle={goalList}
        items={goals}
        empty="活动即将开启"
        render={(goal) => (
          <>
            <Column width={340} gap={4}>
              <Label name="txt_name" size="large" tone="gold" bold>
                {goalWords(goal).name}
              </Label>
              <Label name="txt_desc" size="small">
                {goalWords(goal).text}
              </Label>
            </Column>
            <RewardList name="awardList" lines={goalRewards(goal)} size={92} gap={12} grow />
            <Row width={200} justify="center">
              {isClaimed(goal) ? (
                <Picture name="finished" path="activities/claimed" size={96} alt="已领取" />
              ) : (
                <ClaimButton name="btn_get" activityId={activity.id} goal={goal} />
              )}
            </Row>
          </>
        )}
      />
    </Column>
  );
}

/**
 * The caller passes a list handle for any activity, but only the general layout attaches it; with
 * the two recharge layouts it stays unused.
 */
export function ActivityPage({ activity, goalList }: TaskPageProps) {
  // The icon number doubles as the kind of the activity, and the same number picks the title
  // picture in the other layouts.
  if (activity.icon === ActivityKind.firstRecharge) return <FirstRechargePage activity={activity} />;
  if (activity.icon === ActivityKind.dailyRecharge) return <DailyRechargePage activity={activity} />;
  // Also takes kinds that are not named above, so a new activity gets a working page without a
  // change here.
  return <TaskPage activity={activity} goalList={goalList} />;
}
