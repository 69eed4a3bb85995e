/*
 * Offers heroes for hire, with a countdown to the next free offer and two buttons that refresh it
 * by means of items. The offer lives in HeroViewManager and is read again on each render, while
 * this view keeps only which hero is picked. Hiring passes two checks, then a confirmation, and
 * only then sends its request.
 */
import { HeroInfo, isServing } from '@/game/heroes/HeroInfo';
import { HeroViewManager } from '@/game/heroes/HeroViewManager';
import { payWithItem } from '@/game/items/buyAndUse';
import { FieldData } from '@/game/state/FieldData';
import { serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import { sortFromStart } from '@/rules/exchangeSort';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { texts } from '@/rules/text';
import {
  ask,
  askQuietly,
  BaseView,
  Button,
  Choice,
  Countdown,
  DialogConst,
  Fact,
  List,
  openDialog,
  openView,
  PanelConst,
  Plate,
  Row,
  Spacer,
  Window,
} from '@/ui';
import { hirePrice, OfferCard } from './OfferCard';

const t = texts('ui-hero');

/**
 * Captives are in the same hero list but take no place: four serving and one captive still count
 * as four.
 */
const servingCount = () => FieldData.instance.heros.filter(isServing).length;

const tavern = HeroViewManager.instance;
/**
 * Negating the growth puts the highest first: 50 and 60 become -50 and -60, so the hero of 60
 * leads. The list and the Choice both use this order, so a row means the same hero in each.
 */
const heroesForHire = () => sortFromStart(tavern.getHeros(), ({ growth }) => -growth);

/** The tavern. */
export class HeroIncludingView extends BaseView {
  private readonly choice = new Choice(heroesForHire, ({ id }) => id);

  override render() {
    const items = ItemTypeManager.instance;
    const footer = (
      <>
        <Button
          name="btn_refresh"
          kind="lacquer"
          icon="refresh"
          onClick={() => this.refresh(items.getIncludingItems())}
        >
          刷新武将
        </Button>
        <Button name="btn_gold" kind="lacquer" icon="gold" onClick={() => this.refresh(items.getMoreIncludingItems())}>
          黄金刷新
        </Button>
        <Button name="btn_include" onClick={() => this.hire()}>
          立即招募
        </Button>
      </>
    );
    return (
      <Window title="招募武将" size="full" onClose={() => this.onClose()} footer={footer}>
        <Row gap={56}>
          <Fact label="免费刷新">
            <Countdown
              name="txt_time"
              tone="green"
              until={tavern.refreshAt.value}
              now={serverNow}
              onEnd={() => askQuietly(request.hero_getHireHeros())}
            />
          </Fact>
          <Fact label="麾下武将">{`${servingCount()}/${HeroInfo.instance.getMaxHeroNum()}`}</Fact>
          <Spacer />
          <Button
            name="btn_rank"
            kind="dark"
            size="small"
            icon="scroll"
            onClick={() => openView(PanelConst.HeroFamousView)}
          >
            群英榜
          </Button>
        </Row>
        <Plate grow glow padding={0} justify="center">
          <List
            name="list"
            label="可招募的武将"
            horizontal
            spread
            bare
            style={{ padding: '28px' }}
            items={heroesForHire()}
            selected={this.choice.row.value}
            onSelect={(_, row) => this.choice.select(row)}
            empty="暂无可招募的武将，请刷新后再来"
            render={(hero, _, selected) => <OfferCard hero={hero} selected={selected} />}
          />
        </Plate>
      </Window>
    );
  }

  private refresh(items: readonly ItemType[]) {
    // Goes back to the first row after a successful reply, since the new offer need not contain
    // the hero picked before.
    const send = ({ itemId }: ItemType) => ask(request.hero_refreshHireHeros(itemId), () => this.choice.select(0));
    openDialog(DialogConst.ItemListDialog, {
      items,
      // The request is handed over as a callback, so `payWithItem` decides when it is sent.
      fun1: (item: ItemType) => payWithItem(item, () => send(item)),
    });
  }

  private hire() {
    const hero = this.choice.item;
    if (!hero) return this.refuse('请选择招募的将领');
    // Reaching the limit is enough to refuse: with 5 places, a lord with 5 serving heroes cannot
    // hire a sixth.
    if (servingCount() >= HeroInfo.instance.getMaxHeroNum()) return this.refuse(t('hero_including.数量满'));
    // The fief and the hero are both fixed before the question is put. An offer that changes while
    // the confirmation is open therefore cannot change who is hired.
    const fiefId = FieldData.instance.lastId.value;
    this.confirm(t('hero_including.确认', { name: hero.name, price: hirePrice(hero) }), () => {
      this.report('hired');
      ask(request.hero_hireHero(fiefId, hero.id));
    });
  }

  private refuse(reason: string) {
    this.report('refused');
    this.showMsg(reason);
  }
}
