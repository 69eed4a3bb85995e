/*
 * Lets the player pick the hero who will fill one place of a hone. `open` receives the place's
 * index and its conditions, turns them into a list of candidates and preselects the first; a tap
 * on a card then moves the choice. Confirming emits `switchHeroUpgradeSelected` with that index
 * and the hero's id, so the result travels back as an event and not as a return value.
 */
import { signal } from '@preact/signals';
import { gameNet } from '@/net';
import { eventType, type HeroBean } from '@/protocol';
import { BaseView, Button, Column, Grid, Label, Plate, Window } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { sacrificesFor } from './heroLists';
import { t } from './wording';

declare module '@/net/events' {
  interface ClientEvents {
    /**
     * `idx` is the index given to `open`, handed back unchanged, so the listener knows which place
     * the hero is meant for.
     */
    switchHeroUpgradeSelected: { idx: number; heroid: number };
  }
}

interface SacrificePlace {
  readonly idx: number;
  readonly quality: number;
  /** The hero who is being honed. */
  readonly heroBean: HeroBean;
  readonly mingrowth: number;
}

function renderCard(hero: HeroBean, _index: number, selected: boolean) {
  return (
    <Column grow align="center" padding={16}>
      <HeroCard hero={hero} size={176} selected={selected}>
        <Label tone="gold">{t('hero_upgrade.成长', { num: hero.growth })}</Label>
      </HeroCard>
    </Column>
  );
}

/** Chooses the hero who is given up in one place of a hone. */
export class HeroUpgradeSelectedView extends BaseView<SacrificePlace> {
  private readonly heroes = signal<readonly HeroBean[]>([]);
  private readonly chosen = signal<HeroBean | undefined>(undefined);
  private idx = 0;

  override open({ idx, quality, heroBean, mingrowth }: SacrificePlace) {
    this.idx = idx;
    // Computed once per opening, so the grid and the choice work on the same array, and the
    // comparison by identity in `render` finds the selected card.
    this.heroes.value = sacrificesFor(heroBean, quality, mingrowth);
    // With no candidates this is undefined, which disables the button.
    this.chosen.value = this.heroes.value[0];
  }

  override render() {
    const chosen = this.chosen.value;
    const footer = (
      <Button name="btn_select" disabled={!chosen} onClick={() => this.accept()}>
        选 择
      </Button>
    );
    return (
      <Window title="选择武将" onClose={() => this.onClose()} footer={footer}>
        <Plate grow padding={16}>
          <Grid
            name="list"
            label="武将"
            bare
            columns={5}
            gap={0}
            items={this.heroes.value}
            selected={(hero) => hero === chosen}
            onSelect={(hero) => (this.chosen.value = hero)}
            empty={t('hero_upgrade.没有武将')}
            render={renderCard}
          />
        </Plate>
      </Window>
    );
  }

  private accept() {
    const hero = this.chosen.value;
    if (hero) gameNet.emit(eventType.switchHeroUpgradeSelected, { idx: this.idx, heroid: hero.id });
    this.onClose();
  }
}
