import { signal } from '@preact/signals';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { MypBean, type PlayerTroop, present } from '@/protocol';
import { colored, markup, texts } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { ask, BaseView, Button, Column, CountPicker, Grid, Label, Picture, Plate, RichText, Row, Window } from '@/ui';
import { reachWith, soldiersFor } from './points';

const t = texts('ui_internal');

const ruleOf = ({ troopId }: PlayerTroop) => BarracksTypeManager.instance.getTroopData(troopId);
const populationOf = (troop: PlayerTroop) => ruleOf(troop)?.population ?? 0;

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
  private readonly point = signal(MypBean.create({}));
  private readonly troops = signal<readonly PlayerTroop[]>([]);
  private readonly chosen = signal<PlayerTroop | undefined>(undefined);
  private readonly population = signal(0);

  override open({ bean }: { bean: MypBean }) {
    this.point.value = bean;
    this.troops.value = present(FieldData.instance.curFiefDataBean?.playerTroops);
    this.chosen.value = undefined;
    this.population.value = bean.popCur;
  }

  override render() {
    const { popCur, popMax } = this.point.value;
    const chosen = this.chosen.value;
    const soldiers = this.soldiers;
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
          items={this.troops.value}
          selected={(troop) => troop === chosen}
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
            value={this.population}
            min={popCur}
            cap={this.reach}
            max={popMax}
          />
          <RichText
            name="population"
            width={260}
            align="center"
            text={markup`${colored('#18eb0e', this.population.value)}/${popMax}`}
          />
        </Plate>
      </Window>
    );
  }

  private get reach(): number {
    const troop = this.chosen.value;
    return troop ? reachWith(this.point.value, troop.count, populationOf(troop)) : this.point.value.popCur;
  }

  private get soldiers(): number {
    const troop = this.chosen.value;
    return troop ? soldiersFor(this.point.value, this.population.value, populationOf(troop)) : 0;
  }

  private choose(troop: PlayerTroop) {
    this.chosen.value = troop;
    this.population.value = this.reach;
  }

  private send() {
    const troop = this.chosen.value;
    if (!troop) return this.showMsg(t('未选择派遣人口'));
    this.confirm(t('派遣人口消耗提示'), () => {
      ask(request.hero_mypPopulation(this.point.value.type, troop.troopId, this.soldiers));
      this.onClose();
    });
  }
}
