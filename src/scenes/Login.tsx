/*
 * Runs the stage between loading and the game: it starts the login music and presents a LoginView,
 * with the title picture beneath it.
 */
import { LoginView } from '@/features/login/LoginView';
import { assets } from '@/platform/assets';
import { SoundUntils } from '@/platform/SoundUntils';
import type { Scene } from './Scene';
import css from './scenes.module.css';

export class Login implements Scene {
  readonly name = 'Login';

  start(): void {
    SoundUntils.playMusic('login', true);
    const view = new LoginView(this.name);
    view.init();
    view.present();
  }

  render() {
    return <img class={css.picture} src={assets.url('scene/title')} alt="" />;
  }
}
