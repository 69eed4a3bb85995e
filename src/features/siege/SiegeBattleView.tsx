/*
 * Lays the siege's controls over the map: the mini map, the standing of both sides, the player's
 * marches and the bottom bar. Numbers come from the managers at each render, while gains and the
 * callbacks come from the screen that owns the board. When onPick is set, MarchChooser takes the
 * place of everything but the mini map and calls it with the chosen march.
 */
import type { ReadonlySignal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { MailManager, MailTab } from '@/game/mail/MailManager';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { type MapMarchBean, present } from '@/protocol';
import { isCity, isDefended, wallsOf } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { texts } from '@/rules/text';
import { Fact, Glyph, IconButton, Label, Plate, Row, Spacer } from '@/ui';
import { SafeArea } from '@/ui/effects/SafeArea';
import { ChatLine } from '@/widgets/ChatLine';
import { type Entry, Medallions, mainEntries } from '@/widgets/Medallions';
import { MarchChooser } from '@/widgets/siege/MarchChooser';
import { PointBar } from '@/widgets/siege/PointBar';
import type { Gain } from '@/widgets/siege/SiegeBoard';
import { SiegeMiniMap } from '@/widgets/siege/SiegeMiniMap';
import { MyMarches } from './MyMarches';
import css from './siege.module.css';

const t = texts('SiegeBattle');
const siege = SiegeBattleManager.instance;

interface Props {
  /**
   * Passed on as a signal and read in Standing, the part that shows it.
   */
  gains: ReadonlySignal<readonly Gain[]>;
  /** While an order waits for a march, the chooser stands in place of the bars. */
  onPick: ((march: MapMarchBean) => void) | undefined;
  onFind(march: MapMarchBean): void;
  onLeave(): void;
}

/**
 * The full record of a march's first hero from FieldManager, since the march carries a shorter
 * one. Undefined for a march without heroes.
 */
function leaderOf(march: MapMarchBean) {
  const [leader] = present(march.heroes);
  return leader && FieldManager.instance.getHeroBean(leader.id);
}

/**
 * The points of the siege, the walls and the attack bonus against them.
 */
function Standing({ gains }: Pick<Props, 'gains'>) {
  // Used twice below: the defended cells give the walls that still stand, and all cells together
  // give the maximum.
  const cells = siege.getMapdata();
  return (
    <Plate name="Top" class={css.top} gap={2} padding={14}>
      <PointBar points={siege.getPoints()} gains={gains.value} />
      <Row gap={8} class={css.numbers}>
        <Glyph icon="wall" size={34} tone="gold" />
        <Label name="txt_wall">
          {t('siegebattle.城池城防', { num: wallsOf(cells.filter(isDefended)), max: wallsOf(cells) })}
        </Label>
        <Spacer />
        <Fact name="txt_addrule" label="城防攻击加成" tone="green">{`${siege.getAtk()}%`}</Fact>
      </Row>
    </Plate>
  );
}

/**
 * Chat, shortcuts and the way back to the city. Leaving is left to the caller.
 */
function BottomBar({ onLeave }: Pick<Props, 'onLeave'>) {
  const mail = MailManager.instance;
  // Each entry holds a name, an icon, a label and an action; the fifth value, given just for mail,
  // marks unread letters.
  const entries: Entry[] = [
    ['btn_mail', 'mail', '邮件', () => mail.openMailbox(MailTab.ALL), mail.getUnreadCount() > 0],
    ['btn_shark', 'drum', '战报', () => mail.openMailbox(MailTab.BATTLE)],
    ...mainEntries(),
  ];
  return (
    <Row name="btn_bottom" class={css.bottom} gap={22} align="end">
      <ChatLine />
      <Spacer />
      <Medallions entries={entries} size={96} />
      <IconButton name="btn_closeditu" kind="lacquer" size={140} onClick={onLeave}>
        回城
      </IconButton>
    </Row>
  );
}

/** The heads-up display over the siege map. */
export function SiegeBattleView({ gains, onPick, onFind, onLeave }: Props) {
  // An undefined onPick leaves the class unset, so the same value both hides the bars and brings
  // up the chooser.
  return (
    <SafeArea>
      <SiegeMiniMap
        size={SiegeConst.grid.size}
        relations={siege.getRelationMap()}
        city={siege.getMapdata().find(isCity)}
      />
      {/* Hidden and not unmounted: a gain in flight must land. */}
      <div class={onPick && css.hidden}>
        <Standing gains={gains} />
        <MyMarches onFind={onFind} />
        <BottomBar onLeave={onLeave} />
      </div>
      {onPick && <MarchChooser marches={siege.getMyMarchList()} leaderOf={leaderOf} onPick={onPick} />}
    </SafeArea>
  );
}
