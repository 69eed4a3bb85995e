import { readFileSync } from 'node:fs';
import { parseTable } from '@/rules/text/parseTable';

/** A maker that calls `nationColor` lists this among its inputs. */
export const COLORS = 'assets/properties/properties_tiny_map.txt';

/** The Han have no colour on the mini map. */
const HAN_COLOR = '#6f5630';

const colors = parseTable(readFileSync(COLORS, 'utf8'), '=');

/** A nation's flags and emblems have the colour of its land on the mini map. */
export const nationColor = (id: number) => (id > 0 && colors.get(`颜色.1.${id}`)?.toLowerCase()) || HAN_COLOR;
