/*
 * Lets the player place a hero's unspent points attribute by attribute and sends them in a single
 * request, or asks the server to reset those already spent. The placed points live in a local
 * draft, and the number still free is worked out from the hero's remaining points less that draft.
 * While an order is out, the plus and minus buttons are locked. A change in the remaining points
 * empties the draft and lifts the lock, and a refusal lifts the lock but keeps the draft.
 */
import { computed, signal } from '@preact/signals';
import { attributeTotals } from '@/game/heroes/attributeTotals';
import { followedHero } from '@/game/heroes/followedHero';
import { payWithItem } from '@/game/items/buyAndUse';
import { request } from '@/net';
import type { HeroBean } from '@/protocol';
import { ATTRIBUTE_NAMES, ATTRIBUTES, type Attribute, attributesFrom, totalOf } from '@/rules/heroes/attributes';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { GAIN_COLOR, markup } from '@/rules/text';
import {
  ask,
  BaseView,
  Button,
  Column,
  DialogConst,
  Glyph,
  IconButton,
  Label,
  List,
  openDialog,
  RichText,
  Row,
  toastRefusal,
  Window,
} from '@/ui';
import { ATTRIBUTE_ICONS } from '@/widgets/heroes/HeroAttributes';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { Showcase } from './Showcase';
import { t } from './wording';

/**
 * The empty draft: zero for each attribute. It can be shared because changes to the draft build a
 * new object instead of writing into this one.
 */
const NO_POINTS = attributesFrom(() => 0);

const EFFECTS: Record<Attribute, string> = {
  power: '影响骑兵、弓兵攻击力和被骑兵弓兵攻击时防御力。',
  manage: '主要影响步兵攻击力和被步兵时防御力，次要影响 兵种战车、骑兵。',
  intelli: '主要影响战车攻击力和被战车攻击时防御力，次要影响兵种步兵、弓兵。',
  glamour: '主要影响武将劝降概率，魅力越高劝降概率越高。',
  politics: '主要影响武将寻访概率，政治越高寻访奖励越好。',
};

/** Spends a hero's potential points, or takes back all that were spent. */
export class HeroAddPointView extends BaseView<HeroBean> {
  private readonly hero = followedHero(this);
  /**
   * Taken out of the hero as a computed value, so its subscribers hear of a change in the number
   * and not of each new hero object with the same number.
   */
  private readonly remaining = computed(() => this.hero.value.remainPoint);
  /** Placed here, and not yet spent. */
  private readonly pending = signal(NO_POINTS);
  /** Whether those are on their way. Until the answer they stay as they are: any other number would be spent besides. */
  private readonly isSent = signal(false);

  /**
   * With 10 points remaining and 3 placed, 7 are free. The number reaches 0 when all are placed,
   * and then the plus buttons go dead.
   */
  private get free(): number {
    return this.remaining.value - totalOf(this.pending.value);
  }

  override init() {
    // The hero's news may be all that tells of an order: what it spent must not be spent again.
    this.scope.add(this.remaining.subscribe(() => this.clear()));
  }

  override open(hero: HeroBean) {
    // Needed besides the subscription in init: two heroes with the same number of remaining points
    // cause no change there, and the first one's draft would pass to the second.
    this.clear();
    this.hero.value = hero;
  }

  override render() {
    const hero = this.hero.value;
    return (
      <Window title="潜力加点" size="full" row onClose={() => this.onClose()}>
        <Showcase quality={hero.quality} width={570} justify="evenly">
          <HeroCard hero={hero} size={420} rebirth />
          <RichText
            name="txt_point"
            size="large"
            outlined
            text={markup`剩余<color=#18eb0e>${this.free}</color>潜力点`}
          />
          <Row>
            <Button name="btn_reset" kind="lacquer" onClick={() => this.reset()}>
              重置
            </Button>
            <Button name="btn_sure" onClick={() => this.send()}>
              确定
            </Button>
          </Row>
        </Showcase>
        <List name="list" label="属性" items={ATTRIBUTES} render={(attribute) => this.renderLine(attribute)} />
      </Window>
    );
  }

  private renderLine(attribute: Attribute) {
    const name = ATTRIBUTE_NAMES[attribute];
    // The line shows the hero's own total plus this draft number, so a total of 120 with 5 placed
    // reads 125 before anything is sent.
    const placed = this.pending.value[attribute];
    return (
      <Row grow gap={20} height={130}>
        <Glyph icon={ATTRIBUTE_ICONS[attribute]} size={64} tone="gold" />
        <Column grow gap={0}>
          <Label size="large" bold tone="gold">
            {name}
          </Label>
          <Label tone="dim">{EFFECTS[attribute]}</Label>
        </Column>
        <IconButton
          name="minuspoint"
          label={`减少${name}`}
          icon="minus"
          disabled={placed <= 0 || this.isSent.value}
          onClick={() => this.place(attribute, -1)}
        />
        <Label
          name={`txt_add_${attribute}`}
          width={140}
          size="huge"
          bold
          align="center"
          color={placed > 0 ? GAIN_COLOR : '#ffffff'}
        >
          {attributeTotals(this.hero.value, true)[attribute] + placed}
        </Label>
        <IconButton
          name="addpoint"
          label={`增加${name}`}
          icon="plus"
          kind="gold"
          disabled={this.free <= 0 || this.isSent.value}
          onClick={() => this.place(attribute, 1)}
        />
      </Row>
    );
  }

  private clear() {
    this.pending.value = NO_POINTS;
    this.isSent.value = false;
  }

  /**
   * Takes a step of 1 or -1 and checks no limits itself. The disabled states of the two buttons
   * keep the draft from going below zero or past the free points. The object is replaced, as a
   * signal does not notice a write inside its value.
   */
  private place(attribute: Attribute, step: number) {
    this.pending.value = { ...this.pending.value, [attribute]: this.pending.value[attribute] + step };
  }

  private send() {
    if (totalOf(this.pending.value) === 0) return this.showMsg(t('hero_properties.未加点'));
    const { fiefId, id } = this.hero.value;
    const { power, manage, intelli, glamour, politics } = this.pending.value;
    // Set before the request leaves, so the draft cannot be altered while the answer is pending.
    // Success does not unset it here; that is left to clear, when the remaining points change.
    this.isSent.value = true;
    ask(
      request.hero_addPoints(fiefId, id, power, manage, intelli, glamour, politics),
      () => this.showMsg(t('hero_properties.加点成功')),
      (reply) => {
        // A refusal spent nothing by this order, so the draft stays and becomes editable again.
        this.isSent.value = false;
        toastRefusal(reply);
      },
    );
  }

  private reset() {
    const hero = this.hero.value;
    // Reads the fields named after each attribute with Add behind it, such as powerAdd. A sum of
    // zero means there is nothing to take back, and no item is asked for.
    const spent = attributesFrom((attribute) => hero[`${attribute}Add`]);
    if (totalOf(spent) === 0) return this.showMsg(t('hero_properties.还没加点'));
    // Wrapped in a function so that the request waits until an item has been picked and
    // payWithItem calls it. It keeps the hero of the moment the button was pressed.
    const send = () =>
      ask(request.hero_resetPoints(hero.fiefId, hero.id), () => this.showMsg(t('hero_properties.洗点成功')));
    openDialog(DialogConst.ItemListDialog, {
      items: ItemTypeManager.instance.getClearItems(),
      fun1: (item: ItemType) => payWithItem(item, send),
    });
  }
}
