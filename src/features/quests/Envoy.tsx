import type { ComponentChildren } from 'preact';
import { Column, Picture } from '@/ui';
import css from './Envoy.module.css';

interface EnvoyProps {
  /** A picture of `content/quests/`. */
  who: 'adviser' | 'herald';
  children: ComponentChildren;
}

/** The official who brings the quests, above what he has to say. */
export function Envoy({ who, children }: EnvoyProps) {
  return (
    <Column width={360} justify="end" class={css.envoy}>
      <Picture path={`quests/${who}`} class={css.scroll} />
      <Column gap={14} class={css.words}>
        {children}
      </Column>
    </Column>
  );
}
