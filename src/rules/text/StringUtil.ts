import { NumUtils } from './NumUtils';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86_400;

const TIME_UNITS = [
  [DAY, '天'],
  [HOUR, '小时'],
  [MINUTE, '分钟'],
] as const;

const COUNT_UNITS = [
  { from: 100_000_000, tenth: 10_000_000, word: '亿' },
  { from: 100_000, tenth: 1000, word: '万' },
] as const;

/** A duration that is negative or not yet known shows as zero. */
function wholeSeconds(seconds: number): number {
  return seconds > 0 ? Math.floor(seconds) : 0;
}

/** The device's calendar day, without leading zeros: 2024-3-7. */
export const dayText = (at: Date) => `${at.getFullYear()}-${at.getMonth() + 1}-${at.getDate()}`;

export const StringUtil = {
  /** 01:02:05; the hours have no limit. */
  getTime(seconds: number): string {
    const whole = wholeSeconds(seconds);
    const parts = [Math.floor(whole / HOUR), Math.floor((whole % HOUR) / MINUTE), whole % MINUTE];
    return parts.map(NumUtils.getNum).join(':');
  },

  /** As `getTime`, without the hours while there are none. */
  getShortTime(seconds: number): string {
    return StringUtil.getTime(seconds).replace(/^00:/, '');
  },

  /** The largest whole unit: 3天, 23小时. */
  getTimeString(seconds: number): string {
    const whole = wholeSeconds(seconds);
    const [size, word] = TIME_UNITS.find(([size]) => whole >= size) ?? [1, '秒'];
    return `${Math.floor(whole / size)}${word}`;
  },

  /** 99999, 12.3万, 1.2亿: the tenths are cut, never raised. */
  getNum(count: number): string {
    const unit = COUNT_UNITS.find(({ from }) => count >= from);
    return unit ? `${Math.floor(count / unit.tenth) / 10}${unit.word}` : String(Math.floor(count));
  },

  addzero(text: string, length: number): string {
    return text.padStart(length, '0');
  },
};
