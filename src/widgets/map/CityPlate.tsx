/*
 * Draws a nation's flag picture with its text on it, followed by the caller's content.
 */
import type { ComponentChildren } from 'preact';
import { AssetConst } from '@/platform/AssetConst';
import css from './CityPlate.module.css';

export interface CityPlateProps {
  nationId: number;
  /**
   * When undefined, the flag picture still shows, just without text.
   */
  nationFlag: string | undefined;
  children: ComponentChildren;
}

/** A name plate under a nation's flag. */
export function CityPlate({ nationId, nationFlag, children }: CityPlateProps) {
  return (
    <div class={css.city}>
      <b class={css.flag} style={{ backgroundImage: `url(${AssetConst.getCityFlagUrl(nationId)})` }}>
        {nationFlag}
      </b>
      {children}
    </div>
  );
}
