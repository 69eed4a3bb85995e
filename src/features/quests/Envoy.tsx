import type { ComponentChildren } from 'preact';
import { Column, Picture, Plate } from '@/ui';
import css from './Envoy.module.css';

interface EnvoyProps {
  /** A picture of `content/quests/`. */
  who: 'adviser' | 'herald';
  children: ComponentChildren;
}

/** The official who brings the quests, above what he has to say. */
export function Envoy({ who, children }: EnvoyProps) {
  return (
    <Plate width={360} align="center" justify="end" class={css.envoy}>
      <Picture path={`quests/${who}`} class={css.scroll} />
      <Column align="stretch" width={310} gap={14}>
        {children}
      </Column>
    </Plate>
  );
}
