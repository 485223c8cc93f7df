/*
 * Breaks encoded records at random places, decodes and plays them, and expects each fight that
 * gets under way to report its end exactly once. The random numbers come from a seeded generator,
 * so a record that fails turns up again in the next run.
 */
import { afterEach, expect, test } from 'vitest';
import { addEventListener, clearEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { duel } from '../fakeDuel.ts';
import { FakeFight } from '../fakeFight.ts';
import { simulated } from '../fakeSimulation.ts';
import { decode } from '../record/decode.ts';
import { encode } from '../record/encode.ts';

let fight: FakeFight;
afterEach(() => {
  fight.close();
  clearEventListener();
});

/** The same numbers each time. */
function* numbers(seed: number): Generator<number, never> {
  for (let state = seed; ; ) {
    // Seed 7 gives 117649 first. The product stays below 2^53, so no digit is lost, and as the
    // modulus is prime the state does not fall to 0.
    state = (state * 16_807) % 2_147_483_647;
    yield state / 2_147_483_647;
  }
}

test('damaged records end all the same, once', () => {
  const random = numbers(7);
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random.next().value * list.length)];
  const junk = [null, -1, 0.5, 1e9, 'text', [], {}, [[]], true, 630012];
  const { decode: _decoded, ...small } = encode(duel());
  const { decode: _also, ...large } = encode(simulated());
  const damage = (part: Record<string, unknown>): void => {
    const key = pick(Object.keys(part));
    const inner = part[key];
    if (inner && typeof inner === 'object' && Object.keys(inner).length && random.next().value < 0.8) {
      // Cuts the list off at the picked place: key 2 leaves the entries 0 and 1.
      damage(inner as Record<string, unknown>);
    } else if (Array.isArray(part) && random.next().value < 0.3) part.length = Number(key);
    else if (random.next().value < 0.3) delete part[key];
    else part[key] = pick(junk);
  };
  let played = 0;
  for (let i = 0; i < 1000; i++) {
    const sent = i % 10 ? small : large;
    const damaged = structuredClone(sent) as unknown as Record<string, unknown>;
    for (let places = 1 + (i % 3); places; places--) damage(damaged);
    const battleRecord = decode(JSON.parse(JSON.stringify(damaged)));
    if (!battleRecord.init?.armies) continue; // the view ends it at once
    played++;
    let ends = 0;
    addEventListener(evtd.BATTLE_END, () => ends++);
    fight = new FakeFight(battleRecord);
    if (i % 2) fight.watch(2);
    fight.replay.skip();
    // Goes on after the skip, so that a second end would be counted too.
    fight.watch(2);
    expect(ends, JSON.stringify(damaged)).toBe(1);
    fight.close();
    clearEventListener();
  }
  // Without this the test would also pass if nearly all records were too broken to be played.
  expect(played).toBeGreaterThan(200);
});
