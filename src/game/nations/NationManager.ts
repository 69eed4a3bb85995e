/*
 * Follows the server's replies on nations, alliances and titles, and keeps the latest of each in
 * player state for the getters. The `open…` methods send the requests and open a screen when the
 * deciding reply is in. Data thus reaches a screen in two ways: through the state that `init`
 * keeps filled, or as an argument of `openView`. `init` has to run before the requests, or their
 * replies are not kept.
 */
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import {
  type ChangeNationResponse,
  type NationBean,
  type NationStatResponse,
  NetConst,
  present,
  type TitleBean,
  type TitleFightRankBean,
  TitleInfoResponse,
} from '@/protocol';
import { ask, askQuietly, openView, PanelConst } from '@/ui';
import { NationInfo } from './NationInfo';

/** What the server last told of the player's nation and its offices, and the ways to their screens. */
export class NationManager {
  static readonly instance = new NationManager();

  /**
   * Undefined until a reply has brought the nation, so readers must allow for that.
   */
  private readonly myNation = playerState<NationBean | undefined>(undefined);
  private readonly titles = playerState<TitleInfoResponse | undefined>(undefined);
  private readonly feed = playerState<NationStatResponse | undefined>(undefined);
  private readonly allies = playerState<readonly NationBean[]>([]);
  private readonly possibleAllies = playerState<readonly NationBean[]>([]);
  private readonly applicants = playerState<readonly NationBean[]>([]);

  init() {
    for (const event of [
      NetConst.Nation_getNationInfoResponse_Reader,
      NetConst.Nation_changeAnnounce_Reader,
    ] as const) {
      // A reply without a nation leaves the stored one in place.
      gameNet.follow(event, ({ nation }) => (this.myNation.value = nation ?? this.myNation.value), this);
    }
    // The reply to ending an alliance carries the list of allies too, so it replaces the stored
    // one instead of removing an entry.
    for (const event of [NetConst.Nation_getAllyList_Reader, NetConst.Nation_relieveAlly_Reader] as const) {
      gameNet.follow(event, ({ nationBeans }) => (this.allies.value = present(nationBeans)), this);
    }
    gameNet.follow(
      NetConst.Nation_getCanAllyList_Reader,
      ({ nations }) => (this.possibleAllies.value = present(nations).filter(({ live }) => live)),
      this,
    );
    gameNet.follow(
      NetConst.Nation_getApplyAllyList_Reader,
      ({ nations }) => (this.applicants.value = present(nations)),
      this,
    );
    // Answering an application returns a list as well, which replaces the stored applicants.
    gameNet.follow(
      NetConst.Nation_pastApply_Reader,
      ({ nationBeans }) => (this.applicants.value = present(nationBeans)),
      this,
    );
    gameNet.follow(NetConst.Nation_getNationStat_Reader, (reply) => (this.feed.value = reply), this);
    gameNet.follow(NetConst.Title_titleInfo_Reader, (reply) => (this.titles.value = reply), this);
    // These replies are merged, not stored whole as the one above is: see `takeOwnTitle`.
    for (const event of [NetConst.Title_upgrade_Reader, NetConst.Title_getSalary_Reader] as const) {
      gameNet.follow(event, (reply) => this.takeOwnTitle(reply), this);
    }
  }

  openNation() {
    // Neither of these two requests opens the screen. It waits for the nation's own reply alone,
    // so it must cope with titles and feed that are still missing or old.
    askQuietly(request.title_titleInfo());
    askQuietly(request.nation_getNationStat(1));
    ask(request.nation_getNationInfoResponse(), () => openView(PanelConst.NationView));
  }

  /** Asks for the alliances first. A refusal ends the chain. */
  openNationList() {
    // The steps are defined from last to first, since each names the one that follows it. They run
    // as allies, possible allies, applicants, price, nations. The first three replies are not
    // handed on, because the handlers in `init` store them; the price and the nations go straight
    // to the view.
    const openList = (price: ChangeNationResponse) =>
      ask(request.nation_getNationList(), ({ nations }) =>
        openView(PanelConst.NationUnionView, { price, nations: present(nations) }),
      );
    const askPrice = () => ask(request.nation_changePage(), openList);
    const askApplicants = () => ask(request.nation_getApplyAllyList(), askPrice);
    const askPossibleAllies = () => ask(request.nation_getCanAllyList(), askApplicants);
    ask(request.nation_getAllyList(), askPossibleAllies);
  }

  openFounding() {
    ask(request.nation_createPage(), (page) => openView(PanelConst.NationCreateView, page));
  }

  getNationBean(nationId: number): NationBean | undefined {
    // Looks in the login's table, which can differ from the fresher record that `getMyNationBean`
    // returns.
    return this.getAllNationBean().get(nationId);
  }

  getAllNationBean(): ReadonlyMap<number, NationBean> {
    return NationInfo.instance.table;
  }

  getMyNationBean(): NationBean | undefined {
    return this.myNation.value;
  }

  getTitleInfoResponse(): TitleInfoResponse | undefined {
    return this.titles.value;
  }

  getCivilTitleOfId(id: number): TitleBean | undefined {
    // Searches `nextTitles`, and gives undefined if no title reply has come yet or the id is not
    // among them.
    return present(this.titles.value?.nextTitles).find(({ titleId }) => titleId === id);
  }

  getMilitaryTitleOfId(id: number): TitleFightRankBean | undefined {
    // Military titles are found in `fightRanks` instead, under the same terms.
    return present(this.titles.value?.fightRanks).find(({ titleId }) => titleId === id);
  }

  getAllyBeanList(): readonly NationBean[] {
    return this.allies.value;
  }

  getCanBeanList(): readonly NationBean[] {
    return this.possibleAllies.value;
  }

  getQuestBeanList(): readonly NationBean[] {
    return this.applicants.value;
  }

  getNationStatus(): NationStatResponse | undefined {
    return this.feed.value;
  }

  /** A promotion's or a salary's reply need not repeat the offices and the ladder. */
  private takeOwnTitle({ currTitle, currHonor, currPrestige, todayGotSalary }: TitleInfoResponse) {
    // Picks out the player's own four fields, so that gaps elsewhere in the reply cannot overwrite
    // what is stored.
    const own = { currTitle, currHonor, currPrestige, todayGotSalary };
    // The order of the spreads matters: the new values must come last to win, while `nextTitles`
    // and `fightRanks` stay from the earlier reply. With nothing stored yet, the first spread adds
    // nothing.
    this.titles.value = TitleInfoResponse.create({ ...this.titles.value, ...own });
  }
}
