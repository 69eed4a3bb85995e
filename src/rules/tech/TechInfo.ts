import { type Markup, texts } from '@/rules/text';
import type { TechType } from './TechType';

const t = texts('tech');

export class TechInfo {
  static readonly instance = new TechInfo();

  getType(type: number): TechType {
    return {
      icon: `keji_icon/keji_icon${type}`,
      tinyIcon: `x_keji/x_keji${type}`,
      name: this.getName(type),
      des: this.getDescription(type),
      functionDes: this.getFunctionDes(type),
    };
  }

  getName(type: number): string {
    return t(`tech.${type}.name`);
  }

  /** The effect pattern, with its placeholder and bracket markup. */
  getDescription(type: number): string {
    return t(`tech.${type}.desc`);
  }

  /** The effect of a level whose rule has the given value, ready to show. */
  getEffect(type: number, funcValue: number): Markup {
    return t.rich(`tech.${type}.desc`, { level: funcValue });
  }

  getFunctionDes(type: number): string | undefined {
    return t.maybe(`tech.${type}.shortdesc`);
  }

  getFunctionDes2(type: number): string | undefined {
    return t.maybe(`tech.${type}.shortdesc2`);
  }

  /** A value with the type's unit; the bare pattern when no value is given. */
  getValue(type: number, value?: number): string {
    return t(`tech.${type}.value`, value === undefined ? {} : { value });
  }
}
