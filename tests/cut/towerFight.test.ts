/** The line is cut around a fight for a floor of the tower: one victory is one floor and one reward. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import type { Misbehaviour } from '#server/faults';
import { type Game, openGame } from '../game.ts';
import { isQuiet, sentDocument, topView } from '../inPage.ts';

const TOWER = 'killGeneral.PanelKillGeneralInfo';
const SCENE = 'killGeneral.SceneKillGeneral2';

let game: Game;
let reconnects = 0;
/**
 * Looked up at each call, so it is the document that the server holds now, also after a reconnect
 * or a new login.
 */
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;
const top = () => game.page.evaluate(topView);
const floor = () => kept().killGeneral?.[1]?.layers ?? 1;
const souls = () => countOf(kept(), itemIds.ITEM_HERO_SOUL);
/**
 * Takes the count from the row of this floor in group 1; a row that shows no souls gives 0, and
 * then no gain is expected.
 */
const soulsOf = (floor: number): number => {
  const { rewardShow } = table.getFromGroup('killGeneral', 1, floor);
  return rewardShow.find(([id]) => id === itemIds.ITEM_HERO_SOUL)?.[1] ?? 0;
};

beforeAll(async () => {
  const onHandled = (name: string) => {
    if (name === route.reconnect) reconnects++;
  };
  game = await openGame({ query: { user: 'midway' }, server: { onHandled } });
  // Set before the login, so that the page begins with this floor.
  kept().killGeneral = { 1: { layers: 21, layersMax: 21, count: 0 } }; // fights that he wins
  await game.enter();
  await game.tap('widgetMainTower/gpBuilding13');
});
afterAll(() => game.close());

// The rows share one game and run in order, each from the floor that the last one left: 21 stays
// 21 with 'no fight', then come 22, 23 and 24. The last column says how far the fight got: never
// asked for, won on the server without the page knowing, or watched in the scene.
test.each<[string, Misbehaviour, 'no fight' | 'won unseen' | 'seen']>([
  ['before the server hears that he wants to fight', { loseRequest: route.killGeneralBattle }, 'no fight'],
  ['before the fight comes', { loseReply: route.killGeneralBattle }, 'won unseen'],
  ['while he watches it', { drop: true }, 'seen'],
  ['before he learns who has won there', { loseReply: route.queryGlobalInfo }, 'seen'],
])(
  'the line is cut %s',
  async (_, wish, outcome) => {
    await game.see(TOWER);
    const before = floor();
    const held = souls();
    reconnects = 0;
    // A lost request or reply has to be arranged before the tap that sends the message. A drop
    // waits until the scene is open, or it would not fall into the fight.
    if (!wish.drop) game.server.misbehave(wish);
    await game.tap('gpItem/3/bnFight');
    await game.tap('~/embattle.PanelEmbattleKillGeneral/btnFight');
    if (outcome === 'seen') {
      await game.see(SCENE);
      if (wish.drop) game.server.misbehave(wish);
      await game.speed(8);
      await expect.poll(top).toBe('killGeneral.PanelKillGeneralResult2');
      await expect.poll(() => game.read('tapAble')).toBe(true);
      await game.speed(1);
      await game.tap('imBg');
    }
    await expect.poll(() => reconnects).toBe(1);
    // The documents are compared only after the reconnect, when the page has come to rest.
    await expect.poll(() => game.page.evaluate(isQuiet)).toBe(true);
    // Without a fight the line-up is still open and would cover the tower.
    if (outcome === 'no fight') await game.tap('~/embattle.PanelEmbattleKillGeneral/bnClose');
    await game.see(TOWER);
    const isWon = outcome !== 'no fight';
    expect(floor()).toBe(before + Number(isWon));
    expect(souls() - held).toBe(isWon ? soulsOf(before) : 0);
    // The round trip through JSON makes plain data of the server's document, so that it can be
    // compared with the page's copy.
    await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
  },
  180_000,
);

test('who logs out in the middle of a fight has his floor and its reward when he is back, once', async () => {
  const [before, held] = [floor(), souls()];
  await game.see(TOWER);
  await game.tap('gpItem/3/bnFight');
  await game.tap('~/embattle.PanelEmbattleKillGeneral/btnFight');
  await game.see(SCENE);
  // He leaves before any result is shown, so the floor and the souls must not depend on the scene
  // being played to its end.
  await game.page.evaluate('com.logout()');
  await game.enter();
  expect([floor(), souls()]).toEqual([before + 1, held + soulsOf(before)]);
  await game.tap('widgetMainTower/gpBuilding13');
  await game.see(TOWER);
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
}, 180_000);
