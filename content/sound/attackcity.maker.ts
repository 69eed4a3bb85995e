/*
 * Scores the siege music as four sections of 8, 8, 4 and 4 bars, which at 100 beats a minute is 96
 * beats or 57.6 seconds. The horn leads first, the lute takes over, horn and dizi then share
 * THREAT, and a sparse section closes. Phrases are four bars long, so two of them fill a section
 * of eight.
 */
import { band, bars, over, rest } from './band';
import { music } from './score';

// An army before the walls: a heavy tread, horns calling, and the lute answering from the battlements.
const CALL = bars('6,:1.5 6,:0.5 3^:2', '2:1.5 1:0.5 6,:2', '1:1.5 2:0.5 3 5', '3:3 0');
const THREAT = bars('6^:2 5 3', '2:1.5 3:0.5 1:2', '2 1:0.5 6,:0.5 5,:2', '6,:3 0');
/**
 * Written for the lute's unit of half a beat, unlike CALL and THREAT, which count whole beats. On
 * a horn line this first bar would come to 5 beats instead of 4.
 */
const DEFIANCE = bars('6*:3 5 3', '5*:2 3 2 3:1', '2 3 5 6 5 3 2 1', '3*:4');
const RESOLVE = bars('2*:3 3 5', '3*:2 2 1 6,:1', '5, 6, 1 2 3 2 1 5,', '6,*:4');
/**
 * Eight notes of half a beat fill a bar. `over` passes on a digit without a figure as a bare note,
 * too short for a bar, so degrees must be 1, 2, 5 or 6.
 */
const TREAD = {
  1: '1,! 1, 5, 1, 1,! 5, 1 5,',
  2: '2,! 2, 6, 2, 2,! 6, 2 6,',
  5: '5,,! 5,, 2, 5,, 5,,! 2, 5, 2,',
  6: '6,,! 6,, 3, 6,, 6,,! 3, 6, 3,',
};
const MARCH = '1!:1.5 1 1:1 0:1 | 1!:1.5 1 1:1 1 1';
const ROLL = '0:2 1 1 1 1 1! 1 1! 1';

export default music('attackcity', {
  beatsPerMinute: 100,
  key: 261.63,
  wetness: 0.4,
  sections: [
    {
      bars: 8,
      lines: [
        [band.horn, bars(CALL, THREAT)],
        [band.lowLute, over(TREAD, '66166256')],
        [band.warDrum, MARCH],
        [band.handDrum, bars(rest(3), ROLL)],
        [band.gong, bars('1', rest(7))],
      ],
    },
    {
      bars: 8,
      lines: [
        [band.lute, bars(DEFIANCE, RESOLVE)],
        [band.lowLute, over(TREAD, '61262656')],
        [band.drone, '3 | 1 | 2 | 3 | 6, | 1 | 2 | 6,'],
        [band.warDrum, MARCH],
        [band.handDrum, '0:1 1:0.5 1 1 0:1 1!:1'],
        [band.cymbal, bars('1:4', rest(3))],
      ],
    },
    {
      bars: 4,
      lines: [
        [band.horn, THREAT],
        [band.dizi, THREAT],
        [band.lowLute, over(TREAD, '6256')],
        [band.warDrum, MARCH],
        [band.gong, bars('1', rest(3))],
      ],
    },
    {
      bars: 4,
      lines: [
        [band.bass, '6,~:4 | 1^:2 6,:2 | 6,~:4 | 5,:2 3:2'],
        [band.zither, '0:2 3^:2 | 0:4 | 0:2 2 1 | 0:4'],
        [band.warDrum, '1:4 | 1:3.5 1'],
        [band.handDrum, bars(rest(3), ROLL)],
      ],
    },
  ],
});
