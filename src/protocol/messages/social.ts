import {
  CommonResponse,
  FriendRelationResponse,
  MailPageResponse,
  RankHeroInfoResponse,
  RankLegionInfoResponse,
  RankLegionPageResponse,
  RankNationInfoResponse,
  RankPlayerInfoResponse,
} from '../records';
import { bool, int, string } from '../wire';
import { ask } from './ask';

/** Chat, mail, relations and rankings. */
export const socialRequests = {
  chat_getPrivateMsg: ask(380, CommonResponse),
  chat_sendMsg: ask(110, CommonResponse).with<[channel: number, text: string]>(int, string),
  chat_sendPrivateMsg: ask(111, CommonResponse).with<[toPlayer: string, text: string]>(string, string),

  mail_deleteAllMail: ask(184, CommonResponse).with<[mailType: number, flag: boolean]>(int, bool),
  /** `mailIds` can hold several, with commas between, as in `mail_markMailsAsReaded`. */
  mail_deleteMail: ask(153, CommonResponse).with<[mailIds: string]>(string),
  /** The client sends 0 for both and gets every mail. */
  mail_getMailPage: ask(154, MailPageResponse).with<[mailType: number, page: number]>(int, int),
  mail_getUnreadMailPage: ask(155, MailPageResponse).with<[mailType: number, page: number]>(int, int),
  /** Hands over what is attached. */
  mail_markAsGeted: ask(376, CommonResponse).with<[mailId: string]>(string),
  mail_markAsReaded: ask(156, CommonResponse).with<[mailId: string]>(string),
  mail_markMailsAsReaded: ask(425, CommonResponse).with<[mailIds: string]>(string),
  mail_sendGmMail: ask(159, CommonResponse).with<[title: string, text: string]>(string, string),
  mail_sendMail: ask(157, CommonResponse).with<[toPlayer: string, title: string, text: string]>(string, string, string),

  friends_getRelationList: ask(221, FriendRelationResponse).with<[relationType: number]>(int),
  friends_addOrUpdatePlayerRelation: ask(222, FriendRelationResponse).with<[playerName: string, relationType: number]>(
    string,
    int,
  ),
  friends_deletePlayerRelation: ask(223, FriendRelationResponse).with<[playerId: number, relationType: number]>(
    int,
    int,
  ),
  friends_findPlayerRelation: ask(372, FriendRelationResponse).with<[playerName: string]>(string),

  /** `name` is empty and `flag` false in every call. */
  rank_getHeroRank: ask(170, RankHeroInfoResponse).with<
    [name: string, page: number, pageSize: number, rankType: number, flag: boolean]
  >(string, int, int, int, bool),
  rank_getPlayerInfo: ask(171, RankPlayerInfoResponse).with<[playerName: string]>(string),
  rank_getPlayerRank: ask(172, RankPlayerInfoResponse).with<
    [name: string, page: number, pageSize: number, rankType: number]
  >(string, int, int, int),
  rank_getNationRank: ask(174, RankNationInfoResponse).with<
    [name: string, page: number, pageSize: number, rankType: number]
  >(string, int, int, int),
  rank_getLegionRank: ask(226, RankLegionInfoResponse).with<[scope: number]>(int),
  rank_getLegionRankPage: ask(295, RankLegionPageResponse).with<[scope: number, page: number, pageSize: number]>(
    int,
    int,
    int,
  ),
};
