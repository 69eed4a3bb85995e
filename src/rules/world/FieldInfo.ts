import { texts } from '@/rules/text';

const t = texts('language_field');

/** The kinds of bandit camp are named among the kinds of field, after this one. */
const CAMP_KIND_OFFSET = 18;

/** The wording about wild fields and the home city's bandit camps, by kind. */
export class FieldInfo {
  static readonly instance = new FieldInfo();

  getName(type: number): string {
    return t.maybe(`野地.${type}`) ?? '';
  }

  getCampName(kind: number): string {
    return this.getName(CAMP_KIND_OFFSET + kind);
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
