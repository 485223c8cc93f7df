/*
 * Plays two arenas in a browser page and compares what the page shows with the places kept in the
 * world of the game's own server. Each test opens its own game, weakens the chosen opponent in the
 * server's data, fights from the arena's list and reads the new place on both sides. The weakening
 * has to come before the fight, since the test counts on a win. The first test adds a second fight
 * and a reload; the second cuts the connection during the fight.
 */
import { afterEach, expect, test } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import { placesIn } from '#server/arena';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const ME = '100001';
/**
 * The id must belong to a player of this world: for any other the cast hides undefined, and
 * reading his document throws.
 */
const playerOf = (id: string) => game.server.world.players.get(id) as Player;
const places = () => placesIn(game.server.world, 1, 1);
/**
 * Places count from 1; a player who isn't in the list gets 0, as indexOf gives -1.
 */
const rank = () => places().indexOf(ME) + 1;

/** He can't win against whoever comes. */
function weaken(id: string): void {
  for (const hero of Object.values((playerOf(id).document as PlayerDocument).inventory)) {
    // Heroes are told from other things by their armors field, and are changed in place in the
    // world's own data.
    if ('armors' in hero) Object.assign(hero, { level: 1, star: 0, armors: {}, gem: {}, treasure: {} });
  }
}

const ROWS = '~/gladiator.PanelGladiator2/lsRank';
/** Six stand above him in the list. */
const OWN = 6;

async function leaveResult(): Promise<void> {
  await game.see('battle.PanelBattleResult');
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.tap('imBg');
}

test('into the arena: a place is won in front of everybody, another fight told at once, and the board knows it', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding5')");
  await game.tap('widgetMainTower/gpBuilding5');
  await game.see('playWay.PanelPlayWay');
  await game.tap('lsEntry/0/bnEntry');
  await game.see('gladiator.PanelGladiator2');

  const before = rank();
  // Once his own id is in its row the list is filled, so the row above can be read without another
  // wait.
  await expect.poll(() => game.read(`lsRank/${OWN}/data/uid`)).toBe(ME);
  const above = await game.read(`lsRank/${OWN - 1}/data/uid`);
  const target = places().indexOf(String(above)) + 1;
  expect(target).toBeLessThan(before);
  weaken(String(above));
  await game.tap(`${ROWS}/${OWN - 1}/btnFight`);
  await game.see('embattle.PanelEmbattlePvP');
  await game.tap('btnEmbattle');
  await game.see('embattle.PanelEmbattle');
  // The line-up is compared as text: a kept reference could change along with the document and
  // then show no difference.
  const team = () => JSON.stringify(playerOf(ME).document.embattle.main_1[0]);
  const stood = team();
  await game.drag('gpPos0/0', 'gpPos4/0');
  await game.tap('bnClose');
  await game.see('embattle.PanelEmbattlePvP');
  await expect.poll(team).not.toBe(stood);
  await game.tap('btnFight');
  await game.see('com.ScenePVPBattle');
  await game.skipFight('battle.PanelBattleResult');
  await leaveResult();
  await game.see('gladiator.PanelGladiatorReward');
  expect([await game.read('lbNew/text'), rank()]).toEqual([`${target}`, target]);
  await game.tap('~/gladiator.PanelGladiatorReward');
  await game.see('gladiator.PanelGladiator2');
  await expect.poll(() => game.read('lbRankMine/text')).toBe(`我的名次 ${target}`);

  weaken(String(await game.read(`lsRank/${OWN + 1}/data/uid`)));
  await game.tap(`${ROWS}/${OWN + 1}/btnFight`);
  await game.see('embattle.PanelEmbattlePvP');
  await game.tap('btnFight');
  await leaveResult();
  await game.see('gladiator.PanelGladiator2');
  expect(rank()).toBe(target);
  // Two of the five fights are used up: 5 - 2 = 3.
  await expect.poll(() => game.read('lbTimes/text')).toBe('今日剩余 3/5');
  await game.agree();

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await game.page.evaluate("kstd.dispatchEvent('openRank', 'gladiator')");
  await game.see('rank.PanelRank');
  // While myLadders is still empty, ?. gives undefined and the poll goes on.
  await expect.poll(() => game.page.evaluate('kuser.gladiatorBoard.myLadders[0]?.pos')).toBe(target);
  expect(game.errors).toEqual([]);
}, 180_000);

test('both teams fight in the second arena; a line that is lost meanwhile changes nothing', async () => {
  game = await openGame({ query: { user: 'rich' } });
  await game.enter();
  const { userId } = [...game.server.world.account('rich').players.values()][0].document;
  const ladder = () => placesIn(game.server.world, 1, 2);
  const [, rival] = ladder();
  // He starts third, right behind the rival at index 1. The win swaps the two, so the slice from 1
  // to 3 ends as [userId, rival] and his place is 2.
  expect(ladder()[2]).toBe(userId);
  weaken(rival);
  await game.page.evaluate("kstd.dispatchEvent('openGladiator', 2)");
  await game.see('gladiator.PanelGladiator2');
  await expect.poll(() => game.read('lsRank/1/data/uid')).toBe(rival);
  await game.tap(`${ROWS}/1/btnFight`);
  await game.see('embattle.PanelEmbattlePvP');
  await game.tap('btnFight');
  await game.see('com.SceneBattle10V10pvp');
  const line = playerOf(userId).connection;
  game.cutLine();
  // Waits for a new connection: undefined means he has none, and the old line may still be
  // registered just after the cut.
  await expect.poll(() => [undefined, line].includes(playerOf(userId).connection)).toBe(false);
  await game.skipFight('battle.PanelBattleResult');
  await leaveResult();
  await game.see('gladiator.PanelGladiatorReward');
  await game.tap('~/gladiator.PanelGladiatorReward');
  await game.see('gladiator.PanelGladiator2');
  await expect.poll(() => game.read('lbRankMine/text')).toBe('我的名次 2');
  expect(ladder().slice(1, 3)).toEqual([userId, rival]);
  expect(playerOf(userId).document.counter.today.gladiator2?.useCount).toBe(1);
  await game.agree(userId);
  expect(game.errors).toEqual([]);
}, 180_000);
