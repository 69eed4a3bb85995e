/*
 * Draws the update scene on a phone and owns its HotUpdate flow, which decides what is shown.
 * `start` loads the module and the assets, creates the flow and sets off the first check. `render`
 * reads the flow's signals, so each new panel redraws the scene without further calls.
 */
import { signal } from '@preact/signals';
import { quitGame } from '@/game/session/director';
import { assets } from '@/platform/assets';
import { loadFonts } from '@/platform/fonts';
import type { Scope } from '@/platform/Scope';
import { HotUpdateModule } from '@/platform/update/HotUpdateModule';
import { Button, Plate, ProgressBar, Window } from '@/ui';
import { HotUpdate, type UpdatePanel } from './HotUpdate';
import type { Scene } from './Scene';
import css from './scenes.module.css';
import { TitleCard } from './TitleCard';

function Panel({ label, progress, onSure }: UpdatePanel) {
  // Without `onSure` there is no footer, so a running download cannot be cancelled or confirmed
  // from here.
  const buttons = onSure && (
    <>
      <Button name="nobtn" kind="lacquer" onClick={quitGame}>
        取 消
      </Button>
      <Button name="btn" onClick={onSure}>
        确 定
      </Button>
    </>
  );
  return (
    <div data-screen="Update">
      <Window title="资源更新" size="small" width={1040} footer={buttons}>
        <Plate padding={32}>
          <p class={css.status} role="status">
            {label}
          </p>
          {progress !== undefined && <ProgressBar name="progressBar" tone="gold" value={progress} caption="" />}
        </Plate>
      </Window>
    </div>
  );
}

/** On a phone, brings the assets up to date before any table is read. */
export class Update implements Scene {
  readonly name = 'Update';
  /**
   * Undefined until the module and the assets have been dealt with; the logo card is shown
   * meanwhile.
   */
  private readonly flow = signal<HotUpdate | undefined>(undefined);

  constructor(private readonly onUpToDate: () => void) {}

  async start(scope: Scope): Promise<void> {
    const module = new HotUpdateModule();
    await module.load();
    // Just for this scene's picture and lettering: an index that cannot be read is the loading scene's to report.
    await assets.load().then(loadFonts, () => {});
    // The flow is published before its check begins, so that the first panel it sets is already
    // drawn.
    this.flow.value = new HotUpdate(module, scope, this.onUpToDate);
    await this.flow.value.check();
  }

  render() {
    const flow = this.flow.value;
    const picture = assets.url('scene/title');
    // Must be asked before the panel, because the panel still holds the message of the finished
    // download when the host declines.
    if (flow?.declined.value) {
      return (
        <TitleCard screen="gameOutEnd" picture={picture}>
          <h2 class={css.heading}>更新完成，请重新打开游戏</h2>
        </TitleCard>
      );
    }
    // Covers both the time before the flow exists and the pause after an error has been confirmed.
    if (!flow?.panel.value) {
      return (
        <TitleCard screen="logo" picture={picture}>
          <h2 class={css.heading}>正在检查更新</h2>
        </TitleCard>
      );
    }
    return (
      <>
        {picture && <img class={css.picture} src={picture} alt="" />}
        <Panel {...flow.panel.value} />
      </>
    );
  }
}
