/*
 * Holds what can change about a nation as a whole: whether it is live, its player king and its
 * announcement. nationBeans joins this state with the cities, the lords and the fixed tables for
 * the client, and governs tells who may act for a nation. changeAllegiance moves a lord between
 * nations, which also touches his civil post, his military title and his fief.
 */
import { NationBean, NationConstants } from '@/protocol';
import { FAMOUS_HEROES, ORDINARY_PORTRAITS } from '../../../content/tables/heroes';
import { NATIONS } from '../../../content/world/nations';
import { type Lord, type Realm, realmState, refuse } from '../../core';
import { relocateFief } from '../economy/fiefRecord';
import { profileOf, updateProfile } from '../lord/profile';
import { locationIn } from '../world/neighbours';
import { capitalIdOf, citiesOf, cityById, nationTitle } from '../world/world';
import { CHANCELLOR, PRECEPTOR, resignPost, subjectsOf } from './civilOffices';
import { CHIEF_GENERAL, resignCommand } from './militaryOffices';

interface Nation {
  live: boolean;
  /** 0 while no player is king. */
  kingId: number;
  announcement: string;
}

const PROCLAMATION = '天下纷乱，群雄并起。\n望诸君勤修内政，厉兵秣马，同心守土，共图大业！';

/**
 * The position in the array is the nation's id, so it has to keep the order of NATIONS.
 */
const nationsOf = realmState('nations', (): Nation[] =>
  NATIONS.map(({ founded }) => ({ live: founded, kingId: 0, announcement: PROCLAMATION })),
);

/** Change it in place. */
export const nationById = (realm: Realm, id: number): Nation => nationsOf(realm)[id] ?? refuse('没有这个国家');

export const isKing = (lord: Lord) => nationById(lord.realm, profileOf(lord).nationId).kingId === lord.id;

/** Whether a lord is king, chancellor, grand preceptor or chief general of a founded nation. */
export function governs(lord: Lord): boolean {
  const { nationId, titleId, titleFightId } = profileOf(lord);
  // Ruled out first, because elections hand out posts under any nation id that lords carry, this
  // one too.
  if (nationId === NationConstants.NATION_0) return false;
  return isKing(lord) || titleId === CHANCELLOR || titleId === PRECEPTOR || titleFightId === CHIEF_GENERAL;
}

/**
 * A king who is not among the famous heroes gets the strategist portrait at his nation's index.
 */
const portraitOf = (king: string | undefined, nationId: number) =>
  FAMOUS_HEROES.find(({ name }) => name === king)?.portrait ?? ORDINARY_PORTRAITS.male.strategist[nationId];

export function nationBeans(realm: Realm): NationBean[] {
  const cities = citiesOf(realm);
  return nationsOf(realm).map(({ live, kingId, announcement }, nationId) => {
    const { name, flag, king } = nationTitle(realm, nationId) ?? {};
    // A player on the throne replaces the name and portrait of the nation's default king.
    const monarch = realm.lordById(kingId);
    return NationBean.create({
      ...{ nationId, name, flag, live, announcement, playerId: kingId, capitalCityId: capitalIdOf(nationId) },
      kingName: monarch?.name ?? king,
      kingIcon: monarch ? profileOf(monarch).iconId : portraitOf(king, nationId),
      currCityCount: cities.filter((city) => city.nationId === nationId).length,
      maxCityCount: cities.length,
      population: subjectsOf(realm, nationId).length,
    });
  });
}

/** A lord lays down his offices and moves, with his fief, to another nation's capital or else its first city. */
export function changeAllegiance(lord: Lord, nationId: number): void {
  resignPost(lord);
  // Must run before the profile's nationId changes, since it finds the roster to hand the title
  // back to by that id.
  resignCommand(lord);
  updateProfile(lord, { nationId });
  const capital = cityById(lord.realm, capitalIdOf(nationId));
  // The capital counts only while the nation still holds it; otherwise its first city in the list
  // is taken. A nation without cities leaves the fief where it is.
  const home = [capital, ...citiesOf(lord.realm)].find((city) => city?.nationId === nationId);
  if (home) relocateFief(lord, locationIn(home, lord));
}
