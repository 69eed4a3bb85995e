/*
 * Sends troops over the world map and checks both what the player sees and what the sandbox realm
 * records. Targets are picked from the realm's own data by distance and owner, then tapped on the
 * map by cell or city id. A march begins with a formation in the hero list; the clock is then
 * moved to its end instead of waiting. Marches of other lords are put straight into the realm, so
 * that there is a battle to join or a raid to repel.
 */
import { FieldConstant, HeroConstants } from '@/protocol';
import { MINUTE_MS } from '@/rules/time';
import { cellIndex } from '@/rules/world/MapConst';
import { addItem, locationOf, mailsOf, profileOf, rosterOf } from '../sandbox/model';
import { cityTarget, startMarch } from '../sandbox/model/marches/marches';
import { homeGuard } from '../sandbox/model/marches/marchRecords';
import { ATTACKING, DEFENDING, marchesBy } from '../sandbox/model/marches/marchState';
import { raid } from '../sandbox/model/marches/raids';
import { fieldAt, fieldsAround } from '../sandbox/model/world/fields';
import { neighboursOf } from '../sandbox/model/world/neighbours';
import { byDistance, type City, capitalIdOf, citiesOf, cityById, isHostileCity } from '../sandbox/model/world/world';
import { expect, test } from './harness';
import type { Game } from './harness/Game';

/**
 * Stops the test where a search came up empty and narrows the type for the caller. Only
 * `undefined` is rejected; null, 0 and an empty string pass through.
 */
function found<Thing>(thing: Thing | undefined): Thing {
  if (thing === undefined) throw new Error('The realm lacks what the journey needs');
  return thing;
}

const queue = (game: Game) => game.anchor('MainView/list');
/**
 * An empty list means that none of the lord's heroes is marching any more, which is how the recall
 * test knows they are back.
 */
const busyHeroes = (game: Game) =>
  rosterOf(game.lord).filter(({ status }) => status === HeroConstants.HERO_STATUS_MARCH);

async function sendFormation(game: Game, formation: number) {
  await game.tap(`HeroSelectListView/btn_formation${formation}`);
  await game.tap('HeroSelectListView/btn_attack');
  // The list closing is the sign that the march was taken on. `awaitArrival` reads the newest
  // march from the realm, so going on earlier could make it pick an older one or none.
  await expect(game.screen('HeroSelectListView')).toHaveCount(0);
}

/** Moves the clock on to the end of the way of the player's newest march. */
const awaitArrival = (game: Game) => game.advance(found(marchesBy(game.lord).at(-1)).endTime - game.lord.realm.now);

/**
 * Needs the world map to be open, so callers tap `btn_OpenDiTu` first. The search moves the map to
 * the city, which has to be in view before it can be tapped, hence the longer timeout.
 */
async function openCity(game: Game, { id, name }: City) {
  await game.tap('MainView/btn_findbtn');
  await game.fill('FindDialog/t3', name);
  await game.tap('FindDialog/btn_searchCity');
  await expect(game.anchor('MainMap/city', id)).toBeInViewport({ timeout: 15_000 });
  await game.advance(10_000);
  await game.tap('MainMap/city', id);
  await expect(game.screen('CityInfoView')).toContainText(name);
}

test('a march takes a field and comes home; another is recalled', async ({ game }) => {
  await game.enter();
  const { lord } = game;
  const home = locationOf(lord);
  const easy = fieldsAround(lord.realm, home, 8).filter(({ kind }) => kind.level <= 12);
  // Sorted from near to far, so these are the two closest fields of level 12 or below. Either may
  // be undefined if the surroundings are poor; `found` reports that on use.
  const [near, far] = byDistance(home, easy);
  const attack = async (cell: typeof near) => {
    await game.tap('MainMap/field', cellIndex(found(cell)));
    await game.tap('EnemyInfoResListView/btn_attack');
    await sendFormation(game, 1);
  };
  await game.tap('MainView/btn_OpenDiTu');
  await attack(near);
  await expect(queue(game).filter({ hasText: '出征中' })).toContainText(found(near).kind.name);
  await game.advance(8000);
  await game.shot('MainMap-marching');

  await awaitArrival(game);
  await expect(game.screen('MainView')).toContainText('回城中');
  // The count on the field goes to 1 with the victory; on the far field, whose march is recalled,
  // it is expected to stay 0.
  expect(fieldAt(lord.realm, found(near))?.num).toBe(1);
  expect(mailsOf(lord)[0]).toMatchObject({ title: expect.stringContaining('胜利'), report: expect.any(String) });
  // The same helper serves the way home, because it reads the newest march and its end time afresh
  // on each call.
  await awaitArrival(game);
  await expect(game.screen('MainView')).not.toContainText('回城中');

  await attack(far);
  await game.advance(8000);
  const recall = async () => {
    // The label may carry white space between its two characters, and the anchors keep longer
    // labels out.
    await game.tap(game.screen('MainView').getByRole('button', { name: /^召\s*回$/ }));
    await game.confirm();
  };
  // A refused recall has to leave the march under way, otherwise the second recall would find
  // nothing to call back.
  game.sandbox.refuseNext('hero_callBackMarch', '军令未能送达');
  await recall();
  await game.toast('军令未能送达');
  await recall();
  await expect(game.screen('MainView')).toContainText('回城中');
  // The march had been out for only some seconds of game time, so a minute is counted on to bring
  // it home.
  await game.advance(MINUTE_MS);
  expect([busyHeroes(game), fieldAt(lord.realm, found(far))?.num]).toEqual([[], 0]);
});

test('a lord joins the attack of his legion on a tent', async ({ game }) => {
  await game.enter();
  const { lord } = game;
  const home = locationOf(lord);
  const tents = fieldsAround(lord.realm, home, 12).filter(({ kind }) => kind.type === FieldConstant.TENT1);
  const tent = found(byDistance(home, tents)[0]);
  const ally = found(neighboursOf(lord).find((other) => profileOf(other).legionId === profileOf(lord).legionId));
  const target = { kind: 'field', id: 0, x: tent.x, y: tent.y } as const;
  // Ten minutes on the road keep the ally's attack pending while the lord opens the tent and
  // joins.
  startMarch(ally, { heroes: homeGuard(ally), target, errand: ATTACKING, seconds: 600 });

  await game.tap('MainView/btn_OpenDiTu');
  await game.tap('MainMap/field', cellIndex(tent));
  await expect(game.anchor('EnemyInfoResListView/btn_attack')).toHaveText('加入战局');
  await game.shot('EnemyInfoResListView-tent');
  // With a battle pending, this button leads to the two sides of it and not straight to the hero
  // list, as it did for a free field.
  await game.tap('EnemyInfoResListView/btn_attack');
  await expect(game.screen('BattleInfoView')).toContainText(`【掠夺】${ally.name}`);
  // The attackers are of the lord's own legion, so the side of the defenders is closed to him. In
  // the raid test further down it is the other way round.
  await expect(game.anchor('BattleInfoView/btn_join_defend')).toBeDisabled();
  await expect(game.anchor('BattleInfoView/defend')).toContainText('武将：2');
  await game.shot('BattleInfoView-tent');
  await game.tap('BattleInfoView/btn_join_attack');
  await sendFormation(game, 1);
  await expect(game.screen('BattleInfoView')).toHaveCount(0);
  await game.tap('EnemyInfoResListView/btn_close');

  await awaitArrival(game);
  await expect(game.screen('MainView')).toContainText('回城中');
  expect(mailsOf(lord)[0]?.title).toBe(`掠夺${tent.kind.name}胜利`);
});

test('a lord finds his capital, donates, visits and garrisons it', async ({ game }) => {
  await game.enter();
  const { lord } = game;
  const { nationId } = profileOf(lord);
  const capital = found(cityById(lord.realm, capitalIdOf(nationId)));
  for (const ally of neighboursOf(lord)
    .filter((other) => profileOf(other).nationId === nationId)
    .slice(0, 4)) {
    // Marches of one second stand in the city long before its garrison is listed at the end of the
    // test.
    startMarch(ally, { heroes: homeGuard(ally), target: cityTarget(capital), errand: DEFENDING, seconds: 1 });
  }
  await game.tap('MainView/btn_OpenDiTu');
  await openCity(game, capital);
  // In a city of his own nation the attack button is missing altogether, not merely disabled.
  await expect(game.anchor('CityInfoView/btn_attack')).toHaveCount(0);
  await game.tap('CityInfoView/btn_battle');
  await game.toast('战场没有部队，无法进入');

  await game.tap('CityInfoView/btn_donate');
  await game.advance(5000);
  await game.shot('CityDonateView');
  await game.tap('CityDonateView/btn_Donate');
  await game.confirm('本次捐献将消耗铜币5000');
  await game.toast('捐献成功');
  await game.tap('CityDonateView/btn_close');
  // The donation adds 800 to the wall, and the slash pins the end of the number: a wall of 1000
  // would have to read 1800/. `capital` is relied on to keep the value from before the donation.
  await expect(game.screen('CityInfoView')).toContainText(`${capital.wall + 800}/`);

  await game.tap('CityInfoView/btn_Visit');
  await game.advance(5000);
  await game.shot('CityVisitView');
  await game.tap('CityVisitView/btn_visit');
  await game.tap('VisitHeroSeletecdView/list', 6);
  await game.shot('VisitHeroSeletecdView');
  await game.tap('VisitHeroSeletecdView/btn_visit');
  await game.toast('武将已启程寻访，请留意相关军情信息。');
  await expect(game.screen('CityVisitView')).toHaveCount(0);
  // Asks for a second visit while the first hero is still out, which has to be refused.
  await game.tap('CityInfoView/btn_Visit');
  await game.tap('CityVisitView/btn_visit');
  await game.toast('当前城市正在寻访中......');
  await game.tap('CityVisitView/btn_close');

  await game.tap('CityInfoView/btn_defend');
  await sendFormation(game, 1);
  await game.tap('CityInfoView/btn_close');
  // Long enough for both errands: the visiting hero returns and reports by mail, and the garrison
  // reaches the city.
  await game.advance(15 * MINUTE_MS);
  expect(mailsOf(lord).map(({ title }) => title)).toContain(`寻访${capital.name}归来`);
  await expect(game.anchor('MainView/right_list').first()).toContainText(capital.name);
  await game.tap('MainMap/city', capital.id);
  await expect(game.anchor('CityInfoView/list', 0)).toContainText('驻');
  await game.tap('CityInfoView/togglechoose', 1);
  // Rows count from 0, so at least five entries are needed. The four marches of the allies and the
  // lord's own garrison make that number.
  await expect(game.anchor('CityInfoView/list', 4)).toBeVisible();
  await game.shot('CityInfoView');
});

test('a lord moves his fief, goes home from its city and attacks a hostile one', async ({ game }) => {
  // The item is what pays for the move of the fief below, so it has to be in the bag before the
  // journey begins.
  await game.enter({ seed: (lord) => addItem(lord, 'gaojiqianfengling') });
  const { lord } = game;
  const cities = byDistance(locationOf(lord), citiesOf(lord.realm));
  // The city the lord already lives in is left out, as there would be no move to make.
  const friendly = found(cities.find((city) => !isHostileCity(lord, city) && city.id !== locationOf(lord).cityId));
  // Cities with nation id 0 can count as hostile too, so they are filtered out to get one that a
  // nation holds.
  const hostile = found(cities.find((city) => isHostileCity(lord, city) && city.nationId !== 0));
  await game.tap('MainView/btn_OpenDiTu');
  await openCity(game, friendly);
  await game.tap('CityInfoView/btn_movefief');
  await game.tap(
    game
      .screen('ItemListDialog')
      .getByRole('button', { name: /使\s*用/ })
      .first(),
  );
  await game.toast('使用高级迁封令迁移城池成功');
  await game.tap('MainMap/city', friendly.id);
  await expect(game.screen('CityInfoView')).toContainText(`所在点封地：${friendly.name}`);
  // Now that the fief lies in this city, the same button takes the lord home. The map therefore
  // has to be opened anew for the hostile city.
  await game.tap('CityInfoView/btn_movefief');

  await game.tap('MainView/btn_OpenDiTu');
  await openCity(game, hostile);
  await expect(game.anchor('CityInfoView/btn_movefief')).toBeDisabled();
  await game.shot('CityInfoView-hostile');
  await game.tap('CityInfoView/btn_attack');
  await sendFormation(game, 1);
  await expect(queue(game).filter({ hasText: '出征中' })).toContainText(hostile.name);
});

test('an alarm names the raider as he typed it, and the lord joins the defence and takes revenge', async ({ game }) => {
  await game.enter();
  const { lord } = game;
  const raider = found(neighboursOf(lord).find((other) => profileOf(other).level < 20));
  // Set before the raid starts, so that the alarm and the battle views show it. The tags must come
  // out as plain text; rendered as markup they would vanish from the text, and the checks on the
  // name would fail.
  raider.name = '<b>甲</b>';
  raid(raider, lord);
  const alarm = game.page.getByRole('alert', { name: '敌军来袭' });
  const openStation = () => game.tap(game.screen('MainView').getByRole('button', { name: /^防\s*守$/ }));
  await expect(alarm).toHaveCount(1);
  await game.shot('AlarmDialog');

  await openStation();
  await expect(game.screen('BattleInfoView')).toContainText('【警告】<b>甲</b>（');
  await expect(game.anchor('BattleInfoView/btn_join_attack')).toBeDisabled();
  await game.shot('BattleInfoView');
  await game.tap('BattleInfoView/btn_join_defend');
  await sendFormation(game, 1);

  await openStation();
  await game.tap('BattleInfoView/btn_look');
  await expect(game.anchor('BattleInfoDialog/attack', 0)).toContainText('<b>甲</b>');
  await expect(game.anchor('BattleInfoDialog/defend', 1)).toContainText('武将：5');
  await game.advance(5000);
  await game.shot('BattleInfoDialog');

  await awaitArrival(game);
  // Nobody closes these windows: once the battle is decided, both views and the alarm have to go
  // by themselves.
  await expect(game.screen('BattleInfoDialog')).toHaveCount(0);
  await expect(game.screen('BattleInfoView')).toHaveCount(0);
  await expect(alarm).toHaveCount(0);
  expect(mailsOf(lord)[0]).toMatchObject({ title: '防守胜利', enemyFief: { fiefId: raider.id } });

  // Gives the defending formation time to get free, since it is sent out again for the revenge.
  // The last check allows for just one march, so the old one must be over by then.
  await game.advance(MINUTE_MS);
  await game.tap('MainView/btn_mail');
  await game.tap(game.screen('MailView').getByRole('row', { name: /防守/ }).first());
  await game.tap('MailView/btn_revenge');
  await sendFormation(game, 1);
  await expect(game.screen('MailView')).toHaveCount(0);
  await expect(game.anchor('MainView/btn_CloseDiTu')).toBeVisible();
  // The revenge starts from the mail alone, so this shows that the mail leads to the right fief.
  // Fiefs go by the id of their lord here.
  expect(marchesBy(lord)).toMatchObject([{ target: { kind: 'fief', id: raider.id } }]);
});

test('a raid on an enemy fief leads to the world map, and to a reprisal', async ({ game }) => {
  await game.enter();
  await game.tap('MainView/btn_chuzheng');
  await game.tap(game.screen('BattleTargetView').getByText('掠夺封地'));
  // Each refresh uses up one of five, which leaves 4/5.
  await game.tap('EnemyFiefListView/btn_refresh');
  await expect(game.anchor('EnemyFiefListView/times')).toHaveText('剩余次数：4/5');
  await game.shot('EnemyFiefListView');
  await game.tap('EnemyFiefListView/list', 0);
  await sendFormation(game, 1);
  await expect(game.screen('EnemyFiefListView')).toHaveCount(0);
  await expect(game.anchor('MainView/btn_CloseDiTu')).toBeVisible();

  await awaitArrival(game);
  // The sandbox answers the raid with one of its own. The time has to be long enough for the alarm
  // to be raised, yet short enough for that march to be still on its way, because the alarm goes
  // when the battle is over.
  await game.advance(3 * MINUTE_MS);
  await expect(game.page.getByRole('alert', { name: '敌军来袭' })).toHaveCount(1);
});
