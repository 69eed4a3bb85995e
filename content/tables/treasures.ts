/*
 * Defines the usable items: buffs, tokens, grants to heroes or the cure fund, and speed-ups. Small
 * factories build each draft so that its description and its effect come from the same numbers and
 * cannot drift apart. Some factories work in two steps, first fixing what the item does and then
 * taking the id, name, grade and size of each variant. The finished lists wrap a draft in `sold`
 * where it has a price.
 */
import { BuffConstants as Buff } from '@/protocol/constants';
import { DAY, durationText, HOUR, type ItemDraft, MINUTE, sold } from './itemKinds';

/**
 * A token's effect holds no data, so what it does is told here by the description alone.
 */
function token(id: string, name: string, grade: number, desc: string): ItemDraft {
  return { id, name, grade, desc, effect: { kind: 'token' } };
}

/**
 * The first call fixes the buff type and its wording, the second makes one item. moreCopper with
 * 25 and DAY reads "使用后，封地铜钱产量提升25%，效果持续1天。". A percentage of 0 leaves the figure out of the text
 * but still goes into the effect, which suits buffs that are simply on or off.
 */
const buff =
  (typeId: number, does: string) =>
  (id: string, name: string, grade: number, percent: number, seconds: number): ItemDraft => ({
    id,
    name,
    grade,
    desc: `使用后，${does}${percent > 0 ? `${percent}%` : ''}，效果持续${durationText(seconds)}。`,
    effect: { kind: 'buff', typeId, percent, seconds },
  });

/**
 * Covers the effects that consist of a kind and an amount. `describe` gets the same amount that
 * goes into the effect, and its text must not end in a full stop because one is added.
 */
const granting =
  (kind: 'heroExp' | 'stamina' | 'cureFund', describe: (amount: number) => string) =>
  (id: string, name: string, grade: number, amount: number): ItemDraft => ({
    id,
    name,
    grade,
    desc: `使用后，${describe(amount)}。`,
    effect: { kind, amount },
  });

/**
 * `job` is the wording for the player and `queue` the value stored in the effect, so the two have
 * to be kept in step by hand.
 */
const speedUp =
  (queue: 'build' | 'recruit' | 'march', job: string) =>
  (id: string, name: string, grade: number, seconds: number): ItemDraft => ({
    id,
    name,
    grade,
    desc: `使用后，${job}的时间缩短${durationText(seconds)}。`,
    effect: { kind: 'speedUp', queue, seconds },
  });

/**
 * The 3 is part of the wording and not of the effect, which carries just type, percentage and
 * duration.
 */
const moreQueues = buff(Buff.FIEF_INCREASE_CONSTRUCT_LIMIT, '增加3个建筑队列');
const moreCopper = buff(Buff.FIEF_INCREASE_COPPER_PRODUCE, '封地铜钱产量提升');
const moreFood = buff(Buff.FIEF_INCREASE_FOOD_PRODUCE, '封地粮食产量提升');
/**
 * Used with a percentage of 0, like moreQueues, since a truce has no degree.
 */
const truce = buff(Buff.PLAYER_FIEF_NO_WAR, '封地与其他主公相互免战');
const moreAttack = buff(Buff.PLAYER_INCREASE_ATTACK, '部队攻击提升');
const moreDefence = buff(Buff.PLAYER_INCREASE_DEFEND, '部队防御提升');
const moreSpoils = buff(Buff.PLAYER_INCREASE_BATTLE_GAIN, '战斗获取的资源提升');
const moreExp = buff(Buff.PLAYER_INCREASE_BATTLE_EXP, '武将战斗所得经验提升');
const moreCaptives = buff(Buff.PLAYER_CAPTIVE_RATE, '俘虏武将的几率提升');
const moreRuin = buff(Buff.PLAYER_DESTROY_FIEF_BUILDING, '破坏敌方封地建筑，所得资源提升');
const morePlunder = buff(Buff.PLAYER_ROB_FIEF_RESORUCE, '掠夺封地所得资源提升');
const expBook = granting('heroExp', (amount) => `武将获得${amount}点经验`);
const tonic = granting('stamina', (amount) => `武将恢复${amount}点体力`);
/**
 * Feeds a national fund, unlike the two above, which act on a hero.
 */
const cureFund = granting('cureFund', (amount) => `国家治疗基金增加${amount}`);

/**
 * Ids must be unique across all items, and other tables refer to them: the mall hands out
 * chujijingyanshu, for example. Larger variants of a buff share its type and differ in percentage
 * or duration, such as 25% for one day or for seven.
 */
export const TREASURES: readonly ItemDraft[] = [
  sold(200, 'speed', moreQueues('yaoyiling', '征役令', 4, 0, DAY)),
  sold(50, 'speed', token('huoyaotong', '火药桶', 2, '使用后，可以将封地里的建筑拆毁，成为空地。')),
  sold(30, 'produce', moreCopper('caishenfu', '财神符', 2, 25, DAY)),
  sold(180, 'produce', moreCopper('dacaishenfu', '大财神符', 4, 25, 7 * DAY)),
  sold(30, 'produce', moreFood('shennongfu', '神农符', 2, 25, DAY)),
  sold(180, 'produce', moreFood('dashennongfu', '大神农符', 4, 25, 7 * DAY)),
  sold(100, 'treasure', truce('mianzhanpai', '免战牌', 3, 0, 8 * HOUR)),
  sold(40, 'treasure', moreAttack('zhangu', '战鼓', 2, 10, DAY)),
  sold(120, 'treasure', moreAttack('gaojizhangu', '高级战鼓', 4, 20, DAY)),
  sold(40, 'treasure', moreDefence('bazhentu', '八阵图', 2, 10, DAY)),
  sold(120, 'treasure', moreDefence('gaojibazhentu', '高级八阵图', 4, 20, DAY)),
  sold(30, 'treasure', moreSpoils('fushenfu', '福神符', 2, 25, DAY)),
  sold(180, 'treasure', moreSpoils('dafushenfu', '大福神符', 4, 25, 7 * DAY)),
  sold(30, 'treasure', moreExp('lianbingfu', '练兵符', 2, 25, DAY)),
  sold(180, 'treasure', moreExp('dalianbingfu', '大练兵符', 4, 25, 7 * DAY)),
  sold(80, 'treasure', moreCaptives('taofazhaoshu', '讨伐诏书', 4, 20, DAY)),
  sold(60, 'treasure', moreRuin('fuchoujiaowen', '复仇檄文', 3, 50, DAY)),
  sold(60, 'treasure', morePlunder('muniuliuma', '木牛流马', 3, 50, DAY)),
  sold(20, 'hot', token('zhaoxianling', '招贤令', 2, '张榜招贤，立即刷新可招募的武将。')),
  sold(100, 'hot', token('zhaoxianbang', '招贤榜', 4, '重金求贤，立即刷新可招募的武将，更易遇到良将。')),
  sold(50, 'treasure', token('xisuidan', '洗髓丹', 3, '洗髓易筋，重置武将已分配的属性点。')),
  sold(20, 'hot', expBook('chujijingyanshu', '初级经验书', 2, 1000)),
  sold(90, 'hot', expBook('zhongjijingyanshu', '中级经验书', 3, 5000)),
  sold(400, 'hot', expBook('gaojijingyanshu', '高级经验书', 4, 25_000)),
  token('qianfengling', '迁封令', 3, '将封地迁往本国的一座城池，去处听凭朝廷安排。'),
  sold(200, 'treasure', token('gaojiqianfengling', '高级迁封令', 4, '将封地迁往指定的城池。')),
  sold(10, 'treasure', token('huangbang', '皇榜', 2, '揭下皇榜，更换当前的国家任务。')),
  token('qiansanling', '遣散令', 3, '遣散武将麾下的副将。遣散的次数越多，所需越多。'),
  token('jiangzhongdan', '降忠丹', 3, '令俘虏心志动摇，降低其忠诚。'),
  token('qiangguanling', '抢关令', 3, '凭此令可多得一次掷骰抢关的机会。'),
  token('xunbaotu', '寻宝图', 4, '绘有宝藏所在的残图，可转动一次黄金轮盘。'),
  sold(2000, 'treasure', token('yuxi', '玉玺', 6, '受命于天，既寿永昌。军团长建立国家时所需。')),
  tonic('huoxuedan', '活血丹', 1, 10),
  tonic('xiaohuandan', '小还丹', 2, 25),
  tonic('dahuandan', '大还丹', 3, 50),
  tonic('jingdan', '精丹', 4, 100),
  cureFund('chujixingjunling', '初级行军令', 2, 1000),
  cureFund('zhongjixingjunling', '中级行军令', 3, 5000),
  cureFund('gaojixingjunling', '高级行军令', 4, 20_000),
];

/**
 * One queue value serves building, demolition and research alike, so these items shorten all
 * three.
 */
const fasterBuild = speedUp('build', '建造、拆除或研究');
const fasterRecruit = speedUp('recruit', '招募士兵');

/**
 * The mall also hands out zhaomuling from this list. The march factory is called on the spot
 * because it makes a single item.
 */
export const SPEED_UPS: readonly ItemDraft[] = [
  fasterBuild('lugongshouce', '鲁公手册', 1, 15 * MINUTE),
  fasterBuild('lugongtuce', '鲁公图册', 2, HOUR),
  fasterBuild('lugongguji', '鲁公古籍', 3, 2 * HOUR),
  fasterBuild('lugongbaodian', '鲁公宝典', 4, 8 * HOUR),
  fasterBuild('lugongmilu', '鲁公秘录', 5, 16 * HOUR),
  fasterRecruit('zhaomuling', '征军令', 2, HOUR),
  fasterRecruit('gaojizhaomu', '高级征军令', 3, 3 * HOUR),
  fasterRecruit('jinjizhaomu', '紧急征军令', 4, 10 * HOUR),
  speedUp('march', '行军')('xingjunling', '行军令', 2, 15 * MINUTE),
];
