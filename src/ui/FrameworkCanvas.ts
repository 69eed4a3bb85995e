export const FrameworkCanvas = {
  /** Milliseconds per tick. */
  rate: 40,
} as const;
