import { describeNeed, type Need } from '@/game/items/needs';
import { StringUtil } from '@/rules/text';
import { Column, type FlexProps, Label, Row } from '@/ui';
import { ItemCell } from './ItemCell';

/** "owned/needed": what is owned is green when it covers the need, else red. */
export function Held({ need }: { need: Need }) {
  const { num } = describeNeed(need);
  return (
    <Label>
      <Label tone={num < need.count ? 'red' : 'green'}>{StringUtil.getNum(num)}</Label>
      {`/${StringUtil.getNum(need.count)}`}
    </Label>
  );
}

/** What an action uses up, side by side: each thing with its name, its detail bubble and how much of it is held. */
export function Needs({ needs, ...layout }: { needs: readonly Need[] } & Omit<FlexProps, 'children'>) {
  return (
    <Row name="needs" justify="center" align="start" gap={32} {...layout}>
      {needs.map((need) => (
        <Column key={need.id} align="center" gap={0}>
          <ItemCell info={describeNeed(need)} size={100} named />
          <Held need={need} />
        </Column>
      ))}
    </Row>
  );
}
