import { signal } from '@preact/signals';
import { LegionManager } from '@/game/legions/LegionManager';
import { type Question, request } from '@/net';
import { type LegionBean, type LegionListResponse, present } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, DialogCtrl } from '@/ui';
import { TwoPageWindow } from '@/widgets/TwoPageWindow';

const t = texts('ui_legion');

/** Rows that come in one piece, and stand in for the pages. */
interface Whole {
  /** What was searched for; empty for the city's legions. */
  readonly name: string;
  readonly rows: readonly LegionBean[];
}

/** What a list of legions shows: the nation's page by page, the city's, or those that a search found. */
export class LegionBrowser {
  readonly isMyCity = signal(false);
  readonly input = signal('');
  /** Each reply disarms the search until the next edit, whatever the box still shows. */
  readonly canSearch = signal(false);

  private readonly pages = new TwoPageWindow<LegionBean>((page) => this.load(page), 'reply');
  private readonly whole = signal<Whole | undefined>(undefined);
  private lastAsked: Question<LegionListResponse> | undefined;

  get listProps() {
    const paged = this.pages.listProps;
    const whole = this.whole.value;
    return { ...paged, items: whole?.rows ?? paged.items, empty: t(whole ? '城市没有军团' : '国家没有军团') };
  }

  /** Asks for the list of the current mode. */
  load(page = this.pages.currentPage) {
    if (this.isMyCity.value) {
      this.ask(request.legion_getCityList(), ({ currPage, maxPage, legions }) => {
        this.pages.count(currPage, maxPage);
        this.show({ name: '', rows: present(legions) });
      });
    } else {
      this.ask(request.legion_getList(true, undefined, page), ({ currPage, maxPage, legions }) => {
        this.pages.receive(currPage, maxPage, present(legions));
        this.show(undefined);
      });
    }
  }

  switchMode() {
    this.isMyCity.value = !this.isMyCity.value;
    this.load();
  }

  edit(text: string) {
    this.input.value = text;
    this.canSearch.value = text !== '';
  }

  search() {
    if (!this.canSearch.value || !LegionManager.instance.maySearch()) return;
    const name = this.input.value;
    this.ask(request.legion_getList(true, name, 1), ({ legions }) => {
      const rows = present(legions);
      if (rows.length === 0) return DialogCtrl.instance.showMsg(t('legion_list.搜索军团不存在提示'));
      this.isMyCity.value = false;
      this.show({ name, rows });
    });
  }

  /** Only the list that was asked for last is shown. */
  private ask(question: Question<LegionListResponse>, succeeded: (reply: LegionListResponse) => void) {
    this.lastAsked = question;
    const take = (reply: LegionListResponse) => {
      if (question !== this.lastAsked) return;
      this.canSearch.value = false;
      succeeded(reply);
    };
    ask(question, take);
  }

  /** Another list is read from its top. */
  private show(whole: Whole | undefined) {
    if (whole?.name !== this.whole.value?.name) this.pages.listProps.handle.scrollTo(0);
    this.whole.value = whole;
  }
}
