/*
 * Tabulates eight kinds of troop with their total, idle and wounded numbers, beside a summary of
 * food use, population and troop sums. The figures are read from FieldManager and Resources on
 * render, and the view stores none of them. The button in each row opens the dismissal dialog with
 * that row's troop id. The same counting functions serve the table, the sums and that dialog, so
 * the numbers agree.
 */
import { FieldManager } from '@/game/fief/FieldManager';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { AssetConst } from '@/platform/AssetConst';
import { sumBy } from '@/rules/numbers';
import { StringUtil } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import {
  BaseView,
  Button,
  DialogConst,
  Glyph,
  Label,
  openDialog,
  Plate,
  Row,
  Slot,
  Table,
  type TableColumn,
  Window,
} from '@/ui';
import { Showcase } from '@/widgets/Showcase';

/**
 * Taken off its object and called bare, so it must not come to depend on `this`.
 */
const { getNum } = StringUtil;

const TROOP_IDS = [1, 2, 3, 4, 5, 6, 7, 8];

/**
 * DissTroopDialog reads this and `woundedOf` while its module loads. The dialog is therefore
 * opened by name here: importing it would close a cycle in which these constants could be read
 * before they are set.
 */
export const idleOf = (troopId: number) => FieldManager.instance.getPlayerTroopById(troopId);
export const woundedOf = (troopId: number) => FieldManager.instance.getInjureTroopById(troopId);
const allOf = (troopId: number) => FieldManager.instance.getAllTroopById(troopId);
/**
 * Covers only the ids in TROOP_IDS, so a kind missing from that list is missing from the sums as
 * well as from the table.
 */
const totalOf = (countOf: (troopId: number) => number) => sumBy(TROOP_IDS, countOf);

/**
 * The icon also serves as the key of its row on screen, so no two entries may share one.
 */
function summary(): [icon: string, caption: string, figure: string][] {
  // This is the population in use, not the free part: 8 used of at most 11 leaves room for 3.
  const people = Resources.instance.getResourcesBeanOFid(ResourceKeys.people);
  const peopleMax = Resources.instance.getResourcesMaxBeanOFid(ResourceKeys.people) ?? 0;
  return [
    ['food', '粮食消耗：', getNum(FieldManager.instance.getFoodNum())],
    ['people', '人口上限：', `${getNum(people)}/${getNum(peopleMax)}`],
    ['camp', '闲兵总数：', getNum(totalOf(idleOf))],
    ['heal', '伤兵总数：', getNum(totalOf(woundedOf))],
  ];
}

/** All the fief's troops, kind by kind, and the way to dismiss some. */
export class HeroInjureView extends BaseView {
  /**
   * Items are bare troop ids, so each counting function can serve directly as a cell.
   */
  private readonly columns: TableColumn<number>[] = [
    { title: '兵种类型', width: 360, cell: renderKind },
    { title: '兵种总数', cell: allOf },
    { title: '闲兵', tone: 'green', cell: idleOf },
    { title: '伤兵', tone: 'red', cell: woundedOf },
    {
      title: '',
      cell: (troopId) => (
        <Button
          name="btn_dismiss"
          kind="lacquer"
          size="small"
          onClick={() => openDialog(DialogConst.DissTroopDialog, { troopId })}
        >
          遣 散
        </Button>
      ),
    },
  ];

  override render() {
    return (
      <Window title="演习场" size="full" row onClose={() => this.onClose()}>
        <Showcase
          scenery="scene/drill"
          width={500}
          caption={summary().map(([icon, caption, figure]) => (
            <Row key={icon} gap={12} width="100%" height={56}>
              <Glyph icon={icon} size={40} tone="gold" />
              <Label grow align="left">
                {caption}
              </Label>
              <Label tone="green" bold>
                {figure}
              </Label>
            </Row>
          ))}
        />
        <Plate grow padding={12}>
          <Table name="list" label="兵种" items={TROOP_IDS} columns={this.columns} />
        </Plate>
      </Window>
    );
  }
}

function renderKind(troopId: number) {
  return (
    <Row padding="0 16px">
      <Slot picture={AssetConst.getTroopIdUrl(troopId)} size={80} />
      <Label tone="gold" bold>{`【${BarracksInfo.instance.getTroopName(troopId)}】`}</Label>
    </Row>
  );
}
