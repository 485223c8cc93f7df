/*
 * Pins the wire format byte by byte, then reads the same bytes back. Packages are the outer frame
 * of four header bytes and a body; messages are the content of Data packages, and `read` decodes
 * one without its frame. The route dictionary is state of a `Message`, so tests that compress
 * routes keep their own codec, while the one `Package` holds no state and serves them all. The
 * later tests cover arrival in pieces, number parsing and secrets in bodies.
 */
import { expect, test, vi } from 'vitest';
import { Secret } from '#framework/log/secret';
import { guardNumbers, packBody, unpackBody } from './body.ts';
import { ByteArray, join } from './byteArray.ts';
import { MASK_PUSH, MASK_RESPONSE, Message, MessageType } from './message.ts';
import { MAX_BODY_SIZE, Package, PackageType } from './package.ts';

const utf8 = (text: string) => [...new TextEncoder().encode(text)];
const login = 'connector.handler.login';
const packages = new Package();

/**
 * Without a codec the dictionary is empty, so only routes written as text can be resolved. A
 * message that could not be packed is read as zero bytes.
 */
function read(message: Uint8Array | undefined, codec = new Message()) {
  const bytes = message ?? new Uint8Array();
  return codec.unpack(new ByteArray(bytes), 0, bytes.length);
}

test('control packages', () => {
  expect([...packages.packControl(PackageType.HandshakeAck)]).toEqual([2, 0, 0, 0]);
  expect([...packages.packControl(PackageType.Heartbeat)]).toEqual([3, 0, 0, 0]);
  // The length counts bytes, not characters: the text has seven characters, but é takes two bytes
  // in UTF-8, which makes 8.
  expect([...packages.packControl(PackageType.Kick, '{"é":1}')]).toEqual([5, 0, 0, 8, ...utf8('{"é":1}')]);
});

test('the length of a body has three bytes', () => {
  expect([...packages.packData(new Uint8Array(MAX_BODY_SIZE)).subarray(0, 4)]).toEqual([4, 255, 255, 255]);
  expect(() => packages.packData(new Uint8Array(MAX_BODY_SIZE + 1))).toThrow('Maximum package body exceed.');
});

test('a request by the text of its route and by its code', () => {
  const codec = new Message();
  const body = [...packBody({ zone: '1' })];
  expect([...(codec.packRequest(1, login, { zone: '1' }) ?? [])]).toEqual([0, 1, 23, ...utf8(login), ...body]);
  // 0x105 is written as the bytes 1 and 5, and the flag gains the compression bit: 0 becomes 1.
  // Code 0 is falsy in `build`, so that route still goes out as text.
  codec.setRouteCompress({ [login]: 0x105, unset: 0 });
  expect([...(codec.packRequest(1, login, { zone: '1' }) ?? [])]).toEqual([1, 1, 1, 5, ...body]);
  expect([...(codec.packNotify('unset', {}) ?? [])].slice(0, 7)).toEqual([2, 5, ...utf8('unset')]);
});

// An id goes out in groups of seven bits, lowest first: 300 is 2 * 128 + 44, so 44 | 128 = 172
// comes first, then 2. The last row exceeds 32 bits, where bit shifts in place of the divisions
// would lose the upper part.
test.each([
  [127, [127]],
  [128, [128, 1]],
  [300, [172, 2]],
  [2 ** 40 + 1, [129, 128, 128, 128, 128, 32]],
])('message id %i', (id, bytes) => {
  const message = new Message().build(MASK_RESPONSE, id, '', {});
  expect([...(message ?? [])].slice(1, 1 + bytes.length)).toEqual(bytes);
  expect(read(message)).toMatchObject({ type: MessageType.Response, msgID: id, msg: {} });
});

// The length of a route is written in a single byte, so 256 cannot be expressed and `build`
// returns undefined instead of a message.
test('a route of 255 bytes is the longest', () => {
  const codec = new Message();
  expect(read(codec.packNotify('r'.repeat(255), {}))?.route).toHaveLength(255);
  expect(codec.packNotify('r'.repeat(256), {})).toBeUndefined();
});

test('a push brings any JSON object, by a known code or an unknown one', () => {
  // The lone surrogate at the end of the name has no UTF-8 form; it survives the trip only when
  // the body carries it as a JSON escape.
  const payload = { name: '赵云\u{1F409}\ud800', list: [1.5, null, ''] };
  const [server, client] = [new Message(), new Message()];
  server.setRouteCompress({ chat: 7, mail: 8 });
  // Two routes share code 7, and reading gives the first. 65543 is 0x10007, whose lower two bytes
  // are also 7, so it must be refused rather than cut; the string '8' is no integer, which leaves
  // code 8 unknown here.
  client.setRouteCompress({ chat: 7, talk: 7, far: 65543, odd: '8' });
  expect(read(server.build(MASK_PUSH, -1, 'chat', payload), client)).toMatchObject({ route: 'chat', msg: payload });
  const unknown = read(server.build(MASK_PUSH, -1, 'mail', payload), client);
  expect(unknown?.route).toBeUndefined();
  expect(unknown?.msg).toMatchObject({ name: payload.name });
});

// The first byte is the flag: 4 is a response, 6 a push with its route as text. In the last three
// rows reading runs past the given length, so `left` falls below 0 and the whole record is
// dropped.
test.each([
  ['no body', [4, 1], { type: MessageType.Response, msgID: 1 }],
  ['a body that is no JSON', [4, 1, 65], { type: MessageType.Response, msgID: 1, body: 'A' }],
  ['an id that never ends', [4, 255, 255], undefined],
  ['a route that is cut off', [6, 9, 65], undefined],
  ['nothing at all', [], undefined],
])('a message with %s', (_, bytes, record) => {
  expect(read(new Uint8Array(bytes))).toEqual(record);
});

test('packages are read as far as they have arrived', () => {
  const [first, second, third] = ['a', 'b', 'c'].map((text) => packages.packControl(PackageType.Kick, text));
  const buffer = new ByteArray();
  const texts = () => [...packages.unpackAll(buffer)].map(({ body }) => body);
  buffer.append(join(first, second, third.subarray(0, 2)));
  expect(texts()).toEqual(['a', 'b']);
  // Now the header is complete but its one body byte is missing. `unpackAll` must set the position
  // back to the header, or the next call would take the body for a new header.
  buffer.append(third.subarray(2, 4));
  expect(texts()).toEqual([]);
  buffer.append(join(third.subarray(4), first));
  expect(texts()).toEqual(['c', 'a']);
  expect(buffer.bytesAvailable).toBe(0);
});

test('numbers that a web view cannot read count as absent', () => {
  const broken = vi.fn((text: string, reviver?: (name: string, value: unknown) => unknown) =>
    JSON.parse(text, (name, value) => {
      // The value is spoilt before the caller's reviver sees it, as a faulty parser would do it. A
      // sound parser comes back unwrapped, which the last line checks by identity.
      const seen = value === 12291.8 ? Number.NaN : value;
      return reviver ? reviver(name, seen) : seen;
    }),
  );
  expect(guardNumbers(broken)('{"a":12291.8,"b":1}')).toEqual({ b: 1 });
  expect(guardNumbers(JSON.parse)).toBe(JSON.parse);
});

test('only the wire sees a secret', () => {
  const payload = { id: 'rich', password: new Secret('桃园') };
  expect(JSON.stringify(payload)).not.toContain('桃园');
  expect(unpackBody(new TextDecoder().decode(packBody(payload)))).toEqual({ id: 'rich', password: '桃园' });
});
