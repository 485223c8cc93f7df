import { afterEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { countLive, watchLive } from '#engine/live';
import { kuser } from '#framework/kuser';
import { appendToConsole, consoleCreated } from '#framework/log';
import { LOG_ERROR } from '#framework/log/logLevels';
import { table } from '#framework/table';
import { logOut } from '#player/fakeLogin';
import { logInWithHeroes } from './fakeHeroes.ts';

afterEach(() => {
  logOut();
  consoleCreated.fill();
  appendToConsole.fill();
  vi.restoreAllMocks();
});

/** What waits for the end of the frame runs, and what waits for that. */
function settle(): void {
  clock.advance();
  clock.advance();
}

/** Each computation asks for the office of the player twice. */
function countComputations(change: () => void): number {
  settle();
  const get = vi.spyOn(table, 'get');
  change();
  settle();
  const asked = get.mock.calls.filter(([name]) => name === 'title').length;
  get.mockRestore();
  return asked / 2;
}

test('gold lights and puts out dots, and computes no properties', () => {
  const { remote, heroManage, embattle } = logInWithHeroes();
  settle();
  const fights = heroManage.heroes[embattle.embattleHeroSids[0]];
  const [gold] = kuser.inventory.getItemClass(1).sidList;
  expect(fights.upSkill.value).toBeGreaterThan(0);
  expect(countComputations(() => remote.apply({ [`inventory.${gold}.cnt`]: 0 }))).toBe(0);
  expect(fights.upSkill.value).toBe(0);
});

test('a hero who takes another form goes on fighting, and is somebody else', () => {
  const { remote, heroManage, embattle } = logInWithHeroes();
  settle();
  const before = heroManage.heroes[embattle.embattleHeroSids[0]];
  const next = Object.values(table.getAll('item') ?? {}).find(({ class: kind, id }) => kind === 6 && id !== before.cid);
  remote.apply({ [`inventory.${before.sid}.cid`]: next?.id });
  const after = heroManage.heroes[before.sid];
  expect(after).not.toBe(before);
  expect([after.cid, after.dsIsEmbattle.value, after.isCostItem()]).toEqual([next?.id, true, false]);
});

test('a document with gaps gives all that is not missing', () => {
  const errors: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((text, level) => level === LOG_ERROR && errors.push(text));
  const { embattle, heroManage } = logInWithHeroes((document) => {
    const [sid] = Object.keys(document.embattle.main_1[0]);
    document.inventory['9001'] = { cid: 123456789, cnt: 1 };
    document.inventory[sid] = {
      ...document.inventory[sid],
      armors: { 1: '8888' },
      gem: undefined,
      treasure: undefined,
    };
    document.embattle.main_1 = { 0: { ...document.embattle.main_1[0], 7777: 9 } };
    Object.assign(document, { assist: undefined, fettEn: undefined, talent: undefined });
  });
  settle();
  expect(embattle.dsEmbattlePower.value).toBeGreaterThan(0);
  expect(heroManage.dsHerosHadSorted.value.length).toBeGreaterThan(5);
  expect(errors).toHaveLength(2); // the thing that no table knows, the hero who is not there
});

test('a hundred logins leave nothing behind', () => {
  watchLive(true);
  for (let i = 0; i < 100; i++) {
    logInWithHeroes();
    settle();
    logOut();
  }
  settle();
  expect(countLive()).toEqual({});
  watchLive(false);
}, 120_000);
