/*
 * Shows the player's own legion with its notice, strength and bonuses, and a footer of buttons
 * leading to the related screens. The legion is read from LegionManager at each render, and
 * without one the window has neither body nor footer. Changing the notice or the name hands a
 * dialog a callback, which sends the request once the dialog calls it. The replies are used here
 * only for messages; this view stores no legion of its own.
 */
import { GameManager } from '@/game/GameManager';
import { enterPrison } from '@/game/heroes/enterPrison';
import { LegionManager } from '@/game/legions/LegionManager';
import { NationManager } from '@/game/nations/NationManager';
import { request } from '@/net';
import { HeroConstants, type LegionBean, present } from '@/protocol';
import { legionNameFault } from '@/rules/legions/legionName';
import { texts } from '@/rules/text';
import {
  ask,
  askQuietly,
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

/** The home of the player's own legion. */
export class SelfLegionInfoView extends BaseView {
  override init() {
    // The member screens must know who is king.
    request.nation_getNationInfoResponse();
  }

  override render() {
    const legion = LegionManager.instance.getMyLegionBean();
    return (
      <Window title="军团" size="large" onClose={() => this.onClose()} footer={legion && this.renderDoors()}>
        {legion && (
          <>
            <LegionBanner legion={legion} onRename={() => this.rename(legion)} />
            <Row grow>
              <Paper grow gap={6}>
                <Row align="center">
                  <Column grow>
                    <Heading>公告</Heading>
                  </Column>
                  <Button name="btn_ChangeNotice" kind="lacquer" size="small" onClick={() => this.editNotice()}>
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

  private renderDoors() {
    // The `as const` keeps each entry a tuple of four, so that the destructuring below gets a type
    // for each place instead of a union of them all. The first place is also the button's key and
    // decides which one wears the badge, so 'btn_Verify' must read the same here and in the
    // comparison.
    const doors = [
      ['btn_Verify', 'scroll', '管 理', () => openView(PanelConst.LegionVerifyView)],
      ['btn_Event', 'gong', '动 态', () => openView(PanelConst.LegionEventView)],
      ['btn_legionShop', 'scales', '商 店', () => openView(PanelConst.LegionShopView)],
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
        <Button name="btn_createNation" icon="dragon" onClick={() => NationManager.instance.openFounding()}>
          建 国
        </Button>
      </>
    );
  }

  private askCities({ id }: LegionBean) {
    // The city view is opened from the reply, with the list as its argument, so it never has to
    // show itself without one.
    ask(request.legion_getLegionCitys(id), ({ cityList }) => openView(PanelConst.LegionCityView, present(cityList)));
  }

  private editNotice() {
    const fun = (text: string) =>
      askQuietly(request.legion_changeAnnounce(text), ({ legion }) => {
        // A reply that brings no legion is passed over without the message of success.
        if (legion) this.showMsg(t('legion_change_announce.成功修改公告提示'));
      });
    openDialog(DialogConst.ChangeNoticeDialog, { fun });
  }

  private rename(legion: LegionBean) {
    const fun = (name: string, close: () => void) => {
      // The check compares with the plain legion.name, while the dialog is given displayName's
      // form of it. Typing the present name again counts as a fault.
      const fault = legionNameFault(name, legion.name);
      // Returning before close() leaves the dialog open, so the player can correct the name he
      // typed.
      if (fault !== undefined) return this.showMsg(fault);
      ask(request.legion_changeName(name), () => this.showMsg(t('legion_change_legionName.成功修改军团名称提示')));
      // The dialog closes as soon as the request is sent; the message of success waits for the
      // reply.
      close();
    };
    openDialog(DialogConst.ChangeNameDialog, { oldname: displayName(legion), isRandom: false, fun });
  }
}
