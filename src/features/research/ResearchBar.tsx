import { secondsUntil } from '@/game/TimeManager';
import type { Tech } from '@/game/tech/Tech';
import { TechManager } from '@/game/tech/TechManager';
import { StringUtil } from '@/rules/text';
import { everySecond, ProgressBar } from '@/ui';

/** How far a running research has come, with the time that is left. */
export function ResearchBar({ tech }: { tech: Tech }) {
  everySecond();
  const seconds = TechManager.instance.getTimeTech(tech);
  const left = secondsUntil(tech.bean.finishTime);
  return (
    <ProgressBar
      name="txt_time"
      label="研究进度"
      value={seconds - left}
      max={seconds}
      caption={StringUtil.getTime(left)}
    />
  );
}
