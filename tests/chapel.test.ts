/*
 * Raises a player to the next office by collecting a tax, then wins over a captive hero. The
 * server runs in the test's own process, so its document can be read directly and its chance can
 * be fixed. Title, salary and power are checked in turn, and a reload shows the next office's
 * progress.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import type { PlayerDocument } from '#framework/protocol';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(async () => {
  vi.restoreAllMocks();
  await game.close();
});

const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;
const power = () => game.page.evaluate<number>('kuser.embattle.dsEmbattlePower.value');
/**
 * The view must be open: there is no ?. here, so a missing one throws.
 */
const close = (view: string) => game.page.evaluate(`director.scene.findLastViewByName('${view}').close()`);

const REWARD = 'inventory.PanelAlertReward';

test('the last tax of an office brings the next one, whose holder is stronger and listened to', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const { title } = kept();
  const before = await power();

  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding12')");
  await game.tap('widgetMainTower/gpBuilding12');
  await game.see('levy.PanelLevy');
  await game.speed(0.1); // the notice goes soon
  await game.tap('~/levy.PanelLevy/bnClaim');
  const notice = () => game.read('~/interior.WidgetTitleQuestComplete/lbDesc/text');
  await expect.poll(notice).toBe('征收赋税10次');
  await game.speed(1);
  await game.goHome();

  await game.tap('widgetTitleBtn');
  await game.see('interior.PanelChapel');
  await game.tap('viewStack/0/0/btnUp');
  await game.see(REWARD); // the salary of the office that he has left
  // The title rises by one, and the salary is marked as claimed under the old title, which is why
  // that was noted at the start.
  expect([kept().title, kept().titleData[title]]).toEqual([title + 1, { isClaim: true }]);
  await expect.poll(power).toBeGreaterThan(before);
  await close(REWARD);

  await game.tap('~/interior.PanelChapel/tabBar/1');
  const captive = heroNamed('ganning');
  const held = countOf(kept(), captive);
  vi.spyOn(Math, 'random').mockReturnValue(0); // he agrees at once
  // The captive's row is looked up by cid, as the order of the list isn't known beforehand.
  const row = await game.page.evaluate(`kuser.interiorManger.upSd.value.findIndex(({ cid }) => cid === ${captive})`);
  await game.tap(`~/interior.PanelChapel/viewStack/1/0/lsContent/${row}/btnCall`);
  await expect.poll(() => countOf(kept(), captive)).toBe(held + 1);
  // Chance is real again before the reload and login.
  vi.restoreAllMocks();

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await game.agree();
  expect(await game.read('widgetTitleBtn/lbTitle/text')).toBe('1/4');
  expect(game.errors).toEqual([]);
}, 180_000);
