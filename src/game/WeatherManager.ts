import { signal } from '@preact/signals';
import { gameNet, request } from '@/net';
import { NetConst, OK_DEFAULT, type WeatherResponse } from '@/protocol';
import { serverNow } from './TimeManager';

/** The weather, asked for again at the moment the server said it would change. */
export class WeatherManager {
  static readonly instance = new WeatherManager();

  private readonly currType = signal(0);
  private timer: ReturnType<typeof setTimeout> | undefined;

  init() {
    gameNet.on(NetConst.Weather_getWeather_Reader, (reply) => this.takeWeather(reply), this);
  }

  getweather(): number {
    return this.currType.value;
  }

  private takeWeather(reply: WeatherResponse) {
    if (reply.ok !== OK_DEFAULT) return;
    this.currType.value = reply.type;
    clearTimeout(this.timer);
    const wait = reply.nextTime - serverNow();
    this.timer = setTimeout(() => request.weather_getWeather(), Math.max(0, wait));
  }
}
