import { gameNet, request } from '@/net';
import { eventType, type ServerTimeResponse } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { askQuietly, ignoreRefusal } from '@/ui';
import { onSnapshot } from './snapshot';
import { playerState } from './state/playerState';

const ANSWER_MS = 5 * SECOND_MS;

/** The server's clock, as estimated from a round trip, which also shows whether the connection is still alive. */
export class TimeManager {
  static readonly instance = new TimeManager();

  /** How far the server's clock is ahead of the device's. */
  private readonly lead = playerState(Number.NaN);
  private retry: ReturnType<typeof setTimeout> | undefined;
  private isLoggedIn = false;

  init() {
    const onConnected = () => {
      clearTimeout(this.retry);
      this.isLoggedIn = false;
    };
    const onLoggedIn = () => {
      this.isLoggedIn = true;
      this.fix();
    };
    gameNet.on(eventType.onopen, onConnected, this);
    onSnapshot(this, onLoggedIn);
    // During a sleep the device's clock may have been set, and the connection may have died without a sign.
    const check = () => !document.hidden && this.isLoggedIn && this.fix();
    document.addEventListener('visibilitychange', check);
    gameNet.on('longWait', check, this);
    // A login may take long, and nothing else is asked before it. Whoever gives up waiting is told if it never comes.
    gameNet.on('waitAbandoned', () => (this.isLoggedIn ? this.fix() : gameNet.expectSign()), this);
  }

  /** Asks until the server tells its time: after a sleep, what is heard first may have been sent hours ago. */
  fix() {
    clearTimeout(this.retry);
    const askedAt = Date.now();
    askQuietly(request.user_serverTime(), (reply) => this.synchronise(askedAt, reply), ignoreRefusal);
    gameNet.expectSign();
    this.retry = setTimeout(() => gameNet.isOpen && this.fix(), ANSWER_MS);
  }

  /** In milliseconds since 1970; NaN until the server has told its time. */
  currentTimeMills(): number {
    return Date.now() + this.lead.value;
  }

  private synchronise(askedAt: number, { serverTime }: ServerTimeResponse) {
    clearTimeout(this.retry);
    this.lead.value = serverTime - (askedAt + Date.now()) / 2;
  }
}

/** The server's clock as a function, which is how a `Countdown` takes it. */
export const serverNow = () => TimeManager.instance.currentTimeMills();

/** The seconds to a moment on the server's clock; negative once it has passed. */
export const secondsUntil = (time: number) => (time - serverNow()) / SECOND_MS;
