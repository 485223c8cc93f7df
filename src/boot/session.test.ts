import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { addEventListener, clearEventListener, countEventListener, dispatchEvent, when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { firstView } from '#framework/screens';
import { localTimeZone, setServerTime } from '#framework/time/serverTime';
import { getLoginAgent, resetLoginAgent } from '#net/loginAgent';
import { network } from '#net/network';
import type { Reply } from '#net/reply';
import { type GameServer, startServer } from '#server/start';
import '#server/testing';
import { checkIsNew, getUser, renewUser } from '#player/getUser';
import { initGlobal } from '#player/initGlobal';
import { logout } from '#player/logout';
import type { LoginInit } from '#player/model/user';
import { dbGuild, dbUserBasic, dbUserEmbattle } from '#player/records/playerRecords';
import './features.ts'; // with all managers of the game

const { gateList, queryUser } = config;
let server: GameServer;

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  renewUser(); // another file may have left one of its own
  server = await startServer();
  config.gateList = [[server.host, server.port]];
  config.queryUser = `http://${server.host}:${server.port}/userinfo`;
  firstView.fill(() => ({}) as never);
  vi.spyOn(director, 'changeScene').mockImplementation((_view, _now, _before, created) => void created?.());
});

afterEach(async () => {
  clearEventListener();
  getUser().destroy();
  renewUser();
  resetLoginAgent();
  network.reset();
  await server.close();
  Object.assign(config, { gateList, queryUser });
  firstView.fill();
  setQuery({});
  clock.reset();
  vi.restoreAllMocks();
  vi.useRealTimers();
  setServerTime(Date.now(), localTimeZone);
});

/** Lets time pass until it is so. */
async function eventually(holds: () => unknown): Promise<void> {
  for (let i = 0; i < 5000 && !holds(); i++) {
    vi.advanceTimersByTime(10);
    clock.advance();
    await new Promise((resolve) => setTimeout(resolve, 1));
  }
  expect(holds()).toBeTruthy();
}

/** What the model is made of, once everything is loaded. */
async function enterRealm(user: string): Promise<LoginInit> {
  setQuery({ user });
  const agent = getLoginAgent();
  let reply: Reply | undefined;
  agent.connect(() => {
    agent.login('1', (answer) => {
      reply = answer;
    });
  });
  await eventually(() => reply);
  return reply?.init as LoginInit;
}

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
  logout();
  expect([heard.mock.calls.length, countEventListener(evtd.LOGOUT).event]).toEqual([3, 0]);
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
  dbUserBasic.request(['100002', 'nobody'], -1, done);
  dbUserEmbattle.request(['100002'], 60, done);
  dbGuild.request(['1', 'gone'], 5, done);
  await eventually(() => done.mock.calls.length === 3);
  expect(dbUserBasic.get('100002')).toMatchObject({ userId: '100002', nickName: '江东富甲' });
  expect(dbUserBasic.get('nobody', false)).toBeUndefined();
  expect(dbUserEmbattle.get('100002', false)).toHaveProperty('embattle');
  expect(dbGuild.get('1', false)).toMatchObject({ guildId: '1' });
});
