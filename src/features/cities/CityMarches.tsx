/*
 * Lists the marches at a city under two tabs, the player's own and the defenders. Both lists come
 * from SiegeBattleManager rather than from props, so the panel shows whichever siege the manager
 * holds. Each row counts down to the march's end by the server's clock, not the device's.
 */
import { useSignal } from '@preact/signals';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { serverNow } from '@/game/TimeManager';
import { BattleConstants, type MapMarchBean, present } from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { StringUtil } from '@/rules/text';
import { Button, Column, Countdown, Label, List, openView, PanelConst, Plate, Tabs, Tag } from '@/ui';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import css from './cities.module.css';

const TABS = [
  { value: 'mine', label: '部队' },
  { value: 'defenders', label: '驻防' },
];

/**
 * At zero or below the text is empty, so a march whose time is up shows no countdown.
 */
const timeLeft = (seconds: number) => (seconds > 0 ? StringUtil.getShortTime(seconds) : '');

function MarchRow({ march }: { march: MapMarchBean }) {
  // The portrait is the first hero's, while the troops are summed over all: heroes with 300 and
  // 200 make 500.
  const heroes = present(march.heroes);
  return (
    <>
      <HeroPortrait hero={heroes[0]} size={72} />
      <Column grow gap={0}>
        <Label truncate>{march.firstHeroName}</Label>
        <Label size="small" tone="dim">{`兵力 ${sumBy(heroes, ({ troopCount }) => troopCount)}`}</Label>
      </Column>
      <Column gap={0} align="end">
        {march.marchType === BattleConstants.MARCH_STATUS_DEFENDED_MAP && <Tag tone="green">驻</Tag>}
        <Countdown size="small" until={march.endTime} now={serverNow} format={timeLeft} />
      </Column>
    </>
  );
}

/** The player's marches at the city, or its defenders. */
export function CityMarches() {
  // The signal itself goes to Tabs, which sets it on a tap; reading its value here redraws the
  // list.
  const tab = useSignal('mine');
  const siege = SiegeBattleManager.instance;
  const isMy = tab.value === 'mine';
  return (
    <Plate class={css.panel} width={400}>
      <Tabs name="togglechoose" options={TABS} value={tab} />
      <List
        name="list"
        items={isMy ? siege.getMyMarchList() : siege.getDefendList()}
        empty={isMy ? '此城没有您的部队' : '此城无人驻防'}
        render={(march) => <MarchRow march={march} />}
      />
      <Button name="btn_formation" kind="lacquer" icon="formation" onClick={() => openView(PanelConst.FormationView)}>
        任命武将
      </Button>
    </Plate>
  );
}
