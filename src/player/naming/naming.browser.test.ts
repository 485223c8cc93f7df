/*
 * Tests how a player gets a name: the checks in the decree panel, the sending, and the made-up
 * names. Each test has a fake screen on which it pushes the panel, taps its buttons and reads
 * toasts and requests. The list of bad words is set before each test and emptied after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { changeRow } from '#framework/fakeTables';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { route } from '#net/route';
import { setBadWords } from '#ui/texts/badWords';
import { FakeScreen } from '../fakeScreen.ts';
import { NamePlugin } from './namePlugin.ts';
import { PanelGuidedecree } from './panelGuidedecree.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open({ counter: { changeName: 0 } });
  setBadWords('贼');
});
afterEach(() => {
  setBadWords('');
  screen.close();
});

// The last column is the toast expected, or undefined where the name is sent. Six Chinese
// characters pass, and so do 21 letters in English, while a space is refused in both languages.
test.each([
  ['', 'zh_cn', '1224'],
  ['一二三四 五六', 'zh_cn', '1226'],
  ['赵 云', 'zh_cn', '1223'],
  ['赵贼', 'zh_cn', '1225'],
  ['一二三四五六', 'zh_cn', undefined],
  ['Zhao Zilong', 'en', '1223'],
  ['ZhaoZilongOfChangshan', 'en', undefined],
] as const)('the name "%s" in %s', (name, language, message) => {
  pub.language = language;
  const decree = screen.push(new PanelGuidedecree());
  decree.txNickName.text = name;
  screen.tap(decree.bnOk);
  // A refused name stays in the field and leaves no request; an accepted one leaves exactly one.
  expect([screen.toasts()[0], decree.txNickName.text, screen.asked.length]).toEqual([message, name, message ? 0 : 1]);
});

test('two taps send one name; the decree stays until the server takes it', () => {
  const decree = screen.push(new PanelGuidedecree());
  screen.tap(decree.bnRandom);
  const nickName = decree.txNickName.text;
  screen.tap(decree.bnOk);
  screen.tap(decree.bnOk);
  // answer hands back the request it has answered. Nothing is left after it, so the second tap
  // sent nothing.
  expect([screen.answer({ code: 1 }), screen.asked]).toEqual([[route.changeName, { nickName }], []]);
  expect([decree.destroyed, decree.txNickName.text]).toEqual([false, nickName]);
  // After the refusal the button works again, and this time the server takes the name.
  screen.tap(decree.bnOk);
  screen.answer();
  expect(decree.destroyed).toBe(true);
});

test('names are made up of what the tables hold', () => {
  // Every row gets the same name, so the random draw has a single outcome and the result can be
  // compared exactly.
  for (const name of ['nameFamily', 'nameMale'] as const)
    for (const id of Object.keys(table.getAll(name) ?? {}))
      changeRow(name, id, { NAME: name === 'nameMale' ? '云' : '赵' });
  expect(new NamePlugin().randomName()).toBe('赵·云');
  pub.language = 'en';
  expect(new NamePlugin().randomName()).toBe('赵云');
});
