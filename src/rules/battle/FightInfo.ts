import { integerList } from '../tables/cells';
import { texts } from '../text';

const t = texts('language_fight');

/** The rows of the campaign menu. */
export const FightInfo = {
  getBattleTargetIds: () => integerList(t('出征类型ID')),
  getBattleTargetTitle: (id: number) => t(`出征.${id}.名称`),
  getBattleTargetDesc: (id: number) => t(`出征.${id}.说明`),
  /** The id of the feature whose lock the row shows. */
  getBattleTargetLevel: (id: number) => t(`出征.${id}.等级要求id`),
  getBattleTargetRate: (id: number) => t(`出征.${id}.伤亡率`),
};
