import { signal } from '@preact/signals';
import { NationManager } from '@/game/nations/NationManager';
import { AwardManager } from '@/game/rewards/AwardManager';
import { showRewards } from '@/game/rewards/showRewards';
import { eventType, NetConst, type TitleBean, type TitleInfoResponse } from '@/protocol';
import { BaseView, Column, Empty, Glyph, ignoreRefusal, Label, List, ListHandle, Plate, Row, Spacer, Tag } from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { lordFace, OfficeHolder } from './OfficeHolder';
import { ladderOf, type Post, postsOf } from './offices';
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
  private readonly selected = signal(0);
  /** The replies to a promotion and to a salary need not repeat the titles and the posts. */
  private readonly ladder = signal<readonly TitleBean[]>([]);
  private readonly posts = signal<readonly Post[]>([]);
  private readonly list = new ListHandle();

  override init() {
    // The manager tells of a refusal.
    this.onSuccess(
      NetConst.Title_titleInfo_Reader,
      (reply) => {
        this.posts.value = postsOf(reply);
      },
      ignoreRefusal,
    );
    this.onSuccess(NetConst.Title_getSalary_Reader, (reply) => showRewards(AwardManager.getAwardOfTitleInfo(reply)));
    this.on(eventType.goGetIitem, () => this.onClose());
  }

  override open() {
    const titles = NationManager.instance.getTitleInfoResponse();
    this.ladder.value = ladderOf(titles);
    this.posts.value = titles ? postsOf(titles) : [];
    const row = this.ladder.value.findIndex(({ titleId }) => titleId === titles?.currTitle?.titleId);
    if (row >= 0) this.selected.value = row;
    this.list.scrollTo(this.selected.value, 'center');
  }

  override render() {
    const titles = NationManager.instance.getTitleInfoResponse();
    return (
      <WindowWithRules title="文官" size="large" height={980} rules={RULES} onClose={() => this.onClose()}>
        {titles ? this.renderOffices(titles) : <Empty>暂无官职信息</Empty>}
      </WindowWithRules>
    );
  }

  private renderOffices(titles: TitleInfoResponse) {
    const ladder = this.ladder.value;
    const title = ladder[this.selected.value];
    const { currTitle } = titles;
    return (
      <>
        <ScenicPlate scenery="scene/court" row justify="evenly">
          {this.posts.value.map(({ label, holder, icon }, index) => (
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
              selected={this.selected.value}
              onSelect={(_, row) => {
                this.selected.value = row;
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
}
