import { signal } from '@preact/signals';
import { HeroInfo, isServing } from '@/game/heroes/HeroInfo';
import { payWithItem } from '@/game/items/buyAndUse';
import { FieldData } from '@/game/state/FieldData';
import { serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import { type HeroBean, type HireHerosResponse, NetConst, present } from '@/protocol';
import { sortFromStart } from '@/rules/exchangeSort';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { clamp } from '@/rules/numbers';
import { texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import {
  BaseView,
  Button,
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

const servingCount = () => FieldData.instance.heros.filter(isServing).length;

/** The tavern. */
export class HeroIncludingView extends BaseView<HireHerosResponse> {
  private readonly beans = signal<readonly HeroBean[]>([]);
  private readonly selectId = signal(0);
  private readonly renewalTime = signal(0);
  private cancelRenewal: (() => void) | undefined;

  override init() {
    this.onSuccess(NetConst.Hero_getHireHeros_Reader, (reply) => this.open(reply));
    this.onSuccess(NetConst.Hero_hireHero_Reader, (reply) => this.open(reply));
    this.onSuccess(NetConst.Hero_refreshHireHeros_Reader, (reply) => {
      this.selectId.value = 0;
      this.open(reply);
    });
  }

  override open({ heros, seconds }: HireHerosResponse) {
    const beans = sortFromStart(present(heros), ({ growth }) => -growth);
    this.beans.value = beans;
    this.selectId.value = clamp(this.selectId.value, 0, beans.length - 1);
    this.renewalTime.value = serverNow() + seconds * SECOND_MS;
    this.cancelRenewal?.();
    // A second at the least, or a server that answers 0 would be asked without a pause.
    this.cancelRenewal = this.scope.after(Math.max(seconds, 1) * SECOND_MS, () => request.hero_getHireHeros());
  }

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
            <Countdown name="txt_time" tone="green" until={this.renewalTime.value} now={serverNow} />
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
            items={this.beans.value}
            selected={this.selectId.value}
            onSelect={(_, index) => {
              this.selectId.value = index;
            }}
            empty="暂无可招募的武将，请刷新后再来"
            render={(hero, _, selected) => <OfferCard hero={hero} selected={selected} />}
          />
        </Plate>
      </Window>
    );
  }

  private refresh(items: readonly ItemType[]) {
    openDialog(DialogConst.ItemListDialog, {
      items,
      fun1: (item: ItemType) => payWithItem(item, () => request.hero_refreshHireHeros(item.itemId)),
    });
  }

  private hire() {
    const hero = this.beans.value[this.selectId.value];
    if (!hero) return this.refuse('请选择招募的将领');
    if (servingCount() >= HeroInfo.instance.getMaxHeroNum()) return this.refuse(t('hero_including.数量满'));
    const fiefId = FieldData.instance.lastId.value;
    this.confirm(t('hero_including.确认', { name: hero.name, price: hirePrice(hero) }), () => {
      this.report('hired');
      this.showLoading();
      request.hero_hireHero(fiefId, hero.id);
    });
  }

  private refuse(reason: string) {
    this.report('refused');
    this.showMsg(reason);
  }
}
