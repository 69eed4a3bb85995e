import { area } from '../core';
import { hourlyTechPoints, resourcesOf, techRecords, weatherAt } from '../model';

/** What the client asks as it enters the game. */
export default area({
  requests: {
    tech_alltechInfo: ({ lord }) => ({
      techs: techRecords(lord),
      everyTechNum: hourlyTechPoints(lord),
      techNum: resourcesOf(lord).techNum,
    }),
    weather_getWeather: ({ now }) => weatherAt(now),
  },
});
