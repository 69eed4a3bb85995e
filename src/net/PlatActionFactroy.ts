/*
 * Gives each login request a method that encodes its arguments and hands them to `loginNet`,
 * returning the question to be answered.
 */
import { type LoginRequestName, loginRequests, recordsById } from '@/protocol';
import { loginNet } from './connections';
import { messageSet } from './messageSet';

/** The login server's requests: `platRequest.plat_testConnect()`. */
export const platRequest = messageSet<LoginRequestName>(loginNet, loginRequests, recordsById(loginRequests));

export const PlatActionFactroy = { instance: platRequest };
