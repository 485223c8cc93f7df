/** One client's websocket: its requests come in, responses, pushes and a kick go out. */
import type { WebSocket } from 'ws';
import { code } from '#framework/code';
import { route as routes } from '#net/route';
import { ByteArray } from '#net/wire/byteArray';
import { RES_OK } from '#net/wire/client';
import { MASK_PUSH, MASK_RESPONSE, Message, type MessageRecord, MessageType } from '#net/wire/message';
import { HEADER_SIZE, Package, type PackageRecord, PackageType } from '#net/wire/package';
import type { Faults, Moment } from './faults.ts';
import type { Account, Player } from './world.ts';

export type Reply = { code: number; [field: string]: unknown };
type Answer = (connection: Connection, route: string, payload: unknown) => Reply;

const HEARTBEAT = 20;

/** In bytes. Requests are short, and a packed one may unpack to a thousand times its size. */
export const LARGEST_REQUEST = 16 * 1024 + HEADER_SIZE;

/** In bytes: what waits for a client that does not read lies in the server's memory. */
const MOST_UNREAD = 8_000_000;

const dictionary = Object.fromEntries([...new Set(Object.values(routes).flat())].map((route, i) => [route, i + 1]));

export class Connection {
  /** whoever asked for the realm list or logged in */
  account?: Account;
  /** it came through a publisher, who takes the money */
  hasPublisher = false;
  /** of the client, when its publisher has told */
  edition?: string;
  /** set from the login on */
  player?: Player;
  private calls: (() => unknown)[] = [];
  private readonly buffer = new ByteArray();
  private readonly packages = new Package();
  private readonly messages = new Message();

  constructor(
    private readonly socket: WebSocket,
    private readonly answer: Answer,
    private readonly faults: Faults,
    private readonly log: (line: string) => void,
  ) {
    socket.on('message', (data: Buffer) => this.receive(data));
    socket.on('error', (failure) => {
      log(`a connection failed: ${failure.message}`);
      socket.terminate();
    });
  }

  get isOpen(): boolean {
    return this.socket.readyState === this.socket.OPEN;
  }

  /** Runs as soon as the reply to the present request has left, or was lost, and before the next one is heard. */
  afterReply(call: () => unknown): void {
    this.calls.push(call);
  }

  push(fields: object): void {
    const message = this.messages.build(MASK_PUSH, -1, 'push', fields);
    if (message) this.send(this.packages.packData(message));
  }

  /** Tells the client why it has to go, and closes. */
  kick(reason?: string): void {
    this.socket.send(this.packages.packControl(PackageType.Kick, JSON.stringify({ reason })));
    this.socket.close();
  }

  /** Ends without a word, as a lost network does. */
  drop(): void {
    this.socket.terminate();
  }

  private receive(data: Buffer): void {
    this.buffer.append(new Uint8Array(data));
    for (const received of this.packages.unpackAll(this.buffer)) {
      if (received.type === PackageType.Handshake) this.greet();
      else if (received.type === PackageType.Data) this.onData(received);
    }
    if (this.buffer.bytesAvailable > LARGEST_REQUEST) this.drop();
  }

  private greet(): void {
    const sys = { heartbeat: HEARTBEAT, dict: dictionary };
    this.socket.send(this.packages.packControl(PackageType.Handshake, JSON.stringify({ code: RES_OK, sys, user: {} })));
    this.messages.setRouteCompress(dictionary);
  }

  private onData({ offset = 0, length }: PackageRecord): void {
    const message = this.messages.unpack(this.buffer, offset, length);
    if (!message) this.drop();
    if (message?.type !== MessageType.Request) return;
    this.handle(message);
    for (const call of this.calls.splice(0)) this.guard(call);
  }

  private guard(call: () => unknown): void {
    try {
      call();
    } catch (failure) {
      this.log(`after a reply: ${failure instanceof Error ? failure.stack : failure}`);
    }
  }

  private handle(message: MessageRecord): void {
    const route = message.route ?? '';
    const loses = (moment: Moment) => this.faults.loses(moment, route, message.msg);
    const reply = loses('loseRequest') ? undefined : this.answer(this, route, message.msg);
    if (!reply || loses('loseReply')) {
      this.drop();
      return;
    }
    const id = message.msgID ?? 0;
    try {
      this.respond(id, reply);
    } catch (failure) {
      this.log(`the reply to ${route} cannot be packed: ${failure}`);
      this.respond(id, { code: code.FAIL, detail: route });
    }
    if (loses('loseRest')) this.drop();
  }

  private respond(id: number, reply: Reply): void {
    const response = this.messages.build(MASK_RESPONSE, id, '', reply);
    if (response) this.send(this.faults.pack(response, this.packages));
  }

  private send(bytes: Uint8Array): void {
    if (this.socket.bufferedAmount > MOST_UNREAD) {
      this.log('a connection does not read what it is sent');
      this.drop();
      return;
    }
    if (this.faults.delay) setTimeout(() => this.socket.send(bytes), this.faults.delay).unref();
    else this.socket.send(bytes);
  }
}
