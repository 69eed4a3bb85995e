import { type ResourceKey, ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { type Markup, markup, StringUtil, texts } from '@/rules/text';

const t = texts('ui_main');
const store = Resources.instance;

const BUBBLE_COLORS = { red: '#eb0e0e', green: '#18eb0e' };

/** Red for a full store, green for one with room, nothing for a resource without a limit. */
export function stockTone(key: ResourceKey): 'red' | 'green' | undefined {
  const max = store.getResourcesMaxBeanOFid(key);
  if (max === undefined) return undefined;
  return store.getResourcesBeanOFid(key) >= max ? 'red' : 'green';
}

/** The figure on the bar: the amount held or, of the population, what is free. */
export function barFigure(key: ResourceKey): string {
  const amount = store.getResourcesBeanOFid(key);
  const free = Math.max((store.getResourcesMaxBeanOFid(key) ?? 0) - amount, 0);
  return StringUtil.getNum(key === ResourceKeys.people ? free : amount);
}

export function bubbleText(key: ResourceKey): Markup {
  const stock = t.rich('resources_des', {
    name: ResourcesInfo.getResourceName(key),
    color: BUBBLE_COLORS[stockTone(key) ?? 'green'],
    num: StringUtil.getNum(store.getResourcesBeanOFid(key)),
    max: StringUtil.getNum(store.getResourcesMaxBeanOFid(key) ?? 0),
    speed: StringUtil.getNum(store.getResourcesSpeedOFid(key) ?? 0),
  });
  const upkeep = store.getResourcesConsumeOFid(key);
  if (upkeep === undefined) return stock;
  return markup`${stock}<br/>${t.rich('resources.消耗', { speed: StringUtil.getNum(upkeep) })}`;
}
