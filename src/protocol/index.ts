export * from './constants';
export * from './EnumType';
export { BitUtils } from './frames/BitUtils';
export { FrameCutter, MAX_BODY_BYTES } from './frames/FrameCutter';
export { LongJS } from './LongJS';
export * from './messages';
export * from './records';
export * from './wire';
