/*
 * Composes the town tune from phrases that the sections share and hands the score to `music`,
 * whose maker writes the MP3 and its loop data. `perform` plays the four sections one after
 * another, 30 bars in all, and lets the end ring into the start. A line's length must divide its
 * section's beats exactly, or `perform` throws.
 */
import { band, bars, FLOWING, over, rest, SWEEP_UP } from './band';
import { music } from './score';

// A market morning. It is heard the longest, so it is the longest, and ends with a stretch of near quiet.
const OPENING = bars('3 3:0.5 5:0.5 6 5', '3:0.5 2:0.5 1:0.5 2:0.5 3~:2', '2 2:0.5 3:0.5 5:0.5 3:0.5 2:0.5 1:0.5');
/**
 * Three bars of OPENING and one more make four, so that with the four of REPLY they fill an 8-bar
 * section.
 */
const QUESTION = bars(OPENING, '6,:0.5 1:0.5 2~:3');
const REPLY = bars('3^ 5:0.5 3:0.5 2 1', '6,:1.5 1:0.5 2 3', '2:0.5 3:0.5 2:0.5 1:0.5 5, 6,', '1~:4');
const STROLL = bars("6:1.5 1':0.5 6 5", '3 5:0.5 6:0.5 5:2', '6 5:0.5 3:0.5 2 3:0.5 5:0.5', '3:3 0');
const RETURN = bars('2:1.5 3:0.5 6, 1', '2 3:0.5 5:0.5 6^:2', '5:0.5 6:0.5 5:0.5 3:0.5 2 3', '2:3 0');
const LILTING = {
  1: '1, 5, 3:1 5, 1 2:1',
  2: '2, 6, 2:1 6, 2 3:1',
  5: '5,, 5, 2:1 5, 6, 2:1',
  6: '6,, 6, 3:1 6, 1 3:1',
};

/**
 * The order of lines matters slightly: `perform` draws timing and force from one random stream.
 */
export default music('town', {
  beatsPerMinute: 88,
  key: 261.63,
  wetness: 0.4,
  sections: [
    {
      bars: 8,
      lines: [
        [band.zither, bars(QUESTION, REPLY)],
        [band.ripples, over(LILTING, '16521651')],
      ],
    },
    {
      bars: 8,
      lines: [
        [band.dizi, bars(STROLL, RETURN)],
        [band.ripples, over(FLOWING, '61262655')],
        [band.lute, bars(rest(3), '0:2 6 5 3 1', rest(3), '0:2 5, 6, 1 2')],
        [band.woodblock, '0:1 1:1 0:1 1 1'],
        [band.sweep, bars(rest(7), SWEEP_UP)],
      ],
    },
    {
      bars: 8,
      lines: [
        [band.zither, bars(QUESTION, REPLY)],
        [band.drone, '5 | 6 | 5 | 6 | 5 | 3 | 2 | 3'],
        [band.ripples, over(FLOWING, '16521651')],
        [band.woodblock, '0:1 1:1 0:1 1:1 | 0:1 1 1 0:1 1:1'],
        [band.handDrum, '1:2.5 1:1.5'],
      ],
    },
    {
      bars: 6,
      lines: [
        [band.xiao, '0:2 5, 6, | 1:3 2 | 3:4 | 0:2 2 1 | 6,:2 5,:2 | 0:4'],
        [band.bass, '1:2 5:2 | 6,:2 3:2 | 1:2 5:2 | 2:2 6:2 | 5,:2 2:2 | 5, 2 5 6'],
        [band.bells, '5:4 | 0:4 | 0:2 6 5 | 0:4 | 0:4 | 2:4'],
      ],
    },
  ],
});
