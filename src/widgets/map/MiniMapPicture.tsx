/*
 * Stacks the paper chart, the coloured territories, the flags and the player's pin in one square
 * box. One pass over the map yields both the territory pixels and the city list, from which flags
 * and pin are then placed.
 */
import { useMemo } from 'preact/hooks';
import { NationInfo } from '@/game/nations/NationInfo';
import { FieldData } from '@/game/state/FieldData';
import { MinMapData } from '@/game/world/MinMapData';
import { assets } from '@/platform/assets';
import { CityConstants, type CityNationBean } from '@/protocol';
import type { TinyMap } from '@/rules/world/TinyMap';
import css from './MiniMap.module.css';
import { Territories } from './Territories';

const isCapital = ({ cityId, nationId }: CityNationBean) => NationInfo.instance.getCapitalID(nationId) === cityId;

/** The land with the nations' territories, their flags on their capitals, and a pin on the player's city. */
export function MiniMapPicture({ map }: { map: TinyMap }) {
  const { size } = map;
  const table = MinMapData.instance.getCity();
  // The callback reads the manager, not `table`; `table` is a dependency so that a different city
  // table forces a new pass. Other renders reuse the pixels, and `Territories` doesn't repaint.
  const { allCitys, rgb } = useMemo(
    () => map.refreshRGB((x, y) => MinMapData.instance.getCityNactionBean(x, y)),
    [map, table],
  );

  const mycity = allCitys.find(({ cityId }) => cityId === FieldData.instance.curFiefDataBean?.fief?.cityId);
  // Only a first sieve: `isCapital` must hold as well before a flag is drawn. The pin needs
  // neither test.
  const flagged = allCitys.filter((city) => city.cityType === CityConstants.TYPE_CAPITAL || city === mycity);
  const placeOf = (city: CityNationBean) => {
    const { x, y } = map.centreOf(city);
    return { left: `${Math.trunc(x)}px`, top: `${Math.trunc(y)}px` };
  };
  return (
    <div class={css.picture} style={{ width: `${size}px`, height: `${size}px` }}>
      <img src={assets.url('map/chart')} alt="" decoding="async" draggable={false} />
      <Territories size={size} rgb={rgb} />
      {flagged.filter(isCapital).map((city) => (
        <b key={city.cityId} class={css.capital} style={placeOf(city)}>
          {NationInfo.instance.getFlag(city.nationId)}
        </b>
      ))}
      {mycity && <span class={css.mine} style={placeOf(mycity)} role="img" aria-label="我的城池" />}
    </div>
  );
}
