/*
 * One signal, shared by its importers, names the current scene; it starts at 'Enter'.
 */
import { signal } from '@preact/signals';

export type SceneName = 'Enter' | 'Update' | 'Loading' | 'Login' | 'Main';

export const currentScene = signal<SceneName>('Enter');
