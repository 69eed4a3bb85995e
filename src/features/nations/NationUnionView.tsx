/*
 * Shows all nations as a grid of flags and lets the player move to another. The nations and the
 * price arrive together as the argument of open, while the player's own nation is read from the
 * manager. A tap runs through a fixed chain: obstacle, confirmation, gold, items, request. Each
 * step can end it, and the views close only after the reply.
 */
import { signal } from '@preact/signals';
import { requireGold, requireItem } from '@/game/items/costs';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { type ChangeNationResponse, type NationBean, present } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseView, Column, closeView, Grid, Label, PanelConst, Picture, Row, Tag, Window } from '@/ui';
import { CostLine } from '@/widgets/items/CostLine';
import { changeObstacle } from './allegiance';

const t = texts('ui-nation');
const nations = NationManager.instance;

/**
 * The price and the list travel in one object, so the grid never shows nations without the cost of
 * joining them.
 */
export interface NationListArgs {
  readonly price: ChangeNationResponse;
  readonly nations: readonly NationBean[];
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
export class NationUnionView extends BaseView<NationListArgs> {
  /**
   * A signal, so that opening the view draws it again; until then render returns null.
   */
  private readonly args = signal<NationListArgs | undefined>(undefined);

  override open(args: NationListArgs) {
    this.args.value = args;
  }

  override render() {
    const args = this.args.value;
    if (!args) return null;
    const { changeNeedGold, changeNeedItems } = args.price;
    const footer = (
      <>
        <Label tone="dim">点击旗帜转投他国，需花费</Label>
        <CostLine id={ResourceKeys.gold} amount={changeNeedGold} />
        {present(changeNeedItems).map(({ itemId = '', count }) => (
          <CostLine key={itemId} id={itemId} amount={count} showOwned />
        ))}
      </>
    );
    return (
      <Window title="列表" size="large" width={1780} footer={footer} onClose={() => this.onClose()}>
        <Grid
          name="list"
          columns={7}
          items={args.nations}
          empty="暂无国家"
          onSelect={(nation) => this.choose(nation, args.price)}
          render={(nation) => <NationCard nation={nation} />}
        />
      </Window>
    );
  }

  private choose(nation: NationBean, { changeNeedGold: gold, changeNeedItems }: ChangeNationResponse) {
    // Checked before the question is put, so the player isn't asked to confirm a move that is
    // bound to be refused.
    const obstacle = changeObstacle(nation, nations.getMyNationBean()?.nationId, Player.instance.getBean());
    if (obstacle) return this.showMsg(t(obstacle));
    // A price of 0 gold selects the wording for entering a nation, anything above it the wording
    // for changing. Only gold decides this; items may be due in both cases.
    const question = gold > 0 ? 'nation_change.换国确认' : 'nation_change.入国确认';
    this.confirm(t.rich(question, { nation: nation.name, gold }), () => {
      // Costs are checked after the confirmation, gold before items. The first cost not met stops
      // the chain, and every() leaves the remaining items unchecked, so nothing is sent unless all
      // are covered.
      if (!requireGold(gold)) return;
      if (!present(changeNeedItems).every(({ itemId = '', count }) => requireItem(itemId, count))) return;
      ask(request.nation_change(nation.nationId), () => {
        // Both views go, since they were opened for the nation the player has just left.
        closeView(PanelConst.NationUnionView);
        closeView(PanelConst.NationView);
        this.showMsg(t('nation_change.换国成功'));
      });
    });
  }
}
