/*
 * Shows the skill a hero carries beside those that suit his kind of troops, and lets the player
 * learn, replace or forget one. The carried skill is looked up from the skill manager by the
 * hero's id and decides the left panel, the marked row and the wording of the buttons. Learning
 * goes through a choice of item, whose payment is given the request to send; forgetting sends its
 * request directly.
 */
import { FieldManager } from '@/game/fief/FieldManager';
import { followedHero } from '@/game/heroes/followedHero';
import { PlayerSkillManager } from '@/game/heroes/PlayerSkillManager';
import { payWithItem } from '@/game/items/buyAndUse';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import type { HeroBean, PlayerSkillBean, SkillBean } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { GAIN_COLOR } from '@/rules/text';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { ask, BaseView, Button, Column, DialogConst, Label, List, openDialog, Slot, Window } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { Showcase } from './Showcase';
import { LACK_COLOR, skillTitle, t } from './wording';

const DESCRIPTION_COLOR = '#a3b4c6';

/** Puts one of the lord's skills on a hero, or takes it off. */
export class HeroSkillView extends BaseView<HeroBean> {
  private readonly hero = followedHero(this);

  /**
   * Undefined for a hero without a skill. The left panel then says that none is learned, and the
   * rows offer to learn instead of to replace.
   */
  private get carried(): SkillBean | undefined {
    return PlayerSkillManager.instance.getHeroSkill(this.hero.value.id)?.skill;
  }

  override open(hero: HeroBean) {
    this.hero.value = hero;
  }

  override render() {
    const hero = this.hero.value;
    const { carried } = this;
    // The hero has a kind of troop, while skills are looked up by single troops, so the kind is
    // first turned into the ids of the troops that belong to it.
    const troopIds = BarracksTypeManager.instance.getTroopOfType(hero.jobTroop).map(({ id }) => id);
    return (
      <Window title="技能学习" size="full" row onClose={() => this.onClose()}>
        <Showcase quality={hero.quality} width={570} justify="evenly">
          <HeroCard hero={hero} size={420} rebirth />
          {carried ? (
            <Column name="txt_skill" align="center" gap={14}>
              <Label size="large" bold tone="gold">
                {skillTitle(carried)}
              </Label>
              <Label size="small" align="center" color={GAIN_COLOR}>
                {carried.desc}
              </Label>
              <Button name="btn_forget" kind="lacquer" onClick={() => this.forget()}>
                遗忘
              </Button>
            </Column>
          ) : (
            <Label size="large" tone="dim">
              {t('hero_skill_btn.未学习')}
            </Label>
          )}
        </Showcase>
        <List
          name="list"
          label="技能"
          items={PlayerSkillManager.instance.getTroopSkill(troopIds)}
          empty="没有适合该武将的技能"
          render={(entry) => this.renderSkill(entry)}
        />
      </Window>
    );
  }

  private renderSkill({ skill, able }: PlayerSkillBean) {
    // An entry may come without a skill, and there is then nothing to draw in its row.
    if (!skill) return null;
    // For a hero who carries nothing the right side is undefined, which equals no skill's id, so
    // no row is marked.
    const isCarried = skill.id === this.carried?.id;
    // Covers the rows other than the carried one, which has its own wording. With a skill in
    // place, learning another is offered as a replacement.
    const action = this.carried ? 'hero_skill_btn.替换' : 'hero_skill_btn.学习';
    return (
      <>
        <Slot
          picture={AssetConst.getSkillUrl(skill.id, skill.troopId)}
          size={164}
          locked={!able}
          selected={isCarried}
        />
        <Column grow gap={4} padding={10}>
          <Label size="large" bold tone="gold">
            {skillTitle(skill)}
          </Label>
          <Label color={DESCRIPTION_COLOR}>{skill.desc}</Label>
          <Label size="small" color={able ? GAIN_COLOR : LACK_COLOR}>
            {skill.conDesc}
          </Label>
        </Column>
        <Button name="btn_study" size="small" disabled={isCarried || !able} onClick={() => this.learn(skill)}>
          {t(isCarried ? 'hero_skill_btn.已学习' : action)}
        </Button>
      </>
    );
  }

  /**
   * The hero and the skill are fixed when the button is pressed, and the item is picked
   * afterwards. The button is disabled for the skill already carried and for those not able to be
   * learned, so neither case is tested here.
   */
  private learn(skill: SkillBean) {
    const { id } = this.hero.value;
    // A function, so that nothing is sent until payWithItem calls it. The id of the first fief is
    // read at that time, not when the dialog opens.
    const send = () => ask(request.skill_onHero(FieldManager.instance.getFirstId(), id, skill.id));
    openDialog(DialogConst.ItemListDialog, {
      items: ItemTypeManager.instance.getSkillItems(),
      fun1: (item: ItemType) => payWithItem(item, send),
    });
  }

  /**
   * Needs just the hero's id, without naming the skill. No item is asked for and no question comes
   * first, so one press sends the order.
   */
  private forget() {
    ask(request.skill_downHero(this.hero.value.id));
  }
}
