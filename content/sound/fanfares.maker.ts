/*
 * Renders three short jingles to MP3, each a score of a single section. `fanfare` fills in what
 * they share, `perform` turns the score into channels, and `toMp3` scales those to the jingle's
 * own peak. They run 1.2, 3.2 and about 4.4 seconds before any ringing out.
 */
import { maker } from '../pipeline/maker';
import { band } from './band';
import { toMp3 } from './mp3';
import { perform, type Section } from './score';

const RING_OUT_SECONDS = 3;

const fanfare = (peak: number, beatsPerMinute: number, section: Section) => ({
  peak,
  score: { beatsPerMinute, key: 293.66, wetness: 0.4, sections: [section] },
});

/** The peaks bring each a little above the music. */
const FANFARES = {
  building_complete: fanfare(0.5, 200, {
    bars: 1,
    lines: [
      [band.woodblock, '1! 1! 0:3'],
      // Only notes that the scales of every map's music share.
      [band.zither, "0 5,:0.25 1:0.25 2:0.25 5:0.25 1':2"],
      [band.bells, "0:2 1'!:2"],
    ],
  }),
  win: fanfare(0.65, 150, {
    bars: 2,
    lines: [
      [band.horn, "5,:0.5 1:0.5 2:0.5 3:0.5 5 3:0.5 5:0.5 | 1':4"],
      [band.lute, "5, 1 2 3 5:1 6:1 | 1'*:4"],
      [band.warDrum, '1!:1 1 1 1!:1 1 1 | 1!:4'],
      [band.bass, '0:4 | 1:4'],
      [band.cymbal, '0:4 | 1!:4'],
    ],
  }),
  lose: fanfare(0.45, 108, {
    bars: 2,
    lines: [
      [band.xiao, '3:1.5 2:0.5 1 5, | 6,:4'],
      [band.bass, '6:2 3:2 | 6,~:4'],
      [band.gong, '1 | 0'],
      [band.warDrum, '0:4 | 1:4'],
    ],
  }),
};

export default maker((out) => {
  // The peak travels beside the score because loudness is set at encoding: 0.65 puts the loudest
  // sample at about 21,298 of 32,767, however many players sound together.
  for (const [name, { peak, score }] of Object.entries(FANFARES)) {
    out.file(`mp3/${name}.mp3`, toMp3(perform(score, RING_OUT_SECONDS), peak));
  }
});
