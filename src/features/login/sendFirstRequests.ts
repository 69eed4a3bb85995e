import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { reportToHost } from '@/game/player/reportToHost';
import { playerRecord } from '@/game/state/playerRecord';
import { request } from '@/net';
import { guide } from '@/ui';

/** Asks for what the login snapshot does not hold, once the main scene is there to show it. */
export function sendFirstRequests(): void {
  request.tech_alltechInfo();
  request.hero_getHeroSkillList();
  request.hero_getHeroUpLevelData();
  if (!guide.running) request.hero_getOffLine();
  PlotUnlockManager.instance.SetMinExerId();
  request.weather_getWeather();
  reportToHost(playerRecord.value);
}
