/** For tests: lord 1 beats two bandits with a swordsman and an archer, on a grid of 10 by 4. */
export const SAMPLE_HEAD = [
  'not read',
  'senlin1,1,2|10,4',
  '0_1_1_130_0_0_0_0',
  '胜利',
  '500|0|20|-3|9|9|x|0|0|3$20@4$5',
  '1_12_1|0_lugongshouce_2|',
  '1_1_云中子_2:1_关羽_5_1_100_70_12_90_45_0_1_0_0_301!1_7_盟友_2_桃园:2_黄忠_1_5_80_80_9_40_30_0_0_0_0_302|!no colon',
  '0_山贼:3_张三_2_13_90_0_3_30_0_0_0_0_0_101|4_李四_1_8_40_0_3_0_0_0_0_0_0_102',
  '180:130',
];

export const SAMPLE_GROUPS = [
  '0:1_0,0_8|2_0,3_8|3_3,0_4|4_4,3:::::180_130',
  '10::1_2,0_10::::',
  '20:::1_3_1_0__0|2_4_0_0__0:::',
  '30::::3_36|1_70:1_54_1_0__3,3,0-_0: 150 _76.5',
  '50::::3_0|4_0::150_0',
];

export const sampleReport = (groups = SAMPLE_GROUPS, head = SAMPLE_HEAD) => [...head, ...groups, ''].join('\r\n');
