/*
 * Plays the tutorial from chapter FROM to chapter TO, printing each chapter reached with the
 * seconds gone so far.
 */
import { guideOf } from '../sandbox/model';
import { test } from './harness';
import { Pupil } from './harness/Pupil';

test('dev', async ({ game }) => {
  test.setTimeout(900_000);
  await game.enter({ realm: 'novice', tutorial: true, seed: (lord) => { guideOf(lord).chapter = Number(process.env.FROM ?? 5); } });
  const pupil = new Pupil(game);
  const t = Date.now();
  try {
  // A failure leaves the last requests, the log's tail and a screenshot, then is thrown on.
  for (let c = pupil.chapter + 1; c <= Number(process.env.TO ?? 59); c++) { await pupil.reach(c); process.stdout.write(`${c}@${Math.round((Date.now() - t) / 1000)} `); }
  } catch (e) { console.log(game.sandbox.received.slice(-12).map((r) => r.name + r.args), game.log.slice(-5)); await game.page.screenshot({ path: '/tmp/tut-fail.png' }); throw e; }
});
