export { ByteReader } from './ByteReader';
export { ByteWriter } from './ByteWriter';
export type { Codec, WireKind } from './codec';
export { type ListType, list, present } from './list';
export { type Fields, type Infer, type RecordType, record } from './record';
export { ControllerResponse, OK_DEFAULT, OK_INVALID_REQUEST, reply } from './reply';
export { bool, float, int, long, string } from './scalars';
export { WireError } from './WireError';
