/*
 * Drives the world map in a real browser and checks it from two sides: what the screen shows, and
 * what the client asked the sandbox for. The tests change the sandbox's realm directly or push an
 * event through the lord, then poll until the page has caught up. The position of the view is not
 * read from the page but from the last map request, so it trails a scroll until the client asks
 * again.
 */
import { anchorOf, type Cell, cellIndex, distance } from '@/rules/world/MapConst';
import { locationOf, profileOf } from '../sandbox/model';
import { fieldsAround, takeField } from '../sandbox/model/world/fields';
import { setFire, showMarch } from '../sandbox/model/world/mapTraffic';
import { byDistance, citiesOf, transferCity } from '../sandbox/model/world/world';
import { expect, test } from './harness';
import type { Game } from './harness/Game';

/**
 * A march starts a third of this before now and ends one whole span after: 200 s gone, 600 s to
 * go, so it is a quarter of the way along when the map opens.
 */
const MARCH_MS = 600_000;

async function openMap(game: Game) {
  await game.tap('MainView/btn_OpenDiTu');
  await expect(game.anchor('MainMap/city', locationOf(game.lord).cityId)).toBeInViewport();
}

/** The cell that the client last asked the map data of. */
function viewed(game: Game): Cell {
  // The first argument of the request is skipped. Before any request has been made this yields
  // cell 0,0 instead of failing, so open the map first.
  const [, x = 0, y = 0] = game.sandbox.argsOf('map_getMapData').at(-1) ?? [];
  return { x, y };
}

function nearFields(game: Game) {
  const home = locationOf(game.lord);
  // Destructuring leaves gaps as undefined, so a realm with fewer than three fields within reach
  // fails here with a clear message and not later at some tap.
  const [first, second, third] = byDistance(home, fieldsAround(game.lord.realm, home, 8));
  if (!first || !second || !third) throw new Error('The fief has too few fields around it');
  return [first, second, third] as const;
}

function cityNamed(game: Game, name: string) {
  const [city] = citiesOf(game.lord.realm, (site) => site.name === name);
  if (!city) throw new Error(`There is no ${name}`);
  return city;
}

test('the map shows the land around the fief, follows its pushes and scrolls', async ({ game }) => {
  await game.enter();
  const { lord } = game;
  const { realm } = lord;
  const home = locationOf(lord);
  const [field, burning, far] = nearFields(game);
  const ways = [
    { from: home, to: far, playerId: lord.id },
    { from: { x: home.x + 6, y: home.y + 1 }, to: burning, nationId: 2, playerId: 0 },
    { from: { x: home.x - 1, y: home.y + 6 }, to: burning, nationId: profileOf(lord).nationId, playerId: 0 },
  ];
  // The index serves as the march's id, which keeps the three apart. The rest of each entry is its
  // owner: the lord himself, a foreign nation, or a player of his own nation.
  for (const [id, { from, to, ...owner }] of ways.entries()) {
    const times = { startTime: realm.now - MARCH_MS / 3, endTime: realm.now + MARCH_MS };
    showMarch(realm, { id, ...owner, ...times, startX: from.x, startY: from.y, targetX: to.x, targetY: to.y });
  }
  setFire(realm, burning, true);
  // The legion's name carries markup on purpose. The text check below finds the tags as literal
  // characters only if the name is shown as text; parsed as HTML, they would vanish from it.
  transferCity(realm, home.cityId, { nationId: 1, legionId: 9, legionName: '<b>虎贲</b>' });
  await openMap(game);
  await expect(game.screen('MainMap')).toContainText(`${home.cityName}本城<b>虎贲</b>`);
  await game.shot('MainMap');

  game.sandbox.refuseNext('battle_viewMapPointDefends', '道路不通');
  await game.tap('MainMap/field', cellIndex(field));
  await game.toast('道路不通');
  // The refused request still counts as asked, and exactly once, with the field's own cell as its
  // arguments.
  expect(game.sandbox.argsOf('battle_viewMapPointDefends')).toEqual([[field.x, field.y]]);

  // Uses the field up in the realm before the push, so that a client which reads the field again
  // on hearing of the battle finds nothing left to draw.
  for (let taken = 0; taken < field.max; taken++) takeField(realm, field);
  lord.push('FiledBattleResultUpdate', { x: field.x, y: field.y, win: true });
  await expect(game.screen('MainMap')).toContainText('胜利');
  await expect(game.anchor('MainMap/field', cellIndex(field))).toHaveCount(0);

  const before = anchorOf(viewed(game));
  await game.drag({ x: -600, y: 0 });
  // Dragging left by 600 moves the view to the right. The bound of 400 leaves room for a request
  // that was made before the drag had ended.
  await expect.poll(() => anchorOf(viewed(game)).x - before.x).toBeGreaterThan(400);
});

test('search glides to a city by its name and to a cell by its numbers', async ({ game }) => {
  await game.enter();
  await openMap(game);
  await game.tap('MainView/btn_findbtn');
  await game.fill('FindDialog/t3', '桃花源');
  await game.tap('FindDialog/btn_searchCity');
  await game.toast('找不到城池桃花源');

  await game.fill('FindDialog/t1', '141');
  // The leading space and the trailing character must be ignored: the view is expected at y 141,
  // just as for the plain number.
  await game.fill('FindDialog/t2', ' 141格');
  await game.tap('FindDialog/btn_searchXY');
  await expect.poll(() => viewed(game)).toEqual({ x: 141, y: 141 });
  await game.fill('FindDialog/t2', '141');
  await game.fill('FindDialog/t3', '建业');
  await game.shot('FindDialog');

  await game.tap('FindDialog/btn_searchCity');
  // A hit closes the dialog, whereas the failed search and the search by numbers above left it
  // open for the next entries.
  await expect(game.screen('FindDialog')).toHaveCount(0);
  const { id, x, y } = cityNamed(game, '建业');
  await expect.poll(() => viewed(game)).toEqual({ x, y });
  await expect(game.anchor('MainMap/city', id)).toBeInViewport();
  await game.shot('MainMap-capital');
});

test('a change of owner repaints both mini maps, and a tap on the large one goes there', async ({ game }) => {
  await game.enter();
  await openMap(game);
  const city = cityNamed(game, '洛阳');
  const colorIn = (screen: string) =>
    game.anchor(`${screen}/territories`).evaluate((chart: HTMLCanvasElement, { x, y }) => {
      // The canvas covers the upper half of both ranges: an x of 27072 is 0.75 of 36096, less 0.5
      // makes 0.25, so a quarter of the canvas's width. The function runs inside the page and
      // can't see this scope, which is why the city's anchor is handed in as an argument.
      const [column, row] = [(x / 36096 - 0.5) * chart.width, (y / 18048 - 0.5) * chart.height];
      return chart.getContext('2d')?.getImageData(column, row, 1, 1).data.join();
    }, anchorOf(city));
  // Four zeros are a transparent pixel: nothing is painted at the city until a nation takes it.
  expect(await colorIn('MainView')).toBe('0,0,0,0');
  transferCity(game.lord.realm, city.id, { nationId: 2 });
  await expect.poll(() => colorIn('MainView')).toBe('10,43,139,255');

  await game.tap('MainView/btn_minimap');
  transferCity(game.lord.realm, city.id, { nationId: 1 });
  await expect.poll(() => colorIn('MapMiniView')).toBe('139,10,10,255');
  await game.shot('MapMiniView');

  // The wheel acts on what lies under the pointer, so the pointer has to be over the map first.
  await game.anchor('MapMiniView/minimap').hover();
  await game.page.mouse.wheel(0, 500);
  await expect(game.anchor('MapMiniView/minimap')).toHaveCSS('translate', '0px -123px');
  await game.drag({ x: 0, y: 200 });
  // The drag ends on the map as a tap would, yet must not count as one: the window stays until the
  // real tap below.
  await expect(game.screen('MapMiniView')).toHaveCount(1);
  await game.tap('MapMiniView/minimap');
  await expect(game.screen('MapMiniView')).toHaveCount(0);
  // The drag has brought the top edge into view, so the middle of the screen is a little north of the world's.
  await expect.poll(() => distance(viewed(game), { x: 133, y: 133 })).toBeLessThan(2);
  await game.shot('MainMap-heartland');
});
