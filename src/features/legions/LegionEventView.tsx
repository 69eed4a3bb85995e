/*
 * Shows the legion's log, fetched from the server page by page. TwoPageWindow decides which page
 * to ask for and calls the function given to it; the answer goes back through receive(), and
 * listProps carry the rows to the table. open() sets this going.
 */
import { LegionManager } from '@/game/legions/LegionManager';
import { request } from '@/net';
import { type LegionEventBean, present } from '@/protocol';
import { Markup, momentText } from '@/rules/text';
import { ask, BaseView, Plate, RichText, Table, type TableColumn, Window } from '@/ui';
import { Poster, WIDTH_WITH_POSTER } from '@/widgets/Poster';
import { TwoPageWindow } from '@/widgets/TwoPageWindow';
import { CityCount } from './CityCount';
import css from './legions.module.css';

const COLUMNS: readonly TableColumn<LegionEventBean>[] = [
  { title: '事件', align: 'left', cell: ({ content = '' }) => <RichText text={Markup.fromSource(content)} /> },
  {
    title: '时间',
    width: 320,
    align: 'left',
    tone: 'dim',
    cell: ({ time }) => <span class={css.time}>{momentText(time, '    ')}</span>,
  },
];

/** The legion's log. */
export class LegionEventView extends BaseView {
  /**
   * The function names this.pages before the field is assigned. That works because it is not run
   * until a page is wanted, after construction.
   */
  private readonly pages = new TwoPageWindow<LegionEventBean>((page) =>
    ask(request.legion_eventList(page), ({ currPage, maxPage, events }) =>
      this.pages.receive(currPage, maxPage, present(events)),
    ),
  );

  override open() {
    this.pages.start();
  }

  override render() {
    // Without a legion record the poster counts 0 cities.
    return (
      <Window title="动态" size="large" width={WIDTH_WITH_POSTER} row onClose={() => this.onClose()}>
        <Poster scenery="scene/muster" motto="军中纪事">
          <CityCount count={LegionManager.instance.getMyLegionBean()?.cityNum ?? 0} />
        </Poster>
        <Plate grow>
          <Table name="list" label="军团动态" columns={COLUMNS} empty="暂无动态" {...this.pages.listProps} />
        </Plate>
      </Window>
    );
  }
}
