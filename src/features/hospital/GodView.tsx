/*
 * Shows the wounded of a fief with the time and copper their cure will take. A request goes out on
 * opening and later from a one-second tick; the reply reaches `takeList`, which replaces the whole
 * ward, and render draws from that signal alone. Pushes are not displayed themselves: they only
 * mark the ward as stale, so that the tick asks for a full list. The cure button hands over to
 * `cureAll` and touches no state here.
 */
import { signal } from '@preact/signals';
import { serverNow } from '@/game/TimeManager';
import { askForWounded, cureAll, cureClock } from '@/game/troops/hospital';
import { AssetConst } from '@/platform/AssetConst';
import {
  type BuildingBean,
  BuildingConstants,
  type InjurePlayerTroop,
  type InjureTroopListResponse,
  NetConst,
  present,
} from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { StringUtil } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { cureFigures } from '@/rules/troops/curing';
import {
  BaseView,
  Button,
  Cells,
  Column,
  Countdown,
  Heading,
  Label,
  List,
  Picture,
  Plate,
  ProgressBar,
  Row,
  Window,
} from '@/ui';
import { CureDial } from './CureDial';
import { Figure } from './Figure';

const { getNum } = StringUtil;

/** The hospital as the server last described it. */
interface Ward extends ReturnType<typeof cureFigures> {
  readonly entries: readonly InjurePlayerTroop[];
  readonly beds: number;
  /**
   * A moment on the server's clock, not a duration, so the countdown can run on between two lists.
   */
  readonly curedAt: number;
}

/** The hospital. It asks for the wounded again after each cure step, and closes when none are left. */
export class GodView extends BaseView<BuildingBean | undefined> {
  /**
   * Undefined until the first reply; meanwhile render shows a zero time and leaves out the totals.
   */
  private readonly ward = signal<Ward | undefined>(undefined);
  /** When to ask again. Absent while a list is awaited. */
  private staleAt: number | undefined;

  override init() {
    this.follow(NetConst.Troop_getInjureTroopsTime_Reader, (reply) => this.takeList(reply));
    this.on(NetConst.InjureTroopsUpdate, ({ playerTroops }) => {
      // Only the total is compared. With 500 on show, a push that adds up to 499 sets `staleAt` to
      // 0, a moment long past, and the next tick asks; a push that adds up to 500 again changes
      // nothing. However many pushes arrive between two ticks, they cost one request.
      const wounded = sumBy(present(playerTroops), ({ count }) => count);
      // After a sleep such pushes come by the hundred.
      if (wounded !== this.ward.value?.wounded) this.staleAt = 0;
    });
    this.scope.every(1000, () => {
      if (this.staleAt === undefined || this.staleAt > serverNow()) return;
      // Cleared before asking, so the following ticks stay quiet until `takeList` sets a new time
      // or another push marks the ward stale.
      this.staleAt = undefined;
      askForWounded();
    });
  }

  override open() {
    askForWounded();
  }

  override render() {
    const ward = this.ward.value;
    return (
      <Window title="伤兵营" size="large" row onClose={() => this.onClose()}>
        <Plate name="left_look" grow>
          <Heading center>伤兵列表</Heading>
          <List
            name="list"
            label="伤兵列表"
            items={ward?.entries}
            render={(entry) => renderEntry(entry, ward?.wounded ?? 0)}
          />
        </Plate>
        <Plate name="right_look" width={680} glow justify="between" padding={28}>
          <CureDial entry={ward?.entries[0]}>
            <Picture
              src={AssetConst.getBuildUrl(BuildingConstants.GOD_BUILDING_TYPE)}
              size={380}
              style={{ margin: '-70px 0 -40px' }}
            />
            <Figure caption="剩余治疗时间">
              {ward ? <Countdown until={ward.curedAt} now={serverNow} /> : '00：00：00'}
            </Figure>
          </CureDial>
          {ward && (
            <Cells columns={3}>
              <Figure caption="伤兵总数">
                <Label tone="red">{ward.wounded}</Label>
                <Label tone="plain" size="normal">{`/${ward.beds}`}</Label>
              </Figure>
              <Figure caption="每分钟消耗" copper>
                {getNum(ward.copperPerMinute)}
              </Figure>
              <Figure caption="预计总消耗" copper>
                {getNum(ward.copper)}
              </Figure>
            </Cells>
          )}
          <Row justify="center">
            <Button name="btn_cureInjureAllTroops" size="large" icon="heal" onClick={() => cureAll('治疗士兵')}>
              立即治疗
            </Button>
          </Row>
        </Plate>
      </Window>
    );
  }

  /**
   * An empty list closes the view before any figures are worked out, so a stored ward has at least
   * one entry.
   */
  private takeList({ troops, upMax }: InjureTroopListResponse) {
    const entries = present(troops);
    if (entries.length === 0) return this.onClose();
    const figures = cureFigures(entries, cureClock());
    // `figures.seconds` counts from now, so it is turned into milliseconds and added to the
    // server's time: 90 seconds left gives a moment 90,000 ms ahead.
    this.ward.value = { ...figures, entries, beds: upMax, curedAt: serverNow() + figures.seconds * SECOND_MS };
    // The first entry stands for the running step, here as in the dial. When its `nextTime` comes,
    // the tick asks for the list again.
    this.staleAt = entries[0]?.nextTime;
  }
}

/**
 * The bar shows this kind's share of all the wounded: 40 out of 200 fills a fifth.
 */
function renderEntry({ troopId, count }: InjurePlayerTroop, allWounded: number) {
  return (
    <>
      <Picture src={AssetConst.getTroopIdUrl2(troopId)} size={120} />
      <Column grow gap={12}>
        <Row justify="between">
          <Label size="large" bold>
            {BarracksInfo.instance.getTroopName(troopId)}
          </Label>
          <Label tone="red" size="large">
            {count}
          </Label>
        </Row>
        <ProgressBar label="伤兵占比" tone="red" value={count} max={allWounded} />
      </Column>
    </>
  );
}
