/*
 * Lists the sieges of the manager's status feed, each with the attacker's flag, a text and its
 * state. An event carries a finished battle, a running station or neither, and that decides
 * between the replay button, the join button and none. Replays are opened by the report's address,
 * and joining goes through the choice of heroes.
 */
import { askForReport } from '@/game/battle/storedReports';
import { JoinStationBattleMission } from '@/game/missions/JoinStationBattleMission';
import { pickHeroesFor } from '@/game/missions/launch';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { AssetConst } from '@/platform/AssetConst';
import { type BattleStationBean, type NationStatBean, present } from '@/protocol';
import { BaseView, Button, Label, List, Picture, RichText, Row, Window } from '@/ui';
import { Poster, WIDTH_WITH_POSTER } from '@/widgets/Poster';
import { eventStatus, eventText } from './feed';

function join(station: BattleStationBean) {
  // Tells the mission which side the player joins: true if the attacker is of his nation. A
  // station without a startPlayer counts as not ours.
  const isOurAttack = station.startPlayer?.nationId === Player.instance.getBean().nationId;
  // The mission starts with an empty list of heroes, since they are picked in the next step.
  pickHeroesFor(new JoinStationBattleMission([], station, isOurAttack));
}

/** The nation's latest sieges: a finished one can be watched, a running one joined. */
export class NationStatusView extends BaseView {
  override render() {
    // Undefined until the feed is there; the page count is then left out and the list gets no
    // items.
    const feed = NationManager.instance.getNationStatus();
    const pages = feed && (
      <Row name="txt_num" gap={0}>
        <Label>{feed.currPage}</Label>
        <Label tone="dim">{`/${feed.maxPage}`}</Label>
      </Row>
    );
    return (
      <Window title="国家动态" size="large" width={WIDTH_WITH_POSTER} row onClose={() => this.onClose()}>
        <Poster scenery="scene/palace" motto="四方战报">
          {pages}
        </Poster>
        <List name="list" items={feed && present(feed.beans)} empty="无" render={(event) => this.renderEvent(event)} />
      </Window>
    );
  }

  private renderEvent(event: NationStatBean) {
    const { acBean, bsBean } = event;
    const status = eventStatus(event);
    // The finished battle is asked first, then the starter of the running one. If neither names a
    // nation, the flag of nation 0 is drawn.
    const attacker = (acBean ?? bsBean?.startPlayer)?.nationId ?? 0;
    return (
      <>
        <Picture src={AssetConst.getNationIconUrl(attacker)} size={84} />
        <RichText name="txt_event" grow text={eventText(event)} />
        <Label name="txt_status" title size="huge" width={160} align="center" color={status.color}>
          {status.text}
        </Label>
        {acBean && (
          <Button name="btn" size="small" kind="lacquer" icon="play" onClick={() => askForReport(acBean.reportUrl)}>
            回放
          </Button>
        )}
        {!acBean && bsBean && (
          <Button name="btn" size="small" icon="battle" onClick={() => join(bsBean)}>
            加入
          </Button>
        )}
      </>
    );
  }
}
