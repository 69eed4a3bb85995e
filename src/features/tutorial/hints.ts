/*
 * Tables that tell, for a screen and a moment on it, which control a go-to should point at next.
 * followHints looks in FIRST_HINTS before HINTS, calls the rule with the reported data and shows
 * the hint it returns; undefined ends the go-to. Many rules pick their row or control by gid, the
 * running go-to's parameter, and a hint's leadsTo decides what follows a tap on it.
 */
import { GuideManager } from '@/game/guide/GuideManager';
import type { HomePlace } from '@/game/home/homeMap';
import { ItemStorage } from '@/game/items/ItemStorage';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import type { TroopDataBean } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';
import type { AnchorPath } from '@/ui';
import { type Hint, HintStep, type HintTable } from './Hint';

/** The parameter of the running go-to. */
const gid = () => GuideManager.instance.gid;

/**
 * Stands where the go-to has nothing left to point at: a rule that returns undefined closes it.
 */
const END = () => undefined;
/**
 * Without leadsTo, a tap on the control ends the go-to.
 */
const last = (anchor: AnchorPath, row?: number): Hint => ({ anchor, row });
/**
 * After the tap the go-to stays alive with no arrow, until another screen reports a moment that
 * has a rule.
 */
const onward = (anchor: AnchorPath, row?: number): Hint => ({ anchor, row, leadsTo: 'screen' });
const fromAbove = (hint: Hint): Hint => ({ ...hint, step: HintStep.controlFromAbove });
const onMap = (hint: Hint): Hint => ({ ...hint, step: HintStep.place });
/**
 * Takes the -1 of findIndex or indexOf, or a missing row, as not listed, and so ends the go-to.
 */
const ifListed = (hint: Hint) => ((hint.row ?? -1) >= 0 ? hint : undefined);

/** In a list that opens on its first row: a later row is picked before the button is pressed. */
const rowThen = (list: AnchorPath, row: number, button: Hint): Hint =>
  row > 0 ? { anchor: list, row, leadsTo: button } : button;

/**
 * Gives -1 if none is held. ifListed drops such a hint, while rowThen treats -1 like row 0 and
 * goes straight to the button.
 */
const firstHeld = (items: readonly ItemType[]) => items.findIndex(({ itemId }) => ItemStorage.instance.getItem(itemId));

function troop(troops: readonly TroopDataBean[]) {
  const row = troops.findIndex(({ id }) => id === gid());
  return ifListed(onward('BarracksListView/list', row));
}

/**
 * A study under way comes first: the speed-up button is shown whatever row was reported.
 */
function research(row: number | undefined) {
  if (TechManager.instance.getStudyingTech(FieldData.instance.lastId.value)) return onward('TechListView/btn_speed');
  return ifListed(onward('TechListView/list', row));
}

/**
 * For a type at index 2 the arrow goes to row 2 and, once that is tapped, to the use button; at
 * index 0 it starts at the button. An unlisted type ends the go-to.
 */
function buff(types: readonly number[]) {
  const row = types.indexOf(gid() ?? 0);
  return row >= 0 ? rowThen('RoleView/list', row, fromAbove(onward('RoleView/btn_use'))) : undefined;
}

/**
 * Keyed by gid. Any other value finds no entry, which ends the go-to when the hero's screen opens.
 */
const HERO_CONTROLS: Readonly<Record<number, Hint>> = {
  1: fromAbove(onward('HeroInfoNewView/btn_use_exp_book')),
  2: fromAbove(last('HeroInfoNewView/btn_addpoint')),
  3: fromAbove(onward('HeroInfoNewView/btn_heroWine')),
  4: fromAbove(last('HeroInfoNewView/btn_legatus')),
};

/** By the smithy's tab. */
const SMITHY_CONTROLS: Readonly<Record<number, Hint>> = {
  0: last('EquipHandleView/btn_compose'),
  1: last('EquipHandleView/btn_strength'),
  2: last('EquipHandleView/btn_decompose'),
  3: last('EquipHandleView/btn_advance'),
};

/** The moments that show a hint also when none is running. */
export const FIRST_HINTS: HintTable = {
  QuestGPSManager: { arrived: ({ anchor, row }: HomePlace) => onMap(onward(anchor, row)) },
  TechListView: { target: research },
};

/** Where a running go-to points next. */
export const HINTS: HintTable = {
  ConfirmDialog: { open: () => last('ConfirmDialog/btn_sure') },
  SpDialog: { open: () => last('SpDialog/btn_sure') },

  FiledMap: { noWounded: END },
  BuildView: { rows: (types: number[]) => ifListed(last('BuildView/list', types.indexOf(gid() ?? 0))) },
  BuildingView: { open: () => onward('BuildingView/btn_up'), close: END },
  BarracksListView: { rows: troop },
  RecruitView: { open: () => last('RecruitView/btn_recruit') },
  GodView: { open: END },
  TechSure1Dialog: { open: () => onward('TechSure1Dialog/btn_study'), refused: END },
  ItemListTimeDialog: {
    // With none of the items held, the arrow falls back to the gold button instead of ending.
    rows: (items: ItemType[]) =>
      ifListed(last('ItemListTimeDialog/list', firstHeld(items))) ?? onward('ItemListTimeDialog/btn_gold'),
  },

  HeroClassifyView: { open: () => onward('HeroClassifyView/list', 0) },
  HeroInfoNewView: { open: () => HERO_CONTROLS[gid() ?? 0], topRank: END },
  UseExpBookDialog: {
    // If the second book is the first one held, row 1 is pointed at before the use button.
    rows: (books: ItemType[]) => rowThen('UseExpBookDialog/list', firstHeld(books), last('UseExpBookDialog/btn_use')),
  },
  HeroWineView: { open: () => last('HeroWineView/btn_wine') },
  HeroLegatusView: { open: () => last('HeroLegatusView/btn_appoint') },
  HeroSelectedLegatusDailog: { noCandidate: END },
  HeroIncludingView: { open: () => onward('HeroIncludingView/btn_include'), refused: END },
  HeroCaptureView: { open: () => onward('HeroCaptureView/btn_induce'), refused: END },
  HeroCapitulateView: { open: () => onward('HeroCapitulateView/btn_induce') },
  HeroMoneyDialog: { open: () => last('HeroMoneyDialog/btn_use_copper') },

  EquipHandleView: { page: (tab: number) => SMITHY_CONTROLS[tab] },
  RoleView: { rows: buff },
  UseItemBuffDialog: {
    // Here the open moment itself brings the items, so the row can be chosen at once.
    open: ({ items }: { items: ItemType[] }) =>
      rowThen('UseItemBuffDialog/list', firstHeld(items), onward('UseItemBuffDialog/btn_use')),
  },

  MainMap: { pointed: () => onMap(onward('MainMap/target')) },
  PractiseDefenceView: { pointed: (slot: number) => onward(`PractiseDefenceView/flag${slot}`) },
  EnemyInfoResListView: { open: () => onward('EnemyInfoResListView/btn_attack'), refused: END },
  BattleInfoView: { open: () => onward('BattleInfoView/btn_join_attack') },
  HeroSelectListView: { open: () => last('HeroSelectListView/btn_attack') },
};
