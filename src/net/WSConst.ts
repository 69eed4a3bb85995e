export const WSConst = {
  /** Secure sockets at the bare address, in place of plain ones at its path `/ws`. */
  ISWS: false,
};
