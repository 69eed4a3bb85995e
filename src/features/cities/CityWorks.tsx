/*
 * Shows a city's three works as labelled bars, driven by one table that says which fields hold the
 * value and the maximum. The plain view reads the city alone, while the donation view also takes
 * an option and passes what it would add to the bar. Both read the same table, so a row changed
 * there changes both.
 */
import type { CityDonateBean, MapCityBean } from '@/protocol';
import { texts } from '@/rules/text';
import { Column, Glyph, Label, ProgressBar, RichText, Row, Spacer } from '@/ui';

const t = texts('ui-city');

/**
 * `value` is read from the city and from the donation option alike, so it must name a field found
 * in both.
 */
const WORKS = [
  { label: '繁荣', icon: 'lantern', tone: 'gold', value: 'boomExp', max: 'boomMaxExp', gain: 'city_donate.繁荣度' },
  { label: '城防', icon: 'wall', tone: 'blue', value: 'wall', max: 'maxWall', gain: 'city_donate.城防' },
  { label: '军资', icon: 'food', tone: 'green', value: 'road', max: 'maxRoad', gain: 'city_donate.军资' },
] as const;

/** The bars of a city's prosperity, walls and supplies. */
export function CityWorks({ city }: { city: MapCityBean }) {
  return WORKS.map(({ label, icon, tone, value, max }) => (
    <Row key={label} gap={10}>
      <Glyph icon={icon} size={36} tone="gold" />
      <Label tone="dim">{label}</Label>
      <ProgressBar
        grow
        label={label}
        tone={tone}
        value={city[value]}
        max={city[max]}
        caption={value === 'boomExp' ? (city.boomName ?? '') : true}
      />
    </Row>
  ));
}

/** The same bars, with what a donation would add to each. */
export function DonationGains({ city, option }: { city: MapCityBean; option: CityDonateBean | undefined }) {
  // Without an option, the plain label replaces the gain text and the bar gets no gain.
  return WORKS.map(({ label, icon, tone, value, max, gain }) => (
    <Column key={label} gap={6}>
      <Row gap={10}>
        <Glyph icon={icon} size={36} tone="gold" />
        {option ? <RichText text={t.rich(gain, { ...option, boom: option.boomExp })} /> : <Label>{label}</Label>}
        <Spacer />
        <Label>{city[value]}</Label>
      </Row>
      <ProgressBar label={label} tone={tone} height={26} value={city[value]} max={city[max]} gain={option?.[value]} />
    </Column>
  ));
}
