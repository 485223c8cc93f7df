/*
 * Plays the offers through on a fake screen: a test sets the player's document, opens the panel by
 * its event, taps, and answers the requests by hand. Because document and reply are applied
 * separately, the tests can put a removal before a reply, after it, or without a successful one.
 * They then look at which panels are shown and which requests still wait.
 */
import { afterEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { Mysterious } from './mysterious.ts';
import type { Offer } from './offers.ts';
import { PanelMysterious } from './panelMysterious.ts';

const GIFT = 1;
const SALE = 5;

let screen: FakeScreen;
afterEach(() => screen.close());

/**
 * The player has a power of 500 and 5000 diamonds. The event alone shows nothing: the panel is
 * pushed when updateMysterious is answered, so that request must be answered first.
 */
async function open(offers: Record<string, Offer>): Promise<PanelMysterious> {
  const inventory = { 1: { cid: itemIds.ITEM_DIAMOND, cnt: 5000 } };
  const remote = { mysterious: offers, mainPowerClient: 500, inventory };
  screen = await FakeScreen.open(remote, { 'mysterious.Mysterious': Mysterious });
  dispatchEvent(def.OPEN_MYSTERIOUS);
  expect(screen.answer()).toEqual([route.updateMysterious, {}]);
  return shown()[0];
}
/**
 * A panel counts as shown only while its children can be touched.
 */
const shown = () => [...director.scene.findViews(PanelMysterious)].filter((panel) => panel.touchChildren);
const seconds = (count: number) => screen.game.frames(50 * count);
/**
 * The end is set from the server's time at the moment of the call.
 */
const ending = (rest: number): Offer => ({ id: SALE, endTime: getServerTime() + rest * OneSecond });

test('the oldest comes first, and the next one takes its place', async () => {
  // The younger offer is listed first on purpose: the order has to come from the sorted keys,
  // which puts the gift ahead of the sale.
  const panel = await open({ 1700000000002: ending(60), 1700000000001: { id: GIFT, power: 500 } });
  expect([panel.bnClaim.visible, panel.bnBuy.visible, kuser.redot.mysterious?.value]).toEqual([true, false, 2]);
  screen.tap(panel.bnClaim);
  // This tap and the next find the offer already being taken, so neither may send a request.
  screen.tap(panel.bnClaim);
  screen.tap(panel.bnFail);
  kuser.remote.apply({ 'mysterious.1700000000001': null });
  // The one request left after the answer is the updateMysterious with which the panel goes on to
  // the next offer.
  expect([screen.answer(), screen.asked.length]).toEqual([[route.claimMysterious, { time: '1700000000001' }], 1]);
  screen.answer();
  const [next, ...others] = shown();
  expect([next.bnClaim.visible, next.bnBuy.visible, others]).toEqual([false, true, []]);
  screen.tap(next.bnBuy);
  kuser.remote.apply({ mysterious: {} });
  screen.answer();
  expect([shown(), screen.asked, kuser.open.mysterious?.value]).toEqual([[], [], 0]);
});

test('whoever is too weak is told so; an advert asks for no power', async () => {
  // One more than the player's 500, so the claim ends in a message and no request.
  const panel = await open({ 1: { id: GIFT, power: 501 } });
  screen.tap(panel.bnClaim);
  expect([screen.toasts(), screen.asked]).toEqual([[`${code.MYSTERIOUS_POWER}`], []]);
  panel.close();
  kuser.remote.apply({ mysterious: { 1: { id: GIFT, power: 501, adv: true } } });
  dispatchEvent(def.OPEN_MYSTERIOUS);
  screen.answer();
  expect([shown()[0].btnAdv.visible, shown()[0].bnClaim.visible]).toEqual([true, false]);
});

test('a sale that ends while it is seen is given up', async () => {
  await open({ 1: ending(2) });
  // The countdown reaches zero after two seconds and gives the offer up without a tap.
  seconds(3);
  kuser.remote.apply({ mysterious: {} });
  expect(screen.answer()).toEqual([route.deletMysterious, { time: '1' }]);
  expect([shown(), screen.asked]).toEqual([[], []]);
});

test.each([
  ['bought', 0, []],
  ['refused, and given up then', 1, [route.deletMysterious]],
])('a sale that ends while it is being bought is %s', async (_, failure, asked) => {
  const panel = await open({ 1: ending(2) });
  screen.tap(panel.bnBuy);
  // The end passes while the claim is unanswered. The countdown's attempt to give up is ignored
  // then, so the claim remains the only request.
  seconds(3);
  expect(screen.asked.map(([route]) => route)).toEqual([route.claimMysterious]);
  if (!failure) kuser.remote.apply({ mysterious: {} });
  // After a refusal the offer is free again and its time is over, which makes the panel send
  // deletMysterious. After a success nothing is left to ask.
  screen.answer({ code: failure });
  expect(screen.asked.map(([route]) => route)).toEqual(asked);
});

test('when the next one has run out, the finished one goes too', async () => {
  const panel = await open({ 1: { id: GIFT }, 2: ending(60) });
  screen.tap(panel.bnClaim);
  kuser.remote.apply({ 'mysterious.1': null });
  screen.answer();
  // The sale vanishes between the request for the next offer and its answer. With nothing to push,
  // that answer closes the panel that was waiting to be replaced.
  kuser.remote.apply({ mysterious: {} });
  screen.answer();
  expect([shown(), screen.asked]).toEqual([[], []]);
});

test('what the lost line has taken is told by the document', async () => {
  const panel = await open({ 1: { id: GIFT } });
  screen.tap(panel.bnClaim);
  // A failed reply leaves the gift where it is, still open to be taken; only its absence from the
  // document, applied next, closes the panel.
  screen.answer({ code: 104 });
  expect(shown()).toEqual([panel]);
  kuser.remote.apply({ mysterious: {} });
  screen.game.settle();
  expect(shown()).toEqual([]);
});
