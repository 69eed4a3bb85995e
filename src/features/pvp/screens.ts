import { PVPCreateRoomView } from './PVPCreateRoomView';
import { PVPInputRoomPwdView } from './PVPInputRoomPwdView';
import { PVPRankListView } from './PVPRankListView';
import { PVPRoomInfoView } from './PVPRoomInfoView';
import { PVPRoomListView } from './PVPRoomListView';

export const screens = { PVPCreateRoomView, PVPInputRoomPwdView, PVPRankListView, PVPRoomInfoView, PVPRoomListView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
