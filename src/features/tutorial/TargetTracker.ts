import { signal } from '@preact/signals';
import type { GuideTarget } from '@/game/guide/guideOverlay';
import { contains } from '@/platform/canvas/geometry';
import type { Scope } from '@/platform/Scope';
import { stageSize, toStage } from '@/platform/stage';
import { anchors, type StageRect } from '@/ui';

const SIDES = ['x', 'y', 'width', 'height'] as const;

interface TrackingRules {
  /** Asked each frame, with whether the target has been seen yet: should its list scroll to it? */
  readonly scrolls: (seen: boolean) => boolean;
  /** Gives the element the attribute `data-pointed`. */
  readonly marks?: boolean;
  readonly found?: (box: StageRect) => void;
}

function isInWindow({ x, y, width, height }: StageRect): boolean {
  return contains({ x: 0, y: 0, ...stageSize.peek() }, { x: x + width / 2, y: y + height / 2 });
}

/** Keeps the box of a pointer's target, frame by frame. There is none while the target is missing or out of reach. */
export class TargetTracker {
  private readonly current = signal<StageRect | undefined>(undefined);
  private seen = false;

  constructor(
    private readonly target: GuideTarget,
    scope: Scope,
    private readonly rules: TrackingRules,
  ) {
    scope.onFrame(() => this.measure());
    if (rules.marks) scope.add(() => anchors.element(target.anchor, target.row)?.removeAttribute('data-pointed'));
  }

  get box(): StageRect | undefined {
    return this.current.value;
  }

  /** None while a finger could do nothing with it. */
  get element(): HTMLElement | undefined {
    const { anchor, row, isReady } = this.target;
    const element = isReady?.() === false ? undefined : anchors.element(anchor, row);
    return element?.closest('[inert], :disabled') ? undefined : element;
  }

  /** If the target is a window: its title plaque, which stands out above the frame. */
  get plaque(): StageRect | undefined {
    const title = this.element?.querySelector(':scope[role="dialog"] h2')?.getBoundingClientRect();
    if (!title) return undefined;
    const { x: width, y: height } = toStage(title.width, title.height);
    return { ...toStage(title.x, title.y), width, height };
  }

  private measure() {
    const { anchor, row } = this.target;
    if (this.rules.scrolls(this.seen)) anchors.reveal(anchor, row);
    const { element } = this;
    const found = element && anchors.rect(anchor, row);
    const box = found && isInWindow(found) ? found : undefined;
    if (this.rules.marks) element?.toggleAttribute('data-pointed', true);
    if (SIDES.some((side) => box?.[side] !== this.box?.[side])) this.current.value = box;
    if (!box || this.seen) return;
    this.seen = true;
    this.rules.found?.(box);
  }
}
