/*
 * Shows one page of PvP rooms as a table, from which the player can enter or create a room. The
 * current page lives in a signal that open() fills, both when the view is opened and when a new
 * list arrives from the server, and render() and the private methods read it from there. Entering
 * a room goes through join(), which picks the next step by membership and lock. init() registers
 * the listeners for new pages, refused requests and battle reports.
 */
import { signal } from '@preact/signals';
import { askForReport } from '@/game/battle/storedReports';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { LegionConstants, NetConst, type PvpRoomBean, PvpRoomResponse, present } from '@/protocol';
import { markup, texts } from '@/rules/text';
import {
  ask,
  BaseView,
  Button,
  Glyph,
  IconButton,
  Label,
  openView,
  PanelConst,
  Picture,
  Plate,
  Row,
  Spacer,
  Table,
  type TableColumn,
  Tag,
  Window,
} from '@/ui';
import { joinRoom } from './joinRoom';
import css from './pvp.module.css';
import { getRoomMaxCount, isLocked, isMember, playerCount, ruleLines, terrainName, terrainPicture } from './rooms';

const t = texts('ui-pvp');

/** Whoever never heard that he is in a room finds his way back into it here. */
function join(room: PvpRoomBean) {
  // Membership is tested before the lock, so a player already inside a locked room goes straight
  // to it and isn't asked for the password again.
  if (isMember(room, Player.instance.getBean().playerId)) openView(PanelConst.PVPRoomInfoView, room);
  else if (isLocked(room)) openView(PanelConst.PVPInputRoomPwdView, room);
  else joinRoom(room);
}

function openRanking() {
  ask(request.pvpBattle_getPvpRank(true), (ranking) => openView(PanelConst.PVPRankListView, ranking));
}

/**
 * The first column numbers the rows by their place on this page, index 0 showing 1. Joining uses
 * the room's own id instead.
 */
const COLUMNS: readonly TableColumn<PvpRoomBean>[] = [
  { title: '编号', width: 120, cell: (_, index) => index + 1 },
  {
    title: '房间名称',
    align: 'left',
    cell: (room) => (
      <Row gap={10}>
        <Label title size="large" tone="gold" truncate>
          {room.roomName}
        </Label>
        {isLocked(room) && <Glyph name="lock" icon="lock" size={36} tone="gold" />}
      </Row>
    ),
  },
  {
    title: '地形',
    width: 320,
    cell: ({ terrainId }) => (
      <Row justify="center">
        <Picture path={terrainPicture(terrainId)} width={190} height={72} fit="cover" round={6} class={css.view} />
        {terrainName(terrainId)}
      </Row>
    ),
  },
  {
    title: '人数',
    width: 140,
    cell: (room) => (
      <>
        {playerCount(room)}
        <Label tone="blue">/{getRoomMaxCount(room)}</Label>
      </>
    ),
  },
  {
    title: '状态',
    width: 170,
    // In a room for 2, one player gives the waiting tag and two give the full one. A mode without
    // a known capacity counts as 0 and so shows as full.
    cell: (room) =>
      playerCount(room) < getRoomMaxCount(room) ? <Tag tone="green">等待中</Tag> : <Tag tone="red">已满员</Tag>,
  },
  {
    title: '',
    width: 200,
    cell: (room) => (
      <Button name="btn_join" size="small" onClick={() => join(room)}>
        加 入
      </Button>
    ),
  },
];

/** The open rooms. Once closed it goes on listening, to play the battle of the room that the player has entered. */
export class PVPRoomListView extends BaseView<PvpRoomResponse> {
  override readonly isclose = false;
  /**
   * Starts as an empty response, so that render() and askForPage() have a page to read before a
   * real one is set.
   */
  private readonly page = signal(PvpRoomResponse.create({}));

  override init() {
    this.on(NetConst.PvpBattleReportUpdate, ({ battleReport }) => {
      if (battleReport) askForReport(battleReport);
      else this.showMsg(t('战局结束'));
    });
    this.follow(NetConst.Pvp_getPvpRoomInfoList_Reader, (page) => this.open(page));
    // A refused join or creation asks for the current page again, since the rooms on show may have
    // changed meanwhile.
    this.onRefusal([NetConst.Pvp_joinPvpRoom_Reader, NetConst.Pvp_createPvpRoom_Reader], () => this.askForPage());
  }

  override open(page: PvpRoomResponse) {
    this.page.value = page;
  }

  override render() {
    const footer = (
      <Row grow align="center">
        <IconButton name="btn_desc" label="规则" icon="help" size={76} onClick={() => this.showRules()} />
        <IconButton name="btn_refresh" label="刷新" icon="refresh" size={76} onClick={() => ask(this.askForPage())} />
        <Spacer />
        <Button name="btn_rank" kind="lacquer" icon="rank" onClick={openRanking}>
          排行榜
        </Button>
        <Button name="btn_create" icon="battle" onClick={() => openView(PanelConst.PVPCreateRoomView)}>
          创建房间
        </Button>
      </Row>
    );
    return (
      <Window title="房间列表" size="large" footer={footer} onClose={() => this.onClose()}>
        <Plate grow>
          <Table name="list" columns={COLUMNS} items={present(this.page.value.rooms)} empty="暂无房间，创建一个吧" />
        </Plate>
      </Window>
    );
  }

  private showRules() {
    // Without a description from the server the button does nothing.
    const { desc } = this.page.value;
    if (desc) this.showInfoDialog(markup`<color=#6a97d0><size=32>${ruleLines(desc)}</size></color>`, 'left');
  }

  private askForPage() {
    // The page number comes from the last response, so a refresh stays on the same page.
    return request.pvpBattle_getPvpRoomInfoList(this.page.value.currPage, LegionConstants.PVPAGESIZE);
  }
}
