/*
 * Draws one good of the shop and provides the item and currency lookups that the purchase question
 * shares with the card. The level is judged first: a good above it shows the level at which it
 * opens in place of price, stock and button. Among open goods, an unknown item disables the
 * button, while a sold-out one only greys it.
 */
import { toResourceKey } from '@/game/resources/ResourceKey';
import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { AssetConst } from '@/platform/AssetConst';
import { ItmeType, type LegionShopBean } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { markup } from '@/rules/text';
import { Button, Column, Label, Picture, RichText, Row, Slot } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { isSoldOut } from './legionRules';

const ICON = 116;

/**
 * Callers must be ready for undefined: the card then draws a vacant slot and a stand-by name.
 */
export const itemOf = ({ itemId = '' }: LegionShopBean) => ItemTypeManager.instance.getType(itemId);

export function currencyOf({ moneyType }: LegionShopBean): string {
  const key = toResourceKey(moneyType);
  // An unknown currency gives an empty name, so the question and the picture's alt text still get
  // a string.
  return key === undefined ? '' : ResourcesInfo.getResourceName(key);
}

/**
 * `count` is what has been bought, so a count of 2 with a countMax of 5 reads 3/5. A countMax of 0
 * means no limit, as it does in isSoldOut.
 */
const stockOf = ({ count, countMax }: LegionShopBean) =>
  countMax > 0 ? markup`库存<color=#18eb0e>${countMax - count}</color>/${countMax}` : '∞';

/** One card of the legion's shop. An item that the tables don't know cannot be bought. */
export function ShopGood({ good, level, onBuy }: { good: LegionShopBean; level: number; onBuy: () => void }) {
  const item = itemOf(good);
  // A good with lv 3 stays shut at level 2 and opens at exactly 3.
  const isOpen = good.lv <= level;
  return (
    <>
      {item ? (
        <ItemCell name="sp_item" id={good.itemId ?? ''} type={ItmeType.item} size={ICON} />
      ) : (
        <Slot vacant size={ICON} />
      )}
      <Column grow gap={10}>
        <Label name="txt_name" tone="gold" bold truncate>
          {item?.name ?? '未知物品'}
        </Label>
        {isOpen ? (
          <Row gap={8} align="center">
            <Picture src={AssetConst.getMoneyUrl(good.moneyType)} size={44} alt={currencyOf(good)} />
            <Label name="txt_price">{good.price}</Label>
          </Row>
        ) : (
          <Label name="txt_lv" tone="red">{`军团等级${good.lv}开放`}</Label>
        )}
      </Column>
      {isOpen && (
        <Column width={150} align="center" gap={8}>
          <RichText name="txt_count" text={stockOf(good)} />
          <Button name="btn_buy" size="small" disabled={!item} grey={isSoldOut(good)} onClick={onBuy}>
            购 买
          </Button>
        </Column>
      )}
    </>
  );
}
