/*
 * Looks up a kept battle report by its id and returns it.
 */
import { area } from '../core';
import { keptReport, reportReply } from '../model/battle/reports';

export default area({
  requests: {
    battle_getReportContent: ({ realm }, reportId) => reportReply(keptReport(realm, reportId)),
  },
});
