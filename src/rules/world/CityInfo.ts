import { texts } from '@/rules/text';

const names = texts('city');
const t = texts('language_city');

/** The names of cities and the wording about them. An unknown id or kind has no text. */
export class CityInfo {
  static readonly instance = new CityInfo();

  getName(cityId: number): string {
    return names.maybe(`city.${cityId}.name`) ?? '';
  }

  getScaleName(cityType: number): string {
    return t.maybe(`城市规模.${cityType}`) ?? '';
  }

  getProduct(effectType: number): string {
    return t.maybe(`城市生产类型.${effectType}`) ?? '';
  }

  getDonateType(type: number): string {
    return t.maybe(`城市捐献.${type}`) ?? '';
  }

  getDonateColor(type: number): string {
    return t.maybe(`城市捐献颜色.${type}`) ?? '';
  }
}
