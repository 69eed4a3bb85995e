/*
 * Lists the captives of one status, sets the chosen one beside the hero who would persuade him,
 * and leads on to his release or his persuasion. Neither group is stored here: both are filtered
 * out of the heroes in FieldData whenever they are read, and two Choices hold the picks. The
 * status has to be set before a captive is looked up, because the captive list depends on it. A
 * change of persuader comes back from the replacement view as an event.
 */
import { effect, signal } from '@preact/signals';
import { isAtHand } from '@/game/heroes/availability';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { eventType, type HeroBean, HeroConstants } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import {
  askQuietly,
  BaseView,
  Button,
  Choice,
  Empty,
  everySecond,
  Heading,
  Label,
  List,
  openView,
  PanelConst,
  Plate,
  Window,
} from '@/ui';
import { HeroAttributes } from '@/widgets/heroes/HeroAttributes';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { displaySecondsLeft } from './captives';
import { HeroLine } from './HeroLine';
import { PersuaderCard } from './PersuaderCard';

const t = texts('ui-hero');

const idOf = ({ id }: HeroBean) => id;
const persuaders = () => FieldData.instance.heros.filter(isAtHand);

function DisplayTime({ captive }: { captive: HeroBean }) {
  const seconds = displaySecondsLeft(captive);
  // Ticks only while time is left, so a row whose display is over stops asking for renders.
  if (seconds > 0) everySecond();
  return seconds > 0 ? (
    <Label name="txt_time" tone="red">
      {StringUtil.getShortTime(seconds)}
    </Label>
  ) : null;
}

/** `heroType` is the status of the captives to list: the lord's own, or his legion's. `heroId` is whom he has come for. */
type Visit = { heroType: number; heroId?: number | undefined };

/** The prison. */
export class HeroCaptureView extends BaseView<Visit> {
  private readonly heroType = signal<number | undefined>(undefined);
  private readonly captive = new Choice(() => this.captives, idOf);
  private readonly persuader = new Choice(persuaders, idOf);

  private get captives(): HeroBean[] {
    return FieldData.instance.heros.filter(({ status }) => status === this.heroType.value);
  }

  override init() {
    this.on(eventType.seletedCapitulateHero, (heroId) => {
      // The event carries an id but a Choice selects by row, so the id is looked up among those at
      // hand now.
      this.persuader.select(persuaders().findIndex(({ id }) => id === heroId));
      this.report('persuader');
    });
    this.scope.add(
      effect(() => {
        // Until `open` sets the status no hero matches it, and without the first test the view
        // would close itself at once. Later it closes when the last captive listed has gone.
        if (this.heroType.value !== undefined && this.captives.length === 0) this.onClose();
      }),
    );
  }

  override open({ heroType, heroId }: Visit) {
    this.heroType.value = heroType;
    const row = this.captives.findIndex(({ id }) => id === heroId);
    // A missing or unknown `heroId` gives row -1, which becomes 0, the first captive. With
    // captives 3 and 4, a `heroId` of 4 gives row 1.
    this.captive.select(Math.max(row, 0));
    this.persuader.select(0);
  }

  override render() {
    const captive = this.captive.item;
    const persuader = this.persuader.item;
    if (!captive) return null;
    const isOwn = this.heroType.value === HeroConstants.HERO_STATUS_MY_CAPTIVE;
    const footer = (
      <>
        {isOwn && (
          <Button name="btn_release" kind="lacquer" onClick={() => this.release(captive)}>
            释 放
          </Button>
        )}
        <Button name="btn_induce" onClick={() => this.induce(captive)}>
          执 行
        </Button>
      </>
    );
    return (
      <Window title={isOwn ? '天牢' : '军团俘虏'} size="large" row onClose={() => this.onClose()} footer={footer}>
        <Plate width={470}>
          <Heading>在押俘虏</Heading>
          <List
            name="list"
            label="俘虏"
            items={this.captives}
            selected={this.captive.row.value}
            onSelect={(_, row) => this.captive.select(row)}
            render={(hero) => (
              <HeroLine hero={hero}>
                <DisplayTime captive={hero} />
              </HeroLine>
            )}
          />
        </Plate>
        <Plate grow glow align="center" justify="evenly">
          <HeroCard hero={captive} size={290} />
          <HeroAttributes values={captive} width="100%" />
        </Plate>
        <Plate width={400}>
          <Heading center>执行武将</Heading>
          {persuader ? (
            <PersuaderCard
              name="sp_head"
              {...{ persuader, captive }}
              onReplace={() => this.replace(persuader, captive)}
            />
          ) : (
            <Empty>{t('hero_capture.没有劝降的武将')}</Empty>
          )}
        </Plate>
      </Window>
    );
  }

  /**
   * The captive is fixed when the button is pressed, so a later change of selection cannot alter
   * whom the confirmation releases. The fief is read only once the lord agrees.
   */
  private release({ id, name }: HeroBean) {
    this.confirm(t.rich('hero_capture.释放确认', { name }), () =>
      askQuietly(request.hero_release(FieldData.instance.lastId.value, id), () =>
        this.showMsg(t('hero_capture.释放成功', { name })),
      ),
    );
  }

  private replace(bean: HeroBean, byhero: HeroBean) {
    openView(PanelConst.HeroGlamourReplaceView, { bean, selectList: persuaders(), byhero });
  }

  private induce(capturehero: HeroBean) {
    const capitulateHero = this.persuader.item;
    // Opens the persuasion only if somebody can do the talking and the captive's display is over;
    // each other case falls through to the refusal.
    if (capitulateHero && displaySecondsLeft(capturehero) <= 0) {
      openView(PanelConst.HeroCapitulateView, { capturehero, selectList: persuaders(), capitulateHero });
      return;
    }
    this.report('refused');
    // A missing persuader is named first, even if the captive is still on display as well.
    this.showMsg(t(capitulateHero ? 'hero_capture.展示中' : 'hero_capture.没有劝降的武将'));
  }
}
