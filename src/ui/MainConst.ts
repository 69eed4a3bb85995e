import { signal } from '@preact/signals';

export const MainType = { HOME: 0, WORLD: 1, SIEGE: 2 } as const;
export type MainType = (typeof MainType)[keyof typeof MainType];

const mainType = signal<MainType>(MainType.HOME);

export const MainConst = {
  get mainType(): MainType {
    return mainType.value;
  },
  set mainType(value: MainType) {
    mainType.value = value;
  },

  /** A battle replay is on screen or on its way; news of levels and heroes waits for its end. */
  isJoinBattleView: false,
};
