/*
 * Draws one row for each siege that `defendedCities` returns, naming the scale and the name of the
 * city, and enters the siege by its `cityId` on a tap. MainView mounts it only away from the home
 * city.
 */
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { Glyph, List, RichText } from '@/ui';
import css from './hud.module.css';
import { defendedCities } from './marchItems';

const t = texts('ui_main');

/** The sieges in which the player has troops; each leads straight to its map. */
export function DefendedCities() {
  const cities = defendedCities();
  // Without sieges the whole list is left out, label and all.
  if (cities.length === 0) return null;
  return (
    <List
      name="right_list"
      label="战役"
      class={css.sieges}
      items={cities}
      onSelect={({ cityId }) => SiegeBattleManager.instance.enter(cityId)}
      render={({ cityType, cityName }) => (
        <>
          <Glyph icon="battle" size={52} tone="red" />
          <RichText
            tone="gold"
            text={t.rich('right_list_txt', { type: CityInfo.instance.getScaleName(cityType), name: cityName })}
          />
        </>
      )}
    />
  );
}
