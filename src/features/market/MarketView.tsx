/*
 * Frames the market's pages in one window with tabs. The two pages are embedded views without
 * windows of their own, and the tab index decides which is drawn. toggleChoose is the one way to
 * change the tab, for it also opens the mall page with the tab's type.
 */
import { signal } from '@preact/signals';
import { GuideManager } from '@/game/guide/GuideManager';
import { MallType } from '@/game/mall/recipes';
import { BaseView, embed, guide, indexed, Tabs, Window } from '@/ui';
import { ConvertResourceView } from './ConvertResourceView';
import { MallView } from './MallView';

/**
 * A tab without a mallType shows the conversion page. The type is tested for truth, so 0 would
 * count as none.
 */
const TABS: readonly { label: string; mallType?: number }[] = [
  { label: '兑 换' },
  { label: '宝 箱', mallType: MallType.chest },
  { label: '宝 物', mallType: MallType.treasure },
];

/** The market: copper for food and food for copper, and tokens for chests and treasures. */
export class MarketView extends BaseView {
  private readonly listIndex = signal(0);
  private readonly conversion = embed(this, ConvertResourceView);
  private readonly mall = embed(this, MallView);

  override open() {
    // The tab is picked while the hint still stands, and the hint is closed after that.
    this.toggleChoose(GuideManager.instance.hintedTab(TABS.length));
    if (guide.hinting) GuideManager.instance.closeGuideOFCanvas();
  }

  override render() {
    const tab = this.listIndex.value;
    const options = indexed(TABS.map(({ label }) => label));
    const tabs = <Tabs name="tabs" options={options} value={tab} onChange={(index) => this.toggleChoose(index)} />;
    return (
      <Window title="市场" size="large" row tabs={tabs} onClose={() => this.onClose()}>
        {TABS[tab]?.mallType ? this.mall.render() : this.conversion.render()}
      </Window>
    );
  }

  private toggleChoose(index: number) {
    this.listIndex.value = index;
    const mallType = TABS[index]?.mallType;
    // Both mall tabs share one MallView, so it must be opened anew to change its recipes.
    if (mallType) this.mall.open({ mallType });
  }
}
