/*
 * Defines the items whose effect is simply to be a material. Recipes refer to them by id, as the
 * mall table does with jingtiekuang, so an id changed here has to change there too.
 */
import { type ItemDraft, sold } from './itemKinds';

/**
 * Fixes the effect for the whole group, so entries differ just in id, name, grade and description.
 */
function material(id: string, name: string, grade: number, desc: string): ItemDraft {
  return { id, name, grade, desc, effect: { kind: 'material' } };
}

/**
 * Wrapping a draft in `sold` gives it a price; one left bare, like binghun, ends up with a gold
 * price of 0.
 */
export const MATERIALS: readonly ItemDraft[] = [
  material('binghun', '兵魂', 3, '百战将士的英魂所凝，可用于磨砺精兵良将。'),
  sold(10, 'hot', material('qianghuashi', '强化石', 2, '蕴含金铁精华的矿石，用于在铁匠铺强化装备。')),
  sold(20, 'hot', material('jinjiebaoshi', '进阶宝石', 5, '流光溢彩的宝石，用于装备进阶和锻造顶级装备。')),
  material('shougu', '兽骨', 1, '坚硬的猛兽骨骼，锻造武器与戒指的材料。产自树林与森林。'),
  material('pige', '皮革', 1, '鞣制好的兽皮，锻造护具的材料。产自树林。'),
  material('wumu', '乌木', 1, '质地坚密的良木，锻造初级装备的材料。产自森林。'),
  material('jingtiekuang', '精铁矿', 2, '杂质极少的铁矿石，锻造装备的材料。'),
  material('baiyinkuang', '白银矿', 3, '泛着寒光的银矿石，锻造精良装备的材料。'),
  material('wujinkuang', '乌金矿', 4, '漆黑沉重的稀有矿石，锻造上乘装备的材料。'),
  material('zijinkuang', '紫金矿', 5, '紫气萦绕的珍奇矿石，锻造名品装备的材料。'),
  material('jiaochangling', '校场令', 2, '征战闯关所得的凭证，可在市场兑换宝物与宝箱。'),
  material('zhongjijiaochangling', '中级校场令', 3, '攻克险关所得的凭证，可在市场兑换中型宝箱。'),
  material('gaojijiaochangling', '高级校场令', 4, '攻克雄关所得的凭证，可在市场兑换大型宝箱。'),
  material('chujixingjunfu', '初级行军符', 2, '调兵所用的木符，可用于培养武将。攻打野地可得。'),
  sold(50, 'treasure', material('zhongjixingjunfu', '中级行军符', 3, '调兵所用的铜符，武将学习主公技能时所需。')),
  material('gaojixingjunfu', '高级行军符', 4, '调兵所用的银符，可用于培养武将。攻打高级野地可得。'),
  material('tejixingjunfu', '特级行军符', 5, '调兵所用的金符，可用于培养名将。攻打黄巾营地可得。'),
  material('wujiangsuipian', '武将碎片', 4, '良将离去时留下的信物，可用于培养武将。解雇成长值68以上的武将可得。'),
];
