import { signal } from '@preact/signals';
import { LegionManager } from '@/game/legions/LegionManager';
import { type LegionBean, type LegionListResponse, present } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl } from '@/ui';
import { TwoPageWindow } from '@/widgets/TwoPageWindow';

const t = texts('ui_legion');

/** What a list of legions shows: the nation's page by page, the city's, or those that a search found. */
export class LegionBrowser {
  readonly isMyCity = signal(false);
  readonly input = signal('');
  /** Each reply disarms the search until the next edit, whatever the box still shows. */
  readonly canSearch = signal(false);

  private readonly pages = new TwoPageWindow<LegionBean>((page) => this.ask(page), 'reply');
  /** Rows that came in one piece, and stand in for the pages. */
  private readonly whole = signal<readonly LegionBean[] | undefined>(undefined);

  /** Whether the next reply brings another list, to be read from its top. */
  private isTurning = false;

  get listProps() {
    const paged = this.pages.listProps;
    return { ...paged, items: this.whole.value ?? paged.items };
  }

  /** Asks for the list of the current mode. */
  ask(page = this.pages.currentPage) {
    if (this.isMyCity.value) LegionManager.instance.requestCityLegions();
    else LegionManager.instance.requestPage(page);
  }

  switchMode() {
    this.isMyCity.value = !this.isMyCity.value;
    this.isTurning = true;
    this.ask();
  }

  edit(text: string) {
    this.input.value = text;
    this.canSearch.value = text !== '';
  }

  search() {
    if (this.canSearch.value) LegionManager.instance.search(this.input.value);
  }

  /** Takes a successful reply to any of its requests. */
  receive({ currPage, maxPage, legions }: LegionListResponse) {
    const rows = present(legions);
    this.canSearch.value = false;
    if (LegionManager.instance.getSearchLegionFlag()) this.showFound(rows);
    else if (this.isMyCity.value) {
      this.pages.count(currPage, maxPage);
      this.whole.value = rows;
    } else {
      this.pages.receive(currPage, maxPage, rows);
      this.whole.value = undefined;
    }
    if (this.isTurning) this.pages.listProps.handle.scrollTo(0);
    this.isTurning = false;
  }

  private showFound(rows: readonly LegionBean[]) {
    if (rows.length === 0) {
      DialogCtrl.instance.showMsg(t('legion_list.搜索军团不存在提示'));
      return;
    }
    this.whole.value = rows;
    this.isMyCity.value = false;
    this.isTurning = true;
  }
}
