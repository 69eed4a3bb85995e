/*
 * Builds the notice pages once, when the module loads.
 */
import { LoginActivityPageBean } from '@/protocol';

const PAGES: [title: string, ...paragraphs: string[]][] = [
  [
    '开服公告',
    '主公亲启：',
    '汉室倾颓，群雄并起。今有封地一方，百姓数千，正待明主。',
    '愿主公广筑屋舍，招贤纳士，练兵积粮；他日与盟友并辔出征，问鼎中原。',
    '初次到访，点击「一键注册」即可得到账号。',
  ],
  [
    '选服指引',
    '1服「桃园结义」：白手起家，从一座小小的官府开始经营。',
    '2服「群雄逐鹿」：封地已成规模，各项玩法全部开放，四周有邻邦、军团与列国。',
    '同一账号可以在两服各有一位主公。',
  ],
  ['沙盒说明', '这里是运行在本机的沙盒服务器，仅供试玩与测试。', '进度保存在本机；游戏中的充值不会产生任何费用。'],
];

/**
 * The first string becomes the title and the others the content, with a blank line between
 * paragraphs. Moving a page renumbers it, since id and sort follow its place.
 */
export const NOTICES = PAGES.map(([title, ...paragraphs], index) =>
  LoginActivityPageBean.create({ id: index + 1, sort: index + 1, title, content: paragraphs.join('\n\n'), url: '' }),
);
