/*
 * Drives the settings through a fake screen: the tests tap parts of a panel, answer its requests,
 * and read back labels, dots, stored values and the panel's height. Each test starts with a new
 * screen whose player document has `announce` at 1 and on which `Setting` is built. The SDK flag,
 * kex and device storage do not belong to the screen, so they are reset separately after each
 * test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { replaceTable } from '#framework/fakeTables';
import { type Kex, setKex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { plat } from '#framework/plat';
import { pub } from '#framework/pub';
import { sound } from '#framework/sound';
import { readDevice, writeDevice } from '#framework/storage';
import { route } from '#net/route';
import { FakeScreen } from '../fakeScreen.ts';
import { PanelSetting } from './panelSetting.ts';
import { Setting } from './setting.ts';

/**
 * The keys matter as much as `to`: `PanelSetting` looks for the language in use among them.
 */
const LANGUAGES = { zh_cn: { tx: '中文', to: 'zh_cn' }, en: { tx: 'English', to: 'en' } };

let screen: FakeScreen;

beforeEach(async () => {
  screen = await FakeScreen.open({ announce: 1 }, { 'setting.Setting': Setting });
});

afterEach(() => {
  screen.close();
  config.useSdk = false;
  setKex(undefined);
  for (const key of ['soundMusicFlag', 'soundEffectFlag', pub.LS_LANGUAGE]) writeDevice(key, '');
});

test('the dots tell of messages and announcements that wait', () => {
  const { redot, setting } = kuser;
  const dots = () => [redot.suggest?.value, redot.announce?.value, redot.setting?.value];
  // A stored 1 counts as unclaimed and a stored 0 as claimed, so the current version is 0 here.
  // The last dot is lit when either of the others is.
  expect(dots()).toEqual([false, true, true]);
  kuser.remote.apply({ announce: 0 });
  expect(dots()).toEqual([false, false, false]);
  // The second message has no `isRead`. Only 1 counts as read, so it lights the dot.
  setting.messageList.value = [{ isRead: 1 }, {}];
  expect(dots()).toEqual([true, false, true]);
});

test('a refused code stays in the field, and a double tap redeems one', () => {
  const panel = screen.push(new PanelSetting());
  screen.tap(panel.bnConvert);
  // An empty field sends no request; it only brings up the message.
  expect([screen.asked, screen.toasts()]).toEqual([[], ['1200']]);
  panel.etKeyCode.text = 'TAOYUAN';
  screen.tap(panel.bnConvert);
  // The second tap comes before the reply and adds no request: after a single answer nothing is
  // left in `asked`. The refusal keeps the text.
  screen.tap(panel.bnConvert);
  screen.answer({ code: 7003 });
  expect([screen.asked, panel.etKeyCode.text]).toEqual([[], 'TAOYUAN']);
  screen.tap(panel.bnConvert);
  // Once the first request has been answered, the same code can be sent again. This reply has no
  // error code, so the field is emptied.
  expect(screen.answer()).toEqual([route.claimCoupon, { id: 'TAOYUAN' }]);
  expect(panel.etKeyCode.text).toBe('');
});

test('switches work at once and are still there the next time', () => {
  const mute = vi.spyOn(sound, 'setMusicMute');
  const panel = screen.push(new PanelSetting());
  const shown = ({ imSelectMusic, imSelectEffect, imSelectShop, imSelectClear }: PanelSetting) =>
    [imSelectMusic, imSelectEffect, imSelectShop, imSelectClear].map(({ selected }) => selected);
  // The shop prompt and clear mode show their `atFirst` values, true and false; the two sound
  // boxes are ticked because nothing is muted.
  expect(shown(panel)).toEqual([true, true, true, false]);
  screen.tap(panel.imSelectMusic);
  screen.tap(panel.imSelectShop);
  screen.tap(panel.imSelectClear);
  // The box tells what is on, so unticking music passes `true` to the mute. Both toasts come from
  // the player's options, as the sound switches show none.
  expect([mute.mock.lastCall, screen.toasts()]).toEqual([[true], ['1209', '1230']]);
  // A second panel has boxes of its own, so this proves that the values were stored and not merely
  // shown.
  expect(shown(screen.push(new PanelSetting()))).toEqual([false, true, false, true]);
});

test('another language is stored, and the game begins anew in it', () => {
  // Replaced by an empty function, so that the test can go on after the game would have been
  // reloaded.
  const reload = vi.spyOn(plat, 'reloadGame').mockImplementation(() => {});
  const panel = screen.push(new PanelSetting());
  const choose = (row: number) => {
    screen.tap(panel.bnChangeLanguage);
    panel.lsLanguage.tapItem(row);
  };
  // Row 0 is the language in use, for which the handler returns before it stores or reloads
  // anything.
  choose(0);
  expect(reload).not.toHaveBeenCalled();
  choose(1);
  expect([reload.mock.calls.length, readDevice(pub.LS_LANGUAGE), pub.language]).toEqual([1, 'en', 'en']);
  expect([panel.lbLanguage.text, panel.gpLanguage.visible]).toEqual(['English', false]);
});

test.each([
  ['nothing is missing', {}, [], 0],
  ['a single language', { languages: { zh_cn: LANGUAGES.zh_cn } }, ['gpLan'], 1],
  ['no row for the present language', { languages: { en: LANGUAGES.en } }, ['gpLan'], 1],
  ['under review', { features: ['is_aduit', 'support_active_logout'] }, ['gpActiveCode', 'gpFreeBack'], 2],
  ['no way out of the account', { features: [] }, ['gpAccount'], 1],
] as const)('rows: %s', (_what, build: { languages?: object; features?: readonly string[] }, missing, lower) => {
  // The first panel is built before the case changes anything, and gives the height to compare
  // with.
  const { height } = screen.push(new PanelSetting());
  if (build.languages) replaceTable('languageChange', { default: build.languages });
  if (build.features) {
    // Without the SDK, `dropRows` asks kex for no feature, and neither the reviewed rows nor the
    // account row would go.
    config.useSdk = true;
    const offers = (feature: string) => build.features?.includes(feature);
    // `gm_info` has to be there, since `showContact` can call it as soon as the SDK is in use.
    setKex({ inst: null, serverGroup: '', is_available: offers, gm_info() {} } as unknown as Kex);
  }
  const panel = screen.push(new PanelSetting());
  const rows = ['gpLan', 'gpActiveCode', 'gpMobile', 'gpFreeBack', 'gpAccount'] as const;
  // A dropped row is known by its missing parent. `lower` counts rows of 80, so the review case,
  // which loses two, must be 160 lower.
  expect([rows.filter((row) => !panel[row].parent), height - panel.height]).toEqual([missing, 80 * lower]);
});

test('the events of the entry buttons open settings and customer service', () => {
  const opened = ['openSetting', 'openSuggest'].map((event) => {
    dispatchEvent(event);
    screen.game.settle();
    return director.scene.topViewName;
  });
  expect(opened).toEqual(['setting.PanelSetting', 'setting.PanelSuggest']);
});
