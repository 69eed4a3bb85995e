/*
 * Shows the health advice while it loads the tables, starts the managers and applies the settings,
 * then goes on to the login scene. The `state` signal drives the card: `failed` adds a retry
 * button, and `ready` starts the fade. The order in `start` is binding, because managers and
 * settings read what the tables brought. What the retry button does depends on how far the start
 * had come.
 */
import { signal } from '@preact/signals';
import { director } from '@/game/session/director';
import { AssetConst } from '@/platform/AssetConst';
import { assets } from '@/platform/assets';
import { loadFonts } from '@/platform/fonts';
import type { Scope } from '@/platform/Scope';
import { SoundUntils } from '@/platform/SoundUntils';
import { Config } from '@/rules/Config';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { Lang, Properties } from '@/rules/text';
import { Button } from '@/ui';
import type { Scene } from './Scene';
import css from './scenes.module.css';
import { applyConnectionSettings } from './settings';
import { startManagers } from './startup';
import { TitleCard } from './TitleCard';

/**
 * The advice stands for 4 seconds and fades for 2, so Login is asked for 6 seconds after
 * everything is ready.
 */
const HOLD_MS = 4000;
const FADE_MS = 2000;

const HEALTH_ADVICE = [
  '抵制不良游戏，拒绝盗版游戏。',
  '注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。',
  '合理安排时间，享受健康生活。',
];

/** Loads every table and starts every manager, once in a run. */
export class Loading implements Scene {
  readonly name = 'Loading';
  private readonly state = signal<'loading' | 'failed' | 'ready'>('loading');
  private readonly picture = signal<string | undefined>(undefined);
  private retry: (() => void) | undefined;

  /**
   * The director does not wait for this promise, so a failure has to end here as a state of the
   * card.
   */
  async start(scope: Scope): Promise<void> {
    this.state.value = 'loading';
    // Until the tables are in, a retry simply runs the whole start again in the same scope.
    this.retry = () => this.start(scope);
    try {
      await this.loadTables();
      // Some managers may have started when one fails, and none can start twice in a run.
      this.retry = () => location.reload();
      AssetConst.init();
      startManagers();
      applyConnectionSettings();
      // Only now, since its storage keys begin with the channel code.
      SoundUntils.init();
    } catch (error) {
      console.warn('The game could not be loaded:', error);
      this.state.value = 'failed';
      return;
    }
    // Lets the card begin its animation, whose delay and duration add up to the timer below.
    this.state.value = 'ready';
    scope.after(HOLD_MS + FADE_MS, () => director.loadScene('Login'));
  }

  render() {
    const state = this.state.value;
    const fade = { animationDelay: `${HOLD_MS}ms`, animationDuration: `${FADE_MS}ms` };
    return (
      <TitleCard screen="Loading" picture={this.picture.value} state={state} style={fade}>
        <h2 class={css.heading}>健康游戏忠告</h2>
        <ul class={css.advice}>
          {HEALTH_ADVICE.map((line) => (
            <li key={line}>{line}</li>
          ))}
        </ul>
        {state === 'failed' && (
          <div class={css.failure} role="alert">
            加载失败，请检查网络后重试。
            <Button name="btn_retry" onClick={() => this.retry?.()}>
              重 试
            </Button>
          </div>
        )}
        <p class={css.particulars}>
          部分图标改自 game-icons.net/about.html#authors 所列作者的作品，依 creativecommons.org/licenses/by/3.0 许可使用
        </p>
      </TitleCard>
    );
  }

  private async loadTables(): Promise<void> {
    await assets.load();
    // Not awaited, so slow fonts do not hold back the tables.
    void loadFonts();
    // The address is asked for only after the assets have loaded; until then the card has no
    // picture.
    this.picture.value = assets.url('scene/title');
    await Lang.instance.init(assets);
    await Properties.instance.init(assets);
    await JsonLoad.instance.init(assets);
    await Config.instance.load1(assets);
  }
}
