/*
 * Asks how a building is to be torn down and sends the matching request. open stores the building,
 * and both ways take its position from there. The slow way needs only a confirmation, while the
 * quick one goes through the item list and pays with the item chosen there.
 */
import { signal } from '@preact/signals';
import { payWithItem } from '@/game/items/buyAndUse';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { BuildingBean } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { texts } from '@/rules/text';
import { ask, BaseDialog, Button, DialogConst, Label, openDialog, Window } from '@/ui';
import { Showcase } from '@/widgets/Showcase';
import { refuseWork } from './refuseWork';

const t = texts('ui-building');

/** The two ways to clear a plot: level by level in the build queue, or at once with an item. */
export class DeleteDialog extends BaseDialog<{ building: BuildingBean }> {
  private readonly building = signal(BuildingBean.create({}));

  override open({ building }: { building: BuildingBean }) {
    this.building.value = building;
  }

  override render() {
    const { type, level } = this.building.value;
    const footer = (
      <>
        <Button name="btn_destruct" onClick={() => this.destruct()}>
          逐级拆除
        </Button>
        <Button name="btn_destroy" kind="lacquer" onClick={() => this.blowUp()}>
          一次拆除
        </Button>
      </>
    );
    return (
      <Window title="拆 除" size="small" footer={footer} onClose={() => this.onClose()}>
        <Showcase
          scenery="scene/plot_wide"
          subject={AssetConst.getBuildUrl(type)}
          zoom={1.25}
          height={410}
          caption={
            <>
              <Label size="large" tone="gold" bold>
                {BuildingInfo.instance.getName(type)} {level}级
              </Label>
              <Label>拆除不需要的建筑，腾出位置造新建筑。</Label>
            </>
          }
        />
      </Window>
    );
  }

  /**
   * The position is read at the press, so the confirmation acts on the building that was shown
   * then. The request is sent and the dialog closed only once the player agrees. A refusal is left
   * to refuseWork.
   */
  private destruct() {
    const { position } = this.building.value;
    this.confirm(t('building_delete.确认提示'), () => {
      ask(request.building_destructBuilding(FieldData.instance.lastId.value, position), undefined, refuseWork);
      this.onClose();
    });
  }

  private blowUp() {
    const { position } = this.building.value;
    // Only defined here and handed to payWithItem, so that opening the item list tears nothing
    // down. The message waits for the request's own callback, and so does not appear on sending.
    const send = () =>
      ask(request.building_destroyBuilding(FieldData.instance.lastId.value, position), () =>
        this.showMsg(t('building_delete.拆除成功')),
      );
    // Picking an item runs fun1, which passes on the item, the request and the closing of this
    // dialog. Leaving the list without a pick sends nothing from here.
    openDialog(DialogConst.ItemListDialog, {
      items: ItemTypeManager.instance.getDeleteItems(),
      fun1: (item) => payWithItem(item, send, () => this.onClose()),
    });
  }
}
