/*
 * Subscribes to the pushes about single pieces of a fief and writes them into the shared
 * `FieldData`, handing `change` only the field that differs. A push without its payload is
 * dropped. Buildings and production queues are matched by `position` and swapped into a copy of
 * the list, so the old array stays as it was.
 */
import { mayAnnounce } from '@/game/mayAnnounce';
import { FieldData } from '@/game/state/FieldData';
import { gameNet, request } from '@/net';
import { SoundUntils } from '@/platform/SoundUntils';
import {
  type BuildingBean,
  BuildingConstants,
  type BuildingUpdate,
  NetConst,
  type ProduceInfoUpdate,
  present,
} from '@/protocol';
import { DialogConst, openDialog } from '@/ui';

const fiefs = FieldData.instance;

/** Applies the pushes that replace one piece of a fief: its card, a building, its troops, a production queue. */
export function followFiefPushes(owner: object) {
  gameNet.on(NetConst.BuildingUpdate, changeBuilding, owner);
  gameNet.on(NetConst.FiefInfoUpdate, ({ fief }) => fief && fiefs.change(fief.fiefId, { fief }), owner);
  // This push also calls its list `playerTroops`; without the renaming, the wounded would
  // overwrite the idle troops.
  gameNet.on(
    NetConst.InjureTroopsUpdate,
    ({ fiefId, playerTroops: injureTroops }) => injureTroops && fiefs.change(fiefId, { injureTroops }),
    owner,
  );
  gameNet.on(
    NetConst.PlayerTroopsUpdate,
    ({ fiefId, playerTroops }) => playerTroops && fiefs.change(fiefId, { playerTroops }),
    owner,
  );
  gameNet.on(NetConst.ProduceInfoUpdate, changeProduction, owner);
}

function changeBuilding({ fiefId, building }: BuildingUpdate) {
  const held = fiefs.getField(fiefId)?.buildings;
  if (!building || !held) return;
  const buildings = present(held);
  const index = buildings.findIndex(({ position }) => position === building.position);
  const before = buildings[index];
  // An unknown position gives index -1 and no `before`, so the building is not added.
  if (before) {
    fiefs.change(fiefId, { buildings: buildings.with(index, building) });
    if (building.status === BuildingConstants.NORMAL_BUILDING_STATUS) finishWork(before, building);
  }
  // Asked even if no building was held at that position.
  if (building.type === BuildingConstants.ACADEMY_BUILDING_TYPE) request.tech_alltechInfo();
}

function finishWork(before: BuildingBean, building: BuildingBean) {
  // Going from level 3 to 4 is announced, staying at 4 is not.
  if (building.level > before.level) {
    SoundUntils.playSound('building_complete');
    if (mayAnnounce()) openDialog(DialogConst.BuildSuccessDialog, building);
  }
}

function changeProduction({ fiefId, produceInfo }: ProduceInfoUpdate) {
  if (!produceInfo) return;
  const queues = present(fiefs.getField(fiefId)?.produceInfos);
  const index = queues.findIndex(({ position }) => position === produceInfo.position);
  // Unlike a building, a queue at a new position is appended; `with(-1)` would replace the last
  // one.
  fiefs.change(fiefId, { produceInfos: index < 0 ? [...queues, produceInfo] : queues.with(index, produceInfo) });
}
