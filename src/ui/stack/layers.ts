/** From the bottom up. They exist in every scene, above the scene's own picture. */
export const LAYERS = [
  'map',
  'replay',
  'main',
  'view_bottom',
  'view',
  'view_top',
  'dialog_bottom',
  'dialog',
  'dialog_top',
  'guide',
  'tips',
  'loading_bar',
  'loading',
  'prompt',
] as const;

export type Layer = (typeof LAYERS)[number];
