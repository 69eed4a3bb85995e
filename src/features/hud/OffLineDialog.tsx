/*
 * Reports how long the player was away, how three resources have changed and what became of his
 * queues. `open` works all of this out once, comparing the summary it is given with the present
 * state, and stores it as finished texts. Render only lays them out, so the figures stay as they
 * were at opening even if the stocks move on.
 */
import { signal } from '@preact/signals';
import { DailySignInManager } from '@/game/activities/DailySignInManager';
import { type ResourceKey, ResourceKeys } from '@/game/resources/ResourceKey';
import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { secondsUntil } from '@/game/TimeManager';
import type { OffLinkBean } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import { BaseDialog, Column, Glyph, Grid, Heading, Label, Mark, Plate, RichText, Row, Slot, Window } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { incomeText, type QueueNews, queueNews } from './absence';

const t = texts('ui_dialog');

interface Report {
  readonly seconds: number;
  readonly income: readonly { name: string; key: ResourceKey; text: string }[];
  readonly list: readonly QueueNews[];
}

/** The report after a long absence; the sign-in calendar follows. */
export class OffLineDialog extends BaseDialog<{ oldbean: OffLinkBean; time: number }> {
  override readonly layer = 'dialog_top';
  /**
   * Starts as an empty report, so render needs no case for a missing one.
   */
  private readonly absence = signal<Report>({ seconds: 0, income: [], list: [] });

  override open({ oldbean, time }: { oldbean: OffLinkBean; time: number }) {
    // `name` serves both as the list key and as the name of the label, so it must differ from line
    // to line. `before` is the stock recorded in the summary.
    const line = (name: string, key: ResourceKey, before: number) => ({ name, key, text: incomeText(key, before) });
    // `time` lies in the past, so `secondsUntil` is negative and its sign is turned: an hour ago
    // gives -3600 and is shown as 3600 seconds.
    this.absence.value = {
      seconds: -secondsUntil(time),
      income: [
        line('txt_food', ResourceKeys.food, oldbean.food),
        line('txt_copper', ResourceKeys.copper, oldbean.copper),
        line('txt_technum', ResourceKeys.tech, oldbean.techNum),
      ],
      list: queueNews(oldbean),
    };
  }

  /**
   * The reminder hangs on closing and not on opening, so that the calendar is not called up while
   * the report is still being read.
   */
  override onClose() {
    DailySignInManager.instance.remind();
    super.onClose();
  }

  override render() {
    // The tone of an income line is taken from its text: '+250' is green and '-40' is red. The
    // words for a full store are red as well unless they begin with a plus, so a change to the
    // format in `incomeText` also changes the colours here.
    const { seconds, income, list } = this.absence.value;
    return (
      <Window title="欢迎归来" height={850} closeOnPanel onClose={() => this.onClose()}>
        <RichText
          name="txt_time"
          size="large"
          align="center"
          text={t.rich('offLineDialog.离线时间文本', { time: StringUtil.getTime(seconds) })}
        />
        <Heading>离线收益</Heading>
        <Row>
          {income.map(({ name, key, text }) => (
            <Plate key={name} row grow gap={20}>
              <ResourceIcon id={key} size={92} />
              <Column gap={0}>
                <Label tone="dim">{ResourcesInfo.getResourceName(key)}</Label>
                <Label name={name} size="large" bold tone={text.startsWith('+') ? 'green' : 'red'}>
                  {text}
                </Label>
              </Column>
            </Plate>
          ))}
        </Row>
        <Heading>队列状态</Heading>
        <Grid
          name="list"
          columns={2}
          items={list}
          empty="离线期间没有进行中的队列"
          render={({ picture, text, running }) => (
            <>
              <Slot picture={picture} size={76} />
              <RichText grow text={text} />
              <Label tone={running ? 'gold' : 'green'} size="large">
                {running ? <Glyph icon="time" /> : <Mark icon="check" />}
              </Label>
            </>
          )}
        />
      </Window>
    );
  }
}
