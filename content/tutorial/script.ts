import { PROLOGUE } from './prologue';
import { RISING } from './rising';
import { SETTLING } from './settling';

/** The steps of every chapter, in the chapters' order. */
export const SCRIPT = Object.values({ ...PROLOGUE, ...SETTLING, ...RISING });
