/*
 * Wraps a quest and, while the manager reports cooling seconds left, makes it inert under a
 * tappable countdown.
 */
import type { ComponentChildren } from 'preact';
import { NationQuestManager } from '@/game/quests/NationQuestManager';
import { StringUtil, texts } from '@/rules/text';
import { everySecond, Glyph, Label, Pressable } from '@/ui';
import css from './Cooldown.module.css';

const t = texts('ui-nation');

/** Covers the nation quest until its cooldown has run out. */
export function Cooldown({ onTap, children }: { onTap(): void; children: ComponentChildren }) {
  // Redraws the component as time passes; without it the countdown would stand still and the cover
  // could stay on after the cooldown had run out.
  everySecond();
  const seconds = NationQuestManager.instance.getCoolingLeft();
  return (
    <div class={css.holder}>
      <div class={css.quest} inert={seconds > 0}>
        {children}
      </div>
      {seconds > 0 && (
        <Pressable name="cold" class={css.cover} onClick={onTap}>
          <Glyph icon="time" size={120} tone="gold" />
          <Label name="txt_coldTime" size="huge" tone="gold" outlined>
            {t('nation_quest.任务冷却倒计时', { time: StringUtil.getShortTime(seconds) })}
          </Label>
        </Pressable>
      )}
    </div>
  );
}
