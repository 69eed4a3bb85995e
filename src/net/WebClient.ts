import {
  BitUtils,
  ByteReader,
  FrameCutter,
  OK_DEFAULT,
  OK_INVALID_REQUEST,
  pushes,
  recordsById,
  requests,
} from '@/protocol';
import { EventBus } from './EventBus';
import type { EventName, Payload, ReplyName } from './events';
import { type Question, Questions } from './Questions';
import { WSConst } from './WSConst';

const OPEN = 1;
const ID_BYTES = 4;
/** Where a network swallows the attempt to connect, a browser would go on for minutes. */
const CONNECTING_MS = 20_000;
/** Twice this long a connection may be silent: a phone that has just woken up may need that to find its network. */
const SILENCE_MS = 7500;

/** Both connections read both servers' messages: the login server, too, announces a disconnect by a push. */
const decoders = recordsById(requests, pushes);

function socketUrl(address: string): string {
  const url = WSConst.ISWS ? `wss://${address}` : `ws://${address}/ws`;
  return url.replace(/[\r\n]/g, '');
}

/** Bodies hold passwords and tokens, so no more than this is ever logged. */
function logMessage(direction: 'sent' | 'received', body: Uint8Array): void {
  if (body.length >= ID_BYTES)
    console.debug(`${direction} cmd:${new ByteReader(body).readInt()}, ${body.length} bytes`);
}

/**
 * The connection to one server. Each message that arrives is emitted under its `NetConst` name. Subscriptions
 * belong to this object rather than to its socket, so they outlive a reconnect.
 */
export class WebClient extends EventBus {
  /** Kept for a reconnect. `socketUrl` adds the scheme and the path. */
  url = '';
  private socket: WebSocket | undefined;
  /** Runs out unless something is heard. */
  private deadline: ReturnType<typeof setTimeout> | undefined;
  private questions = new Questions();

  get isOpen(): boolean {
    return this.socket?.readyState === OPEN;
  }

  /** The outcome arrives as `onopen`, or as `onerror` and `onclose`. An earlier socket ends without an event. */
  connect(address: string): void {
    this.closeQuietly();
    this.url = address;
    try {
      const socket = new WebSocket(socketUrl(address));
      this.socket = socket;
      this.listen(socket, address);
      this.deadline = setTimeout(() => this.drop(), CONNECTING_MS);
    } catch (error) {
      // A malformed address, or a plain socket from a secure page. Callers wait for an event, as for any failure.
      console.error(`No socket can be opened to ${address}`, error);
      this.deadline = setTimeout(() => {
        this.emit('onerror', new Event('error'));
        this.emit('onclose', new Event('close'));
      });
    }
  }

  /** Sends a request's body. While the socket is not open it is dropped: there is no queue and no retry. */
  send(body: Uint8Array): void {
    if (!this.isOpen) return;
    logMessage('sent', body);
    this.socket?.send(BitUtils.encode(body));
  }

  /**
   * Counts the connection as lost unless something is heard soon: it may have died without a sign. To be called with a
   * request that the server surely answers.
   */
  expectSign(): void {
    // In two halves: the end of a phone's sleep may end one at once, before what has arrived is heard.
    const wait = (then: () => void) => setTimeout(then, SILENCE_MS);
    if (this.isOpen) this.deadline ??= wait(() => (this.deadline = wait(() => this.drop())));
  }

  /** Sends a request, unless it repeats one that the player is tired of waiting for: he means that one, and wants it once. */
  ask(id: number, body: Uint8Array): Question<never> {
    const event = String(id) as EventName;
    const asked = this.questions.findAbandoned(event, body);
    if (!asked) this.send(body);
    return asked ?? this.questions.add(event, body);
  }

  /**
   * Hears what each accepted reply of one kind tells, whoever asked: for a copy of the server's state. What follows one
   * request belongs to that request.
   */
  follow<Event extends ReplyName>(event: Event, handler: (reply: Payload<Event>) => void, owner: object): void {
    this.on(event, (reply) => reply.ok === OK_DEFAULT && handler(reply), owner);
  }

  /** `onclose` follows, as it does for a lost connection. */
  close(): void {
    if (!this.isOpen) return;
    console.debug('主动断开');
    this.socket?.close();
  }

  /** Ends the socket, whatever its state, without an event. What it was asked is never answered. */
  closeQuietly(): void {
    this.endWait();
    this.questions = new Questions();
    const { socket } = this;
    if (!socket) return;
    this.socket = undefined;
    socket.onopen = null;
    socket.onmessage = null;
    socket.onclose = null;
    // Closing a socket that is still connecting raises an error, which Node throws unless someone listens.
    socket.onerror = () => {};
    socket.close();
  }

  /** Ends a connection that is of no more use, and reports it as lost. */
  drop(): void {
    this.closeQuietly();
    this.emit('onclose', new Event('close'));
  }

  private endWait(): void {
    clearTimeout(this.deadline);
    this.deadline = undefined;
  }

  private listen(socket: WebSocket, address: string): void {
    const cutter = new FrameCutter();
    socket.binaryType = 'arraybuffer';
    socket.onopen = (event) => {
      console.debug('服务器连接成功.');
      this.endWait();
      // What was asked before was never sent.
      this.questions = new Questions();
      this.emit('onopen', event);
    };
    socket.onerror = (event) => {
      console.debug('onerror:', address);
      this.emit('onerror', event);
    };
    socket.onclose = (event) => {
      console.debug('onclose:', address);
      this.endWait();
      this.emit('onclose', event);
    };
    socket.onmessage = ({ data }) => {
      if (typeof data === 'string') return;
      this.endWait();
      cutter.append(new Uint8Array(data));
      this.receive(socket, cutter);
    };
  }

  private receive(socket: WebSocket, cutter: FrameCutter): void {
    try {
      // A listener may reconnect, and what the old socket still holds must not reach the new session.
      for (let body = cutter.next(); body && this.socket === socket; body = cutter.next()) this.dispatch(body);
    } catch (error) {
      if (this.socket !== socket) return;
      console.error('协议出错.', error);
      this.drop();
    }
  }

  /** The asker of a reply hears it last, when the managers have taken what it tells. */
  protected override deliver(event: EventName, payload: unknown): void {
    const question = this.questions.settle(event);
    super.deliver(event, payload);
    this.tell(event, () => question?.answered?.(payload as never));
  }

  private dispatch(body: Uint8Array): void {
    if (body.length < ID_BYTES) return;
    logMessage('received', body);
    const reader = new ByteReader(body);
    const id = reader.readInt();
    const decoder = decoders[id];
    if (!decoder) return;
    const event = String(id) as EventName;
    let message: unknown;
    try {
      message = decoder.readBody(reader);
    } catch (error) {
      console.error(`Message ${id} could not be decoded`, error);
      // Whoever asked is refused without a reason.
      this.tell(event, () => this.questions.settle(event)?.answered?.({ ok: OK_INVALID_REQUEST } as never));
      return;
    }
    this.deliver(event, message);
  }
}
