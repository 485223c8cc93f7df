/*
 * Follows a player's offices through their deeds, the rise to the next one and the rewards.
 * Requests go through a real server, while deeds are reported by calling `did` on the document
 * directly, so no fight or levy has to be played.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { route } from '#net/route';
import { did } from '#server/deeds';
import { startServer } from '#server/start';
import { connect } from '#server/testing';

test('an office asks for all its deeds, brings the next one, and pays once', async () => {
  const server = await startServer();
  const { ask } = await connect(server);
  await ask(route.login, { id: 'midway', zone: '1' });
  const [{ document }] = server.world.account('midway').players.values();
  const rise = async () => (await ask(route.upgradeTitle, {})).code;
  const claim = async (titleLv: number) => (await ask(route.claimTitleReward, { titleLv })).code;
  const { title } = document;

  expect(await rise()).toBe(code.FAIL);
  did(document, 'levy');
  expect(await rise()).toBe(0);
  expect([document.title, await rise()]).toEqual([title + 1, code.FAIL]);
  const refused = code.CANT_CLAIM;
  const claims = [];
  // `title` is still the old number here, though he has risen by one. So the old office and the
  // present one each pay, a repeat is refused, and so is the office above.
  for (const office of [title - 1, title, title, title + 1, title + 2]) claims.push(await claim(office));
  expect(claims).toEqual([refused, 0, refused, 0, refused]);
  await server.close();
});

test('deeds begin with the chapel, and what is reached already is done', async () => {
  const server = await startServer();
  const { ask } = await connect(server);
  await ask(route.login, { id: 'somebody new', zone: '1' });
  const [{ document }] = server.world.account('somebody new').players.values();
  const ids = () => Object.entries(document.questTitle).map(([id, [progress]]) => [Number(id), progress]);
  // The chapel is still closed, so this deed leaves no entry.
  did(document, 'idleLoot');
  expect(ids()).toEqual([]);
  document.level = 22;
  document.stage.stageId = 40;
  // A deed done zero times adds nothing itself, but it makes the server enter the goals and see
  // what level and stage already fulfil. Goal 11 is complete at once, which -1 stands for.
  did(document, 'asked', 0);
  expect(ids()).toEqual([
    [11, -1],
    [12, 1],
    [13, 0],
  ]);
  await server.close();
});
