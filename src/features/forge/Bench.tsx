import type { ComponentChildren } from 'preact';
import type { Need } from '@/game/items/needs';
import { describeNeed } from '@/game/items/needs';
import { AssetConst } from '@/platform/AssetConst';
import { Column, Empty, Heading, Label, Mark, Picture, Plate, Row, Spacer } from '@/ui';
import { Held } from '@/widgets/items/Needs';
import type { BonusLine } from './bonuses';
import { Hearth } from './Hearth';

/** Of the list that stands beside the bench on each page. */
export const LIST_WIDTH = 600;

interface BenchProps {
  /** What stands in the hearth. */
  exhibits: ComponentChildren;
  /** Beside the buttons. */
  terms?: ComponentChildren;
  buttons?: ComponentChildren;
  /** The sections about the work. */
  children?: ComponentChildren;
}

/** The frame of every kind of work in the smithy: the hearth, what the work takes and gives, and its buttons. */
export function Bench({ exhibits, terms, buttons, children }: BenchProps) {
  return (
    <Column name="details" grow gap={12}>
      <Hearth>{exhibits}</Hearth>
      <Plate grow gap={4}>
        <Row name="kuang" grow gap={36}>
          {children ?? <Empty>锻造或开启宝箱可获得装备</Empty>}
        </Row>
        <Row>
          {terms}
          <Spacer />
          {buttons}
        </Row>
      </Plate>
    </Column>
  );
}

export function Section({ title, grow = 1, children }: { title: string; grow?: number; children: ComponentChildren }) {
  return (
    <Column grow={grow} gap={8}>
      <Heading center>{title}</Heading>
      <Column grow gap={6} align="center" justify="center">
        {children}
      </Column>
    </Column>
  );
}

/** `mark` stands between a bonus and its change: "up" for a gain, "right" for a new value. */
export function BonusSection({ lines, mark = 'right' }: { lines: readonly BonusLine[]; mark?: 'up' | 'right' }) {
  return (
    <Section title="装备属性">
      <Column gap={6}>
        {lines.map(({ label, value, change }) => (
          <Row key={label} gap={12}>
            <Label size="large" tone="blue">
              {label}
            </Label>
            <Label size="large" bold width={change && 104}>{`+${value}`}</Label>
            {change && (
              <Label size="large" tone={change.tone} bold>
                <Mark icon={mark} />
                {` +${change.value}`}
              </Label>
            )}
          </Row>
        ))}
      </Column>
    </Section>
  );
}

export function CurrencyLine({ need }: { need: Need }) {
  const { name, icon, type } = describeNeed(need);
  return (
    <Row name="price" gap={8}>
      <Picture src={AssetConst.LoadSp(icon, type)} size={48} />
      <Label tone="blue">{`${name}：`}</Label>
      <Held need={need} />
    </Row>
  );
}
