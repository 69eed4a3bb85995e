/*
 * Draws two panels of a legion's page: its members and cities, and the bonuses it grants. Both
 * work purely from the record passed in. The buttons call back to the owner of the page, which
 * decides what to open.
 */
import { type LegionBean, LegionConstants, present } from '@/protocol';
import { markup, type RichContent } from '@/rules/text';
import { Button, Column, Divider, Glyph, Heading, Label, Plate, RichText, Row } from '@/ui';
import { bonusLine } from './legionRules';

/**
 * Looked up by bonus type; a type that is not listed here gets the banner glyph instead.
 */
const BONUS_GLYPHS: Record<number, string> = {
  [LegionConstants.HP]: 'heal',
  [LegionConstants.DEF]: 'shield',
  [LegionConstants.ATK]: 'sword',
};

interface StrengthProps {
  legion: LegionBean;
  onMembers: () => void;
  onCities: () => void;
}

interface TallyProps {
  name: string;
  icon: string;
  title: string;
  /**
   * May be a plain string or coloured markup, since the city figure is one or the other.
   */
  figure: RichContent;
  onClick: () => void;
}

function Tally({ name, icon, title, figure, onClick }: TallyProps) {
  return (
    <Row align="center">
      <Glyph icon={icon} size={68} tone="gold" />
      <Column grow gap={0}>
        <Label tone="dim">{title}</Label>
        <RichText size="large" text={figure} />
      </Column>
      <Button name={name} size="small" onClick={onClick}>
        详情
      </Button>
    </Row>
  );
}

/** A legion's members and cities, with the ways to their lists. */
export function LegionStrength({ legion: { currMember, maxMember, cityNum }, onMembers, onCities }: StrengthProps) {
  const members = markup`<color=#18eb0e>${currMember}</color>/${maxMember}`;
  // At 0 the number gives way to a red notice that a legion without cities cannot recruit; 3
  // cities simply show as 3.
  const cities = cityNum > 0 ? String(cityNum) : markup`<size=24><color=#eb0e0e>(无城池无法招募)</color></size>`;
  return (
    <Plate width={490} justify="evenly">
      <Tally name="btn_Member" icon="people" title="成 员：" figure={members} onClick={onMembers} />
      <Divider />
      <Tally name="btn_city" icon="city" title="城池：" figure={cities} onClick={onCities} />
    </Plate>
  );
}

/**
 * A bonus that bonusLine has no text for still keeps its row and glyph. Rows are keyed by
 * position, so two bonuses of one type do not clash.
 */
export function LegionBonuses({ legion }: { legion: LegionBean }) {
  return (
    <Plate width={370}>
      <Heading>军团加成</Heading>
      <Column name="txt_effect" grow justify="evenly" gap={4}>
        {present(legion.addList).map(({ type, value }, index) => (
          <Row key={index} align="center">
            <Glyph icon={BONUS_GLYPHS[type] ?? 'banner'} size={48} tone="gold" />
            <RichText outlined text={bonusLine(type, value) ?? ''} />
          </Row>
        ))}
      </Column>
    </Plate>
  );
}
