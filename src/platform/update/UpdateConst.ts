export const UpdateConst = {
  /** The version of the assets in use; on a phone, the local manifest's. */
  resVersion: '1.80.00.',
};
