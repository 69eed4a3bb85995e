/*
 * Gathers the data that each screen needs in order to open, keyed by screen name, for the tour
 * that opens them one after another. It first picks samples from the state the client already
 * holds, then sends a batch of requests and waits for every reply, and last fills one table from
 * both. Blank records and dummy callbacks stand in where neither source is used. The client's
 * state must be loaded before the call, because a missing sample ends it with an error.
 */
import { FormationHeroInfo } from '@/features/formations/FormationHeroInfo';
import { slotRef } from '@/features/formations/slots';
import { FavorLedger } from '@/features/recruitment/FavorLedger';
import { troopRules } from '@/features/troops/recruitTerms';
import { EquipManager } from '@/game/equipment/EquipManager';
import { FavorManager } from '@/game/favor/FavorManager';
import { Item } from '@/game/items/Item';
import { ItemShop } from '@/game/items/ItemShop';
import { ItemStorage } from '@/game/items/ItemStorage';
import { describeThing } from '@/game/items/things';
import { FieldMission } from '@/game/missions/FieldMission';
import { MoveCityMapPointMission } from '@/game/siege/MoveCityMapPointMission';
import { raidOffer } from '@/game/situation/HarryFiefManager';
import { SpeedupModel } from '@/game/speedups/SpeedupContext';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { type EventName, gameNet, type Payload, request } from '@/net';
import * as records from '@/protocol';
import { HeroConstants, ItmeType, NetConst, present } from '@/protocol';
import type { DataOf, DialogName, PanelConst } from '@/ui';
import type { Screens } from '@/ui/screens/names';

/**
 * Limits the table to screens that are also a key of PanelConst or a DialogName, so other members
 * of Screens need no entry.
 */
type Name = keyof Screens & (keyof typeof PanelConst | DialogName);

/** The compiler sees to it that no screen that needs data is left out. */
type Openings = { [Each in Name as undefined extends DataOf<Each> ? never : Each]: DataOf<Each> };

/**
 * Satisfies the dialogs that require a callback, without doing anything if one is called.
 */
const fun = () => {};
const txt = '桃园结义';

/**
 * Throws instead of passing undefined on, so a lord without buildings, say, stops the gathering
 * here and not later inside some screen.
 */
function first<T>(items: readonly (T | undefined)[] | undefined): T {
  const [item] = present(items);
  if (item === undefined) throw new Error('The lord lacks something that a screen needs');
  return item;
}

/**
 * Resolves with the next payload of the event, whichever request caused it, so two waits for the
 * same event must not overlap. There is no time limit: if the reply never comes, the promise stays
 * pending and the gathering with it.
 */
function replyTo<Event extends EventName>(event: Event, send: () => void): Promise<Payload<Event>> {
  return new Promise((resolve) => {
    // Subscribed before sending, so that even a reply delivered during the send is caught.
    gameNet.once(event, resolve);
    send();
  });
}

/** What each screen is opened with: the lord's own state and the server's replies, or else a blank record. */
export async function gatherOpenings(home: { x: number; y: number }): Promise<Openings> {
  // These are the client's live objects, not copies, so whatever a screen changes in them is
  // changed for the lord.
  const { heros: heroes, buildings } = FieldData.instance;
  const fiefId = FieldData.instance.lastId.value;
  const [hero, building] = [first(heroes), first(buildings)];
  // Some dialogs take the whole entry, others only its type or its item, so all three forms come
  // from this one sample.
  const entry = first(ItemStorage.instance.getItemList(0));
  const { itemId } = entry.type;
  const items = [entry.type];
  const tech = first(TechManager.instance.getTechs());
  // Shared by the three equipment screens. The hero and the equipment are picked independently, so
  // the piece need not be one that this hero wears.
  const piece = { hero, equip: first(EquipManager.instance.getAllEquips()), part: 0 };

  // Names and requests are matched by position, so a new request must go in at the same place in
  // both lists. Thirteen replies are named; the last two, for the heroes to hire and the shop's
  // items, are awaited without being kept. All requests are sent before any reply is awaited, so
  // the wait lasts about as long as the slowest reply, not the sum of them.
  const [arena, ranks, reports, favor, points, wheel, rooms, pvpRanks, deputies, legions, map, raids, events] =
    await Promise.all([
      replyTo(NetConst.Athletics_pageInfo_Reader, () => request.athletics_pageInfo()),
      replyTo(NetConst.Athletics_rankInfo_Reader, () => request.athletics_rankInfo()),
      replyTo(NetConst.Athletics_histroryReport_Reader, () => request.athletics_histroryReport()),
      replyTo(NetConst.Herofavor_getHeroFavorInfo_Reader, () => request.heroFavor_getHeroFavorInfo()),
      replyTo(NetConst.Hero_getMypInfoAll_Reader, () => request.hero_getMypInfoAll()),
      replyTo(NetConst.Roulette_getRouletteItems_Reader, () => request.roulette_getRouletteItems()),
      replyTo(NetConst.Pvp_getPvpRoomInfoList_Reader, () => request.pvpBattle_getPvpRoomInfoList(1, 10)),
      replyTo(NetConst.Pvp_getPvpRank_Reader, () => request.pvpBattle_getPvpRank(false)),
      replyTo(NetConst.Hero_getCommissionInfo_Reader, () => request.hero_getCommissionInfo(fiefId, hero.id)),
      replyTo(NetConst.Legion_getList_Reader, () => request.legion_getList(false, '', 1)),
      replyTo(NetConst.Map_getMapData_Reader, () => request.map_getMapData(fiefId, home.x, home.y)),
      replyTo(NetConst.Map_enemyNationsGetFiefs_Reader, () => request.map_enemyNationsGetFiefs()),
      replyTo(NetConst.Quest_activityList_Reader, () => request.quest_activityList()),
      replyTo(NetConst.Hero_getHireHeros_Reader, () => request.hero_getHireHeros()),
      replyTo(NetConst.Item_getShopItems_Reader, () => request.item_getShopItems()),
    ]);
  // Unlike the rooms below, these have no blank substitute: a reply without a city, legion, point
  // or rule ends the gathering.
  const [city, legion, point, rule] = [
    first(map.citys),
    first(legions.legions),
    first(points.list),
    first(deputies.rulelist),
  ];
  // There may be no open room, so a blank one takes its place. Both room screens are given this
  // same record.
  const room = present(rooms.rooms)[0] ?? records.PvpRoomBean.create();
  const player = records.PlayerInfoBean.create();
  // Given as it is to the member's info dialog, and spread with a callback added for the promotion
  // dialog.
  const member = { bean: player, currentPage: 1, titleBeans: [] };
  // The target is the lord's own home position, which spares a search for another place. Two views
  // share this mission.
  const mission = new FieldMission(txt, home.x, home.y, [], 1, undefined);
  // ItemBuyAndUseDialog takes this whole, while SpDialog gets a copy with a title and an item type
  // added.
  const offer = { icon: itemId, txt, fun };

  // Everything here is evaluated once, after all replies have arrived, so the reads of ItemShop
  // and FavorManager below see the state as it is by then. The tour keeps the table and passes the
  // same values at every opening. A screen that alters its data therefore alters it for later
  // rounds, and for the other screens that share the same hero or building.
  return {
    BuildView: { bean: records.BuildingBean.create({ position: 1 }) },
    BuildingView: building,
    BarracksListView: { building },
    RecruitView: { building, bean: { troopDataBean: first(troopRules([1])) } },
    HeroInfoNewView: { herobeans: heroes, idx: 0 },
    HeroAddPointView: hero,
    HeroUpgradeView: hero,
    HeroUpgradeSelectedView: { idx: 0, quality: 1, heroBean: hero, mingrowth: 0 },
    HeroWineView: hero,
    HeroEquipReplaceView: piece,
    HeroLegatusView: { bean: hero, rule, simpcomhero: undefined, num: 1 },
    HeroSkillView: hero,
    HeroCaptureView: { heroType: HeroConstants.HERO_STATUS_MY_CAPTIVE },
    HeroCapitulateView: { capturehero: hero, capitulateHero: hero, selectList: heroes },
    HeroGlamourReplaceView: { bean: hero, selectList: heroes, byhero: hero },
    HeroClassSelectView: { heroinfo: new FormationHeroInfo(hero.id, slotRef(0)) },
    HeroSelectListView: { mission },
    HeroTroopView: { bean: hero },
    FavorView: { res: favor },
    VisitHeroSeletecdView: { bean: city },
    CityInfoView: { bean: city },
    CityDonateView: { bean: city, donateList: [] },
    CityVisitView: { bean: city },
    EnemyFiefListView: raidOffer(raids),
    EnemyInfoResListView: { mission },
    BattleInfoView: { battleStation: records.BattleStationBean.create() },
    PractiseDefenceView: { gid: 1 },
    InternalDetailsView: { bean: point },
    InternalTroopView: { bean: point },
    SiegeAttackView: {
      mission: new MoveCityMapPointMission(home),
      march: records.MapMarchBean.create(),
      filed: records.CityMapInfoBean.create(),
      road: 1,
    },
    EquipStrengthenDetailView: piece,
    EquipAdvanceView: piece,
    QuestView: { gid: 0 },
    NationQuestView: records.RandomQuestBean.create(),
    LegionCityView: [],
    NationUnionView: { price: records.ChangeNationResponse.create(), nations: [] },
    NationCreateView: records.CreateNationResponse.create(),
    MailView: 0,
    RelationView: { index: 0 },
    PlayerSearchView: { friend: [] },
    PlayerInfoView: { playerInfo: player, isMyFriend: false, relation: 0 },
    RoleView: { gid: 0 },
    ActivityView: { bean: present(events.activities), gid: 0 },
    WheelMainView: { gold: wheel, page: 'gold' },
    ArenaMainView: arena,
    ArenaRecordListView: present(reports.historyReports),
    ArenaRankListView: present(ranks.rankPlayers),
    PVPRoomListView: rooms,
    PVPRankListView: pvpRanks,
    PVPRoomInfoView: room,
    PVPInputRoomPwdView: room,
    SpDialog: { ...offer, title: txt, itemType: ItmeType.item },
    TopDialog: txt,
    TreasureBoxDialog: { Award: [entry.item] },
    UseItemDialog: records.OpenChestResponse.create({ gold: 1 }),
    ItemDesDaialog: { ...describeThing(ItmeType.item, itemId), cell: { x: 900, y: 500, width: 120, height: 120 } },
    GetDialog: new Item(itemId, ItmeType.item),
    GoDialog: { name: txt, openType: 1, openValue: 1 },
    DeleteDialog: { building },
    BuildSuccessDialog: building,
    DissTroopDialog: { troopId: 1 },
    InjureTroopDialog: { troopId: 1, val: 10, time: 10, fix: fun },
    TechSure1Dialog: { tech },
    TechSure2Dialog: { tech },
    TechSuccessDialog: tech,
    OffLineDialog: { oldbean: records.OffLinkBean.create(), time: 3600 },
    CharacterDesDialog: first(heroes.flatMap(({ skills }) => present(skills))),
    GetHeroDialog: { hero },
    GetCaptiveDialog: { hero },
    HeroSelectedLegatusDailog: {
      herobean: hero,
      rulelist: present(deputies.rulelist),
      simplecommherolist: [],
      qiansannum: 1,
    },
    LegatusDesDialog: { simpcomhero: records.SimpleCommHeroBean.create(), rule, herobean: hero, skillsort: [] },
    RebirthDialog: { herobean: hero },
    UseExpBookDialog: hero,
    HeroMoneyDialog: { txt, fun1: fun },
    FavorHeroInfoDialog: { hero: first(FavorManager.instance.getAllHero()), ledger: new FavorLedger(favor) },
    BattleInfoDialog: { attackHeroes: [], defendHeroes: [] },
    GetItemDialog: { item: [entry.item], equip: [], fun },
    WinDialog: txt,
    ItemListDialog: { items },
    ItemListTimeDialog: {
      queue: { type: SpeedupModel.BUILDING, building },
      items: present([ItemStorage.instance.getItem('lugongshouce')?.type]),
      allFinishTime: 60,
      // Stays at 30 however long the dialog is open, against an allFinishTime of 60, so the queue
      // cannot run out while the screen is being watched or measured.
      getRestTime: () => 30,
      // Above zero, so finishing at once has a price to show.
      getGoldCost: () => 1,
      use: fun,
      finishWithGold: fun,
      cancel: fun,
    },
    ItemBuyAndUseDialog: offer,
    ItemShowDialog: { items: [entry.item] },
    ItemUseDialog: entry,
    ItemDropDialog: entry,
    ItemBuyDialog: first(first(ItemShop.instance.getItemList()).items).item,
    UseItemBuffDialog: { items },
    LegionMemberInfoDialog: member,
    LegionPromoteDialog: { ...member, fun },
    LegionPermissionDialog: legion,
    MilitaryChallengeDialog: { bean: records.TitleFightRankBean.create() },
    ChangeNameDialog: { isRandom: false, fun },
    ChangeNoticeDialog: { fun },
    UpLevelDialog: { oldlevel: 1, nowlevel: 2 },
    ArenaBonusDialog: arena,
  };
}
