/*
 * Shows the rewards for the player's rank and the countdown to their payout. The page given at
 * opening goes into a signal, and later page replies replace it through the same `open`, so rank,
 * rewards and countdown stay in step. A rank without rewards gets a note and no countdown.
 */
import { signal } from '@preact/signals';
import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import { AthleticsPageResponse, NetConst } from '@/protocol';
import { BaseDialog, Empty, Heading, Plate, Row, Window } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { AwardCountdown } from './AwardCountdown';

/** What the player's present rank will earn, and when. */
export class ArenaBonusDialog extends BaseDialog<AthleticsPageResponse> {
  /**
   * Begins as an empty response, so `render` can read its fields without checking for a missing
   * page.
   */
  private readonly page = signal(AthleticsPageResponse.create({}));

  /** The page beneath asks anew at the time of payout. */
  override init() {
    this.follow(NetConst.Athletics_pageInfo_Reader, (page) => this.open(page));
  }

  override open(page: AthleticsPageResponse) {
    this.page.value = page;
  }

  override render() {
    const { currRank, awardTime } = this.page.value;
    const lines = ArenaViewManager.instance.getRewardsOfRank(currRank);
    return (
      <Window title="对战奖励" size="small" closeOnBackdrop onClose={() => this.onClose()}>
        <Heading center>第 {currRank} 名</Heading>
        <Plate glow padding={36}>
          <Row name="list" wrap justify="center" align="start" gap={24}>
            {lines.map((line, index) => (
              <ItemCell key={index} line={line} named plain />
            ))}
          </Row>
          {lines.length === 0 && <Empty>当前排名没有奖励</Empty>}
        </Plate>
        {lines.length > 0 && <AwardCountdown awardTime={awardTime} />}
      </Window>
    );
  }
}
