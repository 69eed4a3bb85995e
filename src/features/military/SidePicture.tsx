/*
 * Picks the large picture for a side of a battle: a lord's figure, or the place under attack.
 * TargetPicture tries a field first, then a city, and takes what remains as a fief. All the
 * pictures share one frame, so the sides stay equal in size.
 */
import { MinMapData } from '@/game/world/MinMapData';
import { AssetConst } from '@/platform/AssetConst';
import { type BattleTargetBean, BuildingConstants, type MarchHeroesBean, type PlayerInfoBean } from '@/protocol';
import { Picture } from '@/ui';
import { lordFigureUrl } from '@/widgets/LordPortrait';

const FRAME = { width: 290, height: 370 };
/** By the city's type: the lesser ones fill less of their pictures. */
const CASTLE_ZOOM: Readonly<Record<number, number>> = { 2: 1.1, 3: 1.3, 4: 1.45, 5: 1.6, 6: 1.7 };

/**
 * An unknown lord is drawn with icon 1.
 */
export function LordPicture({ lord }: { lord: PlayerInfoBean | undefined }) {
  const src = lordFigureUrl(lord?.iconId ?? 1);
  return <Picture {...FRAME} src={src} fit="contain" />;
}

interface TargetPictureProps {
  target: BattleTargetBean | undefined;
  defenders: readonly MarchHeroesBean[];
}

/** The place that is attacked; for a fief, its owner if he is among the defenders. */
export function TargetPicture({ target, defenders }: TargetPictureProps) {
  // The field may stand on the target itself or inside its resource point; the latter is used when
  // the former is undefined.
  const { fief, city, cityField, field = target?.resourcePoint?.field } = target ?? {};
  if (field) return <Picture {...FRAME} src={AssetConst.getFiledUrl(field.type)} fit="contain" />;
  // A city's type is looked up by its id, while a city field brings its own.
  const cityType = city ? MinMapData.instance.getCityType(city.id) : cityField?.cityType;
  if (cityType !== undefined) {
    // Type 4 is enlarged to 1.45; a type outside the table keeps its size.
    const style = { scale: `${CASTLE_ZOOM[cityType] ?? 1}` };
    return <Picture {...FRAME} src={AssetConst.getCityUrl(cityType)} fit="contain" style={style} />;
  }
  // The owner is found by name among the defenders. If he is not there, his hall is drawn instead.
  const owner = defenders.find(({ playerInfo }) => playerInfo?.playerName === fief?.ownerName)?.playerInfo;
  return owner ? (
    <LordPicture lord={owner} />
  ) : (
    <Picture {...FRAME} src={AssetConst.getBuildUrl(BuildingConstants.HALL_BUILDING_TYPE)} fit="contain" />
  );
}
