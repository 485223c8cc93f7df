/**
 * Messages, the content of Data packages: a flag, the id of a request or its response, the route, the payload.
 * Client and server share this codec; each connection has its own, because the route dictionary is the connection's.
 *
 * @namespace pomelo
 */
import { error, log } from '#framework/log';
import { packBody, unpackBody } from './body.ts';
import { type ByteArray, join } from './byteArray.ts';

export enum MessageType {
  Request = 0,
  Notify = 1,
  Response = 2,
  Push = 3,
}

/** set in the flag when the route is a code of the dictionary */
export const MASK_COMPRESS_ROUTE = 1;
/** the bits of the flag that hold the message type */
export const MASK_TYPE = 14;
export const MASK_REQUEST = MessageType.Request << 1;
export const MASK_NOTIFY = MessageType.Notify << 1;
export const MASK_RESPONSE = MessageType.Response << 1;
export const MASK_PUSH = MessageType.Push << 1;

export interface MessageRecord {
  type: MessageType;
  msgID?: number;
  /** absent for a response, and when the dictionary lacks the code */
  route?: string;
  /** the packed text, when there is any */
  body?: string;
  /** the payload, when the body holds one */
  msg?: unknown;
}

const encoder = new TextEncoder();

export class Message {
  private codes = new Map<string, number>();
  private routes = new Map<number, string>();

  packRequest(id: number, route: string, payload: unknown): Uint8Array | undefined {
    return this.build(MASK_REQUEST, id, route, payload);
  }

  packNotify(route: string, payload: unknown): Uint8Array | undefined {
    return this.build(MASK_NOTIFY, -1, route, payload);
  }

  /** Without an id when it is below 0. Nothing, and an error in the log, when the route is too long to be written. */
  build(type: number, id: number, route: string, payload: unknown): Uint8Array | undefined {
    const code = this.codes.get(route);
    const head = [code ? type | MASK_COMPRESS_ROUTE : type];
    if (id >= 0) pushVarint(head, id);
    if (type !== MASK_RESPONSE) {
      const text = encoder.encode(route);
      if (code) head.push(code >> 8, code);
      else if (text.length <= 255) head.push(text.length, ...text);
      else return void error('Pomelo.Message: Maximum route length exceed.');
    }
    return join(head, packBody(payload));
  }

  /** Turns route compression on: `dictionary` maps routes to codes of two bytes. */
  setRouteCompress(dictionary: object | undefined): void {
    this.codes.clear();
    this.routes.clear();
    for (const [route, code] of Object.entries(dictionary ?? {})) {
      if (!Number.isInteger(code) || code < 0 || code > 0xffff) continue;
      this.codes.set(route, code);
      if (!this.routes.has(code)) this.routes.set(code, route);
    }
  }

  /** Bodies are always packed JSON; the protocol's other encoding is not in use. */
  setProtobuff(_protos: unknown): void {}

  /** The message of `length` bytes at `offset`; undefined when it breaks off before its body. */
  unpack(buffer: ByteArray, offset: number, length: number): MessageRecord | undefined {
    buffer.position = offset;
    const flag = buffer.readByte();
    const message: MessageRecord = { type: (flag & MASK_TYPE) >> 1 };
    if (message.type === MessageType.Request || message.type === MessageType.Response)
      message.msgID = readVarint(buffer);
    if (message.type !== MessageType.Response) message.route = this.readRoute(buffer, flag);
    const left = offset + length - buffer.position;
    if (left < 0) return undefined;
    if (left > 0) {
      message.body = buffer.readText(left);
      const payload = unpackBody(message.body);
      if (payload) message.msg = payload;
    }
    return message;
  }

  private readRoute(buffer: ByteArray, flag: number): string | undefined {
    if (!(flag & MASK_COMPRESS_ROUTE)) return buffer.readText(buffer.readByte());
    const code = buffer.readNumber(2);
    const route = this.routes.get(code);
    if (route === undefined) log('route null: ', code);
    return route;
  }
}

/** Seven bits a byte, the lowest first; the top bit says that more follow. */
function pushVarint(bytes: number[], value: number): void {
  let rest = value;
  for (; rest > 127; rest = Math.floor(rest / 128)) bytes.push((rest % 128) | 128);
  bytes.push(rest);
}

function readVarint(buffer: ByteArray): number {
  let value = 0;
  let byte: number;
  let weight = 1;
  do {
    byte = buffer.readByte();
    value += (byte & 127) * weight;
    weight *= 128;
  } while (byte & 128);
  return value;
}
