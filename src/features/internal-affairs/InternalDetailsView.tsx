/*
 * Shows one resource point and lets the player staff it or fight to improve it. The bean given to
 * open is kept in a signal, but the rest of the class reads it through the point getter, which
 * passes it to latest. Whether the point has a hero slot decides the screen: without one, the slot
 * button leads to the battle that unlocks it; with one, it opens the hero selection and the
 * upgrade battle becomes available. Both battles run through scout, which asks the server for the
 * enemy, and preview, which wraps the reply in a mission and opens the enemy panel.
 */
import { signal } from '@preact/signals';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { InternalUnLockHeroMission } from '@/game/missions/InternalUnLockHeroMission';
import { InternalUpMission } from '@/game/missions/InternalUpMission';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { MypBean, present, type ViewMypNpcResponse } from '@/protocol';
import { TextUtils, texts } from '@/rules/text';
import {
  ask,
  Backdrop,
  BaseView,
  Button,
  Column,
  Fact,
  Heading,
  IconButton,
  Label,
  openView,
  PanelConst,
  Paper,
  Plate,
  Pressable,
  RichText,
  Row,
  Slot,
  Window,
} from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { InternalHeroInfo } from './InternalHeroInfo';
import css from './internal-affairs.module.css';
import { PointGauges, PointPicture } from './pointParts';
import { hasHeroSlot, latest, levelUpGains } from './points';

const t = texts('ui_internal');

/**
 * The number is sent with the request to say which of the point's two battles is meant.
 */
const Battle = { levelUp: 1, heroSlot: 2 } as const;
const PULSE_MS = 2000;
const SLOT_SIZE = 150;
/**
 * The texts double as list keys, so no two may be equal.
 */
const HINTS = [
  '提升资源等级，提高产量速度',
  '及时补充士兵，提高产量速度',
  '提升政治属性，提高产量速度',
  '更换品质高武将，提高产量速度',
];

/**
 * The backdrop and the paper share one handler, so a tap anywhere closes the help.
 */
function Help({ onClose }: { onClose: () => void }) {
  return (
    <Backdrop onClick={onClose}>
      <Pressable name="help" onClick={onClose}>
        <Paper padding={48} gap={20}>
          <Heading center>增产之道</Heading>
          {HINTS.map((hint) => (
            <Label key={hint}>{hint}</Label>
          ))}
        </Paper>
      </Pressable>
    </Backdrop>
  );
}

/** One resource point: its output, its hero, and the two battles that improve it. */
export class InternalDetailsView extends BaseView<{ bean: MypBean }> {
  /**
   * Starts with an empty bean, so that point has something to pass on before open has run.
   */
  private readonly opened = signal(MypBean.create({}));
  private readonly helping = signal(false);
  /**
   * Gives the condition text its pulse and also tells refuse that a timer is already running.
   */
  private readonly pulsing = signal(false);

  override open({ bean }: { bean: MypBean }) {
    this.opened.value = bean;
  }

  override render() {
    const point = this.point;
    // Decides both whether the upgrade button can be used and which condition is shown below the
    // hero: the one for the upgrade if the slot is open, otherwise the one for the slot.
    const slotOpen = hasHeroSlot(point);
    const footer = (
      <>
        <Button
          name="btn_troop"
          kind="lacquer"
          icon="people"
          onClick={() => openView(PanelConst.InternalTroopView, { bean: point })}
        >
          配置人口
        </Button>
        <Button
          name="btn_up"
          icon="battle"
          disabled={!slotOpen}
          onClick={() => this.scout(Battle.levelUp, point.isUnLockUp)}
        >
          战斗升级
        </Button>
      </>
    );
    return (
      <>
        <Window
          title={t('详情标题格式', { name: point.name, level: point.level })}
          width={1360}
          height={820}
          row
          footer={footer}
          onClose={() => this.onClose()}
        >
          <Plate glow width={520} align="center" justify="center">
            <PointPicture point={point} size={460} />
          </Plate>
          <Plate grow padding={28} justify="between">
            <Row justify="between">
              <Heading grow>产出</Heading>
              <IconButton
                name="btn_help"
                icon="help"
                label="帮助"
                size={56}
                onClick={() => (this.helping.value = true)}
              />
            </Row>
            <PointGauges point={point} />
            <Heading>主事武将</Heading>
            {this.renderHero(point)}
            <RichText
              name="condition"
              align="center"
              class={this.pulsing.value ? css.pulse : undefined}
              text={TextUtils.interpret((slotOpen ? point.unLockUpDesc : point.unLockHeroDesc) ?? '')}
            />
          </Plate>
        </Window>
        {this.helping.value && <Help onClose={() => (this.helping.value = false)} />}
      </>
    );
  }

  private renderHero(point: MypBean) {
    const slotOpen = hasHeroSlot(point);
    // Three outcomes follow: a closed slot is drawn locked, an open one without a matching hero
    // vacant, and otherwise the hero is shown. A lockHeroId that matches no hero counts as vacant.
    const hero = slotOpen ? FieldData.instance.allHeros.find(({ id }) => id === point.lockHeroId) : undefined;
    // Spread into either the portrait or the empty slot, so the control keeps its name, size and
    // click whoever holds the post.
    const slot = { name: 'btn_hero', label: '主事武将', size: SLOT_SIZE, onClick: () => this.staff() };
    return (
      <Row gap={32}>
        {hero ? <HeroPortrait hero={hero} {...slot} /> : <Slot vacant locked={!slotOpen} {...slot} />}
        <Column grow gap={10}>
          {hero ? <HeroName hero={hero} /> : <Label tone="dim">{slotOpen ? '虚位以待' : '栏位尚未解锁'}</Label>}
          <Fact label="品质加成" tone={hero && 'green'}>
            {hero ? point.heroPer : t('无')}
          </Fact>
          <Fact label="政治加成" tone={hero && 'green'}>
            {hero ? HeroUtil.getPolitics(hero) : t('无')}
          </Fact>
        </Column>
      </Row>
    );
  }

  /**
   * Going through latest at each read means that a change to the point since opening is seen by
   * the next render or click.
   */
  private get point(): MypBean {
    return latest(this.opened.value);
  }

  private staff() {
    // Read once, so the check for the slot and the action that follows concern the same bean.
    const point = this.point;
    if (hasHeroSlot(point)) openView(PanelConst.HeroClassSelectView, { heroinfo: new InternalHeroInfo(point) });
    else this.scout(Battle.heroSlot, point.isUnLockHero);
  }

  private scout(battle: number, allowed: number) {
    // A value of 0 means the condition is not met, and no request is sent. Any other number lets
    // the battle be scouted.
    if (allowed === 0) return this.refuse();
    // Held for the reply, so the preview describes the point that was asked about.
    const { point } = this;
    ask(request.hero_viewMypNpc(point.type, battle), (reply) => this.preview(point, reply));
  }

  private refuse() {
    this.showMsg(t('解锁武将前置条件未完成'));
    // The message appears at each refusal, but a running pulse is not prolonged: taps at 0 and
    // 1500 ms still end it at 2000 ms.
    if (this.pulsing.value) return;
    this.pulsing.value = true;
    this.scope.after(PULSE_MS, () => {
      this.pulsing.value = false;
    });
  }

  private preview(point: MypBean, { mypUpDescBean, heroes }: ViewMypNpcResponse) {
    // The reply may arrive after the view was closed, and must not open a panel then.
    if (!this.shown) return;
    // The mission follows from the slot and not from the battle number. The two agree because the
    // upgrade button is disabled without a slot, and the slot's own battle is scouted only while
    // there is none. The gains are needed for the upgrade alone.
    const mission = hasHeroSlot(point)
      ? new InternalUpMission(point, levelUpGains(point, mypUpDescBean), present(heroes))
      : new InternalUnLockHeroMission(point, present(heroes));
    openView(PanelConst.EnemyInfoResListView, { mission });
  }
}
