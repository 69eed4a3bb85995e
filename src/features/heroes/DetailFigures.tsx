/*
 * Gathers a hero's figures into one panel: six radar axes, the attribute list, the points left to
 * spend and the skill. The totals are worked out once and feed both the first three axes and the
 * list, so the two agree. The other three axes take their numbers from HeroUtil. The buttons only
 * open other views with the hero.
 */
import { attributeTotals } from '@/game/heroes/attributeTotals';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { PlayerSkillManager } from '@/game/heroes/PlayerSkillManager';
import { Player } from '@/game/player/Player';
import type { HeroBean } from '@/protocol';
import type { Attributes } from '@/rules/heroes/attributes';
import { HeroPropertyDrawSix, radarFraction } from '@/rules/heroes/HeroPropertyDrawSix';
import { Button, Divider, Glyph, Label, openView, PanelConst, Plate, RichText, Row } from '@/ui';
import { HeroAttributes } from '@/widgets/heroes/HeroAttributes';
import { Radar, type RadarAxis } from '@/widgets/heroes/Radar';
import { skillTitle, t } from './wording';

const RADAR_RADIUS = 124;

/**
 * Makes one axis, whose key picks both its name and its wording. The length is scaled by the
 * player's level, not the hero's. Where `added` is left out, as for hp, defend and atk, it equals
 * `num`, so a value of 50 fills both places in the text with 50.
 */
function axis(key: string, max: number, num: number, added = num): RadarAxis {
  return {
    name: `txt_${key}`,
    fraction: radarFraction(num, max, Player.instance.getBean().level),
    label: <RichText text={t.rich(`hero_property_${key}`, { num, add_num: added })} />,
  };
}

/** What the hero can do: his radar, his attributes and his skill. */
export function DetailFigures({ hero, additions }: { hero: HeroBean; additions: Attributes }) {
  const values = attributeTotals(hero, true);
  // Undefined when the hero has no skill, and the label below then turns dim and says that none is
  // learned.
  const skill = PlayerSkillManager.instance.getHeroSkill(hero.id)?.skill;
  // The first three axes pass their additions separately; the last three have none to pass.
  const axes = [
    axis('intelli', HeroPropertyDrawSix.Intelli_Max, values.intelli, additions.intelli),
    axis('power', HeroPropertyDrawSix.Power_Max, values.power, additions.power),
    axis('manage', HeroPropertyDrawSix.Manage_Max, values.manage, additions.manage),
    axis('hp', HeroPropertyDrawSix.HP_Max, HeroUtil.getHeroEquipHp(hero)),
    axis('defend', HeroPropertyDrawSix.Den_Max, HeroUtil.getHeroEquipDefence(hero)),
    axis('atk', HeroPropertyDrawSix.ATK_Max, HeroUtil.getHeroEquipAttack(hero)),
  ];
  return (
    <Plate grow justify="between" gap={8}>
      <Radar name="radar" axes={axes} radius={RADAR_RADIUS} />
      <HeroAttributes name="txt_property" values={values} additions={additions} />
      <Row gap={12}>
        <Glyph icon="upgrade" size={32} tone="gold" />
        <Label name="txt_point" grow tone={hero.remainPoint > 0 ? 'green' : undefined}>
          {t('hero_property_point', { num: hero.remainPoint })}
        </Label>
        <Button
          name="btn_addpoint"
          size="small"
          badge={hero.remainPoint > 0}
          onClick={() => openView(PanelConst.HeroAddPointView, hero)}
        >
          加点
        </Button>
      </Row>
      <Divider />
      <Row gap={12}>
        <Glyph icon="scroll" size={32} tone="gold" />
        <Label name="txt_skill" grow truncate tone={skill ? 'gold' : 'dim'}>
          {skill ? skillTitle(skill) : t('hero_skill_btn.未学习').trim()}
        </Label>
        <Button
          name="btn_study_skill"
          kind="lacquer"
          size="small"
          onClick={() => openView(PanelConst.HeroSkillView, hero)}
        >
          学习
        </Button>
      </Row>
    </Plate>
  );
}
