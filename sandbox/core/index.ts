export { type Area, area, type Context } from './area';
export { Clock } from './Clock';
export { type Deeds, deeds } from './deeds';
export type { Lord, Realm, RealmKey, Session, Site } from './entities';
export { job } from './job';
export { HOST } from './listen';
export { refuse } from './Refusal';
export { lordState, realmState, siteState } from './slices';
export type { TestPlayer } from './TestPlayer';
