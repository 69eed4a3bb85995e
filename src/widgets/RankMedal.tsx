import css from './RankMedal.module.css';

const METALS = [css.gold, css.silver, css.bronze];

/** A place in a ranking: a medal for the first three, and the number for any other. */
export function RankMedal({ rank }: { rank: number }) {
  const metal = METALS[rank - 1];
  if (!metal) return <span>{rank}</span>;
  return (
    <span class={css.medal} role="img" aria-label={`第${rank}名`}>
      <span class={`${css.disc} ${metal}`}>{'壹贰叁'[rank - 1]}</span>
    </span>
  );
}
