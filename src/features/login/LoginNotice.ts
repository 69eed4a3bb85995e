import { loginNet } from '@/net';
import { eventType } from '@/protocol';
import { NoticeView } from './NoticeView';

/** The notice board of the login scene, whose first closing brings the sign-in panels. */
export class LoginNotice extends NoticeView {
  constructor() {
    super('LoginNotice');
  }

  override onClose(): void {
    super.onClose();
    loginNet.emit(eventType.closeLoginNotice);
  }
}
