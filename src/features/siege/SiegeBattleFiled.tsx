/*
 * Gathers what CellPopup shows for one cell: title, walls, the marches standing there and the
 * order the player may give. It reads the siege's current state at each render and passes a chosen
 * order up unchanged.
 */
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import type { CityMapInfoBean } from '@/protocol';
import { type CellOrder, isCity, isDefended, isFriend, kindName, orderFor, wallsOf } from '@/rules/siege/cells';
import { marchesOn } from '@/rules/siege/marches';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { CityInfo } from '@/rules/world/CityInfo';
import { CellPopup } from '@/widgets/siege/CellPopup';

interface Props {
  cell: CityMapInfoBean;
  isBurning: boolean;
  onOrder(order: CellOrder): void;
}

/** The pop-up of a cell of the live siege. The city's own cell speaks for all its walls. */
export function SiegeBattleFiled({ cell, isBurning, onOrder }: Props) {
  const siege = SiegeBattleManager.instance;
  const viewer = siege.getViewer();
  // Set just for the city's cell, where the walls of all defended cells are added up. If the city
  // is not known yet, the pop-up falls back to the cell's kind and its own walls.
  const city = isCity(cell) ? siege.cityBean : undefined;
  return (
    <CellPopup
      at={SiegeConst.grid.pointOf(cell)}
      title={city ? CityInfo.instance.getName(city.cityId) : kindName(cell)}
      walls={city ? wallsOf(siege.getMapdata().filter(isDefended)) : cell.walls}
      marches={marchesOn(cell, siege.getAllMarchList())}
      isFriend={isFriend(cell, viewer)}
      order={orderFor(cell, viewer, isBurning)}
      onOrder={onOrder}
    />
  );
}
