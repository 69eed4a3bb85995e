/*
 * Turns the item beans of the rule tables into a lookup by id, and resolves the named groups that
 * actions accept. `init` fills the lookup and has to run before a group is asked for. Each group
 * getter hands its key to `group`, which reads the ids from the item properties, looks them up
 * through `getType` and keeps the resulting list for later calls. A group asked for too early
 * would be kept as an empty list until the next `init`.
 */
import type { ItemBean } from '@/protocol';
import { GameRuleManager } from '../tables/GameRuleManager';
import { ItemInfo } from './ItemInfo';
import type { ItemType } from './ItemType';

/**
 * Absent texts become empty strings, while the numbers pass through as they are.
 */
function itemType({ itemId = '', name = '', desc = '', icon = '', gold, sort, bagType }: ItemBean): ItemType {
  return { itemId, name, des: desc, icon, gold, sort, bagType };
}

/** The item catalogue, and the items that each action accepts. */
export class ItemTypeManager {
  static readonly instance = new ItemTypeManager();

  private types = new Map<string, ItemType>();
  private readonly groups = new Map<string, readonly ItemType[]>();

  readonly getSpeedupItems = () => this.group('加速道具');
  readonly getProduceItems = () => this.group('兵种招募道具');
  readonly getFiefRemoveItems = () => this.group('封地道具');
  readonly getGJFiefRemoveItems = () => this.group('高级迁封道具');
  readonly getIncludingItems = () => this.group('将领招募道具');
  readonly getMoreIncludingItems = () => this.group('高级将领招募道具');
  readonly getSkillItems = () => this.group('技能学习道具');
  readonly getClearItems = () => this.group('洗点道具');
  readonly getStrengthItems = () => this.group('加强道具');
  readonly getMarchSpeedupItems = () => this.group('行军加速道具');
  readonly getBuildItems = () => this.group('建造队列道具');
  readonly getDeleteItems = () => this.group('拆毁道具');
  readonly getTradeItems = () => this.group('通商道具');
  readonly getGrainFoodItems = () => this.group('屯田道具');
  readonly getMianZhanItems = () => this.group('免战道具');
  readonly getZhanGuItems = () => this.group('战鼓道具');
  readonly getZhenFaItems = () => this.group('阵法道具');
  readonly getBattleFieldCleanItems = () => this.group('战场打扫道具');
  readonly getBattleFieldMemoirItems = () => this.group('战场实录道具');
  readonly getSurrenderItems = () => this.group('招降道具');
  readonly getRevengeItems = () => this.group('复仇道具');
  readonly getWoodenOxItems = () => this.group('木牛流马道具');
  readonly getNationQuestItems = () => this.group('国家任务道具');
  readonly getCureFundItems = () => this.group('国家治疗基金道具');
  readonly getSubLoyatlyItems = () => this.group('降忠丹道具');
  readonly getAttackItems = () => this.group('国家强攻击道具');
  readonly getQianSanLingItems = () => this.group('遣散副将道具');
  readonly getShengJiItems = () => this.group('升级道具');

  init(): void {
    const types = GameRuleManager.instance.getItme().map(itemType);
    // If two beans share an id, the later one wins.
    this.types = new Map(types.map((type) => [type.itemId, type]));
    // The kept groups hold type objects from the previous table, so they must go whenever `types`
    // is replaced.
    this.groups.clear();
  }

  /** Rewards name resources and equipment in the same way, and there is no type for those. */
  getType(itemId: string | number | undefined): ItemType | undefined {
    // Keys are strings, so the number 12 finds the item "12".
    return this.types.get(String(itemId));
  }

  private group(key: string): readonly ItemType[] {
    // An id without a type yields an empty array, which `flatMap` drops; the rest keep the order
    // of the property.
    const types = this.groups.get(key) ?? ItemInfo.instance.getGroupIds(key).flatMap((id) => this.getType(id) ?? []);
    this.groups.set(key, types);
    return types;
  }
}
