/*
 * Lists a hero's deputy slots with their holders and bonuses, and decides what a tap on one does.
 * The slots are worked out at render from the hero and the commission data handed to open. A tap
 * on a locked slot gives a message; an open slot with candidates leads to the appointment view,
 * and one without leads to a dialog about getting heroes.
 */
import { signal } from '@preact/signals';
import { ALL, Item } from '@/game/items/Item';
import { showGetDialog } from '@/game/items/showGetDialog';
import { type HeroBean, ItmeType } from '@/protocol';
import { ATTRIBUTE_NAMES, type Attribute, type Attributes } from '@/rules/heroes/attributes';
import { deputyBonus } from '@/rules/heroes/deputies';
import { BaseDialog, Column, Label, List, Mark, openView, PanelConst, Window } from '@/ui';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { TierStars } from '@/widgets/heroes/TierStars';
import { type Commission, type DeputySlot, deputySlots } from './commission';
import { deputyCandidates } from './heroLists';
import { t } from './wording';

interface DeputySlotsData extends Commission {
  readonly herobean: HeroBean;
}

const BONUS_LINES: readonly Attribute[][] = [['power'], ['manage', 'intelli'], ['glamour', 'politics']];

/**
 * Writes the five bonuses on three lines, in the grouping above. With manage 3 and intelli 2 the
 * second line holds +3 and +2 behind their names, with three spaces between the two entries.
 */
function bonusText(bonus: Attributes): string {
  const entry = (attribute: Attribute) => `${t(`hero_legatus.${ATTRIBUTE_NAMES[attribute]}`)}+${bonus[attribute]}`;
  return BONUS_LINES.map((line) => line.map(entry).join('   ')).join('\n');
}

/**
 * A deputy takes precedence over the lock in the portrait and the bonus text, so a locked slot
 * that has a holder still shows him. The lock then appears in the dim title and label.
 */
function renderSlot({ title, rule, deputy, locked, label }: DeputySlot) {
  return (
    <>
      <Label title size="huge" tone={locked ? 'dim' : 'gold'} width={110}>
        {title}
      </Label>
      <HeroPortrait hero={deputy} size={130} locked={locked && !deputy} vacant />
      <Column grow gap={4} align="start">
        <Label size="large" bold tone={locked ? 'dim' : undefined}>
          {label}
        </Label>
        {deputy ? (
          <TierStars count={deputy.segmentCount} />
        ) : (
          <Label
            size="small"
            quality={rule.quality}
          >{`${t.maybe(`hero_quality.${rule.quality}`) ?? '武将'}及以上可任`}</Label>
        )}
      </Column>
      <Label size="small" tone={deputy ? 'green' : 'dim'} width={300}>
        {deputy ? bonusText(deputyBonus({ deputy, rule })) : t('hero_legatus.未任命副将')}
      </Label>
      <Mark icon="right" />
    </>
  );
}

/** A hero's five deputy slots. A tap on one leads to its appointment. */
export class HeroSelectedLegatusDailog extends BaseDialog<DeputySlotsData> {
  private readonly data = signal<DeputySlotsData | undefined>(undefined);

  /**
   * Keeps the data as handed over and asks for nothing itself, so the caller has to bring the
   * commission up to date before opening.
   */
  override open(data: DeputySlotsData) {
    this.data.value = data;
  }

  override render() {
    const data = this.data.value;
    if (!data) return null;
    return (
      <Window title="副将" size="full" width={1240} onClose={() => this.onClose()}>
        <List
          name="list"
          label="副将栏"
          items={deputySlots(data.herobean, data)}
          empty="暂无副将栏"
          onSelect={(slot) => this.choose(data, slot)}
          render={renderSlot}
        />
      </Window>
    );
  }

  /**
   * The lock is tested first, so a locked slot names the level it needs even when there would be
   * candidates.
   */
  private choose({ herobean, qiansannum }: DeputySlotsData, { rule, deputy, locked }: DeputySlot) {
    if (locked) return this.showMsg(t('hero_legatus.未解锁', { lv: rule.level }));
    // The same search that the appointment view makes when it opens, with the same hero and rule.
    // Asking it here keeps the player from being led to an empty list.
    if (deputyCandidates(herobean, rule).length > 0) {
      openView(PanelConst.HeroLegatusView, { bean: herobean, rule, simpcomhero: deputy, num: qiansannum });
      return this.onClose();
    }
    // Reached by an open slot with no candidate. This dialog is not closed here, unlike on the way
    // to the appointment view.
    this.report('noCandidate');
    this.showMsg(t('hero_legatus.没有可任命的副将'));
    showGetDialog(new Item(ALL, ItmeType.hero), false);
  }
}
