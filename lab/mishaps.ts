/*
 * Offers mishaps by name, so that a test can pick one and arrange it before the request is sent.
 * Some replace the handler in the sandbox or its answer, others act on the line between client and
 * server.
 */
import { type PushName, pushes, type RequestName } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { refuse } from '../sandbox/core';
import type { AnyHandler } from '../sandbox/core/area';
import { line } from './line';
import { defeatNext, sandbox } from './world';

const BUSY = '服务器繁忙';
const DELAY_MS = 12 * SECOND_MS;

const handle = (name: RequestName, handler: AnyHandler) => void sandbox.site.standIns.set(name, handler);

/** The request is carried out, but meanwhile something else happens too. */
const handleAnd = (name: RequestName, happen: () => void) =>
  handle(name, (...request) => {
    // The usual handler runs first, so the order has taken effect before the mishap begins. A
    // delay then holds the reply before it is returned, and a cut leaves it no open connection.
    const reply = sandbox.site.handlers.get(name)?.(...request);
    happen();
    return reply;
  });

function delay(...names: (RequestName | PushName)[]) {
  for (const name of names) line.hold(name);
  setTimeout(() => {
    for (const name of names) line.letGo(name);
  }, DELAY_MS);
}

/** What may befall the next request of a kind. */
export const MISHAPS = {
  'is refused': (name: RequestName) => sandbox.refuseNext(name, BUSY),
  'is always refused': function refuseAll(name: RequestName) {
    handle(name, () => {
      // Each refusal arranges the next one, so the refusals do not end after the first.
      refuseAll(name);
      return refuse(BUSY);
    });
  },
  'is never heard': (name: RequestName) => line.loseRequest(name),
  'is never answered': (name: RequestName) => line.lose(name),
  'is answered late': (name: RequestName) => handleAnd(name, () => delay(name)),
  'takes effect late': (name: RequestName) => handleAnd(name, () => delay(...(Object.keys(pushes) as PushName[]))),
  'does nothing': (name: RequestName) => sandbox.answerNext(name, {}),
  'is cut off': (name: RequestName) => handle(name, () => void line.cut()),
  'is cut off once done': (name: RequestName) => handleAnd(name, () => line.cut()),
  'ends in defeat': defeatNext,
};

export type Mishap = keyof typeof MISHAPS;
