import { signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import {
  LegionConstants,
  type LegionMembersResponse,
  type MemberTitleBean,
  NetConst,
  type PlayerInfoBean,
  present,
} from '@/protocol';
import { LegionTextInfo } from '@/rules/legions/LegionTextInfo';
import { StringUtil, texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { CityInfo } from '@/rules/world/CityInfo';
import {
  BaseView,
  Button,
  closeView,
  DialogConst,
  Label,
  openDialog,
  PanelConst,
  Plate,
  Row,
  Select,
  Spacer,
  Table,
  type TableColumn,
  Window,
} from '@/ui';
import { TwoPageWindow } from '@/widgets/TwoPageWindow';
import { isKing } from './isKing';
import { LordName } from './LordName';
import { MEMBER_ORDERS, sortMembers } from './legionRules';
import { RankName } from './RankName';

const t = texts('ui_legion');
const BY_RANK = 3;
const ORDER_OPTIONS = MEMBER_ORDERS.map(({ label }, value) => ({ value, label, name: 'btn_sort' }));

function Presence({ member }: { member: PlayerInfoBean }) {
  if (member.online) return <Label color="#18EB0E">{t('legion_info.在线')}</Label>;
  const time = StringUtil.getTimeString(Math.max(serverNow() - member.lastlogintime, 0) / SECOND_MS);
  return <Label>{t('legion_info.不在线', { time })}</Label>;
}

const COLUMNS: readonly TableColumn<PlayerInfoBean>[] = [
  { title: '职位', width: 190, cell: ({ legionTitle }) => <RankName rank={legionTitle} /> },
  { title: '名字', width: 350, align: 'left', cell: (member) => <LordName lord={member} /> },
  { title: '等级', cell: ({ level }) => level },
  { title: '贡献', cell: ({ legionContribution }) => legionContribution },
  { title: '城市', cell: ({ cityId }) => CityInfo.instance.getName(cityId) },
  { title: '状态', width: 270, cell: (member) => <Presence member={member} /> },
];

/** The legion's members. It also hears the answers to what is done on their cards. */
export class LegionMemberView extends BaseView {
  private readonly sortid = signal(BY_RANK);
  private readonly pages = new TwoPageWindow<PlayerInfoBean>((page) => {
    this.showLoading();
    request.legion_members(page);
  });
  private titleBeans: readonly MemberTitleBean[] = [];
  private selectionPlayer: PlayerInfoBean | undefined;
  private farewell = '';

  override init() {
    this.onSuccess(NetConst.Legion_members_Reader, ({ currPage, maxPage, members, legionTitleBeans }) => {
      this.titleBeans = present(legionTitleBeans);
      this.pages.receive(currPage, maxPage, present(members));
    });
    this.onSuccess(NetConst.Legion_transferLeader_Reader, (reply) =>
      this.changed(reply, 'legion_member.转让团长成功提示'),
    );
    this.onSuccess(NetConst.Legion_kick_Reader, (reply) => this.changed(reply, 'legion_member.请出军团成功提示'));
    this.onSuccess(NetConst.Legion_promote_Reader, (reply) =>
      this.changed(reply, reply.bean && 'legion_member.提升官职成功提示'),
    );
    this.onSuccess(NetConst.Legion_quit_Reader, () => {
      this.showMsg(this.farewell);
      this.onClose();
      closeView(PanelConst.SelfLegionInfoView);
    });
  }

  override open() {
    this.pages.start();
  }

  override render() {
    const { listProps } = this.pages;
    const footer = (
      <Row grow align="center">
        <Label tone="dim">筛选</Label>
        <Select name="btn_Filter" label="筛选" up width={260} options={ORDER_OPTIONS} value={this.sortid} />
        <Spacer />
        <Button name="btn_exitlegin" kind="lacquer" onClick={() => this.quit()}>
          退出军团
        </Button>
      </Row>
    );
    return (
      <Window title="成员" size="large" onClose={() => this.onClose()} footer={footer}>
        <Plate grow>
          <Table
            name="list"
            label="成员"
            columns={COLUMNS}
            {...listProps}
            items={sortMembers(listProps.items, this.sortid.value)}
            onSelect={(member) => this.openCard(member)}
          />
        </Plate>
      </Window>
    );
  }

  private openCard(bean: PlayerInfoBean) {
    this.selectionPlayer = bean;
    const { titleBeans, pages } = this;
    openDialog(DialogConst.LegionMemberInfoDialog, { bean, titleBeans, currentPage: pages.currentPage });
  }

  private changed({ currPage, maxPage, members, legionTitleBeans, bean }: LegionMembersResponse, toastKey?: string) {
    this.titleBeans = present(legionTitleBeans);
    this.pages.replace(currPage, maxPage, present(members));
    if (!toastKey) return;
    const before = this.selectionPlayer;
    const [title, newtitle] = [before, bean].map((card) => LegionTextInfo.getLegionTitle(card?.legionTitle ?? 0));
    this.showMsg(t(toastKey, { member: before?.playerName, title, newtitle }));
  }

  private quit() {
    if (isKing()) return this.showMsg(t('legion_member.君主不可退出军团'));
    const { legionTitle, legionName: legion } = Player.instance.getBean();
    const disbands = legionTitle === LegionConstants.TITLE_LEADER;
    const question = disbands ? 'legion_info.军团长退出军团提示' : 'legion_info.军团成员退出军团确认提示';
    this.farewell = t(disbands ? 'legion_info.军团长解散军团成功提示' : 'legion_info.军团成员退出军团成功提示', {
      legion,
    });
    this.confirm(t(question, { legion }), () => request.legion_quit());
  }
}
