/*
 * Draws one direction of trade as two sides, what is given and what is got, each with its balance
 * and the change to it. Offer works out sign, tone and figure for both sides and spreads them into
 * Side, which just lays them out.
 */
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { StringUtil } from '@/rules/text';
import { Column, Fact, Heading, Mark, Row, type Tone } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { balanceOf, type Conversion, nameOf, type Staple } from './conversions';

function Side({ staple, label, change, tone }: { staple: Staple; label: string; change: string; tone: Tone }) {
  return (
    <Row grow gap={8} align="center">
      <ResourceIcon id={ResourceKeys[staple]} size={64} />
      <Column gap={0}>
        <Fact label="库 存">{StringUtil.getNum(balanceOf(staple))}</Fact>
        <Fact label={label} tone={tone}>
          {change}
        </Fact>
      </Column>
    </Row>
  );
}

/** Both balances, and what a conversion would do to them. One that is not chosen has no `amount`. */
export function Offer({ conversion, amount }: { conversion: Conversion; amount: number | undefined }) {
  // An undefined amount gives a dim "0" without a sign, while a chosen amount of 0 keeps its sign
  // and tone. For 50 food the paid side gets a red minus with the price, 500 copper, and the
  // received side a green plus with 50.
  const change = (sign: string, tone: Tone, figure: number) =>
    amount === undefined ? { change: '0', tone: 'dim' as const } : { change: sign + StringUtil.getNum(figure), tone };
  return (
    <Column grow gap={6}>
      <Heading center>{`${nameOf(conversion.paid)}换${nameOf(conversion.received)}`}</Heading>
      <Row gap={24}>
        <Side staple={conversion.paid} label="换 出" {...change('-', 'red', conversion.priceOf(amount ?? 0))} />
        <Mark icon="right" />
        <Side staple={conversion.received} label="获 取" {...change('+', 'green', amount ?? 0)} />
      </Row>
    </Column>
  );
}
