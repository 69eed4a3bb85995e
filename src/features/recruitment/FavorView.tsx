/*
 * Lists the famous heroes and opens the gift dialog for the one selected. The ledger built from
 * the opening response holds their standings, server pushes are written into it, and the dialog
 * gets the same object, so both show the same figures. The list holds either the one hero found by
 * name or the filtered heroes in the ledger's order.
 */
import { computed, signal } from '@preact/signals';
import type { FavorHeroBean } from '@/game/favor/FavorHeroBean';
import { FavorManager } from '@/game/favor/FavorManager';
import { type HeroFavorResponse, NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Button, DialogConst, Label, openDialog, Plate, Row, TextInput, VirtualList, Window } from '@/ui';
import { HeroFilter } from '@/widgets/heroes/HeroFilter';
import { HeroFilterState, QUALITIES } from '@/widgets/heroes/HeroFilterState';
import { FavorCard } from './FavorCard';
import { FavorLedger } from './FavorLedger';

const t = texts('ui_favor');

const SWITCHED_QUALITIES = [2, 3, 4, 5];

/** The famous heroes whom the player can woo. */
export class FavorView extends BaseView<{ res: HeroFavorResponse }> {
  /**
   * An empty ledger stands in until `open`, so neither `render` nor the push handlers have to
   * check for one.
   */
  private readonly ledger = signal(new FavorLedger());
  private readonly filter = new HeroFilterState(SWITCHED_QUALITIES);
  /**
   * Only the filtering is cached here. The ranking is left to `render`, since it depends on the
   * ledger and not on the switches.
   */
  private readonly filtered = computed(() => this.filter.apply(FavorManager.instance.getAllHero()));
  private readonly isSearching = signal(false);
  /**
   * Not cleared when the search window closes, so the last name is still there when it opens
   * again.
   */
  private readonly query = signal('');
  /**
   * While set, this hero takes the place of the whole list, whatever the filter says.
   */
  private readonly found = signal<FavorHeroBean | undefined>(undefined);

  override init() {
    // The qualities without a switch stay on.
    for (const quality of QUALITIES) this.filter.set('quality', quality, true);
    this.scope.add(
      this.filter.switches.subscribe(() => {
        // A found hero hides the effect of the filter. Without this reset, the list would stay at
        // that one hero however the switches were set.
        this.found.value = undefined;
      }),
    );

    // Looks up the ledger at each call. `open` puts a new one in place, and a function bound to
    // the first would go on writing into a ledger that the list no longer reads.
    const change: FavorLedger['change'] = (...args) => this.ledger.value.change(...args);
    // Each of these pushes carries one field of a standing. `change` merges it with the hero's
    // earlier changes, so a new limit leaves a newer unlock time as it was.
    this.on(NetConst.HeroFavorCDUpdate, ({ heroId, unlockTime }) => change(heroId, { unlockTime }));
    this.on(NetConst.HeroFavorLimitUpdate, ({ heroId, limit }) => change(heroId, { limit }));
    this.on(NetConst.HeroFavorGainCountUpdate, ({ heroId, gainCount }) => change(heroId, { gainCount }));
    this.on(NetConst.HeroFavorPopularityUpdate, ({ heroId, popularity }) => change(heroId, { popularity }));
  }

  override open({ res }: { res: HeroFavorResponse }) {
    // A new response starts a new ledger, without the changes gathered in the old one.
    this.ledger.value = new FavorLedger(res);
  }

  override render() {
    const ledger = this.ledger.value;
    const found = this.found.value;
    return (
      <>
        <Window title="笼络名将" size="full" onClose={() => this.onClose()}>
          <Row>
            <Label grow tone="dim">
              赠礼可增加好感，好感圆满时名将即来投效。
            </Label>
            <Button name="btn_search_view" kind="dark" size="small" icon="search" onClick={() => this.showSearch(true)}>
              搜索
            </Button>
            <HeroFilter name="btn_screen" filter={this.filter} />
          </Row>
          <Plate grow padding={8}>
            <VirtualList
              name="list"
              label="名将"
              bare
              columns={7}
              rowHeight={335}
              items={found ? [found] : ledger.rank(this.filtered.value)}
              keyOf={({ id }) => id}
              onSelect={(hero) => openDialog(DialogConst.FavorHeroInfoDialog, { hero, ledger })}
              empty="没有符合条件的武将"
              render={(hero) => <FavorCard hero={hero} standing={ledger.standingWith(hero)} />}
            />
          </Plate>
        </Window>
        {this.isSearching.value && this.renderSearch()}
      </>
    );
  }

  private renderSearch() {
    return (
      <Window name="search" title="搜索" size="small" closeOnBackdrop onClose={() => this.showSearch(false)}>
        <Row padding={24}>
          <TextInput
            name="input"
            grow
            label="武将名称"
            placeholder="输入武将名称"
            value={this.query}
            onEnter={() => this.search()}
          />
          <Button name="btn_search" onClick={() => this.search()}>
            搜 索
          </Button>
        </Row>
      </Window>
    );
  }

  private showSearch(shown: boolean) {
    this.isSearching.value = shown;
  }

  private search() {
    const name = this.query.value;
    // The whole name has to match, not a part of it. The result is stored even when nobody is
    // found, so a failed search also clears the hero found before.
    this.found.value = FavorManager.instance.getAllHero().find((hero) => hero.name === name);
    // An unknown name gives a message and keeps the window open for another try. An empty one
    // gives no message and closes the window, which brings the filtered list back.
    if (name && !this.found.value) this.showMsg(t('未搜索到武将', { name }));
    else this.showSearch(false);
  }
}
