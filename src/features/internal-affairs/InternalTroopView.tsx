/*
 * Lets the player pick a troop of the current fief and a target population for a resource point,
 * then sends the soldiers that this takes. The signals hold just the opened point, the chosen
 * troop's id and the wanted population. Everything else is derived by plan on each read, so the
 * drawing and the request follow the latest point and troops. open() resets the choice, choose()
 * raises the wish to the most that the troop can give, and send() asks for confirmation first.
 */
import { signal } from '@preact/signals';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { MypBean, type PlayerTroop, present } from '@/protocol';
import { clamp } from '@/rules/numbers';
import { colored, markup, texts } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { ask, BaseView, Button, Column, CountPicker, Grid, Label, Picture, Plate, RichText, Row, Window } from '@/ui';
import { latest, reachWith, soldiersFor } from './points';

const t = texts('ui_internal');

const ruleOf = ({ troopId }: PlayerTroop) => BarracksTypeManager.instance.getTroopData(troopId);
/**
 * A troop without a rule counts for 0, and soldiersFor then answers 0 instead of dividing by it.
 */
const populationOf = (troop: PlayerTroop) => ruleOf(troop)?.population ?? 0;

/**
 * The count is what would stay behind: 300 soldiers with 80 sent shows 220.
 */
function TroopCard({ troop, sent }: { troop: PlayerTroop; sent: number }) {
  return (
    <Column grow gap={4} align="center">
      <Picture src={AssetConst.getTroopIdHalfUrl(troop.troopId)} size={170} />
      <Row gap={10}>
        <Picture src={AssetConst.getHeroTypeUrl(ruleOf(troop)?.type)} size={40} />
        <Label tone="gold">{BarracksInfo.instance.getTroopName(troop.troopId)}</Label>
        <Label>{troop.count - sent}</Label>
      </Row>
    </Column>
  );
}

/** Settles idle soldiers at a resource point, which uses them up. */
export class InternalTroopView extends BaseView<{ bean: MypBean }> {
  private readonly opened = signal(MypBean.create({}));
  private readonly troopId = signal<number | undefined>(undefined);
  private readonly wanted = signal(0);

  override open({ bean }: { bean: MypBean }) {
    this.opened.value = bean;
    this.troopId.value = undefined;
    // Starting from popCur means that the plan sends nobody until more is wanted.
    this.wanted.value = bean.popCur;
  }

  override render() {
    const { point, reach, population, soldiers } = this.plan;
    const footer = (
      <Button name="btn_sure" onClick={() => this.send()}>
        确 定
      </Button>
    );
    return (
      <Window title="配置人口" size="large" footer={footer} onClose={() => this.onClose()}>
        <Grid
          name="list"
          label="空闲士兵"
          columns={4}
          items={this.troops}
          selected={({ troopId }) => troopId === this.troopId.value}
          onSelect={(troop) => this.choose(troop)}
          empty="城中没有空闲的士兵"
          render={(troop, _, selected) => <TroopCard troop={troop} sent={selected ? soldiers : 0} />}
        />
        <Plate row gap={32} padding={24} align="center">
          <Label tone="dim">当前人口</Label>
          <CountPicker
            grow
            hideNumber
            label="人口"
            value={population}
            min={point.popCur}
            cap={reach}
            max={point.popMax}
            onChange={(wanted) => (this.wanted.value = wanted)}
          />
          <RichText
            name="population"
            width={260}
            align="center"
            text={markup`${colored('#18eb0e', population)}/${point.popMax}`}
          />
        </Plate>
      </Window>
    );
  }

  private get troops(): PlayerTroop[] {
    return present(FieldData.instance.curFiefDataBean?.playerTroops);
  }

  /** The choice, cut down to what the point and the fief allow by now. */
  private get plan() {
    // With popCur 20, popMax 100 and 300 soldiers worth 3 each, reach is 920 cut to 100. A wish
    // for 50 then takes ceil(30 / 3) = 10 soldiers.
    const point = latest(this.opened.value);
    const troop = this.troops.find(({ troopId }) => troopId === this.troopId.value);
    const perSoldier = troop ? populationOf(troop) : 0;
    const reach = reachWith(point, troop?.count ?? 0, perSoldier);
    // The wish itself stays untouched. If popCur has risen past it, the population follows popCur
    // and no soldiers are needed.
    const population = clamp(this.wanted.value, point.popCur, reach);
    return { point, troop, reach, population, soldiers: soldiersFor(point, population, perSoldier) };
  }

  private choose({ troopId }: PlayerTroop) {
    this.troopId.value = troopId;
    // The troop must be set first, because plan reads it to work out the reach.
    this.wanted.value = this.plan.reach;
  }

  private send() {
    const { point, troop } = this.plan;
    if (!troop) return this.showMsg(t('未选择派遣人口'));
    this.confirm(t('派遣人口消耗提示'), () => {
      // The plan is read again here, since the point may have filled up while the question was
      // open.
      ask(request.hero_mypPopulation(point.type, troop.troopId, this.plan.soldiers));
      this.onClose();
    });
  }
}
