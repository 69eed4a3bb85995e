import { FieldManager } from '@/game/fief/FieldManager';
import { onSnapshot } from '@/game/snapshot';
import { playerRecord } from '@/game/state/playerRecord';
import { playerState } from '@/game/state/playerState';
import { TechManager } from '@/game/tech/TechManager';
import { gameNet } from '@/net';
import { NetConst, ResourceBean } from '@/protocol';
import { HOUR_SECONDS, MINUTE_MS, SECOND_MS } from '@/rules/time';
import { type ResourceKey, ResourceKeys } from './ResourceKey';

/** One second's production is added 25 ticks of 40 ms after a record arrives, and every 26 ticks from then on. */
const FIRST_GROWTH_MS = 25 * 40;
const GROWTH_INTERVAL_MS = 26 * 40;
/** A device that lets a timer wait for so long has slept. */
const SLEEP_MS = 5 * MINUTE_MS;
/** For so long after a sleep, pushes arrive that have waited it out. */
const WAKING_MS = 2 * SECOND_MS;

type Figure = (bean: ResourceBean) => number;

const FIGURES: Record<ResourceKey, { amount: Figure; max?: Figure; speed?: Figure; consume?: Figure }> = {
  [ResourceKeys.copper]: {
    amount: (bean) => Math.trunc(bean.copper),
    max: (bean) => bean.copperMax,
    speed: (bean) => bean.hourCopper,
    consume: () => FieldManager.instance.getCopperNum(),
  },
  [ResourceKeys.food]: {
    amount: (bean) => Math.trunc(bean.food),
    max: (bean) => bean.foodMax,
    speed: (bean) => bean.hourFood,
    consume: () => FieldManager.instance.getFoodNum(),
  },
  [ResourceKeys.tech]: {
    amount: (bean) => Math.trunc(bean.techNum),
    max: (bean) => bean.techMax,
    speed: () => TechManager.instance.getTechNumAdd(),
  },
  [ResourceKeys.people]: { amount: (bean) => bean.usedPeople, max: (bean) => bean.maxPeople, speed: () => 0 },
  [ResourceKeys.silver]: { amount: (bean) => bean.silver },
  [ResourceKeys.gold]: { amount: (bean) => bean.gold },
  [ResourceKeys.legionMoney]: { amount: () => playerRecord.value.legionMoney },
  [ResourceKeys.exp]: { amount: () => playerRecord.value.currExp },
  [ResourceKeys.merit]: { amount: () => playerRecord.value.prestige },
  [ResourceKeys.honor]: { amount: () => playerRecord.value.honor },
};

/** The cap is tested before the addition, so the last one may pass it. */
const grown = (amount: number, hourly: number, max: number) => (amount < max ? amount + hourly / HOUR_SECONDS : amount);

/** The player's resources. Between the server's records, copper, food and technology points grow here. */
export class Resources {
  static readonly instance = new Resources();

  /** What grows carries fractions. */
  private readonly bean = playerState(ResourceBean.create({}));
  /** By the date: other clocks stand still while the device sleeps. */
  private nextGrowth = Infinity;
  private wokeAt = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  init() {
    onSnapshot(this, ({ resource }) => this.take(resource));
    gameNet.on(NetConst.ResourceUpdate, ({ resource }) => this.hear(resource), this);
  }

  /** The amount held; of "people", the population in use. */
  getResourcesBeanOFid(key: ResourceKey): number {
    return FIGURES[key].amount(this.bean.value);
  }

  getResourcesMaxBeanOFid(key: ResourceKey): number | undefined {
    return FIGURES[key].max?.(this.bean.value);
  }

  /** Production per hour. */
  getResourcesSpeedOFid(key: ResourceKey): number | undefined {
    return FIGURES[key].speed?.(this.bean.value);
  }

  /** Consumption per hour. */
  getResourcesConsumeOFid(key: ResourceKey): number | undefined {
    return FIGURES[key].consume?.(this.bean.value);
  }

  /** A push that is hours old lacks what has grown since. */
  private hear(bean: ResourceBean | undefined) {
    this.grow();
    if (!bean || Date.now() - this.wokeAt > WAKING_MS) return this.take(bean);
    const { copper, food, techNum } = this.bean.value;
    const most = {
      copper: Math.max(copper, bean.copper),
      food: Math.max(food, bean.food),
      techNum: Math.max(techNum, bean.techNum),
    };
    this.take(ResourceBean.create({ ...bean, ...most }));
  }

  private take(bean: ResourceBean | undefined) {
    if (!bean) return;
    this.bean.value = bean;
    this.nextGrowth = Date.now() + FIRST_GROWTH_MS;
    this.awaitGrowth();
  }

  private awaitGrowth() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.grow();
      FieldManager.instance.restHeroes();
      this.awaitGrowth();
    }, this.nextGrowth - Date.now());
  }

  /** Makes every addition that is due: the timers of a hidden tab fire late. */
  private grow() {
    const now = Date.now();
    if (now - this.nextGrowth > SLEEP_MS) this.wokeAt = now;
    const bean = this.bean.value;
    const hourTech = TechManager.instance.getTechNumAdd();
    let { copper, food, techNum } = bean;
    for (; this.nextGrowth <= now; this.nextGrowth += GROWTH_INTERVAL_MS) {
      copper = grown(copper, bean.hourCopper, bean.copperMax);
      food = grown(food, bean.hourFood, bean.foodMax);
      techNum = grown(techNum, hourTech, bean.techMax);
    }
    if (copper !== bean.copper || food !== bean.food || techNum !== bean.techNum)
      this.bean.value = ResourceBean.create({ ...bean, copper, food, techNum });
  }
}
