/*
 * Lets the player pick a rank for a member and sends the promotion. Opening stores the arguments
 * and forgets the last choice; the button stays disabled until a rank is chosen. Promoting closes
 * the member's card, sends the request and closes this dialog without waiting, and the reply later
 * supplies the new rank for the message.
 */
import { signal } from '@preact/signals';
import { request } from '@/net';
import { LegionTextInfo } from '@/rules/legions/LegionTextInfo';
import { markup, texts } from '@/rules/text';
import { askQuietly, BaseDialog, Button, Glyph, Grid, Plate, RichText, Spacer, Window } from '@/ui';
import type { MemberArgs } from './MemberArgs';
import { RankName } from './RankName';

const t = texts('ui_legion');
const nameOf = (rank: number) => LegionTextInfo.getLegionTitle(rank);

/** From the lowest rank up. */
const INSIGNIA = ['person', 'spears', 'shield', 'helmet', 'camp', 'tiger'];

interface PromoteArgs extends MemberArgs {
  /** Closes the member's card. */
  readonly fun: () => void;
}

export class LegionPromoteDialog extends BaseDialog<PromoteArgs> {
  private readonly args = signal<PromoteArgs | undefined>(undefined);
  private readonly title = signal<number | undefined>(undefined);

  override open(args: PromoteArgs) {
    this.args.value = args;
    // Without this, a rank picked for one member would still be chosen if the dialog were opened
    // again for another.
    this.title.value = undefined;
  }

  override render() {
    const args = this.args.value;
    const chosen = this.title.value;
    const footer = (
      <Button name="btn_promote" disabled={chosen === undefined} onClick={() => this.promote()}>
        提 升
      </Button>
    );
    // The last rank is the leader's, which is only ever handed over.
    const ranks = args?.titleBeans.slice(0, -1) ?? [];
    return (
      <Window title="提升官职" size="small" onClose={() => this.onClose()} footer={footer}>
        <Plate height={436}>
          <Grid
            name="list"
            label="官职"
            columns={2}
            items={ranks}
            selected={({ titleId }) => titleId === chosen}
            onSelect={({ titleId }) => {
              // A second tap on the chosen rank clears it, which disables the button again.
              this.title.value = titleId === chosen ? undefined : titleId;
            }}
            render={({ titleId, currCount, maxCount }) => (
              <>
                <Glyph icon={INSIGNIA[titleId - 1] ?? 'flag'} size={86} tone="gold" />
                <RankName rank={titleId} />
                <Spacer />
                <RichText name="txt_num" text={markup`${currCount}<color=#6a97d0>/${maxCount}</color>`} />
              </>
            )}
          />
        </Plate>
      </Window>
    );
  }

  private promote() {
    const [args, chosen] = [this.args.value, this.title.value];
    // The test is against undefined and not for truthiness, so it agrees with the button's own
    // condition.
    if (!args || chosen === undefined) return;
    const { bean: member, currentPage, fun } = args;
    // All that the reply's callback needs has been taken out of the signals by now, so both the
    // card and this dialog can go before the answer comes.
    fun();
    askQuietly(request.legion_promote(member.playerId, chosen, currentPage), ({ bean }) => {
      if (!bean) return;
      // The bean the dialog was opened with gives the old rank, the one in the reply the new rank.
      const [title, newtitle] = [nameOf(member.legionTitle), nameOf(bean.legionTitle)];
      this.showMsg(t('legion_member.提升官职成功提示', { member: member.playerName, title, newtitle }));
    });
    this.onClose();
  }
}
