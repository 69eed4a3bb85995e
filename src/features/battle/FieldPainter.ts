import { effect, untracked } from '@preact/signals';
import { Container, Sprite, type Spritesheet } from 'pixi.js';
import { assets } from '@/platform/assets';
import { Camera } from '@/platform/canvas/Camera';
import { CutOuts } from '@/platform/canvas/CutOuts';
import { flip } from '@/platform/canvas/geometry';
import { Textures } from '@/platform/canvas/Textures';
import type { Scope } from '@/platform/Scope';
import { stageSize } from '@/platform/stage';
import { atlasesOf, backdropsOf } from './art';
import { CELL_SIZE } from './BattleField';
import type { BattleReport } from './parseReport';
import type { Cel } from './scene';
import { WEATHERS } from './weather';

/** A wider grid than this is a damaged one. */
const MOST_COLUMNS = 40;
/** The camera snaps to whole pixels, which would bare the picture's edge. */
const BLEED = 8;

/** Holds a report's pictures, and draws whatever cels it is given over the battlefield. */
export class FieldPainter {
  readonly camera = new Camera();
  private readonly backdrop = new Sprite({ anchor: { x: 0.5, y: 1 } });
  private readonly sprites = new Container<Sprite>();
  readonly world = new Container({ children: [this.backdrop, this.sprites] });
  private readonly atlases = new Map<string, Spritesheet>();
  private readonly textures: Textures;
  private readonly cutOuts: CutOuts;

  constructor(
    private readonly report: BattleReport,
    private readonly scope: Scope,
  ) {
    this.textures = new Textures(scope);
    this.cutOuts = new CutOuts(scope);
    scope.add(() => this.world.destroy({ children: true }));
  }

  get gridWidth(): number {
    return Math.min(this.report.columns, MOST_COLUMNS) * CELL_SIZE;
  }

  get width(): number {
    return Math.max(this.backdrop.texture.width, this.gridWidth);
  }

  clipsIn(atlas: string): number {
    return Object.keys(this.atlases.get(atlas)?.animations ?? {}).length;
  }

  /** A picture that is unknown or fails to load is left out of the replay. */
  async load(progress: (done: number, total: number) => void): Promise<void> {
    const known = atlasesOf(this.report).filter((path) => assets.has(path));
    const loads = [
      this.loadBackdrop(),
      ...known.map(async (path) => this.atlases.set(path, await this.textures.atlas(path))),
    ];
    let done = 0;
    await Promise.all(
      loads.map((load) =>
        load.catch((error) => console.warn('err:', error)).then(() => progress(++done, loads.length)),
      ),
    );
    this.scope.add(effect(() => this.fit()));
  }

  draw(cels: readonly Cel[]): void {
    let used = 0;
    for (const { atlas, clip, cycles, at, mirrored, rotation = 0, alpha = 1, scale = 1 } of cels) {
      const sheet = this.atlases.get(atlas);
      const frames = sheet?.animations[clip];
      const frame = frames ? frames[Math.floor((cycles % 1) * frames.length)] : sheet?.textures[clip];
      if (!frame) continue;
      const texture = this.cutOuts.of(frame, mirrored);
      const sprite = this.sprites.children[used++] ?? this.sprites.addChild(new Sprite());
      const { x, y } = flip(at);
      // On whole pixels a figure is sharper, and cheaper to draw without a GPU.
      Object.assign(sprite, { texture, x: Math.round(x), y: Math.round(y), rotation, alpha, visible: true });
      sprite.anchor.copyFrom(texture.defaultAnchor ?? { x: 0.5, y: 0.5 });
      sprite.scale.set(scale);
    }
    for (const spare of this.sprites.children.slice(used)) spare.visible = false;
  }

  private async loadBackdrop(): Promise<void> {
    const picture = backdropsOf(this.report).find((path) => assets.has(path));
    if (picture) this.backdrop.texture = await this.textures.picture(picture);
    this.backdrop.tint = WEATHERS[this.report.weather]?.tint ?? '#ffffff';
  }

  /** The field stands on the stage's bottom edge, and its picture grows to cover a wider or a taller stage. */
  private fit(): void {
    const { width, backdrop } = this;
    const stage = stageSize.value;
    backdrop.x = width / 2;
    const rise = stage.height / backdrop.texture.height;
    backdrop.scale.set(Math.max(rise, Math.max(width, stage.width + BLEED) / backdrop.texture.width), rise);
    untracked(() => {
      this.camera.setLimits({ bounds: { x: 0, y: 0, width, height: stage.height } });
      this.camera.moveTo({ x: width / 2, y: stage.height / 2 });
    });
  }
}
