/*
 * Offers the fiefs that can be raided and starts a raid on the one that is chosen. The whole
 * offer, fiefs and counts together, sits in one signal that open replaces. Replies from the server
 * pass through show, which turns them into an offer and calls open, so a refresh takes the same
 * path as the first opening.
 */
import { signal } from '@preact/signals';
import { FiefMission } from '@/game/missions/FiefMission';
import { pickHeroesFor } from '@/game/missions/launch';
import { type RaidOffer, raidOffer } from '@/game/situation/HarryFiefManager';
import { request } from '@/net';
import { type FiefPurInfoBean, type NationsFiefsResponse, NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import { MINUTE_SECONDS } from '@/rules/time';
import { ask, BaseView, Button, Column, Grid, Label, RichText, Row, Spacer, Window } from '@/ui';
import { LordPortrait } from '@/widgets/LordPortrait';

const t = texts('ui-fief');

/**
 * One fief in the grid. The march time is in seconds and is rounded up to minutes, so 61 seconds
 * read as 2 and a short march does not read as 0.
 */
function EnemyFief({ fief: { icon, info, reachTime } }: { fief: FiefPurInfoBean }) {
  return (
    <>
      <LordPortrait iconId={icon} size={150} />
      <Column grow gap={6}>
        <Label size="large" tone="gold" bold truncate>
          {info?.ownerName}
        </Label>
        <RichText text={t.rich('ui_EnemyFief.等级', { lv: info?.ownerLevel })} />
        <RichText text={t.rich('ui_EnemyFief.行军时间', { time: Math.ceil(reachTime / MINUTE_SECONDS) })} />
      </Column>
    </>
  );
}

/** The fiefs of enemy nations that the player may raid. */
export class EnemyFiefListView extends BaseView<RaidOffer> {
  private readonly offer = signal<RaidOffer>({ fiefs: [], curNum: 0, maxNum: 0 });
  /**
   * An arrow function in a field, because it is handed over as a callback and must keep its
   * `this`.
   */
  private readonly show = (reply: NationsFiefsResponse) => this.open(raidOffer(reply));

  /** A lord may have moved, or be under truce by now. */
  override init() {
    // Ties the raid's answer to a new request for the list, whose reply goes to show. This request
    // is not the one that the refresh button sends, so keep the two apart.
    this.onRefusal([NetConst.Battle_attackFief_Reader], () => request.map_getEnemyNationsGetFiefs(), this.show);
  }

  override open(offer: RaidOffer) {
    this.offer.value = offer;
  }

  override render() {
    // The three values come from the same offer, so the count shown belongs to the fiefs shown.
    const { fiefs, curNum, maxNum } = this.offer.value;
    // Nothing changes on the screen until the reply arrives and show replaces the offer.
    const reroll = () => ask(request.map_enemyNationsGetFiefs(), this.show);
    // curNum counts the refreshes used, and the text shows those left: 3 of 10 used gives 7.
    const footer = (
      <Row grow align="center" gap={28}>
        <Label tone="dim">点击选择掠夺的玩家</Label>
        <Spacer />
        <RichText name="times" text={t.rich('ui_EnemyFief.刷新次数', { num: maxNum - curNum, max: maxNum })} />
        <Button name="btn_refresh" icon="refresh" onClick={reroll}>
          刷 新
        </Button>
      </Row>
    );
    // A fief without info gives no target for a mission, so choosing it does nothing.
    return (
      <Window title="掠夺" size="large" height={800} footer={footer} onClose={() => this.onClose()}>
        <Grid
          name="list"
          columns={2}
          items={fiefs}
          empty="附近没有可以掠夺的封地"
          onSelect={({ info }) => info && pickHeroesFor(new FiefMission(info))}
          render={(fief) => <EnemyFief fief={fief} />}
        />
      </Window>
    );
  }
}
