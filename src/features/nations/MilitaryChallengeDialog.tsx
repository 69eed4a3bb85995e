/*
 * Shows a title's holder, its bonuses and the price of a challenge, and starts the challenge.
 * `open` puts the bean into a signal, from which `render` draws and which it passes on to
 * `challenge`. That method checks the conditions, then gives a mission to the hero picker.
 */
import { signal } from '@preact/signals';
import { requireResources } from '@/game/items/costs';
import { ChallengeTitleMission } from '@/game/missions/ChallengeTitleMission';
import { pickHeroesFor, requireFormation } from '@/game/missions/launch';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { AssetConst } from '@/platform/AssetConst';
import type { TitleFightRankBean } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseDialog, Button, Divider, Heading, Label, Plate, RichText, Row, Slot, Window } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { ScenicPlate } from '@/widgets/ScenicPlate';

const t = texts('ui-nation');

/**
 * The three bonuses arrive as hundredths of the number displayed: an `atk` of 1500 is shown as 15.
 * The same division applies to `def` and `soldierlimit`, so a change of scale must touch all of
 * them.
 */
const bonusText = ({ atk, def, soldierlimit }: TitleFightRankBean) =>
  t.rich('nation_military.官职加成', { atk: atk / 100, def: def / 100, limit: soldierlimit / 100 });

/** What a military title gives, and what it costs to challenge its holder. */
export class MilitaryChallengeDialog extends BaseDialog<{ bean: TitleFightRankBean }> {
  private readonly bean = signal<TitleFightRankBean | undefined>(undefined);

  override open({ bean }: { bean: TitleFightRankBean }) {
    this.bean.value = bean;
  }

  override render() {
    const bean = this.bean.value;
    // Nothing is drawn until `open` has supplied a bean, so the code below can count on one.
    if (!bean) return null;
    const footer = (
      <Button name="btn_challenge" onClick={() => this.challenge(bean)}>
        挑 战
      </Button>
    );
    return (
      <Window title={bean.titleName} size="small" row footer={footer} onClose={() => this.onClose()}>
        <ScenicPlate scenery="fight/side/attack" vivid width={300} padding={28} align="center" justify="center">
          <Slot name="sp" size={210} picture={AssetConst.getHeroUrl(bean.icon)} label={bean.name} />
          <Label name="txt_name" title size="huge" tone="gold" outlined>
            {bean.name}
          </Label>
        </ScenicPlate>
        <Plate grow padding={28} justify="between">
          <Heading>官职奖励：</Heading>
          <RichText name="txt_content" text={bonusText(bean)} />
          <Divider />
          <Row gap={8}>
            <ResourceIcon id={ResourceKeys.merit} />
            <Label name="txt_consume">{t('nation_military.挑战消耗', { prestige: bean.prestige })}</Label>
          </Row>
        </Plate>
      </Window>
    );
  }

  private challenge(bean: TitleFightRankBean) {
    // The formation is checked first, and the resources are not looked at if it fails. Either
    // failure leaves the dialog open. The bean's `prestige` is an amount of merit here, in line
    // with the merit icon beside the price.
    if (!requireFormation() || !requireResources({ merit: bean.prestige })) return;
    // No merit is deducted here: the mission takes the bean along, and the dialog makes way for
    // the choice of heroes.
    pickHeroesFor(new ChallengeTitleMission(bean));
    this.onClose();
  }
}
