/*
 * Lists the nation's legions with a search and opens the rights dialog for the one tapped. A
 * single browser object loads the rows, takes the search and supplies the table's props. Saved
 * rights are not written into the fetched rows but kept beside them, and a tap looks there first,
 * so reopening a legion shows its latest rights.
 */
import { type LegionBean, NetConst } from '@/protocol';
import { BaseView, Column, DialogConst, Label, openDialog, Plate, Row, Table, type TableColumn, Window } from '@/ui';
import { LegionBrowser } from '@/widgets/legions/LegionBrowser';
import { LegionName } from '@/widgets/legions/LegionName';
import { LegionSearch } from '@/widgets/legions/LegionSearch';
import { Poster, WIDTH_WITH_POSTER } from '@/widgets/Poster';

const COLUMNS: readonly TableColumn<LegionBean>[] = [
  { title: '军团名称', width: 380, align: 'left', cell: (legion) => <LegionName legion={legion} /> },
  { title: '军团长', width: 240, cell: ({ leaderName }) => leaderName },
  { title: '军团等级', cell: ({ level }) => level },
  { title: '贡献度', cell: ({ contribution }) => contribution || 0 },
  { title: '人数', cell: ({ currMember }) => currMember },
];

/** The nation's legions, for an official to pick one and set its rights. */
export class NationManagerView extends BaseView {
  /**
   * Shared by the search field and the table, so that a search changes the very list the table
   * draws.
   */
  private readonly browser = new LegionBrowser();
  /** By the row, as it was fetched: the legion with the rights saved since. */
  private readonly saved = new WeakMap<LegionBean, LegionBean>();

  override init() {
    this.follow(NetConst.Nation_setLegionAuthority_Reader, ({ legion }) => {
      // The reply is a new object, so the row has to be found by id before it can serve as the
      // key. If the legion is missing from the reply or no longer listed, nothing is stored.
      const row = this.browser.listProps.items?.find(({ id }) => id === legion?.id);
      if (legion && row) this.saved.set(row, legion);
    });
  }

  /**
   * The rows are fetched on every opening; init only registers the listener.
   */
  override open() {
    this.browser.load();
  }

  override render() {
    return (
      <Window title="国家管理" size="large" width={WIDTH_WITH_POSTER} row onClose={() => this.onClose()}>
        <Poster scenery="scene/palace" motto="号令诸军">
          <Label size="small">点击军团，设置其权限</Label>
        </Poster>
        <Column grow>
          <Row justify="end">
            <LegionSearch browser={this.browser} />
          </Row>
          <Plate grow>
            <Table
              name="list"
              label="军团"
              columns={COLUMNS}
              onSelect={(row) => openDialog(DialogConst.LegionPermissionDialog, this.saved.get(row) ?? row)}
              {...this.browser.listProps}
            />
          </Plate>
        </Column>
      </Window>
    );
  }
}
