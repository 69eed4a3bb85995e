/*
 * Hosts the smithy's four pages as tabs beside a filter of equipment parts. The tab's index and
 * the part are signals kept here, and `openPage` passes the part to the current page when either
 * is changed. Opening the window picks the tab that the guide hints at, subject to the same check
 * for locked features as a press on a tab.
 */
import { signal } from '@preact/signals';
import { Fragment } from 'preact';
import { GuideManager } from '@/game/guide/GuideManager';
import { Player } from '@/game/player/Player';
import { OpenFunctionId } from '@/protocol';
import { BaseView, embed, indexed, Tabs, Window } from '@/ui';
import { EquipAdvanceListView } from './EquipAdvanceListView';
import { EquipComposeView } from './EquipComposeView';
import { EquipDecomposeListView } from './EquipDecomposeListView';
import { EquipStrengthenListView } from './EquipStrengthenListView';
import { ALL_PARTS, PART_LABELS, type PartFilter } from './pieces';

/**
 * A position here is also the tab's value and the index into `pages`; a row without `feature`
 * skips the lock check.
 */
const TABS: readonly { label: string; Page: new (name: string) => BaseView<PartFilter>; feature?: string }[] = [
  { label: '锻 造', Page: EquipComposeView },
  { label: '强 化', Page: EquipStrengthenListView, feature: OpenFunctionId.equip_streng },
  { label: '分 解', Page: EquipDecomposeListView, feature: OpenFunctionId.equip_decompose },
  { label: '进 阶', Page: EquipAdvanceListView, feature: OpenFunctionId.equip_forge },
];

const TAB_OPTIONS = TABS.map(({ label }, value) => ({ label, value, name: `toggle${value}` }));
const PART_OPTIONS = indexed(PART_LABELS);
/**
 * Matches no page, so nothing is drawn beside the filter until a tab is chosen.
 */
const NO_TAB = -1;

/** The smithy: four kinds of work under one filter of parts. */
export class EquipHandleView extends BaseView {
  private readonly pages = TABS.map(({ Page }) => embed(this, Page));
  private readonly listIndex = signal(NO_TAB);
  private readonly part = signal(ALL_PARTS);

  override open() {
    this.toggleChoose(GuideManager.instance.hintedTab(TABS.length));
  }

  override render() {
    const tab = this.listIndex.value;
    const tabs = <Tabs name="tabs" options={TAB_OPTIONS} value={tab} onChange={(index) => this.toggleChoose(index)} />;
    return (
      <Window title="铁匠铺" size="full" row tabs={tabs} onClose={() => this.onClose()}>
        <Tabs
          name="parts"
          label="部位"
          side
          width={150}
          options={PART_OPTIONS}
          value={this.part.value}
          onChange={(part) => this.filter(part)}
        />
        <Fragment key={tab}>{this.pages[tab]?.render()}</Fragment>
      </Window>
    );
  }

  /**
   * A locked tab is refused. If tab 0 is showing and locked tab 2 is pressed, tab 0 stays; if
   * nothing is showing yet, or the refused tab is the current one, the window closes instead.
   * Choosing the current tab again while it is unlocked does nothing.
   */
  private toggleChoose(index: number) {
    const current = this.listIndex.value;
    const feature = TABS[index]?.feature;
    if (feature && !Player.instance.IsFunctionalOpenOfid(feature)) {
      if (current === index || current === NO_TAB) this.onClose();
    } else if (index !== current) {
      this.listIndex.value = index;
      this.openPage();
    }
  }

  private filter(part: number) {
    this.part.value = part;
    this.openPage();
  }

  /**
   * Reads both signals, so they must be set before the call.
   */
  private openPage() {
    this.pages[this.listIndex.value]?.open({ part: this.part.value });
    this.report('page', this.listIndex.value);
  }
}
