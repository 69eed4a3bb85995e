/*
 * Takes one decoded request through to its reply: it is logged, due clock work is rung, a handler
 * is picked and run, and put-off work follows the reply. Refusals and faults alike arrive as
 * throws at one catch, which turns them into a failed reply.
 */
import { type DecodedRequest, loginRequests, OK_INVALID_REQUEST, type RequestName } from '@/protocol';
import { type AnyHandler, guestRequests } from './area';
import { deeds } from './deeds';
import type { Lord } from './entities';
import type { LiveSession } from './LiveSession';
import type { LiveSite } from './LiveSite';
import { Refusal, refuse } from './Refusal';

const REMEMBERED_REQUESTS = 10_000;
const openToGuests = new Set<RequestName>(guestRequests);

/** Throws the refusal when the request is not to reach a handler. */
function handlerFor({ site, realm, lord }: LiveSession, name: RequestName): AnyHandler {
  const standIn = site.standIns.get(name);
  if (standIn) {
    site.standIns.delete(name);
    return standIn;
  }
  const handler = site.handlers.get(name);
  // `in` binds tighter than `===`. A login request on a realm's session gives true === false, and
  // is refused.
  const isForThisServer = name in loginRequests === (realm === undefined);
  if (!handler || !isForThisServer) {
    site.unanswered.push(name);
    refuse('此功能暂未开放', OK_INVALID_REQUEST);
  }
  if (realm && !lord && !openToGuests.has(name)) refuse('请先登录');
  return handler;
}

export function welcome(site: LiveSite, lord: Lord): void {
  for (const area of site.areas) site.attempt('afterLogin', () => area.afterLogin?.(lord));
  site.attempt('signedIn', () => deeds.emit(lord, 'signedIn', undefined));
}

/** Gives a request exactly one reply, whatever its handler does. */
export function answer(session: LiveSession, request: DecodedRequest): void {
  const { site, realm, lord } = session;
  const { name } = request;
  // `push` returns the new length, so the 10,001st request drops the oldest.
  if (site.received.push({ ...request, lord }) > REMEMBERED_REQUESTS) site.received.shift();
  site.clock.ringDue();

  const putOff: (() => void)[] = [];
  const ctx = {
    site,
    session,
    realm,
    lord,
    now: site.clock.now(),
    afterReply: (work: () => void) => putOff.push(work),
  };
  try {
    const args = request.args.map((arg) => arg ?? '');
    session.reply(name, handlerFor(session, name)(ctx, ...args));
    for (const work of putOff) site.attempt(`afterReply of ${name}`, work);
    // `lord` was read before the handler ran, so a different lord on the session means that this
    // very request signed him in. He is welcomed, and no 'answered' is emitted.
    if (session.lord && session.lord !== lord) welcome(site, session.lord);
    else if (lord) site.attempt('answered', () => deeds.emit(lord, 'answered', undefined));
  } catch (error) {
    if (!(error instanceof Refusal)) site.report(name, error);
    const { code, message } = error instanceof Refusal ? error : new Refusal('服务器开小差了，请稍后再试');
    session.reply(name, { ok: code, errorMsg: message });
  }
  site.onChange?.();
}
