import { BattleInfo } from '@/rules/battle/BattleInfo';
import type { BattleHeroResult, BattleReport } from './parseReport';

/** The atlases that show a skill; each may be absent. */
export interface Skill {
  readonly effect: string | undefined;
  readonly bullet: string | undefined;
  readonly landing: string | undefined;
}

export const DEATH_EFFECT = 'pred/dead/2';
export const WEATHER_ATLAS = 'fight/weather';

const USUAL_BACKGROUND = 'pingyuan1';
/** A field of more rows reaches up into what a usual picture shows beyond it. */
export const USUAL_ROWS = 5;

/** The pictures that would do for a report's battlefield, the most fitting first. */
export function backdropsOf({ background, rows }: BattleReport): string[] {
  const kinds = rows > USUAL_ROWS ? ['_deep', ''] : [''];
  return [background, USUAL_BACKGROUND].flatMap((name) => kinds.map((kind) => `fight/bg/${name}${kind}`));
}

/** The viewer's side wears red, the other blue. */
const colourOf = (attack: boolean, { viewerIsAttack }: BattleReport) => (attack === viewerIsAttack ? '' : '_foe');

/** The ranks that look on from a side's camp. */
export const hostArt = (attack: boolean, report: BattleReport) => `fight/host${colourOf(attack, report)}`;

export function unitArt({ attack, troopId, halo }: BattleHeroResult, report: BattleReport) {
  const colour = colourOf(attack, report);
  return {
    troop: `pred/soldier/${BattleInfo.getTroopFigure(troopId)}${colour}`,
    hero: `pred/soldier1/hero${colour}`,
    ground: `pred/ground${colour}`,
    flag: `pred/flag${colour}`,
    halo: halo > 0 ? `pred/halo/${halo}` : undefined,
  };
}

/** The skill that an attack names, or for 0 the troop's own. */
export function skillOf(troopId: number, { skillId, crit }: { skillId: number; crit: boolean }): Skill {
  const id = skillId || (crit ? BattleInfo.getTroopCritSkillId(troopId) : BattleInfo.getTroopNormalSkillId(troopId));
  const effect = BattleInfo.getSkillEffect(id);
  const gunId = BattleInfo.getSkillGunId(id);
  const landing = BattleInfo.getButtleEffectName(gunId);
  return {
    effect: effect ? `pred/eff/${effect}` : undefined,
    bullet: gunId > 0 ? `pred/gun/buttle/${gunId}` : undefined,
    landing: Number.isNaN(landing) ? undefined : `pred/gun/round/${landing}`,
  };
}

export function areaEffectOf(effectId: number): string | undefined {
  const name = BattleInfo.getEffectAniName(effectId);
  return name ? `pred/aeffect/${name}` : undefined;
}

/** Every atlas that a report's replay can ask for. */
export function atlasesOf(report: BattleReport): string[] {
  const troopIds = new Map(report.heros.map(({ battleId, troopId }) => [battleId, troopId]));
  const actions = report.groups.flatMap((group) => group.actions);
  const attacks = actions.filter((action) => action.kind === 'attack');
  const paths = [
    hostArt(true, report),
    hostArt(false, report),
    ...report.heros.flatMap((hero) => Object.values(unitArt(hero, report))),
    ...attacks.flatMap((attack) => Object.values(skillOf(troopIds.get(attack.id) ?? 0, attack))),
    ...actions.filter((action) => action.kind === 'effect').map(({ effectId }) => areaEffectOf(effectId)),
  ];
  return [...new Set([DEATH_EFFECT, WEATHER_ATLAS, ...paths.filter((path) => path !== undefined)])];
}
