/*
 * Pages through the exercise ladder, opens fights and hands out the chest at the end of a page.
 * Each page is fetched: open, the arrows and progress updates go through turnTo, and showPage puts
 * the reply in the stages signal that render draws. The page number is derived from those stages,
 * so it changes only when a reply arrives. Progress and the list of stages without a chest live in
 * PractiseManager, outside this view.
 */
import { signal } from '@preact/signals';
import { PractiseManager } from '@/game/campaign/PractiseManager';
import { ExerMission } from '@/game/missions/ExerMission';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { type ExerBean, NetConst, present } from '@/protocol';
import { ROAD_SCENE, STAGES_PER_PAGE, sceneryOf } from '@/rules/campaign/ladderRoad';
import { texts } from '@/rules/text';
import {
  ask,
  BaseView,
  Button,
  DialogConst,
  guide,
  IconButton,
  Label,
  openDialog,
  openView,
  PanelConst,
  Picture,
  Pressable,
  Row,
  Spacer,
  Window,
} from '@/ui';
import { classes } from '@/ui/kit/box';
import css from './campaign.module.css';
import { chestState, hasChestBefore, hasNextPage, pageOf, stageState, stageToShow } from './ladderPage';
import { StageStop } from './StageStop';

const t = texts('ui-battle');

/**
 * A function rather than a constant, so that each render and click asks the manager again.
 */
const progress = () => PractiseManager.instance.getPlayerBean();

/** The exercise ladder, five stages to a page. `gid` is the stage to show, or 0 for the current one. */
export class PractiseDefenceView extends BaseView<{ gid: number }> {
  private readonly stages = signal<readonly ExerBean[]>([]);
  /**
   * Kept from open until the reply comes, when showPage looks for this stage among those fetched.
   */
  private wantedId = 0;
  /** Whether progress beyond the page turns it. Fighting any stage but the page's last new one holds it still. */
  private followsProgress = true;

  override init() {
    this.on(NetConst.PlayerExerUpdate, () => {
      // hasNextPage requires the page's last stage to be beaten and the ladder to go on, so other
      // progress leaves the page alone.
      if (this.followsProgress && hasNextPage(this.stages.value, progress())) this.turnTo(this.page + 1);
    });
  }

  override open({ gid }: { gid: number }) {
    this.wantedId = stageToShow(gid, progress());
    this.turnTo(pageOf(this.wantedId));
  }

  override render() {
    const stages = this.stages.value;
    // Undefined until the first reply. The window then has its general title and no road, stages
    // or chest.
    const [first] = stages;
    const footer = (
      <Row grow align="center">
        <Label color="#6a97d0">剩余次数：</Label>
        <Label name="remain">{progress().remain}</Label>
        <Spacer />
        <Button name="btn_hero" kind="lacquer" icon="helmet" onClick={() => openView(PanelConst.HeroClassifyView)}>
          武将
        </Button>
        <Button name="btn_formation" kind="lacquer" icon="formation" onClick={() => openView(PanelConst.FormationView)}>
          编队
        </Button>
      </Row>
    );
    return (
      <Window
        title={(first && t.maybe(`battle_guan.${first.guan}`)) ?? '演武场'}
        size="full"
        footer={footer}
        onClose={() => this.onClose()}
      >
        <div class={css.scene} style={{ width: `${ROAD_SCENE.width}px`, height: `${ROAD_SCENE.height}px` }}>
          {first && <Picture path={`campaign/road_${sceneryOf(first.guan)}`} fit="fill" class={css.picture} />}
          {stages.slice(0, STAGES_PER_PAGE).map((stage, slot) => (
            <StageStop
              key={stage.exerId}
              stage={stage}
              slot={slot}
              state={stageState(stage, progress())}
              onClick={() => this.choose(stage, slot)}
            />
          ))}
          <IconButton
            name="btn_last"
            label="上一页"
            icon="left"
            size={88}
            class={css.previous}
            badge={hasChestBefore(this.page, PractiseManager.instance.withoutChest.value, progress())}
            disabled={this.page <= 1}
            onClick={() => this.turnTo(this.page - 1)}
          />
          <IconButton
            name="btn_next"
            label="下一页"
            icon="right"
            size={88}
            class={css.next}
            disabled={!hasNextPage(stages, progress())}
            onClick={() => this.turnTo(this.page + 1)}
          />
          {this.renderChest(stages[STAGES_PER_PAGE - 1])}
        </div>
      </Window>
    );
  }

  private renderChest(stage: ExerBean | undefined) {
    // Covers both a page with fewer than five stages and a last stage that drops nothing.
    if (!stage?.guandrop) return null;
    // A chest that is not ready is still drawn, but grey and disabled.
    const state = chestState(stage, progress());
    return (
      <Pressable
        name="btn_chest"
        class={classes(css.chest, state === 'ready' && css.ready)}
        disabled={state !== 'ready'}
        onClick={() => this.offerChest(stage)}
      >
        <Picture path="campaign/chest" size={140} grey={state !== 'ready'} />
        <span class={css.name}>宝箱</span>
      </Pressable>
    );
  }

  /** Taken from the stages shown, so that a refused turn leaves it as it was. */
  private get page(): number {
    return pageOf(this.stages.value[0]?.exerId ?? 0);
  }

  private turnTo(page: number) {
    // Stage ids count from 1 and both ends are included: page 3 gives last = 15 and asks for 11 to
    // 15.
    const last = page * STAGES_PER_PAGE;
    ask(request.exer_viewViewExerGuan(last - STAGES_PER_PAGE + 1, last), ({ exers }) => this.showPage(present(exers)));
  }

  private showPage(stages: ExerBean[]) {
    // The reply may come after the view has been closed, and must then change nothing.
    if (!this.shown) return;
    this.stages.value = stages;
    const last = stages[STAGES_PER_PAGE - 1];
    const { withoutChest } = PractiseManager.instance;
    // Remembers last stages without a chest, so that hasChestBefore does not point back to them.
    // The array is replaced, not pushed to, because a signal only notifies when its value is a new
    // one.
    if (last && !last.guandrop) withoutChest.value = [...withoutChest.value, last.exerId];
    this.report('rows', stages);
    // Gives -1 when the wanted stage is not on this page, as after turning with the arrows, and
    // then nothing is pointed at.
    const slot = stages.findIndex(({ exerId }) => exerId === this.wantedId);
    if (guide.hinting && slot >= 0) this.report('pointed', slot);
  }

  private choose(stage: ExerBean, slot: number) {
    const { maxExerId } = progress();
    // Stages beyond the next one to fight can be clicked but do not respond.
    if (stage.exerId > maxExerId) return;
    // With stage 10 next, picking 10 in the last slot lets the page turn once it is beaten.
    // Picking 8 again, or 7 while 7 is next, holds the page.
    this.followsProgress = stage.exerId === maxExerId && slot === STAGES_PER_PAGE - 1;
    const mission = new ExerMission(FieldData.instance.lastId.value, stage, present(stage.heroes));
    openView(PanelConst.EnemyInfoResListView, { mission });
  }

  private offerChest({ exerId, guandrop }: ExerBean) {
    const [items, equips] = [present(guandrop?.items), present(guandrop?.equips)];
    // Shown only when the server has answered the claim. GetItemDialog has closed by then, as it
    // does not wait for the reply.
    const showClaimed = () => openDialog(DialogConst.ItemShowDialog, { items, equips });
    const claim = () => ask(request.exer_finishExerId(exerId), showClaimed);
    openDialog(DialogConst.GetItemDialog, { item: items, equip: equips, fun: claim });
  }
}
