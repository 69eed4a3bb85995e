import { effect, signal } from '@preact/signals';
import { Container } from 'pixi.js';
import { GuideManager } from '@/game/guide/GuideManager';
import { FieldData } from '@/game/state/FieldData';
import { serverNow } from '@/game/TimeManager';
import { MapWindow } from '@/game/world/MapWindow';
import { viewedCell, type WorldMap, worldMap } from '@/game/world/worldMap';
import { gameNet, request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { CutOuts } from '@/platform/canvas/CutOuts';
import type { Point } from '@/platform/canvas/geometry';
import { Textures } from '@/platform/canvas/Textures';
import { loadOnce } from '@/platform/loadOnce';
import {
  FieldConstant,
  type FieldsResponse,
  type FiledBattleResultUpdate,
  type MapDataResponse,
  type MapMarchBean,
  NetConst,
  OK_DEFAULT,
  present,
} from '@/protocol';
import { anchorOf, type Cell, cellKey } from '@/rules/world/MapConst';
import { marchPlace } from '@/rules/world/marchWay';
import { BaseView, guide, MainConst, MainType, replyHandler } from '@/ui';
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
import { previewField, tapFiled } from './tapFiled';
import { firstOpenField, nearestTo } from './targets';
import { WorldCamera } from './WorldCamera';

const POINTING_DELAY_MS = 100;
const OUTCOME_MS = 2000;
const TARGET = 'target';

const ownFief = () => FieldData.instance.curFiefDataBean?.fief;

/** The world map. It lives as long as the main scene, and follows the server while hidden too. */
export class MainMap extends BaseView<Cell> implements WorldMap {
  override readonly layer = 'map';
  override readonly modal = false;
  override readonly isclose = false;

  private readonly world = new Container();
  private readonly camera = new WorldCamera();
  private readonly around = new Surroundings(this.camera);
  private readonly marches = signal<readonly MapMarchBean[]>([]);
  private readonly outcomes = signal<readonly FiledBattleResultUpdate[]>([]);
  /** The place that the tutorial or a go-to hint points at. */
  private readonly target = signal<Filed | undefined>(undefined);
  private traffic: Traffic | undefined;
  private readonly loadLayers = loadOnce(() => this.around.load());
  private readonly loadArt = [() => this.addLandscape(), () => this.addTraffic()].map(loadOnce);
  /** The fields whose defenders have been asked for. The replies come in the same order, and name none. */
  private readonly scouted: Filed[] = [];

  override init() {
    this.on(NetConst.Map_getMapData_Reader, (reply) => this.onMapGetMapDataRes(reply));
    this.on(NetConst.MarchUpdate, ({ march }) => march && this.getMapData());
    // A raid asks for the land around its far-off target. Without a march push, nothing would bring this view's back.
    for (const raid of [NetConst.Battle_attackFief_Reader, NetConst.Battle_revengeFief_Reader]) {
      this.on(raid, ({ ok }) => ok !== OK_DEFAULT && this.getMapData());
    }
    this.on(NetConst.FiledInfoUpdate, ({ filedBean }) => filedBean && MapWindow.setFiledBean(filedBean));
    this.on(NetConst.FiledBattleResultUpdate, (push) => this.onFiledBattleResultUpdate(push));
    this.on(NetConst.Battle_viewMapPointDefends_Reader, (reply) => {
      const field = this.scouted.shift();
      if (field) replyHandler(() => previewField(field, reply))(reply);
    });
    this.onSuccess(NetConst.Map_aroundFields_Reader, (reply) => this.onAroundFields(reply));
    this.onSuccess(NetConst.Map_enemyAroundCitys_Reader, ({ citys }) => this.pointAtCity(present(citys)[0]));
    this.onSuccess(NetConst.Map_getMapDataByType_Reader, ({ citys }) =>
      this.pointAtCity(nearestTo(ownFief() ?? this.camera.centreCell, present(citys))),
    );

    const fief = ownFief();
    if (fief) this.lookAt(fief);
    this.scope.add(() => this.world.destroy({ children: true }));
    this.scope.add(() => MapWindow.replace({}));
    this.scope.add(MapWindow.CloseClickCity);
    this.scope.add(worldMap.fill(this));
    this.scope.add(effect(() => this.tellMiniMap()));
    this.loadLayers().catch(console.warn);
    // The home city's art goes first: that is what the player sees.
    gameNet.once('homeOpened', () => this.loadAhead(), this);
  }

  override open(cell: Cell) {
    this.target.value = undefined;
    this.camera.setZoom(1, true);
    this.lookAt(cell);
    this.paint().catch((error) => {
      console.warn('The world map could not be painted:', error);
      this.showMsg('加载失败');
    });
  }

  override render() {
    if (MainConst.mainType !== MainType.WORLD) return null;
    const target = this.target.value;
    return (
      <MapView
        world={this.world}
        camera={this.camera}
        locked={guide.running || this.camera.onErrand}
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

  moveto(x: number, y: number, done?: () => void, factor = 1): void {
    this.camera.glide({ x, y }, factor, done !== undefined, () => {
      this.getMapData();
      done?.();
    });
    // No frames run for a map that is not drawn.
    if (!this.isDrawn) this.camera.advance(Number.MAX_SAFE_INTEGER);
  }

  MoveHeroXY(marchId: number, target: Cell | undefined): void {
    const now = serverNow();
    const march = this.marches.value.find(({ id, endTime }) => id === marchId && endTime > now);
    const place = march ? marchPlace(march, now) : target && anchorOf(target);
    if (place) this.moveto(place.x, place.y);
  }

  zoomTo(scale: number, atOnce = false): void {
    this.camera.setZoom(scale, atOnce || !this.isDrawn);
  }

  private get isDrawn(): boolean {
    return this.shown && MainConst.mainType === MainType.WORLD;
  }

  /** Draws the map as its parts arrive. After a failure, the next call fetches what is still missing. */
  private async paint() {
    await Promise.all([this.loadLayers, ...this.loadArt].map((load) => load()));
  }

  private loadAhead() {
    this.paint().catch(console.warn);
    AssetConst.preloadTiles();
  }

  private async addLandscape() {
    const textures = new Textures(this.scope);
    const [ground, cells] = await Promise.all([textures.picture('filed/ground'), textures.atlas('map/cells')]);
    const pictureOf = new CutOuts(this.scope).from(cells);
    this.world.addChildAt(new Landscape(this.scope, this.camera, this.around, ground, pictureOf), 0);
  }

  private async addTraffic() {
    const flames = new Textures(this.scope).atlas(FIRE_ATLAS);
    const art = await Promise.all([flames, Riders.load(this.scope)]);
    this.traffic = this.world.addChild(new Traffic(this.scope, this.marches, ...art));
  }

  private lookAt(cell: Cell) {
    this.camera.moveTo(pointOf(cell));
    this.getMapData(cell);
  }

  private getMapData({ x, y }: Cell = this.camera.centreCell) {
    request.map_getMapData(FieldData.instance.lastId.value, x, y);
  }

  private tellMiniMap() {
    const cell = this.camera.centreCell;
    if (cellKey(cell) !== cellKey(viewedCell.peek())) viewedCell.value = cell;
  }

  private tapAt(point: Point) {
    const filed = testClick(this.around.fileds, point);
    if (filed) this.tap(filed);
  }

  private readonly tap = (filed: Filed) => {
    const isTarget = this.target.value && cellKey(this.target.value) === cellKey(filed);
    const place = isTarget ? { name: TARGET, row: undefined } : anchorOfFiled(filed);
    if (this.camera.onErrand || this.report('tap', place)) return;
    tapFiled(filed, (field) => {
      this.scouted.push(field);
      this.showLoading();
      request.battle_viewMapPointDefends(field.x, field.y);
    });
  };

  private onMapGetMapDataRes(reply: MapDataResponse) {
    if (reply.ok !== OK_DEFAULT) return;
    MapWindow.replace(reply);
    this.marches.value = present(reply.mapMarches);
  }

  private onFiledBattleResultUpdate(outcome: FiledBattleResultUpdate) {
    this.outcomes.value = [...this.outcomes.value, outcome];
    this.scope.after(OUTCOME_MS, () => {
      this.outcomes.value = this.outcomes.value.filter((other) => other !== outcome);
    });
  }

  private onAroundFields({ fields }: FieldsResponse) {
    const field = firstOpenField(present(fields), GuideManager.instance.gid);
    if (field) this.MoveFiledGuide(field);
    else GuideManager.instance.isguidTwo = false;
  }

  private pointAtCity(city: Cell | undefined) {
    if (city) this.MoveFiledGuide({ x: city.x, y: city.y, type: FieldConstant.TYPE_CITY });
  }

  /** Glides to the place, marks it as the anchor "target" and leaves the pointer to the tutorial. */
  private MoveFiledGuide({ x, y, type }: Filed) {
    this.target.value = { x, y, type };
    const anchor = anchorOf({ x, y });
    this.scope.after(POINTING_DELAY_MS, () => this.moveto(anchor.x, anchor.y, () => this.report('pointed', { x, y })));
  }
}
