/*
 * Collects the settings of a new duel room and asks the server to create it. The inputs write
 * straight into signals, which create() reads when the button is pressed. If the server agrees,
 * the new room opens and the form closes.
 */
import { signal } from '@preact/signals';
import { request } from '@/net';
import { LegionConstants } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Cells, Label, openView, PanelConst, Picture, Select, TextInput, Window } from '@/ui';
import css from './pvp.module.css';
import { TERRAINS, terrainName, terrainPicture } from './rooms';

const t = texts('ui-pvp');

const MODES = [{ value: LegionConstants.ONEVSONE, label: '1V1模式' }];

export class PVPCreateRoomView extends BaseView {
  private readonly roomName = signal('');
  private readonly password = signal('');
  /**
   * Starting on the first terrain gives the picture something to show and the request a valid id,
   * even if the player never touches the box.
   */
  private readonly terrainId = signal<number>(TERRAINS[0].id);
  /** There is only one, so the choice changes nothing but the box. */
  private readonly mode = signal<number | undefined>(undefined);

  override render() {
    const terrains = TERRAINS.map(({ id }) => ({ value: id, label: terrainName(id) }));
    const footer = (
      <Button name="btn_commit" onClick={() => this.create()}>
        确 定
      </Button>
    );
    return (
      <Window title="创建房间" size="small" footer={footer} onClose={() => this.onClose()}>
        <Picture path={terrainPicture(this.terrainId.value)} width="100%" height={200} fit="cover" class={css.view} />
        <Cells columns="auto 1fr" align="center">
          <Label>房间名称：</Label>
          <TextInput name="ed_name" value={this.roomName} placeholder="点击输入房间名称" />
          <Label>竞争模式：</Label>
          <Select name="comboModel" label="竞争模式" options={MODES} value={this.mode} placeholder={t('单人对战')} />
          <Label>地形设置：</Label>
          <Select name="comboTerrain" label="地形" up options={terrains} value={this.terrainId} />
          <Label>设置密码：</Label>
          <TextInput
            name="ed_psw"
            password
            autocomplete="new-password"
            value={this.password}
            maxLength={LegionConstants.ROOMPWDLENGTH}
            placeholder="点击输入密码"
          />
        </Cells>
      </Window>
    );
  }

  private create() {
    const name = this.roomName.value;
    // Trimming serves the test alone: a name of spaces is refused, but " a " is sent with its
    // spaces. The password may stay empty.
    if (name.trim() === '') return this.showMsg(t('名称为空'));
    // Sent as a constant because the mode box is undefined until the player picks something.
    const mode = LegionConstants.ONEVSONE;
    ask(request.pvpBattle_createPvpRoom(name, this.password.value, mode, this.terrainId.value), ({ rooms }) => {
      // An accepted reply without rooms just closes the form. Otherwise the first room is handed
      // to the room view as its data.
      if (rooms?.[0]) openView(PanelConst.PVPRoomInfoView, rooms[0]);
      this.onClose();
    });
  }
}
