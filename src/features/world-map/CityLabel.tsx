/*
 * Draws what floats around one city on the world map: a plate with its name below the anchor, and
 * a row of hero portraits above it. The city's record supplies the content, while the tapped cell,
 * the player's legion and the current fief decide how it is marked.
 */
import { Player } from '@/game/player/Player';
import { FieldData } from '@/game/state/FieldData';
import { MapWindow } from '@/game/world/MapWindow';
import { AssetConst } from '@/platform/AssetConst';
import { type MapCityBean, present } from '@/protocol';
import { CityInfo } from '@/rules/world/CityInfo';
import { cellKey } from '@/rules/world/MapConst';
import { Label, Picture, Row, Tag } from '@/ui';
import { MapLabel } from '@/ui/map/MapLabel';
import { CityPlate } from '@/widgets/map/CityPlate';
import { pointOf } from './Filed';
import css from './labels.module.css';

const HERO_SLOTS = 3;
/** The label hangs under the gate. */
const DROP = 64;
/**
 * Game y grows upwards, so adding this raises the row of heroes, as subtracting `DROP` lowers the
 * plate.
 */
const HEROES_LIFT = 110;

/** A city's name under its nation's flag, with its legion and its heroes. */
export function CityLabel({ city }: { city: MapCityBean }) {
  const { x, y } = pointOf(city);
  const tapped = MapWindow.ClickCityNode.value;
  // Compared by key, since the tapped cell need not be the same object as the city. A selected
  // city shows its coordinates after its name, as in `name(12,34)`.
  const isSelected = tapped !== undefined && cellKey(tapped) === cellKey(city);
  const name = CityInfo.instance.getName(city.cityId);
  // The first three in the order of the record. With no heroes the whole row is left out.
  const heroes = present(city.heroList).slice(0, HERO_SLOTS);
  return (
    <>
      <MapLabel at={{ x, y: y - DROP }} side="below" bare>
        <CityPlate nationId={city.nationId} nationFlag={city.nationFlag}>
          <span class={isSelected ? css.selected : undefined}>
            {isSelected ? `${name}(${city.x},${city.y})` : name}
          </span>
          {city.cityId === FieldData.instance.curFiefDataBean?.fief?.cityId && <Tag tone="green">本城</Tag>}
        </CityPlate>
        {city.dukeLegionName && (
          <Label
            size="small"
            class={city.legionId === Player.instance.getBean()?.legionId ? css.ownLegion : css.otherLegion}
          >
            {city.dukeLegionName}
          </Label>
        )}
      </MapLabel>
      {heroes.length > 0 && (
        <MapLabel at={{ x, y: y + HEROES_LIFT }} side="above" bare>
          <Row gap={6}>
            {heroes.map(({ iconId, quality }, slot) => (
              <div key={slot} class={css.hero}>
                <Picture src={AssetConst.getHeroUrl(iconId)} size={64} round />
                <Picture src={AssetConst.getHeroCityBoxUrl(quality)} size={76} />
              </div>
            ))}
          </Row>
        </MapLabel>
      )}
    </>
  );
}
