import { VipInfo } from '@/game/player/VipInfo';
import type { VipInfoBean } from '@/protocol';
import { Markup } from '@/rules/text';

export const LEVELS_PER_PAGE = 2;

/** The server's own tags, and the markup that each stands for. */
const TAGS = {
  '<紫色小号字体>': '<color=#9400D3>',
  '</紫色小号字体>': '</color>',
  '<绿色小号字体>': '',
  '</绿色小号字体>': '',
  '<资源-金币>': '<color=#FFD700>',
  '</资源-金币>': '</color>',
};

const interpret = (text: string) =>
  Markup.fromSource(Object.entries(TAGS).reduce((source, [tag, meaning]) => source.replaceAll(tag, meaning), text));

/** The page, from 1, that shows a level. */
export const pageOf = (level: number) => Math.max(1, Math.ceil(level / LEVELS_PER_PAGE));

/** What a level's card says, with the level going by its court rank. */
export function privilegesOf(level: number, { mainDesc = '', detailDesc = '' }: VipInfoBean) {
  const ranked = (text: string) => text.replace(`VIP${level}`, VipInfo.getVipName(level));
  const [heading = '', ...details] = detailDesc.split('$');
  return {
    title: String(interpret(ranked(heading.trim()))).replace('！', ''),
    summary: interpret(ranked(mainDesc)),
    details: details.filter((line) => line.trim() !== '').map(interpret),
  };
}

const GLYPHS = { 建筑: 'build', 研究: 'bamboo', 招募: 'spears', 劝降: 'prisoner', 武将: 'helmet' };

/** The server sends a privilege as text alone, so its picture goes by a word in it. */
export const glyphOf = (privilege: string) =>
  Object.entries(GLYPHS).find(([word]) => privilege.includes(word))?.[1] ?? 'seal';
