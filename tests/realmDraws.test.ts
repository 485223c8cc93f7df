/*
 * Draws from three festival activities in the browser and checks that each pop-up shows just what
 * came into the bag. For the cauldron a second account is connected to the same server without a
 * browser, so that its draws change the number on the player's page. The pattern is the same each
 * time: take a picture of the bag, draw, compare while the pop-up is still open, close it. In the
 * end a reload shows that score and cups were kept.
 */
import { afterEach, expect, test } from 'vitest';
import { newYearIds, potId, reelsId, stakeIds } from '#content/tables/ids';
import type { CeremonyRecord } from '#festivals/ceremony/records';
import { type PotPost, potChannel } from '#festivals/pot/records';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { isFollowed } from '#server/channels';
import { connect } from '#server/testing';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const { hub, ceremony } = newYearIds;
const HUB = 'campaign.PanelHoliday3';
const POP_UP = 'inventory.PanelAlertReward';

const closeTop = () => game.page.evaluate('director.getTopView().close()');
const open = (id: number) => game.page.evaluate(`kstd.dispatchEvent('openActivity', ${id})`);

const SLIP = 'viewStack/shown/0/viewStack/0/0';
/**
 * The ceremony is opened through its hub, which is why the hub's panel is awaited.
 */
async function openCeremony(): Promise<void> {
  await game.page.evaluate(`kuser.activityMan.getActivity(${hub}).onOpenPanel2(${ceremony})`);
  await game.see(HUB);
}

type Thing = [id: number, count: number];

/** What the open pop-up shows has come into the bag. */
async function compare(before: ReadonlyMap<number, number>, { document }: Player): Promise<void> {
  // Read from the view on top, so it has to run before the pop-up is closed.
  const shown = (await game.page.evaluate('director.getTopView().reward')) as Thing[];
  expect(shown.length).toBeGreaterThan(0);
  // A thing he did not have counts from 0. Each entry is held against the whole increase, so an id
  // may appear only once in the reward.
  for (const [id, count] of shown) expect(countOf(document, id) - (before.get(id) ?? 0)).toBe(count);
}

/**
 * Several records with one cid do no harm: they write the same count under the same key.
 */
const bagOf = ({ document }: Player) =>
  new Map(Object.values(document.inventory).map(({ cid }) => [cid, countOf(document, cid)]));

test('a slip, a pull and a coin bring what they show, and others feed the cauldron meanwhile; so it stands after a reload', async () => {
  game = await openGame({ query: { user: 'midway' }, server: { runs: [ceremony, reelsId, potId], seed: 4 } });
  const player = game.server.world.players.get('100001') as Player;
  const { document } = player;
  await game.enter();
  await game.speed(3);

  await openCeremony();
  let before = bagOf(player);
  await game.tap(`${SLIP}/bnDo`);
  await game.see(POP_UP);
  await compare(before, player);
  await closeTop();
  await game.see(HUB);
  // Kept as a number from here on, to be compared again after the reload.
  const { score } = document.activity[ceremony].record as CeremonyRecord;
  expect(await game.read(`${SLIP}/lbScore/text`)).toBe(`积分 ${score}`);
  await game.tap(`${SLIP}/bnRecord`);
  await game.see('campaign.PanelRecruitActivityLog');
  await game.goHome();

  await open(reelsId);
  await game.see('campaign.PanelLineReward');
  before = bagOf(player);
  await game.tap('lbAutoBuy');
  expect(await game.read('cbAutoBuy/selected')).toBe(true);
  await game.tap('bn1');
  await game.see('PanelLineRewardDoubleReward');
  await compare(before, player);
  await closeTop();
  await game.see('campaign.PanelLineReward');
  expect(await game.read('lbCost1/text')).toBe(`${countOf(document, stakeIds.cup)}/1`);
  await game.goHome();

  // the other one draws while the own light turns
  const other = await connect(game.server);
  const { init } = await other.ask(route.login, { id: 'rich', zone: '1' });
  // The login's answer names the new player's id, by which his document is found on the server.
  const rich = game.server.world.players.get((init as { remote: { userId: string } }).remote.userId) as Player;
  // Coins for the draws that this account makes below.
  grant(rich.document, [[stakeIds.coin, 9]]);
  const draw = async () => {
    const { rotaryDraw } = await other.ask(route.claimActivity, { actId: potId, args: 'draw' });
    // Put into the form of the page's label: 120 becomes ×120.
    return `×${(rotaryDraw as PotPost).num}`;
  };
  await open(potId);
  await game.see('campaign.PanelCampainEmpty');
  // Only a page that already follows the channel hears of the other's draw, so drawing earlier
  // could leave the label unchanged.
  await expect.poll(() => isFollowed(game.server.world, 1, potChannel(potId))).toBe(true);
  const first = await draw();
  await expect.poll(() => game.read('0/lbNum/text')).toBe(first);
  // At a tenth of the speed, three seconds of turning become thirty, enough for the other's draw
  // to fall into them.
  await game.speed(0.1); // the light turns for less than four seconds
  before = bagOf(player);
  await game.tap('0/bnDraw');
  // The server takes the coin at once, long before the light stops and the reward is shown.
  await expect.poll(() => countOf(document, stakeIds.coin)).toBe((before.get(stakeIds.coin) ?? 0) - 1);
  const second = await draw();
  // The other's draw is held back while the light turns, and the label shows it only after the
  // pop-up is closed.
  expect(await game.read('0/lbNum/text')).toBe(first);
  await game.speed(3);
  await game.see(POP_UP);
  await compare(before, player);
  await closeTop();
  await game.see('campaign.PanelCampainEmpty');
  await expect.poll(() => game.read('0/lbNum/text')).toBe(second);

  // whoever has lost the line sees what happened meanwhile
  game.cutLine();
  const back = await connect(game.server);
  await back.ask(route.login, { id: 'rich', zone: '1' });
  // The helper draw is bound to the earlier connection, so this draw is asked for over the new
  // one.
  const { rotaryDraw } = await back.ask(route.claimActivity, { actId: potId, args: 'draw' });
  await expect.poll(() => game.read('0/lbNum/text')).toBe(`×${(rotaryDraw as PotPost).num}`);
  back.client.disconnect();

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await openCeremony();
  await expect.poll(() => game.read(`${SLIP}/lbScore/text`)).toBe(`积分 ${score}`);
  await game.goHome();
  await open(reelsId);
  await game.see('campaign.PanelLineReward');
  // The cups are counted again on the server, so the label must match the present bag and not an
  // earlier reading.
  await expect.poll(() => game.read('lbCost1/text')).toBe(`${countOf(document, stakeIds.cup)}/1`);
  expect(game.errors).toEqual([]);
}, 300_000);
