/*
 * Lists activities with their goals and pays a goal's reward to a lord who has reached it. Only
 * claimed goal names and the badge are stored; progress is worked out afresh from `measure` and
 * those claims. Claims and three kinds of deed lead to `announce`, which pushes an update when a
 * reward starts or stops waiting.
 */
import { ActivityBean, ActivityInfoBean } from '@/protocol';
import { GoalProgress } from '@/rules/activities/goals';
import { area, deeds, type Lord, lordState, refuse } from '../core';
import { dailyState, grant, rewardFields } from '../model';
import { ACTIVITIES, type Activity, type Goal } from '../quests/activities';

const noClaims = () => ({ claimed: [] as string[] });
const everClaimed = lordState('activityClaims', noClaims);
const claimedToday = dailyState('dailyActivityClaims', noClaims);
/** What the client was last told of waiting rewards. */
const badgeOf = lordState('activityBadge', () => ({ shown: false }));

/**
 * Daily activities share one list and the others a second, with goals noted by name alone, so goal
 * names must differ within each group.
 */
const claimsOf = (lord: Lord, { daily }: Activity) => (daily ? claimedToday : everClaimed)(lord).claimed;

function progressOf(lord: Lord, activity: Activity, { name, need }: Goal): number {
  // Looked up before the measure, which may still meet the need after the claim; otherwise the
  // reward could be taken again.
  if (claimsOf(lord, activity).includes(name)) return GoalProgress.claimed;
  return activity.measure(lord) >= need ? GoalProgress.reached : GoalProgress.pending;
}

const hasReward = (lord: Lord, activity: Activity) =>
  activity.goals.some((goal) => progressOf(lord, activity, goal) === GoalProgress.reached);

function activityBean(lord: Lord, activity: Activity): ActivityBean {
  const { id, name, icon, desc, goals } = activity;
  const awardList = goals.map((goal, index) => {
    const { items, ...reward } = rewardFields(goal.reward);
    const progress = progressOf(lord, activity, goal);
    const words = `${goal.name}，${activity.asks(goal.need)}`;
    // Ids count from 1, and `quest_awardActivity` takes the 1 off again.
    return ActivityInfoBean.create({ ...reward, id: index + 1, desc: words, progress, awardList: items });
  });
  return ActivityBean.create({ id, name, icon, desc, awardList, finish: hasReward(lord, activity) });
}

const activitiesOf = (lord: Lord) => ACTIVITIES.map((activity) => activityBean(lord, activity));

function settleBadge(lord: Lord): boolean {
  badgeOf(lord).shown = ACTIVITIES.some((activity) => hasReward(lord, activity));
  return badgeOf(lord).shown;
}

function announce(lord: Lord): void {
  // Must be read before `settleBadge` overwrites it. The push is sent only when the two differ, so
  // `!before` is the new value.
  const before = badgeOf(lord).shown;
  if (settleBadge(lord) !== before) lord.push('ActivityUpdate', { hasFinished: !before });
}

for (const deed of ['tallied', 'levelReached', 'recharged'] as const) deeds.on(deed, announce);

export default area({
  // Settles the badge too, so that later pushes are measured against what this snapshot said.
  snapshot: (lord) => ({ hasFinishedActivity: settleBadge(lord) }),
  requests: {
    quest_activityList: ({ lord }) => ({ activities: activitiesOf(lord) }),

    quest_awardActivity({ lord }, activityId, goalId) {
      const activity = ACTIVITIES.find(({ id }) => id === activityId) ?? refuse('活动已经结束');
      const goal = activity.goals[goalId - 1] ?? refuse('奖励不存在');
      const progress = progressOf(lord, activity, goal);
      if (progress === GoalProgress.pending) refuse('尚未达成领取条件');
      if (progress === GoalProgress.claimed) refuse('奖励已经领取');
      // Comes before `announce` and the reply, since both work out progress from the claims.
      claimsOf(lord, activity).push(goal.name);
      grant(lord, goal.reward);
      announce(lord);
      return { ...rewardFields(goal.reward), activities: activitiesOf(lord) };
    },
  },
});
