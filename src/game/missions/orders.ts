import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import type { HeroBean } from '@/protocol';
import type { Cell } from '@/rules/world/MapConst';

export const getHeroIds = (heroes: readonly HeroBean[]) => heroes.map(({ id }) => id).join(',');

export const fiefInView = () => FieldData.instance.lastId.value;

/** An attack sets out from the fief of the hero who was chosen first. */
export const homeOf = (heroes: readonly HeroBean[]) => heroes[0]?.fiefId ?? fiefInView();

/** Asked right after an attack, so that the map shows its march. */
export const refreshMapAround = ({ x, y }: Cell) => request.map_getMapData(fiefInView(), x, y);
