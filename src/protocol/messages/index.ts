export type { Argument, Exchange } from './ask';
export * from './bodies';
export * from './catalogue';
export { loginRequests } from './login';
export * from './NetConst';
export { pushes } from './pushes';
