import { texts } from '@/rules/text';
import type { ResourceKey } from './ResourceKey';

const t = texts('ui_resoh');

export const ResourcesInfo = {
  getResourceName: (key: ResourceKey): string => t(`resource_name.${key}`),
  getResourceDes: (key: ResourceKey): string => t(`resource_des.${key}`),
  /** Says that there is not enough of the thing with this name. */
  getResourceNo: (name: string): string => t('resource.不足', { name }),
};
