/*
 * Shows the legion's members page by page, in an order the player picks, with a button for leaving
 * the legion. The paged window asks for its pages, and each answer fills both the pages and the
 * title beans that a member's card is given later. Replies to a transfer, a removal or a promotion
 * carry a member page as well, so they replace what is held without another request. Sorting is
 * done while rendering, over the rows already held, so picking another order sends nothing.
 */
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
import { StringUtil, texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { CityInfo } from '@/rules/world/CityInfo';
import {
  ask,
  askQuietly,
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
/**
 * An index into MEMBER_ORDERS, counted from 0: entry 3 weighs legionTitle first and level second.
 * Moving the entries of that array changes what this default means.
 */
const BY_RANK = 3;
const ORDER_OPTIONS = MEMBER_ORDERS.map(({ label }, value) => ({ value, label, name: 'btn_sort' }));

function Presence({ member }: { member: PlayerInfoBean }) {
  if (member.online) return <Label color="#18EB0E">{t('legion_info.在线')}</Label>;
  // Without a last login there is no span to tell, so only the bare word is shown.
  if (!member.lastlogintime) return <Label>离线</Label>;
  // The clamp keeps a login stamped later than serverNow() from giving a negative span: a login 2
  // seconds ahead counts as 0.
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

/**
 * The replies that bring a fresh member page. The list serves twice in init: for following the
 * replies and for recovering when one is refused.
 */
const CHANGES = [
  NetConst.Legion_transferLeader_Reader,
  NetConst.Legion_kick_Reader,
  NetConst.Legion_promote_Reader,
] as const;

/** The legion's members, each with a card on which the officers act. */
export class LegionMemberView extends BaseView {
  private readonly sortid = signal(BY_RANK);
  private readonly pages = new TwoPageWindow<PlayerInfoBean>((page) =>
    ask(request.legion_members(page), ({ currPage, maxPage, members, legionTitleBeans }) => {
      this.titleBeans = present(legionTitleBeans);
      this.pages.receive(currPage, maxPage, present(members));
    }),
  );
  /**
   * Not a signal, because render never reads it: openCard takes its value at the moment of the
   * tap.
   */
  private titleBeans: readonly MemberTitleBean[] = [];

  override init() {
    for (const event of CHANGES) this.follow(event, (reply) => this.refresh(reply));
    // A refusal suggests that the rows held are out of date, so the current page is asked for
    // again and goes through the same refresh.
    this.onRefusal(
      CHANGES,
      () => request.legion_members(this.pages.currentPage),
      (reply) => this.refresh(reply),
    );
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
            items={listProps.items && sortMembers(listProps.items, this.sortid.value)}
            onSelect={(member) => this.openCard(member)}
          />
        </Plate>
      </Window>
    );
  }

  private openCard(bean: PlayerInfoBean) {
    // A refresh assigns a new array instead of changing this one, so a card that is already open
    // keeps the beans it was given.
    const { titleBeans, pages } = this;
    openDialog(DialogConst.LegionMemberInfoDialog, { bean, titleBeans, currentPage: pages.currentPage });
  }

  private refresh({ currPage, maxPage, members, legionTitleBeans }: LegionMembersResponse) {
    this.titleBeans = present(legionTitleBeans);
    this.pages.replace(currPage, maxPage, present(members));
  }

  private quit() {
    // The king is turned away before the question is put, so no request goes out for him.
    if (isKing()) return this.showMsg(t('legion_member.君主不可退出军团'));
    // The name is read before the request goes out, so the farewell doesn't depend on what the
    // player's bean holds once he has left.
    const { legionTitle, legionName: legion } = Player.instance.getBean();
    // Leader and member send the same request and differ only in their texts: the leader's
    // farewell speaks of the legion being disbanded.
    const [question, farewell] =
      legionTitle === LegionConstants.TITLE_LEADER
        ? ['legion_info.军团长退出军团提示', 'legion_info.军团长解散军团成功提示']
        : ['legion_info.军团成员退出军团确认提示', 'legion_info.军团成员退出军团成功提示'];
    this.confirm(t(question, { legion }), () =>
      askQuietly(request.legion_quit(), () => {
        this.showMsg(t(farewell, { legion }));
        closeView(PanelConst.LegionMemberView);
        // The legion's home closes too, since it shows a legion he no longer belongs to.
        closeView(PanelConst.SelfLegionInfoView);
      }),
    );
  }
}
