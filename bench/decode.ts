/*
 * Times how long a login snapshot takes to decode from its binary form against JSON.parse on the
 * same data, and sets a failing exit code when the goal is missed. The snapshot is encoded once in
 * both forms, and a round trip must succeed before any timing starts. The two medians are then
 * compared as a ratio, so the verdict depends less on the speed of the machine.
 */
import { strictEqual } from 'node:assert';
import { ByteReader, ByteWriter, LoginInfoResponse } from '@/protocol';
import { loginSnapshot } from './support/loginSnapshot';

const GOAL = 0.7;
const LEAST_BYTES = 50_000;
const ROUNDS = 41;
const RUNS_PER_ROUND = 20;

function millisecondsPerRun(run: () => unknown): number {
  const start = performance.now();
  for (let count = 0; count < RUNS_PER_ROUND; count++) run();
  return (performance.now() - start) / RUNS_PER_ROUND;
}

function median(values: number[]): number {
  // For 41 values the index is 20, the middle one. An empty list yields NaN.
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
}

const snapshot = loginSnapshot();
const writer = new ByteWriter();
LoginInfoResponse.writeBody(writer, snapshot);
const bytes = writer.toBytes();
const json = JSON.stringify(snapshot);

const decode = () => LoginInfoResponse.readBody(new ByteReader(bytes));
const parse = () => JSON.parse(json);
// Compared as text, so the decoded fields must also come in the same order.
strictEqual(JSON.stringify(decode()), json);

// The two take turns, so that a busy moment of the machine costs both alike.
const rounds = Array.from({ length: ROUNDS }, () => ({
  decoding: millisecondsPerRun(decode),
  parsing: millisecondsPerRun(parse),
}));
const decoding = median(rounds.map((round) => round.decoding));
const parsing = median(rounds.map((round) => round.parsing));
const ratio = decoding / parsing;

console.log(`A login snapshot of ${Math.round(bytes.length / 1000)} KB decodes in ${decoding.toFixed(2)} ms.`);
console.log(`JSON.parse takes ${parsing.toFixed(2)} ms: a ratio of ${ratio.toFixed(2)} (goal: at most ${GOAL}).`);
// Negating the whole condition makes a NaN ratio fail too.
if (!(ratio <= GOAL && bytes.length >= LEAST_BYTES)) process.exitCode = 1;
