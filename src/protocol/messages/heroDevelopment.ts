import { CommHeroResponse, CommonResponse, HeroSkillListResponse, WinePointResponse } from '../records';
import { bool, int, string } from '../wire';
import { ask } from './ask';

/** Making one hero stronger. */
export const heroDevelopmentRequests = {
  hero_addPoints: ask(22, CommonResponse).with<
    [fiefId: number, heroId: number, power: number, manage: number, intelli: number, glamour: number, politics: number]
  >(int, int, int, int, int, int, int),
  hero_resetPoints: ask(39, CommonResponse).with<[fiefId: number, heroId: number]>(int, int),
  hero_alterName: ask(25, CommonResponse).with<[fiefId: number, heroId: number, name: string]>(int, int, string),

  hero_useExpBook: ask(263, CommonResponse).with<[fiefId: number, heroId: number, itemId: string, count: number]>(
    int,
    int,
    string,
    int,
  ),
  hero_selectAddExpType: ask(262, CommonResponse).with<[fiefId: number, heroId: number, expType: number]>(
    int,
    int,
    int,
  ),
  hero_train: ask(42, CommonResponse).with<[fiefId: number, heroId: number, trainType: number, withGold: boolean]>(
    int,
    int,
    int,
    bool,
  ),
  hero_endTrain: ask(29, CommonResponse).with<[fiefId: number, heroId: number]>(int, int),
  hero_addTrainPlace: ask(261, CommonResponse),
  hero_rebirth: ask(304, CommonResponse).with<[fiefId: number, heroId: number]>(int, int),
  hero_heroRebirth: ask(307, CommonResponse).with<[fiefId: number, heroId: number, heroIds: string]>(int, int, string),

  /** Hones a hero. `sacrificedIds` ends with a comma: "12,7,". */
  hero_upgradeSegment: ask(342, CommonResponse).with<
    [
      fiefId: number,
      heroId: number,
      sacrificedIds: string,
      rateItemId: string,
      rateItemCount: number,
      protectionItemId: string,
    ]
  >(int, int, string, string, int, string),
  /** A rank-up (升段). `text` is empty in every call, but never absent. */
  hero_heroWine: ask(334, CommonResponse).with<[fiefId: number, heroId: number, text: string]>(int, int, string),
  /** In potential points: what the next rank brings. */
  hero_getWineAttrPoint: ask(377, WinePointResponse).with<[fiefId: number, heroId: number]>(int, int),

  /** "Commission" is the service of a deputy. */
  hero_getCommissionInfo: ask(409, CommHeroResponse).with<[fiefId: number, heroId: number]>(int, int),
  /** For an empty slot only. */
  hero_commission: ask(408, CommonResponse).with<[fiefId: number, slot: number, heroId: number, deputyId: number]>(
    int,
    int,
    int,
    int,
  ),
  /** For a slot that has a deputy already. */
  hero_changeCommission: ask(407, CommonResponse).with<
    [fiefId: number, slot: number, heroId: number, deputyId: number]
  >(int, int, int, int),
  hero_uncommission: ask(410, CommonResponse).with<[fiefId: number, slot: number, heroId: number]>(int, int, int),

  /** Here skills are traits, not a lord's. */
  hero_getHeroSkillList: ask(379, HeroSkillListResponse),
  hero_forget: ask(391, CommonResponse).with<[fiefId: number, heroId: number, skillId: number, slot: number]>(
    int,
    int,
    int,
    int,
  ),
  hero_fuse: ask(392, CommonResponse).with<[fiefId: number, heroId: number, otherHeroId: number]>(int, int, int),

  /** The hero forgets the lord skill that he had. */
  skill_onHero: ask(214, CommonResponse).with<[firstFiefId: number, heroId: number, skillId: number]>(int, int, int),
  skill_downHero: ask(213, CommonResponse).with<[heroId: number]>(int),

  hero_addLoyalty: ask(21, CommonResponse).with<[fiefId: number, heroId: number, amount: number, withGold: boolean]>(
    int,
    int,
    int,
    bool,
  ),
  hero_subLoyalty: ask(359, CommonResponse).with<[fiefId: number, heroId: number, amount: number]>(int, int, int),
  hero_addStrength: ask(23, CommonResponse).with<[fiefId: number, heroId: number, itemId: string]>(int, int, string),
};
