/*
 * Synthesises the battle's sound effects and writes each as a mono MP3 named after its key. An
 * effect is a recipe that layers short waves, given as the wave, its start in seconds and its
 * strength. Noise supplies air and impact, decaying modes supply metal, and drum skins supply
 * weight.
 */
import { maker } from '../pipeline/maker';
import { pipa } from './instruments';
import { toMp3 } from './mp3';
import { cymbal, ring, skin, warDrum } from './percussion';
import { bandNoise, layer, record, struck, type Wave } from './wave';

/** Low, because a volley plays many at once. */
const PEAK = 0.4;

/** Something passing through the air, its pitch gliding as it goes. */
function whoosh(seconds: number, from: number, to: number, width = 0.4): Wave {
  const air = bandNoise('whoosh', width);
  // The pitch glides by equal ratios, so from 900 to 3000 it passes about 1643 halfway, and `from`
  // must not be zero. The squared sine starts and ends at silence, which avoids clicks.
  return record(
    seconds,
    (time) => air(from * (to / from) ** (time / seconds)) * Math.sin((Math.PI * time) / seconds) ** 2,
  );
}

function burst(hertz: number, decay: number): Wave {
  const noise = bandNoise('burst', 0.9);
  return record(decay * 5, (time) => noise(hertz) * struck(time, decay));
}

const steel = (hertz: number, decay: number) =>
  ring(hertz, [
    [1, 0.4, decay],
    [1.51, 0.3, decay * 0.8],
    [2.27, 0.25, decay * 0.6],
    [3.13, 0.18, decay * 0.4],
    [4.41, 0.1, decay * 0.3],
  ]);

/** The slap is all that a phone's speaker passes on. */
const thud = (hertz: number) => layer([skin(hertz, 0.05), 0, 1], [burst(1400, 0.025), 0, 2]);
/**
 * The note itself is tiny, but the pipa rings on for its overhang of 0.35 seconds, so this lasts
 * 0.37.
 */
const bowstring = (hertz: number) => pipa({ hertz, seconds: 0.02 });
const beat = () => layer([warDrum(), 0, 1], [thud(300), 0, 1]);

/**
 * Strengths matter only relative to each other within one effect, since `toMp3` scales its loudest
 * sample to PEAK: doubling them all changes nothing.
 */
const EFFECTS: Record<string, () => Wave> = {
  sword: () =>
    layer([whoosh(0.12, 900, 3000), 0, 0.5], [burst(4000, 0.015), 0.09, 0.7], [steel(1750, 0.11), 0.09, 0.8]),
  spear: () => layer([whoosh(0.12, 500, 1800), 0, 0.8], [thud(170), 0.1, 0.9], [steel(1150, 0.04), 0.1, 0.4]),
  // What is shot is heard to land when it does.
  arrow: () => layer([bowstring(165), 0, 0.8], [whoosh(0.22, 3600, 1500, 0.12), 0.02, 0.4]),
  bolt: () =>
    layer([burst(2400, 0.008), 0, 1], [bowstring(110), 0.01, 0.6], [whoosh(0.13, 2800, 1200, 0.2), 0.02, 0.4]),
  catapult: () => layer([thud(150), 0, 1], [whoosh(0.35, 700, 220), 0.03, 0.8]),
  stone: () => layer([skin(58, 0.2), 0, 1], [burst(420, 0.2), 0, 2], [burst(1700, 0.09), 0.07, 0.4]),
  hit: () => thud(130),
  crit: () => layer([skin(85, 0.12), 0, 1], [steel(1320, 0.17), 0, 0.7], [cymbal(), 0, 0.7]),
  // Strokes come 0.22 seconds apart, while a war drum's wave lasts 1.2, so they overlap. The last
  // is the loudest.
  drum: () => layer([beat(), 0, 0.7], [beat(), 0.22, 0.6], [beat(), 0.44, 1]),
  death: () =>
    layer(
      [whoosh(0.25, 600, 180), 0, 0.7],
      [skin(80, 0.1), 0.2, 1],
      [steel(900, 0.05), 0.26, 0.3],
      [steel(1240, 0.04), 0.37, 0.15],
    ),
};

export default maker((out) => {
  for (const [name, effect] of Object.entries(EFFECTS)) out.file(`mp3/${name}.mp3`, toMp3([effect()], PEAK));
});
