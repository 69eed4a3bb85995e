import { useMemo } from 'preact/hooks';
import { NationInfo } from '@/game/nations/NationInfo';
import { FieldData } from '@/game/state/FieldData';
import { MinMapData } from '@/game/world/MinMapData';
import { assets } from '@/platform/assets';
import { CityConstants, type CityNationBean } from '@/protocol';
import type { TinyMap } from '@/rules/world/TinyMap';
import css from './MiniMap.module.css';
import { Territories } from './Territories';

const isCapital = ({ cityType, cityId, nationId }: CityNationBean) =>
  cityType === CityConstants.TYPE_CAPITAL && NationInfo.instance.getCapitalID(nationId) === cityId;

/** The land with the nations' territories, their flags on their capitals, and a pin on the player's city. */
export function MiniMapPicture({ map }: { map: TinyMap }) {
  const { size } = map;
  const table = MinMapData.instance.getCity();
  const { allCitys, territories } = useMemo(() => {
    const { allCitys, outlines } = map.refreshRGB((x, y) => MinMapData.instance.getCityNactionBean(x, y));
    return { allCitys, territories: <Territories outlines={outlines} /> };
  }, [map, table]);

  const mycity = allCitys.find(({ cityId }) => cityId === FieldData.instance.curFiefDataBean?.fief?.cityId);
  const placeOf = (city: CityNationBean) => {
    const { x, y } = map.centreOf(city);
    return { left: `${Math.trunc(x)}px`, top: `${Math.trunc(y)}px` };
  };
  return (
    <div class={css.picture} style={{ width: `${size}px`, height: `${size}px` }}>
      <img src={assets.url('map/chart')} alt="" draggable={false} />
      {territories}
      {allCitys.filter(isCapital).map((city) => (
        <b key={city.cityId} class={css.capital} style={placeOf(city)}>
          {NationInfo.instance.getFlag(city.nationId)}
        </b>
      ))}
      {mycity && <span class={css.mine} style={placeOf(mycity)} role="img" aria-label="我的城池" />}
    </div>
  );
}
