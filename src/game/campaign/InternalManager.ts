/*
 * Holds the list of resource points and replaces it whole whenever a reply brings one. Replies
 * that merely signal a change cause a new request for the list, whose reply then arrives by the
 * first route. Opening the screen also asks for the list first.
 */
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { type MypBean, NetConst, present } from '@/protocol';
import { ask, openView, PanelConst } from '@/ui';

const LISTS = [
  NetConst.Hero_getMypInfoAll_Reader,
  NetConst.Hero_unLockRes_Reader,
  NetConst.Hero_mypFightCommission_Reader,
  NetConst.Hero_mypPopulation_Reader,
];
/** Replies to orders that change a point, without saying how. */
const CHANGES = [NetConst.Hero_getResType_Reader, NetConst.Hero_mypUpLevel_Reader, NetConst.Hero_unLockHero_Reader];

/** The player's resource points, as the server last listed them. */
export class InternalManager {
  static readonly instance = new InternalManager();

  private readonly points = playerState<readonly MypBean[]>([]);

  init() {
    const take = ({ list }: { list: readonly (MypBean | undefined)[] | undefined }) => {
      // Gaps in the reply are dropped, and a reply without a list empties the points.
      this.points.value = present(list);
    };
    for (const event of LISTS) gameNet.follow(event, take, this);
    for (const event of CHANGES) gameNet.follow(event, () => request.hero_getMypInfoAll(), this);
  }

  get list(): readonly MypBean[] {
    return this.points.value;
  }

  openInternalView() {
    ask(request.hero_getMypInfoAll(), () => openView(PanelConst.InternalView));
  }
}
