/*
 * Asks the player to confirm a march, showing the target cell on the left and the marching heroes
 * on the right. The order arrives through open and is kept in a signal, while render looks up the
 * current state of its cell and march in SiegeBattleManager. Confirming hands the march to the
 * order's own mission, so this view needs not know whether it attacks a cell or joins a battle.
 */
import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { GuideManager } from '@/game/guide/GuideManager';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import type { SiegeOrder } from '@/game/siege/SiegeMission';
import { gameNet } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { assets } from '@/platform/assets';
import { type CityMapInfoBean, eventType, present, type SimpleCityMapHeroBean } from '@/protocol';
import { kindName } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { colored, markup, StringUtil, texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import {
  BaseView,
  Button,
  Column,
  closeView,
  Fact,
  guide,
  Label,
  List,
  PanelConst,
  Picture,
  Plate,
  ProgressBar,
  RichText,
  Row,
  Window,
} from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import css from './siege.module.css';

const t = texts('SiegeBattle');
const siege = SiegeBattleManager.instance;
const LEGION_COLOR = '#18eb0e';

/**
 * The owner's name, or 无 when there is none, followed by the legion in its own colour. An empty
 * legion name adds neither text nor brackets.
 */
const ownerOf = ({ playerName, legionName }: CityMapInfoBean) =>
  markup`${playerName || '无'}${legionName && colored(LEGION_COLOR, `（${legionName}）`)}`;

/** A hero of another fief passes: the server has the last word. */
const isExhausted = ({ id }: SimpleCityMapHeroBean) => (FieldManager.instance.getHeroBean(id)?.strength ?? 1) <= 0;

/**
 * One hero of the march with his troop type, and his troops both as a number and as a bar against
 * their maximum.
 */
function HeroRow({ hero }: { hero: SimpleCityMapHeroBean }) {
  return (
    <>
      <HeroPortrait hero={hero} size={84} />
      <Column grow gap={0}>
        <HeroName hero={hero} truncate />
        <Label size="small" tone="dim">{`${hero.level}级`}</Label>
      </Column>
      <Picture src={AssetConst.getTroopIdUrl(hero.troopId)} size={64} round />
      <Column width={220} gap={4}>
        <Row justify="between">
          <Label size="small">{BarracksInfo.instance.getTroopName(hero.troopId)}</Label>
          <Label size="small" tone="gold">
            {hero.troopCount}
          </Label>
        </Row>
        <ProgressBar label="兵力" value={hero.troopCount} max={hero.troopMax} />
      </Column>
    </>
  );
}

/** The last look before a march attacks a cell or joins its battle. */
export class SiegeAttackView extends BaseView<SiegeOrder> {
  /**
   * Undefined until open has run; render draws nothing before that.
   */
  private readonly order = signal<SiegeOrder | undefined>(undefined);

  override open(order: SiegeOrder) {
    this.order.value = order;
  }

  override render() {
    const order = this.order.value;
    if (!order) return null;
    // Both may change while the player looks at them.
    const filed = siege.getMapdataOfXY(order.filed) ?? order.filed;
    // Matched by id, because an update may have replaced the march object. If the march has left
    // the list, the one in the order is still shown.
    const march = siege.getMyMarchList().find(({ id }) => id === order.march.id) ?? order.march;
    const confirm = (
      <Button name="btn" size="large" icon="sword" onClick={() => this.submit(order)}>
        出 击
      </Button>
    );
    // The marching time is the number of steps times STEP_MS, turned into seconds: at 2000 ms a
    // step, a road of 6 would take 12 seconds. The road is the one measured when the order was
    // given.
    return (
      <Window title="出兵确认" width={1280} height={850} row footer={confirm} onClose={() => this.onClose()}>
        <Plate name="layer_label" width={480} gap={12}>
          <Picture class={css.target} src={assets.url(`siege/kind/${filed.type}`)} height={290} />
          <Row justify="center">
            <Label title size="huge" tone="gold">
              {kindName(filed).replace(/\s/g, '')}
            </Label>
            <Label tone="dim">{`(${filed.x},${filed.y})`}</Label>
          </Row>
          <Fact spread label="占领者">
            <RichText text={ownerOf(filed)} />
          </Fact>
          <Fact spread label="城防">
            {filed.walls}
          </Fact>
          <Fact spread label="行军时间" tone="green">
            {StringUtil.getTime((order.road * SiegeConst.STEP_MS) / SECOND_MS)}
          </Fact>
        </Plate>
        <List name="list" gap={8} items={present(march.heroes)} render={(hero) => <HeroRow hero={hero} />} />
      </Window>
    );
  }

  /**
   * Takes one of three ways and closes the view after each. It submits the march as it was when
   * ordered, not the fresher one that render looked up, so the heroes checked here are those of
   * the order.
   */
  private submit({ mission, march }: SiegeOrder) {
    // During the guide no mission is submitted; the event tells the guide to go on instead.
    if (guide.running) {
      GuideManager.instance.setClose();
      gameNet.emit(eventType.siegebattleguide);
    } else if (present(march.heroes).some(isExhausted)) {
      // One exhausted hero holds back the whole march.
      this.showMsg(t('siegebattle.体力耗尽'));
    } else {
      mission.submit(march);
    }
    // An order to join a battle starts from BattleInfoView, which must not stay open once the
    // decision has been made.
    closeView(PanelConst.BattleInfoView);
    this.onClose();
  }
}
