/*
 * Wraps children in a span that opens the item detail bubble, either on a tap or during a hold.
 * Both ways go through `openBubble`, which passes the span's place and size on so that the bubble
 * can be set against it.
 */
import type { ComponentChildren } from 'preact';
import { useRef } from 'preact/hooks';
import type { ItemDetailInfo } from '@/game/items/things';
import { gameNet } from '@/net';
import { toStage } from '@/platform/stage';
import { hasStrayed } from '@/platform/taps';
import { eventType } from '@/protocol';
import { DialogConst, openDialog } from '@/ui';
import { listen, useHold } from '@/widgets/useHold';
import css from './ItemSelect.module.css';

const HOLD_MS = 500;

interface ItemSelectProps {
  info: ItemDetailInfo;
  children: ComponentChildren;
}

function openBubble(info: ItemDetailInfo, element: HTMLElement) {
  const box = element.getBoundingClientRect();
  // The size goes through the same conversion as the position, so both are in stage units.
  const { x: width, y: height } = toStage(box.width, box.height);
  openDialog(DialogConst.ItemDesDaialog, { ...info, cell: { ...toStage(box.x, box.y), width, height } });
}

/** A tap on the children opens the detail bubble over them; a press that scrolled a list does not. */
export function ItemSelect({ info, children }: ItemSelectProps) {
  const down = useRef<PointerEvent | undefined>(undefined);
  const press = (event: PointerEvent) => {
    down.current = event;
  };
  const tap = (event: MouseEvent & { currentTarget: HTMLElement }) => {
    // A click made by keyboard has a `detail` of 0 and no pointer press of its own; `down` may
    // still hold an older one, which must not count as straying.
    const isByKeyboard = event.detail === 0;
    const hasMoved = down.current && !isByKeyboard && hasStrayed(down.current, event);
    if (!hasMoved) openBubble(info, event.currentTarget);
  };
  return (
    <span class={css.holder} onPointerDownCapture={press} onClickCapture={tap}>
      {children}
    </span>
  );
}

/** Shows the detail bubble only while the pointer rests on the children, which keep their own tap. */
export function ItemHold({ info, children }: ItemSelectProps) {
  const handlers = useHold(HOLD_MS, (element, down, press) => {
    openBubble(info, element);
    const close = press.add(() => gameNet.emit(eventType.Closeitemdesdialog));
    // Straying from where the pointer went down closes the bubble before the hold ends.
    listen(press, 'pointermove', (event) => hasStrayed(down, event) && close());
  });
  return (
    <span class={css.holder} {...handlers}>
      {children}
    </span>
  );
}
