/*
 * Draws the hero's card with paging arrows, then his level, rebirths, growth and title, and below
 * them the bars and stars of his progress. All of it is read from the hero passed in, and no state
 * is kept here. The buttons hand that hero to the actions or dialogs that change him, while the
 * arrows only report a step to the parent, which decides who comes next.
 */
import { formationTitle } from '@/game/heroes/formationTitle';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import type { HeroBean } from '@/protocol';
import { Button, Cells, DialogConst, IconButton, Label, openDialog, ProgressBar, Row, Tag } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { TierStars } from '@/widgets/heroes/TierStars';
import { openHone, openRankUp, openRebirth, rename } from './detailActions';
import css from './heroes.module.css';
import { Showcase } from './Showcase';
import { t } from './wording';

/**
 * One place in the grid serves two buttons. A hero at full level is offered rebirth, and one who
 * can still rise is offered experience books, so the two never appear together.
 */
function LevelButton({ hero }: { hero: HeroBean }) {
  return hero.fullLv ? (
    <Button name="btn_rebirth" size="small" onClick={() => openRebirth(hero)}>
      {t('btn_hero_rebirth_txt')}
    </Button>
  ) : (
    <Button name="btn_use_exp_book" size="small" onClick={() => openDialog(DialogConst.UseExpBookDialog, hero)}>
      {t('btn_hero_use_exp_book_txt')}
    </Button>
  );
}

/** Who the hero is and how far he has come. */
export function DetailIdentity({ hero, onPage }: { hero: HeroBean; onPage: (step: number) => void }) {
  // May be absent, in which case the tag turns dim and shows the fallback wording.
  const title = formationTitle(hero.id);
  // The card's wrapper is keyed by the hero's id, so paging to another hero builds it afresh,
  // while a change to the same hero updates it in place. The arrows pass -1 for the previous hero
  // and 1 for the next.
  return (
    <Showcase quality={hero.quality} width={570} justify="between" gap={8} class={css.identity}>
      <Row gap={12}>
        <IconButton name="btn_last" label="上一位" icon="left" onClick={() => onPage(-1)} />
        <div key={hero.id} class={css.card}>
          <HeroCard hero={hero} size={390} rebirth hideLevel />
          <IconButton
            name="btn_change_name"
            label="改名"
            icon="quill"
            size={56}
            class={css.rename}
            onClick={() => rename(hero)}
          />
        </div>
        <IconButton name="btn_next" label="下一位" icon="right" onClick={() => onPage(1)} />
      </Row>
      <Row gap={22}>
        <Label name="txt_lv" bold size="large" outlined>
          {HeroInfo.instance.getLevel(hero.level)}
        </Label>
        <Label name="txt_rebirth" outlined>
          {t('hero_rebirth.转生次数', { num: hero.rebirthCount })}
        </Label>
        <Label name="txt_growth" tone="gold" outlined>
          {t('hero_property_growth', { num: hero.growth })}
        </Label>
        <Tag name="txt_title" tone={title ? 'gold' : 'dim'}>
          {title ?? t('hero_formation_title_-1')}
        </Tag>
      </Row>
      <Cells columns="auto 1fr auto" class={css.progress}>
        <Label tone="dim">体力</Label>
        <ProgressBar
          name="bar_strength"
          label="体力"
          class={css.wide}
          value={hero.strength}
          max={hero.strengthMax}
          caption
        />
        <Label tone="dim">经验</Label>
        <ProgressBar name="bar_exp" label="经验" tone="blue" value={hero.currExp} max={hero.needExp} caption />
        <LevelButton hero={hero} />
        <Label tone="dim">段位</Label>
        <TierStars name="wine" count={hero.wineCount} size={52} class={css.stars} />
        <Button name="btn_heroWine" kind="lacquer" size="small" onClick={() => openRankUp(hero)}>
          升段
        </Button>
        <Label tone="dim">磨砺</Label>
        <TierStars name="g" count={hero.segmentCount} size={52} class={css.stars} />
        <Button name="btn_heroUpgrade" kind="lacquer" size="small" onClick={() => openHone(hero)}>
          磨砺
        </Button>
      </Cells>
    </Showcase>
  );
}
