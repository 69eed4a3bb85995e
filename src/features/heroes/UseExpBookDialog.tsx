/*
 * Feeds experience books to a hero, one per tap, and shows the level he has and the one that
 * follows. The grid changes only the selected index; `use` turns it into a book, checks the hero's
 * level against the player's and lets `payWithItem` decide whether the request is sent. After a
 * successful use, `showGain` adds a text over the experience bar and removes it after a fixed
 * time. The hero is followed, so his level and bar are redrawn when his data changes.
 */
import { signal } from '@preact/signals';
import { followedHero } from '@/game/heroes/followedHero';
import { formationTitle } from '@/game/heroes/formationTitle';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { HeroTrainDataManager } from '@/game/heroes/HeroTrainDataManager';
import { payWithItem } from '@/game/items/buyAndUse';
import { ItemStorage } from '@/game/items/ItemStorage';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import type { HeroBean } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { GAIN_COLOR } from '@/rules/text';
import { ask, BaseDialog, Button, Column, Grid, Label, Mark, Plate, Row, Spacer, Tag, Window } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { ItemCell } from '@/widgets/items/ItemCell';
import { ExpBar } from './ExpBar';
import css from './UseExpBookDialog.module.css';
import { t } from './wording';

const GAIN_SHOWN_MS = 1000;

/**
 * Gives 0 when the table is absent or has no entry for the book. Both users take 0 as nothing to
 * announce: `renderBook` leaves out the line and `showGain` returns.
 */
function expOf({ itemId }: ItemType): number {
  return (
    HeroTrainDataManager.instance.geteExpBookDataBean()?.find(({ expBookId }) => expBookId === itemId)?.addExp ?? 0
  );
}

function renderBook(book: ItemType) {
  return (
    <Column grow align="center" gap={6} padding={8}>
      <ItemCell id={book.itemId} count={ItemStorage.instance.getCount(book.itemId)} plain />
      <Label bold>{book.name}</Label>
      {expOf(book) > 0 && (
        <Label size="small" tone="green">
          {t('hero_train.经验增加提示', { exp: expOf(book) })}
        </Label>
      )}
    </Column>
  );
}

/** Raises a hero's level, one book at a tap. */
export class UseExpBookDialog extends BaseDialog<HeroBean> {
  private readonly hero = followedHero(this);
  /**
   * Fetched once and used by both the grid and `use`, so the selected index means the same book in
   * both.
   */
  private readonly books = ItemTypeManager.instance.getShengJiItems();
  private readonly selected = signal(0);
  /** The texts that are rising from the bar. */
  private readonly gains = signal<readonly { exp: number }[]>([]);

  override open(hero: HeroBean) {
    this.hero.value = hero;
    this.report('rows', this.books);
  }

  override render() {
    const hero = this.hero.value;
    const title = formationTitle(hero.id);
    const footer = (
      <Button name="btn_use" onClick={() => this.use()}>
        使 用
      </Button>
    );
    return (
      <Window title="武将升级" onClose={() => this.onClose()} footer={footer}>
        <Plate row gap={36} padding={32}>
          <HeroPortrait hero={hero} size={200} />
          <Column grow gap={20}>
            <Row>
              <HeroName hero={hero} title size="huge" rebirth truncate />
              {title && <Tag name="txt_title">{title}</Tag>}
              <Spacer />
            </Row>
            <Row>
              <Label name="txt_lv_now" size="large" bold>
                {HeroInfo.instance.getLv(hero.level)}
              </Label>
              <Mark icon="right" />
              <Label name="txt_lv_next" size="large" bold tone="green">
                {HeroInfo.instance.getLv(hero.level + 1)}
              </Label>
            </Row>
            <Column class={css.bar}>
              <ExpBar key={hero.id} hero={hero} />
              {this.gains.value.map((gain) => (
                <Label key={gain} class={css.gain} color={GAIN_COLOR} size="large" bold outlined>
                  {t('hero_train.经验增加提示', gain)}
                </Label>
              ))}
            </Column>
          </Column>
        </Plate>
        <Grid
          name="list"
          label="经验书"
          columns={3}
          items={this.books}
          selected={this.selected.value}
          onSelect={(_, index) => (this.selected.value = index)}
          render={renderBook}
        />
      </Window>
    );
  }

  private use() {
    const { fiefId, id, level } = this.hero.value;
    // A hero may not outgrow the player: at player level 30 a hero of level 29 can still take a
    // book, one of level 30 cannot. The test comes before the payment, so a refused tap costs
    // nothing.
    if (level >= Player.instance.getBean().level) return this.showMsg(t('hero_train.武将等级已满'));
    // The index may point at nothing if there are no books, in which case the tap does nothing.
    const book = this.books[this.selected.value];
    if (!book) return;
    // Wrapped in a function so that the request goes out only when `payWithItem` calls it. The
    // gain shown is the table's figure for one book, matching the amount of 1 in the request.
    const send = () => ask(request.hero_useExpBook(fiefId, id, book.itemId, 1), () => this.showGain(expOf(book)));
    // A paid use leaves the dialog open for the next tap; otherwise it closes.
    payWithItem(book, send, (paid) => paid || this.onClose());
  }

  private showGain(exp: number) {
    if (exp <= 0) return;
    // Each gain is a new object, and `render` uses the object itself as the key. Two gains of 100
    // in quick succession thus stay two separate labels, which keys made from the number would not
    // allow.
    this.gains.value = [...this.gains.value, { exp }];
    this.scope.after(GAIN_SHOWN_MS, () => {
      // Removing the first entry is right because every gain stays equally long, so the oldest
      // always expires first: of two added at 0 and 400 ms, the first goes at 1000 and the second
      // at 1400.
      this.gains.value = this.gains.value.slice(1);
    });
  }
}
