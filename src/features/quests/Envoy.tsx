import type { ComponentChildren } from 'preact';
import { Column, Picture, Plate } from '@/ui';

interface EnvoyProps {
  /** A picture of `content/quests/`. */
  who: 'adviser' | 'herald';
  children: ComponentChildren;
}

/** The official who brings the quests, above what he has to say. */
export function Envoy({ who, children }: EnvoyProps) {
  return (
    <Plate glow width={360} align="center" justify="center" gap={0}>
      <Picture path={`quests/${who}`} width={320} height={408} />
      <Column align="stretch" width={310} gap={14}>
        {children}
      </Column>
    </Plate>
  );
}
