/*
 * Takes one battle report from loading to result. After the pictures load, a field is set up, the
 * drum sounds, and the opening passes before ActionControl starts the fight. A frame callback
 * moves the current field's clock, and with it the battle, while draw paints the state of that
 * moment. Playing again swaps in a new field but keeps the painter and its loaded pictures.
 */
import { batch, signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import type { Scope } from '@/platform/Scope';
import { SoundUntils } from '@/platform/SoundUntils';
import { Loadbar } from '@/ui';
import { ActionControl } from './ActionControl';
import { type Audience, BattleField } from './BattleField';
import { BattleResult } from './BattleResult';
import { FieldPainter } from './FieldPainter';
import type { BattleReport } from './parseReport';
import { hostCels, sceneOf } from './scene';
import { weatherCels } from './weather';

const OPENING_MS = 1200;
/** After a hidden tab or a stall the battle goes on where it was, rather than in one burst. */
const LONGEST_FRAME_MS = 250;

/** The showing of one report: its loading, its opening, each play of it, and its result. */
export class Replay {
  readonly painter: FieldPainter;
  /** Absent while the pictures load. */
  readonly field = signal<BattleField | undefined>(undefined);
  readonly opening = signal(false);
  /**
   * Made once and handed to each new field, so the top bar can hold on to the same signal when the
   * battle is played again.
   */
  readonly strengths = signal({ attack: 0, defence: 0 });
  readonly result: BattleResult;

  constructor(
    readonly report: BattleReport,
    private readonly scope: Scope,
    leave: () => void,
  ) {
    this.painter = new FieldPainter(report, scope);
    this.result = new BattleResult(report, { rePlay: () => this.rePlay(), leave });
    scope.add(() => this.result.destroy());
  }

  async start(): Promise<void> {
    SoundUntils.playMusic('fight');
    const bar = new Loadbar();
    // Tied to the scope as well, so that leaving during the load takes the bar down.
    const removeBar = this.scope.add(() => bar.destroy());
    const loaded = this.painter.load((done, total) => bar.setPre(done, total));
    bar.present();
    await loaded;
    removeBar();

    const field = this.clearField();
    this.opening.value = true;
    field.effects.sound('drum');
    field.clock.after(OPENING_MS, () => this.play(field));
    // Looks the field up on each frame, so a new one is picked up after a replay. A stall of 4000
    // ms moves the clock by 250, and batching joins the signal changes of one frame into a single
    // update.
    this.scope.onFrame((elapsed) => batch(() => this.field.value?.clock.advance(Math.min(elapsed, LONGEST_FRAME_MS))));
  }

  /** The play goes on behind the panel. */
  showResult(): void {
    // Both the skip button and the end of the play come here, and the check keeps the panel from
    // being presented twice.
    if (!this.result.shown) this.result.present({ won: this.report.win });
  }

  draw(): void {
    const { painter, report } = this;
    const field = this.field.value;
    if (!field) return;
    // The labels subscribe to this time, which keeps them in step with the canvas.
    field.drawnAt.value = field.clock.now;
    const weather = weatherCels(report.weather, painter.camera.view, field.clock.now);
    // Later cels are drawn over earlier ones, so the weather covers the units.
    painter.draw([...hostCels(field), ...sceneOf(field), ...weather]);
  }

  private rePlay(): void {
    SoundUntils.playMusic('fight');
    // Starts without the opening, as play is called at once.
    this.play(this.clearField());
  }

  private clearField(): BattleField {
    // The last factor for playSound runs from 0.9 to just under 1.1; a random value of 0.5 gives
    // 1.
    const audience: Audience = {
      playerId: Player.instance.getBean().playerId,
      strengths: this.strengths,
      // A volley of one and the same recording would rattle.
      sound: (name) => SoundUntils.playSound(name, false, 0.9 + 0.2 * Math.random()),
    };
    this.field.value = new BattleField(this.report, this.painter, audience);
    return this.field.value;
  }

  private play(field: BattleField): void {
    this.opening.value = false;
    // Changes only the sound; the result panel waits for the separate finished callback.
    const ended = () => {
      SoundUntils.pauseMusic();
      SoundUntils.playSound(this.report.win ? 'win' : 'lose');
    };
    new ActionControl(field, { ended, finished: () => this.showResult() }).play();
  }
}
