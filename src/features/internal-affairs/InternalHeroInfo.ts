/*
 * Feeds a hero picker for one resource point: whom to offer, what the two buttons say and what a
 * choice does. The point is looked up through latest() whenever it is needed, so its steward is
 * judged by the manager's list and not by the record from opening. Choosing the present steward
 * sends NOBODY and so removes him; choosing another sends that hero's id.
 */
import { InternalManager } from '@/game/campaign/InternalManager';
import { isWithoutPost } from '@/game/heroes/availability';
import type { HeroClassSelectInfo } from '@/game/heroes/HeroClassSelectInfo';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import type { HeroBean, MypBean } from '@/protocol';
import { sortFromStart } from '@/rules/exchangeSort';
import { texts } from '@/rules/text';
import { ask, openView, PanelConst } from '@/ui';
import { latest } from './points';

const t = texts('ui-hero');

const NOBODY = 0;

/** Has the hero picker appoint someone to a resource point. */
export class InternalHeroInfo implements HeroClassSelectInfo {
  constructor(private readonly opened: MypBean) {}

  private get point(): MypBean {
    return latest(this.opened);
  }

  getHeroList(): HeroBean[] {
    const { heros, allHeros } = FieldData.instance;
    // Whoever has charge of a point would leave it for another.
    const stewardIds = InternalManager.instance.list.map(({ lockHeroId }) => lockHeroId);
    const candidates = heros.filter((hero) => isWithoutPost(hero) && !stewardIds.includes(hero.id));
    const ablestFirst = sortFromStart(candidates, (hero) => -HeroUtil.getPolitics(hero));
    // The filter above drops the stewards of listed points, so the one in charge here is fetched
    // back from allHeros and put first.
    return [...allHeros.filter((hero) => this.IsHero(hero)), ...ablestFirst];
  }

  IsHero({ id }: HeroBean): boolean {
    return id === this.point.lockHeroId;
  }

  getB1(): string {
    return t('ui_hero_class_select.卸下');
  }

  getB2(): string {
    return t('ui_hero_class_select.任命');
  }

  setHeroListSelected(hero: HeroBean) {
    const appointing = !this.IsHero(hero);
    ask(request.hero_mypFightCommission(this.point.type, appointing ? hero.id : NOBODY));
    // Runs without waiting for the answer. A new steward at a point with popCur 0 leads on to
    // settling people; with popCur 5 the view stays shut.
    if (appointing && this.point.popCur <= 0) openView(PanelConst.InternalTroopView, { bean: this.point });
  }
}
