/*
 * Shows the window with the two wheels and sends the player's turns to the server. The page signal
 * selects which WheelState the getter, the buttons and the counts work on. A turn goes from the
 * button or hub through turn() to a request, and the position in the reply sets the wheel
 * spinning. Server messages followed in init keep both states up to date, also for the page that
 * is not shown.
 */
import { signal } from '@preact/signals';
import { ItemStorage } from '@/game/items/ItemStorage';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { request } from '@/net';
import { NetConst, type RouletteResponse } from '@/protocol';
import { markup, texts } from '@/rules/text';
import { ask, BaseView, Button, Column, Fact, Heading, Label, Plate, RichText, Row, Tabs, Window } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { Wheel } from './Wheel';
import { WheelState } from './WheelState';
import css from './wheels.module.css';

const t = texts('ui-item');

type Kind = 'free' | 'gold';

/**
 * Each value does three jobs: it names the WheelState field, selects the tab, and completes the
 * picture path, as 'free' gives activities/wheel-free.
 */
const TABS: readonly { value: Kind; name: string; label: string }[] = [
  { value: 'free', name: 'toggle0', label: '免费轮盘' },
  { value: 'gold', name: 'toggle1', label: '黄金轮盘' },
];

/**
 * The prize may be absent; then the cell is left out and the label stays empty. The congratulation
 * appears in the 'stopped' phase alone.
 */
function Showcase({ wheel }: { wheel: WheelState }) {
  const prize = wheel.pointed;
  return (
    <Plate glow grow align="center" justify="center" class={css.showcase}>
      <Heading center>{wheel.phase.value === 'stopped' ? '恭喜获得' : '天降鸿运'}</Heading>
      {prize && <ItemCell id={prize.itemId} size={170} />}
      <Label title size="huge" tone="gold">
        {prize?.name}
      </Label>
    </Plate>
  );
}

/** The free wheel and the gold wheel. It opens with the gold one's state, and asks for the free one's. */
export class WheelMainView extends BaseView<{ gold: RouletteResponse; page: Kind }> {
  private readonly free = new WheelState();
  private readonly gold = new WheelState();
  /**
   * A starting value that open replaces with the page asked for.
   */
  private readonly page = signal<Kind>('free');

  /**
   * Indexes the view by page name, so the two fields must be called exactly as the members of
   * Kind.
   */
  private get wheel(): WheelState {
    return this[this.page.value];
  }

  private get remainCoin(): number {
    return ItemStorage.instance.getCount(this.gold.rules.needItem);
  }

  override init() {
    this.on(NetConst.RouletteUpdate, ({ rris }) => this.wheel.update({ rris }));
    this.follow(NetConst.Roulette_getRouletteFreeItems_Reader, (news) => this.free.update(news));
    this.follow(NetConst.Roulette_getRouletteItems_Reader, (news) => this.gold.update(news));
    // A refused turn means that the counts on the screen may be out of date, so the state of that
    // wheel is requested again.
    this.onRefusal([NetConst.Roulette_turnOneTimeByFree_Reader], () => request.roulette_getRouletteFreeItems());
    this.onRefusal([NetConst.Roulette_turnOneTime_Reader], () => request.roulette_getRouletteItems());
  }

  override open({ gold, page }: { gold: RouletteResponse; page: Kind }) {
    this.gold.update(gold);
    this.page.value = page;
    // No callback is needed here, since the reader followed in init fills the free wheel.
    ask(request.roulette_getRouletteFreeItems());
  }

  private toggleChoose(page: Kind) {
    // Must come before the page changes, because afterwards the getter returns the other wheel and
    // the old frame would stay.
    this.wheel.hideFrame();
    this.page.value = page;
  }

  /**
   * The wheel is read once and kept, so that the callbacks of later replies act on the wheel that
   * was turned and not on whichever page is shown by then.
   */
  private turn() {
    const { wheel } = this;
    if (wheel.spinning) return;
    const isFree = wheel === this.free;
    // True for 0 and for undefined. After the fresh look the message needs exactly 0, so an
    // unknown count shows nothing; if turns are left, the player presses again.
    if (!wheel.turnsLeft) {
      // They may not be known yet, or be those of yesterday.
      const look = isFree ? request.roulette_getRouletteFreeItems() : request.roulette_getRouletteItems();
      return ask(look, () => wheel.turnsLeft === 0 && this.showMsg(t('抽奖次数用完')));
    }
    const send = () =>
      ask(isFree ? request.roulette_turnOneTimeByFree() : request.roulette_turnOneTime(), ({ position }) =>
        wheel.spin(position, this.scope, (item) => this.showMsg(t('抽奖完成', { item }))),
      );
    // A free turn, or a gold one with the needed item in store, is sent at once. Without the item
    // the player first confirms the price in gold; the request is the same in both cases.
    if (isFree || ItemStorage.instance.holds(this.gold.rules.needItem)) send();
    else this.confirm(t.rich('金币抽奖描述', { gold: wheel.rules.turnNeedGold }), send);
  }

  private refreshItems() {
    ask(request.roulette_refreshRoulette(), ({ rris }) => this.gold.update({ rris }));
  }

  private showRules() {
    const { desc } = this.wheel.rules;
    // The rules text marks its line breaks with '$', so 'a$b' is shown on two lines. An empty or
    // missing text opens no message.
    if (desc) this.showMsg(desc.replaceAll('$', '\n'));
  }

  private renderCounts() {
    const { turnsLeft } = this.wheel;
    // Undefined means not known yet and draws nothing, whereas 0 is a real count and is shown.
    if (turnsLeft === undefined) return null;
    if (this.wheel === this.free) {
      const text = markup`剩余<color=#FFFFFF>${turnsLeft}次</color>抽奖次数`;
      return <RichText name="txt_times" text={text} color="#F1C75E" size="large" align="center" />;
    }
    return (
      <>
        <Fact name="txt_num" label="寻宝图数:" spread>
          {this.remainCoin}
        </Fact>
        <Fact name="txt_gold" label="黄金:" spread>
          {Resources.instance.getResourcesBeanOFid(ResourceKeys.gold)}
        </Fact>
        <Fact name="txt_times" label="剩余次数:" spread>
          {turnsLeft}
        </Fact>
      </>
    );
  }

  override render() {
    const { wheel } = this;
    const isFree = wheel === this.free;
    // Tabs and refresh are disabled during a spin. The turn button is just greyed and still calls
    // turn(), which returns early by itself.
    const locked = wheel.spinning;
    const face = this.page.value;
    // The key on Wheel gives each page its own disc element; a shared one would carry the
    // transition and angle of one wheel over to the other.
    return (
      <Window title="幸运轮盘" size="full" width={1540} row gap={36} onClose={() => this.onClose()}>
        <Wheel key={face} wheel={wheel} face={face} onTurn={() => this.turn()} />
        <Column grow>
          <Tabs
            name="toggle_list"
            options={TABS.map((tab) => ({ ...tab, disabled: locked }))}
            value={face}
            onChange={(page) => this.toggleChoose(page)}
          />
          <Showcase wheel={wheel} />
          <Plate gap={6}>{this.renderCounts()}</Plate>
          <Button name="btn" size="large" grey={locked} onClick={() => this.turn()}>
            {isFree ? '免费抽奖X1' : '1张寻宝图/次'}
          </Button>
          <Row>
            <Button name="descBtn" kind="dark" icon="info" grow onClick={() => this.showRules()}>
              规则
            </Button>
            {!isFree && (
              <Button
                name="btn_refresh"
                kind="lacquer"
                icon="refresh"
                grow
                disabled={locked}
                onClick={() => this.refreshItems()}
              >
                刷新
              </Button>
            )}
          </Row>
        </Column>
      </Window>
    );
  }
}
