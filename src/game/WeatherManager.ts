import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { NetConst, type WeatherResponse } from '@/protocol';
import { MINUTE_MS, SECOND_MS } from '@/rules/time';
import { serverNow } from './TimeManager';

/** The weather, asked for again at the moment the server said it would change. */
export class WeatherManager {
  static readonly instance = new WeatherManager();

  private readonly currType = playerState(0);
  private timer: ReturnType<typeof setTimeout> | undefined;
  private nextTime: number | undefined;

  init() {
    gameNet.follow(NetConst.Weather_getWeather_Reader, (reply) => this.takeWeather(reply), this);
  }

  getweather(): number {
    return this.currType.value;
  }

  private takeWeather(reply: WeatherResponse) {
    this.currType.value = reply.type;
    // A server that goes on naming the same past moment would be asked without a pause.
    const isStale = reply.nextTime === this.nextTime && reply.nextTime <= serverNow();
    this.nextTime = reply.nextTime;
    this.awaitChange(isStale ? serverNow() + SECOND_MS : reply.nextTime);
  }

  private awaitChange(time: number) {
    clearTimeout(this.timer);
    const wait = time - serverNow();
    if (wait <= 0) request.weather_getWeather();
    // Not in one go: the clock may still be unknown, and a browser ends a wait of a month at once.
    else this.timer = setTimeout(() => this.awaitChange(time), Math.min(wait || MINUTE_MS, MINUTE_MS));
  }
}
