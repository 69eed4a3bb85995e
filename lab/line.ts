import {
  BitUtils,
  ByteReader,
  decodeRequest,
  FrameCutter,
  type PushName,
  pushes,
  type RequestName,
  requests,
} from '@/protocol';
import { ContraryLink } from '../sandbox/contrary/ContraryLink';
import { answer } from '../sandbox/core/answer';
import { LiveSession } from '../sandbox/core/LiveSession';
import type { LiveSite } from '../sandbox/core/LiveSite';

/** A reply, by the name of its request, or a push. */
type Message = RequestName | PushName;
type Fate = 'unheard' | 'lost' | 'garbled';

const LATENCY_MS = 30;
/** How long a browser waits for the other end to agree that a connection is over. */
const FAREWELL_MS = 2000;
const ID_BYTES = 4;
const [CONNECTING, OPEN, CLOSING, CLOSED] = [0, 1, 2, 3];

const names = new Map<number, Message>(
  [...Object.entries(requests), ...Object.entries(pushes)].map(([name, { id }]) => [id, name as Message]),
);

let servers: LiveSite;
let sockets: LineSocket[] = [];
let fates: { name: Message; fate: Fate }[] = [];
let held: { name: Message; arrive: () => void }[] = [];
/** The messages that are being held back; `undefined` stands for all. */
const holding = new Set<Message | undefined>();

/** Whether this is to befall a message of that name now. It does so once. */
function befalls(name: Message, fate: Fate): boolean {
  const next = fates.find((other) => other.name === name && other.fate === fate);
  fates = fates.filter((other) => other !== next);
  return next !== undefined;
}

/** The client's `WebSocket`. At its other end is a session of the sandbox. */
export class LineSocket {
  static readonly OPEN = OPEN;
  readyState = CONNECTING;
  binaryType = '';
  onopen: ((event: Event) => void) | null = null;
  onclose: ((event: Event) => void) | null = null;
  onerror: ((event: Event) => void) | null = null;
  onmessage: ((event: { data: ArrayBuffer }) => void) | null = null;
  isDead = false;
  private readonly cutter = new FrameCutter();
  private readonly session: LiveSession;
  private readonly contrary: ContraryLink | undefined;

  constructor(url: string) {
    const port = Number(new URL(url).port);
    const realm = Object.values(servers.realms).find((other) => other.port === port);
    const link = {
      send: (body: Uint8Array) => this.carry(body),
      close: () => this.isDead || this.end(),
      cut: (midFrame: boolean) => {
        if (midFrame) this.arrive(BitUtils.encode(new Uint8Array(64)).subarray(0, 20));
        if (!this.isDead) this.end();
      },
    };
    this.contrary = servers.isContrary ? new ContraryLink(link) : undefined;
    this.session = new LiveSession(servers, realm, this.contrary ?? link);
    sockets.push(this);
    setTimeout(() => this.open(), LATENCY_MS);
  }

  send(frame: Uint8Array): void {
    if (this.isDead || this.readyState !== OPEN) return;
    this.cutter.append(new Uint8Array(frame));
    for (let body = this.cutter.next(); body && this.session.isOpen; body = this.cutter.next()) {
      const request = decodeRequest(body);
      if (!request || befalls(request.name, 'unheard')) continue;
      const respond = () => answer(this.session, request);
      if (this.contrary) this.contrary.turn(respond);
      else respond();
    }
  }

  close(): void {
    this.readyState = Math.max(this.readyState, CLOSING);
    setTimeout(() => this.end(), this.isDead ? FAREWELL_MS : 0);
  }

  /** Both ends learn that it is over. */
  end(): void {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    this.session.end();
    setTimeout(() => this.onclose?.(new Event('close')));
  }

  private open(): void {
    if (this.readyState !== CONNECTING) return;
    if (line.isDown) {
      this.onerror?.(new Event('error'));
      this.end();
    } else {
      this.readyState = OPEN;
      this.onopen?.(new Event('open'));
    }
  }

  /** A message from the server, on its way to the client. */
  private carry(body: Uint8Array): void {
    const name = names.get(new ByteReader(body).readInt());
    if (!name || befalls(name, 'lost')) return;
    const frame = BitUtils.encode(befalls(name, 'garbled') ? body.subarray(0, ID_BYTES + 2) : body);
    const arrive = () => void setTimeout(() => this.arrive(frame), LATENCY_MS);
    if (holding.has(name) || holding.has(undefined)) held.push({ name, arrive });
    else arrive();
  }

  private arrive(frame: Uint8Array): void {
    if (this.readyState === OPEN && !this.isDead) this.onmessage?.({ data: new Uint8Array(frame).buffer });
  }
}

/** What lies between the client and the servers. What befalls a message befalls the next one of its name, once. */
export const line = {
  /** Nobody can be reached. Connections that exist go on. */
  isDown: false,

  /** From now on this reply or push does not arrive, or nothing does. The server goes on hearing and answering. */
  hold(name?: Message): void {
    holding.add(name);
  },
  /** What has been held arrives in its order: all of it, or only this reply or push. */
  letGo(name?: Message): void {
    const isFree = (other: Message | undefined) => name === undefined || other === name;
    for (const other of [...holding]) if (isFree(other)) holding.delete(other);
    const freed = held.filter((message) => isFree(message.name));
    held = held.filter((message) => !isFree(message.name));
    for (const { arrive } of freed) arrive();
  },

  /** The server acts on the request, but its reply never arrives. Or a push never does. */
  lose(name: Message): void {
    fates.push({ name, fate: 'lost' });
  },
  /** The request never reaches the server. */
  loseRequest(name: RequestName): void {
    fates.push({ name, fate: 'unheard' });
  },
  /** The reply or push breaks off after its first bytes. */
  garble(name: Message): void {
    fates.push({ name, fate: 'garbled' });
  },

  /** The connections break, and both ends notice. */
  cut(): void {
    for (const socket of sockets) socket.end();
  },
  /** The connections carry nothing any more, but count as open. */
  goDead(): void {
    for (const socket of sockets) socket.isDead = true;
  },
};

/** Lays a new line to these servers. The client's end of the old one hears no more. */
export function layLine(to: LiveSite): void {
  for (const socket of sockets) {
    socket.onopen = socket.onclose = socket.onmessage = socket.onerror = null;
    socket.end();
  }
  servers = to;
  sockets = [];
  fates = [];
  held = [];
  holding.clear();
  line.isDown = false;
}
