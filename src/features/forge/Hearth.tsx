import type { ComponentChildren } from 'preact';
import { AssetConst } from '@/platform/AssetConst';
import type { EquipType } from '@/rules/tables/EquipType';
import { Label, Picture, Slot } from '@/ui';
import type { Flourish } from './Flourish';
import css from './Hearth.module.css';

/** The smithy's fire and anvil. One exhibit stands on the anvil, two on either side of it. */
export function Hearth({ children }: { children: ComponentChildren }) {
  return (
    <div class={css.hearth}>
      <Picture path="forge/hearth" backdrop />
      {children}
    </div>
  );
}

interface ExhibitProps {
  /** Without one the frame is empty, and the note says why. */
  type: Pick<EquipType, 'icon' | 'quality' | 'name'> | undefined;
  /** Written on the picture when above 0. */
  level?: number;
  /** Written under the name. */
  note?: ComponentChildren;
  flourish?: Flourish;
  name?: string;
}

export function Exhibit({ type, level = 0, note, flourish, name }: ExhibitProps) {
  return (
    <div class={css.exhibit} data-anchor={name}>
      <div class={css.frame}>
        <Slot
          size={168}
          picture={type && AssetConst.getEquipUrl(type.icon)}
          icon={type ? undefined : 'anvil'}
          grey={!type}
          quality={type?.quality}
          count={level > 0 ? `+${level}` : undefined}
        />
        {flourish?.render()}
      </div>
      <div class={css.plaque}>
        {type && (
          <Label size="large" quality={type.quality} bold outlined>
            {type.name}
          </Label>
        )}
        {note && (
          <Label size={type ? 'small' : 'large'} tone="gold" outlined>
            {note}
          </Label>
        )}
      </div>
    </div>
  );
}

/** Between a piece as it is and as it will be. */
export function Becomes() {
  return <span class={css.arrow} />;
}
