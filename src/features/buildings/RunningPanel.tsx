/*
 * Shows a countdown and a progress bar for a building at work, with buttons to stop it or speed it
 * up. The remaining time is taken from the clock during render, so the panel keeps no state of its
 * own. Stopping is handed to the caller, speeding up goes to SpeedUpManager.
 */
import { buildDuration, canFinishFree, isUpgrading } from '@/game/speedups/queueTimes';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { secondsUntil } from '@/game/TimeManager';
import type { BuildingBean } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { StringUtil, texts } from '@/rules/text';
import { Button, Column, everySecond, Label, ProgressBar, Row } from '@/ui';

const t = texts('ui-building');

/** The progress of a building that is being upgraded or dismantled. */
export function RunningPanel({ building, onStop }: { building: BuildingBean; onStop: () => void }) {
  // Without a redraw each second the bar and its caption would stand still, since nothing else
  // here changes as time passes.
  everySecond();
  const { type, level, finishTime } = building;
  // Held at zero for the moments when finishTime has passed but the building still counts as at
  // work; the bar then stands at its full total. With a total of 600 and 150 left it is at 450.
  const left = Math.max(secondsUntil(finishTime), 0);
  const total = buildDuration(building);
  // Fills {0} of the upgrade text; {1} and {2} are the present and the next level. Dismantling
  // counts down instead, from 5 to 4 for example.
  const name = BuildingInfo.instance.getName(type);
  return (
    <>
      <Column grow justify="center">
        <Label size="large" align="center">
          {isUpgrading(building)
            ? t('building_level_des').replace(/\{(\d)\}/g, (_, index) => String([name, level, level + 1][index]))
            : `${name}(${level}级-${level - 1}级)拆除中...`}
        </Label>
        <ProgressBar value={total - left} max={total} caption={StringUtil.getTime(left)} />
      </Column>
      <Row justify="center" gap={48}>
        <Button name="btn_cancel" kind="lacquer" onClick={onStop}>
          取 消
        </Button>
        <Button name="btn_speedup" onClick={() => SpeedUpManager.instance.openSpeedBuilding(building)}>
          {t(canFinishFree(building) ? 'AllBuildView_btn.免费加速' : 'AllBuildView_btn.加速')}
        </Button>
      </Row>
    </>
  );
}
