import { signal } from '@preact/signals';
import type { TargetedPointerEvent } from 'preact';
import { viewedCell, worldMap } from '@/game/world/worldMap';
import { distance, type Point } from '@/platform/canvas/geometry';
import { stageSize, toStage } from '@/platform/stage';
import { tapRadiusOf } from '@/platform/taps';
import { clamp } from '@/rules/numbers';
import { TinyMap } from '@/rules/world/TinyMap';
import { BaseView, Column, IconButton, Label } from '@/ui';
import { MiniMapPicture } from '@/widgets/map/MiniMapPicture';
import css from './MapMiniView.module.css';
import { NationLegend } from './NationLegend';

const MAP_HEIGHT = 1203;

type Touch = TargetedPointerEvent<HTMLElement>;

/** The whole land: drag it up and down, or tap a place to go there. */
export class MapMiniView extends BaseView {
  override readonly isclose = false;
  override readonly conceals = ['map', 'main'] as const;

  private readonly tinyMap = new TinyMap(MAP_HEIGHT);
  /** How much of the picture lies above the screen. */
  private readonly scrolled = signal(0);
  private gesture: { start: Point; last: Point } | undefined;

  override open() {
    this.scrollTo(this.tinyMap.centreOf(viewedCell.value).y - stageSize.value.height / 2);
  }

  override render() {
    return (
      <div class={css.panel} data-surface="dark">
        <Column class={css.side} align="center" justify="center" gap={40}>
          <Label title tone="gold" class={css.title}>
            天下大势
          </Label>
          <Label size="small" tone="dim" align="center">
            {'上下拖动查看\n点击地图前往'}
          </Label>
        </Column>
        <div
          class={css.minimap}
          data-anchor="minimap"
          style={{ translate: `0 ${-this.scrolled.value}px` }}
          onPointerDown={(touch) => this.press(touch)}
          onPointerMove={(touch) => this.drag(touch)}
          onPointerUp={(touch) => this.release(touch)}
          onPointerCancel={(touch) => this.release(touch)}
          onWheel={({ deltaY }) => this.scrollTo(this.scrolled.value + deltaY)}
        >
          <MiniMapPicture map={this.tinyMap} />
        </div>
        <Column class={css.side} align="center" justify="center">
          <NationLegend />
        </Column>
        <IconButton name="btn_close" class={css.close} icon="close" label="关闭" onClick={() => this.onClose()} />
      </div>
    );
  }

  private scrollTo(scrolled: number) {
    const spare = MAP_HEIGHT - stageSize.value.height;
    this.scrolled.value = spare < 0 ? spare / 2 : clamp(scrolled, 0, spare);
  }

  private press({ currentTarget, pointerId, clientX, clientY }: Touch) {
    currentTarget.setPointerCapture(pointerId);
    const start = toStage(clientX, clientY);
    this.gesture = { start, last: start };
  }

  private drag({ clientX, clientY }: Touch) {
    if (!this.gesture) return;
    const point = toStage(clientX, clientY);
    this.scrollTo(this.scrolled.value + this.gesture.last.y - point.y);
    this.gesture.last = point;
  }

  private release(touch: Touch) {
    const { gesture } = this;
    this.gesture = undefined;
    if (!gesture || distance(gesture.start, gesture.last) >= tapRadiusOf(touch)) return;
    const { left, top } = touch.currentTarget.getBoundingClientRect();
    const corner = toStage(left, top);
    const { x, y } = this.tinyMap.toWorld({ x: gesture.last.x - corner.x, y: gesture.last.y - corner.y });
    worldMap.current?.moveto(x, y);
    this.onClose();
  }
}
