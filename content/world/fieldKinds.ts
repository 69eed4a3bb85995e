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
  [2, '粮仓', 5, 7, 'food', '豪强囤粮之所，由家丁看守。'],
  [3, '林场', 1, 8, 'copper', '良材堆积如山，可换铜钱。'],
  [4, '石场', 8, 6, 'copper', '筑城的石料多出于此。'],
  [5, '牧场', 10, 6, 'food', '水草丰美，牛马成群。'],
  [6, '铜矿', 12, 6, 'copper', '私铸铜钱的矿坑。'],
  [7, '黄巾营寨', 15, 4, 'prestige', '黄巾余部在此结营，可与盟友合力攻打。'],
  [8, '黄巾大营', 25, 3, 'prestige', '黄巾渠帅的中军大营，可与盟友合力攻打。'],
  [10, '村落', 18, 5, 'food', '被乱兵盘踞的村庄。'],
  [11, '铁矿', 20, 4, 'copper', '炉火昼夜不息，出产精铁。'],
  [12, '山贼寨', 22, 4, 'prestige', '山贼据险立寨，劫掠过往行人。'],
  [13, '商队', 28, 3, 'copper', '满载货物的车队，护卫众多。'],
  [14, '银矿', 30, 3, 'silver', '矿脉深藏，有重兵把守。'],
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
