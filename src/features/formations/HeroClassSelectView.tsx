import { signal } from '@preact/signals';
import { attributeTotals } from '@/game/heroes/attributeTotals';
import type { HeroClassSelectInfo } from '@/game/heroes/HeroClassSelectInfo';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import type { HeroBean } from '@/protocol';
import { ATTRIBUTE_NAMES, ATTRIBUTES } from '@/rules/heroes/attributes';
import { BaseView, Button, Fact, Plate, Row, Spacer, Table, type TableColumn, Window } from '@/ui';
import { HeroFilter } from '@/widgets/heroes/HeroFilter';
import { HeroFilterState } from '@/widgets/heroes/HeroFilterState';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';

const HERO_COLUMNS: readonly TableColumn<HeroBean>[] = [
  {
    title: '武将',
    width: 280,
    align: 'left',
    cell: (hero) => (
      <Row gap={20}>
        <HeroPortrait hero={hero} size={88} />
        <HeroName hero={hero} truncate />
      </Row>
    ),
  },
  { title: '等级', cell: ({ level }) => level },
  { title: '类型', cell: ({ jobTroop }) => HeroInfo.instance.getJobTroop(jobTroop) },
  { title: '成长', tone: 'gold', cell: ({ growth }) => growth },
  ...ATTRIBUTES.map((attribute) => ({
    title: ATTRIBUTE_NAMES[attribute],
    cell: (hero: HeroBean) => attributeTotals(hero, false)[attribute],
  })),
];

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
      <Window title="选择武将" size="large" onClose={() => this.onClose()}>
        <Row>
          <Fact name="txt_count" label="武将数量" tone="gold">
            {heroes.length}
          </Fact>
          <Spacer />
          <HeroFilter filter={this.filter} />
        </Row>
        <Plate grow padding={8}>
          <Table
            name="list"
            label="武将"
            items={heroes}
            columns={[...HERO_COLUMNS, { title: '操作', width: 180, cell: action }]}
            onSelect={pick}
            empty="没有可任命的武将"
          />
        </Plate>
      </Window>
    );
  }
}
