/*
 * Draws a row of resource figures with a button for recharging at its end. One piece of state, the
 * name of the resource being explained, decides where the bubble hangs; a tap sets it, and a timer
 * or a second tap clears it.
 */
import { useEffect, useState } from 'preact/hooks';
import { ResourceKeys, type ResourceName } from '@/game/resources/ResourceKey';
import { IconButton, Label, openView, PanelConst, Pressable, RichText } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import css from './hud.module.css';
import { barFigure, bubbleText, stockTone } from './resourceTexts';

/**
 * The order here is the order on the screen.
 */
const SHOWN: readonly ResourceName[] = ['copper', 'food', 'people', 'tech', 'silver', 'gold'];
const BUBBLE_MS = 5000;

/** The six resources. A tap on one explains it in a bubble for a few seconds. */
export function ResourceBar() {
  // As only one name is held, a tap on another resource moves the bubble there.
  const [explained, explain] = useState<ResourceName | undefined>(undefined);

  useEffect(() => {
    if (!explained) return;
    const timer = setTimeout(() => explain(undefined), BUBBLE_MS);
    // Stops the timer of the previous bubble. Otherwise, if food were tapped three seconds after
    // copper, copper's timer would close the food bubble after only two.
    return () => clearTimeout(timer);
  }, [explained]);

  return (
    <div class={css.resources}>
      {SHOWN.map((name) => {
        const key = ResourceKeys[name];
        const isExplained = name === explained;
        return (
          <div key={name} class={css.resource}>
            <Pressable name={name} onClick={() => explain(isExplained ? undefined : name)}>
              <ResourceIcon id={key} size={40} />
              <Label tone={stockTone(key)}>{barFigure(key)}</Label>
            </Pressable>
            {isExplained && (
              <RichText name="des_resources" class={`${css.plate} ${css.bubble}`} text={bubbleText(key)} />
            )}
          </div>
        );
      })}
      <IconButton
        name="btn_rechaarge"
        label="充值"
        icon="plus"
        kind="gold"
        size={48}
        onClick={() => openView(PanelConst.RechargeView)}
      />
    </div>
  );
}
