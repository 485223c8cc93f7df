/*
 * Checks how heroes, their dots and their strength follow the player's document. A test logs in
 * with a document that it may edit first, sends changes through remote.apply as the server would,
 * and reads the results from the managers. Most values are computed at the end of a frame, so
 * settle() usually comes between a change and its check. The player is shared through kuser, which
 * is why a logout follows each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { heroId } from '#content/tables/ids';
import { clock } from '#engine/clock';
import { countLive, watchLive } from '#engine/live';
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { appendToConsole, consoleCreated } from '#framework/log';
import { LOG_ERROR } from '#framework/log/logLevels';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { logOut } from '#player/fakeLogin';
import { logInWithHeroes } from './fakeHeroes.ts';
import { OtherPlayer } from './lists/otherPlayer.ts';
import { levelText } from './skills/skillLooks.ts';

// Runs after a failed test too, so that neither its player nor its log hooks and spies reach the
// next one.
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
  // Work still waiting from the login has to be done before the spy is set, or it would be counted
  // with the change.
  settle();
  const get = vi.spyOn(table, 'get');
  change();
  settle();
  // Read before mockRestore, which also empties the list of calls. Four lookups of 'title' mean
  // two computations.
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
  // countComputations settles after the change, so the dot below can be read at once.
  expect(countComputations(() => remote.apply({ [`inventory.${gold}.cnt`]: 0 }))).toBe(0);
  expect(fights.upSkill.value).toBe(0);
});

test('a hero who takes another form goes on fighting, and is somebody else', () => {
  const { remote, heroManage, embattle } = logInWithHeroes();
  settle();
  const before = heroManage.heroes[embattle.embattleHeroSids[0]];
  const next = Object.values(table.getAll('item') ?? {}).find(({ class: kind, id }) => kind === 6 && id !== before.cid);
  remote.apply({ [`inventory.${before.sid}.cid`]: next?.id });
  // Looked up without settle(): the new hero has to be there, and fighting, as soon as the change
  // is applied.
  const after = heroManage.heroes[before.sid];
  expect(after).not.toBe(before);
  expect([after.cid, after.dsIsEmbattle.value, after.isCostItem()]).toEqual([next?.id, true, false]);
});

test('whoever could give way to a better hero shows it as soon as that one comes', () => {
  const better = { cnt: 1, level: 1, exp: 0, star: 0, skills: {}, armors: {}, gem: {}, treasure: {} };
  // Three equal fighters without stars remain and all other heroes go, so at first nobody in the
  // bag could replace them.
  const { remote, heroManage, embattle } = logInWithHeroes((document) => {
    const team = Object.entries(document.embattle.main_1[0]).slice(0, 3);
    const sids = new Set(team.map(([sid]) => sid));
    // Object.entries has made its list beforehand, so deleting from the inventory does not disturb
    // the loop.
    for (const [sid, record] of Object.entries(document.inventory)) {
      if (sids.has(sid)) Object.assign(record, { cid: heroId(37), star: 0 });
      else if (table.get('item', record.cid)?.class === ITEM_CLASS.Hero) delete document.inventory[sid];
    }
    document.embattle.main_1 = { 0: Object.fromEntries(team) };
    Object.assign(document, { level: 5, assist: undefined });
  });
  settle();
  const [fights] = embattle.embattleHeroSids.map((sid) => heroManage.heroes[sid]);
  expect(fights.upReplace.value).toBe(0);
  const [before, allBefore] = [fights.upTotal.value, heroManage.upTotal.value];
  remote.apply({ 'inventory.9001': { ...better, cid: heroId(5) } });
  settle();
  expect([fights.upReplace.value, fights.upTotal.value]).toEqual([1, before + 1]);
  expect(heroManage.upTotal.value).toBeGreaterThan(allBefore);
});

test('a document with gaps gives all that is not missing', () => {
  const errors: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((text, level) => level === LOG_ERROR && errors.push(text));
  const { embattle, heroManage } = logInWithHeroes((document) => {
    const [sid] = Object.keys(document.embattle.main_1[0]);
    document.inventory['9001'] = { cid: 123456789, cnt: 1 };
    // The first fighter wears a piece that this edit puts nowhere in the inventory, and has
    // neither gems nor treasure.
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
  // The exact number also proves that the other gaps, such as the piece 8888 or the absent talent,
  // log no error.
  expect(errors).toHaveLength(2); // the thing that no table knows, the hero who is not there
});

/**
 * Drops every falsy value, but at the top level alone: { level: 1, star: 0, skills: {} } becomes {
 * level: 1, skills: {} }.
 */
const withoutZeros = <R extends object>(record: R): R =>
  Object.fromEntries(Object.entries(record).filter(([_name, value]) => value)) as R;

test('whoever has not grown is as strong when the server leaves out that he has not', () => {
  function strengths(): unknown[] {
    // Taken from kuser at each call, since the second login brings another player with managers of
    // its own.
    const { heroManage, embattle } = kuser;
    const heroes = heroManage.dsHerosHadSorted.value.map((hero) => [hero.sid, hero.getProperty()]);
    return [embattle.dsEmbattlePower.value, embattle.otherAssist, ...heroes];
  }
  const ungrown = { level: 1, star: 0 };
  const edit = ({ inventory, embattle, assist }: PlayerDocument) => {
    const [fights, helps] = [embattle.main_1[0], assist.main_1].map((team) => Object.keys(team)[0]);
    for (const sid of [fights, helps]) Object.assign(inventory[sid], ungrown);
  };
  logInWithHeroes(edit);
  settle();
  const told = strengths();
  logOut();
  logInWithHeroes((document) => {
    // Both logins get the same edit, so what the server leaves out is the one difference between
    // them.
    edit(document);
    for (const [sid, record] of Object.entries(document.inventory)) {
      // A level of 1 is not falsy and outlives withoutZeros, so it is taken out separately; higher
      // levels are put back.
      const { level, ...rest } = withoutZeros(record);
      document.inventory[sid] = level === 1 ? rest : { ...rest, level };
    }
  });
  settle();
  expect(strengths()).toEqual(told);
});

test("so is another player's hero", () => {
  logInWithHeroes();
  const cid = heroId(5);
  const strengthOf = (hero: object) =>
    new OtherPlayer({ level: 10, title: 1, embattle: { main_1: { 0: { 5: hero } } } } as never)
      .getHero(cid)
      .getProperty();
  expect(strengthOf({ cid })).toEqual(strengthOf({ cid, level: 1, star: 0 }));
});

test('above the last level that the tables know, skills can be raised as far as there', () => {
  const { heroManage } = logInWithHeroes((document) => {
    document.level = 9999;
  });
  const [{ skillList }] = heroManage.dsHerosHadSorted.value;
  // The limit shown must be the last level of the tables and not follow the player's 9999.
  expect(levelText(skillList[0])).toBe(`${skillList[0].dsLevel.value}/${table.maxSkillLevel}`);
});

test('login after login leaves nothing behind', () => {
  // Switched on before the first login, so that what the logins create is counted from the start.
  watchLive(true);
  for (let i = 0; i < 10; i++) {
    logInWithHeroes();
    settle();
    logOut();
  }
  // Gives cleanup that waits for the end of a frame its turn before the count.
  settle();
  expect(countLive()).toEqual({});
  watchLive(false);
}, 120_000);
