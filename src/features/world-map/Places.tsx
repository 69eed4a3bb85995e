import { MapResourceDrop } from '@/game/world/MapResourceDrop';
import { MapWindow } from '@/game/world/MapWindow';
import { CityInfo } from '@/rules/world/CityInfo';
import { FieldInfo } from '@/rules/world/FieldInfo';
import { type Cell, cellIndex, cellKey } from '@/rules/world/MapConst';
import { MapLabel } from '@/ui/map/MapLabel';
import { MapSpot } from '@/ui/map/MapSpot';
import { CityLabel } from './CityLabel';
import { type Filed, hasRoom, isObject, pointOf, tapSizeOf } from './Filed';
import css from './labels.module.css';
import type { Surroundings } from './Surroundings';

const CAPTION_DROP = 44;

function under(cell: Cell) {
  const { x, y } = pointOf(cell);
  return { x, y: y - CAPTION_DROP };
}

/** A city's anchor has its id for a row, a field's the index of its cell. */
export function anchorOfFiled(filed: Filed): { name: string; row: number } {
  const city = MapWindow.cityBeans.value.get(cellKey(filed));
  return city ? { name: 'city', row: city.cityId } : { name: 'field', row: cellIndex(filed) };
}

/** Takes the cell as plain numbers, so that it is not rendered again while the camera passes over it. */
function Place({ onActivate, ...filed }: Filed & { onActivate: (filed: Filed) => void }) {
  const city = MapWindow.cityBeans.value.get(cellKey(filed));
  const field = MapWindow.filedBeans.value.get(cellKey(filed));
  if (!city && !(field && hasRoom(field))) return null;
  const name = city ? CityInfo.instance.getName(city.cityId) : FieldInfo.instance.getName(filed.type);
  const level = MapResourceDrop.instance.getFieldDrop(filed.type)?.level;
  return (
    <>
      <MapSpot
        {...anchorOfFiled(filed)}
        {...tapSizeOf(filed)}
        label={name}
        at={pointOf(filed)}
        onActivate={() => onActivate(filed)}
      />
      {city ? (
        <CityLabel city={city} />
      ) : (
        <MapLabel at={under(filed)} side="below" bare class={css.field}>
          {level === undefined ? name : `${name} ${level}级`}
        </MapLabel>
      )}
    </>
  );
}

/** The names and anchors of the cities and fields in view that the server has told of, and of the player's fief. */
export function Places({ around, onActivate }: { around: Surroundings; onActivate: (filed: Filed) => void }) {
  return (
    <>
      {around.fileds.filter(isObject).map((filed) => (
        <Place key={cellKey(filed)} {...filed} onActivate={onActivate} />
      ))}
      {around.fief && (
        <MapLabel at={under(around.fief)} side="below" class={css.fief}>
          {around.fief.fiefName}
        </MapLabel>
      )}
    </>
  );
}
