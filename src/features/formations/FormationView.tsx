import { FormationManager } from '@/game/formations/FormationManager';
import { isIdle } from '@/game/heroes/availability';
import { type HeroBean, NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Glyph, Label, openView, PanelConst, Row, Window } from '@/ui';
import { FormationHeroInfo } from './FormationHeroInfo';
import { FormationSlot, isOpen } from './FormationSlot';
import css from './formations.module.css';
import { FORMATIONS, slotRef } from './slots';

const t = texts('ui-hero');

const formations = FormationManager.instance;

/** The board of the three formations. */
export class FormationView extends BaseView {
  override init() {
    this.follow(NetConst.Hero_getDeCommInfo_Reader, () => this.report('drawn'));
  }

  override open() {
    formations.load();
  }

  override render() {
    return (
      <Window title="编队" size="full" justify="between" gap={8} onClose={() => this.onClose()}>
        {FORMATIONS.map(({ name, slots }) => (
          <Row key={name} gap={12} justify="between">
            <div class={css.standard}>
              <Glyph icon="formation" size={46} tone="gold" />
              <span class={css.upright}>{name}</span>
            </div>
            {slots.map((slot) => (
              <FormationSlot
                key={slot}
                slot={slot}
                hero={formations.getHeroAt(slotRef(slot))}
                onTap={() => this.choose(slot)}
                onDrop={(hero, target) => this.drop(hero, target)}
              />
            ))}
          </Row>
        ))}
        <Label tone="dim" size="small" align="center">
          点击位置任命武将；长按武将后拖动可调换位置，拖出编队则免职并交还兵力。
        </Label>
      </Window>
    );
  }

  private choose(slot: number) {
    const hero = formations.getHeroAt(slotRef(slot));
    if (!hero && !isOpen(slot)) return;
    if (hero && !isIdle(hero)) return this.showMsg(t('hero_formation.出征中'));
    openView(PanelConst.HeroClassSelectView, { heroinfo: new FormationHeroInfo(hero?.id, slotRef(slot)) });
  }

  private drop(hero: HeroBean, target: number | undefined) {
    const occupant = target === undefined ? undefined : formations.getHeroAt(slotRef(target));
    if (!isIdle(hero) || (occupant && !isIdle(occupant))) return this.showMsg(t('hero_formation.出征中'));
    const source = formations.getColOfid(hero.id);
    if (target === undefined || !source) return formations.dismiss(hero);
    if (!occupant && !isOpen(target)) return;
    if (occupant) formations.place(occupant.id, source);
    else formations.vacate(source);
    formations.place(hero.id, slotRef(target));
  }
}
