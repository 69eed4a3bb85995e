export { Lang } from './Lang';
export { colored, Markup, markup, type RichContent, type TextValue } from './Markup';
export { NumUtils } from './NumUtils';
export { Properties } from './Properties';
export type { RichNode, RichStyle } from './parseMarkup';
export { parseTable, type TextTable } from './parseTable';
export { momentText, StringUtil } from './StringUtil';
export { GAIN_COLOR, TextUtils } from './TextUtils';
export { fillMarkup, properties, type Texts, texts } from './texts';
