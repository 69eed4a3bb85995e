/*
 * Shows the cities handed to open() and takes the player to any of them on the world map. The list
 * is put in a signal that render() reads for both the table and the count above it; nothing is
 * fetched here. goTo() brings up the map, waits a moment, moves it to the city and then closes the
 * legion's screens.
 */
import { signal } from '@preact/signals';
import { worldMap } from '@/game/world/worldMap';
import { gameNet } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { eventType, type LegionMapCityBean } from '@/protocol';
import { CityInfo } from '@/rules/world/CityInfo';
import { anchorOf } from '@/rules/world/MapConst';
import {
  BaseView,
  Button,
  closeView,
  Label,
  PanelConst,
  Picture,
  Plate,
  RichText,
  Row,
  Table,
  type TableColumn,
  Window,
} from '@/ui';
import { CityCount } from './CityCount';
import { bonusLine, gradeOf } from './legionRules';
import css from './legions.module.css';

/** The world map gets this long to come up before it is moved. */
const MAP_DELAY_MS = 10;

/**
 * A city without a name shows just its coordinates, thanks to the empty default.
 */
function CityName({ city: { cityName = '', cityType, x, y } }: { city: LegionMapCityBean }) {
  return (
    <Row gap={20} align="center">
      <Picture src={AssetConst.getCityUrl(cityType)} width={220} height={136} fit="contain" class={css.castle} />
      <Label name="txt_name" tone="gold" bold>{`${cityName}（${x}，${y}）`}</Label>
    </Row>
  );
}

function Grade({ value, cap }: { value: number; cap: number }) {
  const { text, color } = gradeOf(value, cap);
  return <Label color={color}>{text}</Label>;
}

/** The two sides of a siege. A city where nobody stands is all its owner's. */
function Balance({ city: { blueSize, redSize } }: { city: LegionMapCityBean }) {
  // The sizes serve as flex weights, so 300 against 100 divides the bar 3 to 1. A quiet city gets
  // a fixed weight of 1, because a blueSize of 0 would leave its bar without any width to fill.
  const isQuiet = redSize <= 0;
  return (
    <div class={css.balance} role="img" aria-label={`守方${blueSize}，攻方${redSize}`}>
      <div class={css.defenders} style={{ flexGrow: isQuiet ? 1 : blueSize }} />
      {!isQuiet && <div class={css.attackers} style={{ flexGrow: redSize }} />}
    </div>
  );
}

/** The cities that the player's legion holds. */
export class LegionCityView extends BaseView<readonly LegionMapCityBean[]> {
  private readonly cities = signal<readonly LegionMapCityBean[]>([]);
  private readonly columns: TableColumn<LegionMapCityBean>[] = [
    { title: '名称', width: 540, align: 'left', cell: (city) => <CityName city={city} /> },
    { title: '类型', cell: ({ cityType }) => CityInfo.instance.getScaleName(cityType) },
    { title: '繁荣', cell: ({ boomName }) => boomName },
    {
      title: '加成',
      width: 260,
      // bonusLine may have nothing to say about an effect, and the cell is then left empty.
      cell: (city) => <RichText text={bonusLine(city.legionEffectType, city.legionEffectVal) ?? ''} />,
    },
    { title: '军资', cell: ({ road, maxRoad }) => <Grade value={road} cap={maxRoad} /> },
    { title: '城防', cell: ({ wall, maxWall }) => <Grade value={wall} cap={maxWall} /> },
    { title: '状态', width: 220, cell: (city) => <Balance city={city} /> },
    {
      title: '前往',
      width: 190,
      cell: (city) => (
        <Button name="btn_go" size="small" onClick={() => this.goTo(city)}>
          前 往
        </Button>
      ),
    },
  ];

  override open(cities: readonly LegionMapCityBean[]) {
    this.cities.value = cities;
  }

  override render() {
    const cities = this.cities.value;
    return (
      <Window title="城池" size="full" onClose={() => this.onClose()}>
        <CityCount count={cities.length} />
        <Plate grow>
          <Table name="list" label="军团城池" columns={this.columns} items={cities} empty="军团还没有占领城池" />
        </Plate>
      </Window>
    );
  }

  private goTo(city: LegionMapCityBean) {
    // The map moves to the city's anchor, which is worked out from the record and need not be the
    // x and y shown beside the name.
    const { x, y } = anchorOf(city);
    // This must come before the timer, which counts on the map having begun to open.
    gameNet.emit(eventType.openditu);
    this.scope.after(MAP_DELAY_MS, () => {
      // If there is still no map, the move is skipped, but the screens close all the same.
      worldMap.current?.moveto(x, y);
      closeView(PanelConst.SelfLegionInfoView);
      this.onClose();
    });
  }
}
