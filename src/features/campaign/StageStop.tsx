/*
 * Places one stage on the road picture, with a building, a marker or seal for its state, and its
 * name. The slot decides the position and the kind of building, the stage's page whether it is a
 * citadel. Clicks are passed on even for a locked stage, so the caller has to turn them away.
 */
import { AssetConst } from '@/platform/AssetConst';
import { type ExerBean, present } from '@/protocol';
import { ROAD_STOPS, STAGES_PER_PAGE } from '@/rules/campaign/ladderRoad';
import { Picture, Pressable, Slot } from '@/ui';
import { classes } from '@/ui/kit/box';
import css from './campaign.module.css';
import { pageOf, type StageState } from './ladderPage';

interface StageStopProps {
  stage: ExerBean;
  slot: number;
  state: StageState;
  onClick: () => void;
}

/** One stage on the road. A page ends in a fort, and every second page in a citadel with its commander's portrait. */
export function StageStop({ stage, slot, state, onClick }: StageStopProps) {
  const [x, y] = ROAD_STOPS[slot] ?? [0, 0];
  // The four slots before the last alternate between camp0 and camp1.
  const isLast = slot === STAGES_PER_PAGE - 1;
  // Stage 5 ends page 1 and is a fort; stage 10 ends page 2 and is a citadel.
  const isBoss = isLast && pageOf(stage.exerId) % 2 === 0;
  const stronghold = isBoss ? 'citadel' : 'fort';
  // Only the first hero is portrayed. Without heroes the citadel stands alone.
  const [boss] = isBoss ? present(stage.heroes) : [];
  const locked = state === 'locked';
  return (
    <div class={classes(css.stop, css[state])} style={{ left: `${x}px`, top: `${y}px` }}>
      <Pressable name={`flag${slot}`} class={css.site} onClick={onClick}>
        <Picture path={`campaign/${isLast ? stronghold : `camp${slot % 2}`}`} class={css.picture} grey={locked} />
        {state === 'current' && <Picture path="campaign/marker" class={css.marker} alt="当前关卡" />}
        {state === 'beaten' && <span class={css.seal}>胜</span>}
        {boss && (
          <Slot picture={AssetConst.getHeroUrl(boss.iconId)} quality={6} size={104} grey={locked} class={css.boss} />
        )}
        <span class={css.name}>{stage.name}</span>
      </Pressable>
    </div>
  );
}
