import { signal } from '@preact/signals';
import { FormationManager } from '@/game/formations/FormationManager';
import { isIdle } from '@/game/heroes/availability';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { eventType, type HeroBean, NetConst, OK_DEFAULT } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Glyph, Label, openView, PanelConst, Row, Window } from '@/ui';
import { FormationHeroInfo } from './FormationHeroInfo';
import { FormationSlot, isOpen } from './FormationSlot';
import css from './formations.module.css';
import { FORMATIONS, slotNumber, slotRef } from './slots';

const t = texts('ui-hero');

/** The board of the three formations. */
export class FormationView extends BaseView {
  /** Slots that are shown empty ahead of the server's word. */
  private readonly vacated = signal<readonly number[]>([]);

  override init() {
    this.on(NetConst.Hero_getDeCommInfo_Reader, ({ ok }) => {
      this.removeLoading();
      if (ok !== OK_DEFAULT) return;
      this.vacated.value = [];
      this.report('drawn');
    });
    this.on(NetConst.Hero_unDeCommission_Reader, ({ ok }) => {
      if (ok !== OK_DEFAULT) this.vacated.value = [];
    });
    this.onSuccess(NetConst.Hero_relieveTroop_Reader);
    this.on(eventType.UnDecom, (place) => this.dismissHolder(slotNumber(place)));
  }

  override open() {
    this.showLoading();
    request.hero_getDeCommInfo();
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
                hero={this.heroAt(slot)}
                onTap={() => this.choose(slot)}
                onDrop={(hero, target) => this.drop(hero, slot, target)}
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

  private heroAt(slot: number): HeroBean | undefined {
    const { col, index } = slotRef(slot);
    const entry = FormationManager.instance.getDeHeroOfcol_index(col, index);
    if (!entry || this.vacated.value.includes(slot)) return undefined;
    // He may be in another fief than the one in view.
    return FieldData.instance.allHeros.find(({ id }) => id === entry.id);
  }

  private choose(slot: number) {
    const hero = this.heroAt(slot);
    if (!hero && !isOpen(slot)) return;
    if (hero && !isIdle(hero)) return this.showMsg(t('hero_formation.出征中'));
    openView(PanelConst.HeroClassSelectView, { heroinfo: new FormationHeroInfo(hero?.id, slotRef(slot)) });
  }

  private drop(hero: HeroBean, source: number, target: number | undefined) {
    if (target === undefined) return this.dismissHolder(source);
    const occupant = this.heroAt(target);
    if (occupant) this.place(occupant, source);
    else this.vacate(source);
    this.place(hero, target);
  }

  private place({ id }: HeroBean, slot: number) {
    const { col, index } = slotRef(slot);
    request.hero_deCommission(col, index, id);
  }

  private vacate(slot: number) {
    const { col, index } = slotRef(slot);
    this.vacated.value = [...this.vacated.value, slot];
    request.hero_unDeCommission(col, index);
  }

  private dismissHolder(slot: number) {
    const hero = this.heroAt(slot);
    this.vacate(slot);
    if (hero && hero.currTroop > 0) request.hero_relieveTroop(hero.fiefId, hero.id);
  }
}
