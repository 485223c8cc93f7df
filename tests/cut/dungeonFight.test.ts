/** The line is cut around a fight in a lantern, or whoever watches it leaves: one attempt, one payment, one result. */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { newMergeReward } from '#modes/dungeon/loot';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import type { Misbehaviour } from '#server/faults';
import type { Player } from '#server/world';
import { atNoon } from '../atNoon.ts';
import { type Game, openGame } from '../game.ts';
import { isOpen, isQuiet, sentDocument, topView } from '../inPage.ts';

const KIND = 1;
const GRADE = 4;
/**
 * Grades count from one and the rows from zero, so grade 4 is row 3.
 */
const ROW = `~/dungeon.PanelDifficulty/lsDifficulty/${GRADE - 1}`;

let game: Game;
let reconnects = 0;
const player = () => game.server.world.players.get('100001') as Player;
const kept = (): PlayerDocument => player().document;
const top = () => game.page.evaluate(topView);
const attempts = () => kept().dailyDungeon[KIND].count;
const gold = () => countOf(kept(), itemIds.ITEM_GOLD);
/**
 * Reads the reward of the fight recorded last, so it is called only after a fight. Without a
 * record, or without gold in it, the answer is 0.
 */
const goldOfFight = () => {
  const { reward } = newMergeReward(kept().dailyDungeon.recordData?.reward ?? {});
  return reward.find(([id]) => id === itemIds.ITEM_GOLD)?.[1] ?? 0;
};
/**
 * The server's side is copied once, when this is called, and only the client's side is polled; the
 * server must have finished its changes by then.
 */
const expectSameDocument = () =>
  expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));

beforeAll(async () => {
  const onHandled = (name: string) => {
    if (name === route.reconnect) reconnects++;
  };
  // One game serves all the tests here, so whatever a case changes stays for the next unless
  // beforeEach sets it back.
  game = await openGame({ query: { user: 'midway' }, server: { onHandled, now: atNoon } });
  await game.enter();
});
afterAll(() => game.close());

/** He stands before a grade that he wins, for the first time. */
beforeEach(async () => {
  // The grade's progress goes back to 0, so a win shows as 1 each time. The used attempts are not
  // reset, which is why the tests compare differences.
  game.server.world.change(player(), ({ dailyDungeon }) => {
    dailyDungeon[KIND].countPlus = 20;
    dailyDungeon[KIND].recordData[GRADE] = { progress: 0, isFirstClaim: false };
  });
  await game.goHome();
  await game.page.evaluate(`kstd.dispatchEvent('${def.OPEN_DUNGEON}')`);
  await game.tap(`~/dungeon.PanelDungeon/lsDungeon/${KIND - 1}`);
  await game.see('dungeon.PanelDifficulty');
  // Set to zero last, so that the one reconnect expected later belongs to the case's own cut.
  reconnects = 0;
});

async function watchToItsEnd(): Promise<void> {
  await game.speed(8);
  await game.see('battle.PanelBattleResult');
  // The result can be on the screen before it takes a tap, and a tap made too early would leave it
  // open.
  await expect.poll(() => game.read('tapAble')).toBe(true);
  // The game is shared, so the normal speed is restored for what follows.
  await game.speed(1);
  await game.tap('imBg');
  await game.see('dungeon.PanelDifficulty');
}

test.each<[string, Misbehaviour, isFought: boolean]>([
  ['before the server hears that he wants to fight', { loseRequest: route.challengeDailyDungeon }, false],
  ['while he watches it', { drop: true }, true],
  ['before the server hears that he has seen its end', { loseRequest: route.claimDailyDungeon }, true],
  ['before he learns that it is paid', { loseReply: route.claimDailyDungeon }, true],
])('the line is cut %s', async (_, wish, isFought) => {
  const before = [attempts(), gold()];
  // A drop cuts the line at once and has to wait until the fight is on. The other wishes lie ready
  // for their message and must be set before the tap that may send it.
  if (!wish.drop) game.server.misbehave(wish);
  await game.tap(`${ROW}/bnFight`);
  if (isFought) {
    await game.see('dungeon.SceneDungeon');
    if (wish.drop) game.server.misbehave(wish);
    await watchToItsEnd();
  }
  await expect.poll(() => reconnects).toBe(1);
  await expect.poll(() => game.page.evaluate(isQuiet)).toBe(true);
  // the grades close as soon as he wants to fight
  expect(await top()).toBe(isFought ? 'dungeon.PanelDifficulty' : 'main.SceneMainTower');
  // A fight that took place costs one attempt and pays its gold once; paid twice, the difference
  // would be double. In the first case the request was lost, so both differences are 0.
  expect([attempts() - before[0], gold() - before[1]]).toEqual(isFought ? [1, goldOfFight()] : [0, 0]);
  await expectSameDocument();
});

// Each entry leaves the game in such a state that game.enter() can follow: after a logout, after
// the alert of the kick is confirmed, or once the reloaded page is open.
test.each([
  ['logs out', () => game.page.evaluate('com.logout()')],
  [
    'is sent away',
    async () => {
      game.server.misbehave({ kick: 'rec' });
      await game.tap('~/PanelAlert/bnOk');
    },
  ],
  [
    'closes the page',
    async () => {
      await game.page.reload();
      await game.page.waitForFunction(isOpen);
    },
  ],
])('who %s in the middle of it finds what he has won when he is back', async (_, leave) => {
  const before = [attempts(), gold()];
  await game.tap(`${ROW}/bnFight`);
  await game.see('dungeon.SceneDungeon');
  await leave();
  await game.enter();
  // The expected sum is worked out once, after he has entered again, while his gold is polled
  // until the payment has arrived.
  await expect.poll(gold).toBe(before[1] + goldOfFight());
  // Coming back must not cost a second attempt, and the win counts although he did not watch it to
  // its end: progress goes from 0 to 1.
  expect([attempts(), kept().dailyDungeon[KIND].recordData[GRADE].progress]).toEqual([before[0] + 1, 1]);
  await expectSameDocument();
});
