/*
 * Publishes five backdrops, each with the frame exported beside its drawing. The frame decides how
 * much of a drawing is seen, so the two must be changed together. The hearth is wrapped by canvas,
 * the others by svgDocument.
 */
import { svgDocument } from '../art/svg';
import { canvas } from '../paint/paint';
import { maker } from '../pipeline/maker';
import { HEARTH_FRAME, hearth } from './hearth';
import { audienceHall, HALL_FRAME, LIBRARY_FRAME, library } from './rooms';
import { COUNTER_FRAME, counter, STALL_FRAME, stall } from './stall';

export default maker(async (out) => {
  await Promise.all([
    out.picture('forge/hearth', canvas(HEARTH_FRAME, 1, hearth())),
    out.picture('market/stall', svgDocument(STALL_FRAME, stall())),
    out.picture('market/counter', svgDocument(COUNTER_FRAME, counter())),
    out.picture('scene/library', svgDocument(LIBRARY_FRAME, library())),
    out.picture('scene/hall', svgDocument(HALL_FRAME, audienceHall())),
  ]);
});
