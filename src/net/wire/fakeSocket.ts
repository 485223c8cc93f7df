/** A websocket whose other end is the test: it says what arrives and sees what was sent. */
import { ByteArray, join } from './byteArray.ts';
import { RES_OK } from './client.ts';
import { MASK_PUSH, MASK_RESPONSE, Message, type MessageRecord } from './message.ts';
import { HEADER_SIZE, Package, PackageType } from './package.ts';

const packages = new Package();
/**
 * Its dictionary stays empty: pushes carry their route as text, and `requestOf` cannot name a
 * route that the client has compressed.
 */
const messages = new Message();

export class FakeSocket {
  static readonly OPEN = 1;
  /** the newest one */
  static last: FakeSocket;

  readyState = 0;
  binaryType = 'blob';
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: ArrayBuffer | string }) => void) | null = null;
  onerror: (() => void) | null = null;
  onclose: (() => void) | null = null;
  readonly sent: Uint8Array[] = [];

  constructor(readonly url: string) {
    // The code under test creates the socket itself, so this is how a test gets hold of it, once
    // the connection has been started.
    FakeSocket.last = this;
  }

  send(bytes: Uint8Array): void {
    this.sent.push(bytes);
  }

  close(): void {
    // No `onclose` here: `Link.close` takes its handlers off before it calls this. An end that
    // comes from the other side is `end` or `fail`.
    this.readyState = 3;
  }

  open(): void {
    this.readyState = FakeSocket.OPEN;
    this.onopen?.();
  }

  /** Everything arrives as one data event. */
  receive(...parts: Uint8Array[]): void {
    this.onmessage?.({ data: join(...parts).buffer });
  }

  fail(): void {
    this.readyState = 3;
    // The error comes before the close. An owner that closes its link on the error has removed
    // `onclose` by then, and the optional call skips it.
    this.onerror?.();
    this.onclose?.();
  }

  end(): void {
    this.readyState = 3;
    this.onclose?.();
  }
}

/**
 * A string goes out as it is, so a test can also send text that is no JSON; other values are
 * stringified.
 */
export const control = (type: PackageType, body?: unknown): Uint8Array =>
  packages.packControl(type, typeof body === 'string' || body === undefined ? body : JSON.stringify(body));

export const data = (message: Uint8Array | undefined): Uint8Array => packages.packData(message ?? new Uint8Array());

export const response = (id: number, payload: unknown): Uint8Array =>
  data(messages.build(MASK_RESPONSE, id, '', payload));

export const push = (route: string, payload: unknown): Uint8Array =>
  data(messages.build(MASK_PUSH, -1, route, payload));

export const handshake = (sys = {}): Uint8Array =>
  control(PackageType.Handshake, { code: RES_OK, sys, user: { id: 7 } });

/** What the client asked in a package that it sent. */
export const requestOf = (bytes: Uint8Array): MessageRecord | undefined =>
  messages.unpack(new ByteArray(bytes), HEADER_SIZE, bytes.length - HEADER_SIZE);
