import { signal } from '@preact/signals';
import { attributeTotals } from '@/game/heroes/attributeTotals';
import type { HeroClassSelectInfo } from '@/game/heroes/HeroClassSelectInfo';
import type { HeroBean } from '@/protocol';
import { BaseView, Button, Fact, Row, Spacer, Window } from '@/ui';
import { HeroFilter } from '@/widgets/heroes/HeroFilter';
import { HeroFilterState } from '@/widgets/heroes/HeroFilterState';
import { HeroTable } from '@/widgets/heroes/HeroTable';

/** Picks one hero for some place. Its opener's strategy says whom to list and what a pick does. */
export class HeroClassSelectView extends BaseView<{ heroinfo: HeroClassSelectInfo }> {
  private readonly strategy = signal<HeroClassSelectInfo | undefined>(undefined);
  private readonly filter = new HeroFilterState();

  override open({ heroinfo }: { heroinfo: HeroClassSelectInfo }) {
    this.strategy.value = heroinfo;
  }

  override render() {
    const strategy = this.strategy.value;
    if (!strategy) return null;
    const heroes = this.filter.apply(strategy.getHeroList());
    const pick = (hero: HeroBean) => {
      strategy.setHeroListSelected(hero);
      this.onClose();
    };
    const action = (hero: HeroBean) => {
      const holds = strategy.IsHero(hero);
      return (
        <Button name="btn_select" size="small" kind={holds ? 'lacquer' : 'gold'} onClick={() => pick(hero)}>
          {holds ? strategy.getB1() : strategy.getB2()}
        </Button>
      );
    };
    return (
      <Window title="选择武将" size="full" onClose={() => this.onClose()}>
        <Row>
          <Fact name="txt_count" label="武将数量" tone="gold">
            {heroes.length}
          </Fact>
          <Spacer />
          <HeroFilter filter={this.filter} />
        </Row>
        <HeroTable
          name="list"
          items={heroes}
          attributesOf={(hero) => attributeTotals(hero, false)}
          levelColumn
          action={{ title: '操作', cell: action }}
          onSelect={pick}
          empty="没有可任命的武将"
        />
      </Window>
    );
  }
}
