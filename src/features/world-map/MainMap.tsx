/*
 * Runs the world map: it moves the camera, asks the server for the land around the centre and
 * shares the reply with `MapWindow` and the traffic. Most pushes only cause a new request, while
 * field records and battle results are used as they come. `init` starts this before the map is
 * ever shown; the art arrives later and is added to the world part by part. A tap goes first to
 * the tutorial and then, unless that takes it, to `tapFiled`.
 */
import { computed, effect, signal } from '@preact/signals';
import { Container } from 'pixi.js';
import { FieldData } from '@/game/state/FieldData';
import { serverNow } from '@/game/TimeManager';
import { MapWindow } from '@/game/world/MapWindow';
import { viewedCell, type WorldMap, worldMap } from '@/game/world/worldMap';
import { gameNet, request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { CutOuts } from '@/platform/canvas/CutOuts';
import type { Point } from '@/platform/canvas/geometry';
import { Textures } from '@/platform/canvas/Textures';
import { holdBack, inAdvance } from '@/platform/inAdvance';
import { loadOnce } from '@/platform/loadOnce';
import { onceForAll } from '@/platform/onceForAll';
import type { Scope } from '@/platform/Scope';
import { type FiledBattleResultUpdate, type MapDataResponse, type MapMarchBean, NetConst, present } from '@/protocol';
import { anchorOf, type Cell, cellKey } from '@/rules/world/MapConst';
import { marchPlace } from '@/rules/world/marchWay';
import { askQuietly, BaseView, guide, ignoreRefusal, MainConst, MainType, PanelConst, screens } from '@/ui';
import { MapLabel } from '@/ui/map/MapLabel';
import { MapSpot } from '@/ui/map/MapSpot';
import { MapView } from '@/ui/map/MapView';
import { FIRE_ATLAS } from '@/widgets/map/Fire';
import { Proclamation } from '@/widgets/map/Proclamation';
import { Riders } from '@/widgets/map/Riders';
import { type Filed, pointOf, tapSizeOf, testClick } from './Filed';
import { Landscape } from './Landscape';
import { anchorOfFiled, Places } from './Places';
import { Surroundings } from './Surroundings';
import { Traffic } from './Traffic';
import { tapFiled } from './tapFiled';
import { WorldCamera } from './WorldCamera';

const OUTCOME_MS = 2000;
/**
 * The marked spot is drawn, and taps on it are reported, under this one name.
 */
const TARGET = 'target';

function landscapeArt(scope: Scope) {
  const textures = new Textures(scope);
  return Promise.all([textures.picture('filed/ground'), textures.atlas('map/cells')]);
}

const trafficArt = (scope: Scope) => Promise.all([new Textures(scope).atlas(FIRE_ATLAS), Riders.load(scope)]);

const ownFief = () => FieldData.instance.curFiefDataBean?.fief;

/** The world map. It lives as long as the main scene, and follows the server while hidden too. */
export class MainMap extends BaseView<Cell> implements WorldMap {
  override readonly layer = 'map';
  override readonly modal = false;
  override readonly isclose = false;

  private readonly world = new Container();
  private readonly camera = new WorldCamera();
  /**
   * Needs the camera, so it has to be declared after it.
   */
  private readonly around = new Surroundings(this.camera);
  private readonly marches = signal<readonly MapMarchBean[]>([]);
  private readonly outcomes = signal<readonly FiledBattleResultUpdate[]>([]);
  /** The place that the tutorial or a go-to hint points at. */
  private readonly target = signal<Filed | undefined>(undefined);
  /** The map glides to a city before its screen can be seen, and must get there. */
  private readonly isVisiting = computed(() => screens.isOpen(PanelConst.CityInfoView));
  private traffic: Traffic | undefined;
  /** An attack is answered and pushed in one breath. */
  readonly refresh = onceForAll(this.scope, () => this.getMapData());
  private readonly loadLayers = loadOnce(() => this.around.load());
  /**
   * Each part has a loader of its own, so that one failure does not make the others load again.
   */
  private readonly loadArt = [() => this.addLandscape(), () => this.addTraffic()].map(loadOnce);

  override init() {
    // The pushed march is not merged into the list; the marches come whole with the next map data.
    this.on(NetConst.MarchUpdate, ({ march }) => march && this.refresh());
    this.on(NetConst.AlarmStationUpdate, () => this.refresh());
    // A city outside the current records needs no request.
    this.on(NetConst.CityNationUpdate, ({ cityNation: city }) => {
      if (city && MapWindow.cityBeans.value.has(cellKey(city))) this.refresh();
    });
    this.on(NetConst.FiledInfoUpdate, ({ filedBean }) => filedBean && MapWindow.setFiledBean(filedBean));
    this.on(NetConst.FiledBattleResultUpdate, (push) => this.onFiledBattleResultUpdate(push));

    // Without a fief the camera stays where it starts, and nothing is asked yet.
    const fief = ownFief();
    if (fief) this.lookAt(fief);
    this.scope.add(() => this.world.destroy({ children: true }));
    // The records are shared, so they are emptied when the view ends.
    this.scope.add(() => MapWindow.replace({}));
    this.scope.add(MapWindow.CloseClickCity);
    // Makes this the map that `worldMap.current` gives to others, such as the search dialog.
    this.scope.add(worldMap.fill(this));
    this.scope.add(effect(() => this.tellMiniMap()));
    // The home city's art goes first: that is what the player sees.
    gameNet.once('homeOpened', () => this.loadAhead(), this);
  }

  override open(cell: Cell) {
    this.target.value = undefined;
    this.camera.setZoom(1, true);
    this.lookAt(cell);
    // The error is caught here, so `painted` never rejects and what hangs on its end also runs
    // after a failure.
    const painted = this.paint().catch((error) => {
      console.warn('The world map could not be painted:', error);
      this.showMsg('加载失败');
    });
    // Loading in advance is held back until the painting ends or the view does, whichever is
    // first.
    painted.finally(this.scope.add(holdBack()));
  }

  override render() {
    // Drawing stops outside the world scene, but the view goes on taking pushes and replies.
    if (MainConst.mainType !== MainType.WORLD) return null;
    const target = this.target.value;
    return (
      <MapView
        world={this.world}
        camera={this.camera}
        locked={guide.running || this.isVisiting.value}
        onTap={(point) => this.tapAt(point)}
        onDragEnd={() => this.getMapData()}
        onFrame={() => this.traffic?.update(serverNow())}
      >
        <Places around={this.around} onActivate={this.tap} />
        {target && (
          <MapSpot
            name={TARGET}
            label="目标"
            at={pointOf(target)}
            {...tapSizeOf(target)}
            onActivate={() => this.tap(target)}
          />
        )}
        {this.outcomes.value.map((outcome) => (
          <MapLabel key={outcome} at={pointOf(outcome)} side="above" bare>
            <Proclamation win={outcome.win} />
          </MapLabel>
        ))}
      </MapView>
    );
  }

  /**
   * Glides to an anchor and returns how many milliseconds that takes, or 0 if the map is not
   * drawn. On arrival the land there is requested before `done` is called. If another glide
   * replaces this one, neither happens.
   */
  moveto(x: number, y: number, factor = 1, done?: () => void): number {
    const duration = this.camera.glide({ x, y }, factor, () => {
      this.getMapData();
      done?.();
    });
    if (this.isDrawn) return duration;
    // No frames run for a map that is not drawn.
    this.camera.advance(duration);
    // The glide is already over at this point, and `done` has been called.
    return 0;
  }

  /**
   * Follows a march to where it is now. One that has ended (`endTime` equal to now counts) or is
   * not in the list sends the camera to `target` instead; without that the map stays.
   */
  MoveHeroXY(marchId: number, target: Cell | undefined): void {
    const now = serverNow();
    const march = this.marches.value.find(({ id, endTime }) => id === marchId && endTime > now);
    const place = march ? marchPlace(march, now) : target && anchorOf(target);
    if (place) this.moveto(place.x, place.y);
  }

  zoomTo(scale: number): void {
    // A hidden map has no frames for easing, so there the zoom changes at once.
    this.camera.setZoom(scale, !this.isDrawn);
  }

  /** Marks the place as the anchor "target", and leaves the pointer to the tutorial. */
  pointAt({ x, y, type }: Filed): void {
    if (!this.isDrawn || this.isVisiting.value) return;
    this.target.value = { x, y, type };
    const anchor = anchorOf({ x, y });
    // Reported only on arrival, when the marked place is in view.
    this.moveto(anchor.x, anchor.y, 1, () => this.report('pointed', { x, y }));
  }

  private get isDrawn(): boolean {
    return this.shown && MainConst.mainType === MainType.WORLD;
  }

  /** Draws the map as its parts arrive. After a failure, the next call fetches what is still missing. */
  private async paint() {
    // All parts start together, and the first failure rejects, though the others go on loading.
    await Promise.all([this.loadLayers, ...this.loadArt].map((load) => load()));
  }

  private loadAhead() {
    // Here the steps follow one another, so that loading ahead does not start everything at once.
    // Nothing is added to the world before `paint`.
    inAdvance(this.scope, async (scope) => {
      await trafficArt(scope);
      await landscapeArt(scope);
      await this.paint();
      AssetConst.preloadTiles();
    });
  }

  private async addLandscape() {
    const [ground, cells] = await landscapeArt(this.scope);
    const pictureOf = new CutOuts(this.scope).from(cells);
    // The traffic may have arrived first, so the landscape is put in at the bottom.
    this.world.addChildAt(new Landscape(this.scope, this.camera, this.around, ground, pictureOf), 0);
  }

  private async addTraffic() {
    const art = await trafficArt(this.scope);
    // Gets the signal and not its present value, so that it can see the marches of later replies.
    // Until this is set, frames skip the traffic.
    this.traffic = this.world.addChild(new Traffic(this.scope, this.marches, ...art));
  }

  private lookAt(cell: Cell) {
    this.camera.moveTo(pointOf(cell));
    this.getMapData(cell);
  }

  /**
   * Without a cell it asks for the centre of the view at the moment of the call, which is what
   * `refresh` relies on.
   */
  private getMapData({ x, y }: Cell = this.camera.centreCell) {
    const show = (reply: MapDataResponse) => {
      // The reply takes the place of all earlier records and is not merged with them. A refusal
      // never gets here, so the old ones stay.
      MapWindow.replace(reply);
      this.marches.value = present(reply.mapMarches);
    };
    askQuietly(request.map_getMapData(FieldData.instance.lastId.value, x, y), show, ignoreRefusal);
  }

  private tellMiniMap() {
    const cell = this.camera.centreCell;
    // `peek` keeps the effect from depending on the value it writes. Comparing keys spares
    // listeners the moves within one cell.
    if (cellKey(cell) !== cellKey(viewedCell.peek())) viewedCell.value = cell;
  }

  private tapAt(point: Point) {
    const filed = testClick(this.around.fileds, point);
    if (filed) this.tap(filed);
  }

  private readonly tap = (filed: Filed) => {
    const isTarget = this.target.value && cellKey(this.target.value) === cellKey(filed);
    const place = isTarget ? { name: TARGET, row: undefined } : anchorOfFiled(filed);
    // A truthy answer from `report` means that the tap has been dealt with. During a visit to a
    // city it is not even reported.
    if (!this.isVisiting.value && !this.report('tap', place)) tapFiled(filed);
  };

  private onFiledBattleResultUpdate(outcome: FiledBattleResultUpdate) {
    this.outcomes.value = [...this.outcomes.value, outcome];
    this.scope.after(OUTCOME_MS, () => {
      // Removed by identity, so two results for one cell each last their own time: those of 0 and
      // 500 ms go at 2000 and 2500.
      this.outcomes.value = this.outcomes.value.filter((other) => other !== outcome);
    });
  }
}
