/*
 * Two players on one server, of whom only the guest ever joins the channel, show who gets a
 * channel's pushes. Each strike carries its own number, so the list of numbers heard tells exactly
 * which strikes arrived.
 */
import { expect, test } from 'vitest';
import { route } from '#net/route';
import { isFollowed, tellChannel } from './channels.ts';
import { connect, visitAs } from './testing.ts';

test('whoever has joined a channel hears it, in his realm, on this line, until he leaves', async () => {
  const { server, guest, document, end } = await visitAs('midway');
  const { world } = server;
  const { zoneId } = document;
  const other = await connect(server);
  await other.ask(route.login, { id: 'rich', zone: '1' });
  const turn = (to: 0 | 1) => guest.ask(route.switchChannel, { channel: 'boss', switch: to, inZone: true });
  const heard = () => [guest, other].map(({ pushes }) => pushes.flatMap(({ boss = [] }) => boss));
  // Replies come over the same line as pushes, so once both have been answered, anything pushed
  // earlier is already in `pushes`.
  const strike = async (zone: number, hp: number) => {
    tellChannel(world, zone, 'boss', { boss: hp });
    await Promise.all([guest, other].map(({ ask }) => ask(route.queryEntry))); // what was pushed before has arrived
  };
  await strike(zoneId, 100);
  expect((await turn(1)).code).toBe(0);
  expect(isFollowed(world, zoneId, 'boss')).toBe(true);
  await strike(zoneId, 90);
  await strike(zoneId + 1, 80);
  await turn(0);
  await strike(zoneId, 70);
  // 100 came before joining, 80 went to another realm and 70 came after leaving, so only 90 is
  // heard.
  expect(heard()).toEqual([[90], []]);

  await turn(1);
  guest.client.disconnect();
  const back = await connect(server);
  await back.ask(route.login, { id: 'midway', zone: '1' });
  // What was joined belongs to the connection, not the account, so the new line follows nothing.
  expect(isFollowed(world, zoneId, 'boss')).toBe(false);
  back.client.disconnect();
  other.client.disconnect();
  await end();
});
