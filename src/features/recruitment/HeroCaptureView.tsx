import { effect, signal } from '@preact/signals';
import { isAtHand } from '@/game/heroes/availability';
import { HeroViewManager } from '@/game/heroes/HeroViewManager';
import { FieldData } from '@/game/state/FieldData';
import type { Cancel } from '@/platform/Scope';
import { eventType, type HeroBean, HeroConstants, NetConst } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import { BaseView, Button, Empty, everySecond, Heading, Label, List, openView, PanelConst, Plate, Window } from '@/ui';
import { HeroAttributes } from '@/widgets/heroes/HeroAttributes';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { displaySecondsLeft } from './captives';
import { HeroLine } from './HeroLine';
import { PersuaderCard } from './PersuaderCard';

const t = texts('ui-hero');

const persuaders = () => FieldData.instance.heros.filter(isAtHand);

function DisplayTime({ captive }: { captive: HeroBean }) {
  const seconds = displaySecondsLeft(captive);
  if (seconds > 0) everySecond();
  return seconds > 0 ? (
    <Label name="txt_time" tone="red">
      {StringUtil.getShortTime(seconds)}
    </Label>
  ) : null;
}

/** The prison. `heroType` is the status of the captives to list: the lord's own, or his legion's. */
export class HeroCaptureView extends BaseView<{ heroType: number }> {
  private readonly heroType = signal<number>(HeroConstants.HERO_STATUS_MY_CAPTIVE);
  private readonly captiveId = signal<number | undefined>(undefined);
  private readonly persuaderId = signal<number | undefined>(undefined);
  private watch: Cancel | undefined;

  private get captives(): HeroBean[] {
    return FieldData.instance.heros.filter(({ status }) => status === this.heroType.value);
  }

  private get persuader(): HeroBean | undefined {
    return persuaders().find(({ id }) => id === this.persuaderId.value);
  }

  override init() {
    this.on(NetConst.HeroUpdate, ({ herBean }) => {
      if (herBean) this.captiveId.value = undefined;
    });
    this.on(eventType.seletedCapitulateHero, (id) => {
      this.persuaderId.value = id;
      this.report('persuader');
    });
    this.on(eventType.goGetIitem, () => this.onClose());
  }

  override open({ heroType }: { heroType: number }) {
    this.heroType.value = heroType;
    this.captiveId.value = undefined;
    this.persuaderId.value = undefined;
    this.watch ??= this.scope.add(
      effect(() => {
        if (this.captives.length === 0) this.onClose();
        if (!this.persuader) this.persuaderId.value = persuaders()[0]?.id;
      }),
    );
  }

  override render() {
    const { captives, persuader } = this;
    const selected = Math.max(
      captives.findIndex(({ id }) => id === this.captiveId.value),
      0,
    );
    const captive = captives[selected];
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
      <Window title={isOwn ? '俘虏营' : '军团俘虏'} size="large" row onClose={() => this.onClose()} footer={footer}>
        <Plate width={470}>
          <Heading>在押俘虏</Heading>
          <List
            name="list"
            label="俘虏"
            items={captives}
            selected={selected}
            onSelect={({ id }) => {
              this.captiveId.value = id;
            }}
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

  private release(captive: HeroBean) {
    const question = t.rich('hero_capture.释放确认', { name: captive.name });
    this.confirm(question, () => HeroViewManager.instance.release(captive));
  }

  private replace(bean: HeroBean, byhero: HeroBean) {
    const selectList = persuaders();
    if (selectList.length > 0) openView(PanelConst.HeroGlamourReplaceView, { bean, selectList, byhero });
  }

  private induce(capturehero: HeroBean) {
    const capitulateHero = this.persuader;
    if (capitulateHero && displaySecondsLeft(capturehero) <= 0) {
      openView(PanelConst.HeroCapitulateView, { capturehero, selectList: persuaders(), capitulateHero });
      return;
    }
    this.report('refused');
    this.showMsg(t(capitulateHero ? 'hero_capture.展示中' : 'hero_capture.没有劝降的武将'));
  }
}
