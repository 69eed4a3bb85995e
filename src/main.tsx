import { render } from 'preact';
import { SceneDirector } from '@/scenes/SceneDirector';

const director = new SceneDirector();
const Game = () => director.render();

director.enter();
document.getElementById('starting')?.remove();
render(<Game />, document.body);
