import { signal } from '@preact/signals';
import { onSnapshot } from '@/game/snapshot';
import { gameNet, type Payload, type ReplyName, request } from '@/net';
import {
  type ChangeNationResponse,
  type CreateNationResponse,
  type NationBean,
  type NationInfoResponse,
  type NationStatResponse,
  NetConst,
  OK_DEFAULT,
  present,
  type TitleBean,
  type TitleFightRankBean,
  type TitleInfoResponse,
} from '@/protocol';
import { DialogCtrl, ignoreRefusal, openView, PanelConst, replyHandler, toastRefusal } from '@/ui';
import { NationInfo } from './NationInfo';

/** What the server last told of the player's nation and its offices. It opens the screens that wait for a reply. */
export class NationManager {
  static readonly instance = new NationManager();

  /** Clear it to have the next reply about the player's nation open nothing. */
  isOpenNation = true;
  /** Whether the titles that a nation button asked for are still to come. */
  flag = false;

  private readonly myNation = signal<NationBean | undefined>(undefined);
  private readonly titles = signal<TitleInfoResponse | undefined>(undefined);
  private readonly feed = signal<NationStatResponse | undefined>(undefined);
  private readonly nationList = signal<readonly NationBean[]>([]);
  private foundingPage: CreateNationResponse | undefined;
  private changePage: ChangeNationResponse | undefined;
  private allies: readonly NationBean[] = [];
  private possibleAllies: readonly NationBean[] = [];
  private applicants: readonly NationBean[] = [];

  init() {
    // A lost connection may have swallowed the reply that was to restore it.
    onSnapshot(this, () => {
      this.isOpenNation = true;
    });
    const keepTitles = (reply: TitleInfoResponse) => {
      this.titles.value = reply;
    };
    this.hear(NetConst.Title_titleInfo_Reader, (reply) => {
      keepTitles(reply);
      this.flag = false;
    });
    this.hear(NetConst.Title_upgrade_Reader, keepTitles);
    // The screen that asked for the salary tells of a refusal.
    this.hear(NetConst.Title_getSalary_Reader, keepTitles, ignoreRefusal);
    gameNet.on(NetConst.Nation_getNationInfoResponse_Reader, (reply) => this.takeMyNation(reply), this);
    this.hear(NetConst.Nation_getNationStat_Reader, (reply) => {
      this.feed.value = reply;
    });
    this.hear(NetConst.Nation_createPage_Reader, (reply) => {
      this.foundingPage = reply;
      openView(PanelConst.NationCreateView);
    });
    this.followNationListChain();
    this.followAlliances();
  }

  /** Fetches all that the overview and its screens show; the last reply opens it. */
  openNation() {
    DialogCtrl.instance.showLoading();
    this.flag = true;
    request.title_titleInfo();
    request.nation_getNationStat(1);
    request.nation_getNationInfoResponse();
  }

  /** Starts the chain of requests that ends in the list of nations. */
  openNationList() {
    DialogCtrl.instance.showLoading();
    request.nation_getAllyList();
  }

  getNationBean(nationId: number): NationBean | undefined {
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
    return present(this.titles.value?.nextTitles).find(({ titleId }) => titleId === id);
  }

  getMilitaryTitleOfId(id: number): TitleFightRankBean | undefined {
    return present(this.titles.value?.fightRanks).find(({ titleId }) => titleId === id);
  }

  getNationStatus(): NationStatResponse | undefined {
    return this.feed.value;
  }

  getNationResponse(): CreateNationResponse | undefined {
    return this.foundingPage;
  }

  getAllNationList(): readonly NationBean[] {
    return this.nationList.value;
  }

  getChangeRes(): ChangeNationResponse | undefined {
    return this.changePage;
  }

  getAllyBeanList(): readonly NationBean[] {
    return this.allies;
  }

  /** Those with whom the player's nation could ally itself. */
  getCanBeanList(): readonly NationBean[] {
    return this.possibleAllies;
  }

  /** The nations that have asked for an alliance. */
  getQuestBeanList(): readonly NationBean[] {
    return this.applicants;
  }

  private takeMyNation(reply: NationInfoResponse) {
    const opens = this.isOpenNation;
    this.isOpenNation = true;
    DialogCtrl.instance.removeLoading();
    if (reply.ok !== OK_DEFAULT) return toastRefusal(reply);
    this.myNation.value = reply.nation;
    if (opens) openView(PanelConst.NationView);
  }

  private followNationListChain() {
    const next = () => {
      DialogCtrl.instance.showLoading();
      return request;
    };
    this.hear(NetConst.Nation_getAllyList_Reader, ({ nationBeans }) => {
      this.allies = present(nationBeans);
      next().nation_getCanAllyList();
    });
    this.hear(NetConst.Nation_getCanAllyList_Reader, ({ nations }) => {
      this.possibleAllies = present(nations).filter(({ live }) => live);
      next().nation_getApplyAllyList();
    });
    this.hear(NetConst.Nation_getApplyAllyList_Reader, ({ nations }) => {
      this.applicants = present(nations);
      next().nation_changePage();
    });
    this.hear(NetConst.Nation_changePage_Reader, (reply) => {
      this.changePage = reply;
      next().nation_getNationList();
    });
    this.hear(NetConst.Nation_getNationList_Reader, ({ nations }) => {
      this.nationList.value = present(nations);
      openView(PanelConst.NationUnionView);
    });
  }

  private followAlliances() {
    gameNet.on(NetConst.Nation_ally_Reader, replyHandler(), this);
    this.hear(NetConst.Nation_pastApply_Reader, ({ nationBeans }) => {
      this.applicants = present(nationBeans);
    });
    this.hear(NetConst.Nation_relieveAlly_Reader, ({ nationBeans }) => {
      this.allies = present(nationBeans);
    });
  }

  private hear<Event extends ReplyName>(
    event: Event,
    succeeded: (reply: Payload<Event>) => void,
    refused?: () => void,
  ) {
    gameNet.on(event, replyHandler(succeeded, refused), this);
  }
}
