/*
 * Opens a WebSocket server on the loopback address and gives each socket its own session and frame
 * cutter. Bytes pass through the cutter and the decoder to `answer`, and replies come back through
 * the session's link, which encodes them. On a contrary site another link wraps the plain one, and
 * requests run within its turns.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { type WebSocket, WebSocketServer } from 'ws';
import { BitUtils, decodeRequest, FrameCutter } from '@/protocol';
import { ContraryLink } from '../contrary/ContraryLink';
import { answer } from './answer';
import type { Realm } from './entities';
import { type Link, LiveSession } from './LiveSession';
import type { LiveSite } from './LiveSite';

export const HOST = '127.0.0.1';

export interface Listener {
  readonly port: number;
  close(): Promise<void>;
}

function linkTo(socket: WebSocket): Link {
  return {
    send: (body) => socket.send(BitUtils.encode(body)),
    close: () => socket.close(),
    cut(midFrame) {
      // Terminating waits for the send callback, so that the partial frame is handed over before
      // the socket is destroyed.
      if (midFrame) socket.send(BitUtils.encode(new Uint8Array(64)).subarray(0, 20), () => socket.terminate());
      else socket.terminate();
    },
  };
}

function serve(socket: WebSocket, site: LiveSite, realm?: Realm): void {
  const plain = linkTo(socket);
  const contrary = site.isContrary ? new ContraryLink(plain) : undefined;
  const session = new LiveSession(site, realm, contrary ?? plain);
  const cutter = new FrameCutter();
  socket.on('message', (bytes: Buffer) => {
    try {
      cutter.append(bytes);
      // One message may complete several bodies or none. `isOpen` is checked before each, because
      // an answer may have closed the session, and the remaining bodies then go unanswered.
      for (let body = cutter.next(); body && session.isOpen; body = cutter.next()) {
        const request = decodeRequest(body);
        if (!request) continue;
        if (contrary) contrary.turn(() => answer(session, request));
        else answer(session, request);
      }
    } catch (error) {
      console.warn(`Sandbox: dropped a connection after a malformed frame (${error})`);
      session.cut();
    }
  });
  socket.on('error', () => session.cut());
  socket.on('close', () => session.end());
}

const LOOPBACK = ['127.0.0.1', 'localhost', '[::1]'];

/** A browser lets any web page connect to this machine, and names the page's origin. Other programs name none. */
function isFromHere(origin: string | undefined): boolean {
  return !origin || (URL.canParse(origin) && LOOPBACK.includes(new URL(origin).hostname));
}

/** Opens a realm's server, or without a realm the login server. Port 0 takes any free one. */
export async function listen(port: number, site: LiveSite, realm?: Realm): Promise<Listener> {
  const server = new WebSocketServer({
    host: HOST,
    port,
    path: '/ws',
    verifyClient: ({ origin }: { origin?: string }) => isFromHere(origin),
  });
  server.on('connection', (socket) => serve(socket, site, realm));
  // `once` rejects if the server emits 'error' first, which is how a taken port shows up here.
  await once(server, 'listening').catch((cause: NodeJS.ErrnoException) => {
    if (cause.code !== 'EADDRINUSE') throw cause;
    throw new Error(`Port ${port} is in use. Is another sandbox running?`, { cause });
  });
  return {
    port: (server.address() as AddressInfo).port,
    async close() {
      // Closing the server only stops new connections. The open sockets must be terminated too, or
      // 'close' would wait for the clients to leave.
      server.close();
      for (const socket of server.clients) socket.terminate();
      await once(server, 'close');
    },
  };
}
