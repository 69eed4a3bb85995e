export const NumUtils = {
  /** At least two digits. */
  getNum(value: number): string {
    return value < 10 ? `0${value}` : String(value);
  },
};
