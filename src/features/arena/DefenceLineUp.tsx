/*
 * Renders the arena's defence strip: the summed battle value at the left, one portrait column per
 * hero in the middle, and the edit button at the right. It holds no state; the heroes and the edit
 * action both come in as props, so the parent decides what a click leads to.
 */
import { HeroUtil } from '@/game/heroes/HeroUtil';
import type { HeroBean } from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { texts } from '@/rules/text';
import { Button, Column, Heading, Label, Plate, Row } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';

const t = texts('ui-arena');

export function DefenceLineUp({ heroes, onEdit }: { heroes: readonly HeroBean[]; onEdit(): void }) {
  // Summed at render time from the same list that is drawn below, so the total and the portraits
  // cannot disagree about who is in the line-up.
  const battlevalue = sumBy(heroes, HeroUtil.getHeroBattleValue);
  return (
    <Plate row align="center" height={216}>
      <Column width={220} gap={12}>
        <Heading>防守阵容</Heading>
        <Label name="txt_battle_value" tone="gold" bold>
          {t('战力', { battlevalue })}
        </Label>
      </Column>
      <Row name="sp_hero" grow gap={10} align="center">
        {heroes.map((hero) => (
          <Column key={hero.id} width={132} gap={6} align="center">
            <HeroPortrait hero={hero} size={120} showLevel />
            <HeroName hero={hero} size="small" truncate />
          </Column>
        ))}
        {heroes.length === 0 && <Label tone="dim">尚未安排防守的武将</Label>}
      </Row>
      <Button name="btn_hero" kind="lacquer" onClick={onEdit}>
        调 整 阵 容
      </Button>
    </Plate>
  );
}
