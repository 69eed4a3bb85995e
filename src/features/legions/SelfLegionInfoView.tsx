import { signal } from '@preact/signals';
import { GameManager } from '@/game/GameManager';
import { enterPrison } from '@/game/heroes/enterPrison';
import { LegionManager } from '@/game/legions/LegionManager';
import { NationManager } from '@/game/nations/NationManager';
import { request } from '@/net';
import { eventType, HeroConstants, type LegionBean, NetConst, OK_DEFAULT } from '@/protocol';
import { legionNameFault } from '@/rules/legions/legionName';
import { texts } from '@/rules/text';
import {
  BaseView,
  Button,
  Column,
  DialogConst,
  Empty,
  Heading,
  Label,
  openDialog,
  openView,
  PanelConst,
  Paper,
  Row,
  Scroll,
  Window,
} from '@/ui';
import { displayName, LegionBanner } from './LegionBanner';
import { LegionBonuses, LegionStrength } from './LegionFacts';

const t = texts('ui_legion');

const openLegionPrison = () => enterPrison(HeroConstants.HERO_STATUS_LEGEION_CAPTIVE);
const editNotice = () =>
  openDialog(DialogConst.ChangeNoticeDialog, { fun: (text) => request.legion_changeAnnounce(text) });

/** The home of the player's own legion. */
export class SelfLegionInfoView extends BaseView {
  private readonly legionBean = signal<LegionBean | undefined>(undefined);

  override init() {
    this.onSuccess(NetConst.Legion_changeName_Reader, ({ legion }) => {
      this.take(legion);
      this.showMsg(t('legion_change_legionName.成功修改军团名称提示'));
    });
    this.onSuccess(NetConst.Legion_changeAnnounce_Reader, ({ legion }) => {
      this.take(legion);
      if (legion) this.showMsg(t('legion_change_announce.成功修改公告提示'));
    });
    for (const growth of [NetConst.Legion_addMemeberLimit_Reader, NetConst.Legion_donate_Reader]) {
      this.onSuccess(growth, ({ legion }) => this.take(legion));
    }
    // The shop deals with the reply; its stock is kept here for the next visit.
    this.on(NetConst.Legion_buy_Reader, ({ ok, legion }) => ok === OK_DEFAULT && this.take(legion));
    for (const leaving of [eventType.legionclose, eventType.goGetIitem, eventType.goOpenFunctional]) {
      this.on(leaving, () => this.onClose());
    }
    // The member screens must know who is king.
    NationManager.instance.isOpenNation = false;
    request.nation_getNationInfoResponse();
  }

  override open() {
    this.legionBean.value = LegionManager.instance.getMyLegionBean();
  }

  override render() {
    const legion = this.legionBean.value;
    return (
      <Window title="军团" size="large" onClose={() => this.onClose()} footer={legion && this.renderDoors(legion)}>
        {legion && (
          <>
            <LegionBanner legion={legion} onRename={() => this.rename(legion)} />
            <Row grow>
              <Paper grow gap={6}>
                <Row align="center">
                  <Column grow>
                    <Heading>公告</Heading>
                  </Column>
                  <Button name="btn_ChangeNotice" kind="lacquer" size="small" onClick={editNotice}>
                    编辑
                  </Button>
                </Row>
                <Scroll>
                  <Label name="txt_notice">{legion.announce}</Label>
                  {!legion.announce && <Empty>暂无公告</Empty>}
                </Scroll>
              </Paper>
              <LegionStrength
                legion={legion}
                onMembers={() => openView(PanelConst.LegionMemberView)}
                onCities={() => this.askCities(legion)}
              />
              <LegionBonuses legion={legion} />
            </Row>
          </>
        )}
      </Window>
    );
  }

  private renderDoors(bean: LegionBean) {
    const doors = [
      ['btn_Verify', 'scroll', '管 理', () => openView(PanelConst.LegionVerifyView)],
      ['btn_Event', 'gong', '动 态', () => openView(PanelConst.LegionEventView)],
      ['btn_legionShop', 'scales', '商 店', () => openView(PanelConst.LegionShopView, { bean })],
      ['btn_Minotaurus', 'prisoner', '军团天牢', openLegionPrison],
    ] as const;
    const isApplied = GameManager.instance.getIsLegionApply();
    return (
      <>
        {doors.map(([name, icon, caption, onClick]) => (
          <Button key={name} {...{ name, icon, onClick }} kind="lacquer" badge={name === 'btn_Verify' && isApplied}>
            {caption}
          </Button>
        ))}
        <Button name="btn_createNation" icon="dragon" onClick={() => this.askFounding()}>
          建 国
        </Button>
      </>
    );
  }

  private take(legion: LegionBean | undefined) {
    if (legion) this.legionBean.value = legion;
  }

  private askCities({ id }: LegionBean) {
    this.showLoading();
    request.legion_getLegionCitys(id);
  }

  private askFounding() {
    this.showLoading();
    request.nation_createPage();
  }

  private rename(legion: LegionBean) {
    const fun = (name: string, close: () => void) => {
      const fault = legionNameFault(name, legion.name);
      if (fault !== undefined) return this.showMsg(fault);
      this.showLoading();
      request.legion_changeName(name);
      close();
    };
    openDialog(DialogConst.ChangeNameDialog, { oldname: displayName(legion), isRandom: false, fun });
  }
}
