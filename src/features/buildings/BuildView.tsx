/*
 * Offers the types of building that can be put on an empty plot, each with its count, its limit
 * and its price, and sends the order for the one picked. open keeps the plot's position, which
 * build later sends along with the type. Room and price come from the same two helpers for the
 * offer and for the order, so what is shown and what is checked follow one rule.
 */
import { requireResources } from '@/game/items/costs';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import type { BuildingBean } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { BuildingTypeManager } from '@/rules/buildings/BuildingTypeManager';
import { texts } from '@/rules/text';
import { askQuietly, BaseView, Column, Grid, Label, RichText, Row, Spacer, Tag, Window } from '@/ui';
import { Costs } from '@/widgets/items/CostLine';
import { Showcase } from '@/widgets/Showcase';
import css from './buildings.module.css';
import { refuseWork } from './refuseWork';
import { upgradePlan } from './upgradePlan';

const t = texts('ui-building');
const fiefs = FieldData.instance;

/**
 * A new building is priced as an upgrade from level 0.
 */
const costOf = (type: number) => upgradePlan({ type, level: 0 }).cost;
const hasRoomFor = (type: number) => fiefs.getBuildingNum(type) < fiefs.getBuildMax(type);

/**
 * With 2 built of 3 allowed the count is green; with 3 of 3 it turns red, the picture goes grey
 * and the stamp appears. The offer can still be selected, so build has to check the room again.
 */
function Offer({ type }: { type: number }) {
  const hasRoom = hasRoomFor(type);
  const count = {
    num: fiefs.getBuildingNum(type),
    max: fiefs.getBuildMax(type),
    color: hasRoom ? '#18eb0e' : '#eb0e0e',
  };
  return (
    <>
      <Showcase
        scenery="scene/plot_wide"
        subject={AssetConst.getBuildUrl(type)}
        zoom={1.25}
        grey={!hasRoom}
        width={290}
        height={208}
      >
        {!hasRoom && (
          <Tag name="no" tone="red" class={css.stamp}>
            数量上限
          </Tag>
        )}
      </Showcase>
      <Column grow gap={8}>
        <Row>
          <Label title size="huge" tone="gold">
            {BuildingInfo.instance.getName(type)}
          </Label>
          <Spacer />
          <RichText text={t.rich('建筑数量', count)} />
        </Row>
        <Label size="small" tone="dim">
          {BuildingInfo.instance.getDescription(type)}
        </Label>
        <Costs cost={costOf(type)} />
      </Column>
    </>
  );
}

export class BuildView extends BaseView<{ bean: BuildingBean }> {
  private readonly types = BuildingTypeManager.instance.getBuildTypes();
  /**
   * Not a signal, because render does not read it.
   */
  private position = 0;

  override open({ bean }: { bean: BuildingBean }) {
    this.position = bean.position;
    this.report('rows', this.types);
  }

  override render() {
    return (
      <Window title="建造" size="full" width={1700} height={880} onClose={() => this.onClose()}>
        <Grid
          name="list"
          label="建筑"
          columns={2}
          items={this.types}
          onSelect={(type) => this.build(type)}
          render={(type) => <Offer type={type} />}
        />
      </Window>
    );
  }

  private build(type: number) {
    // Room is checked first, so a type at its limit never gets as far as requireResources. If
    // either check fails, the view stays open for another choice.
    if (!hasRoomFor(type) || !requireResources(costOf(type))) return;
    askQuietly(request.building_newBuilding(fiefs.lastId.value, this.position, type), undefined, refuseWork);
    // Closes as soon as the order is sent, without waiting for the answer.
    this.onClose();
  }
}
