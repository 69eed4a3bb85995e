/*
 * Offers two buttons for a goal: one claims the reward and shows what the reply granted, the other
 * opens the recharge screen while the goal is pending and becomes the first one afterwards. Both
 * judge by the goal they are given, so they change once a newer bean is passed in.
 */
import { showRewards } from '@/game/rewards/showRewards';
import { request } from '@/net';
import type { ActivityInfoBean } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, Button, type ButtonProps, openView, PanelConst } from '@/ui';
import { grantedRewards, isClaimed, isPending } from './goals';

const t = texts('ui_activity');

type GoalButtonProps = Pick<ButtonProps, 'name' | 'size'> & {
  activityId: number;
  goal: ActivityInfoBean;
};

export function ClaimButton({ activityId, goal, ...button }: GoalButtonProps) {
  const claim = () =>
    ask(request.quest_awardActivity(activityId, goal.id), (reply) => showRewards(grantedRewards(reply)));
  // Pending and claimed goals both disable the button, but only a claimed one changes its caption.
  return (
    <Button {...button} disabled={isPending(goal) || isClaimed(goal)} onClick={claim}>
      {t(isClaimed(goal) ? 'activity_Button.已领取' : 'activity_Button.领取')}
    </Button>
  );
}

/** Leads to the recharge screen until the goal is reached. */
export function RechargeButton(props: GoalButtonProps) {
  if (!isPending(props.goal)) return <ClaimButton {...props} />;
  return (
    <Button name={props.name} size={props.size} onClick={() => openView(PanelConst.RechargeView)}>
      {t('activity_Button.充值')}
    </Button>
  );
}
