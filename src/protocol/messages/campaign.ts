import {
  BattleReportResponse,
  CommonResponse,
  FieldEnemyListResponse,
  RanksResponse,
  TowerItemsResponse,
  TowerPageResponse,
  ViewExerGuanResponse,
  ViewExerResponse,
} from '../records';
import { int, string } from '../wire';
import { ask } from './ask';

/** The campaign's ladder, bandit camps and the tower. `heroIds` is a list such as "12,7". */
export const campaignRequests = {
  exer_attack: ask(190, BattleReportResponse).with<[fiefId: number, heroIds: string, stageId: number]>(
    int,
    string,
    int,
  ),
  exer_viewNpc: ask(217, ViewExerResponse).with<[stageId: number]>(int),
  /** Claims the chest at the end of a chapter. */
  exer_finishExerId: ask(371, CommonResponse).with<[stageId: number]>(int),
  /** One page of the ladder. */
  exer_viewViewExerGuan: ask(445, ViewExerGuanResponse).with<[firstStageId: number, lastStageId: number]>(int, int),

  sweep_attack: ask(207, BattleReportResponse).with<[fiefId: number, heroIds: string, index: number]>(int, string, int),
  sweep_refresh: ask(208, CommonResponse),
  sweep_viewNpc: ask(240, ViewExerResponse).with<[index: number]>(int),
  /** The bandit camps around the home city. */
  sweep_getEnemyList: ask(388, FieldEnemyListResponse),

  tower_attack: ask(270, TowerPageResponse).with<[fiefId: number, heroIds: string]>(int, string),
  tower_autoAttack: ask(271, TowerPageResponse).with<[fiefId: number, heroIds: string]>(int, string),
  tower_pageInfo: ask(272, TowerPageResponse),
  tower_rank: ask(273, RanksResponse),
  tower_reset: ask(274, TowerPageResponse),
  tower_starAuto: ask(275, CommonResponse),
  tower_items: ask(276, TowerItemsResponse),
  tower_skip: ask(277, TowerPageResponse).with<[skipKind: number]>(int),
  tower_viewNpc: ask(278, ViewExerResponse),
  tower_addReset: ask(279, TowerPageResponse),
};
