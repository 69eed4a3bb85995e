import { describeThing } from '@/game/items/things';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { type DonationBean, ItmeType } from '@/protocol';
import { markup } from '@/rules/text';
import { Button, Column, DialogCtrl, Grid, ProgressBar, RichText } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';

function Donation({ line: { itemId = '', count, max } }: { line: DonationBean }) {
  const hasPlayerKing = Boolean(NationManager.instance.getMyNationBean()?.playerId);
  const info = describeThing(ItmeType.item, itemId);
  const donate = () => {
    DialogCtrl.instance.showLoading();
    request.nation_donation(Player.instance.getBean().legionId, itemId, 1);
  };
  return (
    <>
      <ItemCell name={`sp_${itemId}`} info={info} size={88} />
      <Column grow gap={8}>
        <RichText name="txt_num" text={markup`${info.name}：<color=#18EB0E>${count}</color>/${max}`} />
        <ProgressBar value={count} max={max} tone="gold" />
      </Column>
      <Button name="btn_donta" size="small" disabled={count >= max || hasPlayerKing} onClick={donate}>
        捐 献
      </Button>
    </>
  );
}

/** The materials that a legion gathers before it may found a nation. */
export function Donations({ lines }: { lines: readonly DonationBean[] }) {
  return <Grid name="list_item" columns={2} items={lines} render={(line) => <Donation line={line} />} />;
}
