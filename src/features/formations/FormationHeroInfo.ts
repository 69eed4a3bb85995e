import { FormationManager, type FormationSlotRef } from '@/game/formations/FormationManager';
import { isWithoutPost } from '@/game/heroes/availability';
import type { HeroClassSelectInfo } from '@/game/heroes/HeroClassSelectInfo';
import { FieldData } from '@/game/state/FieldData';
import type { HeroBean } from '@/protocol';
import { sortFromStart } from '@/rules/exchangeSort';
import { texts } from '@/rules/text';
import { openView, PanelConst } from '@/ui';

const t = texts('ui-hero');

/** One level outweighs any difference in quality. */
const LEVEL_WEIGHT = 100;

/** Has the choice list fill or empty one formation slot. */
export class FormationHeroInfo implements HeroClassSelectInfo {
  constructor(
    private readonly holderId: number | undefined,
    private readonly slot: FormationSlotRef,
  ) {}

  getHeroList(): HeroBean[] {
    const { heros, allHeros } = FieldData.instance;
    const holder = allHeros.filter(({ id }) => id === this.holderId);
    const candidates = heros.filter((hero) => hero.id !== this.holderId && isWithoutPost(hero));
    return [...holder, ...sortFromStart(candidates, ({ level, quality }) => -(level * LEVEL_WEIGHT + quality))];
  }

  IsHero({ id }: HeroBean): boolean {
    return FormationManager.instance.getHasById(id);
  }

  getB1(): string {
    return t('ui_hero_class_select.免职');
  }

  getB2(): string {
    return t('ui_hero_class_select.任命');
  }

  setHeroListSelected(hero: HeroBean) {
    if (this.IsHero(hero)) FormationManager.instance.dismiss(hero);
    else openView(PanelConst.HeroTroopView, { bean: hero, combean: this.slot });
  }
}
