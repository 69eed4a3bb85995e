import { MainConst, MainType, openView, openViewWithBar, PanelConst, screens } from '@/ui';
import { both, choose, fail, frame, next, say, when } from './actions';
import { type Action, type Chapters, on, onOpen } from './Chapter';
import { nameLord } from './nameLord';

const ACCEPT = 'accept';
/** The answers in their fixed order; a question is known by the step of its reply. */
const ANSWERS = [7, 8, ACCEPT, 9] as const;
/** The choice steps, by the questions already asked. */
const CHOICES = new Map([
  ['', 6],
  ['7', 13],
  ['8', 14],
  ['9', 15],
  ['7,8', 16],
  ['7,9', 17],
  ['8,9', 18],
  ['7,8,9', 19],
]);

/** Offers the questions not yet asked, until the player accepts. */
function question(asked: readonly number[]): Action {
  const answers = ANSWERS.filter((answer) => answer === ACCEPT || !asked.includes(answer));
  return choose(
    CHOICES.get(asked.toSorted().join()) ?? 0,
    answers.map((answer) => (answer === ACCEPT ? nameLord : say(answer, question([...asked, answer])))),
  );
}

function troops(shown: boolean): Action {
  return ({ overlay }) => {
    overlay.troops.value = shown;
  };
}

/** The scripted siege plays the rest of its chapter, and the end of the next one, by itself. */
function attackCity() {
  openViewWithBar(PanelConst.SiegeBattleGuide, undefined);
  MainConst.mainType = MainType.SIEGE;
}

const inCamp = both(troops(false), say([2, 3, 4, 5], question([])));

export const PROLOGUE: Chapters = {
  0: {
    start: say(12, both(troops(true), say([0, 1], inCamp))),
    hooks: [onOpen('ChangeNameDialog', frame(11, 'ChangeNameDialog/bg_canvas')), on('ChangeNameDialog', 'named', next)],
  },
  1: {
    start: say(0, () => openView(PanelConst.SelectedPlayerIconView)),
    hooks: [
      onOpen('SelectedPlayerIconView', frame(1, 'SelectedPlayerIconView/bg_canvas')),
      on('SelectedPlayerIconView', 'chosen', next),
    ],
  },
  2: { start: say(0, attackCity), hooks: [on('SiegeBattleGuide', 'unloaded', fail)] },
  // The siege is not played again once it is won.
  3: { start: when(() => screens.isOpen(PanelConst.SiegeBattleGuide), frame(0, 'WinDialog/bg_canvas'), next) },
  4: { start: say([0, 1, 2, 3, 4, 5], next) },
};
