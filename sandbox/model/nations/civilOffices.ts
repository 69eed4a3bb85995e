import { TitleBean } from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import { type Lord, lordState, type Realm, realmState } from '../../core';
import { profileOf, updateProfile } from '../lord/profile';

const STEPS = '平民 亭长 县丞 县令 郡丞 太守 刺史 州牧 侍中 尚书 廷尉 太常'.split(' ');
/** Above the steps, lowest first. */
const POSTS = ['司徒', '太傅', '太师', '丞相'];
const TERM_MS = 72 * HOUR_MS;

export const TOP_STEP = STEPS.length;
export const CHANCELLOR = TOP_STEP + POSTS.length;
export const PRECEPTOR = CHANCELLOR - 1;
export const TUTOR = CHANCELLOR - 2;
export const MINISTER = CHANCELLOR - 3;

export function civilTitle(titleId: number): TitleBean {
  const worth = (titleId - 1) ** 2;
  return TitleBean.create({
    titleId,
    name: [...STEPS, ...POSTS][titleId - 1],
    needHonor: 400 * worth,
    needPrestige: 150 * worth,
    salaryCopper: 1000 + 500 * worth,
    salaryFood: 2000 + 1000 * worth,
  });
}

/** The step that a lord has climbed to, and to which he returns when he loses a post. */
const careerOf = lordState('career', () => ({ step: 1 }));
export const electionOf = realmState('election', () => ({ nextTime: 0 }));

export const subjectsOf = (realm: Realm, nationId: number) =>
  realm.lords.filter((lord) => profileOf(lord).nationId === nationId);

/** A nation's lords, the highest first. */
export const rankedBy = (realm: Realm, nationId: number, measure: 'honor' | 'prestige') =>
  subjectsOf(realm, nationId).sort((a, b) => profileOf(b)[measure] - profileOf(a)[measure]);

function entitle(lord: Lord, titleId: number): void {
  if (profileOf(lord).titleId !== titleId) updateProfile(lord, { titleId, titleName: civilTitle(titleId).name });
}

export function raiseTo(lord: Lord, step: number): void {
  careerOf(lord).step = step;
  entitle(lord, step);
}

export const resignPost = (lord: Lord) => entitle(lord, careerOf(lord).step);

/** Once the term is over, gives every nation's posts to its most renowned lords below the king. */
export function electIfDue(realm: Realm, isKing: (lord: Lord) => boolean): void {
  const election = electionOf(realm);
  if (realm.now < election.nextTime) return;
  election.nextTime = realm.now + TERM_MS;
  for (const nationId of new Set(realm.lords.map((lord) => profileOf(lord).nationId))) {
    const candidates = rankedBy(realm, nationId, 'honor').filter((lord) => !isKing(lord));
    for (const [place, lord] of candidates.entries()) {
      if (place < POSTS.length) entitle(lord, CHANCELLOR - place);
      else resignPost(lord);
    }
  }
}
