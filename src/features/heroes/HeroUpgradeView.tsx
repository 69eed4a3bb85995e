/*
 * Prepares a hone of one hero and sends it. The `attempt` signal gathers what the player sets
 * aside: sacrifices by place, a number of rate items, and protection. Sacrifices come in through
 * an event from the selection view, items through a dialog whose callback changes the attempt, and
 * `render` derives the success rate from the attempt and the hero's rule. Nothing is requested
 * until `hone` has checked the sacrifices and the player has confirmed; the attempt then starts
 * again from `NEW_ATTEMPT`.
 */
import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { followedHero } from '@/game/heroes/followedHero';
import { HeroUpgradeDataManager } from '@/game/heroes/HeroUpgradeDataManager';
import { ItemStorage } from '@/game/items/ItemStorage';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { eventType, type HeroBean, ItmeType, type UpgradeRuleBean } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import {
  askQuietly,
  BaseView,
  Button,
  Column,
  DialogConst,
  Heading,
  IconButton,
  Label,
  List,
  openDialog,
  openView,
  PanelConst,
  Plate,
  Row,
  Window,
} from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { HoneAid } from './HoneAid';
import { sacrificesFor } from './heroLists';
import { type HoneAttempt, NEW_ATTEMPT, sacrificeText, successRate, withSacrifice } from './honeAttempt';
import { LimitReached } from './LimitReached';
import { Showcase } from './Showcase';
import { StarPath } from './StarPath';
import { itemName, t } from './wording';

const TITLE = '武将磨砺';
const STAR_CAPTIONS = ['炼皮', '炼筋', '铭脏', '铭骨', '铭腑'];

const rules = HeroUpgradeDataManager.instance;

/** Hones a hero at the cost of other heroes. */
export class HeroUpgradeView extends BaseView<HeroBean> {
  private readonly hero = followedHero(this);
  private readonly attempt = signal(NEW_ATTEMPT);

  /** The quality that each place for a sacrifice asks for. */
  private get places(): number[] {
    // Each entry of the rule is repeated `heroCount` times: qualities 3 and 4 with counts 2 and 1
    // give [3, 3, 4]. The index in this array identifies the place everywhere else, in
    // `sacrifices`, in the list and in the event, so the order must stay the same while an attempt
    // is being filled.
    return rules
      .getUpgradeDatas(this.hero.value)
      .flatMap(({ quality, heroCount }) => Array.from({ length: heroCount }, () => quality));
  }

  override init() {
    // Connects the selection view to this one: the index it was opened with by `pick` comes back
    // here together with the chosen hero's id.
    this.on(eventType.switchHeroUpgradeSelected, ({ idx, heroid }) => {
      this.attempt.value = withSacrifice(this.attempt.value, idx, heroid);
    });
  }

  override open(hero: HeroBean) {
    this.hero.value = hero;
    // Sacrifices are stored by place, and the places depend on the hero, so choices made for one
    // hero must not carry over to the next.
    this.attempt.value = NEW_ATTEMPT;
  }

  override render() {
    const hero = this.hero.value;
    // The handlers below take the rule as an argument from here, so they can only be reached from
    // a screen that was drawn with an existing rule.
    const rule = rules.getUpgradeRule(hero);
    if (!rule) {
      return (
        <LimitReached title={TITLE} hero={hero} text={t('hero_upgrade.次数上限')} onClose={() => this.onClose()} />
      );
    }
    const { rateItems, isProtected } = this.attempt.value;
    return (
      <Window title={TITLE} size="full" row onClose={() => this.onClose()}>
        <Showcase quality={hero.quality} width={570} justify="evenly">
          <HeroCard hero={hero} size={420} rebirth />
          <Label name="txt_rate" size="large" bold tone="green" outlined>
            {t('hero_upgrade_rate.成功率', { rate: successRate(rule, this.attempt.value) })}
          </Label>
          <Button name="btn_upgrade" size="large" onClick={() => this.hone(rule)}>
            磨 砺
          </Button>
        </Showcase>
        <Column grow>
          <StarPath
            title={`已磨砺${hero.segmentCount}次`}
            count={hero.segmentCount}
            captions={STAR_CAPTIONS}
            gain={(steps) => t.rich('hero_upgrade.属性', { num: steps * rule.boostAtt })}
          >
            <IconButton
              name="btn_help"
              label="说明"
              icon="help"
              size={60}
              onClick={() => this.showInfoDialog(rules.getUpgradeDesc().replaceAll('$', '\n'), 'left')}
            />
          </StarPath>
          <Plate grow gap={4}>
            <Heading>{`消耗武将（成长${rule.level}以上）`}</Heading>
            <List
              name="list"
              label="消耗武将"
              horizontal
              spread
              bare
              items={this.places}
              empty="本次磨砺无需消耗武将"
              onSelect={(quality, idx) => this.pick(rule, quality, idx)}
              render={(quality, place) => this.renderPlace(quality, place)}
            />
          </Plate>
          <Row>
            <HoneAid
              itemId={rules.getHeroUpgradeItemId()}
              used={rateItems}
              effect={`每个成功率+${rule.addSuccessRate}%`}
            >
              <Button name="btn_add_rate" kind="lacquer" size="small" onClick={() => this.addRateItem(rule)}>
                提升
              </Button>
            </HoneAid>
            <HoneAid
              itemId={rules.getFailNotDownItemId()}
              used={Number(isProtected)}
              effect={t('hero_upgrade_down_item.说明')}
            >
              <Button name="btn_protect" kind="lacquer" size="small" onClick={() => this.protect()}>
                保护
              </Button>
            </HoneAid>
          </Row>
        </Column>
      </Window>
    );
  }

  private renderPlace(quality: number, place: number) {
    // The attempt holds only ids, so the hero is looked up at each rendering. If the place is
    // unfilled or the lookup yields no hero, the portrait stays vacant and the caption names the
    // quality that is asked for.
    const heroId = this.attempt.value.sacrifices[place];
    const chosen = heroId === undefined ? undefined : FieldManager.instance.getHeroBean(heroId);
    const caption = chosen ? <HeroName hero={chosen} /> : t(`hero_quality.${quality}`);
    return (
      <HeroPortrait hero={chosen} quality={quality} caption={caption} size={196} vacant style={{ margin: '10px' }} />
    );
  }

  /**
   * Runs the same search as the selection view with the same arguments, so that the player gets a
   * message instead of an empty window.
   */
  private pick({ level: mingrowth }: UpgradeRuleBean, quality: number, idx: number) {
    const heroBean = this.hero.value;
    if (sacrificesFor(heroBean, quality, mingrowth).length === 0) return this.showMsg(t('hero_upgrade.没有武将'));
    openView(PanelConst.HeroUpgradeSelectedView, { idx, quality, heroBean, mingrowth });
  }

  private addRateItem({ applySuccessItemLimit }: UpgradeRuleBean) {
    // This is the total after adding one more, and both the limit and the stock are tested against
    // it. With a limit of 3 and 2 already set aside, 3 passes; the next tap makes 4 and is
    // refused.
    const rateItems = this.attempt.value.rateItems + 1;
    if (rateItems > applySuccessItemLimit) return this.showMsg(t('hero_upgrade_rate_itme_max'));
    this.offerItem(rules.getHeroUpgradeItemId(), 'hero_upgrade_rate.提示', rateItems, { rateItems });
  }

  private protect() {
    const itemId = rules.getFailNotDownItemId();
    // Protection is either on or off, so a second item is refused before any dialog opens.
    if (this.attempt.value.isProtected)
      return this.showMsg(t('hero_upgrade_down_item.已使用', { item: itemName(itemId) }));
    this.offerItem(itemId, 'hero_upgrade_down_item.提示', 1, { isProtected: true });
  }

  /** The item is only set aside: the hone itself spends it. */
  private offerItem(itemId: string, question: string, needed: number, change: Partial<HoneAttempt>) {
    openDialog(DialogConst.SpDialog, {
      title: t('hero_upgrade.提示'),
      icon: ItemTypeManager.instance.getType(itemId)?.icon ?? itemId,
      itemType: ItmeType.item,
      txt: t.rich(question, { item: itemName(itemId) }),
      // The stock is tested on confirmation against the whole amount, not just the one being
      // added: items set aside earlier are still in storage, so a third one needs a count of at
      // least 3.
      fun: () => {
        if (ItemStorage.instance.getCount(itemId) < needed) return this.showMsg(t('hero_upgrade_down_item.不足'));
        // Assigns a new object because the signal reacts to assignment, not to a changed field,
        // and because the current value may be the shared `NEW_ATTEMPT`, which must stay as it is.
        this.attempt.value = { ...this.attempt.value, ...change };
      },
    });
  }

  private hone(rule: UpgradeRuleBean) {
    const attempt = this.attempt.value;
    // Gets the number of places so that the sacrifices can be judged against what the rule asks
    // for; undefined ends the hone before the confirmation.
    const ids = sacrificeText(attempt, this.places.length);
    if (ids === undefined) return this.showMsg(t('hero_upgrade.武将不满足条件'));
    const { id } = this.hero.value;
    const protection = attempt.isProtected ? rules.getFailNotDownItemId() : undefined;
    // Built on the `attempt`, `id` and `ids` read above, not on the signals. What is sent
    // therefore matches the rate shown in the confirmation, and resetting the attempt just before
    // the call does not empty the request.
    const send = () =>
      request.hero_upgradeSegment(
        FieldData.instance.lastId.value,
        id,
        ids,
        rules.getHeroUpgradeItemId(),
        attempt.rateItems,
        protection,
      );
    this.confirm(t('hero_upgrade.武将进阶确认', { rate: successRate(rule, attempt) }), () => {
      // The next attempt must not name the same heroes.
      this.attempt.value = NEW_ATTEMPT;
      askQuietly(send(), () => this.showMsg(t('hero_upgrade_success.进阶成功')));
    });
  }
}
