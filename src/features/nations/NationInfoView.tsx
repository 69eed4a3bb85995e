/*
 * Draws the player's own nation: its flag and figures, the king with his two highest officers, the
 * notice, and a footer of buttons to the other nation screens. Nation and titles are read from the
 * shared manager at each render and may be absent, so the parts that depend on them are left out
 * until they are there. One check of the player's rights decides on both the management button and
 * the edit button of the notice.
 */
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import type { NationBean, TitleInfoResponse } from '@/protocol';
import { CityInfo } from '@/rules/world/CityInfo';
import {
  askQuietly,
  BaseView,
  Button,
  Column,
  DialogConst,
  Divider,
  Fact,
  Heading,
  Label,
  openDialog,
  openView,
  PanelConst,
  Paper,
  Picture,
  Plate,
  Row,
  Scroll,
  Window,
} from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { lordFace, OfficeHolder } from './OfficeHolder';
import { chiefGeneralOf, mayManage, postsOf } from './offices';

/**
 * The shared store of the nation's data; this screen keeps no copy, so what it draws is as current
 * as the manager.
 */
const nations = NationManager.instance;

/** Nobody knows who holds the offices beside the king until the titles have come. */
function Court({ nation, titles }: { nation: NationBean; titles: TitleInfoResponse | undefined }) {
  // The first post that postsOf returns is taken for the chancellor, so this seat depends on the
  // order of that list.
  const chancellor = titles && postsOf(titles)[0];
  // Undefined has two causes: no titles yet, when the seat is not drawn at all, or titles without
  // such a general, when the seat is drawn as vacant.
  const general = titles && chiefGeneralOf(titles);
  // A playerId of 0 means that no player is king. His icon is then looked up among the hero
  // pictures, while a player's icon goes through the player portraits; the same number would give
  // the wrong face in the other set.
  const kingFace = nation.playerId === 0 ? AssetConst.getHeroUrl(nation.kingIcon) : lordFace(nation.kingIcon);
  return (
    <ScenicPlate scenery="scene/court" vivid row height={420} align="center" justify="center" gap={82}>
      {chancellor && (
        <OfficeHolder
          name="prime"
          office="丞 相"
          holder={chancellor.holder}
          picture={lordFace(chancellor.icon)}
          size={170}
        />
      )}
      <OfficeHolder name="king" office="国 君" holder={nation.kingName} picture={kingFace} size={230} />
      {titles && (
        <OfficeHolder
          name="general"
          office="大 将 军"
          holder={general?.name}
          picture={general && AssetConst.getHeroUrl(general.icon)}
          size={170}
        />
      )}
    </ScenicPlate>
  );
}

function Doors({ isOfficial }: { isOfficial: boolean }) {
  // Each entry holds the button name, icon, label and action in that order. The const assertion
  // keeps them as tuples, so that the destructuring below gets the exact type of each place;
  // without it they would widen to arrays of mixed values.
  const doors = [
    ['btn_civil', 'seal', '文官', () => openView(PanelConst.NationCivilView)],
    ['btn_military', 'tiger', '武官', () => openView(PanelConst.NationMilitaryView)],
    ['btn_nationlist', 'flag', '国家列表', () => nations.openNationList()],
    ['btn_status', 'drum', '国家动态', () => openView(PanelConst.NationStatusView)],
  ] as const;
  // The button names are the keys, so they must stay distinct. The management door stands outside
  // the table because it is the one that depends on the player's rights.
  return (
    <>
      {doors.map(([name, icon, label, open]) => (
        <Button key={name} name={name} kind="lacquer" icon={icon} onClick={open}>
          {label}
        </Button>
      ))}
      {isOfficial && (
        <Button name="btn_manage" icon="crown" onClick={() => openView(PanelConst.NationManagerView)}>
          国家管理
        </Button>
      )}
    </>
  );
}

/**
 * The dialog hands back the new text, which is sent as it comes. Nothing is written to the screen
 * here; the notice shown is whatever the nation bean holds at the next render.
 */
const editNotice = () =>
  openDialog(DialogConst.ChangeNoticeDialog, { fun: (text) => askQuietly(request.nation_changeAnnounce(text)) });

/** The player's nation at a glance, and the way to all its other screens. */
export class NationInfoView extends BaseView {
  override render() {
    // Undefined leaves the window and its doors in place with an empty body, so the player can
    // still reach the nation list.
    const nation = nations.getMyNationBean();
    const titles = nations.getTitleInfoResponse();
    // The titles may still be undefined here and are passed on as such; mayManage has to cope with
    // that. Without a nation the answer is false at once.
    const isOfficial = nation !== undefined && mayManage(Player.instance.getBean(), nation, titles);
    return (
      <Window title="国家" size="large" row footer={<Doors isOfficial={isOfficial} />} onClose={() => this.onClose()}>
        {nation && (
          <>
            <Plate glow width={400} justify="evenly" padding={32}>
              <Row justify="center">
                <Picture name="flag" src={AssetConst.getNationIconUrl(nation.nationId)} size={320} alt={nation.name} />
              </Row>
              <Divider />
              <Fact name="txt_nation_name" label="国号：" spread>
                {nation.name}
              </Fact>
              <Fact name="txt_city_name" label="都城：" spread>
                {CityInfo.instance.getName(nation.capitalCityId)}
              </Fact>
              <Fact name="txt_city_num" label="占领城池：" spread>
                {nation.currCityCount}
              </Fact>
            </Plate>
            <Column grow gap={20}>
              <Court nation={nation} titles={titles} />
              <Paper grow>
                <Row>
                  <Heading grow>国家公告</Heading>
                  {isOfficial && (
                    <Button name="btn_change_notice" size="small" kind="lacquer" icon="edit" onClick={editNotice}>
                      修改
                    </Button>
                  )}
                </Row>
                <Scroll>
                  <Label name="txt_notice">{nation.announcement}</Label>
                  {!nation.announcement && <Label tone="dim">暂无公告</Label>}
                </Scroll>
              </Paper>
            </Column>
          </>
        )}
      </Window>
    );
  }
}
