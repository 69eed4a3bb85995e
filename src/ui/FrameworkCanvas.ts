export const FrameworkCanvas = {
  /** The length of one simulation tick, in milliseconds. */
  rate: 40,
} as const;
