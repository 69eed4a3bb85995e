/*
 * Writes the chat's emotes as pictures of one soldier's head with exchangeable features. The head,
 * its outline style and headband are common, and each face supplies only the strokes that go
 * inside.
 */
import { maker } from '../pipeline/maker';

/**
 * Sets its own fill and no stroke, because the group around it would otherwise outline the cheeks.
 */
const CHEEKS = '<g fill="#ee8468" stroke="none"><circle cx="31" cy="86" r="9"/><circle cx="97" cy="86" r="9"/></g>';

/** The faces of the chat's three emotes: glad, sheepish and cross. */
const FACES = {
  emoji1: `${CHEEKS}<path d="M36 72q9-13 18 0M74 72q9-13 18 0"/><path d="M46 86h36q-2 22-18 22t-18-22Z" fill="#9c2a1a"/>`,
  emoji2: `<path d="M36 72h18M74 72h18M36 63l16-4M92 63l-16-4M48 98q8-8 16 0t16 0"/>
    <path d="M108 52q16 24 0 28-16-4 0-28Z" fill="#8fd3f4" stroke-width="3"/>`,
  emoji3: `${CHEEKS}<path d="M33 60l23 10M95 60l-23 10M48 103q16-18 32 0"/>
    <g fill="#3a2010"><circle cx="46" cy="77" r="3"/><circle cx="82" cy="77" r="3"/></g>`,
};

/**
 * The face is inserted last in the group, so it lies over the skin and inherits the brown line and
 * the empty fill.
 */
function soldier(face: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 128 128">
    <g fill="none" stroke="#3a2010" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round">
      <circle cx="64" cy="17" r="13" fill="#5d4a44" stroke="#b98d4e" stroke-width="3"/>
      <ellipse cx="64" cy="74" rx="52" ry="49" fill="#f9d592"/>
      <path d="M17 54Q28 24 64 24t47 30Q64 38 17 54Z" fill="#b8402c"/>
      <path d="M42 18h44" stroke="#e6bd62"/>
      ${face}
    </g>
  </svg>`;
}

/**
 * The keys of FACES become the file names.
 */
export default maker(async (out) => {
  await Promise.all(Object.entries(FACES).map(([name, face]) => out.picture(`emote/${name}`, soldier(face))));
});
