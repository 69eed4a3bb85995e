/*
 * Puts the home city on screen. A `HomeScene` paints it, a `HomeSites` list says what can be
 * tapped, and both share one camera, so drawing, gliding and view agree. Pushes and the enemy list
 * reply fill the `enemies` signal, from which camps, their figures and their labels follow.
 * `loading` fetches the art and the ground in view, `open` fetches the rest, and `render` lays the
 * labels over the canvas.
 */
import { effect } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { homeMap } from '@/game/home/homeMap';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { gameNet, request } from '@/net';
import { Camera } from '@/platform/canvas/Camera';
import { type Point, rectAround } from '@/platform/canvas/geometry';
import { SharedCanvas } from '@/platform/canvas/SharedCanvas';
import { BuildingConstants, type BuildingUpdate, type FieldEnemyUpdate, NetConst, present } from '@/protocol';
import { HOME_GROUND } from '@/rules/buildings/homeGround';
import { askQuietly, BaseView, guide, ignoreRefusal, MainConst, MainType } from '@/ui';
import { MapSpot } from '@/ui/map/MapSpot';
import { MapView } from '@/ui/map/MapView';
import { HomeScene } from './HomeScene';
import { HomeSites } from './HomeSites';
import type { Site } from './Site';

const FIRST_VIEW: Point = { x: 273, y: 684 };

/**
 * Keeps what follows the first slash, so 'FiledMap/building' gives 'building'. Without a slash
 * `indexOf` gives -1 and the whole string stays.
 */
const anchorName = ({ anchor }: Site) => anchor.slice(anchor.indexOf('/') + 1);

function SiteLabels({ site }: { site: Site }) {
  const { centre, width, height } = site.tapArea;
  return (
    <>
      <MapSpot
        name={anchorName(site)}
        row={site.row}
        label={site.name}
        at={centre}
        width={width}
        height={height}
        onActivate={() => site.show()}
      />
      {site.title()}
    </>
  );
}

/** Research is capped by the best academy. */
function raiseTechLevel() {
  const academies = FieldData.instance.buildings.filter(({ type }) => type === BuildingConstants.ACADEMY_BUILDING_TYPE);
  // With no academy `Math.max` gets no arguments and gives -Infinity, so the comparison fails and
  // the level stays as it is.
  const best = Math.max(...academies.map(({ level }) => level));
  if (best > TechManager.instance.getTechLevel()) TechManager.instance.setTechLevel(best);
}

/** The home city. */
export class FiledMap extends BaseView {
  override readonly layer = 'map';
  override readonly modal = false;
  override readonly isclose = false;

  private readonly camera = new Camera({ bounds: rectAround({ x: 0, y: 0 }, HOME_GROUND) });
  /**
   * The callback reads `sites`, a field that is set only after this one. That works because the
   * scene calls it no sooner than its atlases have loaded.
   */
  private readonly scene = new HomeScene(this.scope, this.camera, () =>
    this.sites.all.flatMap((site) => site.figures()),
  );
  private readonly sites = new HomeSites(this.camera);

  override init() {
    this.on(NetConst.BuildingUpdate, (push) => this.onBuildingUpdate(push));
    // Each push replaces the whole list of camps, just as the reply below does.
    this.on(NetConst.FieldEnemyUpdate, (push) => this.createAll(push));

    // The scene's `load` picks the ground tiles by the camera's view, so the camera has to stand
    // here before loading starts.
    this.camera.moveTo(FIRST_VIEW);
    this.scope.add(homeMap.fill(this.sites));
    this.scope.add(effect(raiseTechLevel));
    FieldManager.instance.setLastId(FieldData.instance.lastId.value);
    askQuietly(request.sweep_getEnemyList(), (reply) => this.createAll(reply), ignoreRefusal);
  }

  override async loading(_: unknown, progress: (fraction: number) => void) {
    // Neither part rejects over a failed download: the scene's `load` waits for its pictures to
    // settle, whatever their outcome.
    await Promise.all([
      // If it fails, the map tries again when it is shown, and tells the player.
      SharedCanvas.instance.prepare().catch(() => {}),
      this.scene.load(progress),
    ]);
  }

  override open() {
    this.camera.moveTo(FIRST_VIEW);
    this.scene.clearSky();
    // This rejects over the building atlases, not over ground tiles, which are fetched without
    // being awaited.
    this.scene.loadRest().catch((error) => {
      console.warn('The home city could not be painted:', error);
      this.showMsg('加载失败');
    });
    gameNet.emit('homeOpened');
  }

  override render() {
    if (MainConst.mainType !== MainType.HOME) return null;
    return (
      <MapView
        world={this.scene.world}
        camera={this.camera}
        locked={guide.running}
        onTap={(point) => this.tap(point)}
        onFrame={(elapsed) => this.scene.update(elapsed)}
      >
        {this.sites.all.map((site) => (
          <SiteLabels key={site.anchor + site.row} site={site} />
        ))}
      </MapView>
    );
  }

  private tap(point: Point) {
    const site = this.sites.testNode(point);
    // When `report` answers with something truthy, the site does not open. The labels'
    // `onActivate` calls `show` directly and does not pass through here.
    if (site && !this.report('tap', { name: anchorName(site), row: site.row })) site.show();
  }

  private createAll({ enemyList }: FieldEnemyUpdate) {
    this.sites.enemies.value = present(enemyList);
  }

  private onBuildingUpdate({ fiefId, building }: BuildingUpdate) {
    if (!building || fiefId !== FieldData.instance.lastId.value) return;
    // A building that the layout has no place for is not reported.
    if (this.sites.getBuildingByPosition(building.position)) this.report('building', building);
  }
}
