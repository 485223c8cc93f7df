/*
 * Drives the exchange page of the mid-autumn hub on a fake screen, from a player document made for
 * it to the taps, requests and replies that follow. `open` builds the document, shows the hub and
 * hands back the page of the selected tab; the tests then read its rows, tap them and compare. The
 * screen is one shared variable, set by `open` and closed after each test, so a test has to call
 * `open` before it touches the screen.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { heroNamed } from '#content/tables/cast';
import { midAutumnIds } from '#content/tables/ids';
import type { Box } from '#engine/display/box';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelSelectMulti } from '#hero/picker/panelSelectMulti';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { newHero } from '#server/bag';
import { PanelHoliday2 } from '../hubs/hubs.ts';
import '../hubs/managers.ts';
import type { HolidayExchangeHero, TabHoliday2ExchangeHero } from './holidayExchangeHero.ts';
import './holidayExchangeHero.ts';
import type { WidgetHoliday2ExchangeHero } from './widgetHoliday2ExchangeHero.ts';

let screen: FakeScreen;
afterEach(() => screen.close());

const { exchange, hub } = midAutumnIds;
/**
 * Sids, the keys of the bag, and not ids of heroes: a claim names whom it gives away by these.
 */
const [PANG, RARE, RARE2] = ['9001', '9002', '9003'];

async function open(): Promise<TabHoliday2ExchangeHero> {
  const document = structuredClone(readyAccounts(Date.now()).midway.document);
  const times = { b: 1, e: 9e9 };
  document.activity = { [hub]: times, [exchange]: { ...times, record: { day: 1 } } };
  // Three units of pangtong cover the two that the first offer takes as well as the one that the
  // third takes, so both counts are full at the start.
  document.inventory = {
    [PANG]: newHero(heroNamed('pangtong'), { cnt: 3 }),
    [RARE]: newHero(heroNamed('huatuo')),
    [RARE2]: newHero(heroNamed('huangzhong')),
    9009: { cid: itemIds.ITEM_HERO_SOUL, cnt: 99 },
  };
  // Nobody fights or assists, so no hero of the bag is held back for that.
  document.embattle = document.embattleSlot = { main_1: {} };
  document.assist = { main_1: {} };
  screen = await FakeScreen.open(document, { ...modelManagers, 'campaign.ActivityMan': ActivityMan });
  screen.game.frames(5);
  // Forgets what logging in has asked for; from here on the list holds only what the page causes.
  screen.asked = [];
  const panel = screen.push(new PanelHoliday2(kuser.activityMan.getActivity(hub) as HolidayExchangeHero));
  return panel.viewStack.contentOf(panel.viewStack.selectedIndex) as TabHoliday2ExchangeHero;
}
const rowsOf = (page: TabHoliday2ExchangeHero) => page.lsItem.rows as WidgetHoliday2ExchangeHero[];
/**
 * A separator between two slots has no `lbNum` and gives an empty array, which `flatMap` drops.
 */
const countsOf = ({ lsCost }: WidgetHoliday2ExchangeHero) =>
  lsCost.rows.flatMap((row) => (row as Partial<{ lbNum: { text: string } }>).lbNum?.text ?? []);

test('two quick taps exchange once, and no other offer still holds whom the first one took', async () => {
  const page = await open();
  expect(screen.answer({ historyNotice: [] })).toEqual([route.getHistoryNotice, { type: 'actExchHero' }]);
  // The middle count of the third offer is 0/1 although two rare heroes are there: that quality is
  // left to the player.
  const [fine, , great] = rowsOf(page);
  expect([countsOf(fine), countsOf(great)]).toEqual([['2/2'], ['1/1', '0/1', '99/32']]);
  for (let i = 0; i < 2; i++) screen.tap(fine.btnClaim);
  // Record and bag change in one message, and the rows refill after it. So both offers see that
  // pangtong is gone, and 2 - 1 = 1 exchange is left.
  kuser.remote.receive({
    [`activity.${exchange}.record`]: { day: 1, claim: { 1: 1 } },
    [`inventory.${PANG}`]: null,
  });
  expect(screen.answer()).toEqual([route.claimActivity, { actId: exchange, args: { id: 1, heros: { [PANG]: 2 } } }]);
  expect(screen.asked).toEqual([]);
  expect([countsOf(fine), fine.btnClaim.enabled, fine.lbProgress.text, countsOf(great)[0]]).toEqual([
    ['0/2'],
    false,
    '1/2',
    '0/1',
  ]);
});

test('the best are chosen by hand: as many as are needed, and only those who are to be seen', async () => {
  const page = await open();
  const [, , great] = rowsOf(page);
  expect(great.btnClaim.enabled).toBe(false);
  const choose = () => {
    // Separators count as rows too: slot, null, slot, null, slot. Index 2 is therefore the second
    // slot.
    screen.tap(great.lsCost.rows[2] as Box);
    screen.game.settle();
    return director.scene.findViews(PanelSelectMulti)[0];
  };
  let picker = choose();
  // One hero is needed, so the first tap fills the choice and the other two change nothing.
  for (const index of [0, 1, 9]) screen.tap(picker.lsItem.rendererAt(index) as Box);
  expect([picker.lsItem.selectedIndices, picker.lbTitle.text.endsWith('(1/1)')]).toEqual([[0], true]);
  const [first] = picker.showList;
  screen.tap(picker.bnClose);
  screen.game.frames(60);
  expect([countsOf(great)[1], great.btnClaim.enabled]).toEqual(['1/1', true]);

  picker = choose();
  expect(picker.lsItem.selectedIndices).toHaveLength(1);
  const other = first?.sid === RARE ? 2 : 4; // huatuo belongs to no faction of the second's
  // This filter hides the chosen hero. Closing then gives back an empty choice, which empties the
  // slot and disables the button.
  screen.tap(picker.selectHero.children[other] as Box);
  screen.tap(picker.bnClose);
  screen.game.frames(60);
  expect(great.btnClaim.enabled).toBe(false);
});

test('one more exchange makes one more line, on top; the log is asked for once', async () => {
  const page = await open();
  const line = (name: string) => ['holidayExchangeHero', name, '华佗'];
  expect(page.gpTold.visible).toBe(false);
  screen.answer({ historyNotice: ['a', 'b'].map((name) => ({ msg: line(name) })) } as object);
  expect(page.gpTold.visible).toBe(true);
  const before = [...page.gpLog.children];
  dispatchEvent('onBroadCastEvt', line('c'));
  // An announcement with another key is no exchange and must add no line: two from the reply and
  // one from the broadcast make three.
  dispatchEvent('onBroadCastEvt', ['BroadVip', 'd', 4]);
  expect(page.gpLog.children.slice(1)).toEqual(before);
  expect(page.gpLog.children).toHaveLength(3);
  director.scene.findViews(PanelHoliday2)[0].close();
  screen.game.settle();
  // The activity outlives the panel and keeps its log, so the new page draws three lines without a
  // request.
  const again = screen.push(new PanelHoliday2(kuser.activityMan.getActivity(hub) as HolidayExchangeHero));
  expect([(again.viewStack.contentOf(0) as TabHoliday2ExchangeHero).gpLog.children.length, screen.asked]).toEqual([
    3,
    [],
  ]);
});
