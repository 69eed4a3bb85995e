/*
 * Asks for a name and founds a legion with it. The text field writes into the input signal, and
 * the button hands its value to found(), which checks the name, the level and the silver in that
 * order. The first check that fails shows its message and leaves the dialog open with the name
 * still in it. If all pass, the request goes out and the dialog closes.
 */
import { signal } from '@preact/signals';
import { Item } from '@/game/items/Item';
import { showGetDialog } from '@/game/items/showGetDialog';
import { LegionManager } from '@/game/legions/LegionManager';
import { Player } from '@/game/player/Player';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { ItmeType, LegionConstants } from '@/protocol';
import { legionNameFault } from '@/rules/legions/legionName';
import { texts } from '@/rules/text';
import {
  ask,
  BaseDialog,
  Button,
  classes,
  closeView,
  Heading,
  Label,
  PanelConst,
  Paper,
  Picture,
  Row,
  TextInput,
  Window,
} from '@/ui';
import css from './legions.module.css';

const t = texts('ui_legion');
const { CREATE_LEGION_NEED_LV, CREATE_LEGION_NEED_SILVER } = LegionConstants;

export class CreaterLegionDialog extends BaseDialog {
  private readonly input = signal('');

  override render() {
    const footer = (
      <Button name="btn_sure" onClick={() => this.found(this.input.value)}>
        确 认
      </Button>
    );
    return (
      <Window title="创建军团" size="small" onClose={() => this.onClose()} footer={footer}>
        <Picture path="scene/legion" height={270} width="100%" fit="cover" class={classes(css.view, css.founding)} />
        <Row>
          <Picture src={AssetConst.getNationIconUrl(Player.instance.getBean().nationId)} size={84} />
          <TextInput name="input_legionname" label="军团名" placeholder="输入3~8字军团名" grow value={this.input} />
        </Row>
        <Paper>
          <Heading>创建军团条件：</Heading>
          <Label>1、玩家等级达到20级。 2、消耗300白银</Label>
        </Paper>
      </Window>
    );
  }

  private found(name: string) {
    const fault = legionNameFault(name);
    // The fault is itself the message to show; undefined means that the name will do.
    if (fault !== undefined) this.showMsg(fault);
    else if (Player.instance.getBean().level < CREATE_LEGION_NEED_LV) {
      this.showMsg(t('legion_create.创建军团等级不足提示'));
      // A level too low also opens the dialog for exp, while too little silver gets just the
      // message.
      showGetDialog(new Item(ResourceKeys.exp, ItmeType.resource), false);
    } else if (Resources.instance.getResourcesBeanOFid(ResourceKeys.silver) < CREATE_LEGION_NEED_SILVER) {
      this.showMsg(t('legion_create.创建军团白银不足提示'));
    } else {
      ask(request.legion_create(name), () => {
        // The list of legions to join has served its purpose, so it closes before the player's own
        // legion opens.
        closeView(PanelConst.LegionListView);
        LegionManager.instance.openLegion();
      });
      // Does not wait for the answer, so the callback above deals with other screens only.
      this.onClose();
    }
  }
}
