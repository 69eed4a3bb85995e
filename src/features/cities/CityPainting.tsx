import type { ComponentChildren } from 'preact';
import { AssetConst } from '@/platform/AssetConst';
import type { MapCityBean } from '@/protocol';
import { type BoxProps, box } from '@/ui';
import css from './cities.module.css';

/** A view of the city in its countryside, behind the children. */
export function CityPainting(props: BoxProps & { city: MapCityBean; children?: ComponentChildren }) {
  return (
    <div {...box(props, css.painting)}>
      <img class={css.canvas} src={AssetConst.getCitySceneUrl(props.city.cityType)} alt="" />
      {props.children}
    </div>
  );
}
