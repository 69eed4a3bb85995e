/*
 * Switches between the fief and the world map. MainConst.mainType records which one is shown: each
 * function returns early if its map is up, otherwise it updates the record, closes one map, opens
 * the other and changes the music.
 */
import { FieldData } from '@/game/state/FieldData';
import { SoundUntils } from '@/platform/SoundUntils';
import { closeView, FixtureConst, MainConst, MainType, openView } from '@/ui';

/** Shows the world map over the player's fief, unless it is shown already. */
export function onOpenDiTu() {
  const fief = FieldData.instance.curFiefDataBean?.fief;
  if (MainConst.mainType === MainType.WORLD || !fief) return;
  MainConst.mainType = MainType.WORLD;
  closeView(FixtureConst.FiledMap);
  openView(FixtureConst.MainMap, { x: fief.x, y: fief.y });
  SoundUntils.playMusic('bigmap', true);
}

/**
 * Unlike the way out, this needs no fief, since the home map opens without coordinates.
 */
export function onCloseDiTu() {
  if (MainConst.mainType === MainType.HOME) return;
  MainConst.mainType = MainType.HOME;
  closeView(FixtureConst.MainMap);
  openView(FixtureConst.FiledMap);
  SoundUntils.playMusic('town', true);
}
