export interface NationSite {
  id: number;
  name: string;
  flag: string;
  king: string;
  capital: string;
  /** Where its capital lies, as fractions of the land from its north-west corner. */
  at: readonly [east: number, south: number];
  /** A nation that is not founded yet leaves its capital to the Han, for a player to take. */
  founded: boolean;
}

/** By id. Nation 0 holds all that no other does. */
export const NATIONS: readonly NationSite[] = [
  { id: 0, name: '大汉', flag: '汉', king: '刘协', capital: '洛阳', at: [0.5, 0.43], founded: true },
  { id: 1, name: '蜀国', flag: '蜀', king: '刘备', capital: '成都', at: [0.17, 0.64], founded: true },
  { id: 2, name: '魏国', flag: '魏', king: '曹操', capital: '许昌', at: [0.66, 0.46], founded: true },
  { id: 3, name: '燕国', flag: '燕', king: '公孙瓒', capital: '蓟城', at: [0.83, 0.11], founded: true },
  { id: 4, name: '吴国', flag: '吴', king: '孙权', capital: '建业', at: [0.84, 0.68], founded: true },
  { id: 5, name: '楚国', flag: '楚', king: '刘表', capital: '襄阳', at: [0.48, 0.66], founded: true },
  { id: 6, name: '凉国', flag: '凉', king: '马腾', capital: '武威', at: [0.12, 0.16], founded: true },
  { id: 7, name: '赵国', flag: '赵', king: '袁绍', capital: '邺城', at: [0.62, 0.2], founded: true },
  { id: 8, name: '齐国', flag: '齐', king: '孔融', capital: '临淄', at: [0.87, 0.35], founded: true },
  { id: 9, name: '秦国', flag: '秦', king: '董卓', capital: '长安', at: [0.3, 0.39], founded: true },
  { id: 10, name: '晋国', flag: '晋', king: '丁原', capital: '晋阳', at: [0.39, 0.14], founded: false },
  { id: 11, name: '滇国', flag: '滇', king: '孟获', capital: '滇池', at: [0.22, 0.89], founded: false },
  { id: 12, name: '越国', flag: '越', king: '士燮', capital: '番禺', at: [0.66, 0.89], founded: false },
];
