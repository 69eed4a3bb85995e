import { signal } from '@preact/signals';
import { request } from '@/net';
import { LegionConstants, PvpRoomBean } from '@/protocol';
import { BaseView, Button, Glyph, Label, Plate, Row, TextInput, Window } from '@/ui';

/** Asks for a locked room's password. The server checks it, and the room list hears the answer. */
export class PVPInputRoomPwdView extends BaseView<PvpRoomBean> {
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
    if (this.password.value === '') return;
    this.onClose();
    this.showLoading();
    request.pvpBattle_joinPvpRoom(this.room.value.id, false, this.password.value);
  }
}
