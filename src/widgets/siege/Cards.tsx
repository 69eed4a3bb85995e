/*
 * Groups the marches' cards into piles and pins each pile to the place of its first hero, whose
 * card is the one shown.
 */
import { useMemo } from 'preact/hooks';
import type { Point } from '@/platform/canvas/geometry';
import { texts } from '@/rules/text';
import { RichText } from '@/ui';
import { HeroTitle } from './HeroTitle';
import css from './map.module.css';
import { Pin } from './Pin';
import type { SiegeBoard } from './SiegeBoard';
import { type Pile, stackCards } from './stackCards';

const t = texts('SiegeBattle');

function PileOfCards({ heroes, lift }: Pile) {
  const [top] = heroes;
  const num = heroes.length;
  // Memoised because the lift can change with the camera while the card stays the same.
  const contents = useMemo(
    () => (
      <>
        <HeroTitle {...top.card} />
        {num > 1 && (
          <RichText name="herogroup" size="small" class={css.group} text={t.rich('siegebattle.部队数量', { num })} />
        )}
      </>
    ),
    [top, num],
  );
  // An undefined lift hides the pile but keeps it mounted; a lift of 0 is shown.
  return (
    <Pin at={top.place.value} class={css.moving}>
      <div class={css.pile} style={{ '--lift': `${lift ?? 0}px` }} hidden={lift === undefined}>
        {contents}
      </div>
    </Pin>
  );
}

/** A card for each march, and a count where several hold one cell. Nearer cards cover the stems of farther ones. */
export function Cards({ board, cityTitleAt }: { board: SiegeBoard; cityTitleAt: Point | undefined }) {
  // Later elements paint over earlier ones, so reversing puts the first pile from `stackCards` on
  // top.
  return stackCards(board.hosts.heroes.value, board.camera.zoom, cityTitleAt)
    .reverse()
    .map((pile) => <PileOfCards key={pile.heroes[0].march.id} {...pile} />);
}
