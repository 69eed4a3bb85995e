/*
 * Checks marches, their cards, the camera's glide, the fading masks and the town wall, mostly
 * through real objects built on the shared siege grid. Time is passed in as plain numbers, so no
 * test waits or needs a fake clock. Most march tests start from `attack`, whose defaults cross one
 * cell and arrive at 10,000.
 */
import { describe, expect, it } from 'vitest';
import { Scope } from '@/platform/Scope';
import { CityMapInfoBean, MapMarchBean } from '@/protocol';
import { Animation } from '@/rules/battle/ArrowUtils';
import { Relation } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { Hosts } from './Hosts';
import { sceneryOf } from './pictures';
import { SiegeBoard } from './SiegeBoard';
import { stackCards } from './stackCards';
import { Territory } from './Territory';

const { grid } = SiegeConst;
const TARGET = { x: 10, y: 9 };
/**
 * Each call makes a new bean, so `heroOf(attack())` can find its hero only by what the march
 * holds, not by object identity.
 */
const attack = (values: Partial<MapMarchBean> = {}) =>
  MapMarchBean.create({
    id: 1,
    marchType: 11,
    startX: 9,
    startY: 9,
    targetX: 10,
    targetY: 9,
    endTime: 10_000,
    ...values,
  });

describe('a march', () => {
  // A fresh instance for each test, as heroes and fires build up in it.
  const newHosts = () =>
    new Hosts(grid, () => [
      { x: 0, y: 9 },
      { x: 12, y: 9 },
    ]);

  it('starts as far along as its time says, and burns its target until it arrives', () => {
    const hosts = newHosts();
    // The second call reports false because the same march is already there.
    expect([hosts.show(attack(), 5000), hosts.show(attack(), 5000)]).toEqual([true, false]);
    // Half of the one-cell step, (128, -64), since 5000 is halfway to the arrival.
    expect(hosts.heroOf(attack())?.place.value).toEqual({ x: 64, y: -32 });
    // The end is exclusive: at exactly 10,000 the fire is out.
    expect([9999, 10_000].map((now) => hosts.isBurning(TARGET, now))).toEqual([true, false]);
  });

  it('keeps its fire when the map opens on a defender who is moving to the same cell', () => {
    const hosts = newHosts();
    // The order matters: the defender is shown last and must not put out the attacker's fire.
    for (const march of [attack(), attack({ id: 2, marchType: 9 })]) hosts.show(march, 5000);
    expect(hosts.isBurning(TARGET, 5000)).toBe(true);
  });

  it('returns from where it stands to the nearest exit in ten seconds, and the others stay', () => {
    const hosts = newHosts();
    // The third march has the id of the second, so it turns that one back instead of adding a
    // hero.
    for (const march of [attack({ id: 2 }), attack(), attack({ type: 4 })]) hosts.show(march, 5000);
    // From x = 9.5 the exit at 12 is 2.5 cells away and the one at 0 is 9.5.
    expect(hosts.heroOf(attack())?.way).toMatchObject({ from: { x: 64, y: -32 }, to: grid.pointOf({ x: 12, y: 9 }) });
    expect(hosts.isBurning(TARGET, 5000)).toBe(false);
    // Ten seconds after 5000. March 2 remains although its own arrival time has passed.
    hosts.update(15_000);
    expect(hosts.heroes.value.map(({ march }) => march.id)).toEqual([2]);
  });

  it('treads on the spot with its card unchanged and its fire lasting', () => {
    const hosts = newHosts();
    hosts.show(attack({ marchType: 6 }), 0);
    hosts.show(attack(), 0, true);
    // Far beyond the arrival at 10,000, where an ordinary attack would have stopped burning its
    // target.
    hosts.update(60_000);
    const hero = hosts.heroOf(attack());
    expect([hero?.place.value, hero?.actionAt(60_000), hero?.card.march.marchType]).toEqual([
      { x: 0, y: 0 },
      Animation.MOVE,
      6,
    ]);
    expect(hosts.isBurning(TARGET, 60_000)).toBe(true);
  });
});

describe('the cards', () => {
  const [foe, garrison] = [{ state: 2 }, { marchType: 6 }];

  it.each<[string, Partial<MapMarchBean>[], (number | undefined)[]]>([
    ['on neighbouring cells stay where they are', [{}, { startX: 10 }, { startY: 10 }], [0, 0, 0]],
    ['on one spot rise, with the own one lowest', [foe, {}], [94, 0]],
    ['of the garrisons of a cell are one, the own one', [{ ...garrison, ...foe }, garrison, {}], [undefined, 0, 94]],
    ['that find no room wait for it', [foe, foe, foe, foe, foe], [0, 94, 188, 282, undefined]],
    ['of the player never wait', [{}, {}, {}, {}, {}], [0, 94, 188, 282, 376]],
  ])('%s', (_, marches, lifts) => {
    // No march returns here, so the list of exits can be empty.
    const hosts = new Hosts(grid, () => []);
    // The id is the position in the row, and it also settles the order among equals.
    for (const [id, values] of marches.entries()) hosts.show(attack({ ...values, id }), 0);
    const piles = stackCards(hosts.heroes.value, SiegeConst.MAP_SCALE);
    // Lifts go in steps of 94, a card's height of 84 and a gap of 10. The limit is 3 * 94 = 282,
    // so a fifth foe at 376 gets undefined. In the garrison row undefined means something else:
    // that card lies beneath another, so no pile has it on top.
    expect(marches.map((_, id) => piles.find(({ heroes: [top] }) => top.march.id === id)?.lift)).toEqual(lifts);
  });
});

it("a glide ends with the march in the middle of the screen, whatever the map's scale", () => {
  const ground = { width: SiegeConst.MAP_DIBAN_WIDTH, height: SiegeConst.MAP_DIBAN_HEIGH };
  const board = new SiegeBoard(new Scope(), { grid, zoom: SiegeConst.MAP_SCALE, ground });
  // Taken before the glide, while the camera is still at rest.
  const middle = board.camera.toScreen(board.camera.position);
  const march = attack({ marchType: 6, startX: 12, startY: 6 });
  board.showMarch(march);
  board.glideTo(march);
  // It stands 768 units off on the map, and so 1075 on the screen.
  board.camera.advance(1070);
  // The two steps, 1070 and then 1080 in all, enclose the 1075 of the distance.
  expect(board.camera.moving).toBe(true);
  board.camera.advance(10);
  expect(board.camera.toScreen(grid.pointOf({ x: 12, y: 6 }))).toEqual(middle);
});

it('a mask fades out in its old colour and in with its new', () => {
  const territory = new Territory(grid);
  const held = (type: Relation) => new Map([['10_9', { ...TARGET, type }]]);
  territory.setAtOnce(held(Relation.ENEMY));
  territory.fadeTo(held(Relation.OWN), 0);
  // At 250 the fade is halfway down, at 750 halfway up with the new type, and by 1200 it has been
  // removed. There are no edges, as the neighbours are on the grid but have no entry.
  const seen = [250, 750, 1200].flatMap((now) => {
    territory.update(now);
    return territory.masks.value.map((mask) => `${mask.picture} ${territory.alphaOf(mask, now)}`);
  });
  expect(seen).toEqual(['mask/1 0.5', 'mask/3 0.5', 'mask/3 1']);
});

it('the wall is breached where the cell behind it has fallen', () => {
  const cells = [
    { x: 9, y: 9, type: 9, host: 1 },
    { x: 10, y: 11, type: 19, host: 2 },
  ].map((cell) => CityMapInfoBean.create(cell));
  const breaches = sceneryOf(grid, cells, 1).filter(({ picture }) => picture.startsWith('breach'));
  // The wall runs 2.5 cells from the city, so the cell at y = 11 lies behind the stretch at 11.5.
  // `toMatchObject` also checks the array's length, so a second breach would fail.
  expect(breaches).toMatchObject([{ picture: 'breach/x', at: grid.pointOf({ x: 10, y: 11.5 }) }]);
});
