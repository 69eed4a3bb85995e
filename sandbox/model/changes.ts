import { GeneralConstants } from '@/protocol';

export const { ADD_CHANGE_TYPE: ADDED, UPDATE_CHANGE_TYPE: UPDATED, REMOVE_CHANGE_TYPE: REMOVED } = GeneralConstants;

declare module '../core/deeds' {
  interface Deeds {
    /** Something changed that output, caps or population follow from: a building, a technology, a buff, the troops. */
    estateChanged: undefined;
  }
}
