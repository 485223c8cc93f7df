/*
 * Follows a fight from the network call to the decoded record, by both ways of fetching:
 * `dbBattle` posts one request per id, `fetchReplay` gets a single file. The network is mocked and
 * answers at once.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { network } from '#net/network';
import { logIn, logOut } from '#player/fakeLogin';
import { duel } from '../fakeDuel.ts';
import { encode } from './encode.ts';
import { fetchReplay } from './fetchReplay.ts';
import { dbBattle } from './stored.ts';

afterEach(() => {
  vi.restoreAllMocks();
  logOut();
  clock.reset();
});

test('fights that are wanted together are asked for one by one, and come decoded', async () => {
  logIn({ remote: { zoneId: 3 } });
  const asked: unknown[] = [];
  vi.spyOn(network, 'httpPost').mockImplementation((_url, payload, done) => {
    asked.push(payload);
    const { id } = payload as { id: string };
    const battleRes = { init: {}, rounds: [], win: id === 'won' };
    // A null reply stands for a fight that cannot be had; the other two must still arrive.
    done((id === 'lost line' ? null : { users: { battleRes } }) as never);
  });
  const done = vi.fn();
  dbBattle.request(['won', 'lost line', 'beaten'], -1, done);
  // The clock moves on with each poll, until the batch has been answered.
  await expect.poll(() => clock.advance() ?? done.mock.calls.length).toBe(1);
  expect(asked).toEqual(['won', 'lost line', 'beaten'].map((id) => ({ id, zone: 3 })));
  const winOf = (id: string) => dbBattle.get(id, false)?.win;
  expect(['won', 'lost line', 'beaten'].map(winOf)).toEqual([true, undefined, false]);
});

test('a kept replay is read, or else there is none, and its id leads nowhere but to it', () => {
  // `{}` is valid JSON but decodes to a record without armies, so it counts as none, like the text
  // that does not parse.
  const texts = [JSON.stringify(encode(duel())), '<html>', '{}', null];
  const get = vi.spyOn(network, 'httpGet').mockImplementation((_url, done) => done(texts.shift() ?? null));
  const seen: unknown[] = [];
  for (let i = 0; i < 4; i++) fetchReplay('../a?b', (record) => seen.push(record?.rounds?.length));
  expect(seen).toEqual([duel().rounds?.length, undefined, undefined, undefined]);
  // Slash and question mark are escaped, so the id stays one part of the path.
  expect(get.mock.lastCall?.[0]).toMatch(/\/\.\.%2Fa%3Fb\.json$/);
});
