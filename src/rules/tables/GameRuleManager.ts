/*
 * Builds the rule lists on demand: each getter takes its rows from JsonLoad, hands them to a
 * reader and keeps the result. The equipment and mall readers also get icon lookups that call back
 * into the item and equipment getters, so building one list can build another on the way.
 */
import { readBuildingRules } from './BuildingRuleData';
import type { IconLookup } from './cells';
import { readEquipRules } from './EquipRuleData';
import { readExerRules } from './ExerRuleData';
import { readItemRules } from './ItemRuleData';
import { JsonLoad } from './JsonLoad';
import { readMallRules } from './MallitemRuleData';
import { readTechRules } from './TechRuleData';
import { readTroopRules } from './TroopRuleData';

function once<Rule>(build: (tables: JsonLoad) => Rule[]): () => readonly Rule[] {
  let rules: Rule[] | undefined;
  return () => {
    // JsonLoad must be filled before the first call: a list built from a missing table is empty,
    // not undefined, so it is kept and never rebuilt.
    rules ??= build(JsonLoad.instance);
    return rules;
  };
}

/** The rule tables as typed records. Each is built on its first request and shared for the rest of the run. */
export class GameRuleManager {
  static readonly instance = new GameRuleManager();

  /**
   * The getter is called only when an icon is looked up, by which time the fields below are set.
   * With two rows of the same id, findLast takes the later.
   */
  private readonly itemIcon: IconLookup = (id) => this.getItme().findLast((item) => item.itemId === id)?.icon;
  private readonly equipIcon: IconLookup = (id) => this.getEquip().findLast((equip) => equip.equipId === id)?.icon;

  readonly getBuilding = once((tables) => readBuildingRules(tables.getData('buildingdata')));
  readonly getTech = once((tables) => readTechRules(tables.getData('techdata')));
  readonly getTroop = once((tables) => readTroopRules(tables.getData('troopdata')));
  readonly getItme = once((tables) => readItemRules(tables.getData('itemdata'), tables.getData('shopitem')));
  readonly getEquip = once((tables) => readEquipRules(this.itemIcon, tables.getData('equipdata')));
  readonly getMall = once((tables) => readMallRules(this.itemIcon, this.equipIcon, tables.getData('mallitem')));
  readonly getExer = once((tables) => readExerRules(tables.getData('exers')));
}
