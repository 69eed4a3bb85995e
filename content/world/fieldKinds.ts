export interface FieldKind {
  /** Its value in the objects layer. */
  type: number;
  name: string;
  desc: string;
  /** The lowest lord level that may attack it, which is also its defenders' level. */
  level: number;
  /** How common it is, against the other kinds. */
  weight: number;
  /** What it yields most of. */
  yields: 'food' | 'copper' | 'tech' | 'silver' | 'prestige';
}

type Row = [type: number, name: string, level: number, weight: number, yields: FieldKind['yields'], desc: string];

const ROWS: readonly Row[] = [
  [1, '农田', 1, 10, 'food', '乡民逃散，田中的庄稼被流寇霸占。'],
  [2, '大农田', 5, 7, 'food', '豪强的田庄，仓廪充实，由家丁看守。'],
  [3, '树林', 1, 8, 'copper', '樵夫与猎户出没之地，多有兽骨皮革。'],
  [4, '森林', 8, 6, 'copper', '古木参天，出产乌木。'],
  [5, '黄巾山营', 10, 6, 'copper', '一小股黄巾依山扎营，藏着劫来的铜钱。'],
  [6, '黄巾山寨', 12, 6, 'copper', '黄巾据险立寨，劫掠过往行人。'],
  [7, '黄巾营帐', 15, 4, 'prestige', '黄巾余部在此结营，可与盟友合力攻打。'],
  [8, '黄巾营地', 25, 3, 'prestige', '黄巾渠帅的中军大营，可与盟友合力攻打。'],
  [10, '村落', 18, 5, 'food', '被乱兵盘踞的村庄。'],
  [11, '商队', 20, 4, 'copper', '满载货物的车队，护卫众多。'],
  [12, '精铁矿', 22, 4, 'copper', '炉火昼夜不息，出产精铁。'],
  [13, '白银矿', 28, 3, 'silver', '矿脉深藏，有重兵把守。'],
  [14, '乌金矿', 30, 3, 'silver', '乌金坚逾精铁，是锻造神兵的材料。'],
  [15, '烽燧', 35, 2, 'prestige', '叛军占据的烽火台。'],
  [16, '古观', 40, 2, 'tech', '方士隐居之地，藏有典籍。'],
  [17, '金矿', 45, 2, 'silver', '诸侯必争的宝地。'],
];

export const FIELD_KINDS: readonly FieldKind[] = ROWS.map(([type, name, level, weight, yields, desc]) => ({
  type,
  name,
  level,
  weight,
  yields,
  desc,
}));
