/*
 * Shows the current main quest as one line to tap, and leaves it to the owner to decide what the
 * tap does. Whether the quest is finished settles the style, the wording and the action offered.
 */
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import type { MainQuestBean } from '@/protocol';
import { texts } from '@/rules/text';
import { Glyph, guide, Label, Mark, Pressable } from '@/ui';
import css from './hud.module.css';

const t = texts('ui_main');

interface Props {
  /**
   * Used as the key of the arrow's element: when the number changes, Preact builds that element
   * anew, and its animation begins from the start.
   */
  arrowCycle: number;
  onTap: (quest: MainQuestBean) => void;
}

/** Saves opening the quest screen. */
export function QuestShortcut({ arrowCycle, onTap }: Props) {
  const quest = QuestViewManager.instance.getMainQuestBean();
  // Without a main quest the whole line disappears.
  if (!quest) return null;
  return (
    <Pressable
      name="fastmission"
      class={`${css.plate} ${css.quest} ${quest.finish ? css.finished : ''}`}
      onClick={() => onTap(quest)}
    >
      <Glyph icon="quest" size={44} tone="gold" />
      <Label tone="gold" class={css.whole}>
        主线
      </Label>
      <Label grow truncate tone={quest.finish ? 'green' : 'plain'}>
        {quest.finish ? t('任务完成', { name: quest.questName }) : quest.questName}
      </Label>
      <span class={css.questAction}>{quest.finish ? '领取' : '前往'}</span>
      {!guide.running && !guide.hinting && (
        <span key={arrowCycle} class={css.questArrow}>
          <Mark icon="left" />
        </span>
      )}
    </Pressable>
  );
}
