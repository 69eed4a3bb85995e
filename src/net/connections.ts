import { WebClient } from './WebClient';

/** The connection to the game server, and the bus for the client's own events. */
export const gameNet = new WebClient();

/** The connection to the login server. */
export const loginNet = new WebClient();
