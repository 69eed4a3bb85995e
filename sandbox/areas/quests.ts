import { area, deeds, type Lord, type Session } from '../core';
import { claimDailyQuest, dailyQuestRecords } from '../quests/dailyQuests';
import { claimMainQuest, mainQuestRecords } from '../quests/mainQuests';
import { changeNationQuest, claimNationQuest, nationQuestRecord } from '../quests/nationQuest';

/** What each connection was last told. A connection is told nothing before its login reply. */
const told = new WeakMap<Session, { lists?: string; nation?: string }>();

/** The cooldown runs down by itself, which is no news. */
const nationNews = (lord: Lord) => JSON.stringify({ ...nationQuestRecord(lord), cdSeconds: 0 });

/** Pushes whatever has changed. Each push of the count makes the client fetch both lists. */
function announce(lord: Lord): void {
  const last = lord.session && told.get(lord.session);
  if (!last) return;
  const main = mainQuestRecords(lord);
  const quests = [...main, ...dailyQuestRecords(lord)];
  const news = { lists: JSON.stringify(quests), nation: nationNews(lord) };
  if (news.lists !== last.lists) {
    lord.push('QuestCountUpdate', { finishCount: quests.filter(({ finish }) => finish).length, mainBean: main[0] });
  }
  if (news.nation !== last.nation) lord.push('RandomQuestUpdate', { randomQuest: nationQuestRecord(lord) });
  Object.assign(last, news);
}

deeds.on('signedIn', (lord) => {
  if (lord.session) told.set(lord.session, { nation: nationNews(lord) });
  announce(lord);
});
// A goal is reached by a request, or by a job that ends in something counted.
deeds.on('answered', announce);
deeds.on('tallied', announce);

export default area({
  snapshot: (lord) => ({ randomQuest: nationQuestRecord(lord) }),

  requests: {
    quest_getMainQuestList: ({ lord }) => ({ mainQuest: mainQuestRecords(lord) }),
    quest_getDailyQuestList: ({ lord }) => ({ dailyQuest: dailyQuestRecords(lord) }),
    quest_awardMainQuest({ lord }, questId) {
      claimMainQuest(lord, questId);
      return { mainQuest: mainQuestRecords(lord) };
    },
    quest_awardDailyQuest({ lord }, questId) {
      claimDailyQuest(lord, questId);
      return { dailyQuest: dailyQuestRecords(lord) };
    },
    quest_changeRandomQuest: ({ lord }) => void changeNationQuest(lord),
    quest_awardRandomQuest: ({ lord }) => void claimNationQuest(lord),
  },
});
