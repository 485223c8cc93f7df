/** The line is cut around a fight of the league: one fight moves the score once, and the player finds his way back. */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import type { LeagueRecord } from '#modes/league/records';
import { route } from '#net/route';
import type { Misbehaviour } from '#server/faults';
import { leagueOf } from '#server/league';
import type { Player } from '#server/world';
import { atNoon } from '../atNoon.ts';
import { type Game, openGame } from '../game.ts';
import { closeOther, isQuiet, reconnectAtOnce, sentDocument } from '../inPage.ts';

const LEAGUE = 'hegemonyArea.PanelHegemonyArea';
const MATCH = 'hegemonyArea.PanelHegemonyMatch';
const RESULT = 'hegemonyArea.PanelHegemonyBattleResult';
/**
 * A victory lifts the score from 45 to 75; without a fight it stays at 45.
 */
const [START, WON] = [45, 30];

let game: Game;
/**
 * Raised for each reconnect the server has handled, and set back to 0 once he stands in the
 * league, so that a test counts its own cut alone.
 */
let reconnects = 0;
const player = () => game.server.world.players.get('100001') as Player;
const league = () => leagueOf(player().document, game.server.world.now());

// One game serves all four cases, so what a fight changes has to be put back before the next. The
// server's clock is atNoon, and the league record is looked up with that same clock.
beforeAll(async () => {
  const onHandled = (name: string) => {
    if (name === route.reconnect) reconnects++;
  };
  game = await openGame({ query: { user: 'midway' }, server: { onHandled, now: atNoon } });
  await game.enter();
  await game.page.evaluate(reconnectAtOnce);
});
afterAll(() => game.close());

/** He stands where he beats everybody, with room for a box. */
beforeEach(async () => {
  // With boxDict emptied, the boxes counted after a fight are those of this fight.
  const change: Partial<LeagueRecord> = { area: 1, score: START, topScore: START, boxDict: {} };
  game.server.world.change(player(), (document) => {
    Object.assign(leagueOf(document, game.server.world.now()), change);
  });
  await game.goHome();
  await game.page.evaluate(`kstd.dispatchEvent('${def.OPEN_HEGEMONY}')`);
  await expect.poll(() => game.page.evaluate(closeOther, [LEAGUE])).toBe(LEAGUE);
  await game.speed(5);
  reconnects = 0;
});

// In 'won unseen' the server has counted the victory although its reply is lost. The two drops
// differ in their name alone, and the test compares it with 'as it ends' to choose the moment, so
// that text can't be changed here only.
test.each<[string, Misbehaviour, 'no fight' | 'won unseen' | 'seen']>([
  ['before the server hears that he wants to fight', { loseRequest: route.hegemonyChallenge }, 'no fight'],
  ['before the opponent is named', { loseReply: route.hegemonyChallenge }, 'won unseen'],
  ['while he watches the fight', { drop: true }, 'seen'],
  ['as it ends', { drop: true }, 'seen'],
])(
  'the line is cut %s',
  async (moment, wish, outcome) => {
    // A lost request or reply has to be arranged before the tap that sends it; a drop waits until
    // the fight is on screen.
    if (!wish.drop) game.server.misbehave(wish);
    await game.tap('bnBattle');
    if (outcome === 'seen') {
      await game.see('battle.SceneHegemonyBattleSingle');
      if (moment !== 'as it ends') game.server.misbehave(wish);
      await game.see(RESULT);
      if (moment === 'as it ends') game.server.misbehave(wish);
      // The result is tapped away once tapAble is true, not as soon as it can be seen.
      await expect.poll(() => game.read('tapAble')).toBe(true);
      await game.tap('imBg');
    }
    await expect.poll(() => reconnects).toBe(1);
    await expect.poll(() => game.page.evaluate(isQuiet)).toBe(true);
    // Where no fight was shown the match panel is still open, and has to be cancelled before the
    // league can be on top.
    if (outcome !== 'seen') await game.tap(`~/${MATCH}/bnCancel`);
    await expect.poll(() => game.page.evaluate(closeOther, [LEAGUE])).toBe(LEAGUE);
    const isWon = outcome !== 'no fight';
    const boxes = Object.values(league().boxDict).filter(({ box }) => box);
    // Compared as a pair: [75, 1] after a victory, [45, 0] without a fight. A fight counted twice
    // would show in the score.
    expect([league().score, boxes.length]).toEqual([START + (isWon ? WON : 0), Number(isWon)]);
    // The trip through JSON gives the server's document the form in which data travels, without
    // undefined fields.
    expect(await game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(player().document)));
  },
  180_000,
);
