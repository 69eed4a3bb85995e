import { LegionConstants, type NationBean, NationConstants, type PlayerInfoBean } from '@/protocol';

/** The key of the text that says why the player cannot move to a nation, if he cannot. */
export function changeObstacle({ nationId }: NationBean, ownId: number | undefined, player: PlayerInfoBean) {
  if (nationId === ownId) return 'nation_change.自己国家';
  if (nationId === NationConstants.NATION_0) return 'nation_change.大汉';
  if (player.legionTitle >= LegionConstants.TITLE_MEMBER) return 'nation_change.换国必须退出军团';
  return undefined;
}
