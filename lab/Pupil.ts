import { BuildingConstants } from '@/protocol';
import type { AnchorPath } from '@/ui/anchors';
import type { Lord } from '../sandbox/core';
import { buildingAt, guideOf } from '../sandbox/model';
import { anchor, button, fill, isOpen, isWaiting, pass, press, tap, text } from './player';

const MAX_TAPS = 150;
const MAX_WAITS = 240;
const [SHORT_MS, LONG_MS] = [300, 500];
/** In waits: how long he lets a request take. */
const PATIENCE = 20;

interface Claim {
  readonly words: string;
  holds(pointed: HTMLElement, lord: Lord): boolean;
}

const plotAt = ({ dataset }: HTMLElement, lord: Lord) => buildingAt(lord, Number(dataset.row));

/** What the overlay says of the thing that it points at. */
const CLAIMS: readonly Claim[] = [
  { words: '点击「领取」', holds: ({ textContent }) => textContent?.includes('领取') === true },
  { words: '空地', holds: (pointed, lord) => plotAt(pointed, lord).type === BuildingConstants.NULL_BUILDING_TYPE },
  { words: '被占的', holds: (pointed, lord) => plotAt(pointed, lord).type === BuildingConstants.UNUSED_BUILDING_TYPE },
  {
    words: '正在施工',
    holds: (pointed, lord) => plotAt(pointed, lord).status !== BuildingConstants.NORMAL_BUILDING_STATUS,
  },
];

/** A player who knows nothing of the game. He taps only where the tutorial's overlay lets him, and minds what it says. */
export class Pupil {
  constructor(readonly lord: Lord) {}

  get chapter(): number {
    return guideOf(this.lord).chapter;
  }

  /** Whether the overlay has something for him to do. */
  get isInvited(): boolean {
    return this.invitation() !== undefined;
  }

  /** The button that ends the tutorial. */
  get wayOut(): HTMLElement | undefined {
    return button('GuideDialog', '跳过引导');
  }

  /** Until the server has heard of this chapter. */
  reach(chapter: number): Promise<void> {
    return this.playUntil(() => this.chapter >= chapter);
  }

  /** Until this screen is open. */
  meet(screen: string): Promise<void> {
    return this.playUntil(() => isOpen(screen));
  }

  /** Until the overlay points at this control or place. */
  find(path: AnchorPath, row?: number): Promise<void> {
    return this.playUntil(() => anchor(path, row)?.matches('[data-pointed]') === true);
  }

  /** Fails when he has tapped or waited for too long without coming to another chapter. */
  async playUntil(isThere: () => boolean): Promise<void> {
    let [chapter, taps, waits, overlaid] = [this.chapter, 0, 0, 0];
    while (!isThere()) {
      if (chapter !== this.chapter) [chapter, taps, waits] = [this.chapter, 0, 0];
      overlaid = isOpen('LoadingPred') ? overlaid + 1 : 0;
      const act = overlaid > PATIENCE ? () => tap('LoadingPred/bg_mask') : this.invitation();
      if (act) taps++;
      else waits++;
      if (taps > MAX_TAPS || waits > MAX_WAITS) throw new Error(`Stuck in chapter ${chapter}`);
      if (act) this.judge();
      await act?.();
      await pass(act ? SHORT_MS : LONG_MS);
    }
  }

  /** What he may do now. */
  private invitation(): (() => unknown) | undefined {
    const reconnect = anchor('CloseDialog/btn_sure');
    if (reconnect) return () => press(reconnect);
    if (isWaiting()) return undefined;
    const next = anchor('GuideDialog/speech') ?? button('GuideDialog', '继续') ?? anchor('GuideDialog/answers');
    if (next) return () => press(next);
    const pointed = this.pointed();
    if (!pointed) return undefined;
    if (isOpen('ChangeNameDialog')) return () => this.takeName();
    if (isOpen('SelectedPlayerIconView')) return () => this.takePortrait();
    // Where it points at a whole window, that has just a way out.
    const isWindow = pointed.matches('[data-anchor="bg_canvas"]');
    return () => press((isWindow && [...pointed.querySelectorAll('button')].at(-1)) || pointed);
  }

  private pointed(): HTMLElement | undefined {
    return (anchor('GuideDialog/hole') && document.querySelector<HTMLElement>('[data-pointed]')) ?? undefined;
  }

  /** Fails when the overlay says what is not so. */
  private judge(): void {
    const words = text('GuideDialog');
    const pointed = this.pointed();
    const isFalse = (claim: Claim) => pointed && words.includes(claim.words) && !claim.holds(pointed, this.lord);
    const isBoast = anchor('GuideDialog/speech') && text('BattleResult').includes('战斗失败');
    if (CLAIMS.some(isFalse) || isBoast) throw new Error(`He is told "${words}"`);
  }

  private async takeName() {
    await fill('ChangeNameDialog/shuru', '云中子');
    await tap('ChangeNameDialog/btn_sure');
  }

  private async takePortrait() {
    await tap('SelectedPlayerIconView/list', 2);
    await tap('SelectedPlayerIconView/btn_sure');
  }
}
