/*
 * Runs the game as the ombret mini game: identity check, entry, purchase, then the publisher's
 * side-box and a second login. The box is reached by expressions evaluated in the page and by
 * mouse clicks at computed places, since view paths do not lead to it.
 */
import { afterEach, expect, test } from 'vitest';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { topView } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const CARD = 'kexSDK.PanelBindCard';

/** Who buys has to say first who he is. */
async function proveIdentity(): Promise<void> {
  // The login stops at the card here, so the test has to call enter again after the data is sent.
  await game.enter(async () => (await game.page.evaluate(topView)) === CARD);
  await game.type('edName', '张三');
  await game.type('edIDCard', '11010519491231002X');
  await game.tap('btnSummit');
}

/** The side-box lies above all views, so their paths do not lead there. */
const BOX = 'director.top.children.find(({ boxIcon }) => boxIcon)';
/**
 * While there is no box the result is undefined, so polls simply go on.
 */
const inBox = (wish: string) => game.page.evaluate(`${BOX}?.${wish}`);

/** Its page is 750 wide; places are measured from its upper left corner. */
async function tapBox(x: number, y: number): Promise<void> {
  // In a window 375 wide, with a director width of 750 and a box scale of 1, the scale is 0.5; for
  // a box at y = 0, tapBox(20, 200) then clicks at 10, 100.
  const [scale, top] = (await game.page.evaluate(
    `((box) => [innerWidth / director.width * box.scaleX, innerWidth / director.width * box.y])(${BOX})`,
  )) as [number, number];
  await game.page.mouse.click(x * scale, top + y * scale);
}

test('a mini game: its publisher’s side-box, a purchase, and one box still after another login', async () => {
  game = await openGame({ query: { sdk: 'ombret', user: 'midway' } });
  const { document } = [...game.server.world.account('midway').players.values()][0];
  await proveIdentity();
  await game.enter();
  expect(await game.page.evaluate('kuser.remote.data.userId')).toBe(document.userId);

  const before = countOf(document, 2);
  await game.tap('btnRechagre');
  await game.tap('viewStack/0/0/viewStack/0/0/lsRecharge/3');
  await game.see('inventory.PanelAlertReward');
  expect(countOf(document, 2)).toBeGreaterThan(before);
  await game.goHome();

  await expect.poll(() => inBox('visible')).toBe(true);
  await tapBox(20, 200); // the icon
  await expect.poll(() => inBox('basePage.x')).toBe(0);
  await tapBox(280, 1010); // the second tab
  await expect.poll(() => inBox('vipPage.visible')).toBe(true);
  const paid = `${document.stat.rexp}/6000元`;
  await expect.poll(() => inBox('vipRuleGroup.children[3].text')).toBe(paid);
  await tapBox(577, 590); // its handle
  await expect.poll(() => inBox('basePage.visible')).toBe(false);

  await game.page.evaluate('com.getLoginAgent().logoutSdk(() => com.logout())');
  await game.seeLogin();
  await game.enter();
  // With filter in place of find, the same expression counts the boxes; a second login must not
  // add another.
  expect(await game.page.evaluate(`${BOX.replace('find', 'filter')}.length`)).toBe(1);
  expect(game.errors).toEqual([]);
}, 240_000);
