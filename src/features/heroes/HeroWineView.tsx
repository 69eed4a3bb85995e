/*
 * Raises a hero one rank at a time for the items and copper named in his rule. The rule is looked
 * up from the followed hero whenever it is read, and a missing one means that no further rank
 * exists, so the limit screen is drawn instead. Opening also asks the server what a rank is worth,
 * and the star path fills in its gains when the answer arrives. `rankUp` checks the items, asks
 * for confirmation and sends the request; `ranked` then decides whether the screen stays open.
 */
import { signal } from '@preact/signals';
import { followedHero } from '@/game/heroes/followedHero';
import { HeroWineDataManager } from '@/game/heroes/HeroWineDataManager';
import { requireItem } from '@/game/items/costs';
import { ItemStorage } from '@/game/items/ItemStorage';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { type HeroBean, type HeroWineDataBean, type PlayerItem, present } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { colored, GAIN_COLOR, markup, type RichContent } from '@/rules/text';
import { ask, askQuietly, BaseView, Button, Column, Heading, Label, Paper, Plate, RichText, Row, Window } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { TierStars } from '@/widgets/heroes/TierStars';
import { ItemCell } from '@/widgets/items/ItemCell';
import { LimitReached } from './LimitReached';
import { Showcase } from './Showcase';
import { StarPath } from './StarPath';
import { itemName, LACK_COLOR, t } from './wording';

const TITLE = '武将升段';

const EXPLANATION = [
  '1. 消耗武将碎片，可以提升武将的段位。',
  '2. 每提升一段，武将都会获得额外的潜力点。',
  '3. 段位越高，升段所需的碎片越多。',
  '4. 武将品质越高，每段获得的潜力点越多。',
].join('\n');

function renderCost(id: string | number, name: string, amount: RichContent) {
  return (
    <Row grow gap={20}>
      <ItemCell id={id} size={120} />
      <Column gap={0}>
        <Label tone="gold">{name}</Label>
        <RichText text={amount} />
      </Column>
    </Row>
  );
}

/**
 * Shows owned against needed and colours only the owned figure. Owning 3 of 5 gives 3/5 with the 3
 * in `LACK_COLOR`; owning exactly 5 already counts as enough.
 */
function renderItemCost({ itemId = '', count }: PlayerItem) {
  const owned = ItemStorage.instance.getCount(itemId);
  return renderCost(
    itemId,
    itemName(itemId),
    markup`${colored(owned >= count ? GAIN_COLOR : LACK_COLOR, owned)}/${count}`,
  );
}

/** Raises a hero's rank, for fragments and copper. */
export class HeroWineView extends BaseView<HeroBean> {
  private readonly hero = followedHero(this);
  /**
   * Undefined until the server has answered, and the star path shows a blank meanwhile. Afterwards
   * each star multiplies it by its own steps: 5 points and 2 steps give 10.
   */
  private readonly pointsPerRank = signal<number | undefined>(undefined);

  private get rule(): HeroWineDataBean | undefined {
    return HeroWineDataManager.instance.getHeroWineData(this.hero.value);
  }

  /**
   * Quotes the hero's current count as the maximum, which is true only once `rule` is undefined.
   * Both users of this text check that first.
   */
  private get limitText(): string {
    return t('hero_wine.武将最大升段次数', { count: this.hero.value.wineCount });
  }

  override open(hero: HeroBean) {
    this.hero.value = hero;
    askQuietly(request.hero_getWineAttrPoint(FieldData.instance.lastId.value, hero.id), ({ pointNum }) => {
      this.pointsPerRank.value = pointNum;
    });
  }

  override render() {
    const { rule } = this;
    const hero = this.hero.value;
    if (!rule) return <LimitReached title={TITLE} hero={hero} text={this.limitText} onClose={() => this.onClose()} />;
    const points = this.pointsPerRank.value;
    const [item] = present(rule.items);
    return (
      <Window title={TITLE} size="full" row onClose={() => this.onClose()}>
        <Showcase quality={hero.quality} width={570} justify="evenly">
          <HeroCard hero={hero} size={420} rebirth />
          <TierStars count={hero.wineCount} size={60} />
          <Button name="btn_wine" size="large" onClick={() => this.rankUp(rule)}>
            升 段
          </Button>
        </Showcase>
        <Column grow>
          <StarPath
            title={`当前${hero.wineCount}段`}
            count={hero.wineCount}
            gain={(steps) => (points === undefined ? ' ' : t.rich('hero_wine.潜力点', { num: steps * points }))}
          />
          <Plate gap={12}>
            <Heading>升段消耗</Heading>
            <Row name="cost">
              {item && renderItemCost(item)}
              {renderCost(ResourceKeys.copper, '铜币', String(rule.copper))}
            </Row>
          </Plate>
          <Paper grow justify="center">
            <Label size="large">{EXPLANATION}</Label>
          </Paper>
        </Column>
      </Window>
    );
  }

  private rankUp({ items }: HeroWineDataBean) {
    // An id without a known item type counts as at hand, so only known items reach `requireItem`.
    // `every` stops at the first failure, so no later item is tested once one is lacking.
    const isAtHand = ({ itemId = '', count }: PlayerItem) =>
      !ItemTypeManager.instance.getType(itemId) || requireItem(itemId, count);
    if (!present(items).every(isAtHand)) return;
    this.confirm(t('hero_wine.道具升段二次确认'), () =>
      ask(request.hero_heroWine(FieldData.instance.lastId.value, this.hero.value.id, ''), () => this.ranked()),
    );
  }

  /**
   * Reads the rule again after the reply. If there is one, the screen stays open for another rank;
   * if not, the player is told of the limit and the screen closes. Should the hero's new state
   * arrive only later, the rule still exists here and `render` switches to the limit screen by
   * itself.
   */
  private ranked() {
    if (this.rule) return this.showMsg(t('hero_wine.武将升段成功'));
    this.showMsg(this.limitText);
    this.onClose();
  }
}
