export { PVPCreateRoomView } from './PVPCreateRoomView';
export { PVPInputRoomPwdView } from './PVPInputRoomPwdView';
export { PVPRankListView } from './PVPRankListView';
export { PVPRoomInfoView } from './PVPRoomInfoView';
export { PVPRoomListView } from './PVPRoomListView';

/**
 * Merges the exports above into Screens, so that each exported view is declared there under its
 * own name.
 */
type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
