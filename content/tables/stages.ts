/*
 * Defines two series of stages and turns both into rows of one table. The ladder flattens its
 * chapters into one numbered run, while the plot stages give ten to each squatter. Their id ranges
 * must not meet, since both series end up in the same list, where `kind` tells them apart.
 */
import { type ExerRow, StageKind } from '@/rules/tables/ExerRuleData';
import { cells, upTo } from './rows';

/** The ladder's chapters. Each commander holds one stage, and a page of the ladder shows five. */
const CHAPTERS: readonly [name: string, commanders: string, story: string][] = [
  ['黄巾之战', '裴元绍 波才 张梁 张宝 张角', '苍天已死，黄巾四起，州郡望风而溃'],
  ['涿郡之战', '邓茂 高升 严政 管亥 程远志', '黄巾大军进犯涿郡，义军初次上阵'],
  ['讨伐董卓', '胡轸 华雄 李傕 吕布 董卓', '董卓废帝乱政，关东诸侯歃血为盟'],
  ['平定江东', '张英 严白虎 王朗 刘繇 太史慈', '江东群雄割据，正是渡江立业之时'],
  ['官渡之战', '淳于琼 高览 文丑 颜良 袁绍', '河北大军南下，两军相持于官渡'],
  ['火烧博望', '夏侯兰 韩浩 李典 于禁 夏侯惇', '曹军轻敌冒进，博望坡草深路狭'],
  ['长坂坡之战', '夏侯恩 曹纯 文聘 张郃 许褚', '追兵一日一夜行三百里，百姓尚在途中'],
  ['赤壁之战', '蔡瑁 张允 徐晃 张辽 曹操', '北军战船首尾相连，只待东风一起'],
  ['潼关之战', '侯选 马岱 韩遂 庞德 马超', '西凉铁骑东出，潼关告急'],
  ['益州之战', '杨怀 泠苞 严颜 张任 刘璋', '益州沃野千里，蜀道却难于登天'],
  ['定军山之战', '夏侯德 夏侯尚 杜袭 郭淮 夏侯渊', '定军山扼守汉中门户，敌军据险而守'],
  ['汉中之战', '杨任 张卫 曹休 曹洪 曹彰', '得汉中者进可窥关陇，退可保巴蜀'],
  ['合肥之战', '宋谦 陈武 董袭 徐盛 贺齐 蒋钦 凌统 周泰 甘宁 孙权', '十万吴军围困合肥，逍遥津上杀声震天'],
  ['荆州之战', '傅士仁 糜芳 马忠 朱然 潘璋 丁奉 韩当 曹仁 陆逊 吕蒙', '白衣渡江，烽火不举，荆州危在旦夕'],
];

/** Who holds each group of ten stages around the home city. */
const SQUATTERS = ['流民头目', '山贼头目', '黄巾渠帅', '马贼首领', '叛军校尉', '坞堡豪强'];
const STAGES_PER_PLOT_GROUP = 10;
const PLOT_ID_BASE = 3000;

export interface Stage {
  id: number;
  name: string;
  /** The chapter of the ladder, or the group of plot stages. */
  group: number;
  /**
   * Goes into the row as '-missionName', while '-name' takes the stage's own name.
   */
  commander: string;
  desc: string;
}

/**
 * Ids are given after flattening because chapters differ in length: twelve of five stages and two
 * of ten make ids 1 to 80. Adding a commander in the middle shifts the id of each stage after it.
 */
export const LADDER_STAGES: readonly Stage[] = CHAPTERS.flatMap(([name, commanders, story], chapter) =>
  commanders.split(' ').map((commander, step) => ({
    name: `${name}${step + 1}`,
    group: chapter + 1,
    commander,
    desc: `${story}。击败${commander}所部，方可继续进军。`,
  })),
).map((stage, index) => ({ id: index + 1, ...stage }));

export const PLOT_STAGES: readonly Stage[] = SQUATTERS.flatMap((commander, group) =>
  upTo(STAGES_PER_PLOT_GROUP).map((step) => {
    // Counts on across groups: the third squatter has group 2, so step 4 gives 2 * 10 + 4 = 24 and
    // the id 3024.
    const number = group * STAGES_PER_PLOT_GROUP + step;
    return {
      id: PLOT_ID_BASE + number,
      name: `开拓封地${number}`,
      group: group + 1,
      commander,
      desc: `${commander}聚众盘踞于此。将其逐走，便可开拓这片土地。`,
    };
  }),
);

function rowsOf(stages: readonly Stage[], kind: number): ExerRow[] {
  return stages.map((stage) =>
    cells({
      '-exerId': stage.id,
      '-name': stage.name,
      '-missionName': stage.commander,
      '-desc': stage.desc,
      '-appear': 1,
      '-guan': stage.group,
      '-guantype': kind,
    }),
  );
}

export function exerRows(): ExerRow[] {
  return [...rowsOf(LADDER_STAGES, StageKind.ladder), ...rowsOf(PLOT_STAGES, StageKind.plot)];
}
