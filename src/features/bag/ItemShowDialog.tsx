/*
 * Plays a timed reveal of what a pack held. On opening, equipment and items become one list of
 * lines and a timer starts; each line is drawn with its target position and its turn, which reach
 * the stylesheet as custom properties. When the timer fires, the closing hint appears and clicks
 * begin to count. The timer and the stylesheet take their durations from the same two constants,
 * so they have to be changed there to stay in step.
 */
import { signal } from '@preact/signals';
import { describeThing, type ItemDetailInfo } from '@/game/items/things';
import { ItmeType, type KeyValueBean, type PlayerItem, present } from '@/protocol';
import { Backdrop, BaseDialog, Label, Picture, Pressable } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { Sunburst } from '@/widgets/Sunburst';
import css from './ItemShowDialog.module.css';

const BURST_MS = 900;
const FLIGHT_MS = 200;
const COLUMNS = 6;
const PITCH = 300;
const FIRST_ROW_Y = 150;

interface Pack {
  readonly items?: readonly (PlayerItem | undefined)[];
  readonly equips?: readonly (KeyValueBean | undefined)[];
}

/** Where a line lands, y upward: two centred rows of six, which close ranks to take more. */
function slotOf(index: number, lines: number) {
  // Up to 12 lines keep six columns. 13 lines need 7, which keeps them within two rows.
  const columns = Math.max(COLUMNS, Math.ceil(lines / 2));
  // The span from the first column to the last stays 300 * 5 = 1500, so seven columns stand 1500 /
  // 6 = 250 apart.
  const pitch = (PITCH * (COLUMNS - 1)) / (columns - 1);
  // The column that lands at x = 0, which may be a half. Three lines give 1, and so -300, 0 and
  // 300.
  const middle = (Math.min(lines, columns) - 1) / 2;
  return { x: pitch * ((index % columns) - middle), y: FIRST_ROW_Y + PITCH * Math.floor(index / columns) };
}

/** A pack bursts open, and what it held flies out piece by piece. */
export class ItemShowDialog extends BaseDialog<Pack> {
  override readonly Ismultiple = true;

  private readonly lines = signal<readonly { info: ItemDetailInfo; count: number }[]>([]);
  private readonly isOver = signal(false);

  override open({ items, equips }: Pack) {
    // Equipment goes before items, and the position in this list later decides both the slot and
    // the turn of a line.
    const lines = [
      ...present(equips).map(({ id = '', value }) => ({ info: describeThing(ItmeType.equip, id), count: value })),
      ...present(items).map(({ itemId = '', count }) => ({ info: describeThing(ItmeType.item, itemId), count })),
    ];
    this.lines.value = lines;
    // One burst and then one flight per line: 5 lines take 900 + 5 * 200 = 1900 ms, and an empty
    // pack takes 900.
    this.scope.after(BURST_MS + FLIGHT_MS * lines.length, () => {
      this.isOver.value = true;
    });
  }

  override render() {
    const lines = this.lines.value;
    // Shared by the backdrop and the hint. Until isOver is set it does nothing, so an early click
    // cannot cut the reveal short.
    const close = () => this.isOver.value && this.onClose();
    return (
      <Backdrop class={css.dark} onClick={close}>
        <div class={css.scene} style={{ '--burst': `${BURST_MS}ms`, '--flight': `${FLIGHT_MS}ms` }}>
          <Sunburst class={css.rays} />
          <Picture class={css.pack} path="campaign/chest_open" size={320} />
          {lines.map(({ info, count }, index) => {
            // slotOf counts y upward, so its sign is turned before it goes to the stylesheet.
            const { x, y } = slotOf(index, lines.length);
            return (
              <div key={index} class={css.line} style={{ '--x': `${x}px`, '--y': `${-y}px`, '--turn': index }}>
                <ItemCell info={info} count={`X${count}`} size={150} named plain />
              </div>
            );
          })}
        </div>
        {this.isOver.value && (
          <Pressable name="btn_close" class={css.hint} onClick={close}>
            <Label size="large" tone="gold" outlined>
              点击屏幕继续
            </Label>
          </Pressable>
        )}
      </Backdrop>
    );
  }
}
