import { texts } from '@/rules/text';

export const t = texts('ui_equip');

export const NO_EQUIPMENT = '还没有装备';

export const levelText = (level: number) => t('ui_equip.强化等级', { level });
