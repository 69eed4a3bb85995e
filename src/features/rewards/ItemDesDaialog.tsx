/*
 * Shows the details of a thing in a bubble placed by the cell that was tapped. The dialog stores
 * the thing together with the rectangle of its cell; Bubble draws the text, measures itself and
 * asks placeBubble where to go. A cover behind it closes the dialog on a tap, and so does an event
 * sent from elsewhere.
 */
import { signal } from '@preact/signals';
import { useLayoutEffect, useRef } from 'preact/hooks';
import type { ItemDetailInfo } from '@/game/items/things';
import { stageSize } from '@/platform/stage';
import { eventType } from '@/protocol';
import { StringUtil } from '@/rules/text';
import { BaseDialog, Label, Plate, Pressable, type StageRect } from '@/ui';
import { ThingCard } from '@/widgets/items/ThingCard';
import css from './ItemDesDaialog.module.css';
import { placeBubble } from './placeBubble';

/** A thing, and the cell that shows it. */
type BubbleData = ItemDetailInfo & { readonly cell: StageRect };

function Bubble({ data }: { data: BubbleData }) {
  const element = useRef<HTMLDivElement>(null);
  // Read during render, so a change of the stage's width draws the bubble again and the effect
  // places it anew.
  const stageWidth = stageSize.value.width;

  // Its height follows from its text, so it can be placed only once it is laid out.
  useLayoutEffect(() => {
    const bubble = element.current;
    if (!bubble) return;
    // The offset sizes are layout sizes, which CSS transforms don't alter. The effect runs before
    // the browser paints, so the bubble isn't seen in an unplaced spot.
    const { left, top } = placeBubble(
      data.cell,
      { width: bubble.offsetWidth, height: bubble.offsetHeight },
      stageWidth,
    );
    // Written straight to the element, which spares a second render.
    bubble.style.left = `${left}px`;
    bubble.style.top = `${top}px`;
  }, [data, stageWidth]);

  return (
    <div ref={element} class={css.bubble} role="tooltip">
      <Plate class={css.plate}>
        <ThingCard info={data}>
          <Label name="txt_num">拥有：{StringUtil.getNum(data.num)}</Label>
        </ThingCard>
      </Plate>
    </div>
  );
}

/** The detail bubble of a cell. */
export class ItemDesDaialog extends BaseDialog<BubbleData> {
  override readonly layer = 'dialog_top';

  private readonly data = signal<BubbleData | undefined>(undefined);

  override init() {
    // Lets other code close the bubble without a reference to this dialog.
    this.on(eventType.Closeitemdesdialog, () => this.onClose());
  }

  override open(data: BubbleData) {
    this.data.value = data;
  }

  override render() {
    // The cover comes first and is drawn even without data; the bubble is mounted once there is
    // something to measure.
    return (
      <>
        <Pressable name="bg_canvas" label="关闭" class={css.cover} onClick={() => this.onClose()} />
        {this.data.value && <Bubble data={this.data.value} />}
      </>
    );
  }
}
