import { signal } from '@preact/signals';
import { ListHandle } from '@/ui';

interface Page<Row> {
  readonly number: number;
  readonly rows: readonly Row[];
}

const NO_PAGE = { number: 0, rows: [] };

/** A list that the server pages, of which two neighbouring pages are held. Spread `listProps` on the list. */
export class TwoPageWindow<Row> {
  /** While only one page is held, it is both. */
  private readonly pages = signal<readonly [upper: Page<Row>, lower: Page<Row>]>([NO_PAGE, NO_PAGE]);
  private readonly handle = new ListHandle();
  private page = 1;
  private maxPage = 1;
  private isGoingDown = true;

  /** A pull asks for the page next to the window's `edge`, or next to that of the last `reply`. */
  constructor(
    private readonly ask: (page: number) => void,
    private readonly stepsFrom: 'edge' | 'reply' = 'edge',
  ) {}

  /** The page last received, or the end of the list that the player last ran into. */
  get currentPage(): number {
    return this.page;
  }

  get listProps() {
    const [upper, lower] = this.pages.value;
    const stepFrom = (edge: Page<Row>) => (this.stepsFrom === 'edge' ? edge.number : this.page);
    const rows = upper === lower ? upper.rows : [...upper.rows, ...lower.rows];
    return {
      items: lower === NO_PAGE ? undefined : rows,
      handle: this.handle,
      onReachStart: () => this.turnTo(stepFrom(upper) - 1, false),
      onReachEnd: () => this.turnTo(stepFrom(lower) + 1, true),
    };
  }

  /** Forgets what it holds and asks for the first page. */
  start() {
    this.pages.value = [NO_PAGE, NO_PAGE];
    this.count(1, 1);
    this.turnTo(1, true);
  }

  /** Takes a new page in, and keeps the player at the seam between the two. A page that it holds changes nothing. */
  receive(number: number, maxPage: number, rows: readonly Row[]) {
    const [upper, lower] = this.pages.value;
    if (lower === NO_PAGE || number > lower.number + 1 || number < upper.number - 1) {
      this.replace(number, maxPage, rows);
      return;
    }
    this.count(number, maxPage);
    if (number > lower.number) this.pages.value = [lower, { number, rows }];
    else if (number < upper.number) this.pages.value = [{ number, rows }, upper];
    else return;

    const [above, below] = this.pages.value;
    if (above !== below && above.rows.length > 0 && below.rows.length > 0) {
      this.handle.scrollTo(above.rows.length, this.isGoingDown ? 'end' : 'start');
    }
  }

  /** Holds this page alone: for when the list has changed, and the pages held are out of date. */
  replace(number: number, maxPage: number, rows: readonly Row[]) {
    const page = { number, rows };
    this.count(number, maxPage);
    this.pages.value = [page, page];
  }

  /** Takes a reply's page numbers, but not its rows. */
  count(number: number, maxPage: number) {
    this.page = number;
    this.maxPage = maxPage;
  }

  private turnTo(page: number, isGoingDown: boolean) {
    if (page < 1) this.page = 1;
    else if (page > this.maxPage) this.page = this.maxPage;
    else {
      this.isGoingDown = isGoingDown;
      this.ask(page);
    }
  }
}
