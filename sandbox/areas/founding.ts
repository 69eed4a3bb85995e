/*
 * Lets a legion that holds the capital of a nation not yet live found that nation. Members donate
 * materials, then the leader opens the founding, which schedules three invasions and, after three
 * days, the enthronement. All of this hangs on one effort record per legion. Deleting it ends the
 * founding, and jobs still scheduled then find no match and do nothing.
 */
import { CreateNationBean, CreateNationTime, DonationBean, LegionConstants, NationConstants } from '@/protocol';
import { DAY_MS, HOUR_MS } from '@/rules/time';
import { NATIONS } from '../../content/world/nations';
import { area, job, type Lord, type Realm, realmState, refuse } from '../core';
import { type Letter, proclaim, profileOf, sendMail, takeItem, takeOrBuy } from '../model';
import { citiesHeldBy, type Legion, legionById, legionOf, lordsIn, requireLegion } from '../model/nations/legions';
import { changeAllegiance, nationBeans, nationById } from '../model/nations/nations';
import {
  capitalIdOf,
  changeCity,
  cityById,
  maxWorksOf,
  setNationTitle,
  simpleCityBean,
  transferCity,
} from '../model/world/world';

/**
 * The amount of each item is both what a founding needs and the most that is accepted.
 */
const MATERIALS: Record<string, number> = { wumu: 5, jingtiekuang: 5, baiyinkuang: 3, wujinkuang: 2 };
const SEAL = 'yuxi';
/**
 * Hours after the start, all within the 72 that a founding lasts.
 */
const INVASION_HOURS = [5, 29, 53];
const FOUNDING_MS = 3 * DAY_MS;
/** Of the top of the capital's walls. */
const INVASION_DAMAGE = 0.15;
const REWARDS = { king: { gold: 3000, honor: 5000 }, member: { gold: 500, honor: 1000 } };

/**
 * Stored in the effort and also handed to the jobs as their payload. startTime tells one founding
 * of a legion from a later one.
 */
interface Founding {
  legionId: number;
  nationId: number;
  startTime: number;
}

/** By legion id. */
const effortsOf = realmState('foundings', (): Record<number, Effort> => ({}));

interface Effort {
  donated: Record<string, number>;
  founding?: Founding;
}

/**
 * Even a mere look stores a record. A fresh one has no `founding`, so a lookup after a deletion
 * still reads as none under way.
 */
function effortOf(realm: Realm, legionId: number): Effort {
  const effort = effortsOf(realm)[legionId] ?? { donated: {} };
  effortsOf(realm)[legionId] = effort;
  return effort;
}

const donations = ({ donated }: Effort) =>
  Object.entries(MATERIALS).map(([itemId, max]) => DonationBean.create({ itemId, max, count: donated[itemId] ?? 0 }));

/**
 * If the city cannot be found, the comparison is with undefined and the answer is no.
 */
const holdsCapital = (realm: Realm, legionId: number, nationId: number) =>
  cityById(realm, capitalIdOf(nationId))?.legionId === legionId;

/** The nations that are yet to be founded, and whose capital a legion holds. */
const claimsOf = (realm: Realm, legion: Legion) =>
  NATIONS.filter(({ id }) => !nationById(realm, id).live && holdsCapital(realm, legion.id, id));

function foundingPage(lord: Lord) {
  const { realm } = lord;
  const legion = legionOf(lord);
  // A lord without a legion sees an empty list of donations, and nothing is stored for him.
  const effort = legion ? effortOf(realm, legion.id) : { donated: {} };
  const startTime = effort.founding?.startTime;
  const capitals = (legion ? citiesHeldBy(realm, legion) : []).filter(({ id }) => id <= NATIONS.length);
  return {
    inLegion: legion !== undefined,
    allNation: nationBeans(realm),
    myCapitalCitys: capitals.map((city) => simpleCityBean(realm, city)),
    donationList: donations(effort),
    createNationTimeList: INVASION_HOURS.map((hour) => CreateNationTime.create({ hour })),
    myCreateNation: startTime ? CreateNationBean.create({ startTime, finishTime: startTime + FOUNDING_MS }) : undefined,
  };
}

function tell(realm: Realm, legion: Legion, letter: Letter): void {
  for (const lord of lordsIn(realm, legion)) sendMail(lord, letter);
}

/** The legion of a founding that is still under way. One that has lost its capital ends here. */
function foundersOf(realm: Realm, { legionId, nationId, startTime }: Founding): Legion | undefined {
  const legion = legionById(realm, legionId);
  // A job from an earlier founding carries another startTime and stops here, even if the legion
  // has begun a new one since.
  if (!legion || effortOf(realm, legionId).founding?.startTime !== startTime) return undefined;
  if (holdsCapital(realm, legionId, nationId)) return legion;
  // Drops the donated materials along with the founding, so the legion has to collect them again.
  // It also means that the letter of failure goes out once, as later jobs stop at the check above.
  delete effortsOf(realm)[legionId];
  tell(realm, legion, { title: '建国失败', text: '都城失守，建国大业功亏一篑。' });
  return undefined;
}

const invade = job('rebelInvasion', (realm, founding: Founding) => {
  const legion = foundersOf(realm, founding);
  const capital = cityById(realm, capitalIdOf(founding.nationId));
  if (!legion || !capital) return;
  // With a top of 2000 and a wall of 1000, an invasion takes 300 and leaves 700. The result does
  // not go below 0.
  const wall = Math.max(capital.wall - Math.round(maxWorksOf(capital) * INVASION_DAMAGE), 0);
  changeCity(realm, capital.id, { wall });
  if (wall === 0) transferCity(realm, capital.id, { nationId: NationConstants.NATION_0 });
  // Asked again because the capital may just have changed hands. If the legion has lost it, this
  // call ends the founding, and the letter about a repelled attack is not sent.
  if (!foundersOf(realm, founding)) return;
  tell(realm, legion, { title: '义军入侵', text: `义军猛攻${capital.name}，已被守军击退。城防尚余${wall}。` });
});

const enthrone = job('enthronement', (realm, founding: Founding) => {
  const { legionId, nationId } = founding;
  const legion = foundersOf(realm, founding);
  const site = NATIONS[nationId];
  if (!legion || !site) return;
  // Removed once the founders are confirmed, which leaves no founding for another job to act on.
  delete effortsOf(realm)[legionId];
  const nation = nationById(realm, nationId);
  // From now on claimsOf leaves this nation out, so no other legion can found it.
  nation.live = true;
  legion.nationId = nationId;
  for (const { id, legionName, dukeId } of citiesHeldBy(realm, legion)) {
    // Legion and duke are passed on as they were, so that just the nation of the city changes.
    transferCity(realm, id, { nationId, legionId, legionName, dukeId });
  }
  for (const lord of lordsIn(realm, legion)) {
    const isLeader = profileOf(lord).legionTitle === LegionConstants.TITLE_LEADER;
    if (isLeader) {
      nation.kingId = lord.id;
      setNationTitle(realm, nationId, { name: site.name, flag: site.flag, king: lord.name });
      proclaim(realm, `${lord.name}率${legion.name}建立${site.name}，昭告天下！`);
    }
    // Applies to the leader as well, who gets 3000 gold and 5000 honor where a member gets 500 and
    // 1000.
    changeAllegiance(lord, nationId);
    const reward = isLeader ? REWARDS.king : REWARDS.member;
    sendMail(lord, { title: '建国成功', text: `${site.name}今日立国，论功行赏。`, reward });
  }
});

/**
 * A kingId of 0 means that the nation has no king.
 */
function requireKingless(lord: Lord): void {
  if (nationById(lord.realm, profileOf(lord).nationId).kingId !== 0) refuse('本国已有国君，不能另立新国');
}

export default area({
  requests: {
    nation_createPage: ({ lord }) => foundingPage(lord),

    nation_donation({ lord, realm }, legionId, itemId, count) {
      const legion = requireLegion(lord);
      if (legion.id !== legionId) refuse('只能向自己的军团捐献');
      requireKingless(lord);
      if (claimsOf(realm, legion).length === 0) refuse('军团尚未占领可以建国的都城');
      const effort = effortOf(realm, legion.id);
      const line = donations(effort).find((one) => one.itemId === itemId) ?? refuse('建国不需要这种物资');
      // With 3 of 5 'wumu' given, 2 more are accepted and 3 are refused as a whole, not cut down
      // to fit.
      if (line.count + count > line.max) refuse('这种物资已经足够');
      // Taken before the donation is recorded, so a refusal here adds nothing to the effort.
      takeItem(lord, itemId, count);
      effort.donated[itemId] = line.count + count;
      return { donationBean: DonationBean.create({ ...line, count: line.count + count }) };
    },

    nation_create({ lord, realm, now }, capitalId) {
      const legion = requireLegion(lord, LegionConstants.TITLE_LEADER);
      requireKingless(lord);
      const claim = claimsOf(realm, legion).find(({ id }) => capitalIdOf(id) === capitalId);
      if (!claim) return refuse('只能在军团占领的无主都城建国');
      const effort = effortOf(realm, legion.id);
      if (effort.founding) refuse('建国已经开启');
      if (donations(effort).some(({ count, max }) => count < max)) refuse('建国物资尚未齐备');
      // The last step that can refuse on the lord's account, so the seal is not spent on a
      // founding that fails a check above.
      takeOrBuy(lord, SEAL);
      const founding = { legionId: legion.id, nationId: claim.id, startTime: now };
      effort.founding = founding;
      // The jobs get the same founding that was just stored in the effort, and foundersOf compares
      // its startTime when they run. The last invasion comes 19 hours before the enthronement.
      for (const hour of INVASION_HOURS) invade.at(realm, now + hour * HOUR_MS, founding);
      enthrone.at(realm, now + FOUNDING_MS, founding);
      return foundingPage(lord);
    },
  },
});
