/*
 * Paints the home ground as one large SVG, rasterises it once, and cuts the output tiles from that
 * shared pixel buffer, so neighbouring tiles match at their seams.
 */
import sharp from 'sharp';
import { HOME_GROUND, homeGroundTiles } from '@/rules/buildings/homeGround';
import { arrange, at, paint } from '../art/iso';
import { type Frame, svgDocument } from '../art/svg';
import { maker } from '../pipeline/maker';
import { LAYOUT_FILE } from './plan';
import { terrain } from './terrain';
import { fixtures } from './town';
import { peaks, vegetation } from './wilds';

const { width, height } = HOME_GROUND;
const FRAME: Frame = { left: -width / 2, top: -height / 2, width, height };

export default maker(
  async (out) => {
    const built = fixtures();
    const standing = arrange(
      ...built.map(({ place, piece }) => at(...place, piece)),
      ...vegetation(FRAME, built),
      ...peaks(),
    );
    const drawing = svgDocument(FRAME, paint(standing, await terrain(FRAME)));
    // The drawing may exceed the default input limits, hence unlimited. The returned info
    // describes the raw pixels for the later cuts.
    const { data, info } = await sharp(Buffer.from(drawing), { unlimited: true })
      .removeAlpha()
      .raw()
      .toBuffer({ resolveWithObject: true });
    await Promise.all(
      homeGroundTiles().map(async ({ path, left, top, ...size }) => {
        // Tiles are placed from the ground's centre but extract counts from the top left, so left
        // = -width / 2 becomes 0.
        const part = { left: left - FRAME.left, top: top - FRAME.top, ...size };
        await out.picture(path, await sharp(data, { raw: info }).extract(part).png({ compressionLevel: 0 }).toBuffer());
      }),
    );
  },
  { inputs: [LAYOUT_FILE] },
);
