/*
 * Opens the panel of missed rewards on a fake screen and buys them back, one by one or together.
 * Each test starts with open(), which gives the player three records and some diamonds, and then
 * taps buttons and compares the requests with what the panel shows.
 */
import { afterEach, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { type IrRetrieveResource, PanelRetrieveResource } from './panelRetrieveResource.ts';
import { RetrieveResourceManager } from './retrieveResourceManager.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_USER_EXP } = itemIds;
/**
 * Of the two rewards the rows show just one; the other is dropped by the filter for hidden items.
 */
const missed = (cost: Record<string, number>) => ({
  ...{ day: 1, cnt: 2, reward: { [ITEM_GOLD]: 5, [ITEM_USER_EXP]: 5 }, cost },
});

let screen: FakeScreen;
afterEach(() => screen.close());

async function open(diamonds: number): Promise<PanelRetrieveResource> {
  // Together they cost 30 + 50 + 0 = 80, so 79 diamonds are one too few for all.
  const recall = { 1: missed({ [ITEM_DIAMOND]: 30 }), 2: missed({ [ITEM_DIAMOND]: 50 }), 3: missed({}) };
  const inventory = { 1: { cid: ITEM_DIAMOND, cnt: diamonds } };
  screen = await FakeScreen.open(
    { recall, inventory },
    { 'retrieveResource.RetrieveResourceManager': RetrieveResourceManager },
  );
  expect(kuser.open.retrieveResource?.value).toBe(3);
  return screen.push(new PanelRetrieveResource());
}

test('all of it for less than it costs is not asked for', async () => {
  const panel = await open(79);
  screen.tap(panel.bnAllRetrieve);
  expect([screen.toasts()[0], screen.asked]).toEqual(['1350 元宝', []]);
});

test('what only a newer server knows has no line, but is paid with the rest', async () => {
  const panel = await open(80);
  // A panel copies the records when it is created, so a new one is needed to see those applied
  // next.
  panel.close();
  kuser.remote.apply({ 'recall.99': { ...missed({ [ITEM_DIAMOND]: 7 }), reward: {} }, 'recall.1.reward.999999': 1 });
  const { lsItem, lbCost } = screen.push(new PanelRetrieveResource());
  expect([lsItem.rows.length, (lsItem.rows[0] as IrRetrieveResource).lsClaim.rows.length]).toEqual([3, 1]);
  // 80 + 7: the record without a line is part of the price.
  expect(lbCost.text).toBe('87');
});

test('each leaves the list when it is bought back, and the panel with the last one', async () => {
  const panel = await open(80);
  // Asked for anew each time, since the list changes with every purchase.
  const rows = () => panel.lsItem.rows as IrRetrieveResource[];
  const state = () => [panel.lbCost.text, rows().map(({ lbCost }) => lbCost.text)];
  expect([state(), rows()[0].lsClaim.rows.length]).toEqual([['80', ['30', '50', '0']], 1]);

  for (const [place, key, left] of [
    [1, '2', ['30', ['30', '0']]],
    [1, '3', ['30', ['30']]],
  ] as const) {
    screen.tap(rows()[place].btnClaim);
    // The second tap must not send a second request: after one answer nothing is left in `asked`.
    screen.tap(rows()[place].btnClaim);
    expect([screen.answer(), screen.asked]).toEqual([[route.claimRecallReward, { key }], []]);
    expect(state()).toEqual(left);
  }
  screen.tap(rows()[0].btnClaim);
  screen.answer();
  screen.game.frames(30);
  expect(panel.destroyed).toBe(true);
});
