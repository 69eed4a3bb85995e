import { signal } from '@preact/signals';
import { request } from '@/net';
import { NetConst, type PlayerInfoBean, present } from '@/protocol';
import { texts } from '@/rules/text';
import { askQuietly, BaseView, Button, Label, Plate, pauseTaps, Row, Table, type TableColumn, Window } from '@/ui';
import { Poster, WIDTH_WITH_POSTER } from '@/widgets/Poster';
import { LordName } from './LordName';

const t = texts('ui_legion');

/** The lords who have asked to join. Who may decide on them is for the server to say. */
export class LegionVerifyView extends BaseView {
  private readonly playerBeans = signal<readonly PlayerInfoBean[] | undefined>(undefined);

  private readonly columns: TableColumn<PlayerInfoBean>[] = [
    { title: '名字', width: 310, align: 'left', cell: (applicant) => <LordName lord={applicant} /> },
    { title: '等级', cell: ({ level }) => level },
    { title: '战功', cell: ({ prestige }) => prestige },
    { title: '声望', cell: ({ honor }) => honor },
    { title: '操作', width: 340, cell: ({ playerId }) => this.renderChoice(playerId) },
  ];

  override init() {
    this.follow(NetConst.Legion_applyList_Reader, ({ applyers }) => {
      this.playerBeans.value = present(applyers);
      // A row that moves up as he taps would have him decide on another.
      pauseTaps();
    });
    // An applicant may have joined another legion, or another officer may have decided on him.
    const decisions = [NetConst.Legion_acceptApply_Reader, NetConst.Legion_refuseApply_Reader];
    this.onRefusal(decisions, () => request.legion_applyList());
  }

  /** After a decision too. */
  override open() {
    askQuietly(request.legion_applyList());
  }

  override render() {
    return (
      <Window title="管理" size="large" width={WIDTH_WITH_POSTER} row onClose={() => this.onClose()}>
        <Poster scenery="scene/muster" motto="招贤纳士">
          <Label size="small">入团申请，在此定夺</Label>
        </Poster>
        <Plate grow>
          <Table name="list" label="入团申请" columns={this.columns} items={this.playerBeans.value} />
        </Plate>
      </Window>
    );
  }

  private renderChoice(playerId: number) {
    const decide = (question: string, send: 'legion_refuseApply' | 'legion_acceptApply') =>
      this.confirm(t(question), () => askQuietly(request[send](playerId), () => this.open()));
    const refuse = () => decide('legion_verify_row.拒绝加入军团提示', 'legion_refuseApply');
    const agree = () => decide('legion_verify_row.同意加入军团提示', 'legion_acceptApply');
    return (
      <Row justify="center">
        <Button name="btn_refuse" kind="lacquer" size="small" onClick={refuse}>
          拒 绝
        </Button>
        <Button name="btn_agree" size="small" onClick={agree}>
          同 意
        </Button>
      </Row>
    );
  }
}
