/*
 * Runs the two ladders of office in a nation: civil titles, climbed by honour and prestige up to
 * TOP_STEP and filled by election above it, and military titles, won by beating their defenders.
 * Most replies are built by titleInfo, which also holds any election that is due, so merely
 * looking at the page can change who has a post. Lords get their starting step when the realm is
 * populated or when they join.
 */
import { NationConstants, TitleHonorRankBean, TitlePrestigeRankBean } from '@/protocol';
import { pyramid } from '@/rules/nations/pyramid';
import { upTo } from '../../content/tables/rows';
import { area, type Lord, refuse } from '../core';
import { dailyState, earn, fight, profileOf, updateProfile } from '../model';
import { sortieOf } from '../model/battle/sortie';
import {
  CHANCELLOR,
  civilTitle,
  electIfDue,
  electionOf,
  MINISTER,
  PRECEPTOR,
  raiseTo,
  rankedBy,
  subjectsOf,
  TOP_STEP,
  TUTOR,
} from '../model/nations/civilOffices';
import { CHIEF_GENERAL, defendersOf, militaryTitles, rankOf, takeCommand } from '../model/nations/militaryOffices';
import { isKing } from '../model/nations/nations';

const RANKING_LENGTH = 30;
const LEVELS_PER_STEP = 6;

const salaryOf = dailyState('salary', () => ({ drawn: false }));

/**
 * One step for every six levels, rounded up: levels 1 to 6 start at step 1, level 7 at step 2,
 * level 13 at step 3.
 */
const beginCareer = (lord: Lord) => raiseTo(lord, Math.ceil(profileOf(lord).level / LEVELS_PER_STEP));

function titleInfo(lord: Lord) {
  const { realm } = lord;
  // Must come before the profile is read, since an election can change the lord's own titleId.
  electIfDue(realm, isKing);
  const { nationId, honor, prestige, titleId } = profileOf(lord);
  // The names on the left follow the order of the posts on the right. A post that nobody holds
  // gives undefined, and its name and icon are then left out of the reply.
  const [chancellor, preceptor, tutor, minister] = [CHANCELLOR, PRECEPTOR, TUTOR, MINISTER].map((post) => {
    const holder = subjectsOf(realm, nationId).find((subject) => profileOf(subject).titleId === post);
    return holder && { name: holder.name, icon: profileOf(holder).iconId };
  });
  // Places count from 0 and ranks from 1. The computed key names the field after the measure, so
  // one helper serves both rankings.
  const ranking = (measure: 'honor' | 'prestige') =>
    rankedBy(realm, nationId, measure)
      .slice(0, RANKING_LENGTH)
      .map((subject, place) => ({
        ...{ rank: place + 1, name: subject.name, icon: profileOf(subject).iconId },
        [measure]: profileOf(subject)[measure],
      }));
  return {
    ...{ currHonor: honor, currPrestige: prestige, currTitle: civilTitle(titleId), daDuduJieId: CHIEF_GENERAL },
    ...{ daChenXiangJieId: CHANCELLOR, daChenXiangName: chancellor?.name, daChenXiangIcon: chancellor?.icon },
    ...{ taishiJieId: PRECEPTOR, taishiName: preceptor?.name, taishiIcon: preceptor?.icon },
    ...{ taifuJieId: TUTOR, taifuName: tutor?.name, taifuIcon: tutor?.icon },
    ...{ situJieId: MINISTER, situName: minister?.name, situIcon: minister?.icon },
    nextTime: electionOf(realm).nextTime,
    todayGotSalary: salaryOf(lord).drawn,
    nextTitles: upTo(CHANCELLOR).map(civilTitle),
    fightRanks: militaryTitles(realm, nationId),
    honorRanks: ranking('honor').map((row) => TitleHonorRankBean.create(row)),
    prestigeRanks: ranking('prestige').map((row) => TitlePrestigeRankBean.create(row)),
  };
}

/** The titles in the row above a lord's own; for a lord without one, the lowest row. */
function titlesWithinReach(lord: Lord) {
  const rows = pyramid(militaryTitles(lord.realm, profileOf(lord).nationId));
  const own = rows.findIndex((row) => row.some(({ rank }) => rank === rankOf(lord)));
  // Row 0 is the top. With five rows, a lord in row 3 may challenge row 2, and one without a title
  // gets 5 - 1, the last row. A lord in row 0 would look at -1, which yields an empty list.
  return rows[(own < 0 ? rows.length : own) - 1] ?? [];
}

export default area({
  populate(realm) {
    realm.lords.forEach(beginCareer);
    electIfDue(realm, isKing);
  },

  newLord: beginCareer,

  requests: {
    title_titleInfo: ({ lord }) => titleInfo(lord),

    title_getSalary({ lord }) {
      if (salaryOf(lord).drawn) refuse('今日的俸禄已经领过了');
      const { salaryCopper, salaryFood } = titleInfo(lord).currTitle;
      // Marked before the reply is built, so that its todayGotSalary is already true.
      salaryOf(lord).drawn = true;
      earn(lord, { copper: salaryCopper, food: salaryFood });
      return titleInfo(lord);
    },

    title_upgrade({ lord }) {
      const { titleId, honor, prestige } = profileOf(lord);
      if (titleId >= TOP_STEP) refuse('更高的官职由声望排行轮选产生');
      const next = civilTitle(titleId + 1);
      // Honour and prestige are thresholds here; neither is deducted for a civil step.
      if (honor < next.needHonor) refuse('声望不足');
      if (prestige < next.needPrestige) refuse('战功不足');
      raiseTo(lord, next.titleId);
      return titleInfo(lord);
    },

    nation_attack({ lord, realm }, heroIds, rank) {
      const { nationId, prestige } = profileOf(lord);
      if (nationId === NationConstants.NATION_0) refuse('加入国家后才能挑战武官');
      // Only the row within reach is searched, so a lord in the top row finds nothing and is
      // refused.
      const title = titlesWithinReach(lord).find((one) => one.rank === rank) ?? refuse('只能挑战高一级的官职');
      if (prestige < title.prestige) refuse('战功不足');
      const army = sortieOf(lord, heroIds);
      const oldRank = rankOf(lord);
      // The cost in prestige is taken before the fight and is not given back here after a defeat.
      updateProfile(lord, { prestige: prestige - title.prestige });
      const outcome = fight(realm, army, defendersOf(realm, nationId, rank), { friendly: true });
      // The new holder is shown by the icon of his first unit, or 0 if there is none.
      if (outcome.won) takeCommand(lord, rank, army.units[0]?.icon ?? 0);
      return { oldRank, curRank: rankOf(lord), battleReportContent: outcome.reply(lord).contents };
    },
  },
});
