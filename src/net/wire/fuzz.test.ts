/*
 * Feeds damaged server data to the codec, the client and the request layer, and checks what must
 * hold whatever arrives. Random numbers come from a seed, so a failing round can be repeated from
 * the seed in its message. The codec must not throw; the layers above must answer their callers
 * the right number of times. Sockets are `FakeSocket`s, and time moves only when a test advances
 * `performance` and then the clock. One client or network lives through all rounds, so state left
 * over from one seed would show in the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { showLoad } from '../ports.ts';
import { Network } from '../requests/requestLayer.ts';
import { ByteArray, join } from './byteArray.ts';
import { Client } from './client.ts';
import { control, data, FakeSocket, handshake, push, response } from './fakeSocket.ts';
import { Message } from './message.ts';

const ROUNDS = 3000;

/** Numbers from 0 up to `below`, the same for the same seed. */
function randomOf(seed: number): (below: number) => number {
  // `Math.imul` keeps the product within 32 bits and `>>> 0` makes the state unsigned, so the
  // quotient stays below 1 and the result below `below`. For 0 it gives 0.
  let state = seed;
  return (below) => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
}

/** What a server at fault may send: sound packages, bent, cut, mixed with noise or holding what they should not. */
function damaged(random: (below: number) => number, id: number): Uint8Array {
  const noise = () => Uint8Array.from({ length: random(40) }, () => random(256));
  const sources = [
    () => response(id, { code: 0, remote: { level: 3 } }),
    () => push('chat', [1, 'x']),
    () => control(random(8), ['{"code":200}', '{"reason":', 'null', '[]', ''][random(5)]),
    () => data(join([random(16), id & 127], noise())),
    () => join([random(6), 0, 0, random(50)], noise()),
    () => join([4, 255, 255, 255], noise()),
    noise,
  ];
  const bytes = sources[random(sources.length)]();
  // Flips one bit in about a third of the cases. With empty bytes the index is 0, and a typed
  // array ignores a write beyond its end.
  if (random(3) === 0) bytes[random(bytes.length)] ^= 1 << random(8);
  return random(4) === 0 ? bytes.subarray(0, random(bytes.length)) : bytes;
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  vi.stubGlobal('WebSocket', FakeSocket);
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('any bytes can be read as a message', () => {
  const random = randomOf(1);
  const codec = new Message();
  codec.setRouteCompress({ chat: 1 });
  for (let i = 0; i < ROUNDS; i++) {
    const bytes = damaged(random, 1);
    // Offset and length are drawn without regard to the bytes, so they may also point past the
    // end.
    expect(() => codec.unpack(new ByteArray(bytes), random(5), random(60))).not.toThrow();
  }
});

test('whatever arrives, every request is answered once or hears of the end', () => {
  const client = new Client();
  let ended = false;
  for (const event of [Client.EVENT_CLOSE, Client.EVENT_KICK]) client.addEventListener(event, () => (ended = true));
  for (let seed = 0; seed < ROUNDS; seed++) {
    const random = randomOf(seed);
    const started = vi.fn();
    const answered = vi.fn();
    ended = false;
    client.init({ host: 'fuzz', port: seed }, started);
    const socket = FakeSocket.last;
    socket.open();
    // About one round in ten gets no greeting from the server. No request is made then, so only
    // `started` is owed an answer.
    const accepted = random(10) > 0;
    if (accepted) {
      socket.receive(handshake({ dict: { chat: 1 } }));
      client.request('game.handler.loginComplete', {}, answered);
    }
    // One to six pieces arrive. They use the current request id, so that some responses match the
    // open request and may come twice.
    for (let i = random(6); i >= 0; i--) socket.receive(damaged(random, Client._reqId));
    vi.advanceTimersByTime(25_000);
    clock.advance();
    socket.end();
    expect(started, `seed ${seed}`).toHaveBeenCalledOnce();
    expect(answered.mock.calls.length, `seed ${seed}`).toBeLessThanOrEqual(1);
    // An accepted request may stay unanswered only if the client announced a close or a kick.
    expect(!accepted || ended || answered.mock.calls.length === 1, `seed ${seed}`).toBe(true);
    expect(client.connected).toBe(false);
  }
});

test('whatever arrives, whoever asks the request layer hears once, and nobody waits on the screen', () => {
  let waits = 0;
  showLoad.fill((on) => {
    // Counts the waits that are open: every `on` needs its `off`, so the sum must be back at 0
    // when a round is over.
    waits += on ? 1 : -1;
  });
  const network = new Network();
  network.session = { isAuthenticated: true, gameHasLoggedIn: true };
  for (let seed = 0; seed < ROUNDS; seed++) {
    const random = randomOf(seed);
    // The first callback belongs to the connection, the other two to requests, which are made even
    // when no handshake came.
    const answers = [vi.fn(), vi.fn(), vi.fn()];
    const frame = (ms: number) => {
      vi.advanceTimersByTime(ms);
      clock.advance();
    };
    network.connect('fuzz', seed, answers[0]);
    const socket = FakeSocket.last;
    socket.open();
    if (random(10)) socket.receive(handshake());
    for (const answer of answers.slice(1)) network.request('game.handler.loginComplete', {}, answer);
    for (let i = random(6); i >= 0; i--) {
      socket.receive(damaged(random, Client._reqId));
      frame(random(2) * 2000);
    }
    if (random(2)) socket.end();
    else network.disconnect();
    // Answers need not come within the call that ends the connection; these frames give them time
    // to arrive.
    for (let i = 0; i < 3; i++) frame(200);
    expect(
      answers.map(({ mock }) => mock.calls.length),
      `seed ${seed}`,
    ).toEqual([1, 1, 1]);
    expect(waits, `seed ${seed}`).toBe(0);
  }
  showLoad.fill();
});
