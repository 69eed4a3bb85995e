/*
 * Asks the player to confirm a rebirth, showing the count before and after and the item and copper
 * it costs. `open` looks up the rule for the hero's next rebirth; if there is none, it reports the
 * limit and closes at once. Confirming sends the request and closes the dialog without waiting for
 * the answer.
 */
import { signal } from '@preact/signals';
import { FormationManager } from '@/game/formations/FormationManager';
import { HeroUpgradeDataManager } from '@/game/heroes/HeroUpgradeDataManager';
import { ItemStorage } from '@/game/items/ItemStorage';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { HeroBean, type HeroRebirthDataBean } from '@/protocol';
import { askQuietly, BaseDialog, Button, Label, Mark, Plate, Row, Window } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { ItemCell } from '@/widgets/items/ItemCell';
import { Showcase } from './Showcase';
import { itemName, t } from './wording';

/** Names the cost of a rebirth. Whether the player can meet it is for the server to say. */
export class RebirthDialog extends BaseDialog<{ herobean: HeroBean }> {
  private readonly rule = signal<HeroRebirthDataBean | undefined>(undefined);
  /**
   * Starts as an empty bean so that the signal always holds a hero. The placeholder is not drawn,
   * because `render` returns early while the rule is unset.
   */
  private readonly hero = signal(HeroBean.create({}));

  override open({ herobean }: { herobean: HeroBean }) {
    this.hero.value = herobean;
    // Assigned even when undefined, so a rule from an earlier opening cannot remain on screen for
    // a hero who has none.
    this.rule.value = HeroUpgradeDataManager.instance.getRebirthData(herobean);
    if (this.rule.value) return;
    this.showMsg(t('hero_rebirth.武将最大转生次数', { count: herobean.rebirthCount }));
    this.onClose();
  }

  override render() {
    // Covers the time before `open` as well as the case in which `open` finds no rule and closes
    // the dialog.
    if (!this.rule.value) return null;
    const { itmeId = '', count, copper } = this.rule.value;
    const hero = this.hero.value;
    const footer = (
      <Button name="btn_sure" onClick={() => this.send()}>
        确定
      </Button>
    );
    return (
      <Window title="武将转生" size="small" onClose={() => this.onClose()} footer={footer}>
        <Showcase quality={hero.quality} padding={32}>
          <Row gap={40}>
            <HeroCard hero={hero} size={230} />
            <Label title size="huge" outlined>
              {t('hero_rebirth.转生次数', { num: hero.rebirthCount })}
            </Label>
            <Mark icon="right" />
            <Label title size="huge" tone="green" outlined>
              {t('hero_rebirth.转生次数', { num: hero.rebirthCount + 1 })}
            </Label>
          </Row>
        </Showcase>
        <Plate row gap={32} padding={32}>
          <ItemCell id={itmeId} size={136} count={ItemStorage.instance.getCount(itmeId)} />
          <Label name="txt_content" grow>
            {t('hero_rebirth.道具转生二次确认', { item_num: count, item: itemName(itmeId), copper }).trim()}
          </Label>
        </Plate>
      </Window>
    );
  }

  /**
   * The formations are loaded again only in the callback, since before the rebirth has gone
   * through they would still describe the old hero. `onClose` does not wait for that, so the
   * callback must not rely on the dialog being open.
   */
  private send() {
    askQuietly(request.hero_rebirth(FieldData.instance.lastId.value, this.hero.value.id), () =>
      FormationManager.instance.load(),
    );
    this.onClose();
  }
}
