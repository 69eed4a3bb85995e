/*
 * Scores the login music as sections of 8, 8 and 4 bars, 80 beats or about 67 seconds at 72 beats
 * a minute. The zither plays THEME and ANSWER, the xiao takes HEIGHT and CLOSE, and then the xiao
 * repeats THEME while the zither fills the gaps beneath its long notes.
 */
import { band, bars, FLOWING, over, rest, SWEEP_UP } from './band';
import { music } from './score';

// Broad and a little sorrowful: the zither tells the theme, the flute lifts it, and they close together.
const THEME = bars('6,:1.5 1:0.5 2 3^', '5:1.5 3:0.5 2~:2', '1 2:0.5 3:0.5 2:0.5 1:0.5 6,:0.5 5,:0.5', '6,~:4');
/**
 * Ends held on degree 2, where THEME and CLOSE both settle on a low 6, so the first section stays
 * open and leads on.
 */
const ANSWER = bars('3:1.5 5:0.5 6^:2', '5 6:0.5 5:0.5 3~:2', '2:1.5 3:0.5 5:0.5 3:0.5 2:0.5 1:0.5', '2~:4');
const HEIGHT = bars("6^:2 1' 6", '5:1.5 6:0.5 3:2', "5 6:0.5 1':0.5 2':1.5 1':0.5", '6:1.5 5:0.5 3:2');
const CLOSE = bars('2:1.5 3:0.5 5 3', '2 1:0.5 2:0.5 3^:2', '2 1 5, 1:0.5 5,:0.5', '6,~:4');

export default music('login', {
  beatsPerMinute: 72,
  key: 293.66,
  wetness: 0.55,
  sections: [
    {
      bars: 8,
      lines: [
        [band.zither, bars(THEME, ANSWER)],
        [band.ripples, over(FLOWING, '65166352')],
        [band.drone, '6, | 5, | 5, | 6, | 6, | 3 | 2 | 6,'],
        [band.gong, bars('1', rest(7))],
        [band.sweep, bars(rest(7), SWEEP_UP)],
      ],
    },
    {
      bars: 8,
      lines: [
        [band.xiao, bars(HEIGHT, CLOSE)],
        [band.ripples, over(FLOWING, '61562156')],
        [band.horn, bars('6,:4 | 5,:4 | 5,:2 2:2 | 1:2 6,:2', rest(4))],
        [band.warDrum, '1:3 1 1 | 1:4'],
      ],
    },
    {
      bars: 4,
      lines: [
        [band.xiao, THEME],
        [band.zither, '0:4 | 0:2 0:0.5 5:0.5 6:0.5 5:0.5 | 3*:2 0:2 | 0 3:0.5 2:0.5 1 5,'],
        [band.bass, '6,:2 3:2 | 5,:2 2:2 | 1:2 5,:2 | 6,:4'],
        [band.bells, '6:4 | 0:4 | 0:4 | 3:4'],
      ],
    },
  ],
});
