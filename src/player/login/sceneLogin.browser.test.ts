/*
 * Drives the login screen in a fake game, with a login agent that answers from replies the tests
 * can change. `open` shows the screen, `tap` and `pass` stand for the player and the time, and
 * `view` finds the panel that came of it. Terms and the list have to be set before `open`, since
 * the scene reads the terms in its constructor and asks for the list in `onCreate`. After a test
 * the scene is torn down, and objects still alive then make it fail.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { countLive, describeLive, watchLive } from '#engine/live';
import { clearTheme } from '#engine/skins/theme';
import { webCrashClient } from '#framework/debug/crash';
import { director } from '#framework/director';
import { clearEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { platform } from '#framework/platform';
import { pub } from '#framework/pub';
import { setQuery } from '#framework/query';
import { readDevice, writeDevice } from '#framework/storage';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { getLoginAgent, resetLoginAgent } from '#net/loginAgent';
import type { Reply } from '#net/reply';
import { FakeBase, FakeGame, useSkins } from '#ui/fakeGame';
import { PanelAlert } from '#ui/messages/alert';
import { WidgetToast } from '#ui/messages/toast';
import { dbUserBasic } from '../records/playerRecords.ts';
import { resetNotice } from './notice.ts';
import { PanelAlertServ } from './panelAlertServ.ts';
import { resetRealms } from './realmNames.ts';
import { RealmState } from './realmState.ts';
import { SceneLoading } from './sceneLoading.ts';
import { SceneLogin } from './sceneLogin.ts';
import { PanelCensorAlert } from './sdkAlert.ts';

const { Normal, Closed, Preview } = RealmState;
const OPEN = [{ sid: '1', n: '桃园', state: Normal }];
const PLAYED = [{ sid: '1', uid: 'u', lastLogin: 1 }];

let game: FakeGame;
let scene: SceneLogin;
/** what the server answers */
let connection: Reply;
let realms: Reply;
let login: Reply;

beforeEach(async () => {
  table.clear(); // they come after the login
  await useSkins();
  pub.language = 'zh_cn';
  // Login is refused by default, so it ends in a panel and not in another scene. `onRefused`
  // overwrites the code of the reply it gets, which is why fresh objects are made here.
  [connection, realms, login] = [{ code: 0 }, { code: 0, servers: OPEN, accounts: PLAYED }, { code: 1 }];
  const agent = getLoginAgent();
  vi.spyOn(agent, 'connect').mockImplementation((done) => {
    agent.isConnected = !connection.code;
    done?.({ ...connection });
  });
  vi.spyOn(agent, 'queryServerList').mockImplementation((done) => done?.({ ...realms }));
  vi.spyOn(agent, 'login').mockImplementation((_zone, done) => done?.(login));
  vi.spyOn(SceneLoading.prototype, 'startLoad').mockImplementation(() => {});
  // Everything counts as loaded, so `loadAndCall` runs its call at once and no loading screen
  // comes between.
  vi.spyOn(SceneLoading.prototype, 'isLoad').mockReturnValue(true);
  vi.spyOn(dbUserBasic, 'request').mockImplementation(() => {});
  vi.spyOn(window, 'fetch').mockRejectedValue(new Error('offline'));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  // The scene has to go before the count, or its own objects would be reported as left over.
  director.changeScene(new FakeBase(), true);
  game.settle();
  clearEventListener();
  const [left, where] = [countLive(), describeLive().join('\n')];
  watchLive(false);
  game.close();
  clearTheme();
  resetLoginAgent();
  resetNotice();
  resetRealms();
  setQuery({});
  pub.language = 'default';
  writeDevice('autoLoginSelect', '');
  vi.restoreAllMocks();
  expect(left, where).toEqual({});
});

async function open(): Promise<void> {
  game = await FakeGame.open();
  watchLive(true);
  scene = new SceneLogin();
  director.changeScene(scene, true);
  game.frames(2);
}

/**
 * The seconds are handed over as a number of frames, which fits as long as a frame at fifty times
 * the speed counts for about a second.
 */
const pass = (seconds: number) => {
  clock.speed = 50;
  game.frames(seconds);
  clock.speed = 1;
};

const tap = (part: 'bnLogin' | 'gpCheck') => {
  scene[part].emit('pointertap', { stopImmediatePropagation() {} } as never);
  game.frames(2);
};

const view = <V extends object>(cls: abstract new (...args: never[]) => V) =>
  director.scene.findLastView(cls as never) as V | null;

const realm = (state: number, activeTime?: number) => ({
  code: 0,
  servers: [{ ...OPEN[0], state, activeTime }],
  accounts: PLAYED,
});

test.each([
  ['a realm', { code: 0, servers: OPEN }, '1区 桃园', undefined],
  ['a closed realm', realm(Closed), '服务器维护中', 60],
  ['no realm', { code: 0, servers: [] }, '没有服务器', 600],
  ['a refused account', { code: 11 }, '未能获取玩家信息', undefined],
  ['an unknown failure', { code: 777 }, '服务器维护中', undefined],
])('%s is shown, and asked for again when that may help', async (_what, reply, text, again) => {
  realms = reply;
  await open();
  expect(scene.lbNumber.text).toBe(text);
  const { connect } = getLoginAgent();
  // Stops five seconds short of the retry and then goes five past it: 55 and 65 for a closed
  // realm. Where no retry is expected, 905 seconds pass and the first connect stays the only one.
  pass((again ?? 900) - 5);
  expect(connect).toHaveBeenCalledTimes(1);
  pass(10);
  expect(connect).toHaveBeenCalledTimes(again ? 2 : 1);
});

test('a lost connection is tried again every ten seconds, and reported once', async () => {
  const captureException = vi.fn();
  platform.isRaven = true;
  webCrashClient.fill(() => ({ captureException, captureBreadcrumb() {}, setTagsContext() {}, setUserContext() {} }));
  connection = { code: 100, detail: 'cable' };
  await open();
  expect(scene.lbNumber.text).toBe('网络连接中');
  // The first attempt comes at the start and eleven more follow at 10 to 110 seconds, which makes
  // 12.
  pass(115);
  // Put back before the checks, since `afterEach` does not do it and a failed check would leave
  // them set.
  webCrashClient.fill();
  platform.isRaven = false;
  expect(getLoginAgent().connect).toHaveBeenCalledTimes(12);
  expect(captureException.mock.calls).toEqual([[new Error('登录时网络异常(100):cable')]]);
});

test('a player under age is sent away', async () => {
  realms = { code: 11, detail: { code: 258 } };
  const leaves = vi.spyOn(getLoginAgent(), 'logoutSdk').mockImplementation(() => {});
  await open();
  game.frames();
  expect(view(PanelCensorAlert)?.lbTips.text).toBe('防沉迷时间2');
  expect(scene.gpRealms.visible).toBe(false);
  view(PanelCensorAlert)?.close();
  game.settle();
  expect(leaves).toHaveBeenCalledOnce();
});

test('nobody comes in without the terms, and the device remembers them', async () => {
  await open();
  tap('bnLogin');
  expect(view(WidgetToast)?.lbText.text).toBe('请阅读并同意游戏用户协议和隐私政策');
  tap('gpCheck');
  tap('gpCheck');
  // Two taps set the mark and take it away, yet the device keeps the first consent, and a new
  // screen starts with it.
  expect([scene.imgSelect.visible, readDevice('autoLoginSelect')]).toEqual([false, 'true']);
  expect(getLoginAgent().login).not.toHaveBeenCalled();
  expect(new SceneLogin().flagSelect).toBe(true);
});

test.each([
  ['an announced realm', realm(Preview, Date.now() + OneDay), {}, false],
  ['one that has opened', realm(Preview, Date.now() - OneDay), {}, true],
  ['a closed one', realm(Closed), {}, false],
  ['a closed one, for testers', realm(Closed), { testServer: '1' }, true],
])('%s: may the player enter?', async (_what, reply, parameters, enters) => {
  writeDevice('autoLoginSelect', 'true');
  setQuery(parameters);
  realms = reply;
  await open();
  tap('bnLogin');
  expect(getLoginAgent().login).toHaveBeenCalledTimes(enters ? 1 : 0);
  // Those who enter get `PanelAlertServ`, because the default login is refused; a closed realm
  // gives a toast, and an early one what `showPreview` opens.
  expect(!!(view(PanelAlert) ?? view(WidgetToast) ?? view(PanelAlertServ))).toBe(true); // he is told why
});

test('a new account goes in by itself; a list that comes late does not disturb it', async () => {
  writeDevice('autoLoginSelect', 'true');
  realms = { code: 0, servers: OPEN };
  // No answer comes, so `isLogin` stays true and the second request for the list falls into the
  // middle of the login.
  vi.spyOn(getLoginAgent(), 'login').mockImplementation(() => {});
  await open();
  expect(getLoginAgent().login).toHaveBeenCalledWith(1, expect.any(Function));
  scene.queryServerListAgain(500);
  pass(5);
  expect(getLoginAgent().connect).toHaveBeenCalledTimes(1);
});

test('a login without a player is a failed one', async () => {
  writeDevice('autoLoginSelect', 'true');
  login = { code: 0, init: { remote: {} } };
  await open();
  // Without the first flag `enter` would log out, and without the second it would wait for the
  // reconnection; with both it goes on to look at the data.
  Object.assign(getLoginAgent(), { gameHasLoggedIn: true, isAuthenticated: true });
  tap('bnLogin');
  expect(view(PanelAlertServ)?.lbContent.text).toBe('服务器报错(104)');
});

test('a player who cannot be read is told, and led back', async () => {
  writeDevice('autoLoginSelect', 'true');
  // An `embattle` that is there, even empty, passes the check for missing data, so it is
  // `kuser.init` that fails and gives 105 instead of 104.
  login = { code: 0, init: { remote: { embattle: {} } } };
  await open();
  Object.assign(getLoginAgent(), { gameHasLoggedIn: true, isAuthenticated: true });
  vi.spyOn(kuser, 'init').mockImplementation(() => {
    throw new Error('damaged');
  });
  tap('bnLogin');
  expect(view(PanelAlertServ)?.lbContent.text).toBe('服务器报错(105)');
});

test('a list that another account overtakes is forgotten', async () => {
  const answers: ((reply: Reply) => unknown)[] = [];
  // The answers are held back, so the test decides their order: the first belongs to `onCreate`,
  // the second to the call below.
  vi.spyOn(getLoginAgent(), 'queryServerList').mockImplementation((done) => done && answers.push(done));
  await open();
  scene.fetchServerList(); // the player has changed his account
  answers[0]({ code: 104 }); // its connection has made room
  answers[1]({ code: 0, servers: OPEN });
  expect([scene.lbNumber.text, scene.connectFailCount]).toEqual(['1区 桃园', 0]);
});

test('the list of realms comes while the player enters one: his choice stays', async () => {
  writeDevice('autoLoginSelect', 'true');
  await open();
  vi.spyOn(getLoginAgent(), 'login').mockImplementation(() => {});
  vi.spyOn(getLoginAgent(), 'queryServerList').mockImplementation((done) => {
    // The tap falls between the request and its answer, so the new list, which has no realm 1,
    // arrives when `isLogin` is already set.
    tap('bnLogin');
    done?.({ code: 0, servers: [{ sid: '2', n: '虎牢', state: Normal }] });
  });
  scene.fetchServerList();
  expect([scene.isLogin, scene.serverId]).toEqual([true, 1]);
});

test('after a logout this screen lets nobody in any more', async () => {
  writeDevice('autoLoginSelect', 'true');
  await open();
  dispatchEvent(evtd.LOGOUT);
  tap('bnLogin');
  expect(getLoginAgent().login).not.toHaveBeenCalled();
});

test('the connection is lost while everything loads: the game begins when it is back', async () => {
  writeDevice('autoLoginSelect', 'true');
  login = { code: 0, init: { remote: {} } };
  await open();
  const agent = Object.assign(getLoginAgent(), { gameHasLoggedIn: true });
  const recover = vi.spyOn(agent, 'recover').mockImplementation(() => {});
  tap('bnLogin');
  expect([recover.mock.calls.length, view(PanelAlertServ)]).toEqual([1, null]);
  agent.isAuthenticated = true;
  dispatchEvent(evtd.RECONN_SUCCESS);
  game.frames(2);
  // The data lack `embattle`, so this panel shows that `enter` ran again after the reconnection
  // and got as far as that check.
  expect(view(PanelAlertServ)).not.toBeNull();
});

test('whoever else waits for the same files waits on the same loading screen', async () => {
  await open();
  const isLoad = vi.spyOn(SceneLoading.prototype, 'isLoad').mockReturnValue(false);
  const heard: string[] = [];
  scene.loadAndCall(() => heard.push('login'));
  game.frames(2);
  // `shownLoading` is this scene already, so the second call adds its callback and leaves the
  // screen as it is.
  scene.loadAndCall(() => heard.push('fight'));
  game.frames(2);
  const loading = director.scene.baseView as SceneLoading;
  expect([loading instanceof SceneLoading, loading.destroyed, heard]).toEqual([true, false, []]);
  // Set before the close, because the callbacks ask `isLoad` again and otherwise take the end for
  // a logout and drop their calls.
  isLoad.mockReturnValue(true);
  loading.close();
  game.frames(2);
  expect(heard).toEqual(['login', 'fight']);
});
