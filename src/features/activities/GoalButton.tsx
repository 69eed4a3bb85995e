import { request } from '@/net';
import type { ActivityInfoBean } from '@/protocol';
import { texts } from '@/rules/text';
import { Button, type ButtonProps, openView, PanelConst } from '@/ui';
import { isClaimed, isPending } from './goals';

const t = texts('ui_activity');

type GoalButtonProps = Pick<ButtonProps, 'name' | 'size'> & {
  activityId: number;
  goal: ActivityInfoBean;
};

export function ClaimButton({ activityId, goal, ...button }: GoalButtonProps) {
  return (
    <Button
      {...button}
      disabled={isPending(goal) || isClaimed(goal)}
      onClick={() => request.quest_awardActivity(activityId, goal.id)}
    >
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
