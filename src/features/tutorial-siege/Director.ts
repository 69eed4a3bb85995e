/*
 * Plays the tutorial siege as a numbered list of steps. enter() looks a step up, show() puts its
 * words or pointer on screen, and advance() ends it and files its attacks on the mock battle. The
 * next step follows at once, or when an awaited capture reports back. A tap on the guide or on the
 * target cell calls advance(); use of a real control arrives through hear(), which ignores a deed
 * the step did not ask for. Running past the last step means victory.
 */
import { signal } from '@preact/signals';
import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { pointStep, sayStep, stepText } from '@/game/guide/showStep';
import { SoundUntils } from '@/platform/SoundUntils';
import { type Markup, texts } from '@/rules/text';
import { closeDialog, DialogConst, openDialog } from '@/ui';
import { promisedHero } from './armies';
import type { MockBattle } from './MockBattle';
import { BARE_STEP, type Deed, FIRST_STEP, SCRIPT, type Step } from './script';

const t = texts('SiegeBattle');
const manager = GuideManager.instance;

const SIEGE_WON = 666;
const VICTORY_CHAPTER = 3;
const EPILOGUE_STEP = 1;

export interface Lesson {
  picture: string;
  text: Markup | undefined;
}

/** Leads the player through the script, one step at a time. */
export class Director {
  /** None while the marches are on their way. */
  readonly step = signal<Step | undefined>(undefined);
  /**
   * Filled by picture steps alone; advance() empties it together with the step, so the sheet is
   * gone before the next step is entered.
   */
  readonly lesson = signal<Lesson | undefined>(undefined);

  /**
   * Keeps the place while step is undefined, so that a capture reported later still finds the step
   * after this one.
   */
  private index = FIRST_STEP;

  constructor(
    private readonly battle: MockBattle,
    private readonly clearSigns: () => void,
  ) {}

  start() {
    this.enter(FIRST_STEP);
  }

  /** Moves on if that is what the step asked for. */
  hear(deed: Deed) {
    const step = this.step.value;
    if (step?.kind === 'control' && step.deed === deed) this.advance();
  }

  /**
   * The step is emptied before the attacks are filed, so taps and deeds go unheard until the next
   * one is shown. Step 7 awaits march 2's capture before step 8 is entered; step 11 awaits
   * nothing, so step 12 begins while march 3 still fights.
   */
  advance() {
    const { attacks = [], clears } = this.step.value ?? {};
    const next = () => this.enter(this.index + 1);
    this.step.value = undefined;
    this.lesson.value = undefined;
    manager.setClose(true);
    // Old signs go first, because filing an attack draws its march anew and a later clearing could
    // take that away.
    if (clears) this.clearSigns();
    // At most one attack of a step may be awaited, since a second would run next twice and skip a
    // step. It must also be neither silent nor the enemy's, as those captures never report back.
    for (const attack of attacks) this.battle.attackFiled(attack, attack.awaited ? next : undefined);
    if (!attacks.some(({ awaited }) => awaited)) next();
  }

  /** What follows the victory dialog. */
  tellEpilogue(leave: () => void) {
    sayStep(EPILOGUE_STEP, () => {
      manager.user_setGuideNum(VICTORY_CHAPTER + 1);
      leave();
    });
  }

  /**
   * SCRIPT ends at 43, so the advance from there looks up 44, finds nothing and wins. A gap in the
   * numbering would end the siege early in the same way.
   */
  private enter(index: number) {
    const step = SCRIPT[index];
    this.index = index;
    if (!step) this.win();
    else if (step.afterHero) this.announceHero(() => this.show(step));
    else this.show(step);
  }

  /**
   * A cell or control step gets no tapped callback: it ends through the screen's tap() or through
   * hear().
   */
  private show(step: Step) {
    const { index } = this;
    const tapped = () => this.advance();
    this.step.value = step;
    switch (step.kind) {
      case 'dialogue':
        return sayStep(index, tapped);
      case 'cell':
        return pointStep(index, { anchor: 'SiegeBattleGuide/target' }, { diamond: true });
      case 'control':
        return pointStep(index, step.target);
      case 'highlight':
        return pointStep(index, step.target, { tapped });
      case 'picture': {
        // The words belong to the picture's own index, while the pointer uses the bare step, so
        // that they appear on the sheet alone.
        const words = GuideData.instance.getStep(manager.GetGuideNum(), index);
        this.lesson.value = { picture: step.picture, text: words && stepText(words) };
        return pointStep(BARE_STEP, { anchor: 'SiegeBattleGuide/guide' }, { tapped });
      }
    }
  }

  private announceHero(closed: () => void) {
    // Skipping the tutorial closes the notice too.
    openDialog(DialogConst.GetHeroDialog, { hero: promisedHero(), fun: () => manager.isguid && closed() });
    pointStep(BARE_STEP, { anchor: 'GuideDialog/stage' }, { tapped: () => closeDialog(DialogConst.GetHeroDialog) });
  }

  private win() {
    openDialog(DialogConst.WinDialog, t('siegebattleGuide.胜利'));
    manager.user_setGuideNoStr(SIEGE_WON);
    manager.user_setGuideNum(VICTORY_CHAPTER);
    SoundUntils.playMusic('town', true);
  }
}
