/*
 * Collects the rewards of a seven-day carnival in the page and compares the points on the label
 * with the records in the server's document. Signing comes first, then a quest whose points lift
 * the score, then a chest. After a reload the score and the claimed mark have to be the same.
 */
import { afterEach, expect, test } from 'vitest';
import { carnivalChestId, carnivalId } from '#content/tables/ids';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const PANEL = 'sevenCarnival.PanelSevenCarnival2';
const BOX = 'sevenCarnival.PanelSevenCarnival2ProgressBox';

const openPanel = () => game.page.evaluate("kstd.dispatchEvent('openSevenCarnival')");

test('the carnival: signed, a quest claimed, a chest opened', async () => {
  game = await openGame({ query: { user: 'early' } });
  const [{ document }] = game.server.world.account('early').players.values();
  await game.enter();
  await openPanel();
  await game.see(PANEL);

  // Works on the progress box, which has to be open already, and ends on the panel with the reward
  // closed.
  const claim = async () => {
    await game.tap(`~/${BOX}/bnClaim`);
    await game.see('inventory.PanelAlertReward');
    await game.page.evaluate('director.getTopView().close()');
    await game.see(PANEL);
  };
  await game.tap('viewStack/0/0/wgt1');
  await game.see(BOX);
  await claim();

  const score = () => game.read('lbProgess/text');
  expect(await score()).toBe('积分 90');
  await game.tap('lsTab/1');
  await game.tap('viewStack/1/0/ls/0/bnClaim');
  await game.see('inventory.PanelAlertReward');
  await game.page.evaluate('director.getTopView().close()');
  await game.see(PANEL);
  // The quest is worth ten points: 90 + 10 = 100.
  await expect.poll(score).toBe('积分 100');

  await game.tap('gpProgressReward/1');
  await game.see(BOX);
  await claim();
  const records = [carnivalChestId, carnivalId + 31].map((id) => document.activity[id].record);
  // The chest record holds the points as cnt, the same 100 as on the label, next to its marks of
  // what is claimed.
  expect(records).toEqual([{ cnt: 100, claim: { 1: 1, 2: 1 } }, { claim: { 1: 1 } }]);
  // A progress of -1 marks a claimed quest, and one was claimed here.
  expect(Object.values(document.questActivity ?? {}).filter(([progress]) => progress === -1)).toHaveLength(1);

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await openPanel();
  await game.see(PANEL);
  expect(await score()).toBe('积分 100');
  expect(await game.read('viewStack/0/0/wgt1/imClaimed/visible')).toBe(true);

  await game.tap('lsTab/2');
  // Any whole number will do: the rank itself isn't fixed, but the text must have arrived.
  await expect.poll(() => game.read('viewStack/2/0/lbMyRank/text')).toMatch(/^\d+$/);
  expect(game.errors).toEqual([]);
}, 180_000);
