/*
 * Lists the roster after the player's filter, with a count and a last column that depends on what
 * each hero is doing. The list is a computed value over the filter state and the roster, and the
 * count, the table and the detail view opened from a row all take that same list. The detail view
 * can therefore page through the heroes as they were filtered.
 */
import { computed } from '@preact/signals';
import { attributeTotals } from '@/game/heroes/attributeTotals';
import { HeroViewManager } from '@/game/heroes/HeroViewManager';
import { type HeroBean, HeroConstants } from '@/protocol';
import { markup } from '@/rules/text';
import { BaseView, Button, openView, PanelConst, RichText, Row, Spacer, Tag, Window } from '@/ui';
import { HeroFilter } from '@/widgets/heroes/HeroFilter';
import { HeroFilterState } from '@/widgets/heroes/HeroFilterState';
import { HeroTable } from '@/widgets/heroes/HeroTable';
import { isPlaced, roster } from './heroLists';
import { t } from './wording';

/**
 * Fills the last column of a row. Being placed is tested first, so a placed hero gets the green
 * tag whatever his status is; the button to the formation view is left for those who match neither
 * test.
 */
function post(hero: HeroBean) {
  if (isPlaced(hero)) return <Tag tone="green">{t('ui_hero_class.任命中')}</Tag>;
  if (hero.status === HeroConstants.HERO_STATUS_MAP_SEND) return <Tag tone="blue">{t('ui_hero_class.任职中')}</Tag>;
  return (
    <Button name="btn_formation" kind="lacquer" size="small" onClick={() => openView(PanelConst.FormationView)}>
      任命
    </Button>
  );
}

/** The roster: the way to every hero of the fief in view. */
export class HeroClassifyView extends BaseView {
  private readonly filter = new HeroFilterState();
  private readonly heroes = computed(() => this.filter.apply(roster()));

  override open() {
    this.report('rows', this.heroes.value);
  }

  override render() {
    // Read once per render, so that the number above the table and the list handed on with a row's
    // index belong to the same filtering.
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
          <Button name="btn_recruit" size="small" icon="plus" onClick={() => HeroViewManager.instance.openTavern()}>
            招募
          </Button>
        </Row>
        <HeroTable
          name="list"
          items={heroes}
          attributesOf={(hero) => attributeTotals(hero, true)}
          beckons={({ remainPoint }) => remainPoint > 0}
          action={{ title: '任命', cell: post }}
          empty="没有符合条件的武将"
          onSelect={(_, idx) => openView(PanelConst.HeroInfoNewView, { herobeans: heroes, idx })}
        />
      </Window>
    );
  }
}
