/*
 * Lists the materials with their progress and a button that donates one piece of each. A click
 * sends the request, and the line in the reply goes up through `onDonated`; nothing is kept here,
 * so the numbers change when the parent passes new `lines`.
 */
import { describeThing } from '@/game/items/things';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { type DonationBean, ItmeType } from '@/protocol';
import { markup } from '@/rules/text';
import { ask, Button, Column, Grid, ProgressBar, RichText } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';

interface Props {
  lines: readonly DonationBean[];
  onDonated: (line: DonationBean) => void;
}

function Donation({ line: { itemId = '', count, max }, onDonated }: Pick<Props, 'onDonated'> & { line: DonationBean }) {
  // Once the player's own nation has a `playerId`, the donate buttons are disabled on all lines,
  // however much is still lacking.
  const hasPlayerKing = Boolean(NationManager.instance.getMyNationBean()?.playerId);
  const info = describeThing(ItmeType.item, itemId);
  // Gives one piece a click, in the name of the player's current legion, whose id is read at the
  // moment of the click.
  const donate = () =>
    ask(request.nation_donation(Player.instance.getBean().legionId, itemId, 1), ({ donationBean }) => {
      // A reply may come without a line; the parent then hears nothing and the old count stays.
      if (donationBean) onDonated(donationBean);
    });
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
export function Donations({ lines, onDonated }: Props) {
  const render = (line: DonationBean) => <Donation line={line} onDonated={onDonated} />;
  return <Grid name="list_item" columns={2} items={lines} render={render} />;
}
