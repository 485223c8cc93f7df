/*
 * Sends the requests of a player to a started server and follows quests, daily tasks and chests
 * through the replies. Progress is read from the full state at login, and later from patches whose
 * keys are paths such as questTarget.2. Where playing up to a quest would take too long, the
 * document in the server's world is changed directly, and the next day comes by moving the clock
 * handed to the server.
 */
import { expect, test } from 'vitest';
import { go } from '#content/tables/forward';
import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import { route } from '#net/route';
import { startServer } from '#server/start';
import { connect } from '#server/testing';

/**
 * Finds the first new inventory entry of this kind in a patch and cuts its id out of the path;
 * undefined if there is none.
 */
const sidOf = (patch: Record<string, { cid: number }>, cid: number) =>
  Object.entries(patch)
    .find(([path, value]) => path.startsWith('inventory.') && value.cid === cid)?.[0]
    .slice('inventory.'.length);

test('each quest is claimed once, when it is reached, and brings the next', async () => {
  const server = await startServer();
  const { ask } = await connect(server);
  const { init } = await ask(route.login, { id: 'somebody new', zone: '1' });
  const { remote } = init as { remote: { questTarget: object; inventory: Record<string, { cid: number }> } };
  const claim = async (id: number) => (await ask(route.claimQuestTarget, { id })).code;
  // The first quest is open but not reached, the second has no record yet. Both are refused with
  // the same code.
  expect([remote.questTarget, await claim(1), await claim(2)]).toEqual([{ 1: [0] }, code.CANT_CLAIM, code.CANT_CLAIM]);

  await ask(route.farmBoss, { type: 1 });
  await ask(route.claimFarmReward, { type: 1, boss: true });
  const first = await ask(route.claimQuestTarget, { id: 1 });
  // The claim itself must open quest 2 at 0, and a second claim of quest 1 must fail.
  expect([first.code, (first.remote as Record<string, unknown>)['questTarget.2'], await claim(1)]).toEqual([
    0,
    [0],
    code.CANT_CLAIM,
  ]);

  const pieces = first.reward as [number, number][];
  expect(pieces.filter(([cid]) => table.get('item', cid).class === ITEM_CLASS.EQUIP)).toHaveLength(2);
  const bag = first.remote as Record<string, { cid: number }>;
  // The last two things of the reward are taken as the equipment; the server names each piece by
  // an id found only in the patch.
  const eSids = pieces.slice(-2).map(([piece]) => sidOf(bag, piece));
  // A hero is recognised by having armors.
  const [hSid] = Object.keys(remote.inventory).filter((sid) => 'armors' in remote.inventory[sid]);
  const dressed = await ask(route.heroWearArmor, { eSids, hSid });
  // One request with two pieces has to count as two.
  expect((dressed.remote as Record<string, unknown>)['questTarget.2']).toEqual([2]);
  await server.close();
});

test('who has used the free Blitz before he is asked for one has done it', async () => {
  const server = await startServer();
  const { ask } = await connect(server);
  await ask(route.login, { id: 'quick', zone: '1' });
  // Found by where it leads, so the test does not depend on its number.
  const blitz = Object.values(table.getAll('questTarget') ?? {}).find(({ forward }) => forward === go.fastLoot);
  const [{ document }] = server.world.account('quick').players.values();
  // The quest before it is set to its full count, and so can be claimed without being played.
  document.questTarget = { [`${blitz?.prev}`]: [table.get('questTarget', `${blitz?.prev}`).count] };
  expect((await ask(route.moppingUp)).code).toBe(0);
  await ask(route.claimQuestTarget, { id: blitz?.prev });
  // The deed was done before this quest had a record, so progress must come from the document when
  // it begins.
  expect((await ask(route.claimQuestTarget, { id: blitz?.id })).code).toBe(0);
  await server.close();
});

test('the points of a day’s tasks open its chests, and are gone on the next', async () => {
  let now = Date.now();
  const server = await startServer({ now: () => now });
  const { ask } = await connect(server);
  const login = () => ask(route.login, { id: 'busy', zone: '1' });
  await login();
  const chest = { id: 1 };
  expect((await ask(route.claimAquest, chest)).code).toBe(code.CANT_CLAIM);
  await ask(route.signReward, {});
  for (let i = 0; i < 3; i++) await ask(route.farmBoss, { type: 1 });
  // Task 10 stands twice to show that its second claim is refused. The points of 10 and 2 together
  // open the chest.
  const tasks = [10, 10, 2];
  const codes = [];
  for (const id of tasks) codes.push((await ask(route.claimQuestRoutine, { id })).code);
  expect(codes).toEqual([0, code.CANT_CLAIM, 0]);
  expect([(await ask(route.claimAquest, chest)).code, (await ask(route.claimAquest, chest)).code]).toEqual([
    0,
    code.CANT_CLAIM,
  ]);

  // One day in milliseconds. Tasks and chest must be back at 0 after the new login, while the
  // count of sign-ins stays at 1.
  now += 86_400_000;
  const { remote } = (await login()).init as { remote: Record<string, Record<string, number[]>> };
  expect([remote.questRoutine[10], remote.aquest[1], remote.basicSignData]).toMatchObject([[0], [0], { count: 1 }]);
  await server.close();
});
