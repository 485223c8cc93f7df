/*
 * Follows the online time of one player through play, absence and a new day, with a clock that the
 * test moves by hand. Time is gathered by regular `sync` requests, then checked through claims and
 * in the activity's record.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { OneDay, OneHour, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { connect, visitAs } from './testing.ts';

const ONLINE = 2961;
/** In China it is noon. */
const NOON = Date.UTC(2027, 0, 5, 4);

test('time online is paid step by step, does not run while somebody is away, and begins anew each day', async () => {
  let now = NOON;
  const { server, guest, document, end } = await visitAs('somebody', { now: () => now });
  const claim = async (who = guest) => (await who.ask(route.claimActivity, { actId: ONLINE })).code;
  const wait = async (minutes: number) => {
    // Goes in steps of three minutes with a `sync` after each, so the server sees the time pass
    // bit by bit.
    for (let i = 0; i < minutes; i += 3) {
      now += 3 * OneMinute;
      await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
    }
  };
  await wait(3);
  expect(await claim()).toBe(code.CANT_CLAIM);
  await wait(3);
  // Six minutes are enough for the first step, which is paid only once.
  expect([await claim(), await claim()]).toEqual([code.OK, code.CANT_CLAIM]);
  guest.client.disconnect();
  // The server notices the disconnect a little later. The clock must wait for that, or the three
  // hours could pass while he still counts as present.
  await expect.poll(() => server.world.visitors.size).toBe(0);
  now += 3 * OneHour;
  const again = await connect(server);
  await again.ask(route.login, { id: 'somebody', zone: '1' });
  // Still the six minutes from before: the hours away have added nothing.
  expect(document.activity[ONLINE].record).toMatchObject({ onlineTime: 6 * OneMinute, claim: { 1: 1 } });
  now += OneDay;
  await again.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // The first `sync` of the new day has emptied both the time and the claims.
  expect(document.activity[ONLINE].record).toMatchObject({ onlineTime: 0, claim: {} });
  again.client.disconnect();
  await end();
});
