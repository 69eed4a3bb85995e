/*
 * Paints the home map with Pixi in three parts: ground tiles at the bottom, sorted figures above
 * them and the sky on top. Tiles start as plain tinted rectangles and get their pictures from
 * `load` or `loadRest`. Once the atlases are there, an effect passes the wanted figures to
 * `place`, which keeps one sprite for each in `figures`. `update` then runs per frame, hides what
 * is out of view and picks the animation frame. Bounds are kept in map coordinates, where y grows
 * upwards, and sprites in Pixi's, where it grows downwards.
 */
import { effect } from '@preact/signals';
import { Container, Sprite, Texture } from 'pixi.js';
import type { Camera } from '@/platform/canvas/Camera';
import { flip, overlaps, type Rect, rectAround } from '@/platform/canvas/geometry';
import { Textures } from '@/platform/canvas/Textures';
import { inAdvance } from '@/platform/inAdvance';
import { loadOnce } from '@/platform/loadOnce';
import type { Scope } from '@/platform/Scope';
import { HOME_GROUND, homeGroundTiles } from '@/rules/buildings/homeGround';
import { EffectControl } from './EffectControl';
import { HomeArt } from './HomeArt';
import { FIGURE_LAYERS, type Figure } from './Site';

const LOCKED_TINT = 0xb0adad;
const NO_TINT = 0xffffff;
/** What a stretch of ground shows until its picture has arrived. */
const GRASS_TINT = 0x7f9a65;
/** No figure reaches beyond this around its foot. */
const FIGURE_REACH = { width: 720, height: 720 };

type Tile = ReturnType<typeof groundTile>;

interface Drawn {
  readonly sprite: Sprite;
  readonly bounds: Rect;
}

function groundTile({ path, left, top, width, height }: ReturnType<typeof homeGroundTiles>[number]) {
  const sprite = new Sprite({ texture: Texture.WHITE, tint: GRASS_TINT, x: left, y: top, width, height });
  // On the map a rectangle starts at its lowest y, so the tile's bottom edge is flipped, not its
  // top.
  return { path, sprite, bounds: { ...flip({ x: left, y: top + height }), width, height } };
}

/** The canvas side of the home map: ground, figures and sky. */
export class HomeScene {
  readonly world = new Container();

  private readonly standing = new Container({ sortableChildren: true });
  private readonly tiles = homeGroundTiles().map(groundTile);
  private readonly figures = new Map<string, Drawn & { art: string }>();
  private readonly textures: Textures;
  /**
   * `load` and `loadRest` both go through this wrapper and not straight to `furnish`, since each
   * run of `furnish` adds another sky layer and another effect.
   */
  private readonly loadArt = loadOnce(() => this.furnish());
  private art: HomeArt | undefined;
  private sky: EffectControl | undefined;
  private time = 0;

  constructor(
    private readonly scope: Scope,
    private readonly camera: Camera,
    private readonly wanted: () => Figure[],
  ) {
    this.textures = new Textures(scope);
    this.world.addChild(...this.tiles.map(({ sprite }) => sprite), this.standing);
    scope.add(() => {
      // The sky's layer is a child of `world`, so it goes first. It is undefined if the atlases
      // did not arrive.
      this.sky?.destroy();
      this.world.destroy({ children: true });
    });
  }

  /** Fetches what the camera sees. What fails to arrive is left to `loadRest`. */
  async load(progress: (fraction: number) => void): Promise<void> {
    const { view } = this.camera;
    const inView = this.tiles.filter(({ bounds }) => overlaps(bounds, view));
    // The two atlases count as one picture. With four tiles in view there are five, and progress
    // moves in steps of 0.2.
    const pictures = [this.loadArt(), ...inView.map((tile) => this.lay(tile))];
    let settled = 0;
    const count = () => progress(++settled / pictures.length);
    // `finally` counts failures too, so progress reaches 1 even when pictures are missing.
    await Promise.allSettled(pictures.map((picture) => picture.finally(count)));
  }

  /** Fetches all that is still missing. A city is lost without its buildings, but not without a piece of its meadows. */
  async loadRest(): Promise<void> {
    // `lay` swaps the white texture only after a picture has arrived, so a tile whose download
    // failed is found again here.
    const bare = this.tiles.filter(({ sprite }) => sprite.texture === Texture.WHITE);
    for (const tile of bare) inAdvance(this.scope, (scope) => this.lay(tile, new Textures(scope)));
    // Only the atlases are awaited, so only their failure reaches the caller.
    await this.loadArt();
  }

  clearSky() {
    this.sky?.reset();
  }

  update(elapsed: number) {
    this.time += elapsed;
    const { view } = this.camera;
    for (const { sprite, bounds } of this.tiles) sprite.visible = overlaps(bounds, view);
    for (const { sprite, bounds, art } of this.figures.values()) {
      sprite.visible = overlaps(bounds, view);
      // Hidden figures skip the lookup. As the frame depends on the total time, they are in step
      // again when they return. A name without a picture shows an empty texture.
      if (sprite.visible) sprite.texture = this.art?.texture(art, this.time) ?? Texture.EMPTY;
    }
    this.sky?.update(elapsed, view);
  }

  private async furnish() {
    const { textures } = this;
    const [stills, loops] = await Promise.all([textures.atlas('home/buildings'), textures.atlas('home/life')]);
    this.art = new HomeArt(stills, loops);
    this.sky = new EffectControl(this.art);
    // Added after `standing`, which puts the sky above all figures.
    this.world.addChild(this.sky.layer);
    // The effect runs at once and again whenever a signal read by `wanted` changes. The scope gets
    // its disposer, which ends it with the scene.
    this.scope.add(effect(() => this.place(this.wanted())));
  }

  private async lay({ path, sprite }: Tile, textures = this.textures) {
    // If this rejects, the next line is not reached and the tile keeps its grass colour.
    sprite.texture = await textures.picture(path);
    sprite.tint = NO_TINT;
  }

  private place(figures: Figure[]) {
    // Art and place make up the key, so an unchanged figure keeps its sprite when records change.
    // Two figures with the same key share one sprite.
    const wanted = new Map(figures.map((figure) => [`${figure.art}@${figure.at.x},${figure.at.y}`, figure]));
    for (const [key, { sprite }] of this.figures) {
      if (wanted.has(key)) continue;
      sprite.destroy();
      this.figures.delete(key);
    }
    for (const [key, figure] of wanted) {
      const drawn = this.figures.get(key) ?? this.draw(figure);
      // Set on every pass, because `grey` is not part of the key: when a building unlocks, its
      // existing sprite has to lose the tint.
      drawn.sprite.tint = figure.grey ? LOCKED_TINT : NO_TINT;
      this.figures.set(key, drawn);
    }
  }

  private draw({ art, at, layer }: Figure) {
    // The layer outweighs the place, and within a layer the lower figure stands in front. On a
    // ground 1000 high, a building at y 300 gets -300, one at y 100 gets -100, and a sign at y 300
    // gets 2 * 1000 - 300 = 1700.
    const zIndex = FIGURE_LAYERS.indexOf(layer) * HOME_GROUND.height - at.y;
    const sprite = this.standing.addChild(new Sprite({ anchor: 0.5, position: flip(at), zIndex }));
    return { sprite, art, bounds: rectAround(at, FIGURE_REACH) };
  }
}
