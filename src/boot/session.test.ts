/*
 * Takes players through logins, a logout and changes made by the server, in a realm that is opened
 * for each test. `enterRealm` gets a player's first data and `kuser.init` takes them up; a change
 * can fall into the gap between the two. Answers come in their own time, so the tests poll with
 * `eventually`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { director } from '#framework/director';
import { addEventListener, countEventListener, dispatchEvent, when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { network } from '#net/network';
import { checkIsNew } from '#player/getUser';
import { initGlobal } from '#player/initGlobal';
import { logout } from '#player/logout';
import { dbGuild, dbUserBasic, dbUserEmbattle } from '#player/records/playerRecords';
import type { GameServer } from '#server/start';
import './features.ts'; // with all managers of the game
import { closeRealm, enterRealm, eventually, openRealm } from './fakeSession.ts';

let server: GameServer;

beforeEach(async () => {
  server = await openRealm();
  // No scene is built: the callback for a created scene is called at once, so that what waits for
  // the change goes on.
  vi.spyOn(director, 'changeScene').mockImplementation((_view, _now, _before, created) => void created?.());
});

afterEach(async () => {
  await closeRealm(server);
  vi.restoreAllMocks();
});

const logIn = async (user: string) => kuser.init(await enterRealm(user));

test('from a login to a logout and the next login', async () => {
  await logIn('midway');
  expect([kuser.isLoggedIn, kuser.remote.data.nickName, checkIsNew()]).toEqual([true, '常山子龙', false]);
  kuser.setData('clearMode', 1);
  const first = kuser;
  const heard = vi.fn();
  addEventListener(evtd.LOGOUT, heard);
  when(evtd.LOGOUT, heard);
  dispatchEvent(evtd.DO_LOGOUT);
  // A second logout while the first is under way; the scene may still change only once.
  logout();
  expect([heard.mock.calls.length, countEventListener(evtd.LOGOUT).event]).toEqual([3, 0]);
  // The old user stays in place and logged in until the change is through. `kuser` is a live
  // import that will point to another object, hence the copy in `first`.
  expect([kuser, kuser.isLoggedIn]).toEqual([first, true]);
  await eventually(() => kuser !== first);
  expect(director.changeScene).toHaveBeenCalledOnce();
  expect([first.isLoggedIn, kuser.isLoggedIn]).toEqual([false, false]);
  await logIn('rich');
  expect([kuser.remote.data.nickName, kuser.getData('clearMode')]).toEqual(['江东富甲', undefined]);
});

test('what the server changes while everything is still loading is not lost', async () => {
  const init = await enterRealm('midway');
  const heard = vi.fn();
  // The chat message travels with the change of level. Once it is heard, the change has arrived
  // too, and `kuser.init` then gets data that are older.
  network.setPostHandler('chat', heard);
  const [player] = server.world.account('midway').players.values();
  const promote = (document: { level: number }) => {
    document.level = 77;
  };
  server.world.change(player, promote, { chat: 'well done' });
  await eventually(() => heard.mock.calls.length);
  kuser.init(init);
  expect(kuser.remote.data.level).toBe(77);
});

test('records of other players and of guilds', async () => {
  await logIn('midway');
  initGlobal();
  expect(dbUserBasic.get('100002')).toMatchObject({ userId: 'defaultUser', nickName: '载入中' });
  const done = vi.fn();
  // Ids that do not exist, here 'nobody' and below 'gone', must not hold back `done`: three
  // requests, three calls.
  dbUserBasic.request(['100002', 'nobody'], -1, done);
  dbUserEmbattle.request(['100002'], 60, done);
  dbGuild.request(['1', 'gone'], 5, done);
  await eventually(() => done.mock.calls.length === 3);
  expect(dbUserBasic.get('100002')).toMatchObject({ userId: '100002', nickName: '江东富甲' });
  // With `false`, `get` gives no placeholder such as the 'defaultUser' above, so a missing record
  // shows as undefined.
  expect(dbUserBasic.get('nobody', false)).toBeUndefined();
  expect(dbUserEmbattle.get('100002', false)).toHaveProperty('embattle');
  expect(dbGuild.get('1', false)).toMatchObject({ guildId: '1' });
});
