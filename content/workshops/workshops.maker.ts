import { svgDocument } from '../art/svg';
import { maker } from '../pipeline/maker';
import { HEARTH_FRAME, hearth } from './hearth';
import { STALL_FRAME, stall } from './stall';

export default maker(async (out) => {
  await Promise.all([
    out.picture('forge/hearth', svgDocument(HEARTH_FRAME, hearth())),
    out.picture('market/stall', svgDocument(STALL_FRAME, stall())),
  ]);
});
