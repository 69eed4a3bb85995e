import { render } from 'preact';
import { SceneDirector } from '@/scenes/SceneDirector';

const starting = document.getElementById('starting');

// In a browser that is too old, the page has put a notice in its place.
if (starting) {
  const director = new SceneDirector();
  const Game = () => director.render();

  director.enter();
  starting.remove();
  render(<Game />, document.body);
}
