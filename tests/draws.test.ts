/*
 * Draws once in six games of luck and compares the reward on the screen with what the server's bag
 * gained. `draws` holds what differs between the games, and `open` turns an entry into an event
 * and waits for its view. After the draws the page is reloaded, and the same labels are read again
 * to show that the result was kept. One player and one seeded server serve the whole test.
 */
import { afterEach, expect, test } from 'vitest';
import { compassTicketId, drawIds, globePearlId } from '#content/tables/ids';
import { GOLD_HAMMER } from '#festivals/eggs/records';
import { itemIds } from '#framework/def/items';
import { countOf } from '#server/bag';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const HUB = 'campaign.PanelActivity';
const ALONE = 'campaign.PanelCampainEmpty';
const { ITEM_DICE, ITEM_GEMROULETTECOUNT, ITEM_HJMJ } = itemIds;

interface Draw {
  name: string;
  /** of the activity: a tab of the hub, unless another event opens it */
  id: number;
  opens?: [event: string, ...args: unknown[]];
  view?: string;
  /** a part of the page that is chosen, or of the view */
  button: string;
  /** what it costs */
  ticket: number;
  /** what the player reads of his tickets afterwards */
  left: [path: string, text: string];
}

/**
 * `shown` takes the place of an index, so the same path fits whichever tab is open.
 */
const page = 'viewStack/shown/0';
/**
 * Leaves out the first id of the marks and takes the second.
 */
const [marks] = drawIds.marks.slice(1);
const [dice] = drawIds.dice;

const draws: Draw[] = [
  { name: 'marks', id: marks, button: `${page}/bnBook`, ticket: ITEM_HJMJ, left: [`${page}/lbBook/text`, '11'] },
  // the free throw was used
  { name: 'dice', id: dice, button: `${page}/btnGo`, ticket: ITEM_DICE, left: [`${page}/lbDiceCount/text`, '11'] },
  {
    ...{ name: 'compass', id: drawIds.wheel, button: `${page}/btnDraw`, ticket: ITEM_GEMROULETTECOUNT },
    left: [`${page}/lbCount/text`, '11'],
  },
  {
    ...{ name: 'globe', id: drawIds.globe, button: `${page}/bn10time`, ticket: globePearlId },
    left: [`${page}/lbCost10/text`, '2/10'],
  },
  {
    ...{ name: 'second compass', id: drawIds.compass, opens: ['openActivity', drawIds.compass], view: ALONE },
    ...{ button: '0/btnDraw', ticket: compassTicketId, left: ['0/lbCount/text', '11'] },
  },
  {
    ...{ name: 'golden eggs', id: drawIds.eggs, opens: ['smashEgg'], view: 'campaign.PanelSmashEgg' },
    ...{ button: 'gpTouch0', ticket: GOLD_HAMMER, left: ['lbHammer/text', '剩余11'] },
  },
];

/**
 * An entry without `opens` sends 'openCampaign' with its id and expects the hub. The list is
 * spread into the call, so ['smashEgg'] becomes an event without arguments.
 */
async function open({ id, opens = ['openCampaign', id], view = HUB }: Draw): Promise<void> {
  await game.page.evaluate(`kstd.dispatchEvent(...${JSON.stringify(opens)})`);
  await game.see(view);
}

test('a draw in each game of luck: the bag got what was shown, the price has left it, and so it stands after a reload', async () => {
  const runs = [...draws.map(({ id }) => id), drawIds.diceQuests[0]];
  game = await openGame({ query: { user: 'midway' }, server: { runs, seed: 11 } });
  const player = game.server.world.players.get('100001') as Player;
  const { document } = player;
  // Put in before the login, so that the page starts from these records.
  game.server.world.change(player, ({ activity }) => {
    activity[dice].record = { pos: 3, lap: 1 };
    activity[drawIds.compass].record = { freeTimes: 3 };
  });
  await game.enter();
  await game.speed(3);
  for (const draw of draws) {
    const { name, view = HUB, button, ticket, left } = draw;
    // Several entries of the inventory may share a `cid`, and the map keeps one total for them; an
    // item that is not in it counts as 0 below.
    const before = new Map(Object.values(document.inventory).map(({ cid }) => [cid, countOf(document, cid)]));
    await open(draw);
    await game.tap(button);
    await game.see('inventory.PanelAlertReward');
    const shown = (await game.page.evaluate('director.getTopView().reward')) as [number, number][];
    const gained = new Map<number, number>();
    // The same item may be shown more than once while the bag only knows the sum: [[7, 2], [7, 3]]
    // becomes 5 of item 7. `Number` keeps ids that come as text from making a second key.
    for (const [cid, count] of shown) gained.set(Number(cid), (gained.get(Number(cid)) ?? 0) + count);
    for (const [cid, count] of gained) expect(countOf(document, cid) - (before.get(cid) ?? 0), name).toBe(count);
    // The labels fit a start with 12 tickets: one draw leaves 11, and the ten of the globe leave
    // 2.
    expect(countOf(document, ticket), name).toBeLessThan(12);
    await game.page.evaluate('director.getTopView().close()');
    await game.see(view);
    await expect.poll(() => game.read(left[0]), { message: name }).toBe(left[1]);
    await game.goHome();
  }
  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  // Nothing is drawn in this round, so each label must read as it did before the reload.
  for (const draw of draws) {
    const { name, left } = draw;
    await open(draw);
    await expect.poll(() => game.read(left[0]), { message: name }).toBe(left[1]);
    await game.goHome();
  }
  expect(game.errors).toEqual([]);
}, 300_000);
