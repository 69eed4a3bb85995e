import { requireGold } from '@/game/items/costs';
import { ItemStorage } from '@/game/items/ItemStorage';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { type NationBean, NetConst, present } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Column, Grid, Label, Picture, Row, Tag, Window } from '@/ui';
import { CostLine } from '@/widgets/items/CostLine';
import { changeObstacle } from './allegiance';

const t = texts('ui-nation');
const nations = NationManager.instance;

function priceOfChange() {
  const page = nations.getChangeRes();
  return { gold: page?.changeNeedGold ?? 0, items: present(page?.changeNeedItems) };
}

function NationCard({ nation }: { nation: NationBean }) {
  const { nationId, name, live, currCityCount } = nation;
  return (
    <Column grow align="center" gap={8} padding="14px 0">
      <Picture src={AssetConst.getNationIconUrl(nationId)} size={190} grey={!live} />
      <Row gap={10}>
        <Label title size="large" tone={live ? 'gold' : 'dim'}>
          {name}
        </Label>
        {nationId === nations.getMyNationBean()?.nationId && <Tag tone="green">本国</Tag>}
      </Row>
      <Label name="txt_num" size="small">{`城池：${currCityCount}`}</Label>
    </Column>
  );
}

/** All the nations; a tap on one asks to move there. */
export class NationUnionView extends BaseView {
  override init() {
    this.onSuccess(NetConst.Nation_change_Reader, () => {
      this.onClose();
      this.showMsg(t('nation_change.换国成功'));
    });
  }

  override render() {
    const { gold, items } = priceOfChange();
    const footer = (
      <>
        <Label tone="dim">点击旗帜转投他国，需花费</Label>
        <CostLine id={ResourceKeys.gold} amount={gold} />
        {items.map(({ itemId = '', count }) => (
          <CostLine key={itemId} id={itemId} amount={count} showOwned />
        ))}
      </>
    );
    return (
      <Window title="列表" size="large" width={1780} footer={footer} onClose={() => this.onClose()}>
        <Grid
          name="list"
          columns={7}
          items={nations.getAllNationList()}
          empty="暂无国家"
          onSelect={(nation) => this.choose(nation)}
          render={(nation) => <NationCard nation={nation} />}
        />
      </Window>
    );
  }

  private choose(nation: NationBean) {
    const obstacle = changeObstacle(nation, nations.getMyNationBean()?.nationId, Player.instance.getBean());
    if (obstacle) return this.showMsg(t(obstacle));
    const { gold, items } = priceOfChange();
    this.confirm(t.rich('nation_change.换国确认', { nation: nation.name, gold }), () => {
      if (!requireGold(gold)) return;
      if (items.some(({ itemId, count }) => ItemStorage.instance.getCount(itemId) < count)) return;
      this.showLoading();
      request.nation_change(nation.nationId);
    });
  }
}
