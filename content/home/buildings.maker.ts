/*
 * Packs the art of the home city into two atlases, one of still sprites and one of animation
 * frames, and writes two sizes of icon for each kind of building. The drawings come from the
 * neighbouring modules as functions, listed here in an order that gives them their names. Stills
 * are drawn once for each tier or number, while a loop is drawn six times at even steps of its
 * phase. Everything is then written at once.
 */
import { Plot } from '@/rules/buildings/places';
import { type Frame, mirrored, svgDocument, times } from '../art/svg';
import { maker } from '../pipeline/maker';
import { CAMPS, SQUATTERS } from './bandits';
import { battleMarker, builders, cloudCover, cranes, driftingCloud, hallBuilders, padlock } from './effects';
import { arena, drillGround, garrison, greatAcademy, infirmary, market, palace, prison, smithy } from './landmarks';
import { academy, clinic, emptyPlot, farm, houses, infantryCamp, scaffolding, type Tier, workshop } from './plots';

const TIERS: Tier[] = [0, 1, 2];
/**
 * The phases are 0, 1/6 and so on to 5/6. Phase 1 is left out, because it would repeat the first
 * frame and make the loop stutter.
 */
const FRAMES_PER_LOOP = 6;

/** By building type, from 1. */
const BUILDINGS = [palace, houses, farm, academy, infantryCamp, workshop, clinic];
/** By portal number, from 1. */
const PORTALS = [market, drillGround, smithy, arena, prison];
/**
 * The value of each plot becomes part of the sprite's name, so changing those values renames the
 * sprites.
 */
const FIXED = { [Plot.academy]: greatAcademy, [Plot.barracks]: garrison, [Plot.hospital]: infirmary };

/** Every sprite is drawn around the middle of this frame, and trimmed when it is packed. */
const SPRITE: Frame = { left: -380, top: -380, width: 760, height: 760 };
const SMALL_SPRITE: Frame = { left: -160, top: -160, width: 320, height: 320 };
const CENTRED = { x: 0.5, y: 0.5 };

const PLOT_ICON: Frame = { left: -175, top: -210, width: 350, height: 350 };
/**
 * Larger than the plot's frame and off centre, reaching farther to the right and upwards, to take
 * in the whole palace.
 */
const PALACE_ICON: Frame = { left: -245, top: -375, width: 590, height: 590 };

const LOOPS: Record<string, (phase: number) => string> = {
  ...Object.fromEntries(SQUATTERS.map((draw, index) => [`squatters${index + 1}`, draw])),
  ...Object.fromEntries(CAMPS.map((draw, index) => [`camp${index + 1}`, draw])),
  builders,
  hallBuilders,
  battleMarker,
  fowl1: cranes,
  // The same birds flying the other way, up and to the right.
  fowl2: (phase) => mirrored(cranes(phase)),
};

function stills(): Record<string, string> {
  const drawings = [
    ...BUILDINGS.flatMap((draw, index) => TIERS.map((tier) => [`building${index + 1}_${tier}`, draw(tier)])),
    ...PORTALS.map((draw, index) => [`portal${index + 1}`, draw()]),
    ...Object.entries(FIXED).map(([position, draw]) => [`fixed${position}`, draw()]),
    ...times(3, (index) => [`cover${index}`, cloudCover(index)]),
    ...Object.entries({ emptyPlot: emptyPlot(), scaffolding: scaffolding(), lock: padlock(), cloud: driftingCloud() }),
  ];
  // A missing drawing becomes an empty picture under its name.
  return Object.fromEntries(drawings.map(([name, drawing = '']) => [name, svgDocument(SPRITE, drawing)]));
}

export default maker(async (out) => {
  const loops = Object.entries(LOOPS).map(([name, draw]) => ({
    name,
    frames: times(
      FRAMES_PER_LOOP,
      (index) => [`${name}_${index}`, svgDocument(SMALL_SPRITE, draw(index / FRAMES_PER_LOOP))] as const,
    ),
  }));
  // Lists each loop's frames by the very names under which they are packed below, in playing
  // order.
  const animations = Object.fromEntries(loops.map(({ name, frames }) => [name, frames.map(([frame]) => frame)]));
  // The position in this list decides the type number, so the squatters and the empty plot must
  // stay ahead of the buildings, which appear in their middle tier.
  const icons = [SQUATTERS[0]?.(0) ?? '', emptyPlot(), ...BUILDINGS.map((draw) => draw(1))].flatMap(
    (drawing, index) => {
      // Squatters get -1, the empty plot 0 and the palace 1.
      const type = index - 1;
      const frame = type === 1 ? PALACE_ICON : PLOT_ICON;
      // Dividing by the frame's width makes both kinds equally large: the factor for 640 is about
      // 1.83 for a plot and 1.08 for the palace.
      return [
        out.picture(`icon/buildtype/${type}`, svgDocument(frame, drawing, 640 / frame.width)),
        out.picture(`icon/build_small/${type}`, svgDocument(frame, drawing, 200 / frame.width)),
      ];
    },
  );
  await Promise.all([
    out.atlas('home/buildings', stills(), { anchor: CENTRED, quality: 90 }),
    out.atlas('home/life', Object.fromEntries(loops.flatMap(({ frames }) => frames)), { anchor: CENTRED, animations }),
    ...icons,
  ]);
});
