import { type LegionBean, NetConst, OK_DEFAULT } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, DialogConst, ignoreRefusal, Label, openDialog, Plate, Table, type TableColumn, Window } from '@/ui';
import { LegionName } from '@/widgets/LegionName';
import { LegionBrowser } from '@/widgets/legions/LegionBrowser';
import { LegionSearch } from '@/widgets/legions/LegionSearch';

const t = texts('ui_legion');

const COLUMNS: readonly TableColumn<LegionBean>[] = [
  { title: '军团名称', width: 420, align: 'left', cell: (legion) => <LegionName legion={legion} /> },
  { title: '军团长', cell: ({ leaderName }) => leaderName },
  { title: '军团等级', cell: ({ level }) => level },
  { title: '贡献度', cell: ({ contribution }) => contribution || 0 },
  { title: '人数', cell: ({ currMember }) => currMember },
];

/** The nation's legions, for an official to pick one and set its rights. */
export class NationManagerView extends BaseView {
  private readonly browser = new LegionBrowser();
  /** By the row, as it was fetched: the legion with the rights saved since. */
  private readonly saved = new WeakMap<LegionBean, LegionBean>();

  override init() {
    this.onSuccess(NetConst.Legion_getList_Reader, (reply) => this.browser.receive(reply), ignoreRefusal);
    this.on(NetConst.Nation_setLegionAuthority_Reader, ({ ok, legion }) => {
      const row = this.browser.listProps.items.find(({ id }) => id === legion?.id);
      if (ok === OK_DEFAULT && legion && row) this.saved.set(row, legion);
    });
  }

  override open() {
    this.browser.ask();
  }

  override render() {
    const search = (
      <>
        <Label grow tone="dim">
          点击军团，设置其权限
        </Label>
        <LegionSearch browser={this.browser} />
      </>
    );
    return (
      <Window title="国家管理" size="large" tabs={search} onClose={() => this.onClose()}>
        <Plate grow padding={0}>
          <Table
            name="list"
            label="军团"
            columns={COLUMNS}
            empty={t('国家没有军团')}
            onSelect={(row) => openDialog(DialogConst.LegionPermissionDialog, this.saved.get(row) ?? row)}
            {...this.browser.listProps}
          />
        </Plate>
      </Window>
    );
  }
}
