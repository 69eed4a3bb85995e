/*
 * Lists the player's queues in a drawer and redraws them every second, so that the countdowns
 * move. `queueItems` supplies the rows, and a row counts as busy when it has a `time`. A tap on a
 * row goes to the item's own `onTap`, while the button of a busy row has a separate action.
 * Whether the drawer is open is kept in a signal that belongs to the caller, so it survives this
 * component.
 */
import type { Signal } from '@preact/signals';
import { secondsUntil } from '@/game/TimeManager';
import { AssetConst } from '@/platform/AssetConst';
import { StringUtil, texts } from '@/rules/text';
import {
  Button,
  Column,
  everySecond,
  Label,
  List,
  MainConst,
  MainType,
  Mark,
  Picture,
  Pressable,
  ProgressBar,
  Row,
} from '@/ui';
import type { BusyItem, QueueItem } from './QueueItem';
import css from './QueuePanel.module.css';
import { queueItems } from './queueItems';

const t = texts('ui_main');

/** Two texts that fade in and out by turns in one place. */
function ByTurns({ first, second }: { first: string; second?: string }) {
  // A lone text goes without the class for taking turns, or it would fade out with nothing to
  // follow it.
  return (
    <span class={second ? `${css.name} ${css.turns}` : css.name}>
      <span>{first}</span>
      {second && <span>{second}</span>}
    </span>
  );
}

function Busy({ item }: { item: BusyItem }) {
  const { name1, name2, siege, time, allTime, button } = item;
  // While time is left, the row shows a countdown and a bar: with `allTime` 600 and 150 seconds
  // left, 450 of 600 is filled. At zero both vanish and the siege texts, if there are any, take
  // their place. The test `!(left > 0)` is the exact opposite of the one for the bar, so the two
  // are not shown together even if `left` is not a number.
  const left = secondsUntil(time);
  return (
    <>
      <Column grow gap={2}>
        <Row gap={8} justify="between">
          <ByTurns first={name1} second={name2} />
          {left > 0 && (
            <Label size="small" tone="gold" class={css.time}>
              {StringUtil.getTime(left)}
            </Label>
          )}
        </Row>
        {left > 0 && <ProgressBar value={allTime - left} max={allTime} />}
        {siege && !(left > 0) && <ByTurns first={siege[0]} second={siege[1]} />}
      </Column>
      <Button
        name="btn"
        size="small"
        class={css.action}
        kind={button.kind}
        disabled={!button.onClick}
        onClick={button.onClick}
      >
        {button.label}
      </Button>
    </>
  );
}

function QueueRow({ item }: { item: QueueItem }) {
  // The presence of the key decides, not its value, so an idle item must not carry a `time` at
  // all, not even an undefined one.
  return (
    <div class={css.row} data-busy={'time' in item}>
      <Picture src={AssetConst.getArrayListUrl(item.type)} size={40} />
      {'time' in item ? (
        <Busy item={item} />
      ) : (
        <>
          <Label grow size="small" tone="dim">
            {t(`left_list_kong.${item.type}`)}
          </Label>
          <Mark icon="plus" />
        </>
      )}
    </div>
  );
}

/** What is running and what stands idle, in a panel that slides out of the way. */
export function QueuePanel({ open }: { open: Signal<boolean> }) {
  everySecond();
  // The rows depend on whether the home city is on show.
  const items = queueItems(MainConst.mainType === MainType.HOME);
  // A closed panel stays in the document so that it can slide, and `inert` keeps its rows from
  // being tapped or focused meanwhile. The handle lies outside the inert part, or the panel could
  // not be opened again. With no items, the handle goes too.
  return (
    <div class={css.room}>
      {items.length > 0 && (
        <div class={css.drawer} data-open={open.value}>
          <div class={css.panel} inert={!open.value}>
            <List
              name="list"
              label="队列"
              bare
              gap={0}
              items={items}
              onSelect={(item) => item.onTap()}
              render={(item) => <QueueRow item={item} />}
            />
          </div>
          <Pressable
            name="btn_leftlist"
            label={open.value ? '收起队列' : '展开队列'}
            class={css.handle}
            onClick={() => (open.value = !open.value)}
          >
            <Mark icon={open.value ? 'left' : 'right'} />
          </Pressable>
        </div>
      )}
    </div>
  );
}
