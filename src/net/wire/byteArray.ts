/**
 * Bytes with a read position: what a socket received and nobody has read yet.
 *
 * @namespace pomelo
 */
import { log } from '#framework/log';

const decoder = new TextDecoder();

export class ByteArray {
  /** where the next read starts */
  position = 0;
  private bytes: Uint8Array;

  constructor(bytes: Uint8Array = new Uint8Array()) {
    this.bytes = bytes;
  }

  get length(): number {
    return this.bytes.length;
  }

  /** How many bytes nobody has read. */
  get bytesAvailable(): number {
    return this.bytes.length - this.position;
  }

  /** Adds received bytes; what was read is dropped, so the usual whole package is never copied. */
  append(bytes: Uint8Array): void {
    const rest = this.bytes.subarray(this.position);
    this.bytes = rest.length ? join(rest, bytes) : bytes;
    this.position = 0;
  }

  /** The next byte; 0 past the end, where only a broken package leads. */
  readByte(): number {
    return this.bytes[this.position++] ?? 0;
  }

  /** A big-endian unsigned number of `size` bytes. */
  readNumber(size: number): number {
    let value = 0;
    for (let i = 0; i < size; i++) value = value * 256 + this.readByte();
    return value;
  }

  readText(length: number): string {
    const start = this.position;
    this.position += length;
    return decoder.decode(this.bytes.subarray(start, this.position));
  }
}

export function join(...parts: ArrayLike<number>[]): Uint8Array<ArrayBuffer> {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** For debugging: logs the bytes, eight to a line. */
export function dumpByteArray(buffer: ByteArray): void {
  const { position } = buffer;
  log(`length: ${buffer.length}, big-endian`);
  buffer.position = 0;
  for (let start = 0; start < buffer.length; start += 8) {
    const row = Array.from({ length: 8 }, () => buffer.readByte());
    log(`${start}-${start + 7}: ${row.join(' ')}`);
  }
  buffer.position = position;
}
