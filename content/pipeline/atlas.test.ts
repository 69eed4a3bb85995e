/*
 * Packs two coloured frames and a blank one, then checks the description against the pixels of the
 * finished sheet.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { packAtlas } from './atlas';
import { el, svg } from './svg';

test('each frame is trimmed, and found on the sheet where its description says', async () => {
  const frames = {
    red: svg(64, 64, el('rect', { x: 10, y: 20, width: 30, height: 16, fill: '#f00' })),
    blue: svg(64, 64, el('rect', { x: 40, y: 0, width: 24, height: 40, fill: '#00f' })),
    blank: svg(64, 64),
  };
  const { picture, description } = await packAtlas('sheet.webp', frames, {});
  expect(description.frames.red).toMatchObject({
    spriteSourceSize: { x: 10, y: 20, w: 30, h: 16 },
    sourceSize: { w: 64, h: 64 },
  });

  // The numbers are channel positions in RGB.
  for (const [name, channel] of Object.entries({ red: 0, blue: 2 })) {
    const { x, y, w, h } = description.frames[name].frame;
    // Sharp's `stats` reads the input image and ignores pending operations, so the cut is encoded
    // first.
    const cut = await sharp(picture).extract({ left: x, top: y, width: w, height: h }).png().toBuffer();
    const { channels, isOpaque } = await sharp(cut).stats();
    expect(isOpaque).toBe(true);
    // Below 255, to leave room for lossy compression.
    expect(channels[channel]?.mean).toBeGreaterThan(230);
  }
});
