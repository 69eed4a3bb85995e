import { Mp3Encoder } from '@breezystack/lamejs';
import { peakOf, SAMPLE_RATE, type Wave } from './wave';

const KBPS = 80;
const FULL_SCALE = 0x7fff;

/** Encodes one or two channels, scaled so that the loudest sample is `peak`. */
export function toMp3(channels: Wave[], peak: number): Buffer {
  const scale = (FULL_SCALE * peak) / Math.max(...channels.map(peakOf));
  const [left = new Int16Array(), right] = channels.map((wave) => new Int16Array(wave.map((sample) => sample * scale)));
  const encoder = new Mp3Encoder(channels.length, SAMPLE_RATE, KBPS);
  return Buffer.concat([encoder.encodeBuffer(left, right), encoder.flush()].map((bytes) => new Uint8Array(bytes)));
}
