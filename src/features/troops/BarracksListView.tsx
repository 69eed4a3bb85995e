/*
 * Lists the troops of one barracks tier as cards and opens recruiting for the one tapped. `open`
 * keeps the building and picks the tier; the tabs share that tier as a signal, and the grid's
 * troops are derived from it at each render, so no second list has to be kept in step. A card
 * shows the number in camp or, while locked, what unlocks the troop.
 */
import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { GuideManager } from '@/game/guide/GuideManager';
import { AssetConst } from '@/platform/AssetConst';
import type { BuildingBean, TroopDataBean } from '@/protocol';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { BaseView, Column, Grid, guide, Label, openView, PanelConst, Picture, Row, Tabs, Window } from '@/ui';
import { isUnlocked, troopRules } from './recruitTerms';
import { TroopStand } from './TroopStand';

/**
 * `value` is the index into the tiers, while `name` counts from 1: the first tab is 0 and
 * `btn_troop_1`.
 */
const TIERS = ['一级兵', '二级兵'].map((label, value) => ({ label, value, name: `btn_troop_${value + 1}` }));

/** The troops that the barracks recruit, tier by tier. */
export class BarracksListView extends BaseView<{ building: BuildingBean }> {
  private readonly tier = signal(0);
  private building: BuildingBean | undefined;

  override open({ building }: { building: BuildingBean }) {
    this.building = building;
    const hinted = guide.hinting ? GuideManager.instance.gid : undefined;
    // Opens at the tier of the troop a hint points to. Without a hint, or with one not found,
    // `findIndex` gives -1, which the next line turns into the first tier.
    const tier = BarracksInfo.instance.getTiers().findIndex((ids) => ids.some((id) => id === hinted));
    this.tier.value = Math.max(tier, 0);
    // Comes after the tier is set, since `troops` reads it.
    this.report('rows', this.troops);
  }

  override render() {
    const tabs = (
      <>
        <Tabs name="tabs" grow options={TIERS} value={this.tier} />
        <Label tone="dim">点击板块可征募部队</Label>
      </>
    );
    return (
      <Window title="募兵所" size="large" tabs={tabs} onClose={() => this.onClose()}>
        <Grid
          name="list"
          label="兵种"
          bare
          columns={4}
          gap={16}
          items={this.troops}
          onSelect={(troop) => this.choose(troop)}
          render={renderTroop}
        />
      </Window>
    );
  }

  private get troops(): TroopDataBean[] {
    // A tier the rules lack gives an empty list.
    return troopRules(BarracksInfo.instance.getTiers()[this.tier.value] ?? []);
  }

  private choose(troopDataBean: TroopDataBean) {
    // Locked troops stay on show, so their taps are stopped here.
    if (!this.building || !isUnlocked(troopDataBean)) return;
    openView(PanelConst.RecruitView, { building: this.building, bean: { troopDataBean } });
  }
}

function renderTroop(troop: TroopDataBean) {
  const locked = !isUnlocked(troop);
  const caption = (
    <>
      <Row gap={12}>
        <Picture src={AssetConst.getTroopIdUrl2(troop.id)} size={76} grey={locked} />
        <Label size="huge" tone={locked ? 'dim' : 'gold'} title>
          {troop.name}
        </Label>
      </Row>
      <Row height={56}>
        {locked ? (
          <Label tone="red">{BarracksInfo.instance.getUnlockText(troop.id, troop.buildingLevel)}</Label>
        ) : (
          <>
            <Label tone="dim">在 营</Label>
            <Label size="large" tone="green" bold>
              {FieldManager.instance.getPlayerTroopById(troop.id)}
            </Label>
          </>
        )}
      </Row>
    </>
  );
  return (
    <Column grow height={670}>
      <TroopStand troopId={troop.id} locked={locked} caption={caption} />
    </Column>
  );
}
