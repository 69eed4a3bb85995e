/*
 * Draws the icons of the nations and the VIP levels and writes them through `writeIcons`. A
 * nation's id gives its colour and its flag gives the lettering, and from these come a hanging
 * banner and an emblem in a plain and a selected form. The VIP badges are drawn from the level
 * alone, which sets the feathers, the field colour and the figure.
 */
import { repeat, times } from '../art/svg';
import { bothSides, star, tapered, whole } from '../paint/curves';
import { figures, gilded, script } from '../paint/lettering';
import { bead, cord, curl, faint, haze, hue, jewel, line, metal, placed, solid } from '../paint/paint';
import { maker } from '../pipeline/maker';
import { COLORS, nationColor } from '../world/nationColor';
import { NATIONS, type NationSite } from '../world/nations';
import { gradeColor, medal, writeIcons } from './icon';

const VIP_LEVELS = 10;

/**
 * The gold cloth goes down first and the coloured one over it. The second is 6 units narrower on
 * each side and ends higher, so the gold stays visible as a border. The pole and its knobs come
 * last, to cover the top edge.
 */
const banner = (color: string) =>
  solid(whole('M0 -50L45 -50L45 58L30 48L16 58L0 48'), hue.gold) +
  solid(whole('M0 -50L39 -50L39 47L30 41L16 50L0 41'), color, line('M-39 -38L39 -38', hue.gold, 1.4)) +
  cord('M-54 -52L54 -52', hue.wood, 5) +
  bead(-54, -52, 5, hue.gold) +
  bead(54, -52, 5, hue.gold);

/** The wings gain a feather with every other level. */
const vipBadge = (level: number) =>
  bothSides((side) =>
    repeat(Math.ceil(level / 2), (feather) =>
      metal(
        side(tapered(`M16 36Q${56 - feather} ${34 - feather * 9} ${62 - feather * 2} ${10 - feather * 14}`, 14)),
        hue.gold,
      ),
    ),
  ) +
  metal(whole('M0 -60L11 -44L27 -54L23 -30L0 -30'), hue.gold) +
  metal(whole('M0 -38L40 -32Q46 30 0 58'), hue.gold) +
  solid(whole('M0 -31L34 -26Q38 25 0 50'), gradeColor(Math.ceil(level / 2) + 1), curl(0, 34, hue.gold)) +
  jewel(0, -39, 4, hue.red) +
  gilded(figures('VIP', 0, -14, 19)) +
  gilded(figures(String(level), 0, 13, 42));

function nationIcons({ id, flag }: NationSite): Record<string, string> {
  const color = nationColor(id);
  // Scaling by 0.86 brings the medal's rim from 60 units to 51.6. The selected icon needs that
  // room: its gold star is laid beneath and reaches 63, so the points show round the disc.
  const emblem = placed(0, 0, 0.86, medal(color, gilded(script(flag, 0, 0, 100))));
  return {
    [`guojia_icon/${id}`]: banner(color) + gilded(script(flag, 0, 0, 68)),
    [`create_nation_icon/normal_${id}`]: faint(0.8, emblem),
    [`create_nation_icon/selected_${id}`]:
      haze(0, 0, 66, 66, hue.yellow) + metal(star([0, 0], 20, 63, 50), hue.gold) + emblem,
  };
}

export default maker(
  async (out) => {
    // Counting starts at 0, hence the extra one. Level 0 gets no feathers and the colour of grade
    // 1; level 10 gets five feathers and grade 6.
    const badges = Object.fromEntries(times(VIP_LEVELS + 1, (level) => [level, vipBadge(level)]));
    // Nation keys already hold their folder, so their prefix is empty. They are written at 256
    // pixels, while the badges keep the default of 192.
    await Promise.all([
      ...NATIONS.map((nation) => writeIcons(out, '', nationIcons(nation), 256)),
      writeIcons(out, 'vip_icon/', badges),
    ]);
  },
  { inputs: [COLORS] },
);
