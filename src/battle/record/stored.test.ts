import { afterEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { network } from '#net/network';
import { logIn, logOut } from '#player/fakeLogin';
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
    done((id === 'lost line' ? null : { users: { battleRes } }) as never);
  });
  const done = vi.fn();
  dbBattle.request(['won', 'lost line', 'beaten'], -1, done);
  await expect.poll(() => clock.advance() ?? done.mock.calls.length).toBe(1);
  expect(asked).toEqual(['won', 'lost line', 'beaten'].map((id) => ({ id, zone: 3 })));
  const winOf = (id: string) => dbBattle.get(id, false)?.win;
  expect(['won', 'lost line', 'beaten'].map(winOf)).toEqual([true, undefined, false]);
});
