/*
 * Draws the current weather as an icon, preceded at home by the name of the fief's city.
 */
import { FieldData } from '@/game/state/FieldData';
import { WeatherManager } from '@/game/WeatherManager';
import { AssetConst } from '@/platform/AssetConst';
import { Label, Picture } from '@/ui';
import css from './hud.module.css';

/** The weather and, at home, the city in which the fief lies. */
export function FiefLine({ atHome }: { atHome: boolean }) {
  // While no fief data is loaded, the optional chaining leaves the city label empty instead of
  // failing; the weather does not depend on it.
  return (
    <div class={css.fief}>
      {atHome && (
        <Label name="txt_city" title tone="gold" truncate>
          {FieldData.instance.curFiefDataBean?.cityName}
        </Label>
      )}
      <Picture
        name="sp_weather"
        alt="天气"
        size={44}
        src={AssetConst.getWeatherUrl(WeatherManager.instance.getweather())}
      />
    </div>
  );
}
