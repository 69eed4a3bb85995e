/*
 * Lets the player leaf through the VIP levels two cards at a time, starting at the page with their
 * own level. The view's own state is one `page` signal: swipes change it through `turn`, and the
 * pager is given the signal itself. Each card looks up its level in `VipData` and leaves the
 * wording to `privilegesOf`.
 */
import { signal } from '@preact/signals';
import { VipData } from '@/game/player/VipData';
import { TOP_VIP_LEVEL, VipInfo } from '@/game/player/VipInfo';
import { AssetConst } from '@/platform/AssetConst';
import { clamp } from '@/rules/numbers';
import {
  BaseView,
  Button,
  Column,
  Divider,
  Empty,
  Glyph,
  Label,
  openView,
  Pager,
  PanelConst,
  Picture,
  Plate,
  RichText,
  Row,
  Scroll,
  Tag,
  Window,
} from '@/ui';
import { glyphOf, LEVELS_PER_PAGE, pageOf, privilegesOf } from './privileges';
import css from './recharge.module.css';
import { Swipe } from './Swipe';
import { VipStanding } from './VipStanding';

/**
 * Pages count from 1, so the page of the top level is also the number of pages.
 */
const PAGES = pageOf(TOP_VIP_LEVEL);

function LevelCard({ name, level }: { name: string; level: number }) {
  // Level 1 stands at index 0. A level past the end of the list has no entry and gets the
  // placeholder.
  const entry = VipData.instance.getVips()[level - 1];
  if (!entry) return <Empty>暂无特权信息</Empty>;
  const { title, summary, details } = privilegesOf(level, entry);
  const isOwn = level === VipData.instance.getLevel();
  return (
    <Plate name={name} grow glow={isOwn} gap={10} class={css.level}>
      <Row gap={20}>
        <Picture src={AssetConst.getVipUrl(level)} size={130} />
        <Column grow gap={4}>
          <Row>
            <Label name="txt_title" title size="huge" quality={VipInfo.getIndex(level) + 1}>
              {title}
            </Label>
            {isOwn && <Tag tone="gold">当前</Tag>}
          </Row>
          <RichText name="txt_main" text={summary} color="#FFD700" />
        </Column>
      </Row>
      <Divider />
      <Scroll name="txt_detail" gap={8}>
        {details.map((line, index) => (
          <Row key={index} class={css.privilege}>
            <Glyph icon={glyphOf(String(line))} size={40} tone="gold" />
            <RichText text={line} color="#32CD32" />
          </Row>
        ))}
      </Scroll>
    </Plate>
  );
}

/** The privileges of every VIP level, two to a page. */
export class VipView extends BaseView {
  /**
   * Read once, when the view is created, so a level gained later does not move the page. Level 0
   * still gives page 1.
   */
  private readonly page = signal(pageOf(VipData.instance.getLevel()));

  /**
   * `Swipe` passes 1 or -1. The clamp makes a stroke beyond the first or last page do nothing,
   * with no wrapping round.
   */
  private turn(by: number) {
    this.page.value = clamp(this.page.value + by, 1, PAGES);
  }

  override render() {
    // The higher level of the pair: page 3 gives 6, so the cards show 5 and 6. It is also the key
    // of `Swipe`, so a turned page mounts new cards and an old scroll position does not carry
    // over.
    const right = this.page.value * LEVELS_PER_PAGE;
    return (
      <Window title="贵宾特权" size="large" onClose={() => this.onClose()}>
        <Plate row align="center" gap={40}>
          <VipStanding />
          <Button name="chargeBtn" size="large" onClick={() => openView(PanelConst.RechargeView)}>
            充值
          </Button>
        </Plate>
        <Swipe key={right} onTurn={(by) => this.turn(by)}>
          <LevelCard name="left" level={right - 1} />
          <LevelCard name="right" level={right} />
        </Swipe>
        <Pager value={this.page} pages={PAGES} />
      </Window>
    );
  }
}
