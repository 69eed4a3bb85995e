/*
 * Lists flag, name and city count for the nations found in the city data, worked out anew at each
 * render.
 */
import { NationInfo } from '@/game/nations/NationInfo';
import { MinMapData } from '@/game/world/MinMapData';
import { AssetConst } from '@/platform/AssetConst';
import { Heading, Label, Picture, Plate, Row, Spacer } from '@/ui';

/** The key to the mini map's colours: every nation that holds a city, the largest first. */
export function NationLegend() {
  // A nation with three cities comes up three times here; the Set leaves one id, which keeps the
  // row keys unique.
  const holders = new Set([...MinMapData.instance.getCity().values()].map(({ nationId }) => nationId));
  // Counted before sorting, so that order and caption use the same number.
  const rows = [...holders].map((id) => ({ id, cities: MinMapData.instance.getCityNum(id) }));
  return (
    <Plate width={310} gap={8}>
      <Heading center>诸侯势力</Heading>
      {rows
        .sort((a, b) => b.cities - a.cities)
        .map(({ id, cities }) => (
          <Row key={id} gap={8} align="center">
            <Picture src={AssetConst.getCityFlagUrl(id)} size={46} />
            <Label truncate>{NationInfo.instance.getName(id)}</Label>
            <Spacer />
            <Label tone="gold" size="small">
              {cities}城
            </Label>
          </Row>
        ))}
    </Plate>
  );
}
