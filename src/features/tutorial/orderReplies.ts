import { NetConst } from '@/protocol';

/** The replies to what the pointed controls ask of the server. No chapter can go on past a refusal of one. */
export const ORDER_REPLIES = [
  NetConst.Quest_awardMainQuest_Reader,

  NetConst.Building_newBuilding_Reader,
  NetConst.Building_upgradeBuilding_Reader,
  NetConst.Building_speedUpBuilding_Reader,
  NetConst.Troop_produceTroop_Reader,
  NetConst.Troop_speedProduce_Reader,
  NetConst.Troop_cureAllInjureTroops_Reader,
  NetConst.Tech_upgradeTech_Reader,
  NetConst.Tech_speedUpTech_Reader,

  NetConst.Mall_exchangeMallItem_Reader,
  NetConst.Equip_onHero_Reader,
  NetConst.Equip_upgrade_Reader,

  NetConst.Hero_setTroop_Reader,
  NetConst.Hero_deCommission_Reader,
  NetConst.Hero_persuadeHero_Reader,
  NetConst.Hero_getHireHeros_Reader,
  NetConst.Hero_hireHero_Reader,

  NetConst.Building_viewNpc_Reader,
  NetConst.Building_attack_Reader,
  NetConst.Exer_attack_Reader,
  NetConst.Map_aroundFields_Reader,
  NetConst.Battle_viewMapPointDefends_Reader,
  NetConst.Battle_attackMapPoint_Reader,
] as const;
