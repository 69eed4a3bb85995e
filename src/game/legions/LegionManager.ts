import { signal } from '@preact/signals';
import { serverNow } from '@/game/TimeManager';
import { gameNet, request } from '@/net';
import { type LegionBean, type LegionMapCityBean, NetConst, present } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl, openView, PanelConst, replyHandler } from '@/ui';

const t = texts('ui_legion');
const SEARCH_PAUSE_MS = 30_000;

/** The player's legion and its cities as last fetched, and the requests that every list of legions shares. */
export class LegionManager {
  static readonly instance = new LegionManager();

  private readonly myLegionBean = signal<LegionBean | undefined>(undefined);
  private readonly CityList = signal<readonly LegionMapCityBean[]>([]);
  private searchTime = 0;
  private searchLegionFlag = false;

  init() {
    gameNet.on(
      NetConst.Legion_myLegion_Reader,
      replyHandler(({ legion }) => {
        this.myLegionBean.value = legion;
        openView(PanelConst.SelfLegionInfoView);
      }),
      this,
    );
    gameNet.on(
      NetConst.Legion_getLegionCitys_Reader,
      replyHandler(({ cityList }) => {
        this.CityList.value = present(cityList);
        openView(PanelConst.LegionCityView);
      }),
      this,
    );
  }

  getMyLegionBean(): LegionBean | undefined {
    return this.myLegionBean.value;
  }

  getCityList(): readonly LegionMapCityBean[] {
    return this.CityList.value;
  }

  /** Whether the list of legions last asked for is a search, rather than a page: the reply does not say. */
  getSearchLegionFlag(): boolean {
    return this.searchLegionFlag;
  }

  /** Asks for a page of the nation's legions. */
  requestPage(page: number) {
    this.beginRequest(false);
    request.legion_getList(true, undefined, page);
  }

  requestCityLegions() {
    this.beginRequest(false);
    request.legion_getCityList();
  }

  /** Searches by name, unless any list has searched within the last half minute. */
  search(name: string) {
    if (name === '') return;
    const now = serverNow();
    if (now - this.searchTime <= SEARCH_PAUSE_MS) {
      DialogCtrl.instance.showMsg(t('legion_list.搜索军团太快错误提示'));
      return;
    }
    this.searchTime = now;
    this.beginRequest(true);
    request.legion_getList(true, name, 1);
  }

  private beginRequest(isSearch: boolean) {
    this.searchLegionFlag = isSearch;
    DialogCtrl.instance.showLoading();
  }
}
