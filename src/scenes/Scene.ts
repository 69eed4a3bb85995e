import type { ComponentChildren } from 'preact';
import type { Scope } from '@/platform/Scope';
import type { SceneName } from '@/ui';

/** One stage of the run. Its screens, and whatever it gives its scope, end when the next one starts. */
export interface Scene {
  readonly name: SceneName;
  start?(scope: Scope): void;
  /** The picture beneath all screens. */
  render?(): ComponentChildren;
}
