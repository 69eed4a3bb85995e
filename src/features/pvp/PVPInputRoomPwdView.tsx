/*
 * Takes a room from its opener, collects a password and passes both to joinRoom, which does the
 * joining. The button and the Enter key both end in join(), so the check for an empty password
 * covers both.
 */
import { signal } from '@preact/signals';
import { LegionConstants, PvpRoomBean } from '@/protocol';
import { BaseView, Button, Glyph, Label, Plate, Row, TextInput, Window } from '@/ui';
import { joinRoom } from './joinRoom';

/** Asks for a locked room's password. The server checks it. */
export class PVPInputRoomPwdView extends BaseView<PvpRoomBean> {
  /**
   * An empty bean holds the place until open() brings the room, so render() needs no null check.
   */
  private readonly room = signal(PvpRoomBean.create({}));
  private readonly password = signal('');

  override open(room: PvpRoomBean) {
    this.room.value = room;
  }

  override render() {
    const footer = (
      <Button name="btn_sure" onClick={() => this.join()}>
        确 认
      </Button>
    );
    return (
      <Window title="加入房间" size="small" footer={footer} onClose={() => this.onClose()}>
        <Plate glow padding={36} gap={28}>
          <Row justify="center">
            <Glyph icon="lock" size={56} tone="gold" />
            <Label title size="huge" tone="gold" truncate>
              {this.room.value.roomName}
            </Label>
          </Row>
          <Row>
            <Label>房间密码：</Label>
            <TextInput
              name="shuru"
              grow
              password
              autocomplete="new-password"
              value={this.password}
              maxLength={LegionConstants.ROOMPWDLENGTH}
              placeholder="点击输入密码"
              onEnter={() => this.join()}
            />
          </Row>
        </Plate>
      </Window>
    );
  }

  private join() {
    if (this.password.value === '') return this.showMsg('请输入房间密码');
    // The dialog closes without waiting for the outcome of joining, so it has no state for a wrong
    // password. An empty one returns above and leaves the dialog open.
    this.onClose();
    joinRoom(this.room.value, this.password.value);
  }
}
