/*
 * Draws one condition of a research as a picture, a name, a count and, at the end, a tick or a
 * button. The kind of the requirement settles the picture, the wording of the count and whether
 * there is a way to fetch what is lacking. Whether it is met comes from the shared isMet, and that
 * one answer drives the colour, the tick and the button together. The component keeps no state and
 * returns a fragment, so its cells are laid out by whatever row it is placed in.
 */
import { Item } from '@/game/items/Item';
import { showGetDialog } from '@/game/items/showGetDialog';
import { GPS } from '@/game/navigation';
import { hintPosition } from '@/game/quests/homeHints';
import { FieldData } from '@/game/state/FieldData';
import { AssetConst } from '@/platform/AssetConst';
import { BuildingConstants, GPSType, ItmeType } from '@/protocol';
import { Markup, texts } from '@/rules/text';
import { Button, Label, Mark, Picture, RichText, Row, screens } from '@/ui';
import { isMet, type Requirement } from './requirements';

const t = texts('ui-tech');

/** Research looks at the best academy, but the common route leads to the lowest. */
function goToBestAcademy() {
  // A negative position is left out, because the position is what the hint points at further down.
  const academies = FieldData.instance.buildings.filter(
    ({ type, position }) => type === BuildingConstants.ACADEMY_BUILDING_TYPE && position >= 0,
  );
  // The sort is stable: of levels 3, 7 and 7 the first 7 is taken. An empty list leaves best
  // undefined.
  const [best] = academies.toSorted((a, b) => b.level - a.level);
  if (!best) return GPS(GPSType.OpenTechView);
  // Screens close before the hint is given, as they would otherwise lie over the building it
  // points at.
  screens.closeAll();
  hintPosition(best.position);
}

/** A requirement's picture and, where there is one, the way to meet it. */
function describe(requirement: Requirement): { picture: string; fetch?: () => void } {
  // There is no default case: under strict checks a new kind of requirement fails to compile here
  // until it has a picture.
  switch (requirement.kind) {
    case 'academy':
      return {
        picture: AssetConst.getBuildSmallUrl(BuildingConstants.ACADEMY_BUILDING_TYPE),
        fetch: goToBestAcademy,
      };
    // No fetch here, so an unmet prerequisite ends its row with neither a tick nor a button.
    case 'tech':
      return { picture: AssetConst.getTechIdUrl(requirement.type) };
    case 'resource':
      return {
        picture: AssetConst.getMoneyUrl(requirement.key),
        fetch: () => showGetDialog(new Item(requirement.key, ItmeType.resource)),
      };
  }
}

export function RequirementLine({ requirement }: { requirement: Requirement }) {
  const { kind, name, needed, held } = requirement;
  const { picture, fetch } = describe(requirement);
  const met = isMet(requirement);
  const color = Markup.fromSource(met ? '<color=#18eb0e>' : '<color=#eb0e0e>');
  // A resource shows the amount held against the amount needed; the other kinds show just the
  // level needed.
  const count =
    kind === 'resource'
      ? t.rich('building_info_tech.资源数量', { color, num: held, max: needed })
      : t.rich('building_info_tech.前置条件', { color, lv: needed });
  return (
    <>
      <Picture src={picture} size={68} />
      <Label width={190}>{name}</Label>
      <RichText grow text={count} />
      <Row width={150} justify="center">
        {met && (
          <Label name="ok" tone="green" size="huge">
            <Mark icon="check" />
          </Label>
        )}
        {!met && fetch && (
          <Button name="btn_get" size="small" onClick={fetch}>
            获 取
          </Button>
        )}
      </Row>
    </>
  );
}
