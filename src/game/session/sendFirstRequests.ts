import { DailySignInManager } from '@/game/activities/DailySignInManager';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { Player } from '@/game/player/Player';
import { reportToHost } from '@/game/player/reportToHost';
import { playerRecord } from '@/game/state/playerRecord';
import { request } from '@/net';
import { guide } from '@/ui';

/**
 * Asks for what the login snapshot does not hold, once the main scene is there to show it. A player who was only
 * cut off for a while is not told what he has missed.
 */
export function sendFirstRequests(isReconnect = false): void {
  request.tech_alltechInfo();
  request.hero_getHeroSkillList();
  request.hero_getHeroUpLevelData();
  request.chat_getPrivateMsg();
  // Either way the sign-in calendar comes up if today is unsigned: after the report of an absence, or at once.
  if (!guide.running) isReconnect ? DailySignInManager.instance.remind() : Player.instance.reportAbsence();
  PlotUnlockManager.instance.SetMinExerId();
  request.weather_getWeather();
  if (!isReconnect) reportToHost(playerRecord.value);
}
