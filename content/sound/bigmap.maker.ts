/*
 * Scores the map music as three sections of eight bars, 96 beats or 64 seconds at 90 beats a
 * minute. The xiao opens with HORIZON, the lute answers with PASS and VALLEY, and the dizi brings
 * HORIZON back before the zither finishes. The ripples run beneath all three sections, with a
 * sweep leading from the second into the third.
 */
import { band, bars, over, rest, SWEEP_UP } from './band';
import { music } from './score';

// Open country from the saddle: long flute lines that rest on degree 2, over a walking horse.
const HORIZON = bars('2:2 6^:2', '5:1.5 6:0.5 5 3', '2:1.5 3:0.5 1 6,', '2:3 0');
const ROAD = bars('5,:1.5 6,:0.5 1 2', '3^:2 5 3', '2 1:0.5 6,:0.5 5, 1', '6,:3 0');
const PASS = bars("6*:2 1' 6 5:1", "6*:3 2':1", "1'*:2 6 5 3 5", '6*:3 0:1');
const VALLEY = bars('5*:2 3 2 1:1', '3*:2 2 1 6,:1', '5, 6, 1 2 3:1 1:1', '2*:3 0:1');
/**
 * These fit a unit of half a beat: 1 + 0.5 + 0.5, twice, makes a bar. HOOVES has the same
 * long-short-short rhythm, so the two lock together.
 */
const RIDING = {
  1: '1,:1 5, 5, 1:1 5, 2',
  2: '2,:1 6, 6, 2:1 6, 3',
  5: '5,,:1 2, 2, 5,:1 2, 6,',
  6: '6,,:1 3, 3, 6,:1 3, 1',
};
const HOOVES = '1:1 1 1 1:1 1 1';

export default music('bigmap', {
  beatsPerMinute: 90,
  key: 293.66,
  wetness: 0.55,
  sections: [
    {
      bars: 8,
      lines: [
        [band.xiao, bars(HORIZON, ROAD)],
        [band.ripples, over(RIDING, '25625156')],
        [band.warDrum, '1:4 | 0:4'],
      ],
    },
    {
      bars: 8,
      lines: [
        [band.lute, bars(PASS, VALLEY)],
        [band.ripples, over(RIDING, '62161652')],
        [band.drone, '3 | 2 | 1 | 6, | 5, | 6, | 5, | 6,'],
        [band.woodblock, HOOVES],
        [band.warDrum, '1:3.5 1 | 1:4'],
        [band.sweep, bars(rest(7), SWEEP_UP)],
      ],
    },
    {
      bars: 8,
      lines: [
        [band.dizi, bars(HORIZON, rest(4))],
        [band.zither, bars(rest(3), '0:2 6,:0.5 1:0.5 2', '5,:1.5 6,:0.5 1 2 | 3^:2 2 1 | 6, 5, 6, 1 | 2~:4')],
        [band.ripples, over(RIDING, '25625162')],
        [band.woodblock, bars(HOOVES, HOOVES, HOOVES, HOOVES, rest(4))],
        [band.bells, bars(rest(7), '0:2 6:2')],
      ],
    },
  ],
});
