/*
 * Lists ranked players with their portraits, levels and the rewards of their places. The players
 * arrive as opening data and are kept in a signal; nothing here asks the server again, so the list
 * stays as it was until `open` is called anew.
 */
import { signal } from '@preact/signals';
import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import type { AthleticPlayer } from '@/protocol';
import { BaseView, Column, Label, VirtualList, Window } from '@/ui';
import { RewardList } from '@/widgets/items/RewardList';
import { LordPortrait } from '@/widgets/LordPortrait';
import { RankMedal } from '@/widgets/RankMedal';

/**
 * The fixed widths line up the columns across rows, and the rewards scroll in the space left over.
 * They are not part of the player's bean but looked up by rank.
 */
function renderPlayer({ rank, icon, playerName, level }: AthleticPlayer) {
  return (
    <>
      <Label width={110} size="huge" align="center" bold>
        <RankMedal rank={rank} />
      </Label>
      <LordPortrait iconId={icon} size={104} />
      <Column width={300} gap={2}>
        <Label title size="large" tone="gold" truncate>
          {playerName}
        </Label>
        <Label tone="dim">Lv.{level}</Label>
      </Column>
      <Label tone="dim">排名奖励：</Label>
      <RewardList name="reward_list" grow scroll size={96} lines={ArenaViewManager.instance.getRewardsOfRank(rank)} />
    </>
  );
}

/** The top of the ladder, with what each place earns. */
export class ArenaRankListView extends BaseView<readonly AthleticPlayer[]> {
  private readonly players = signal<readonly AthleticPlayer[]>([]);

  override open(players: readonly AthleticPlayer[]) {
    this.players.value = players;
  }

  /**
   * The list is told a fixed row height, so what `renderPlayer` draws has to fit into 140; the
   * portrait alone takes 104.
   */
  override render() {
    return (
      <Window title="排行榜" size="large" onClose={() => this.onClose()}>
        <VirtualList name="list" items={this.players.value} rowHeight={140} empty="暂无排名" render={renderPlayer} />
      </Window>
    );
  }
}
