import { Fragment } from 'preact';
import { Cells, Label, Mark } from '@/ui';
import { Section } from './Bench';
import type { Bonuses } from './bonuses';
import { t } from './wording';

const LINES = [
  { attribute: 'attack', textKey: 'ui_equip.攻击增加' },
  { attribute: 'defend', textKey: 'ui_equip.防御增加' },
  { attribute: 'hp', textKey: 'ui_equip.生命增加' },
] as const;

type Figures = Pick<Bonuses, `${(typeof LINES)[number]['attribute']}Add`>;

/** What a piece gives its wearer's troops, before the work and after it. */
export function TroopBonuses({ before, after }: { before: Figures; after: Figures }) {
  return (
    <Section title="装备属性">
      <Cells columns="auto auto auto" gap={12}>
        {LINES.map(({ attribute, textKey }) => {
          const [now, then] = [before[`${attribute}Add`], after[`${attribute}Add`]];
          return (
            <Fragment key={attribute}>
              <Label>{t(textKey, { [attribute]: now })}</Label>
              <Label tone="dim">
                <Mark icon="right" />
              </Label>
              <Label tone={then > now ? 'green' : 'blue'}>{t(textKey, { [attribute]: then })}</Label>
            </Fragment>
          );
        })}
      </Cells>
    </Section>
  );
}
