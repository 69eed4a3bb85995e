/*
 * Builds the game server's request methods from the protocol's tables and ties them to `gameNet`.
 */
import { type GameRequestName, gameRequests, PROTOCOL_NUMBER, pushes, recordsById } from '@/protocol';
import { gameNet } from './connections';
import { messageSet } from './messageSet';

/** The game server's requests: `request.building_upgradeBuilding(fiefId, position)`. */
export const request = messageSet<GameRequestName>(gameNet, gameRequests, recordsById(gameRequests, pushes));

/**
 * `instance` is `request` itself, so a spy on one also shows through the other.
 */
export const ClientActionFactroy = { instance: request, getProtocol: () => PROTOCOL_NUMBER };
