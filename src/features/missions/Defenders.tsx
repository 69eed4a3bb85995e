import type { Defences } from '@/game/missions/Mission';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { Cells, Column, Divider, Glyph, Heading, Label, Plate, Row, Scroll, Spacer } from '@/ui';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { muster, troopsOf } from './muster';

export function Defenders({ defences }: { defences: Defences }) {
  return (
    <Plate name="click" glow grow padding={24} justify="between">
      <Heading>守军</Heading>
      <Scroll horizontal gap={20} padding={6} align="center" style={{ justifyContent: 'safe center' }}>
        {defences.map((hero, index) => (
          <Column key={index} gap={2} align="center" width={146}>
            <HeroPortrait hero={hero} size={144} showLevel />
            <Label tone="gold">{hero.name}</Label>
            <Label size="small" tone="dim">
              {BarracksInfo.instance.getTroopName(hero.troopId)}
            </Label>
            <Label size="small">{troopsOf(hero)}</Label>
          </Column>
        ))}
        {defences.length === 0 && <Label tone="dim">此处无人把守</Label>}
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
    </Plate>
  );
}
