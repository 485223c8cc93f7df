/** The line is cut around a fight: one victory is one stage and one reward, and the player goes on by himself. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import type { Misbehaviour } from '#server/faults';
import { type Game, openGame } from '../game.ts';
import { isQuiet, sentDocument, topView } from '../inPage.ts';

/** Fights that he wins. */
const FIRST_STAGE = 31;

let game: Game;
/**
 * Raised for each reconnect the server has handled; every case sets it back to 0 before its cut.
 */
let reconnects = 0;
/**
 * Looks the document up on each call, and can't be used before openGame has given a game.
 */
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;
const top = () => game.page.evaluate(topView);

beforeAll(async () => {
  const onHandled = (name: string) => {
    if (name === route.reconnect) reconnects++;
  };
  game = await openGame({ query: { user: 'midway' }, server: { onHandled } });
  // Set before he enters, so the client has this stage from the start and needs no patch.
  kept().stage.stageId = FIRST_STAGE;
  await game.enter();
  await game.tap('~/main.WidgetMainBottom/tabbars/2');
  await game.see('adventure.SceneAdventure');
});
afterAll(() => game.close());

/**
 * How one case is cut. Without during, the wish is in place before the first tap; without again,
 * he does nothing until the fight is shown.
 */
interface Cut {
  wish: Misbehaviour;
  /** not before he is there */
  during?: string;
  /** the server has heard nothing of his wish, so he taps again */
  again?: boolean;
  /** he has his reward already, and is led back to his way at once */
  paid?: boolean;
}

// The cases share one game and build on each other: each victory moves him one stage on, so the
// first is fought at 31 and the fifth at 35.
test.each<[string, Cut]>([
  ['before the server hears that he wants to fight', { wish: { loseRequest: route.farmBoss }, again: true }],
  ['before the fight comes', { wish: { loseReply: route.farmBoss }, again: true }],
  ['while he watches it', { wish: { drop: true }, during: 'adventure.SceneAdvBattle' }],
  ['before the reward comes', { wish: { loseReply: route.claimFarmReward }, paid: true }],
  ['before the server hears of his claim', { wish: { loseRequest: route.claimFarmReward } }],
])(
  'the line is cut %s',
  async (_, { wish, during, again, paid }) => {
    await game.see('adventure.SceneAdventure');
    const { stageId } = kept().stage;
    const gold = countOf(kept(), itemIds.ITEM_GOLD);
    reconnects = 0;
    if (!during) game.server.misbehave(wish);
    await game.tap('btnBoss');
    await game.tap('~/embattle.PanelEmbattleStage/btnFight');
    // After the reconnect he may stand in the adventure, before the embattle panel or in the fight
    // already. He taps his way on from the first two; in the third, neither branch applies.
    if (again) {
      await expect.poll(() => reconnects).toBe(1);
      await expect.poll(() => game.page.evaluate(isQuiet)).toBe(true);
      if ((await top()) === 'adventure.SceneAdventure') {
        await game.tap('btnBoss');
        await game.see('embattle.PanelEmbattleStage');
      }
      if ((await top()) === 'embattle.PanelEmbattleStage') await game.tap('btnFight');
    }
    await game.see('adventure.SceneAdvBattle');
    // The drop waits for the battle scene, since before that it would hit another message.
    if (during) game.server.misbehave(wish);
    await game.speed(8);
    // When the reply to his claim is lost the server has paid already, so no result is shown and
    // there is none to tap away.
    await expect.poll(top).toBe(paid ? 'adventure.SceneAdventure' : 'adventure.PanelAdvBattleResult');
    if (!paid) await expect.poll(() => game.read('tapAble')).toBe(true);
    await game.speed(1);
    expect(reconnects).toBe(1);

    const document = JSON.parse(JSON.stringify(kept()));
    expect(document.stage.stageId).toBe(stageId + 1);
    const { bossReward } = table.getFromGroup('stage', 1, stageId);
    // bossReward is a list of pairs of id and amount; a reward without gold counts as 0, and his
    // gold must then stay as it was.
    const won = bossReward.find(([id]: readonly [number, number]) => id === itemIds.ITEM_GOLD)?.[1] ?? 0;
    // The exact difference would show a reward paid twice: if a stage gives 500, a second payment
    // makes it 1000.
    expect(countOf(kept(), itemIds.ITEM_GOLD) - gold).toBe(won);
    // Polled, because the last changes may still be on their way to the page.
    await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(document);
    // Closes the result, as the next case begins by waiting for the adventure.
    if (!paid) await game.tap('imBg');
  },
  180_000,
);
