import { HeroSkillEffectBean } from '@/protocol';
import { TRAIT_EFFECTS } from '../../content/tables/traits';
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
    hero_getHeroSkillList: () => ({ herosEffect: TRAIT_EFFECTS.map((effect) => HeroSkillEffectBean.create(effect)) }),
    weather_getWeather: ({ now }) => weatherAt(now),
    hero_getDeCommInfo: () => ({ colMax: 5, list: [], listmax: [] }),
    quest_getSignRes: ({ now }) => ({ nowDay: new Date(now).getDate(), daylist: [], baolist: [] }),
  },
});
