import type { Random } from '../pipeline/random';

/** The seats of each province, the greatest first, by the nation whose capital they lie around. */
const PROVINCES = [
  '河内 弘农 河东 荥阳 虎牢 孟津 偃师 巩县 宜阳 新安 渑池 函谷 成皋 中牟 温县 野王 缑氏 梁县 伊阙 陆浑',
  '汉中 江州 梓潼 广汉 巴西 永安 绵竹 雒城 涪城 剑阁 葭萌 阆中 犍为 汶山 江阳 阴平 临邛 郫县 武阳 德阳',
  '陈留 汝南 濮阳 谯郡 颍川 睢阳 定陶 官渡 白马 鄄城 长社 阳翟 陈县 昆阳 平舆 酸枣 封丘 雍丘 寿春 项城',
  '涿郡 襄平 渔阳 北平 上谷 代郡 辽西 昌黎 范阳 易京 柳城 无终 卢龙 居庸 玄菟 乐浪 良乡 方城 令支 徐无',
  '吴郡 会稽 庐江 柴桑 丹阳 豫章 合肥 广陵 曲阿 芜湖 皖城 鄱阳 富春 余杭 历阳 濡须 京口 毗陵 宛陵 钱唐',
  '江陵 长沙 宛城 江夏 新野 樊城 武陵 零陵 夷陵 当阳 公安 赤壁 乌林 上庸 房陵 麦城 华容 巴丘 博望 宜城',
  '天水 金城 张掖 酒泉 敦煌 陇西 安定 西平 南安 街亭 祁山 狄道 临洮 冀城 上邽 枹罕 居延 玉门 阳关 令居',
  '南皮 常山 邯郸 巨鹿 中山 河间 清河 信都 广宗 黎阳 界桥 真定 馆陶 朝歌 广平 安平 曲阳 元氏 内黄 高邑',
  '下邳 北海 平原 彭城 琅琊 泰山 济南 东莱 小沛 郯城 东平 乐安 高唐 即墨 曲阜 任城 东阿 开阳 高密 莒县',
  '扶风 冯翊 咸阳 陈仓 潼关 武都 北地 蓝田 武关 散关 郿县 槐里 华阴 新丰 高陵 池阳 武功 雍县 杜陵 霸陵',
  '上党 雁门 云中 五原 朔方 西河 定襄 平阳 壶关 离石 马邑 祁县 榆次 阳曲 界休 楼烦 九原 美稷 长子 安邑',
  '建宁 永昌 云南 越巂 牂牁 朱提 兴古 味县 邛都 不韦 且兰 夜郎 叶榆 哀牢 谷昌 弄栋 会无 同劳 俞元 句町',
  '交趾 桂阳 苍梧 合浦 郁林 庐陵 建安 九真 日南 高凉 龙川 揭阳 曲江 临贺 始安 广信 四会 博罗 徐闻 龙编',
];

export const provinceSeats = (nationId: number): string[] => PROVINCES[nationId]?.split(' ') ?? [];

// Lesser places are named as the Han named theirs: a river, a quality or a bearing, then the lie of the land.
const HEADS = '安平永长广武新宜临高东西南北上定昌宁乐富阳青白金石云龙凤泾渭汾淮汝颍沂济漳湘沅涪洛丹博延兴建始栎蒲柏';
const TAILS = '阳阴陵丘原城亭乡川泉山谷津浦安平宁昌丰都邑关泽溪林田康化德';

/** Every such name once, in random order, but for those that are taken. */
export function countyNames(dice: Random, taken: ReadonlySet<string>): string[] {
  const names = [...HEADS].flatMap((head) => [...TAILS].filter((tail) => tail !== head).map((tail) => head + tail));
  return dice.shuffle([...new Set(names)].filter((name) => !taken.has(name)));
}
