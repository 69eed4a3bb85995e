import { FieldData } from '@/game/state/FieldData';
import type { HeroBean } from '@/protocol';

export const getHeroIds = (heroes: readonly HeroBean[]) => heroes.map(({ id }) => id).join(',');

export const fiefInView = () => FieldData.instance.lastId.value;

/** An attack sets out from the fief of the hero who was chosen first. */
export const homeOf = (heroes: readonly HeroBean[]) => heroes[0]?.fiefId ?? fiefInView();
