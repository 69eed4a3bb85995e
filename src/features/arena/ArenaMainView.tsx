/*
 * Shows the player's rank, tries, opponents and defence, and starts fights, speed-ups and changes
 * of line-up. Most of what is drawn comes from one page signal, which the opening data and several
 * kinds of reply replace as a whole through `open`. A challenge passes a check against that page,
 * then a request for the opponent's heroes, then the choice of the player's own; `challenged`
 * links the request to its answer.
 */
import { signal } from '@preact/signals';
import { requireGold } from '@/game/items/costs';
import { ArenaChanllenageMission } from '@/game/missions/ArenaChanllenageMission';
import { ArenaSettingMission } from '@/game/missions/ArenaSettingMission';
import { pickHeroesFor } from '@/game/missions/launch';
import { FieldData } from '@/game/state/FieldData';
import { serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import { type AthleticPlayer, AthleticsPageResponse, NetConst, present } from '@/protocol';
import { ProduceLogic } from '@/rules/pricing/ProduceLogic';
import { texts } from '@/rules/text';
import {
  ask,
  BaseView,
  Column,
  DialogConst,
  Divider,
  Heading,
  IconButton,
  Label,
  List,
  openDialog,
  openView,
  PanelConst,
  Picture,
  Plate,
  Row,
  Window,
} from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { AwardCountdown } from './AwardCountdown';
import css from './arena.module.css';
import { DefenceLineUp } from './DefenceLineUp';
import { OpponentBanner } from './OpponentBanner';
import { defendersAmong, obstacleToChallenge, secondsLeft } from './standing';
import { Tries } from './Tries';

const t = texts('ui-arena');

/**
 * The record view takes its reports as opening data, so it is opened from the reply and not
 * before.
 */
function openHistory() {
  ask(request.athletics_histroryReport(), ({ historyReports }) =>
    openView(PanelConst.ArenaRecordListView, present(historyReports)),
  );
}

function openRanking() {
  ask(request.athletics_rankInfo(), ({ rankPlayers }) => openView(PanelConst.ArenaRankListView, present(rankPlayers)));
}

/** The player's place on the ladder, and the lords whom he may challenge. */
export class ArenaMainView extends BaseView<AthleticsPageResponse> {
  private readonly page = signal(AthleticsPageResponse.create({}));
  /** Whom the player means to fight: an answer about anybody else comes too late. */
  private challenged: AthleticPlayer | undefined;

  override init() {
    // Each of these replies is a whole page, which is why one handler can serve them all and
    // nothing has to be merged.
    for (const change of [
      NetConst.Athletics_pageInfo_Reader,
      NetConst.Athletics_attack_Reader,
      NetConst.Athletics_chooseBattleHeros_Reader,
      NetConst.Athletics_addMaxTimes_Reader,
      NetConst.Athletics_speedCd_Reader,
    ]) {
      this.follow(change, (page) => this.open(page));
    }
    // The fights of others bring new opponents.
    this.onRefusal([NetConst.Athletics_attack_Reader], () => request.athletics_pageInfo());
  }

  override open(page: AthleticsPageResponse) {
    this.page.value = page;
  }

  override render() {
    const page = this.page.value;
    return (
      <Window title={t('竞技场')} size="full" row onClose={() => this.onClose()}>
        {this.renderStanding(page)}
        <Column grow>
          <ScenicPlate scenery="scene/lists" vivid grow padding={0}>
            <List
              name="list"
              bare
              horizontal
              spread
              items={present(page.opponent)}
              empty="暂无可挑战的对手"
              render={(opponent) => <OpponentBanner opponent={opponent} onChallenge={() => this.challenge(opponent)} />}
            />
          </ScenicPlate>
          <DefenceLineUp heroes={defendersAmong(FieldData.instance.allHeros, page)} onEdit={() => this.setDefence()} />
        </Column>
      </Window>
    );
  }

  /**
   * The countdown asks for a new page at payout, and the `awardTime` in the reply sets it going
   * again. While the old time stands it repeats each minute: 130 seconds past the payout
   * `minutesOver` is 2, after requests at 0 and 1.
   */
  private renderStanding(page: AthleticsPageResponse) {
    return (
      <Plate glow width={460} justify="between" gap={8}>
        <Picture path="scene/arena" width="100%" height={270} />
        <Heading center>当前排名</Heading>
        <Label name="txt_rank" class={css.rank} tone="gold" align="center" bold outlined>
          {page.currRank}
        </Label>
        <AwardCountdown awardTime={page.awardTime} onEnd={() => request.athletics_pageInfo()} />
        <Divider />
        <Tries page={page} onSpeedUp={() => this.speedUp()} onAdd={() => openView(PanelConst.ArenaAddTimesView)} />
        <Divider />
        <Row justify="evenly">
          <IconButton name="btn_battleRecord" icon="scroll" caption="历史战绩" onClick={openHistory} />
          <IconButton name="btn_rank" icon="rank" caption="排行榜" onClick={openRanking} />
          <IconButton
            name="btn_bonus"
            icon="chest"
            caption="奖 励"
            onClick={() => openDialog(DialogConst.ArenaBonusDialog, page)}
          />
        </Row>
      </Plate>
    );
  }

  private challenge(opponent: AthleticPlayer) {
    // Checked against the server's clock before anything is sent. The obstacle found is itself the
    // key of the text to show.
    const obstacle = obstacleToChallenge(this.page.value, serverNow());
    if (obstacle) return this.showMsg(t(obstacle));
    this.challenged = opponent;
    ask(request.athletics_viewopponent(opponent.playerId), ({ heros }) => {
      // Drops the answer if the view is no longer shown or the player has turned to someone else
      // meanwhile. Otherwise the hero choice would open for an opponent he has left behind.
      if (!this.shown || this.challenged !== opponent) return;
      pickHeroesFor(new ArenaChanllenageMission(opponent, present(heros)));
    });
  }

  private setDefence() {
    // Makes an answer still under way fail the comparison in `challenge`, so it cannot open a
    // second hero choice over the one for the defence.
    this.challenged = undefined;
    pickHeroesFor(new ArenaSettingMission(t('竞技场')));
  }

  private speedUp() {
    // The price is fixed when the button is pressed. The cooldown runs on during the confirmation,
    // but the gold check uses the same figure the player was shown.
    const gold = ProduceLogic.getSpeedAthleticGoldCost(secondsLeft(this.page.value.cdTime, serverNow()));
    this.confirm(t('加速确认', { gold }), () => {
      if (requireGold(gold, t('黄金不足'))) ask(request.athletics_speedCd());
    });
  }
}
