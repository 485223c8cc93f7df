/*
 * Takes a new player through the first quest over a game connection: refused while unreached,
 * claimed after a boss is beaten, refused again. The second quest then opens and is filled by
 * raising a hero.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { startServer } from './start.ts';
import { connect } from './testing.ts';

test('each quest is claimed once, when it is reached, and brings the next', async () => {
  const server = await startServer();
  const { ask } = await connect(server);
  const { init } = await ask(route.login, { id: 'somebody new', zone: '1' });
  const { remote } = init as { remote: { questTarget: object; inventory: Record<string, { cid: number }> } };
  const claim = async (id: number) => (await ask(route.claimQuestTarget, { id })).code;
  expect([remote.questTarget, await claim(1), await claim(2)]).toEqual([{ 1: [0] }, code.CANT_CLAIM, code.CANT_CLAIM]);

  await ask(route.farmBoss, { type: 1 });
  await ask(route.claimFarmReward, { type: 1, boss: true });
  const first = await ask(route.claimQuestTarget, { id: 1 });
  // Quest 2 opens at 1, not 0: a goal with `reach` starts from what the player already has.
  expect([first.code, (first.remote as Record<string, unknown>)['questTarget.2'], await claim(1)]).toEqual([
    0,
    [1],
    code.CANT_CLAIM,
  ]);

  const sid = Object.keys(remote.inventory).find((sid) => 'armors' in remote.inventory[sid]) ?? '';
  const raised = await ask(route.upgradeHeroLevel, { sid, level: 2 });
  expect((raised.remote as Record<string, unknown>)['questTarget.2']).toEqual([3]);
  // Progress is capped at the goal's count, so the 3 above means that the quest is reached.
  expect(table.get('questTarget', 2).count).toBe(3);
  await server.close();
});
