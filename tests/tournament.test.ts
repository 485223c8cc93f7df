/*
 * Goes from the city through one deciding fight of the tournament to the reward for the new grade.
 * The helpers reach into the server's world to put the player just before that point, since
 * playing all the fights would take too long; the page is then driven by taps. After each change
 * on the server the test waits until the page shows it, and only then taps on.
 */
import { afterEach, expect, test } from 'vitest';
import { tournamentIds } from '#content/tables/ids';
import type { TournamentRecord } from '#modes/tournament/grades';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const { gems } = tournamentIds;
const ME = '100001';
const HALL = 'tournament.PanelTournament';
const RING = 'tournament.PanelTournamentBattle';
const RESULT = 'tournament.PanelTournamentResult';

const player = (id = ME) => game.server.world.players.get(id) as Player;
const record = () => player().document.activity[gems].record as TournamentRecord;
const write = (changes: TournamentRecord) =>
  game.server.world.change(player(), (document) => {
    // The old record is spread first, so fields that `changes` does not name stay. Nested ones
    // such as `claim` are replaced whole.
    document.activity[gems].record = { ...document.activity[gems].record, ...changes };
  });

/** He can't win against whoever comes. */
function weaken(id = ''): void {
  for (const hero of Object.values(player(id).document.inventory)) {
    if ('armors' in hero) Object.assign(hero, { level: 1, star: 0, armors: {}, gem: {}, treasure: {} });
  }
}

/** Its banner in the barracks, wherever the others stand. */
async function openHall(): Promise<void> {
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding11')");
  await game.tap('widgetMainTower/gpBuilding11');
  await game.see('playWay.PanelPlayWay');
  let place = 0;
  // Tries rows 0 to 9. If row 9 is another one too, `++place` gives 10 and the error ends a search
  // that would otherwise go on.
  while ((await game.read(`lsEntry/${place}/data/type`)) !== 'tournamentGem') {
    if (++place > 9) throw new Error('the tournament has no banner');
  }
  await game.tap(`lsEntry/${place}/bnEntry`);
}

test('from the barracks into a match: its last fight lifts him, the chest opens, and the hall shows his new grade', async () => {
  game = await openGame({ query: { user: 'midway' }, server: { runs: [gems] } });
  await game.enter();
  await openHall();
  await game.see('misc.PanelRule'); // on his first visit
  await game.page.evaluate('director.getTopView().close()');
  await game.see(HALL);
  // Only key 1 is in `claim`, so the key 2 expected below must come from the chest opened in this
  // run.
  write({ seg: 2, score: 72, claim: { 1: 0 } });
  await expect.poll(() => game.read('lbNeed/text')).toContain('132');
  await game.tap('bnChallenge');
  await game.see('tournament.PanelTournamentNotice'); // once a day
  await game.tap('bnClose');
  await game.see(RING);

  // five are behind him
  write({ bts: 5, win: 4 });
  weaken(record().enemy);
  // Shows that the five fights written above have reached the page before the sixth is started.
  await expect.poll(() => game.read('lbRoundNum/text')).toBe('5/6');
  await game.tap('bnStart');
  await game.speed(5);
  await game.see(RESULT);
  expect([await game.read('currentState'), record().seg]).toEqual(['winUp', 3]);
  await game.tap('bnConfirm');
  await game.see('tournament.PanelTournamentGradeUp');
  await game.tap('bnClaim');
  await game.see('inventory.PanelAlertReward');
  expect(record().claim).toEqual({ 1: 0, 2: 0 });
  await game.page.evaluate('director.getTopView().close()');
  await game.see(HALL);
  await expect.poll(() => game.read('lbNeed/text')).toContain('216');
  expect(game.errors).toEqual([]);
}, 240_000);
