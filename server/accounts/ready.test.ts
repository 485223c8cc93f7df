/*
 * Starts a world and works out each player's VIP level anew from his stage, to compare it with the
 * stored one.
 */
import { expect, test } from 'vitest';
import { table } from '#framework/table';
import { visitAs } from '#server/testing';

test('ready accounts have the VIP level that their stages have earned', async () => {
  const { server, end } = await visitAs('newcomer');
  const rungs = Object.values(table.getAll('nvip') ?? {});
  for (const { document } of server.world.players.values()) {
    const { nickName, nvip, stage, stat } = document;
    const passed = stage.stageId - 1;
    // Rungs count from level 0, hence the minus one: four rungs reached mean level 3.
    const earned = rungs.filter(({ rexp }) => rexp <= passed).length - 1;
    expect({ nickName, nvip, passed: stat.nrexp ?? 0 }).toEqual({ nickName, nvip: earned, passed });
  }
  await end();
});
