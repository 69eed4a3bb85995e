// The head is drawn from the front, with the eyes on y = 0 and the chin near y = 72; `portrait` then turns it.
import { lit, mix } from '../art/palette';
import { bothSides, oval, pair, shift, whole } from '../paint/curves';
import { blossom, blurred, brush, flat, haze, hue, line, solid, within } from '../paint/paint';
import { join } from '../pipeline/svg';
import type { Jaw, Look, Mood } from './Look';

/**
 * The right half of the head down to (49, -16). It has no end of its own: a jaw is appended as
 * text and continues from that point.
 */
const SKULL = 'M0 -70C30 -70 49 -52 49 -16';

/**
 * Each jaw starts with a curve command, not a move, and must end at x = 0 so that the mirrored
 * halves join. The chin lies between y = 65 for `soft` and 76 for `round` and `gaunt`.
 */
const JAWS: Record<Jaw, string> = {
  oval: 'C50 4 48 20 44 35C39 49 24 66 13 70Q6 72 0 72',
  square: 'C51 6 51 26 47 44C42 55 28 68 18 72Q8 74 0 74',
  round: 'C52 2 58 24 54 42C48 64 22 76 0 76',
  gaunt: 'C51 0 50 12 45 22C41 32 42 42 34 53Q21 71 11 75Q5 76 0 76',
  youthful: 'C50 4 48 20 44 32Q36 52 12 69Q6 72 0 72',
  soft: 'C50 4 50 20 45 33C39 50 20 62 8 64Q4 65 0 65',
  fine: 'C49 4 47 18 42 31C36 45 19 61 8 65Q4 66 0 66',
};

interface Expression {
  /** How far the upper lid rises. */
  open: number;
  /** How far the eye's outer corner rises. */
  slant: number;
  /**
   * The path of the brow on the right, from the nose outwards; the left one is its mirror image.
   */
  brow: string;
  browWidth: number;
  /** How far the corners of the mouth rise. */
  smile: number;
  /**
   * Adds the two upright furrows between the brows, whatever the age.
   */
  frowns?: boolean;
}

/**
 * `open` is a wish that `eyes` may cut down: `merry` asks for 11 but gets 9.5 on a woman and 7.4
 * on a man. A negative `smile` pulls the corners of the mouth down.
 */
const EXPRESSIONS: Record<Mood, Expression> = {
  calm: { open: 7, slant: 2, brow: 'M7 -13Q26 -21 43 -15', browWidth: 5, smile: 0.5 },
  stern: { open: 6, slant: 4, brow: 'M6 -8Q24 -17 45 -20', browWidth: 7.5, smile: -2.5, frowns: true },
  fierce: { open: 9.5, slant: 4, brow: 'M5 -6Q24 -16 46 -27', browWidth: 10, smile: -3, frowns: true },
  sly: { open: 4, slant: 4.5, brow: 'M7 -10C20 -14 30 -25 43 -16', browWidth: 4.6, smile: 3 },
  kind: { open: 6.5, slant: 0, brow: 'M7 -16Q26 -22 44 -10', browWidth: 5.4, smile: 3 },
  proud: { open: 4.6, slant: 5.5, brow: 'M6 -9Q28 -15 46 -24', browWidth: 6.6, smile: -0.5, frowns: true },
  gentle: { open: 9.5, slant: 2.5, brow: 'M9 -17Q27 -24 42 -15', browWidth: 2.6, smile: 2 },
  demure: { open: 6.6, slant: 4, brow: 'M9 -17Q28 -22 44 -17', browWidth: 2.2, smile: 1.2 },
  merry: { open: 11, slant: 1, brow: 'M10 -19Q26 -27 41 -17', browWidth: 2.8, smile: 3.6 },
  spirited: { open: 8.6, slant: 4.5, brow: 'M8 -12Q28 -20 43 -20', browWidth: 4, smile: 1.5 },
};

/**
 * Shading is mixed from the skin with a dark red instead of grey, so it suits every complexion.
 * `arms` uses it for the fingers too.
 */
export const shadowOf = (skin: string) => mix(skin, '#6e2a26', 0.5);
const creaseOf = (skin: string) => mix(skin, '#3a1410', 0.75);

function eyes({ mood, skin, iris, female, hair }: Look): string {
  const { slant, brow, browWidth, ...expression } = EXPRESSIONS[mood];
  // The wide eyes that suit a woman would make a man stare.
  const open = Math.min(expression.open, female ? 9.5 : 7.4);
  // From the inner corner at (10, 2) to the outer one at (37, -slant); y grows downwards, so
  // negative values rise. A calm man, open 7 and slant 2, gets control heights of -7 and -8.2.
  const lid = `M10 2C14 ${-open} 28 ${-open - slant * 0.6} 37 ${-slant}`;
  // Runs back from the outer corner and has no move command, so it works only when it follows the
  // lid or an explicit start at that corner.
  const lower = `C32 ${open * 0.55} 19 ${open * 0.72} 10 2`;
  const radius = female ? 7 : 5.8;
  // The white glint is always up and to the left of the centre, so both eyes catch the same light;
  // a mirrored glint would not.
  const pupil = (x: number) =>
    flat(oval(x, -1, radius), mix(iris, hue.ink, 0.55)) +
    flat(oval(x, 0.2, radius - 1.4), iris) +
    flat(oval(x, -1, 2.6), hue.ink) +
    flat(oval(x - 2, -2, 1.35), '#ffffff');

  // Both pupils are drawn inside each eye, and the clip keeps the one that belongs there. They
  // stand at 21 and -24 instead of mirroring each other, which turns the gaze slightly to one
  // side. Lashes and brows come later, over the clipped edge.
  return bothSides((side) =>
    join(
      female && flat(side(shift(`${lid}Q30 -18 10 2`, 1, -1)), '#dd6070', 0.3),
      flat(side(lid + lower), '#f7f0e6'),
      within(side(lid + lower), pupil(21), pupil(-24), line(side(lid), hue.ink, 5, 0.25)),
      line(side(`M37 ${-slant}${lower}`), creaseOf(skin), 0.8, 0.7),
      brush(side(`${lid}L${female ? 43 : 40} ${-slant - (female ? 4 : 1)}`), hue.ink, female ? 3.6 : 3, 1, 0.36),
      brush(side(shift(lid, 0.5, -3.6)), creaseOf(skin), 1.1, 0.55),
      brush(side(shift(brow, 0, 1.2)), creaseOf(skin), browWidth, 0.6, 0.42),
      brush(side(brow), mix(hair, hue.ink, 0.12), browWidth, 1, 0.42),
    ),
  );
}

/**
 * A woman's nose is only hinted at with two strokes. A man's also gets a line down the shaded side
 * of the bridge and a highlight beside it.
 */
function nose({ skin, female }: Look): string {
  const crease = creaseOf(skin);
  if (female)
    return brush('M4 12Q7 21 7 25Q5 29 0 29', crease, 1.5, 0.6, 0.6) + brush('M-7 26Q-5 29 -2 28', crease, 1.5, 0.6);
  return (
    brush('M4 -4Q5 10 10 23Q11 29 3 32', crease, 1.9, 0.8, 0.65) +
    brush('M-7 22Q-13 27 -8 31', crease, 1.5, 0.7) +
    brush('M-7 30Q-3 28 1 32', crease, 2.4, 0.9) +
    brush('M0 0Q1 14 4 25', '#ffffff', 3.4, 0.35, 0.8)
  );
}

/**
 * `face` does not draw the mouth, so the caller has to add it. An open shout appears only for a
 * fierce look with a beard; a fierce face without one keeps closed lips.
 */
export function mouth({ mood, skin, female, beard, accent }: Look): string {
  const { smile } = EXPRESSIONS[mood];
  if (mood === 'fierce' && beard !== 'none') {
    const shout = whole('M0 42Q12 41 16 50Q12 57 0 57');
    return (
      flat(shout, '#4a1212') +
      within(shout, flat(oval(0, 42, 15, 6), hue.white), flat(oval(0, 59, 9, 5), '#c0504a')) +
      line(shout, shadowOf(skin), 2)
    );
  }
  // A woman's mouth is narrower and sits 4 units higher, as do the shadow under it and the tip of
  // her nose.
  const [half, y] = female ? [11.5, 42] : [15, 46];
  const lips = female ? mix('#dc4450', accent, 0.12) : mix(skin, '#a03a34', 0.45);
  // The corners are placed at -smile, so a smile of 3 lifts them by 3 while the middle stays put.
  // The upper lip uses the same corner height and has to change with this line.
  const parting = `M${-half} ${-smile}Q-6 1 0 0.6Q6 1 ${half} ${-smile}`;
  return (
    flat(shift(whole(`M0 -2.6Q3 -5.4 ${half - 1} ${-smile}Q7 7 0 6.6`), 0, y), lips) +
    brush(shift(parting, 0, y), mix(lips, hue.ink, 0.7), 2.1, 1, 0.5) +
    brush(shift('M-5 3.2Q-1 4.6 3 3.2', 0, y), '#ffffff', 1.6, 0.5)
  );
}

/**
 * Light patches come first, then one blurred group of shadows. The right side takes the full depth
 * and the left 0.55 of it: 0.62 against 0.34 for a man. These shapes run past the head on purpose
 * and need the clip that `face` puts round them.
 */
function modelling({ skin, female, jaw, age }: Look): string {
  const shadow = shadowOf(skin);
  const depth = female ? 0.3 : 0.62;
  return join(
    haze(-14, -26, 34, 20, lit(skin, 0.6), 0.7),
    haze(-26, 16, 18, 13, lit(skin, 0.6), 0.6),
    [-29, 29].map((x) => haze(x, 21, 18, 13, '#ee6a66', female ? 0.42 : 0.16)),
    blurred(
      flat('M34 -70Q44 -30 39 -6Q45 12 34 28Q30 52 8 78L70 78L70 -70Z', shadow, depth),
      flat('M-60 -80L60 -80L60 -22Q0 -46 -60 -22Z', shadow, depth * 0.8),
      flat('M-54 0Q-46 44 -14 72L-60 72Z', shadow, depth * 0.55),
      flat(pair('M6 -10Q24 -18 42 -10Q30 -6 10 5Z'), shadow, depth * 0.8),
      flat('M5 -4L16 26L6 36L-8 34L8 28Z', shadow, depth),
      flat(oval(1, female ? 52 : 57, 9, 2.4), shadow, depth),
      age !== 'young' &&
        (jaw === 'gaunt' || jaw === 'square') &&
        flat('M-46 18Q-32 24 -27 44Q-38 34 -46 18Z', shadow, 0.5),
    ),
  );
}

/**
 * The groups add up: an old, stern face has 2 furrows, 4 lines of middle age and 5 of old age, 11
 * strokes in all.
 */
function creases({ age, mood, skin }: Look): string {
  const lines = [
    EXPRESSIONS[mood].frowns && ['M-3 -20Q-2 -13 -4 -7', 'M3 -20Q2 -13 4 -7'],
    age !== 'young' && ['M-12 26Q-21 33 -23 45', 'M14 26Q22 33 23 44', 'M-13 8Q-22 12 -32 8', 'M13 8Q22 12 32 8'],
    age === 'old' && [
      'M-26 -27Q0 -32 26 -27',
      'M-20 -33Q0 -38 20 -33',
      'M-38 1L-46 5',
      'M-38 -2L-46 -3',
      'M-36 18Q-31 30 -33 42',
    ],
  ];
  // A group that does not apply is false or undefined, and the empty list makes it vanish.
  return join(lines.flatMap((paths) => paths || []).map((d) => brush(d, creaseOf(skin), 1.4, 0.5)));
}

/**
 * Drawn once when the module loads, at fixed places on the head. None of them depends on the look,
 * so a mark keeps its colours on any skin.
 */
const MARKS = {
  patch: line('M-50 8L-20 -8L44 -36', hue.ink, 3.4) + solid('M-39 -6L-10 -13Q-6 9 -22 11Q-36 11 -39 -6Z', hue.black),
  scar: brush('M-36 -24Q-30 4 -22 30', '#9a3a34', 3, 0.8) + line('M-31 13L-23 10M-28 21L-21 18', '#7a2a26', 1, 0.8),
  plumBlossom: blossom(0, -27, 5, hue.red),
  cinnabar: flat(whole('M0 -33Q4 -27 0 -22'), hue.red),
  mole: flat(oval(-31, 11, 1.2), hue.ink, 0.8),
};

/**
 * The ears go first, so that the cheeks cover their inner edges. Shading and wrinkles are clipped
 * to the head, and the outline then covers the cut. The mark is last because the patch has to hide
 * a finished eye.
 */
export function face(look: Look): string {
  const { skin, jaw, female, mark } = look;
  const outline = whole(SKULL + JAWS[jaw]);
  return join(
    solid(pair('M44 -6C52 -16 59 -8 57 4C55 16 52 24 44 24Z'), skin, line('M-50 -4Q-56 2 -50 14', shadowOf(skin), 2)),
    flat(outline, skin),
    within(outline, modelling(look), creases(look)),
    line(outline, creaseOf(skin), female ? 1.1 : 1.5),
    nose(look),
    eyes(look),
    mark && MARKS[mark],
  );
}

/**
 * The neck starts at y = 30, well above the chin, so it must be painted before the face, which
 * then hides its upper end. The blurred shadow below the jaw is fainter for a woman.
 */
export const neck = ({ skin, female }: Look) =>
  solid(
    whole(female ? 'M0 30L19 30Q17 74 24 86L60 104L0 170' : 'M0 30L31 30Q29 70 38 88L50 100L0 160'),
    skin,
    blurred(flat(`M-40 30L50 30L50 100Q0 ${female ? 84 : 100} -40 52Z`, shadowOf(skin), female ? 0.45 : 0.75)),
  );
