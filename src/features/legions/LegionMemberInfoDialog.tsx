/*
 * Shows a legion member's card with the actions that the player may take on him. open() stores the
 * member and the page he was listed on, and render() reads them and works out the player's rights.
 * Transfer and removal ask for confirmation, then close the card and send the request, so their
 * success messages appear after the card is gone. Promotion is handed on to a dialog of its own.
 */
import { signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import type { PlayerInfoBean } from '@/protocol';
import { LegionTextInfo } from '@/rules/legions/LegionTextInfo';
import { texts } from '@/rules/text';
import { askQuietly, BaseDialog, Button, DialogConst, Label, openDialog, Plate, RichText, Window } from '@/ui';
import { LordFigure } from '@/widgets/LordPortrait';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { isKing } from './isKing';
import { rightsOver } from './legionRules';
import type { MemberArgs } from './MemberArgs';

const t = texts('ui_legion');

/**
 * The legion title arrives as a code and is put into words here, while the nation's title already
 * comes as text.
 */
const factsOf = ({ level, titleName, legionTitle, prestige, honor }: PlayerInfoBean) => [
  t.rich('legion_member.等级', { 'player.lv': level }),
  t.rich('legion_member.国家官职', { 'nation.title.name': titleName }),
  t.rich('legion_member.军团官职', { 'legion.title.name': LegionTextInfo.getLegionTitle(legionTitle) }),
  t.rich('legion_member.个人战功', { 'player.prestige': prestige }),
  t.rich('legion_member.个人声望', { 'player.honor': honor }),
];

/** A member's card. */
export class LegionMemberInfoDialog extends BaseDialog<MemberArgs> {
  private readonly args = signal<MemberArgs | undefined>(undefined);

  override open(args: MemberArgs) {
    this.args.value = args;
  }

  override render() {
    const args = this.args.value;
    // Nothing can be drawn until open() has supplied a member.
    if (!args) return null;
    const { bean } = args;
    // Worked out at each drawing from both records. One right, manage, governs promotion and
    // removal alike; transfer has its own.
    const may = rightsOver(bean, Player.instance.getBean());
    const footer = (
      <>
        <Button name="btn_transferleader" kind="lacquer" disabled={!may.transfer} onClick={() => this.transfer(args)}>
          转让团长
        </Button>
        <Button name="btn_promote" disabled={!may.manage} onClick={() => this.promote(args)}>
          提升官职
        </Button>
        <Button name="btn_kick" kind="lacquer" disabled={!may.manage} onClick={() => this.kick(args)}>
          移除军团
        </Button>
      </>
    );
    return (
      <Window title="成员信息" size="small" row onClose={() => this.onClose()} footer={footer}>
        <ScenicPlate scenery="scene/founding" vivid width={340} padding="8px 0 16px" gap={0} align="center">
          <LordFigure iconId={bean.iconId} width={260} height={332} fading />
          <Label name="txt_name" title size="huge" tone="gold" outlined>
            {bean.playerName}
          </Label>
        </ScenicPlate>
        <Plate grow padding={36} justify="between">
          {factsOf(bean).map((text, index) => (
            <RichText key={index} text={text} />
          ))}
        </Plate>
      </Window>
    );
  }

  private transfer({ bean, currentPage }: MemberArgs) {
    // A king is turned away before the question is put, with a message that says why.
    if (isKing()) return this.showMsg(t('legion_member.君主不可转让军团长'));
    this.confirm(t('legion_member.转让团长确认提示'), () => {
      // The card closes on confirmation, not on the answer. The callback can still name the
      // member, because it holds the record and not the signal.
      this.onClose();
      askQuietly(request.legion_transferLeader(bean.playerId, currentPage), () =>
        this.showMsg(t('legion_member.转让团长成功提示', { member: bean.playerName })),
      );
    });
  }

  private promote(args: MemberArgs) {
    // The next dialog gets the same member and page, along with a function by which it can close
    // this card too.
    openDialog(DialogConst.LegionPromoteDialog, { ...args, fun: () => this.onClose() });
  }

  private kick({ bean, currentPage }: MemberArgs) {
    // Follows the order of transfer(), but without the check for a king.
    this.confirm(t('legion_member.请出军团确认提示'), () => {
      this.onClose();
      askQuietly(request.legion_kick(bean.playerId, currentPage), () =>
        this.showMsg(t('legion_member.请出军团成功提示', { member: bean.playerName })),
      );
    });
  }
}
