import { afterEach, expect, test, vi } from 'vitest';
import { director } from '#framework/director';
import { getLoginAgent } from '#net/loginAgent';
import { PayCurrencyDict } from '#ui/costs/prices';
import { FakeEdition } from './fakeEdition.ts';
import './caddo.ts';

vi.mock('#player/logout', () => ({ logout: vi.fn() }));

let edition: FakeEdition;
afterEach(() => {
  edition.end();
  Object.assign(director, { scene: undefined });
  vi.restoreAllMocks();
});

test('the store’s own prices are shown', () => {
  edition = new FakeEdition('caddo', 'android');
  edition.adapter.init({}, null, () => {});
  edition.shell.reply('sdkInit', {});
  edition.shell.reply('productInfo', { info: { p7: 'US$0.99' } });
  expect(PayCurrencyDict.p7).toBe('US$0.99');
  delete PayCurrencyDict.p7;
});

test('the back key closes panels, and leaves the game when there is none', () => {
  edition = new FakeEdition('caddo', 'android');
  const baseView = {};
  const scene = { baseView, topView: {}, closeAllPanel: vi.fn(), findLastViewByName: () => null };
  Object.assign(director, { scene });
  edition.shell.tell('onKeyBack', {});
  expect([scene.closeAllPanel.mock.calls.length, edition.told('quitGame')]).toEqual([1, []]);
  scene.topView = baseView;
  edition.shell.tell('onKeyBack', {});
  expect([scene.closeAllPanel.mock.calls.length, edition.told('quitGame')]).toEqual([1, ['quitGame {}']]);
});

test('a panel that the login waits for outlives the back key', () => {
  edition = new FakeEdition('caddo', 'android');
  const chooser = { close: vi.fn() };
  const other = { close: vi.fn() };
  const scene = { baseView: {}, topView: other, closeAllPanel: vi.fn(), findLastViewByName: () => chooser };
  Object.assign(director, { scene });
  edition.shell.tell('onKeyBack', {});
  scene.topView = chooser;
  edition.shell.tell('onKeyBack', {});
  const closed = [other.close, chooser.close, scene.closeAllPanel].map(({ mock }) => mock.calls.length);
  expect([closed, edition.told('quitGame')]).toEqual([[1, 0, 0], []]);
});

test.each([
  ['on the login screen', (done: () => void) => [done]],
  ['in the settings', (done: () => void) => [true, done]],
])('another account, chosen %s, gets a login of its own', (_where, argsOf) => {
  edition = new FakeEdition('caddo', 'android');
  const { adapter, shell } = edition;
  const heard = vi.fn();
  adapter.pre_login();
  shell.reply('sdkLogin', { code: 0, token: { id: 'old' } }); // nobody has taken it
  vi.spyOn(getLoginAgent(), 'logoutSdk').mockImplementation((done) => adapter.logout(done));
  adapter.changeAccount(...argsOf(heard));
  shell.reply('sdkLogout', {});
  adapter.login(heard); // the login screen that comes back
  shell.reply('sdkLogin', { code: 0, token: { id: 'new' } });
  expect(heard.mock.calls[0]).toEqual([0, { id: 'new' }]);
  expect(shell.heard('sdkLogin')).toHaveLength(2);
});
