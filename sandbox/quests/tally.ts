/*
 * Listens to the deeds that the game reports and adds them up for each lord, on one sheet for his
 * life and one for the day. The lines at the end subscribe as the module loads, so deeds reported
 * before that are not counted. Quests read the sheets through everDone and doneToday, and each
 * addition is reported in turn as a deed of its own.
 */
import { type Deeds, deeds, type Lord, lordState } from '../core';
import { countsIn, dailyState, NO_PLOT_STAGE } from '../model';

/** The things that quests count. */
export type Counted =
  | 'logins'
  | 'buildings'
  | 'troops'
  | 'batches'
  | 'technologies'
  | 'speedUps'
  | 'cures'
  | 'ladderWins'
  | 'camps'
  | 'fields'
  | 'raids'
  | 'cityMarches'
  | 'kills'
  | 'hires'
  | 'persuasions'
  | 'books'
  | 'points'
  | 'ranks'
  | 'deputies'
  | 'forgings'
  | 'strengthenings'
  | 'exchanges'
  | 'purchases'
  | 'itemsUsed'
  | 'donations'
  | 'visits'
  | 'gatherings'
  | 'gifts'
  | 'dailyQuests'
  | 'nationQuests';

type Tally = Partial<Record<Counted, number>>;

/**
 * Adds a kind to the deeds known to the core, so that emit below accepts it with a Counted as its
 * details.
 */
declare module '../core/deeds' {
  interface Deeds {
    tallied: Counted;
  }
}

const lifeTally = lordState('tally', (): Tally => ({}));
/** Whoever sees the day's quests has signed in, if only the day before. */
const dayTally = dailyState('dayTally', (): Tally => ({ logins: 1 }));

/**
 * A thing never counted has no entry and reads as 0.
 */
export const everDone = (lord: Lord, counted: Counted) => lifeTally(lord)[counted] ?? 0;
export const doneToday = (lord: Lord, counted: Counted) => dayTally(lord)[counted] ?? 0;

/** The computer's lords have no quests. */
export function tally(lord: Lord, counted: Counted, amount = 1): void {
  // An amount of 0 also stops here, so a deed that a filter below turns down changes no sheet and
  // reports nothing.
  if (lord.account === undefined || amount <= 0) return;
  for (const sheet of [lifeTally(lord), dayTally(lord)]) sheet[counted] = (sheet[counted] ?? 0) + amount;
  // Comes after both sheets are written, so that listeners read the new numbers.
  deeds.emit(lord, 'tallied', counted);
}

function count<Kind extends keyof Deeds>(
  counted: Counted,
  kind: Kind,
  amount: (details: Deeds[Kind]) => number | boolean = () => 1,
): void {
  // The amount may be a boolean: true counts as 1, and false becomes 0, which tally drops.
  deeds.on(kind, (lord, details) => tally(lord, counted, Number(amount(details))));
}

count('buildings', 'built');
// One recruiting feeds two counts: a batch of 200 adds 200 here and 1 to the batches.
count('troops', 'recruited', (batch) => batch.count);
count('batches', 'recruited');
count('technologies', 'researched');
count('speedUps', 'spedUp');
count('cures', 'cured');
// Stages from NO_PLOT_STAGE upwards belong to the plots and don't count as wins on the ladder.
count('ladderWins', 'stageWon', ({ stageId }) => stageId < NO_PLOT_STAGE);
count('camps', 'campRouted');
count('fields', 'fieldAttacked');
count('raids', 'fiefRaided');
count('cityMarches', 'marchStationed');
// Kills in friendly fights count for nothing.
count('kills', 'fought', ({ kills, friendly }) => (friendly ? 0 : kills));
count('hires', 'heroHired');
count('persuasions', 'persuasionTried');
// The same deed serves books, points and ranks, told apart by its by field.
count('books', 'heroDeveloped', ({ by }) => by === 'book');
count('points', 'heroDeveloped', ({ by }) => by === 'points');
count('ranks', 'heroDeveloped', ({ by }) => by === 'rank');
count('deputies', 'deputyAppointed');
count('forgings', 'forged');
count('strengthenings', 'strengthened');
count('exchanges', 'exchanged');
count('purchases', 'itemBought');
// A payment counts once however many items it holds, and not at all if it holds none.
count('itemsUsed', 'paid', ({ items }) => countsIn(items).length > 0);
count('donations', 'cityDonated');
count('visits', 'cityVisited');
count('gatherings', 'pointGathered');
count('gifts', 'giftSent');
