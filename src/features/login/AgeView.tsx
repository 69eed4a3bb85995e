/*
 * Shows the age advice in a small window. The wording is fixed in the markup, so nothing is loaded
 * or stored, and with `closeOnBackdrop` a tap beside the window closes it as well.
 */
import { BaseView, Label, Paper, Window } from '@/ui';
import css from './login.module.css';

export class AgeView extends BaseView {
  constructor() {
    super('Age');
  }

  override render() {
    return (
      <Window title="适龄提示" size="small" width={1100} closeOnBackdrop onClose={() => this.onClose()}>
        <Paper padding={36}>
          <p class={css.prose}>
            本游戏是一款以三国为背景的策略游戏，建议 16 周岁及以上的玩家游玩；未成年人请在家长的监护下使用。
          </p>
          <p class={css.prose}>
            游戏中的人物与故事取材于历史，但经过改编。游戏含有战斗场面、文字聊天与付费内容，请合理安排时间，理性消费。
          </p>
          <Label tone="dim" size="small">
            本页仅为示例，运营方应在发布前换成自己的适龄提示。
          </Label>
        </Paper>
      </Window>
    );
  }
}
