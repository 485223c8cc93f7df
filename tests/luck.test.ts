/*
 * Buys guests and heroes through the page and checks that the prices on the buttons match what
 * leaves the bag on the server. Each purchase ends in the same result view, and seeResult clears
 * whatever lies over it before the test goes on. The records are read through functions, so each
 * look sees the present state. At the end a reload shows that the client gets the same guest count
 * back from the server.
 */
import { afterEach, expect, test } from 'vitest';
import { guestIds, recruitDiscountActivityId } from '#content/tables/ids';
import { guestOrders } from '#content/tables/summon/pools';
import type { GuestRecord } from '#festivals/observatory/records';
import { itemIds } from '#framework/def/items';
import { countOf } from '#server/bag';
import type { Player } from '#server/world';
import type { DiscountRecord } from '#summon/pools';
import { type Game, openGame } from './game.ts';
import { closeOther, isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const RESULT = 'recruit.PanelRecruitReward2';
/** It comes over one of these. */
const PAGES = ['campaign.PanelActivity', 'recruit.PanelRecruitMain'];
const MIDWAY = '100001';

/** Whoever is new comes before it, and so may offers; one that is asked for more hides its buttons. */
const seeResult = async () => {
  // closeOther names what was on top and closes it unless it is listed; the pages are listed so
  // that they survive while the result is still to come. The buttons are read only once the result
  // is on top, and an alpha of 1 means they have faded in fully.
  const isThere = async () =>
    (await game.page.evaluate(closeOther, [RESULT, ...PAGES])) === RESULT &&
    (await game.read('gpBn/visible')) === true &&
    (await game.read('gpBn/alpha')) === 1;
  await expect.poll(isThere).toBe(true);
};

test('ten guests, a gift for thirty, and ten heroes for less: what the buttons say has gone, and it stands after a reload', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const { document } = game.server.world.players.get(MIDWAY) as Player;
  const record = (): GuestRecord => document.activity[guestIds.heroes].record ?? {};
  await game.enter();
  await game.speed(3);

  await game.page.evaluate(`kstd.dispatchEvent('openCampaign', ${guestIds.all})`);
  const page = '~/campaign.PanelActivity/viewStack/shown/0';
  const orders = () => countOf(document, guestOrders.heroes.id);
  const [held, count = 0] = [orders(), record().count];
  // Waits for a digit, because Number would turn an empty label into a price of 0.
  await expect.poll(() => game.read(`${page}/lbCount2/text`)).toMatch(/\d/);
  const price = Number(await game.read(`${page}/lbCount2/text`));
  await game.tap(`${page}/bnBuy2`);
  await expect.poll(orders).toBe(held - price);
  expect(record().count).toBe(count + 10);
  await seeResult();
  await game.tap('bnReturn');

  await game.tap(`${page}/gpChest`);
  await game.see('campaign.PanelRecruitActivityReward');
  await game.tap('lsItem/1/bnClaim');
  await expect.poll(() => record().claim?.[2]).toBe(1);
  await game.goHome();

  const discount = (): DiscountRecord => document.activity[recruitDiscountActivityId].record ?? {};
  // Taken before the first payment, since paying uses these up; both the loop and the expected
  // prices are built on it.
  const left = discount().freeTimes ?? 0;
  game.server.world.change(game.server.world.players.get(MIDWAY) as Player, ({ inventory }) => {
    const diamonds = Object.values(inventory).find(({ cid }) => cid === itemIds.ITEM_DIAMOND);
    // Enough for up to four calls at 1600 and the last at 2000, 8400 together.
    if (diamonds) diamonds.cnt = 9000;
  });
  await game.page.evaluate("kstd.dispatchEvent('openRecruit')");
  await game.see('recruit.PanelRecruitMain');
  const spent: number[] = [];
  const told: number[] = [];
  const pay = async (button: string, label: string) => {
    const before = countOf(document, itemIds.ITEM_DIAMOND);
    // The label is read before the tap, as the price may be another one afterwards.
    told.push(Number(await game.read(label)));
    await game.tap(button);
    await expect.poll(() => countOf(document, itemIds.ITEM_DIAMOND)).toBeLessThan(before);
    spent.push(before - countOf(document, itemIds.ITEM_DIAMOND));
    await seeResult();
  };
  await pay('view/0/wr2/bnCall10', 'view/0/wr2/lbCost10/text');
  for (let i = 0; i < left; i++) await pay('bnAgain', 'bnAgain/lbCostNum/text');
  expect(told).toEqual(spent);
  // With two cheaper calls left, the page's button pays the first and the loop two more: 1600,
  // 1600, 2000, and none is left.
  expect([spent, discount().freeTimes]).toEqual([[...Array(left).fill(1600), 2000], 0]);

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await game.page.evaluate(`kstd.dispatchEvent('openRecruitActivity', ${guestIds.heroes})`);
  // Still only ten more than at the start: the heroes called for diamonds do not count as guests.
  await expect
    .poll(() => game.page.evaluate(`kuser.activityMan.getActivity(${guestIds.heroes}).record.count`))
    .toBe(count + 10);
  expect(game.errors).toEqual([]);
}, 300_000);
