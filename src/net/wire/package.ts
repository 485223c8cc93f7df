/**
 * Packages, the frames of the game connection: a type, the length of the body in three bytes, the body.
 *
 * @namespace pomelo
 */
import { type ByteArray, join } from './byteArray.ts';

export enum PackageType {
  Handshake = 1,
  HandshakeAck = 2,
  Heartbeat = 3,
  Data = 4,
  Kick = 5,
}

export const HEADER_SIZE = 4;
export const MAX_BODY_SIZE = 0xffffff;

export interface PackageRecord {
  type: number;
  /** of the body, in bytes */
  length: number;
  /** where the message begins in the buffer; only Data packages have one */
  offset?: number;
  /** the text of any other package */
  body?: string;
}

const encoder = new TextEncoder();

export class Package {
  /** A Data package with `length` bytes of `bytes`. */
  packData(bytes: Uint8Array, offset = 0, length = bytes.length - offset): Uint8Array<ArrayBuffer> {
    return this.build(PackageType.Data, length, bytes, offset);
  }

  packControl(type: PackageType, text = ''): Uint8Array<ArrayBuffer> {
    const body = encoder.encode(text);
    return this.build(type, body.length, body);
  }

  build(type: PackageType, length: number, bytes: Uint8Array, offset = 0): Uint8Array<ArrayBuffer> {
    if (length > MAX_BODY_SIZE) throw new Error('Pomelo.Package: Maximum package body exceed.');
    return join([type, length >> 16, length >> 8, length], bytes.subarray(offset, offset + length));
  }

  /** Every complete package; a part of one stays in the buffer until the rest has arrived. */
  *unpackAll(buffer: ByteArray): Generator<PackageRecord> {
    while (buffer.bytesAvailable >= HEADER_SIZE) {
      const start = buffer.position;
      const record = this.unpack(buffer, start);
      if (!record) {
        buffer.position = start;
        return;
      }
      yield record;
    }
  }

  /** The package at `offset`, whose header has arrived; undefined while its end has not. */
  unpack(buffer: ByteArray, offset = 0): PackageRecord | undefined {
    buffer.position = offset;
    const type = buffer.readByte();
    const length = buffer.readNumber(3);
    if (buffer.bytesAvailable < length) return undefined;
    if (type !== PackageType.Data) return { type, length, body: buffer.readText(length) };
    const start = buffer.position;
    buffer.position += length;
    return { type, length, offset: start };
  }
}
