/*
 * Draws the battle's blows, shots, halos, ground patches, banners and weather as SVG frames and
 * packs them into atlases. An Effect is a function from a time between 0 and 1 to a drawing around
 * the origin, and the small helpers at the top are combined into the tables ONCE and LOOPS. The
 * maker samples each effect at eight times: ONCE at the middle of each eighth, LOOPS at its start.
 * Since every frame is drawn afresh, helpers that scatter things must create their generator anew
 * from a fixed seed, or the pieces would jump between frames.
 */
import { lit, palette, shaded } from '../art/palette';
import {
  circle,
  ellipse,
  group,
  line,
  moved,
  outlined,
  type Point,
  polygon,
  repeat,
  shape,
  spread,
  stroke,
  svgDocument,
  times,
  wash,
} from '../art/svg';
import { maker } from '../pipeline/maker';
import { random } from '../pipeline/random';
import { CLOTH } from './colours';

/** Draws an effect when this share of it has passed. */
type Effect = (time: number) => string;

const FLASH = '#fffbe0';
const DUST = '#dcc9a2';
/**
 * A squash below 1 flattens the circle, as if it lay on the ground.
 */
const polar = (angle: number, radius: number, squash = 1): Point => [
  Math.cos(angle) * radius,
  Math.sin(angle) * radius * squash,
];
/**
 * Stays fully opaque until about time 0.55, then fades evenly to 0 at time 1.
 */
const fading = (time: number, ...drawn: string[]) => group({ opacity: Math.min(1, 2.2 * (1 - time)) }, ...drawn);
/**
 * Lifts a blow from the feet, where the origin is, towards the body.
 */
const raised = (content: string) => moved([0, -20], content);

/**
 * The count is also the seed, so a spark keeps its angle and reach through the frames. Its inner
 * end runs from 0 to the full reach while the outer runs from 0.3 to 1.05 of it, so the streak
 * shortens as it flies out.
 */
function sparks(time: number, count: number, reach: number, color = '#ffd45c'): string {
  const rng = random(count);
  return repeat(count, () => {
    const [angle, far] = [rng.range(0, 2 * Math.PI), reach * rng.range(0.55, 1)];
    return line([polar(angle, far * time), polar(angle, far * (0.3 + time * 0.75))], color, 3.6 - time * 2.4);
  });
}

/**
 * Seeded by the count like sparks, so two effects with equal counts share one arrangement. The
 * cloud spreads with the square root of time, fast at first, but rises evenly. Each puff is a
 * darker circle with a smaller, lighter one up and to the left, which gives it volume.
 */
function puffs(time: number, count: number, reach: number, color = DUST): string {
  const rng = random(count);
  const swell = Math.sqrt(time);
  const drawn = repeat(count, () => {
    const [x, y] = polar(rng.range(0, 2 * Math.PI), reach * rng.range(0.2, 0.7) * swell, 0.45);
    const [radius, rise] = [reach * rng.range(0.14, 0.26) * (0.5 + swell * 0.6), reach * time * rng.range(0.1, 0.5)];
    return (
      circle([x, y - rise], radius, shaded(color, 0.16)) +
      circle([x - radius * 0.2, y - rise - radius * 0.2], radius * 0.72, lit(color, 0.2))
    );
  });
  return group({ opacity: 0.85 * (1 - time ** 2) }, drawn);
}

/**
 * Odd corners lie on the inner radius; even ones alternate between the full outer radius and 0.72
 * of it. An odd number of points breaks that alternation where the outline closes: with five, the
 * last and the first are both long, which gives the boulder its uneven shape.
 */
const star = (points: number, outer: number, inner: number, color: string) =>
  polygon(
    times(points * 2, (index) => polar((index * Math.PI) / points, index % 2 ? inner : outer * (index % 4 ? 0.72 : 1))),
    color,
  );

/**
 * A crescent that reaches full size at time 0.3 and thins as its lower edge rises towards the
 * upper. Times of 0 or less draw nothing, so a caller can delay a cut by subtracting: the second
 * one in the slash uses time - 0.2 and first shows in the third frame, at 0.3125.
 */
const cut = (time: number, angle: number) =>
  time <= 0
    ? ''
    : group(
        { transform: `rotate(${angle}) scale(${Math.min(1, 0.4 + time * 2)})` },
        shape(`M-66 10Q0-42 66 10Q0 ${-8 - time * 28} -66 10Z`, FLASH, outlined('#ffb545', 2)),
      );

/**
 * The radius grows with the square root of time, quick at first, while the line thins from 7 to 0.
 */
const ring = (time: number, reach: number, color: string) =>
  ellipse([0, 0], reach * time ** 0.5, reach * time ** 0.5 * 0.45, 'none', outlined(color, 7 * (1 - time)));

/**
 * Stones drift sideways evenly and follow a parabola in height. The product time * (1 - time) is 0
 * at both ends and 0.25 halfway, so they peak between 30 and 75 and land again.
 */
const debris = (time: number) => {
  const rng = random('debris');
  return repeat(12, () =>
    circle(
      [rng.range(-85, 85) * time, -rng.range(120, 300) * time * (1 - time)],
      rng.range(2.5, 6),
      palette.rock,
      outlined('#3b352f', 1),
    ),
  );
};

/**
 * The glow shrinks from 1.1 to 0.6 of the size, and the star within it from 0.9 to 0.3.
 */
const blaze = (time: number, size: number) =>
  circle([0, 0], size * (1.1 - time * 0.5), wash.glow) +
  star(8, size * (0.9 - time * 0.6), size * 0.3 * (1 - time), FLASH);

/**
 * The lean shifts the tip sideways by a fifth, so flames away from the middle bend outwards. The
 * tip rises from 40 to 110.
 */
const tongue = (time: number, lean: number) =>
  shape(`M-15 0Q-18-26 ${lean / 5} ${-40 - time * 70}Q18-26 15 0Q0 10-15 0Z`, palette.fire, outlined('#ffe9a0', 2));

/**
 * The keys become atlas paths under pred/. These effects play through once, so most of them fade
 * or thin out towards time 1.
 */
const ONCE: Record<string, Effect> = {
  'eff/slash': (time) => raised(fading(time, cut(time, 32), cut(time - 0.2, -40), sparks(time, 9, 62))),
  'eff/thrust': (time) => raised(fading(time, blaze(time, 56), sparks(time, 11, 70))),
  'eff/spark': (time) => raised(fading(time, blaze(time, 22), sparks(time, 6, 44))),
  'eff/burst': (time) =>
    ring(time, 92, '#ffd45c') + raised(fading(time, blaze(time, 74), cut(time, 20), sparks(time, 16, 84, '#ff8a3a'))),
  'gun/round/1': (time) => puffs(time, 4, 36) + fading(time, sparks(time, 5, 26, FLASH)),
  'gun/round/2': (time) => ring(time, 92, DUST) + puffs(time, 13, 92) + fading(time, debris(time)),
  'gun/round/3': (time) => puffs(time, 4, 36, '#77706a') + fading(time, blaze(time, 30)),
  'gun/round/4': (time) =>
    ring(time, 92, palette.fire) + puffs(time, 13, 92, '#77706a') + fading(time, raised(blaze(time, 76)), debris(time)),
  'aeffect/fire': (time) =>
    puffs(time, 10, 90, '#77706a') +
    fading(time, ...spread(-50, 50, 5).map((x) => moved([x, 30 - Math.abs(x) / 3], tongue(time, x)))),
  'aeffect/quake': (time) => ring(time, 96, DUST) + ring(time, 60, FLASH) + fading(time, debris(time)),
  'dead/2': (time) => puffs(time, 18, 100),
};

/**
 * The wider dark line underneath leaves a thin outline around the pale shaft. Head and feathers
 * are scaled with the width, not with the length.
 */
const arrow = (length: number, width: number) =>
  line(
    [
      [0, -length],
      [0, length],
    ],
    '#33211b',
    width + 1.4,
  ) +
  line(
    [
      [0, -length],
      [0, length],
    ],
    '#e8cf9c',
    width,
  ) +
  moved([0, -length], shape('M0-7L2.6 1H-2.6Z', '#f2f6f8', outlined('#33211b')), width * 0.7) +
  moved([0, length], shape('M0-7L3-3V2L0-1L-3 2V-3Z', '#ffffff'), width * 0.7);
/**
 * A trail that narrows to a point 90 below the origin, behind a projectile that flies upwards.
 */
const streak = (width: number) => shape(`M${-width} 0L0 90L${width} 0Z`, '#ffffff', { opacity: 0.4 });
/**
 * The flame is drawn about one unit wide and then scaled. Since 6.3 is close to a full turn in
 * radians, its tip sways back to where it began as the loop restarts.
 */
const flames = (time: number, size: number) =>
  circle([0, 0], size * 2.4, wash.glow) +
  moved(
    [0, 0],
    shape(`M-1 0Q-1 2 ${Math.sin(time * 6.3) * 0.6} 4Q1 2 1 0A1 1 0 0 0-1 0Z`, palette.fire) +
      circle([0, 0.2], 0.6, '#ffe9a0'),
    size,
  );
const boulder = (time: number) =>
  group(
    { transform: `rotate(${time * 120})` },
    star(5, 15, 12, '#4b4a45'),
    star(5, 13, 10, palette.rock),
    circle([-3, -3], 5, lit(palette.rock, 0.4)),
  );

/**
 * A dash and its gap measure 12 + 23.6 = 35.6, and the offset moves by just that much over one
 * loop, so the turning ring repeats without a jump. The circumference at radius 68 is about 427.3,
 * or twelve such lengths, so the dashes also meet evenly where the circle closes. Changing the
 * radius or the pattern means recomputing both.
 */
const halo =
  (color: string): Effect =>
  (time) =>
    group(
      { transform: 'translate(0 20) scale(.95 .5)' },
      circle([0, 0], 80, color, { opacity: 0.2 }),
      circle([0, 0], 80, 'none', outlined(color, 4)),
      circle([0, 0], 68, 'none', {
        ...outlined(lit(color, 0.5), 7),
        'stroke-dasharray': '12 23.6',
        'stroke-dashoffset': time * 35.6,
      }),
    );

/** The patch on which a unit stands, which tells the sides apart in a crowd. */
const ground =
  (cloth: string): Effect =>
  () =>
    group({ opacity: 0.45 }, ellipse([0, 0], 72, 37, cloth, outlined(lit(cloth, 0.5), 3)));

/** A war banner whose pole stands on the origin, with a pale roundel for its general's name. */
const banner =
  (cloth: string): Effect =>
  (time) => {
    // The ripple grows with the distance from the pole: none at x 0, up to 3.2 at x 64. It travels
    // one whole wave per loop, so the last frame leads into the first.
    const edge = (y: number) =>
      spread(0, 64, 8).map((x): Point => [-x, y + Math.sin(x / 13 - time * 2 * Math.PI) * (x / 20)]);
    // Drops every second point of the lower edge by 9 to make a toothed fringe.
    const teeth = edge(-84).map(([x, y], index): Point => [x, y + (index % 2) * 9]);
    return [
      polygon([...edge(-148), ...teeth.toReversed()], palette.gold, outlined('#4a2c12', 1)),
      polygon([...edge(-144), ...edge(-88).toReversed()], cloth),
      circle([-32, -116], 21, palette.paper, outlined(palette.gold, 2)),
      line(
        [
          [0, 0],
          [0, -152],
        ],
        '#33211b',
        4,
      ),
      shape('M0-168L4-154L0-150L-4-154Z', palette.gold, outlined('#4a2c12', 1)),
    ].join('');
  };

/** Projectiles point upwards. */
const LOOPS: Record<string, Effect> = {
  'gun/buttle/1': () => arrow(18, 1.6),
  'gun/buttle/2': (time) => moved([0, -18], flames(time, 6)) + arrow(18, 1.6),
  'gun/buttle/3': () => streak(2.4) + arrow(13, 2),
  'gun/buttle/4': () => streak(6) + arrow(34, 3.4),
  'gun/buttle/5': (time) => streak(10) + boulder(time),
  'gun/buttle/6': (time) => flames(time, 19) + boulder(time),
  ...Object.fromEntries(
    ['#ffd45c', '#6fe0ff', '#c98bff', '#7dff8a', '#ff7a55'].map((color, index) => [`halo/${index + 1}`, halo(color)]),
  ),
  ground: ground(CLOTH.own),
  ground_foe: ground(CLOTH.foe),
  flag: banner(CLOTH.own),
  flag_foe: banner(CLOTH.foe),
};

/**
 * The shared frame for every effect. The origin sits 170 below its top, and the anchor of 170 /
 * 270 puts that point back on the spot where the effect is placed.
 */
const BOX = { left: -100, top: -170, width: 200, height: 270 };
const FRAMES = 8;
/** Blows and shots are as much larger than their drawings as the troops are. */
const BLOW_SCALE = 1.3;

/** What the weather carries across the field. */
const DRIFTING = {
  rain: line(
    [
      [9, -30],
      [-9, 30],
    ],
    '#e6f2ff',
    2,
    { opacity: 0.6 },
  ),
  snow: circle([0, 0], 8, wash.mist) + circle([0, 0], 3.4, '#ffffff'),
  leaf: shape('M-11 0Q0-9 11 0Q0 9-11 0Z', '#e3a53a', outlined('#8a5a1c', 1)) + stroke('M-11 0H11', '#8a5a1c', 0.8),
  mote: circle([0, 0], 9, wash.glow),
  mist: ellipse([0, 0], 98, 26, wash.mist),
  shade: ellipse([0, 0], 98, 34, wash.dusk),
};

export default maker(async (out) => {
  // With a start of 0.5 the times run from 0.0625 to 0.9375, which skips the empty or vanished
  // ends of a single blow. With 0 they run from 0 to 0.875; time 1 would repeat the first frame of
  // a loop.
  const animate = (name: string, effect: Effect, start: number, scale: number) => {
    const frames = Object.fromEntries(
      times(FRAMES, (frame) => [`f${frame}`, svgDocument(BOX, effect((frame + start) / FRAMES), scale)]),
    );
    return out.atlas(`pred/${name}`, frames, {
      animations: { play: Object.keys(frames) },
      anchor: { x: 0.5, y: -BOX.top / BOX.height },
    });
  };
  // Weather pieces are single stills. Their box is centred on the origin, hence the anchor of one
  // half.
  const drifting = Object.entries(DRIFTING).map(([name, art]) => [
    name,
    svgDocument({ left: -100, top: -40, width: 200, height: 80 }, art),
  ]);
  await Promise.all([
    ...Object.entries(ONCE).map(([name, effect]) => animate(name, effect, 0.5, BLOW_SCALE)),
    ...Object.entries(LOOPS).map(([name, effect]) =>
      animate(name, effect, 0, name.startsWith('gun/') ? BLOW_SCALE : 1),
    ),
    out.atlas('fight/weather', Object.fromEntries(drifting), { anchor: { x: 0.5, y: 0.5 } }),
  ]);
});
