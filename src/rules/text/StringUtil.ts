import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS } from '../time';
import { NumUtils } from './NumUtils';

const TIME_UNITS = [
  [DAY_SECONDS, '天'],
  [HOUR_SECONDS, '小时'],
  [MINUTE_SECONDS, '分钟'],
] as const;

const COUNT_UNITS = [
  { from: 100_000_000, tenth: 10_000_000, word: '亿' },
  { from: 100_000, tenth: 1000, word: '万' },
] as const;

/** A duration that is negative or not yet known shows as zero. */
function wholeSeconds(seconds: number): number {
  return seconds > 0 ? Math.floor(seconds) : 0;
}

/** A moment as the device's calendar and clock have it: 2024-3-7  9:05. Nothing for one that was never set. */
export function momentText(time: number, gap = '  '): string {
  const at = new Date(time);
  if (!time || Number.isNaN(at.getTime())) return '';
  const day = `${at.getFullYear()}-${at.getMonth() + 1}-${at.getDate()}`;
  return `${day}${gap}${at.getHours()}:${NumUtils.getNum(at.getMinutes())}`;
}

export const StringUtil = {
  /** 01:02:05; the hours have no limit. */
  getTime(seconds: number): string {
    const whole = wholeSeconds(seconds);
    const parts = [
      Math.floor(whole / HOUR_SECONDS),
      Math.floor((whole % HOUR_SECONDS) / MINUTE_SECONDS),
      whole % MINUTE_SECONDS,
    ];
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

  /** 99999, 12.3万, 1.2亿. Never rounded up, so that nobody seems to own more than he does. */
  getNum(count: number): string {
    const unit = COUNT_UNITS.find(({ from }) => count >= from);
    return unit ? `${Math.floor(count / unit.tenth) / 10}${unit.word}` : String(Math.floor(count));
  },

  addzero(text: string, length: number): string {
    return text.padStart(length, '0');
  },
};
