import { signal } from '@preact/signals';
import { ListHandle } from '@/ui';

interface Page<Row> {
  readonly number: number;
  readonly rows: readonly Row[];
}

const NO_PAGE = { number: 0, rows: [] };

/** A list that the server pages, of which two neighbouring pages are held. Spread `listProps` on the list. */
export class TwoPageWindow<Row> {
  private readonly pages = signal<readonly [upper: Page<Row>, lower: Page<Row>]>([NO_PAGE, NO_PAGE]);
  private readonly handle = new ListHandle();
  private maxPage = 1;
  private isGoingDown = true;

  constructor(private readonly ask: (page: number) => void) {}

  get listProps() {
    const [upper, lower] = this.pages.value;
    return {
      items: [...upper.rows, ...lower.rows],
      handle: this.handle,
      onReachStart: () => this.turnTo(upper.number - 1, false),
      onReachEnd: () => this.turnTo(lower.number + 1, true),
    };
  }

  /** Forgets what it holds and asks for the first page. */
  start() {
    this.pages.value = [NO_PAGE, NO_PAGE];
    this.maxPage = 1;
    this.turnTo(1, true);
  }

  /** Takes a page in, and keeps the player at the seam between the two. */
  receive(number: number, maxPage: number, rows: readonly Row[]) {
    const [upper, lower] = this.pages.value;
    this.maxPage = maxPage;
    if (number > lower.number) this.pages.value = [lower, { number, rows }];
    else if (number < upper.number) this.pages.value = [{ number, rows }, upper];

    const [above, below] = this.pages.value;
    if (above.rows.length > 0 && below.rows.length > 0) {
      this.handle.scrollTo(above.rows.length, this.isGoingDown ? 'end' : 'start');
    }
  }

  private turnTo(page: number, isGoingDown: boolean) {
    if (page < 1 || page > this.maxPage) return;
    this.isGoingDown = isGoingDown;
    this.ask(page);
  }
}
