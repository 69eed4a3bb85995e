import css from './Wordmark.module.css';

/** The game's name in gilded letters, with its seal. */
export function Wordmark() {
  return (
    <div class={css.wordmark}>
      <h1 class={css.name}>Wrenfold</h1>
      <span class={css.seal} aria-hidden="true">
        三国
      </span>
    </div>
  );
}
