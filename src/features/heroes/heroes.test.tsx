/*
 * Tests the heroes feature from its plain functions up to its screens, with messages emitted on
 * gameNet in place of a server and spies reading the requests. serve logs in with a fief of heroes
 * and tells which of them are in a formation; push then reports a change to one hero. Screens are
 * opened by name, tapped by their labels and judged by their text. Many cases are about pushes,
 * replies and taps that cross each other, so the order of their statements is what they test.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { FormationManager } from '@/game/formations/FormationManager';
import { HeroUpgradeDataManager } from '@/game/heroes/HeroUpgradeDataManager';
import { logIn, testFief } from '@/game/testing';
import { endWait, shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  CommHeroResponse,
  CommHeroRuleBean,
  CommonResponse,
  DeHeroBean,
  DeHeroListBean,
  DeHeroListResponse,
  EquipUpdate,
  GeneralConstants,
  HeroBean,
  HeroRebirthDataBean,
  HeroUpdate,
  type LoginInfoResponse,
  NetConst,
  PlayerEquipBean,
  PlayerItem,
  SimpleCommHeroBean,
  UpgradeRuleBean,
} from '@/protocol';
import { DialogConst, DialogCtrl, openDialog, openView, PanelConst } from '@/ui';
import { additionsOf } from './additions';
import { deputySlots } from './commission';
import { deputyCandidates, roster, sacrificesFor } from './heroLists';
import { NEW_ATTEMPT, sacrificeText, withSacrifice } from './honeAttempt';
import * as screens from './screens';
import { dismissalText, nameRefusal } from './wording';

const { UPDATE_CHANGE_TYPE, REMOVE_CHANGE_TYPE } = GeneralConstants;

/**
 * By default a hero of quality 3, arm 1 and level 10; the expected lists and labels below count on
 * these values.
 */
const hero = (id: number, values: Partial<HeroBean> = {}) =>
  HeroBean.create({ id, name: `武将${id}`, fiefId: 1, quality: 3, jobTroop: 1, level: 10, ...values });
const ids = (heroes: readonly HeroBean[]) => heroes.map(({ id }) => id);

function serve(heros: HeroBean[], placed: number[] = [], snapshot: Partial<LoginInfoResponse> = {}) {
  logIn({ fiefs: [testFief({ heros })], ...snapshot });
  const entries = placed.map((id, index) => DeHeroBean.create({ id, col: index + 1 }));
  const list = [DeHeroListBean.create({ col: 1, heros: entries })];
  // Formations are not part of the login snapshot here, so they follow as a message of their own.
  gameNet.emit(NetConst.Hero_getDeCommInfo_Reader, DeHeroListResponse.create({ list }));
}

function push(herBean: HeroBean, updateType: number = UPDATE_CHANGE_TYPE) {
  // act lets the screens render the news before the test reads or taps them.
  act(() => gameNet.emit(NetConst.HeroUpdate, HeroUpdate.create({ herBean, updateType })));
}

stageScreens(screens);
beforeAll(() => {
  FormationManager.instance.init();
  HeroUpgradeDataManager.instance.init();
});

describe('lists of heroes', () => {
  it('puts those in a formation first, by growth, and leaves out deputies, captives and stored heroes', () => {
    const listed = [50, 90, 70, 90].map((growth, index) => hero(index + 1, { growth }));
    // One reason each for staying off the roster; these heroes get the ids 10 to 14.
    const hidden = [{ parentsId: 1 }, { isGet: 1 }, { status: 5 }, { status: 10 }, { status: 13 }];
    serve([...listed, ...hidden.map((values, index) => hero(10 + index, values))], [1, 3]);
    // Heroes 3 and 1 are placed, with growth 70 and 50, and so precede 2 and 4 with 90. Those two
    // tie and keep their order, since the sort is stable.
    expect(ids(roster())).toEqual([3, 1, 2, 4]);
  });

  it('offers only spare heroes: of the very quality for a hone, of at least it and the same arm for a deputy', () => {
    const main = hero(1, { growth: 60 });
    // Each fails in one respect: 2 is of another arm, 3 is one short of the growth asked for, 4 is
    // of a higher quality.
    const spare = [hero(2, { growth: 60, jobTroop: 2 }), hero(3, { growth: 59 }), hero(4, { growth: 70, quality: 4 })];
    // These would do but for being in a formation, not idle, or somebody's deputy.
    const taken = [hero(5, { growth: 60 }), hero(6, { growth: 60, status: 3 }), hero(7, { growth: 60, parentsId: 9 })];
    serve([main, ...spare, ...taken], [5]);
    // The arm does not matter for a hone, so 2 remains, and a growth of exactly 60 is enough.
    expect(ids(sacrificesFor(main, 3, 60))).toEqual([2]);
    // Growth does not matter for a deputy, so 3 passes with 59, and the higher quality of 4 is
    // welcome.
    expect(ids(deputyCandidates(main, CommHeroRuleBean.create({ quality: 3 })))).toEqual([3, 4]);
  });
});

it('adds up the fractions of several deputies, and counts hones past the last rule', () => {
  // The only rule is for count 1 while the hero has 4 hones, yet each of them must bring its boost
  // of 3.
  serve([], [], { upgradeRuleBeans: [UpgradeRuleBean.create({ count: 1, boostAtt: 3 })] });
  const honed = hero(1, { segmentCount: 4 });
  const slots = deputySlots(honed, {
    rulelist: [1, 2, 3].map((col) => CommHeroRuleBean.create({ col, power: 5000, level: 5 * col })),
    simplecommherolist: [1, 2].map((col) => SimpleCommHeroBean.create({ col, name: '副', power: 151 })),
    qiansannum: 1,
  });
  // Hones give 4 × 3 = 12. Two deputies with 151 power bring 151 together, so 75.5 each; rounding
  // each one first would make it 150 or 152.
  expect(additionsOf(honed, slots)).toMatchObject({ power: 12 + 151, glamour: 12 });
  // The slots need levels 5, 10 and 15. A hero of level 10 has the first two open, and the third
  // names the level that it waits for.
  expect(slots.map(({ label }) => label)).toEqual(['副', '副', '15级解锁']);
});

it('lets a hero fill one place of a hone, and sends nothing while a place is empty', () => {
  // Hero 7 goes to place 0 and then to place 1, which empties place 0.
  const moved = withSacrifice(withSacrifice(NEW_ATTEMPT, 0, 7), 1, 7);
  expect(sacrificeText(moved, 2)).toBeUndefined();
  expect(sacrificeText(withSacrifice(moved, 0, 8), 2)).toBe('8,7,');
  // A hone that asks for no heroes has no empty place, so the text is empty rather than undefined
  // and the request can go out.
  expect(sacrificeText(NEW_ATTEMPT, 0)).toBe('');
});

it('words a dismissal with and without items', () => {
  // The item tables have no entry for 'new', so its id appears in the text.
  const items = [PlayerItem.create({ itemId: 'xisuidan', count: 2 }), PlayerItem.create({ itemId: 'new', count: 1 })];
  expect(dismissalText('赵云', items)).toBe('您已成功解雇将领赵云，获得洗髓丹+2、new+1。');
  // Without a list of items the sentence ends before its first comma.
  expect(dismissalText('赵云', undefined)).toBe('您已成功解雇将领赵云');
});

// The order of the checks shows in the third case: its eleven characters include a special sign,
// but the length is refused first. Exactly ten characters pass.
it.each([
  ['', '至少输入一个字'],
  ['赵云', '名字没有改变'],
  ['一二三四五六七八九十。', '请输入10个字以内的武将名称'],
  ['赵-云', '武将名含有特殊字符，请尽量不要输入：，、。~*等特殊符号。'],
  ['一二三四五六七八九十', undefined],
])('checks the new name "%s"', (name, refusal) => {
  expect(nameRefusal(name, '赵云')).toBe(refusal);
});

it('keeps placed points through news of the hero, and spends none a second time when the answer is late or lost', () => {
  const sent = vi.spyOn(request, 'hero_addPoints');
  const place = (...names: string[]) => names.forEach((name) => void tap(`增加${name}`));
  serve([hero(1, { remainPoint: 5 })]);
  act(() => void openView(PanelConst.HeroAddPointView, hero(1, { remainPoint: 5 })));
  place('武力', '政治');
  // Only the level is news here; 5 points less the 2 placed still leaves 3.
  push(hero(1, { remainPoint: 5, level: 11 }));
  expect(shown('HeroAddPointView')).toContain('剩余3潜力点');
  tap('确定');
  // No reply has come: the wait ends while it is still open whether the points were spent.
  endWait();
  // This point must not join the unanswered ones, so the second request repeats the first.
  place('智力');
  tap('确定');
  endWait();
  // The hero now has 3 points left on record, which settles the two that were sent. Taking them
  // off once more would show 1.
  push(hero(1, { remainPoint: 3 }));
  expect(shown('HeroAddPointView')).toContain('剩余3潜力点');
  place('统率');
  tap('确定');
  // After the fief and the hero come the points per attribute: the first is 武力, the second 统率 and
  // the last 政治.
  expect(sent.mock.calls).toEqual([
    [1, 1, 1, 0, 0, 0, 1],
    [1, 1, 1, 0, 0, 0, 1],
    [1, 1, 0, 1, 0, 0, 0],
  ]);
});

describe('the detail screen', () => {
  function openDetail(herobeans: HeroBean[], snapshot: Partial<LoginInfoResponse> = {}) {
    // Set before the screen opens, because opening it already sends the first of these requests.
    vi.spyOn(request, 'hero_getCommissionInfo');
    serve(herobeans, [], snapshot);
    act(() => void openView(PanelConst.HeroInfoNewView, { herobeans, idx: 0 }));
  }

  it('pages round in both directions, past heroes who have left, to current records', () => {
    openDetail([hero(1), hero(2), hero(3)]);
    push(hero(2), REMOVE_CHANGE_TYPE);
    // The screen was opened with the older record of hero 3, so the new name can only come from
    // this push.
    push(hero(3, { name: '新名' }));
    const pages = ['下一位', '下一位', '上一位'].map((arrow) => {
      tap(arrow);
      return document.querySelector('[data-anchor="txt_name"]')?.textContent;
    });
    // From 1 the next is 3, as 2 has left; the next after that wraps round to 1, and going back
    // wraps to 3.
    expect(pages).toEqual(['新名', '武将1', '新名']);
  });

  it('shows nobody the deputies of another hero, and offers no slot until it knows them', () => {
    openDetail([hero(1), hero(2)]);
    const tell = (name: string) => {
      const list = [SimpleCommHeroBean.create({ col: 1, name })];
      // The reply names no hero, so the screen can tell whose deputies these are only by the
      // requests it has sent.
      const reply = CommHeroResponse.create({ rulelist: [CommHeroRuleBean.create({ col: 1 })], list });
      act(() => gameNet.emit(NetConst.Hero_getCommissionInfo_Reader, reply));
    };
    tap('下一位');
    // The first reply belongs to the request for hero 1, though hero 2 is in view by now.
    tell('张辽');
    expect(shown('HeroInfoNewView')).not.toContain('张辽');
    tap('任命副将');
    expect(shown('HeroSelectedLegatusDailog')).toBeUndefined();
    // Hero 1 was asked about once and hero 2 twice by now, with a single reply in.
    expect(vi.mocked(request.hero_getCommissionInfo).mock.calls.map(([, heroId]) => heroId)).toEqual([1, 2, 2]);
    // This reply and the one in the first round of the loop answer the two requests still open for
    // hero 2.
    tell('徐晃');
    for (const name of ['徐晃', '张郃']) {
      tell(name);
      expect(shown('HeroSelectedLegatusDailog')).toContain(name);
      tap('任命副将');
    }
  });

  it('sends home the troops that he cannot lead without a piece, but none while he changes to a better one', () => {
    const setTroop = vi.spyOn(request, 'hero_setTroop');
    const change = (id: number, heroId: number, manageAdd: number) => {
      const playerEquip = PlayerEquipBean.create({ id, heroId, manageAdd });
      act(() =>
        gameNet.emit(NetConst.EquipUpdate, EquipUpdate.create({ playerEquip, updateType: UPDATE_CHANGE_TYPE })),
      );
    };
    const settle = () => vi.advanceTimersByTime(1000);
    // His 330 troops are more than he can lead with neither piece on.
    const main = hero(1, { troopId: 2, currTroop: 330 });
    openDetail([main], { equips: [1, 2].map((id) => PlayerEquipBean.create({ id })) });
    change(1, 1, 10);
    settle();
    // Between these two pushes he wears nothing. No time passes, so the gap must not count as a
    // loss of troops.
    change(1, 0, 10);
    change(2, 1, 20);
    settle();
    expect(setTroop).not.toHaveBeenCalled();
    // Now nothing replaces the piece, and once the time has passed the request goes out.
    change(2, 0, 20);
    settle();
    // After the hero has left, a further change of equipment must not send anything for him.
    push(main, REMOVE_CHANGE_TYPE);
    change(1, 0, 10);
    settle();
    // A single request for hero 1 of fief 1 and his troop 2, with 300 in place of 330.
    expect(setTroop.mock.calls).toEqual([[1, 1, 2, 300]]);
  });

  it('names the deputy slots before the server has told of them', () => {
    // No reply is emitted. deputySlots returns nothing for an empty rulelist, so the titles must
    // not depend on it.
    openDetail([hero(1)]);
    expect(document.querySelector('[data-anchor="txt_legatus"]')?.textContent).toBe('突前局左戍卫居右殿后');
  });

  it('shows an empty trait place as none, without a button', () => {
    openDetail([hero(1)]);
    // Read before the click, so that the text is that of the untouched screen.
    const opened = shown('HeroInfoNewView');
    fireEvent.click(screen.getByText('晴天'));
    expect(opened).toContain('晴天无');
    expect(shown('CharacterDesDialog')).toBeUndefined();
  });
});

it('names the highest rebirth where no rule leads further', () => {
  // This rule is for a rebirthCount of 3 and does not lead on from 1, so the hero's own count is
  // named as the highest.
  serve([hero(1)], [], { rebirthDatas: [HeroRebirthDataBean.create({ quality: 3, rebirthCount: 3 })] });
  act(() => void openDialog(DialogConst.RebirthDialog, { herobean: hero(1, { rebirthCount: 1 }) }));
  expect(shown('Toasts')).toContain('武将最多只能转生1次。');
  expect(shown('RebirthDialog')).toBeUndefined();
});

it.each(['before', 'after'])('leaves a way out when the push of the last hone comes %s its reply', (order) => {
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
  // The push and the reply may arrive in either order; both must end with one message and a screen
  // that can be closed.
  const steps = [
    () => push(hero(1, { segmentCount: 1 })),
    () => act(() => gameNet.emit(NetConst.Hero_upgradeSegment_Reader, CommonResponse.create())),
  ];
  // With a single rule for count 1, the first hone is also the last.
  serve([hero(1)], [], { upgradeRuleBeans: [UpgradeRuleBean.create({ count: 1 })] });
  act(() => void openView(PanelConst.HeroUpgradeView, hero(1)));
  tap('磨 砺');
  // Matches either wording of the confirm button, with or without a space inside.
  tap(/确\s*[定认]/);
  for (const step of order === 'before' ? steps : steps.toReversed()) step();
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['进阶成功']);
  expect(shown('HeroUpgradeView')).toContain('磨砺次数已达上限');
  tap('关闭');
  expect(shown('HeroUpgradeView')).toBeUndefined();
});

describe('the equipment screen', () => {
  const piece = (id: number, heroId = 0) => PlayerEquipBean.create({ id, heroId, equipId: 'equip1' });
  const open = (wearer: HeroBean) => act(() => openView(PanelConst.HeroEquipReplaceView, { hero: wearer, part: 1 }));
  const answer = (event: typeof NetConst.Equip_onHero_Reader | typeof NetConst.Equip_downHero_Reader, reply = {}) =>
    act(() => gameNet.emit(event, CommonResponse.create(reply)));

  it('puts on the chosen piece, though the push about the last one comes after the choice', () => {
    const put = vi.spyOn(request, 'equip_onHero');
    serve([hero(1, { level: 99 })], [], { equips: [piece(1), piece(2), piece(3)] });
    open(hero(1, { level: 99 }));
    // No row has been chosen yet, so this sends piece 1.
    tap('更 换');
    endWait();
    // Rows count from 0, so this chooses piece 3.
    fireEvent.click(screen.getAllByRole('row')[2] as Element);
    const push = EquipUpdate.create({ playerEquip: piece(1, 1), updateType: UPDATE_CHANGE_TYPE });
    // The late push says that piece 1 is now worn. It must not undo the choice made just before.
    act(() => gameNet.emit(NetConst.EquipUpdate, push));
    answer(NetConst.Equip_onHero_Reader);
    tap('更 换');
    expect(put.mock.calls.map(([, , id]) => id)).toEqual([1, 3]);
  });

  it("takes off what this hero wears, whatever becomes of the last one's, and tells of a refusal", () => {
    const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
    const takeOff = vi.spyOn(request, 'equip_downHero');
    serve([hero(1), hero(2)], [], { equips: [piece(1, 1), piece(2, 2)] });
    // Neither request is answered before its screen closes, so the second hero's screen opens with
    // the first reply still due.
    for (const id of [1, 2]) {
      open(hero(id));
      tap('卸 下');
      endWait();
      tap('关闭');
    }
    expect(takeOff.mock.calls).toEqual([
      [1, 1, 1],
      [1, 2, 2],
    ]);
    // The replies come in the order of the requests: success for hero 1 passes in silence, and the
    // refusal for hero 2 is shown although his screen has closed.
    answer(NetConst.Equip_downHero_Reader);
    answer(NetConst.Equip_downHero_Reader, { ok: 0, errorMsg: '武将出征中' });
    expect(toast.mock.calls.map(([text]) => text)).toEqual(['武将出征中']);
  });
});
