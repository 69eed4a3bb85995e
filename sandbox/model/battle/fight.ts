import type { HeroBean } from '@/protocol';
import { sum } from '@/rules/numbers';
import { deeds, type Lord, type Realm } from '../../core';
import { raised } from '../economy/gains';
import { grant, type Reward } from '../economy/rewards';
import { addWounded, troopKind } from '../fief/troops';
import { createHero } from '../heroes/createHero';
import { addCaptive, addHeroExp, heroesOf, updateHero } from '../heroes/heroes';
import { isPupil } from '../lord/guide';
import { type Army, armyStrength } from './armies';
import { type Battlefield, writeReport } from './battleReport';
import { writeSummary } from './battleSummary';
import { keepReport, reportReply } from './reports';
import { type Combatant, Skirmish } from './Skirmish';
import { weatherAt } from './weather';

declare module '../../core/deeds' {
  interface Deeds {
    fought: { won: boolean; attacked: boolean; friendly: boolean; kills: number };
  }
}

interface FightOptions {
  field?: Battlefield;
  /** A bout that costs no troops and earns the heroes no experience. */
  friendly?: boolean;
  /** The share of the fallen who are only wounded, as far as the hospitals have beds. */
  woundedShare?: number;
  /** For the first attacking lord, if he wins. */
  loot?: Reward;
  /** The chance, if he wins, that he captures the chief of made-up defenders. */
  captive?: number | boolean;
}

export interface Outcome {
  /** Whether the attackers won. */
  won: boolean;
  /** The armies as the fight left them, in the order given. */
  attackers: Army[];
  defenders: Army[];
  losses: { attackers: number; defenders: number };
  /** What the victor has got, with all that his bonuses add. */
  loot: Reward;
  captive: HeroBean | undefined;
  /** The fields of a report reply. Without a lord, the report is told as the attackers saw it. */
  reply(viewer?: Lord): ReturnType<typeof reportReply> & { result: number };
  /** Keeps the report, and returns the id by which the client may ask for it. */
  keep(viewer?: Lord): string;
  /** The text of a lord's battle mail. */
  summary(viewer: Lord): string;
}

const WOUNDED_SHARE = 0.7;
const PUPILS_ODDS = 0.35;
const BASE_EXP = 20;
/** Of the value of the troops that a hero fells. */
const EXP_SHARE = 0.1;

const RAISED_SPOILS = ['copper', 'food', 'silver', 'tech'] as const;

const lordOf = (realm: Realm, army?: Army) => (army?.lordId === undefined ? undefined : realm.lordById(army.lordId));
const killsOf = (combatants: Combatant[]) => sum(combatants.map(({ kills }) => kills));

function bringHome(lord: Lord, { unit, left }: Combatant, exp: number, woundedShare: number): void {
  const hero = heroesOf(lord).find(({ id }) => id === unit.heroId);
  if (!hero) return;
  const fallen = Math.min(unit.count - left, hero.currTroop);
  updateHero(lord, hero, { currTroop: hero.currTroop - fallen });
  addHeroExp(lord, hero, exp);
  addWounded(lord, unit.troopId, Math.floor(fallen * woundedShare));
}

function richer(lord: Lord, loot: Reward): Reward {
  const spoils = { ...loot };
  for (const key of RAISED_SPOILS) if (spoils[key]) spoils[key] = Math.round(raised(lord, 'loot', spoils[key]));
  return spoils;
}

function captureChief(lord: Lord, beaten: Army[]): HeroBean | undefined {
  const chief = beaten.find(({ lordId }) => lordId === undefined)?.units[0];
  if (!chief) return undefined;
  const hero = createHero(lord.realm, { name: chief.name, quality: chief.quality });
  return addCaptive(lord, Object.assign(hero, { iconId: chief.icon }));
}

/** Made-up defenders dwindle before a lord in the tutorial, until they are no match for him. */
function spare(pupil: Army[], guard: Army): Army {
  if (guard.lordId !== undefined) return guard;
  const share = Math.min(1, (PUPILS_ODDS * sum(pupil.map(armyStrength))) / armyStrength(guard));
  return { ...guard, units: guard.units.map((unit) => ({ ...unit, count: Math.ceil(unit.count * share) })) };
}

/** Fights it out at once, and gives every lord in it his losses, his wounded, his heroes' experience and his loot. */
export function fight(
  realm: Realm,
  attacking: Army | Army[],
  defending: Army | Army[],
  options: FightOptions = {},
): Outcome {
  const { field = 'plain', friendly = false, woundedShare = WOUNDED_SHARE, captive = 0 } = options;
  const attackers = [attacking].flat();
  const isLesson = isPupil(lordOf(realm, attackers[0]));
  const defenders = [defending].flat().map((army) => (isLesson ? spare(attackers, army) : army));
  const skirmish = new Skirmish(attackers, defenders, realm.random);
  const { combatants, attackersWon: won } = skirmish;
  const side = (attacks: boolean) => combatants.filter((one) => one.attacks === attacks);

  const expOf = ({ attacks, kills, army }: Combatant) => {
    const lord = lordOf(realm, army);
    if (friendly || !lord) return 0;
    const worth = Math.max(0, ...side(!attacks).map(({ unit }) => troopKind(unit.troopId).value));
    return Math.round(raised(lord, 'heroExp', BASE_EXP + kills * worth * EXP_SHARE));
  };
  const after = (army: Army): Army => ({
    ...army,
    units: army.units.map((unit) => ({
      ...unit,
      count: combatants.find((one) => one.unit === unit)?.left ?? unit.count,
    })),
  });

  // The loot comes first: a hero rises no higher than his lord, whom it may raise.
  const victor = won ? attackers.map((army) => lordOf(realm, army)).find(Boolean) : undefined;
  const loot = victor ? richer(victor, options.loot ?? {}) : {};
  if (victor) grant(victor, loot);
  for (const [armies, attacked] of [
    [attackers, true],
    [defenders, false],
  ] as const) {
    for (const lord of new Set(armies.flatMap((army) => lordOf(realm, army) ?? []))) {
      const own = side(attacked).filter(({ army }) => army.lordId === lord.id);
      if (!friendly) for (const one of own) bringHome(lord, one, expOf(one), woundedShare);
      deeds.emit(lord, 'fought', { won: won === attacked, attacked, friendly, kills: killsOf(own) });
    }
  }

  const weather = weatherAt(realm.now).type;
  const isAttacker = (viewer?: Lord) => !viewer || !defenders.some(({ lordId }) => lordId === viewer.id);
  const report = (viewer?: Lord) => {
    const viewerAttacks = isAttacker(viewer);
    return writeReport(skirmish, {
      field,
      weather,
      viewerAttacks,
      expOf,
      gains: viewer && viewer === victor ? loot : {},
    });
  };
  return {
    won,
    attackers: attackers.map(after),
    defenders: defenders.map(after),
    losses: { attackers: killsOf(side(false)), defenders: killsOf(side(true)) },
    loot,
    captive:
      victor && realm.random.chance(raised(victor, 'captives', Number(captive)))
        ? captureChief(victor, defenders)
        : undefined,
    reply: (viewer) => ({ ...reportReply(report(viewer)), result: Number(won) }),
    keep: (viewer) => keepReport(realm, report(viewer)),
    summary(viewer) {
      const viewerAttacks = isAttacker(viewer);
      const [enemy] = viewerAttacks ? defenders : attackers;
      return writeSummary(skirmish, viewer, enemy?.name ?? '', { viewerAttacks, expOf });
    },
  };
}
