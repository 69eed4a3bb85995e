/*
 * Draws one painting for each scene number, framed and with a vignette laid over it, plus a
 * picture of troops that has no vignette. The pictures are started together and awaited as a
 * group.
 */
import { HEIGHT, vignette, WIDTH } from '../art/landscape';
import { svgDocument } from '../art/svg';
import { maker } from '../pipeline/maker';
import { type Random, random } from '../pipeline/random';
import { camp, night, ruins, troops, war } from './darkScenes';
import { desk } from './desk';
import { dawn, village } from './fairScenes';
import { Scene } from './steps';

const PAINTINGS: Record<Scene, (dice: Random) => string> = {
  [Scene.night]: night,
  [Scene.desk]: desk,
  [Scene.war]: war,
  [Scene.ruins]: ruins,
  [Scene.camp]: camp,
  [Scene.dawn]: dawn,
  [Scene.village]: village,
};

const framed = (drawing: string) => svgDocument({ left: 0, top: 0, width: WIDTH, height: HEIGHT }, drawing);

export default maker(async (out) => {
  // Object.entries gives the numeric keys as strings, so Scene.war becomes the picture guide/bg2
  // with the seed "scene 2".
  const backgrounds = Object.entries(PAINTINGS).map(([index, draw]) =>
    out.picture(`guide/bg${index}`, framed(draw(random(`scene ${index}`)) + vignette())),
  );
  await Promise.all([...backgrounds, out.picture('guide/troops', framed(troops(random('rebels'))))]);
});
