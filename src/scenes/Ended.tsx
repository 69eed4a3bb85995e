import { assets } from '@/platform/assets';
import { SoundUntils } from '@/platform/SoundUntils';
import { Button } from '@/ui';
import type { Scene } from './Scene';
import css from './scenes.module.css';
import { TitleCard } from './TitleCard';

/** A page cannot close itself, so ending the game leaves this still one, back where the run began. */
export class Ended implements Scene {
  readonly name = 'Enter';

  constructor(private readonly message: string) {}

  start(): void {
    SoundUntils.stopAll();
  }

  render() {
    return (
      <TitleCard screen="Ended" picture={assets.url('scene/title')}>
        <h2 class={css.heading}>{this.message}</h2>
        <Button name="btn_restart" onClick={() => location.reload()}>
          重新开始
        </Button>
      </TitleCard>
    );
  }
}
