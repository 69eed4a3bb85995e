import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { HeroUpgradeDataManager } from '@/game/heroes/HeroUpgradeDataManager';
import { ItemStorage } from '@/game/items/ItemStorage';
import { request } from '@/net';
import type { HeroBean, HeroRebirthDataBean } from '@/protocol';
import { BaseDialog, Button, Label, Plate, Window } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { itemName, t } from './wording';

/** Names the cost of a rebirth. Whether the player can meet it is for the server to say. */
export class RebirthDialog extends BaseDialog<{ herobean: HeroBean }> {
  private readonly rule = signal<HeroRebirthDataBean | undefined>(undefined);
  private heroId = 0;

  override open({ herobean }: { herobean: HeroBean }) {
    this.heroId = herobean.id;
    this.rule.value = HeroUpgradeDataManager.instance.getRebirthData(herobean);
    if (this.rule.value) return;
    this.showMsg(t('hero_rebirth.武将最大转生次数', { count: herobean.rebirthCount }));
    this.onClose();
  }

  override render() {
    if (!this.rule.value) return null;
    const { itmeId = '', count, copper } = this.rule.value;
    const footer = (
      <Button name="btn_sure" onClick={() => this.send()}>
        确定
      </Button>
    );
    return (
      <Window title="武将转生" size="small" onClose={() => this.onClose()} footer={footer}>
        <Plate row gap={32} padding={32}>
          <ItemCell id={itmeId} size={136} count={ItemStorage.instance.getCount(itmeId)} />
          <Label name="txt_content" grow>
            {t('hero_rebirth.道具转生二次确认', { item_num: count, item: itemName(itmeId), copper }).trim()}
          </Label>
        </Plate>
      </Window>
    );
  }

  private send() {
    request.hero_rebirth(FieldManager.instance.getLastId(), this.heroId);
    this.onClose();
  }
}
