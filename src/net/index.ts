export { NetConst } from '@/protocol';
export { ClientActionFactroy, request } from './ClientActionFactroy';
export { gameNet, loginNet } from './connections';
export type { ClientEvents, EventName, Handler, Payload, ReplyName } from './events';
export { PlatActionFactroy, platRequest } from './PlatActionFactroy';
export type { Question } from './Questions';
export { WebClient } from './WebClient';
export { WSConst } from './WSConst';
