import type { ComponentChildren } from 'preact';
import { Column, Label } from '@/ui';
import css from './Poster.module.css';
import { ScenicPlate } from './ScenicPlate';

/** The width of a large window that has a poster beside its list. */
export const WIDTH_WITH_POSTER = 1780;

interface PosterProps {
  scenery: string;
  motto: string;
  children: ComponentChildren;
}

/** A tall picture beside a list, with a motto and a few words at its foot. */
export function Poster({ scenery, motto, children }: PosterProps) {
  return (
    <ScenicPlate scenery={scenery} vivid width={340} padding={0} justify="end">
      <Column align="center" gap={4} class={css.foot}>
        <Label title size="huge" tone="gold">
          {motto}
        </Label>
        {children}
      </Column>
    </ScenicPlate>
  );
}
