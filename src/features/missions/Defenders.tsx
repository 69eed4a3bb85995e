/*
 * Draws the garrison of a target: a scrolling row with one column per defender, and below it the
 * totals that `muster` makes of the same list. It keeps no state and depends wholly on the
 * `defences` it is given.
 */
import type { Defences } from '@/game/missions/Mission';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { Cells, Column, Divider, Glyph, Heading, Label, Row, Scroll, Spacer } from '@/ui';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { muster, troopsOf } from './muster';

/**
 * Defenders are keyed by position, so equal entries do not clash. Auto margins centre a short row
 * and shrink to nothing when it outgrows the scroll area, which keeps the first portrait
 * reachable. A total of zero is dimmed, not left out.
 */
export function Defenders({ defences }: { defences: Defences }) {
  return (
    <ScenicPlate name="click" scenery="campaign/garrison" vivid grow padding={24} justify="between">
      <Heading>守军</Heading>
      <Scroll horizontal padding={6} align="center">
        <Row gap={12} style={{ marginInline: 'auto' }}>
          {defences.map((hero, index) => (
            <Column key={index} gap={2} align="center" width={156}>
              <HeroPortrait hero={hero} size={146} showLevel />
              <Label tone="gold" bold outlined>
                {hero.name}
              </Label>
              <Label size="small" tone="dim" outlined>
                {BarracksInfo.instance.getTroopName(hero.troopId)}
              </Label>
              <Label size="small" bold outlined>
                {troopsOf(hero)}
              </Label>
            </Column>
          ))}
          {defences.length === 0 && <Label tone="dim">此处无人把守</Label>}
        </Row>
      </Scroll>
      <Divider />
      <Cells columns={2} gap={12} style={{ columnGap: '72px' }}>
        {muster(defences).map(({ name, icon, count }) => (
          <Row key={name} gap={12}>
            <Glyph icon={icon} size={38} tone="gold" />
            <Label tone="dim">{name}</Label>
            <Spacer />
            <Label tone={count > 0 ? 'plain' : 'dim'}>{count}</Label>
          </Row>
        ))}
      </Cells>
    </ScenicPlate>
  );
}
