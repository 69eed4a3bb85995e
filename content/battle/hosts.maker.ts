/*
 * Renders two looping atlases of a distant army, one in each side's cloth. For each frame, host
 * builds a complete SVG document: the soldier is drawn twice in the defs, once per breath, and the
 * 54 men on show are references to those two drawings. One company string is then set down three
 * times, so the companies within a frame are identical.
 */
import { mix, palette } from '../art/palette';
import { banner } from '../art/props';
import { group, mirrored, moved, repeat, svgDocument, times } from '../art/svg';
import { maker } from '../pipeline/maker';
import { CLOTH } from './colours';
import { standing } from './figures';

const BOX = { left: -250, top: -150, width: 500, height: 166 };
const FRAMES = 4;
const HEADING = 125;
const HAZE = '#c9cdbb';
const COMPANY = { count: 3, gap: 158, ranks: 3, files: 6 };

/** Three companies of pikes under their banners, small and pale with distance. They face left. */
function host(cloth: string, frame: number): string {
  const faded = mix(cloth, HAZE, 0.14);
  const pikeman = (breath: number) =>
    group(
      { id: `man${breath}` },
      standing('soldier/3', HEADING, faded, { action: 'stand', frame: breath, stride: undefined }),
    );
  const rank = (depth: number) =>
    repeat(COMPANY.files, (file) => {
      // For file 0 and depth 0 the four frames give 0, 0, 1, 1. That cycle is as long as FRAMES,
      // so the loop closes evenly, while file and depth make other men start elsewhere in it.
      const breath = Math.floor((frame + file + depth) / 2) % 2;
      return moved([file * 21 - 60 + depth * 7, depth * 12 - 24], `<use href="#man${breath}"/>`, 0.56 + depth * 0.03);
    });
  const standard = (x: number, color: string, scale: number) =>
    moved([x, -26], mirrored(banner(color, 62, frame / FRAMES + x).body), scale);
  const company = standard(-22.3, palette.gold, 1.15) + standard(44, faded, 1.6) + repeat(COMPANY.ranks, rank);
  const companies = repeat(COMPANY.count, (index) => moved([(index - 1) * COMPANY.gap, 0], company));
  return svgDocument(BOX, `<defs>${repeat(2, pikeman)}</defs>${companies}`);
}

export default maker(async (out) => {
  const draw = (path: string, cloth: string) => {
    const frames = Object.fromEntries(times(FRAMES, (frame) => [`f${frame}`, host(cloth, frame)]));
    // The anchor's height works out as 150 / 166, about 0.9, which is the level of y 0 in BOX.
    return out.atlas(path, frames, {
      animations: { play: Object.keys(frames) },
      anchor: { x: 0.5, y: -BOX.top / BOX.height },
    });
  };
  await Promise.all([draw('fight/host', CLOTH.own), draw('fight/host_foe', CLOTH.foe)]);
});
