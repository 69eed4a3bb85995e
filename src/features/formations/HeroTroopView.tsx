/*
 * Lets the player pick a kind of troop and a count for one hero, and sends the pick when it is
 * confirmed. Only the hero, the raw wish and the slot are stored; the muster and the clamped
 * choice are worked out at each read, so no second copy can fall out of step. Taps in the grid and
 * changes in the count picker both write the wish. Confirming asks for the troops first, and only
 * then puts the hero in the slot that the view was opened with, if there was one.
 */
import { signal } from '@preact/signals';
import { FormationManager, type FormationSlotRef } from '@/game/formations/FormationManager';
import { followedHero } from '@/game/heroes/followedHero';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { type HeroBean, present } from '@/protocol';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import {
  ask,
  BaseView,
  Button,
  Column,
  CountPicker,
  closeView,
  Grid,
  guide,
  Label,
  PanelConst,
  Plate,
  Row,
  Window,
} from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { TroopCard } from './TroopCard';
import { chooseKind, clampChoice, type Muster, mostOf, type TroopChoice, troopEntries } from './troopChoice';

interface HeroTroopViewData {
  readonly bean: HeroBean;
  /** The slot that the hero takes once he has troops. */
  readonly combean?: FormationSlotRef;
}

/** Gives a hero his troops, and then his place. */
export class HeroTroopView extends BaseView<HeroTroopViewData> {
  private readonly hero = followedHero(this);
  /**
   * What the player last asked for, before any limit is applied. Read it through `choice`, because
   * the count here may be more than the fief or the hero allows.
   */
  private readonly wanted = signal<TroopChoice>({ troopId: 0, count: 0 });
  private slot: FormationSlotRef | undefined;

  /**
   * Built from the hero signal and the current fief at each read, so `open` must have set the hero
   * before this is used.
   */
  private get muster(): Muster {
    const hero = this.hero.value;
    return { hero, idle: present(FieldData.instance.curFiefDataBean?.playerTroops), limit: HeroUtil.getMaxTroop(hero) };
  }

  /**
   * With 300 idle troops, 5 already led and a limit of 200, a wish for 305 reads as 200 here.
   */
  private get choice(): TroopChoice {
    return clampChoice(this.muster, this.wanted.value);
  }

  override open({ bean, combean }: HeroTroopViewData) {
    this.hero.value = bean;
    this.slot = combean;
    // Starts from what the hero leads now, so confirming without a change asks for the same troops
    // again.
    this.wanted.value = { troopId: bean.troopId, count: bean.currTroop };
    // Comes last because both getters read the hero and the wish that are set above.
    this.report('rows', troopEntries(this.muster, this.choice));
  }

  override render() {
    const { muster, choice } = this;
    const hero = this.hero.value;
    const footer = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.onClose()}>
          取 消
        </Button>
        <Button name="btn_sure" onClick={() => this.assign()}>
          确 定
        </Button>
      </>
    );
    return (
      <Window title="配置兵种" size="full" width={1560} row onClose={() => this.onClose()} footer={footer}>
        <Plate glow width={400} align="center" justify="evenly">
          <HeroCard hero={hero} size={310} />
          <Column gap={4} align="center">
            <Label name="txt_troop" tone="gold" size="large" bold>
              {`【${BarracksInfo.instance.getTroopName(choice.troopId)}】`}
            </Label>
            <Label name="txt_num" size="huge" bold>
              <Label tone="green">{choice.count}</Label>/{muster.limit}
            </Label>
          </Column>
          <Label tone="dim">任命武将必须配置兵种</Label>
        </Plate>
        <Column grow>
          <Plate grow padding={12}>
            <Grid
              name="list"
              label="兵种"
              columns={4}
              items={troopEntries(muster, choice)}
              selected={({ troopId }) => troopId === choice.troopId}
              onSelect={({ troopId }) => (this.wanted.value = chooseKind(muster, choice, troopId))}
              empty="没有闲置的士兵，请先到兵营招募"
              render={(line) => <TroopCard line={line} jobTroop={hero.jobTroop} />}
            />
          </Plate>
          <Plate>
            <Row gap={28}>
              <Label tone="gold">带兵数量</Label>
              <CountPicker
                grow
                maxButton
                value={choice.count}
                max={muster.limit}
                cap={mostOf(muster, choice.troopId)}
                onChange={(count) => (this.wanted.value = { ...choice, count })}
              />
            </Row>
          </Plate>
        </Column>
      </Window>
    );
  }

  private assign() {
    if (guide.running) {
      closeView(PanelConst.FormationView);
      closeView(PanelConst.HeroClassSelectView);
    }
    // The clamped choice is sent, not the raw wish.
    const { troopId, count } = this.choice;
    const { fiefId, id } = this.hero.value;
    // A count of 0 sends no request at all. A hero who was opened for a slot then stays out of it,
    // and the player is told so.
    if (count > 0) {
      ask(request.hero_setTroop(fiefId, id, troopId, count));
      if (this.slot) this.appoint(this.slot, id);
    } else if (this.slot) this.showMsg('未配置兵力，武将没有上任');
    this.onClose();
  }

  /**
   * Whoever holds the slot is dismissed before the newcomer is placed, so the two never claim it
   * together. An empty slot goes straight to the placing.
   */
  private appoint(slot: FormationSlotRef, heroId: number) {
    const formations = FormationManager.instance;
    const holder = formations.getHeroAt(slot);
    if (holder) formations.dismiss(holder);
    formations.place(heroId, slot);
  }
}
