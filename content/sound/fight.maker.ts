/*
 * Scores the battle music in sections of 8, 8, 4 and 8 bars, 112 beats or about 47 seconds at 144
 * beats a minute. Lute and dizi carry the first two over a galloping bass. The third leaves the
 * drums alone for two bars until the horn enters, and the last gathers lute, horn and drums.
 */
import { band, bars, over, rest } from './band';
import { music } from './score';

// The charge: a galloping lute, a flute above the dust, a bout of drums alone, and everyone together.
const CHARGE = bars('6,! 6, 1 2 3!:1 2 3', '5! 3 2 1 2*:2', '3! 3 5 6 5!:1 3 2', '1 2 1 5, 6,*:2');
const CLASH = bars('6! 5 6 3 5! 3 5 2', '3! 2 3 1 2*:2', '1! 2 3 5 6! 5 3 2', '3*:3 0:1');
const BANNER = bars(
  '6^:3 5',
  "6 1' 6 5",
  '3:1.5 5:0.5 2 1',
  '3:3 0',
  '2^:3 3',
  '5 6 5 3',
  '2:1.5 1:0.5 5, 1',
  '6,:3 0',
);
/**
 * Both halves of the bar start with an accented root and two quick repeats; the first ends fifth,
 * root and the second fifth, fifth. With a unit of half a beat each half is 0.5 + 0.25 + 0.25 +
 * 0.5 + 0.5 = 2 beats.
 */
const gallop = (root: string, fifth: string) =>
  `${root}! ${root}:0.25 ${root}:0.25 ${fifth} ${root} ${root}! ${root}:0.25 ${root}:0.25 ${fifth} ${fifth}`;
const GALLOP = { 1: gallop('1,', '5,'), 2: gallop('2,', '6,'), 5: gallop('5,,', '2,'), 6: gallop('6,,', '3,') };
const DRIVE = '1!:1.5 1:1.5 1:1 | 1!:1.5 1 1:1 1 1';
/**
 * The accents fall on the second and fourth beats, off the war drum's accent on the first.
 */
const PATTER = '0:0.5 1 1 1!:1 0:0.5 1 1 1!:0.5 1:0.5';
const CRASH = bars('1:4', rest(3));

export default music('fight', {
  beatsPerMinute: 144,
  key: 293.66,
  wetness: 0.28,
  sections: [
    {
      bars: 8,
      lines: [
        [band.lute, bars(CHARGE, CLASH)],
        [band.lowLute, over(GALLOP, '65166216')],
        [band.warDrum, DRIVE],
        [band.cymbal, CRASH],
        [band.gong, bars('1', rest(7))],
      ],
    },
    {
      bars: 8,
      lines: [
        [band.dizi, BANNER],
        [band.lowLute, over(GALLOP, '66162156')],
        [band.warDrum, DRIVE],
        [band.handDrum, PATTER],
        [band.cymbal, CRASH],
      ],
    },
    {
      bars: 4,
      lines: [
        [band.warDrum, '1! 1 0:1 1! 1 0:1 | 1! 1 1 1 1!:2 | 1! 1 0:1 1! 1 0:1 | 1 1 1 1 1! 1 1! 1'],
        [band.handDrum, '0:1 1 1 1:0.5 0:1 1 1 1:0.5 | 0:2 1! 1 1 1 1! 1 1 1'],
        [band.woodblock, '1:1 1:1 1:1 1:1'],
        [band.horn, '0:4 | 0:4 | 6,:4 | 3^:4'],
      ],
    },
    {
      bars: 8,
      lines: [
        [band.lute, bars(CHARGE, CHARGE)],
        [band.horn, '6,:4 | 5,:2 2:2 | 1:2 3:2 | 6,:4 | 3:4 | 5:2 2:2 | 3:2 5:2 | 3:2 6,:2'],
        [band.lowLute, over(GALLOP, '6516')],
        [band.warDrum, DRIVE],
        [band.handDrum, PATTER],
        [band.cymbal, CRASH],
      ],
    },
  ],
});
