/*
 * Shows who holds the four posts, the ladder of civil titles and the details of one rung. The data
 * live in `NationManager`; the view itself keeps the chosen title's id and a handle for scrolling
 * the list. Opening asks the server for fresh titles and brings the player's own rung into sight,
 * at once if titles are already known, otherwise when they arrive.
 */
import { signal } from '@preact/signals';
import { NationManager } from '@/game/nations/NationManager';
import { request } from '@/net';
import { NetConst, type TitleBean, type TitleInfoResponse } from '@/protocol';
import { BaseView, Column, Glyph, Label, List, ListHandle, Plate, Row, Spacer, Tag } from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { lordFace, OfficeHolder } from './OfficeHolder';
import { ladderOf, postsOf } from './offices';
import { Salary, TitleDetails } from './TitleDetails';
import { WindowWithRules } from './WindowWithRules';

const RULES = [
  '声望与战功达到要求即可升官，官职越高，每日俸禄越丰厚。',
  '本国声望排行第一名出任丞相。',
  '本国声望排行第二名出任太师。',
  '本国声望排行第三名出任太傅。',
  '本国声望排行第四名出任司徒。',
  '丞相、太师、太傅、司徒每72小时重新轮选一次。',
];

/**
 * Rungs are judged by comparing ids, so a higher title must have a higher id. With a `currentId`
 * of 3, title 2 reads as held before, 3 as current and 4 as locked. A player without a title comes
 * in as 0, which leaves ids from 1 upwards locked.
 */
function Rung({ title, currentId }: { title: TitleBean; currentId: number }) {
  const isReached = title.titleId <= currentId;
  const isCurrent = title.titleId === currentId;
  return (
    <>
      <Glyph icon={isReached ? 'seal' : 'lock'} size={44} tone={isReached ? 'gold' : 'dim'} />
      <Label grow tone={isCurrent ? 'gold' : 'plain'} bold={isCurrent}>
        {title.name}
      </Label>
      {isCurrent ? <Tag tone="green">当 前</Tag> : <Label tone="dim">{isReached ? '已历任' : '未达成'}</Label>}
    </>
  );
}

/** The four elected posts, and the ladder of civil titles with their salaries. */
export class NationCivilView extends BaseView {
  /** A title's id. Until the player chooses, it is his own. */
  private readonly chosen = signal<number | undefined>(undefined);
  /**
   * Given to the `List` in `renderOffices`, so that `scrollToOwnTitle` can move it from outside
   * the render.
   */
  private readonly list = new ListHandle();

  override init() {
    // A refused promotion or salary suggests that the titles shown here are out of date, so they
    // are asked for again.
    this.onRefusal([NetConst.Title_upgrade_Reader, NetConst.Title_getSalary_Reader], () => request.title_titleInfo());
  }

  /** The overview, with which the titles were last told, may have been open since yesterday. */
  override open() {
    request.title_titleInfo();
    // Titles from an earlier answer are enough to find the rung, so the scroll needn't wait for
    // the request just sent. Without them there is no ladder yet, and the scroll is tied to the
    // arrival of the reply.
    if (NationManager.instance.getTitleInfoResponse()) this.scrollToOwnTitle();
    else this.follow(NetConst.Title_titleInfo_Reader, () => this.scrollToOwnTitle());
  }

  override render() {
    // Until titles are known the window appears with its rules and an empty body.
    const titles = NationManager.instance.getTitleInfoResponse();
    return (
      <WindowWithRules title="文官" size="large" height={980} rules={RULES} onClose={() => this.onClose()}>
        {titles && this.renderOffices(titles)}
      </WindowWithRules>
    );
  }

  private renderOffices(titles: TitleInfoResponse) {
    const { currTitle } = titles;
    const ladder = ladderOf(titles);
    // The player's tap comes first, then his current title. If neither matches a rung, the first
    // one is shown; an empty ladder leaves `title` undefined and the details out.
    const chosen = this.chosen.value ?? currTitle?.titleId;
    const title = ladder.find(({ titleId }) => titleId === chosen) ?? ladder[0];
    return (
      <>
        <ScenicPlate scenery="scene/court" row justify="evenly">
          {postsOf(titles).map(({ label, holder, icon }, index) => (
            <OfficeHolder
              key={label}
              name={`sp_${index}`}
              office={label}
              holder={holder}
              picture={lordFace(icon)}
              size={140}
            />
          ))}
        </ScenicPlate>
        <Row grow gap={24}>
          <Column width={560}>
            <List
              name="list"
              items={ladder}
              handle={this.list}
              selected={(rung) => rung === title}
              onSelect={({ titleId }) => {
                // Keeps the id and not the object, so the choice survives a new answer that brings
                // new title objects. The `selected` test can compare objects because `title` is
                // taken from the same `ladder`.
                this.chosen.value = titleId;
              }}
              render={(rung) => <Rung title={rung} currentId={currTitle?.titleId ?? 0} />}
            />
          </Column>
          <Column grow>
            {currTitle && (
              <Plate row align="center">
                <Label name="txt_curr_title" title size="large" tone="gold">
                  {currTitle.name}
                </Label>
                <Spacer />
                <Label tone="dim">每日俸禄</Label>
                <Salary title={currTitle} />
              </Plate>
            )}
            {title && <TitleDetails title={title} titles={titles} ladder={ladder} />}
          </Column>
        </Row>
      </>
    );
  }

  private scrollToOwnTitle() {
    const titles = NationManager.instance.getTitleInfoResponse();
    // The index counts in the order of `ladderOf`, the same order in which the list gets its
    // items; sorting or filtering one alone would scroll to the wrong rung.
    const own = ladderOf(titles).findIndex(({ titleId }) => titleId === titles?.currTitle?.titleId);
    this.list.scrollTo(own, 'center');
  }
}
