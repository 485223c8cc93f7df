/*
 * Plays a whole round against the realm's boss in a real page while a second, pageless player
 * strikes the same boss over the network. Each step is checked twice where it can be: in the view
 * on the screen and in the server's world. The order matters, as the blows use up the attempts
 * first, then the boss is brought down from the server's side, and only then are the rewards
 * claimed. Connection cuts are woven in to show that the page catches up.
 */
import { afterEach, expect, test } from 'vitest';
import { table } from '#framework/table';
import { route } from '#net/route';
import { isFollowed } from '#server/channels';
import { bossIn, realmOf } from '#server/revolt/beasts';
import { connect } from '#server/testing';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const PIT = 'revolt.PanelRevolt';
const REWARDS = 'revolt.PanelRevoltReward';

/**
 * Closes whatever view is on top, so it must run only after the expected one has been seen.
 */
const closeTop = () => game.page.evaluate('director.getTopView().close()');

async function claim(panel: string, button: string): Promise<void> {
  await game.see(panel);
  await game.tap(button);
  await game.see('inventory.PanelAlertReward');
  await closeTop();
  await game.see(panel);
}

test('the boss of the realm: others strike, he strikes once and five times, sees it fall, and claims', async () => {
  game = await openGame({ query: { user: 'rich' } });
  const { world } = game.server;
  // The server's own document of the first player on the account; the last check reads from it
  // what the claims have written.
  const { document } = [...world.account('rich').players.values()][0] as Player;
  const other = await connect(game.server);
  await other.ask(route.login, { id: 'midway', zone: '1' });
  const strikeAsOther = async () =>
    expect(await other.ask(route.fightBoss, { revoltTimes: 1 })).toMatchObject({ code: 0 });

  await game.enter();
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding11')");
  await game.tap('widgetMainTower/gpBuilding11');
  await game.see('playWay.PanelPlayWay');
  const banners = (await game.page.evaluate(
    'director.getTopView().lsEntry.items.map(({ redot }) => redot)',
  )) as string[];
  // The entry is found by its redot name, so its place in the list may change.
  await game.tap(`lsEntry/${banners.indexOf('revolt')}/bnEntry`);
  await game.see(PIT);
  // A blow is told only to those who follow the channel, so the strike has to wait until the
  // server knows of this one.
  await expect.poll(() => isFollowed(world, 1, 'revolt')).toBe(true);
  const before = await game.read('lbHpText/text');
  await game.speed(0.1); // his name flies away in less than two seconds
  await strikeAsOther();
  await expect.poll(() => game.read('gpHurt/0/text')).toContain('常山子龙');
  await game.speed(1);
  expect(await game.read('lbHpText/text')).not.toBe(before);

  // a lost line is back: what has happened meanwhile shows, and blows arrive again
  const [player] = [...world.visitors].filter((each) => each.document.userId === document.userId);
  // The other strikes right after the cut, so the page has to fetch the new life when it returns.
  game.cutLineOf(player);
  await strikeAsOther();
  const lifeLeft = () => {
    const { boss } = bossIn(world, 1);
    // Number drops the trailing zeros that toFixed leaves: 99.50 becomes 99.5 and 100.00 becomes
    // 100, as the label writes them.
    return Number(((100 * boss.hp) / boss.maxHp).toFixed(2));
  };
  await expect.poll(() => game.read('lbHpText/text')).toBe(`${lifeLeft()}%`);
  await expect.poll(() => isFollowed(world, 1, 'revolt')).toBe(true);

  // what the result shows is what the bag gets
  const coins = async () => [
    await game.page.evaluate('kuser.inventory.countItem(1101)'),
    await game.page.evaluate('kuser.inventory.countItem(1006)'),
  ];
  // One blow brings 3 coins and leaves 5 attempts; the second button spends those 5 at once, for 5
  // × 3 = 15 coins and none left. The order of the rows therefore can't be swapped.
  for (const [button, reward, left] of [
    ['bnBattle', 3, 5],
    ['bnBattleCount', 15, 0],
  ] as const) {
    const [had] = await coins();
    await game.tap(button);
    await game.see('revolt.SceneRevoltBattle2');
    game.cutLineOf(player); // what happens during the fight is there after it
    await game.speed(5);
    await game.see('revolt.PanelRevoltBattleResult2');
    expect(await game.page.evaluate('director.getTopView().reward')).toEqual([[1101, reward]]);
    expect(await coins()).toEqual([Number(had) + reward, left]);
    await closeTop();
    await game.speed(1);
    await game.see(PIT);
  }

  const { id, round } = realmOf(world, 1);
  // With one point of life the next blow fells the boss, whoever deals it. The id was taken out
  // above, before the successor takes over.
  realmOf(world, 1).hp = 1;
  await expect.poll(() => isFollowed(world, 1, 'revolt')).toBe(true);
  await strikeAsOther();
  // The remainder keeps the group between 1 and 3: round 2 gives group 3, and round 3 gives group
  // 1 again. Within the group the successor is the next id.
  const next = table.getFromGroup('revolt', 1 + (round.number % 3), id + 1);
  await expect.poll(() => game.read('lbName/text')).toBe(next.name);
  expect([await game.read('lbHpText/text'), await game.read('bnBattle/visible')]).toEqual(['100%', true]);
  other.client.disconnect();

  await game.tap('bnReward');
  await game.see(REWARDS);
  await game.tap('gpTabList/1');
  await claim(REWARDS, 'lsData/0/bnGet');
  await game.tap('gpTabList/2');
  await claim(REWARDS, 'lsData/0/bnGet');
  await closeTop();
  await game.see(PIT);
  await game.tap('bnKillReward');
  await claim('revolt.PanelRevoltRewardKill', 'bnGet');
  expect([document.revolt?.claimed[2], document.revolt?.join[3], document.questRevolt?.[1]]).toEqual([1, 1, [-1]]);
  expect(game.errors).toEqual([]);
}, 240_000);
