import { gameNet, request } from '@/net';
import { NetConst, OK_DEFAULT, type ServerTimeResponse } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { onSnapshot } from './snapshot';

/** The server's clock, as estimated from one round trip after each login. */
export class TimeManager {
  static readonly instance = new TimeManager();

  private fixTime = Number.NaN;
  private serverTime = Number.NaN;
  private clientTime = Number.NaN;

  init() {
    onSnapshot(this, () => this.fix());
    gameNet.on(NetConst.User_serverTime_Reader, (reply) => this.synchronise(reply), this);
  }

  fix() {
    this.fixTime = Date.now();
    request.user_serverTime();
  }

  /** In milliseconds since 1970; NaN until the server has told its time. */
  currentTimeMills(): number {
    return this.serverTime + (Date.now() - this.clientTime);
  }

  private synchronise(reply: ServerTimeResponse) {
    if (reply.ok !== OK_DEFAULT) return;
    this.clientTime = Date.now();
    this.serverTime = reply.serverTime + (this.clientTime - this.fixTime) / 2;
  }
}

/** The server's clock as a function, which is how a `Countdown` takes it. */
export const serverNow = () => TimeManager.instance.currentTimeMills();

/** The seconds to a moment on the server's clock; negative once it has passed. */
export const secondsUntil = (time: number) => (time - serverNow()) / SECOND_MS;
