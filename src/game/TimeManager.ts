import { gameNet, request } from '@/net';
import { eventType, type ServerTimeResponse } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { askQuietly, currentScene, ignoreRefusal } from '@/ui';
import { onSnapshot } from './snapshot';
import { playerState } from './state/playerState';

const ANSWER_MS = 5 * SECOND_MS;
const ATTEMPTS = 3;

/** The server's clock, as estimated from a round trip, which also shows whether the connection is still alive. */
export class TimeManager {
  static readonly instance = new TimeManager();

  /** How far the server's clock is ahead of the device's. */
  private readonly lead = playerState(Number.NaN);
  private retry: ReturnType<typeof setTimeout> | undefined;

  init() {
    // A new connection is not asked before the login.
    gameNet.on(eventType.onopen, () => clearTimeout(this.retry), this);
    onSnapshot(this, () => this.fix());
    // During a sleep the device's clock may have been set, and the connection may have died without a sign.
    const check = () => !document.hidden && currentScene.value === 'Main' && this.fix();
    document.addEventListener('visibilitychange', check);
    gameNet.on('waitAbandoned', check, this);
  }

  /** Asks until the server tells its time. One that falls silent altogether is lost. */
  fix(attempt = 1) {
    clearTimeout(this.retry);
    const askedAt = Date.now();
    askQuietly(request.user_serverTime(), (reply) => this.synchronise(askedAt, reply), ignoreRefusal);
    this.retry = setTimeout(() => {
      if (!gameNet.isOpen) return;
      if (gameNet.heardAt > askedAt) this.fix();
      else if (attempt < ATTEMPTS) this.fix(attempt + 1);
      else gameNet.drop();
    }, ANSWER_MS);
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
