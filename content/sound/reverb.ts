/*
 * Adds reverberation by feeding each sample through six parallel feedback delays, averaging them
 * and smearing the result through three more delays in series. Each delay is a closure that owns
 * its buffer and position, so samples must arrive in order and one hall can serve only one wave.
 */
import { samplesIn, type Wave } from './wave';

const ECHO_SECONDS = [0.0297, 0.0371, 0.0411, 0.0437, 0.0533, 0.0619];
const SCATTER_SECONDS = [0.0126, 0.0051, 0.0017];
const HALL_SECONDS = 1.9;
const DULLING = 0.35;

function echo(seconds: number): (sample: number) => number {
  const line = new Float32Array(samplesIn(seconds));
  // Longer lines lose more per pass, so all fade to a thousandth in HALL_SECONDS: 0.0297 s keeps
  // about 0.9 a pass.
  const feedback = 0.001 ** (seconds / HALL_SECONDS);
  let [at, dulled] = [0, 0];
  return (sample) => {
    const delayed = line[at] ?? 0;
    dulled = delayed * (1 - DULLING) + dulled * DULLING;
    line[at] = sample + dulled * feedback;
    at = (at + 1) % line.length;
    return delayed;
  };
}

function scatter(seconds: number): (sample: number) => number {
  const line = new Float32Array(samplesIn(seconds));
  let at = 0;
  return (sample) => {
    const delayed = line[at] ?? 0;
    const fed = sample + delayed / 2;
    line[at] = fed;
    at = (at + 1) % line.length;
    return delayed - fed / 2;
  };
}

/** Puts a wave in a hall that still rings with the wave's own end, so that it loops. `size` tells the ears apart. */
export function reverberate(wave: Wave, wetness: number, size: number): Wave {
  const echoes = ECHO_SECONDS.map((seconds) => echo(seconds * size));
  const scatterers = SCATTER_SECONDS.map((seconds) => scatter(seconds * size));
  const hall = (sample: number) => {
    let sum = 0;
    for (const next of echoes) sum += next(sample);
    for (const next of scatterers) sum = next(sum);
    return sum / echoes.length;
  };
  // Only fills the delay lines; this output is dropped.
  wave.subarray(-samplesIn(HALL_SECONDS)).forEach(hall);
  return wave.map((sample) => sample + wetness * hall(sample));
}
