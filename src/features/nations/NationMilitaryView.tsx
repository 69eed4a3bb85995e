/*
 * Shows the military titles as rows of a pyramid, where a tap on an officer opens the challenge
 * dialog. Rows are cut afresh from the manager's title data at each render and for each scroll, so
 * the drawing and the scroll index agree. After an attack, successful or refused, the titles are
 * requested again, and their arrival scrolls the list to the player's row.
 */
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { NetConst, present, type TitleFightRankBean } from '@/protocol';
import { pyramid } from '@/rules/nations/pyramid';
import { BaseView, DialogConst, List, ListHandle, openDialog, Row, Slot } from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import css from './nations.module.css';
import { WindowWithRules } from './WindowWithRules';

const RULES = [
  '所属国家建立之后，方可挑战武官。',
  '武官起初均由朝中宿将担任，本国成员没有官职。',
  '每个官职只有一人，须自下而上逐级挑战。',
  '挑战获胜后，与战败者互换官职。',
];

/**
 * Undefined until the titles have come. Ranks 9 down to 1 become the rows 1, 2 to 4, 5 to 8, and
 * 9.
 */
function currentRows() {
  const titles = NationManager.instance.getTitleInfoResponse();
  return titles && pyramid(present(titles.fightRanks));
}

/**
 * Matches the title and not the holder's name or id, so it depends on the player bean's
 * titleFightId being current.
 */
const isMine = ({ titleId }: TitleFightRankBean) => titleId === Player.instance.getBean().titleFightId;

function Officer({ bean }: { bean: TitleFightRankBean }) {
  return (
    <Row width={300} gap={8} align="start" justify="center">
      <span class={css.pennant} data-mine={isMine(bean)}>
        {bean.titleName}
      </span>
      <Slot
        name={`btn_challenge${bean.rank}`}
        size={160}
        picture={AssetConst.getHeroUrl(bean.icon)}
        caption={bean.name}
        selected={isMine(bean)}
        onClick={() => openDialog(DialogConst.MilitaryChallengeDialog, { bean })}
      />
    </Row>
  );
}

/** The nation's military titles and their holders, the highest at the top. */
export class NationMilitaryView extends BaseView {
  private readonly list = new ListHandle();

  override init() {
    // Titles may arrive after opening or change through a challenge, and either can move the
    // player's row.
    this.follow(NetConst.Title_titleInfo_Reader, () => this.scrollToOwnRow());
    // A won challenge swaps titles, and a refused one may mean that the ranks shown are out of
    // date, so both lead to the same request.
    const look = () => request.title_titleInfo();
    this.follow(NetConst.Nation_attack_Reader, look);
    this.onRefusal([NetConst.Nation_attack_Reader], look);
  }

  override open() {
    // Covers titles that are already at hand; if they are not, the listener in init scrolls again
    // when they come.
    this.scrollToOwnRow();
  }

  override render() {
    return (
      <WindowWithRules title="武官" size="large" height={980} rules={RULES} onClose={() => this.onClose()}>
        <ScenicPlate scenery="scene/review" vivid grow padding={0}>
          <List
            name="list"
            bare
            items={currentRows()}
            handle={this.list}
            empty="暂无官职信息"
            render={(row) => (
              <Row grow justify="center" class={css.tier}>
                {row.map((bean) => (
                  <Officer key={bean.rank} bean={bean} />
                ))}
              </Row>
            )}
          />
        </ScenicPlate>
      </WindowWithRules>
    );
  }

  private scrollToOwnRow() {
    // Gives -1 both when there are no titles and when the player holds none. With nine ranks, a
    // player of rank 6 gets row 2, and one without a title is taken to the bottom, where the climb
    // begins.
    const own = currentRows()?.findIndex((row) => row.some(isMine)) ?? -1;
    if (own >= 0) this.list.scrollTo(own, 'center');
    else this.list.scrollToEnd();
  }
}
