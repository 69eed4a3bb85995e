/*
 * Paints the prize wheels as separate layers, namely two faces, a rim, lit lamps, a pointer and a
 * hub, and a small complete wheel for each face. All parts are drawn around the same centre at (0,
 * 0), so layers with the same frame fit over each other without an offset. The small wheels put
 * the same parts into one picture, with 10 sectors instead of 20 and a hub at twice its size.
 */
import { repeat, trace } from '../art/svg';
import { around, oval } from '../paint/curves';
import { gilded, script } from '../paint/lettering';
import { bead, canvas, curl, flat, haze, hue, jewel, line, metal, placed, solid } from '../paint/paint';
import { maker } from '../pipeline/maker';

const SLOTS = 20;
const LAMPS = 40;
const DISC = 388;
const LAMP_RING = 406;
const CENTRE = [0, 0] as const;

/** The two colours of each wheel's sectors. */
const FACES = { free: ['#1f7468', '#123c46'], gold: ['#b02a1c', '#5c1216'] } as const;

/**
 * A frame around the centre. The rim's outermost ring reaches 424 + 11 / 2 = 429.5, just inside
 * the 430 that the layers use.
 */
const square = (radius: number) => ({ left: -radius, top: -radius, width: 2 * radius, height: 2 * radius });
const ring = (radius: number, color: string, width: number, opacity?: number) =>
  line(oval(0, 0, radius), color, width, opacity);

function face(colors: readonly [string, string], slots: number): string {
  // The half step back centres slot 0 on angle zero: with 20 slots it runs from -9 to 9 degrees.
  const edge = (slot: number) => around(CENTRE, DISC, (slot - 0.5) / slots);
  const sector = (slot: number) => `${trace([CENTRE, edge(slot), edge(slot + 0.5), edge(slot + 1)])}Z`;
  // The colours alternate, so the number of slots must be even, or the first and last sectors
  // would match where they meet.
  return (
    flat(oval(0, 0, DISC), colors[1]) +
    repeat(slots, (slot) => flat(sector(slot), slot % 2 ? colors[1] : colors[0])) +
    haze(0, 0, 300, 300, hue.ink, 0.6) +
    repeat(slots, (slot) => haze(...around(CENTRE, 326, slot / slots), 56, 56, '#ffe2a0', 0.5)) +
    repeat(slots, (slot) => line(trace([CENTRE, edge(slot)]), hue.gold, 2.4, 0.9)) +
    repeat(slots, (slot) => bead(...around(CENTRE, 280, (slot - 0.5) / slots), 4.5, hue.gold)) +
    ring(122, hue.gold, 3) +
    repeat(12, (cloud) => placed(...around(CENTRE, 110, cloud / 12), 1.3, curl(0, 0, hue.gold, 0.9), cloud * 30))
  );
}

/**
 * The beads are the unlit lamps, all 40 of them.
 */
const rim = () =>
  ring(378, hue.ink, 12, 0.35) +
  ring(LAMP_RING, hue.wine, 42) +
  ring(LAMP_RING + 4, hue.red, 18, 0.7) +
  [386, 424]
    .map((radius) => ring(radius, hue.ink, 11) + ring(radius, hue.gold, 8) + ring(radius, '#fff3c0', 2, 0.8))
    .join('') +
  repeat(LAMPS, (lamp) => bead(...around(CENTRE, LAMP_RING, lamp / LAMPS), 8, hue.bronze));

/**
 * Drawn where it belongs on the wheel, with its tip at 362 from the centre, inside the disc's 388.
 * Its own frame spans y from -440 to -350 for that reason.
 */
const pointer = () =>
  metal('M0 -362L-32 -404Q-38 -428 -14 -426Q0 -434 14 -426Q38 -428 32 -404Z', hue.gold) + jewel(0, -404, 10, hue.red);

/**
 * Lights every second lamp, 20 of the 40, in steps of 18 degrees. A turn of 9 degrees would bring
 * the lights onto the other half. Their radius of 7.5 fits within the beads' 8.
 */
const lamps = () =>
  repeat(LAMPS / 2, (lamp) => {
    const [x, y] = around(CENTRE, LAMP_RING, (2 * lamp) / LAMPS);
    return haze(x, y, 22, 22, '#ffd866') + flat(oval(x, y, 7.5), '#fffbe6');
  });

const hub = (word: string, size: number) =>
  metal(oval(0, 0, 98), hue.gold) +
  repeat(24, (stud) => bead(...around(CENTRE, 90, stud / 24), 3, hue.bronze)) +
  solid(oval(0, 0, 81), hue.red, haze(-20, -40, 60, 36, '#ffb080', 0.6)) +
  gilded(script(word, 0, 0, size));

export default maker(async (out) => {
  const layer = (name: string, drawing: string) =>
    out.picture(`activities/wheel-${name}`, canvas(square(430), 1.25, drawing));
  // In a small wheel the parts are listed from back to front, and the enlarged hub covers the
  // face's inner ring and clouds.
  await Promise.all([
    ...Object.entries(FACES).flatMap(([name, colors]) => [
      layer(name, face(colors, SLOTS)),
      out.picture(
        `activities/entry-${name}`,
        canvas(
          square(430),
          0.25,
          face(colors, 10),
          rim(),
          lamps(),
          placed(0, 0, 2, hub(name === 'free' ? '福' : '宝', 120)),
        ),
      ),
    ]),
    layer('rim', rim()),
    layer('lamps', lamps()),
    out.picture('activities/wheel-pointer', canvas({ left: -45, top: -440, width: 90, height: 90 }, 2, pointer())),
    out.picture('activities/wheel-hub', canvas(square(105), 1.5, hub('抽奖', 68))),
  ]);
});
