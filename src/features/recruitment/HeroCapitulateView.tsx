/*
 * Sets a captive beside a persuader, lets the player swap the persuader, and sends the attempt.
 * `open` fills one signal with both heroes and the candidates, and a choice made elsewhere comes
 * back as an event that calls `open` again. `induce` picks the price by the captive's status:
 * legion money, or copper with gold as the alternative. Both ways confirm through
 * `HeroMoneyDialog` and end in `send`.
 */
import { signal } from '@preact/signals';
import { afterNews } from '@/game/afterNews';
import { reportGold, requireResources } from '@/game/items/costs';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { type Question, request } from '@/net';
import { eventType, type HeroBean, HeroConstants, type PersuadeResponse } from '@/protocol';
import { ATTRIBUTE_NAMES } from '@/rules/heroes/attributes';
import { HeroLogic } from '@/rules/pricing/HeroLogic';
import { texts } from '@/rules/text';
import {
  ask,
  BaseView,
  Button,
  Cells,
  Column,
  DialogConst,
  DialogCtrl,
  Fact,
  Heading,
  openDialog,
  openView,
  PanelConst,
  Plate,
  Row,
  Window,
} from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { CaptiveRadar } from './CaptiveRadar';
import { PersuaderCard } from './PersuaderCard';

const t = texts('ui-hero');

const FIGURES = ['growth', 'power', 'manage', 'intelli', 'glamour', 'politics'] as const;
/**
 * `growth` comes after the spread, so this name holds even if the attribute names bring one of
 * their own.
 */
const NAMES = { ...ATTRIBUTE_NAMES, growth: '成长值' };

interface Persuasion {
  readonly capturehero: HeroBean;
  /** The persuader. */
  readonly capitulateHero: HeroBean;
  /** Those who could take his place. */
  readonly selectList: readonly HeroBean[];
}

/**
 * `flee` matters just when `result` is false: a success is told as such whatever `flee` says. The
 * message goes through `DialogCtrl` because the view has already been told to close.
 */
function tellOutcome({ result, flee }: PersuadeResponse) {
  const failure = flee ? 'hero_capture.武将逃脱' : 'hero_capture.劝降失败';
  DialogCtrl.instance.showMsg(t(result ? 'hero_capture.劝降成功' : failure));
}

/** Sets a captive beside his persuader, and makes the attempt. */
export class HeroCapitulateView extends BaseView<Persuasion> {
  private readonly persuasion = signal<Persuasion | undefined>(undefined);

  override init() {
    // The event carries an id alone, so the hero is looked up among the candidates. An id that is
    // not in the list, or an event before `open`, changes nothing. Otherwise the captive and the
    // candidates stay and the persuader is replaced.
    this.on(eventType.seletedCapitulateHero, (heroId) => {
      const persuasion = this.persuasion.value;
      const capitulateHero = persuasion?.selectList.find(({ id }) => id === heroId);
      if (persuasion && capitulateHero) this.open({ ...persuasion, capitulateHero });
    });
  }

  override open(persuasion: Persuasion) {
    this.persuasion.value = persuasion;
  }

  override render() {
    if (!this.persuasion.value) return null;
    const { capturehero: captive, capitulateHero: persuader, selectList } = this.persuasion.value;
    // Opens the choice of another persuader. Nothing is returned here: the answer arrives through
    // the event handled in `init`.
    const replace = () => openView(PanelConst.HeroGlamourReplaceView, { bean: persuader, selectList, byhero: captive });
    const footer = (
      <Button name="btn_induce" onClick={() => this.induce(captive, persuader)}>
        劝 降
      </Button>
    );
    return (
      <Window title="劝降武将" size="large" row onClose={() => this.onClose()} footer={footer}>
        <Plate name="left_look" grow glow>
          <Heading center>俘虏</Heading>
          <Column grow justify="evenly">
            <Row justify="evenly" gap={0}>
              <HeroCard hero={captive} size={320} />
              <CaptiveRadar captive={captive} />
            </Row>
            <Cells columns={3} gap={20} style={{ columnGap: '56px', paddingInline: '24px' }}>
              {FIGURES.map((figure) => (
                <Fact key={figure} spread label={NAMES[figure]}>
                  {captive[figure]}
                </Fact>
              ))}
            </Cells>
          </Column>
        </Plate>
        <Plate name="right_look" width={400}>
          <Heading center>执行武将</Heading>
          <PersuaderCard {...{ persuader, captive }} onReplace={replace} />
        </Plate>
      </Window>
    );
  }

  /**
   * Both heroes are handed on as arguments and not read again from the signal, so a confirmation
   * applies to the pair that was on show when the button was pressed.
   */
  private induce(captive: HeroBean, persuader: HeroBean) {
    if (captive.status === HeroConstants.HERO_STATUS_LEGEION_CAPTIVE) this.askLegionMoney(captive, persuader);
    else this.askCopperOrGold(captive, persuader);
  }

  private askLegionMoney(captive: HeroBean, persuader: HeroBean) {
    afterNews(() => {
      // `afterNews` may run this later, when the view is already closed. Asking then would put a
      // question about a captive whose screen is gone.
      if (this.scope.disposed) return;
      // Worked out inside the callback, so the price follows the player's record at the moment of
      // asking.
      const legion = HeroLogic.legionPersuadeNeedLegionMoney(playerRecord.value.legionParNum);
      openDialog(DialogConst.HeroMoneyDialog, {
        txt: t.rich('hero_capture.军团劝降确认', { legion }),
        fun1: () => this.send((fiefId) => request.hero_persuadeLegionHero(fiefId, captive.id, persuader.id)),
      });
    });
  }

  private askCopperOrGold(captive: HeroBean, persuader: HeroBean) {
    // Both prices are fixed before the dialog opens, so the text, the copper check and the gold
    // report use the same figures.
    const copper = HeroLogic.persuadeNeedCopper(captive);
    const gold = HeroLogic.persuadeNeedGold(captive, playerRecord.value.level);
    // The two ways to pay share one request, and `withGold` tells the server which was chosen.
    const persuade = (withGold: boolean) =>
      this.send((fiefId) => request.hero_persuadeHero(fiefId, captive.id, withGold, persuader.id));
    openDialog(DialogConst.HeroMoneyDialog, {
      txt: t.rich('hero_capture.劝降确认', { copper, gold }),
      // If `requireResources` does not confirm the copper, nothing is sent and this view stays
      // open, as closing is left to `send`.
      fun1: () => requireResources({ copper }) && persuade(false),
      fun2: () => {
        reportGold('劝降武将', gold);
        persuade(true);
      },
    });
  }

  /**
   * `order` builds the request once the fief is known, and the fief is read at the moment of
   * sending. This lets the legion's request and the ordinary one share the same ending.
   */
  private send(order: (fiefId: number) => Question<PersuadeResponse>) {
    ask(order(FieldData.instance.lastId.value), tellOutcome);
    // Closes without waiting for the reply. `tellOutcome` can still report it, since it uses
    // nothing of the view.
    this.onClose();
  }
}
