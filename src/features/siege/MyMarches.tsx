/*
 * Lists the player's own marches of the siege, each with its hero, a countdown and an icon for its
 * status. The list is read from SiegeBattleManager at each render, and a tapped march goes to the
 * caller through onFind. Whether the panel is slid away is the component's own state and is lost
 * when it unmounts.
 */
import { useState } from 'preact/hooks';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { serverNow } from '@/game/TimeManager';
import { type MapMarchBean, present, SiegeBattleTroopsBelongs } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import {
  departureOf,
  FIGHTING,
  isBusy,
  isReturning,
  MOVING,
  RETURNING,
  statusOf,
  troopsOf,
} from '@/rules/siege/marches';
import { StringUtil } from '@/rules/text';
import { Button, Column, Countdown, classes, Glyph, Label, List, Mark } from '@/ui';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import css from './siege.module.css';

const siege = SiegeBattleManager.instance;

/**
 * Statuses absent from this table fall through to the icon of a standing march: a shield if its
 * host is the defending city, else a camp.
 */
const BUSY_ICONS: Record<number, string> = { [MOVING]: 'march', [FIGHTING]: 'battle', [RETURNING]: 'back' };
const iconOf = (march: MapMarchBean) =>
  BUSY_ICONS[statusOf(march)] ?? (march.hostId === SiegeBattleTroopsBelongs.Defense_City ? 'shield' : 'camp');

/**
 * The moment a row counts down to. A standing march gives 0, which has long passed, so the
 * countdown has no seconds left and the row's format shows the number of troops instead.
 */
function endOf(march: MapMarchBean): number {
  // Asked before isBusy, so that a returning march counts to departureOf and not to its endTime.
  if (isReturning(march)) return departureOf(march);
  return isBusy(march) ? march.endTime : 0;
}

function MarchRow({ march }: { march: MapMarchBean }) {
  return (
    <>
      <HeroPortrait hero={present(march.heroes)[0]} size={68} />
      <Column grow gap={0}>
        <Label size="small" bold truncate>
          {march.firstHeroName}
        </Label>
        <Countdown
          size="small"
          tone="gold"
          until={endOf(march)}
          now={serverNow}
          format={(seconds) => (seconds > 0 ? StringUtil.getShortTime(seconds) : `${troopsOf(march).num}`)}
        />
      </Column>
      <span role="img" aria-label={BattleInfo.getSiegeBattleMarchStatus(statusOf(march))}>
        <Glyph icon={iconOf(march)} size={44} tone={isBusy(march) ? 'red' : 'gold'} />
      </span>
    </>
  );
}

/** The player's marches in this siege, on a panel that slides away. A tap finds one on the map. */
export function MyMarches({ onFind }: { onFind(march: MapMarchBean): void }) {
  // Hiding changes just the class and the arrow; the list stays mounted.
  const [shown, setShown] = useState(true);
  return (
    <Column class={css.troops} gap={8} align="end">
      <Button name="btn_troop" kind="lacquer" size="small" onClick={() => setShown(!shown)}>
        部 队
        <Mark icon={shown ? 'right' : 'left'} />
      </Button>
      <List
        name="alltroops"
        class={classes(css.marches, !shown && css.away)}
        gap={6}
        items={siege.getMyMarchList()}
        keyOf={({ id }) => id}
        onSelect={onFind}
        render={(march) => <MarchRow march={march} />}
      />
    </Column>
  );
}
