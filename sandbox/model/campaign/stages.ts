import { ExerBean } from '@/protocol';
import { STAGES_PER_PAGE } from '@/rules/campaign/ladderRoad';
import { StageKind } from '@/rules/tables/ExerRuleData';
import { equipId, PARTS_PER_SET } from '../../../content/tables/equipment';
import { FAMOUS_HEROES } from '../../../content/tables/heroes';
import { LADDER_STAGES, type Stage } from '../../../content/tables/stages';
import { refuse } from '../../core';
import { type Army, armyCards, npcArmy } from '../battle/armies';
import { dropResult, type Reward } from '../economy/rewards';

const MOST_UNITS = 5;
const STAGES_PER_UNIT = 6;
/** What each defender leads: troops of the first tier, and from his stage on, of the second. */
const TROOPS = [
  { recruits: 1, veterans: 3, stage: 26 },
  { recruits: 5, veterans: 7, stage: 31 },
  { recruits: 2, veterans: 4, stage: 36 },
  { recruits: 1, veterans: 3, stage: 41 },
  { recruits: 6, veterans: 8, stage: 46 },
];
const STAGES_PER_SET = 12;

export const ladderStage = (stageId: number) => LADDER_STAGES.find(({ id }) => id === stageId) ?? refuse('关卡不存在');

export function stageGuard({ id, commander }: Stage): Army {
  const army = npcArmy({
    name: commander,
    level: id,
    units: Math.min(Math.ceil(id / STAGES_PER_UNIT), MOST_UNITS),
    troopIds: TROOPS.map(({ recruits, veterans, stage }) => (id < stage ? recruits : veterans)),
    count: 10 * Math.round(1 + id / 2 + id ** 2 / 25),
  });
  const icon = FAMOUS_HEROES.find(({ name }) => name === commander)?.portrait;
  const units = army.units.map((unit, rank) =>
    rank > 0 ? unit : { ...unit, name: commander, icon: icon ?? unit.icon },
  );
  return { ...army, units };
}

/** What the market takes for its goods, by the stretches of the client's where-to-get table. */
function tokenOf(id: number): string {
  if (id <= 24) return 'jiaochangling';
  return id <= 40 ? 'zhongjijiaochangling' : 'gaojijiaochangling';
}

/** The preview has room for two items, so what every stage gives comes last. */
export const stageLoot = ({ id }: Stage): Reward => ({
  exp: 40 + 20 * id,
  copper: 600 * id,
  food: 900 * id,
  items: { [tokenOf(id)]: 2, [id % 2 === 0 ? 'pige' : 'shougu']: 2, qianghuashi: Math.ceil(id / 10) },
});

/** The last stage of every page has one. */
export function stageChest({ id }: Stage): Reward | undefined {
  if (id % STAGES_PER_PAGE !== 0) return undefined;
  const page = id / STAGES_PER_PAGE;
  const piece = equipId(Math.ceil(id / STAGES_PER_SET), 1 + (page % PARTS_PER_SET));
  return { items: { qianghuashi: 5 * page, zhaomuling: 2, lugongshouce: 1 }, equips: { [piece]: 1 } };
}

export function stageRecord(stage: Stage): ExerBean {
  const chest = stageChest(stage);
  return ExerBean.create({
    exerId: stage.id,
    name: stage.name,
    missionName: stage.commander,
    desc: stage.desc,
    guan: stage.group,
    type: StageKind.ladder,
    drop: dropResult(stageLoot(stage)),
    guandrop: chest && dropResult(chest),
    heroes: armyCards(stageGuard(stage)),
  });
}
