import { computed } from '@preact/signals';
import { attributeTotals } from '@/game/heroes/attributeTotals';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { request } from '@/net';
import { eventType, type HeroBean, HeroConstants } from '@/protocol';
import { ATTRIBUTE_NAMES, ATTRIBUTES } from '@/rules/heroes/attributes';
import { markup } from '@/rules/text';
import {
  BaseView,
  Button,
  Column,
  Label,
  openView,
  PanelConst,
  RichText,
  Row,
  Spacer,
  Table,
  type TableColumn,
  Tag,
  Window,
} from '@/ui';
import { HeroFilter } from '@/widgets/heroes/HeroFilter';
import { HeroFilterState } from '@/widgets/heroes/HeroFilterState';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { TierStars } from '@/widgets/heroes/TierStars';
import { isPlaced, roster } from './heroLists';
import { t } from './wording';

function identity(hero: HeroBean) {
  return (
    <Row gap={24} padding={4}>
      <HeroPortrait hero={hero} size={104} badge={hero.remainPoint > 0} />
      <Column grow gap={2} align="start">
        <HeroName hero={hero} rebirth size="large" truncate />
        <Row>
          <TierStars count={hero.wineCount} size={28} />
          <Label tone="dim" size="small">
            {HeroInfo.instance.getLv(hero.level)}
          </Label>
        </Row>
      </Column>
    </Row>
  );
}

function post(hero: HeroBean) {
  if (isPlaced(hero)) return <Tag tone="green">{t('ui_hero_class.任命中')}</Tag>;
  if (hero.status === HeroConstants.HERO_STATUS_MAP_SEND) return <Tag tone="blue">{t('ui_hero_class.任职中')}</Tag>;
  return (
    <Button name="btn_formation" kind="lacquer" size="small" onClick={() => openView(PanelConst.FormationView)}>
      任命
    </Button>
  );
}

const COLUMNS: readonly TableColumn<HeroBean>[] = [
  { title: '武将', cell: identity, width: 520, align: 'left' },
  { title: '类型', cell: ({ jobTroop }) => HeroInfo.instance.getJobTroop(jobTroop) },
  {
    title: '成长',
    cell: ({ growth }) => (
      <Label bold size="large">
        {growth}
      </Label>
    ),
    tone: 'gold',
  },
  ...ATTRIBUTES.map((attribute) => ({
    title: ATTRIBUTE_NAMES[attribute],
    cell: (hero: HeroBean) => attributeTotals(hero, true)[attribute],
  })),
  { title: '任命', cell: post, width: 200 },
];

/** The roster: the way to every hero of the fief in view. */
export class HeroClassifyView extends BaseView {
  private readonly filter = new HeroFilterState();
  private readonly heroes = computed(() => this.filter.apply(roster()));

  override init() {
    this.on(eventType.goGetIitem, () => this.onClose());
    this.on(eventType.goOpenFunctional, () => this.onClose());
  }

  override open() {
    this.report('rows', this.heroes.value);
  }

  override render() {
    const heroes = this.heroes.value;
    return (
      <Window title="武将" size="full" onClose={() => this.onClose()}>
        <Row gap={20}>
          <RichText
            name="txt_num"
            size="large"
            text={markup`武将&nbsp;&nbsp;&nbsp;&nbsp;<color=#18eb0e>${heroes.length}</color>`}
          />
          <Spacer />
          <HeroFilter filter={this.filter} />
          <Button name="btn_recruit" size="small" icon="plus" onClick={() => this.recruit()}>
            招募
          </Button>
        </Row>
        <Table
          name="list"
          label="武将"
          columns={COLUMNS}
          items={heroes}
          keyOf={({ id }) => id}
          empty="没有符合条件的武将"
          onSelect={(_, idx) => openView(PanelConst.HeroInfoNewView, { herobeans: heroes, idx })}
        />
      </Window>
    );
  }

  private recruit() {
    this.showLoading();
    request.hero_getHireHeros();
  }
}
