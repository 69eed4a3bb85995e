import { texts } from '@/rules/text';

const t = texts('language_field');

/** The wording about wild fields, by kind. The home city's bandit camps are the kinds 19 to 21. */
export class FieldInfo {
  static readonly instance = new FieldInfo();

  getName(type: number): string {
    return t.maybe(`野地.${type}`) ?? '';
  }

  getFieldDes(type: number): string {
    return t.maybe(`野地.${type}.说明`) ?? '';
  }

  getFieldOutput(type: number): string {
    return t.maybe(`野地产出类型.${type}`) ?? '';
  }

  getProduce(type: number): string {
    return t.maybe(`野地产出.${type}`) ?? '';
  }

  getStatusName(status: number): string {
    return t.maybe(`封地状态.${status}`) ?? '';
  }
}
