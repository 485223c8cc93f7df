/*
 * Plays a round of the tournament in the page and loses a request or a reply around the ticket,
 * the change of opponent and the fight, then reads the server's document to see what was charged.
 * `cut` binds the game and the player for `cutLine`; the other helpers look the player up at each
 * call, so counts from before and after can be compared. The steps build on each other, as the
 * ring is reached only through the paid ticket.
 */
import { afterEach, expect, test } from 'vitest';
import { tournamentIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import type { TournamentRecord } from '#modes/tournament/grades';
import { countOf } from '#server/bag';
import type { Player } from '#server/world';
import { type Game, openGame } from '../game.ts';
import { cutLine } from './cutLine.ts';

let game: Game;
afterEach(() => game.close());

const { gems } = tournamentIds;
const HALL = '~/tournament.PanelTournament';
const RING = '~/tournament.PanelTournamentBattle';

const player = () => game.server.world.players.get('100001') as Player;
const record = () => player().document.activity[gems].record as TournamentRecord;
const held = (id: number) => countOf(player().document, id);

const cut = (moment: 'loseRequest' | 'loseReply', saying: string, path: string) =>
  cutLine(game, player, moment, saying, path);

test('ticket, fight and other opponent are paid and counted once, wherever the line is cut', async () => {
  game = await openGame({ query: { user: 'midway' }, server: { runs: [gems] } });
  await game.enter();
  await game.page.evaluate("kuser.setData('TOURNAMENT_FIRST_OPEN', 1)");
  await game.page.evaluate(`kstd.dispatchEvent('openActivity', ${gems})`);
  await game.see('tournament.PanelTournament');
  await expect.poll(() => game.read('wgtRank/ls/data/length')).toBe(10);

  const tickets = held(itemIds.ITEM_TOURNAMENT_TICKET_GEM);
  await cut('loseReply', 'begin', `${HALL}/bnChallenge`);
  // Paying for the ticket is not yet a fight, so `bts` is still 0 here.
  expect([held(itemIds.ITEM_TOURNAMENT_TICKET_GEM), record().bts]).toEqual([tickets - 1, 0]);
  await game.tap(`${HALL}/bnContinue`);
  await game.tap('~/tournament.PanelTournamentNotice/bnClose');

  const diamonds = held(itemIds.ITEM_DIAMOND);
  // With the request lost nothing may be charged; with the reply lost, 10 diamonds go once and
  // `fresh` becomes 1.
  await cut('loseRequest', 'refresh', `${RING}/bnSkip`);
  expect(held(itemIds.ITEM_DIAMOND)).toBe(diamonds);
  await cut('loseReply', 'refresh', `${RING}/bnSkip`);
  expect([held(itemIds.ITEM_DIAMOND), record().fresh]).toEqual([diamonds - 10, 1]);

  await cut('loseReply', 'battle', `${RING}/bnStart`);
  expect(record().bts).toBe(1);
  await expect.poll(() => game.read(`${RING}/lbRoundNum/text`)).toBe('1/6');
  await game.tap(`${RING}/bnStart`); // the next opponent has come by then
  await expect.poll(() => record().bts).toBe(2);
}, 240_000);
