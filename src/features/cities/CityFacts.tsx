/*
 * Draws the panel of facts about a city from the MapCityBean it is given: holder, scale, fiefs,
 * works, revenue and bonuses. The component keeps no state and asks the server for nothing. Small
 * helpers choose the revenue picture and word the texts, while names, pictures and rates come from
 * the rule tables and the player's current fief.
 */
import { NationInfo } from '@/game/nations/NationInfo';
import { FieldData } from '@/game/state/FieldData';
import { CityUtil } from '@/game/world/CityUtil';
import { AssetConst } from '@/platform/AssetConst';
import { ItmeType, type MapCityBean, present } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { Column, Fact, Glyph, Heading, Label, Picture, Plate, Row, Slot } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { CityWorks } from './CityWorks';
import css from './cities.module.css';
import { getCastellanRevenue } from './cityRules';

const t = texts('ui-city');
const REVENUE_ICON = 108;

/**
 * Shows a single picture even if the city yields more: the first item, else the first piece of
 * equipment, else a vacant slot.
 */
function RevenueIcon({ city }: { city: MapCityBean }) {
  const [item, equip] = [present(city.items)[0], present(city.equips)[0]];
  if (item) return <ItemCell name="revenue" id={item.itemId ?? ''} type={ItmeType.item} size={REVENUE_ICON} />;
  if (equip) return <ItemCell name="revenue" id={equip.id ?? ''} type={ItmeType.equip} size={REVENUE_ICON} />;
  return <Slot vacant size={REVENUE_ICON} />;
}

function revenueText(city: MapCityBean): string {
  const { copper, food, tech } = getCastellanRevenue(city);
  const { getNum } = StringUtil;
  // The text takes its line break as a parameter, named 换行, beside the three amounts.
  return t('city_info.城主税收', { 换行: '\n', copper: getNum(copper), food: getNum(food), tech: getNum(tech) });
}

/**
 * The text is looked up by the type of the effect. A type without a text gives an empty label
 * instead of a raw key.
 */
function legionBonus({ legionEffectType, legionEffectVal }: MapCityBean): string {
  const key = `legion_add.${legionEffectType}`;
  // The value comes in hundredths: 250 is shown as 2.5.
  return t.maybe(key) === undefined ? '' : t(key, { value: legionEffectVal / 100 });
}

/** Who holds a city, what it yields and how it fares. */
export function CityFacts({ city }: { city: MapCityBean }) {
  // A maxFiefs of 0 is no limit to show, so 3 fiefs read "3", but "3/10" when the maximum is 10.
  // Likewise the king is named where the city has no duke.
  const { cityType, cityEffectType, nationId, cuffFiefs, maxFiefs } = city;
  return (
    <Plate class={css.panel} width={470} gap={10} justify="between">
      <Row>
        <Picture src={AssetConst.getNationIconUrl(nationId)} size={112} alt={NationInfo.instance.getName(nationId)} />
        <Column grow gap={2}>
          <Fact label="城主" tone="gold">
            {city.dukeName || city.king}
          </Fact>
          <Fact label="规模">{CityInfo.instance.getScaleName(cityType)}</Fact>
          <Fact label="封地">{maxFiefs === 0 ? cuffFiefs : `${cuffFiefs}/${maxFiefs}`}</Fact>
        </Column>
      </Row>
      <Label size="small" tone="dim" align="center">
        {t('city_info.封地位置', { name: FieldData.instance.curFiefDataBean?.cityName })}
      </Label>
      <CityWorks city={city} />
      <Heading>税收</Heading>
      <Row gap={24}>
        <RevenueIcon city={city} />
        <Label size="small">{revenueText(city)}</Label>
      </Row>
      <Heading>城池加成</Heading>
      <Row>
        <Picture src={AssetConst.getCityEffectUrl(cityEffectType)} size={56} />
        <Label tone="green">{`${CityInfo.instance.getProduct(cityEffectType)}+${CityUtil.getEffectValue(nationId, cityType)}%`}</Label>
      </Row>
      <Heading>军团成员</Heading>
      <Row>
        <Glyph icon="banner" size={56} tone="gold" />
        <Label tone="green">{legionBonus(city)}</Label>
      </Row>
    </Plate>
  );
}
