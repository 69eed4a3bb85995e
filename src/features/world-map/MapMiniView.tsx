/*
 * Shows the map as one tall picture that can be dragged, wheeled or tapped. Opening it, dragging
 * and the wheel all go through scrollTo, which alone writes the offset that the render turns into
 * a vertical shift. A press records where the gesture began, and the click that ends it moves the
 * world map only if it has not strayed from there.
 */
import { signal } from '@preact/signals';
import type { TargetedMouseEvent, TargetedPointerEvent } from 'preact';
import { viewedCell, worldMap } from '@/game/world/worldMap';
import type { Point } from '@/platform/canvas/geometry';
import { stageSize, toStage } from '@/platform/stage';
import { hasStrayed } from '@/platform/taps';
import { clamp } from '@/rules/numbers';
import { TinyMap } from '@/rules/world/TinyMap';
import { BaseView, Column, IconButton, Label } from '@/ui';
import { MiniMapPicture } from '@/widgets/map/MiniMapPicture';
import css from './MapMiniView.module.css';
import { NationLegend } from './NationLegend';

const MAP_HEIGHT = 1203;

/** The whole land: drag it up and down, or tap a place to go there. */
export class MapMiniView extends BaseView {
  override readonly isclose = false;
  override readonly conceals = ['map', 'main'] as const;

  private readonly tinyMap = new TinyMap(MAP_HEIGHT);
  /** How much of the picture lies above the screen. */
  private readonly scrolled = signal(0);
  private start: PointerEvent | undefined;
  private last: Point = { x: 0, y: 0 };

  override open() {
    // Puts the viewed cell at mid-screen: a cell at 700 on a stage 800 high asks for 300. One at
    // 100 asks for -300, which scrollTo raises to 0.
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
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard has the search */}
        {/* biome-ignore lint/a11y/noStaticElementInteractions: a picture to be dragged has no role */}
        <div
          class={css.minimap}
          data-anchor="minimap"
          style={{ translate: `0 ${-this.scrolled.value}px` }}
          onPointerDown={(touch) => this.press(touch)}
          onPointerMove={(touch) => this.drag(touch)}
          onClick={(click) => this.go(click)}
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
    // On a stage taller than the picture the offset is negative and centres it: a height of 1303
    // leaves -100, so the picture moves down by 50. Otherwise the offset stops at either end.
    this.scrolled.value = spare < 0 ? spare / 2 : clamp(scrolled, 0, spare);
  }

  private press(touch: TargetedPointerEvent<HTMLElement>) {
    // Capture keeps the moves coming here when the pointer slides off the picture.
    touch.currentTarget.setPointerCapture(touch.pointerId);
    this.start = touch;
    this.last = toStage(touch.clientX, touch.clientY);
  }

  private drag({ buttons, clientX, clientY }: PointerEvent) {
    // A mouse also reports moves with no button held, and those must not scroll.
    if (buttons === 0) return;
    const point = toStage(clientX, clientY);
    this.scrollTo(this.scrolled.value + this.last.y - point.y);
    // Taken over even when the clamp swallowed the move, so that turning back at an edge scrolls
    // at once.
    this.last = point;
  }

  /** Not on the release: the click that follows a touch would land on whatever lies beneath. */
  private go(click: TargetedMouseEvent<HTMLElement>) {
    if (!this.start || hasStrayed(this.start, click)) return;
    // The rectangle already includes the shift, so the scrolled offset must not be added again.
    const { left, top } = click.currentTarget.getBoundingClientRect();
    const { x, y } = this.tinyMap.toWorld(toStage(click.clientX - left, click.clientY - top));
    worldMap.current?.moveto(x, y);
    this.onClose();
  }
}
