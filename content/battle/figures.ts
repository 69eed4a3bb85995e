/*
 * Defines the troops and the general, and renders each as an atlas of animated frames. A Figure
 * holds a draw function, the space it needs and its size; onFoot and mounted build one from a
 * weapon, a kit and, for riders, a horse. figureAtlas poses each figure for every clip, heading
 * and frame, while standing draws just one pose for use elsewhere. The order inside a figure
 * matters: legs or horse come first, because they return the point from which the rest of the body
 * is built.
 */
import { palette } from '../art/palette';
import { svgDocument, times } from '../art/svg';
import type { Output } from '../pipeline/maker';
import { ballista, catapult } from './engines';
import { horse, type Mount } from './horse';
import { type Dress, IRON, LEATHER, legs } from './man';
import { HEADINGS, Puppet } from './Puppet';
import { CLIPS, keyed, type Pose } from './pose';
import { bow, crossbow, glaive, pike, sabre, spear, type Wield } from './weapons';

type Kit = Omit<Dress, 'cloth'>;

interface Figure {
  draw(puppet: Puppet, cloth: string, pose: Pose): void;
  /** How far it reaches from its feet, sideways and upwards. */
  reach: readonly [number, number];
  scale: number;
}

const LIGHT: Kit = { armour: LEATHER, hat: 'kerchief' };
const HEAVY: Kit = { armour: IRON, hat: 'helmet', heavy: true };
/**
 * The body draws back by up to 4, then thrusts forward by up to 8. Bowmen and crossbowmen are
 * given none.
 */
const LUNGE = [-1, -3, -4, 7, 8, 3];

const onFoot = (wield: Wield, kit: Kit, lunge: readonly number[] = []): Figure => ({
  reach: [80, 90],
  scale: 1.3,
  draw(puppet, cloth, pose) {
    puppet.shadow(15, 15);
    wield(puppet, legs(puppet, pose, keyed(pose, 0, lunge)), { ...kit, cloth }, pose);
  },
});

const mounted = (wield: Wield, kit: Kit, mount: Mount, scale = 1.06): Figure => ({
  reach: [84, 130],
  scale,
  draw: (puppet, cloth, pose) => wield(puppet, horse(puppet, mount, cloth, pose), { ...kit, cloth }, pose),
});

/**
 * Checking with satisfies keeps the exact keys, so standing accepts only names from this table.
 */
const FIGURES = {
  'soldier/1': onFoot(sabre, LIGHT, LUNGE),
  'soldier/2': mounted(spear, LIGHT, { coat: '#a5622f', mane: '#33211b' }),
  'soldier/3': onFoot(pike, HEAVY, LUNGE),
  'soldier/4': mounted(glaive, HEAVY, { coat: '#4a3d3c', mane: '#1c1518', barded: true }),
  'soldier/5': onFoot(bow, { ...LIGHT, hat: 'straw' }),
  'soldier/6': { draw: ballista, reach: [76, 100], scale: 1.25 },
  'soldier/7': onFoot(crossbow, HEAVY),
  'soldier/8': { draw: catapult, reach: [76, 130], scale: 1.2 },
  'soldier1/hero': mounted(
    glaive,
    { armour: palette.gold, hat: 'crested', heavy: true, cape: true },
    { coat: '#f1ebdf', mane: '#a89f94' },
    1.2,
  ),
} satisfies Record<string, Figure>;

/** One figure in one pose, with its feet on the origin. */
export function standing(name: keyof typeof FIGURES, heading: number, cloth: string, pose: Pose): string {
  const puppet = new Puppet(heading);
  FIGURES[name].draw(puppet, cloth, pose);
  return puppet.draw();
}

const BELOW_FEET = 40;

function figureAtlas(
  out: Output,
  path: string,
  { draw, reach: [side, up], scale }: Figure,
  cloth: string,
): Promise<void> {
  // Reach sets the frame, so a pose that extends beyond it does not fit. The 40 below the feet
  // leave room for the shadow and for parts nearer the viewer.
  const box = { left: -side, top: -up, width: side * 2, height: up + BELOW_FEET };
  const frames: Record<string, string> = {};
  const animations: Record<string, string[]> = {};
  for (const [kind, { action, frames: count }] of CLIPS.entries()) {
    for (const [index, heading] of HEADINGS.entries()) {
      // Names join the clip's index, the heading's index and the frame: clip 1, heading 2, frame 0
      // is 12_0.
      animations[`${kind}${index}`] = times(count, (frame) => {
        const puppet = new Puppet(heading);
        // Stride exists only while marching. It has to be undefined otherwise, not 0, because 0 is
        // a valid point of the step and the horse would take it for walking. Dividing by the count
        // stops one frame short of a full turn, which the first frame then completes.
        draw(puppet, cloth, { action, frame, stride: action === 'march' ? (frame / count) * 2 * Math.PI : undefined });
        const name = `${kind}${index}_${frame}`;
        frames[name] = svgDocument(box, puppet.draw(), scale);
        return name;
      });
    }
  }
  // The anchor puts the feet on the unit's position: a reach of 90 gives 90 / 130, about 0.69 down
  // the frame.
  return out.atlas(path, frames, { animations, anchor: { x: 0.5, y: up / box.height }, quality: 90 });
}

/** Every troop and the general, in one army's colour. */
export async function drawArmy(out: Output, suffix: string, cloth: string): Promise<void> {
  await Promise.all(
    Object.entries(FIGURES).map(([name, figure]) => figureAtlas(out, `pred/${name}${suffix}`, figure, cloth)),
  );
}
