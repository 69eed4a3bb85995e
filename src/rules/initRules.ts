import { BuildingTypeManager } from './buildings/BuildingTypeManager';
import { EquipTypeManager } from './equipment/EquipTypeManager';
import { ItemTypeManager } from './items/ItemTypeManager';
import { TechTypeManager } from './tech/TechTypeManager';
import { BarracksTypeManager } from './troops/BarracksTypeManager';
import { BarrakcsManager } from './troops/BarrakcsManager';

/** Builds every rule lookup. The text, property and JSON tables must have been loaded. */
export function initRules(): void {
  ItemTypeManager.instance.init();
  EquipTypeManager.instance.init();
  BuildingTypeManager.instance.init();
  TechTypeManager.instance.init();
  BarracksTypeManager.instance.init();
  BarrakcsManager.instance.init();
}
