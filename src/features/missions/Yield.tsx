/*
 * Lists what a victory brings, as rows of picture, name and amount. Two sources, the gains of an
 * `InternalUpMission` and the drops of other missions, are first turned into the same `Entry`
 * shape, so the drawing need not tell them apart. If there is nothing to list, a notice takes the
 * place of the rows.
 */
import type { ComponentChildren } from 'preact';
import { InternalUpMission } from '@/game/missions/InternalUpMission';
import type { Mission } from '@/game/missions/Mission';
import { AwardManager } from '@/game/rewards/AwardManager';
import { describeLine } from '@/game/rewards/describeLine';
import { AssetConst } from '@/platform/AssetConst';
import { texts } from '@/rules/text';
import { Empty, Heading, Label, Plate, Row, Slot } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';

const t = texts('ui_internal');

/**
 * Limits the drops alone; the gains of an `InternalUpMission` are listed in full.
 */
const MAX_DROPS = 5;
const CELL = 80;

interface Entry {
  cell: ComponentChildren;
  name: string;
  amount: string | number;
}

function gainsOf(mission: InternalUpMission): Entry[] {
  // One id selects three texts: the picture, the name and the amount. The picture's text is
  // trimmed because it becomes part of an address, where stray blanks would matter.
  return mission.gains.map(({ id, value }) => ({
    cell: <Slot size={CELL} picture={AssetConst.getInternalUrl(t(`upBean_icon.${id}`).trim())} />,
    name: t(`upBean_name.${id}`, { name: mission.getInternalUpName() }),
    amount: t(`upBean_value.${id}`, { num: value }),
  }));
}

function dropsOf(mission: Mission): Entry[] {
  // The list is cut before the lines are described, so a result of eight lines shows its first
  // five.
  const lines = AwardManager.getAwardOfDropResult(mission.getDropResult()).slice(0, MAX_DROPS);
  return lines.map((line) => {
    const { info, count } = describeLine(line);
    return { cell: <ItemCell info={info} size={CELL} />, name: info.name, amount: count };
  });
}

/** What winning the battle brings. */
export function Yield({ mission }: { mission: Mission }) {
  const entries = mission instanceof InternalUpMission ? gainsOf(mission) : dropsOf(mission);
  return (
    <Plate name="list" width={480} padding={24} gap={10}>
      <Heading>战胜可得</Heading>
      {entries.map(({ cell, name, amount }) => (
        <Row key={name}>
          {cell}
          <Label grow>{name}</Label>
          <Label tone="green">{amount}</Label>
        </Row>
      ))}
      {entries.length === 0 && <Empty>战后揭晓</Empty>}
    </Plate>
  );
}
