/*
 * Changes what a player can set about himself and his game: name and portrait in one test, gift
 * code, letter and language in the other. Each test opens its own game, so neither depends on the
 * other. Results are read from the page, and for the profile from the server too.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

test('a new name and another portrait', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await game.tap('imHeadBox');
  await game.tap('~/player.PanelPlayerInfo/bnModifyname');
  await game.type('~/player.PanelChangeName/txNickName', 'Zilong');
  await game.tap('~/player.PanelChangeName/bnOk');
  await expect.poll(() => game.read('~/player.PanelPlayerInfo/lbName/text')).toBe('Zilong');

  await game.tap('~/player.PanelPlayerInfo/bnSetting');
  await game.tap('~/player.PanelChangeIcon/viewStack/0/0/lsIcon/1');
  await game.tap('~/player.PanelChangeIcon/btnConfirm');
  const { document } = game.server.world.players.get('100001') ?? {};
  // Any portrait other than 630005 will do. If the player were missing, document would be
  // undefined and pass here, but the name below would fail.
  await expect.poll(() => document?.avatarId).not.toBe(630005);
  expect(document?.nickName).toBe('Zilong');
  await game.tap('~/player.PanelPlayerInfo/bnOk');
  expect(game.errors).toEqual([]);
});

test('a gift code, a letter to customer service, and the game in another language', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await game.tap('gpBottomLeft/__dic/ord1');
  await game.type('etKeyCode', 'TAOYUAN');
  await game.tap('bnConvert');
  await game.see('inventory.PanelAlertReward');
  // A click beside the reward closes it and uncovers the settings.
  await game.page.mouse.click(200, 640);
  await game.see('setting.PanelSetting');
  // The field is emptied once the code has been accepted.
  expect(await game.read('etKeyCode/text')).toBe('');
  await game.tap('bnSuggest');
  await game.see('setting.PanelSuggest');
  await game.tap('choiceTable4');
  await game.type('etContent', '多开几座酒肆吧');
  await game.tap('bnSend');
  // The letter he has just sent stands at the top of the list.
  await expect.poll(() => game.read('lsSuggest/0/lbSendContent/text')).toBe('多开几座酒肆吧');
  await game.tap('bnClose');

  await game.tap('gpBottomLeft/__dic/ord1');
  await game.tap('bnChangeLanguage');
  // Choosing a language loads the page anew. The wait has to be set up before the tap, or a quick
  // load could be missed and the test would hang.
  await Promise.all([game.page.waitForEvent('load'), game.tap('lsLanguage/1')]);
  await game.page.waitForFunction(isOpen);
  await game.enter();
  // there is an answer by now, and the button's dot never stands still
  await expect.poll(() => game.page.evaluate('kuser.redot.setting.value')).toBe(true);
  await game.page.evaluate(`kstd.dispatchEvent('openSetting')`);
  await game.see('setting.PanelSetting');
  // The label of the language and the contact line are both read, so texts from two places prove
  // the change.
  expect([await game.read('lbLanguage/text'), await game.read('lbContact/text')]).toEqual([
    'English',
    expect.stringMatching(/^Server time: /),
  ]);
  expect(game.errors).toEqual([]);
});
