import { type Realm, realmState, refuse } from '../../core';

const KEPT_REPORTS = 300;
/** In characters; a string on the wire holds no more than 64 KB. */
const PIECE_LENGTH = 4000;

const reportsOf = realmState('reports', (): { id: string; text: string }[] => []);

/** The fields of a reply that carries a report. */
export function reportReply(text: string) {
  const piece = new RegExp(`.{1,${PIECE_LENGTH}}`, 'gsu');
  return { showPlayback: true, contents: [...(text.match(piece) ?? [])] };
}

/** Returns the id by which a mail or a record refers to the report. The oldest make room. */
export function keepReport(realm: Realm, text: string): string {
  // The arena's history reads the date out of the id, which begins "/yymm/dd".
  const [year, month, day] = new Date(realm.now).toISOString().slice(2, 10).split('-');
  const id = `/${year}${month}/${day}/${realm.nextId()}`;
  reportsOf.set(realm, [...reportsOf(realm), { id, text }].slice(-KEPT_REPORTS));
  return id;
}

export function keptReport(realm: Realm, reportId: string): string {
  return reportsOf(realm).find(({ id }) => id === reportId)?.text ?? refuse('战报已经过期');
}
