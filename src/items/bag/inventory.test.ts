/*
 * Runs the bag in a fake session and checks what its users see: counts, gains, sorted lists, the
 * number of usable things, the hint and the boxes that open. A test logs in with a document
 * through enter, sends patches through change and reads the result straight afterwards, because
 * the news is told before receive returns. Gains are heard only from patches, as the first count
 * after login is not announced. The session ends after each test, so the next one begins with a
 * new bag.
 */
import { afterEach, expect, test } from 'vitest';
import { countLive, describeLive, watchLive } from '#engine/live';
import { nameClass } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { ITEM_CLASS } from '#framework/def/items';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { appendToConsole, consoleCreated } from '#framework/log';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { logIn, logOut } from '#player/fakeLogin';
import { Inventory } from './inventory.ts';
import { getCid, getOrginCid, getSid } from './lookups.ts';

const GOLD = 1;
const TICKET = 8;
const HERO = 630_001;
const NEXT_FORM = 631_001;
const BLADE = 702_001;
const GEM = 720_101;
const RUNE = 733_011;
const PURSE = 800_001;
const UNKNOWN = 999_999;

const managers = { 'inventory.Inventory': Inventory };

const enter = (inventory: object, more: object = {}) => logIn({ remote: { inventory, ...more }, managers }).inventory;

const change = (patch: object) => kuser.remote.receive(patch);

function hearGains(): object[] {
  const heard: object[] = [];
  addEventListener(evtd.ACQUIRE_ITEM, (gains: object) => heard.push(gains));
  return heard;
}

// Some tests log out themselves, so there may be no session left to end.
afterEach(() => {
  if (kuser.isLoggedIn) logOut();
});

test('everything is counted: in all records of the bag, and what the server counts beside them', () => {
  const bag = enter(
    { 9: { cid: GOLD, cnt: 5 }, 10: { cid: GOLD, cnt: 7 } },
    { counter: { inveTimes: { [GOLD]: 100 } } },
  );
  const gains = hearGains();
  const counts: number[] = [];
  // The watch is called at once unless false is passed, so the first number is the one from login:
  // 5 + 7 + 100 = 112.
  bag.getItemClass(GOLD).cntSrc.addWatch((count) => counts.push(count));
  change({ 'inventory.9.cnt': 6, 'inventory.11': { cid: TICKET, cnt: 2 } });
  // Seven go with the record, which leaves 6 + 100 = 106. A loss is announced too, with an empty
  // object of gains.
  change({ 'inventory.10': null });
  // GOLD is not named here and its entry keeps the 100 it was given before; TICKET comes to 2 + 1
  // = 3.
  change({ 'counter.inveTimes': { [TICKET]: 1 } });
  expect(counts).toEqual([112, 113, 106]);
  expect(gains).toEqual([{ [GOLD]: 1, [TICKET]: 2 }, {}, { [TICKET]: 1 }]);
  expect([GOLD, TICKET, HERO].map((id) => bag.countItem(id))).toEqual([106, 3, 0]);
});

test('a record has what the server leaves out as long as nothing has grown', () => {
  const bag = enter({ 1: { cid: HERO, cnt: 1 }, 2: { cid: RUNE, cnt: 1, level: 5 }, 3: { cid: GOLD, cnt: 1 } });
  expect(bag.getItem(1)).toMatchObject({ level: 1, star: 0 });
  expect(bag.getItem(2)).toMatchObject({ level: 5, order: 0 });
  expect(bag.getItem(3)).not.toHaveProperty('level');
});

test('whoever counts hears first, then of what was gained, and whoever watches a kind sees the lists as they are now', () => {
  const bag = enter({ 1: { cid: RUNE, cnt: 1 }, 2: { cid: GOLD, cnt: 1 } });
  const heard: unknown[] = [];
  const hear = (who: string) => () => heard.push([who, bag.itemRunicList.value.length]);
  const hearClass = hear('class');
  bag.getItemClass(RUNE).cntSrc.addWatch(hear('count'), false);
  addEventListener(evtd.ACQUIRE_ITEM, hear('gain'));
  bag.itemRunicList.addWatch(hear('list'), false);
  bag.addTagWatch('runic', hear('tag'));
  bag.addTagWatch('gem', hear('another tag'));
  bag.addClassWatch(ITEM_CLASS.Runic, hearClass);
  change({ 'inventory.3': { cid: RUNE, cnt: 1 } });
  // The first two still see one rune, because the totals are set and the gains dispatched before
  // onChange refills the lists.
  expect(heard).toEqual([
    ['count', 1],
    ['gain', 1],
    ['list', 2],
    ['tag', 2],
    ['class', 2],
  ]);
  // Emptied in place, since the callbacks go on pushing into this same array.
  heard.length = 0;
  expect([1, 2].map(() => bag.removeClassWatch(ITEM_CLASS.Runic, hearClass))).toEqual([true, false]);
  change({ 'inventory.2.cnt': 9 });
  // Only gold has changed, so the count and the tag of the runes stay silent, but every list is
  // refilled and dispatched after each change.
  expect(heard).toEqual([
    ['gain', 2],
    ['list', 2],
  ]);
});

test('a feature that fails keeps nobody else from the news', () => {
  const bag = enter({ 1: { cid: GOLD, cnt: 1 }, 2: { cid: HERO, cnt: 1 } });
  const fail = () => {
    throw new Error('in a feature');
  };
  bag.getItemClass(GOLD).cntSrc.addWatch(fail, false);
  addEventListener(evtd.ACQUIRE_ITEM, fail);
  // Entries are recounted by ascending cid, so the failing watch of gold runs before the heroes
  // get their new total.
  change({ 'inventory.1.cnt': 2, 'inventory.3': { cid: HERO, cnt: 1 } });
  expect([bag.countItem(HERO), bag.itemHeroList.value.length]).toEqual([2, 2]);
});

test('each kind has its list, the oldest first', () => {
  const NAME = 77;
  const DUST = 78;
  changeRow('item', TICKET, { class: ITEM_CLASS.Box });
  changeRow('item', NAME, { class: ITEM_CLASS.SubName });
  changeRow('item', DUST, { class: ITEM_CLASS.RunicExp });
  const cids = [GOLD, TICKET, TICKET, HERO, NAME, DUST, RUNE, BLADE, GEM, PURSE, HERO];
  // Sids fall from 110 to 10 as the index rises, so the last cid is the oldest: HERO has 80 and
  // 10, and 10 must come first.
  const entries = cids.map((cid, i) => [110 - 10 * i, { cid, cnt: 1 }]);
  // The purse with sid 7 has just expired: it is missing from the lists and from upProp, but
  // countItem still has 1 + 40 = 41.
  const bag = enter({ ...Object.fromEntries(entries), 7: { cid: PURSE, cnt: 40, expire: getServerTime() - 1 } });
  const sids = (list: DataSource<readonly { sid: string }[]>) => list.value.map(({ sid }) => sid).join();
  expect(sids(bag.itemGeneralList)).toBe('20,60');
  expect(sids(bag.itemHeroList)).toBe('10,80');
  expect(sids(bag.itemSubnameList)).toBe('70');
  expect(sids(bag.itemRunicExpList)).toBe('60');
  expect(sids(bag.itemRunicList)).toBe('50');
  expect(sids(bag.itemArmorList)).toBe('40');
  expect(sids(bag.itemGemList)).toBe('30');
  // One entry for the item, though two records of it lie in the bag.
  expect(bag.itemChestList.value).toEqual([bag.getItemClass(TICKET)]);
  expect([bag.upProp.value, kuser.redot.inventory?.value, bag.countItem(PURSE)]).toEqual([1, 1, 41]);
  expect([getSid(HERO), getSid(HERO, -1), getSid(HERO, 2), bag.getAnyItem(HERO)?.sid]).toEqual([
    '10',
    '80',
    undefined,
    '10',
  ]);
});

test('what may be used only on some days', () => {
  const day = (offset: number) => new Date(getServerTime() + offset * 86_400_000).toISOString();
  const usable = (openTime: [string, string?], usage = 2) => {
    // The row has to change before login, because opening times are judged when the bag is
    // counted.
    changeRow('item', PURSE, { openTime, usage });
    const { value } = enter({ 1: { cid: PURSE, cnt: 3 } }).upProp;
    logOut();
    return value;
  };
  // Without an end the item stays usable once it has begun, and all 3 purses count.
  expect(usable([day(-1)])).toBe(3);
  expect(usable([day(-1), day(1)])).toBe(3);
  // Usage 3 rules the item out even within its open days.
  expect(usable([day(-1), day(1)], 3)).toBe(0);
  expect(usable([day(1), day(2)])).toBe(0);
  expect(usable([day(-2), day(-1)])).toBe(0);
});

test('gaps: things that the tables do not know are reported once and leave the rest as it is', () => {
  const lines: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((line) => lines.push(line));
  const unknown = { cid: UNKNOWN, cnt: 4 };
  const counter = { inveTimes: { [UNKNOWN]: 2 } };
  const bag = enter({ 1: unknown, 2: { cid: GOLD, cnt: 3 }, 3: { cid: GOLD } }, { counter });
  change({ 'inventory.2.cnt': 5 });
  consoleCreated.fill();
  appendToConsole.fill();
  expect(lines.filter((line) => line.includes('背包道具不存在'))).toHaveLength(1);
  // A record without a row is not added to what is held, so UNKNOWN has just the 2 from the
  // counter. The gold record without cnt adds 0 to the 5.
  expect([bag.countItem(GOLD), bag.countItem(UNKNOWN)]).toEqual([5, 2]);
  expect([bag.getItem(1)?.cdata, bag.getItem(4), getCid('-1'), getOrginCid(1)]).toEqual([
    null,
    undefined,
    undefined,
    UNKNOWN,
  ]);
  logOut();
  expect(enter({}).itemHeroList.value).toEqual([]);
});

test('a record that is no thing stands in no list', () => {
  const bag = enter({ 1: { cnt: 1 }, 2: { cid: GOLD, cnt: 3 } });
  expect([bag.getItem(1)?.cdata, bag.countItem(GOLD)]).toEqual([null, 3]);
});

test('a hero who puts on a new piece can read it in the same patch', () => {
  const bag = enter({ 1: { cid: NEXT_FORM, cnt: 1, armors: { 1: '-1' } } });
  let worn: unknown;
  // getItem reads the document and not the bag's lists, so the piece is found even if the bag has
  // not yet been recounted for this patch.
  kuser.remote.source('inventory.1').addWatch(() => {
    const piece = bag.getItem('2');
    worn = [piece?.sid, piece?.cdata?.id];
  }, false);
  change({ 'inventory.1.armors.1': '2', 'inventory.2': { cid: BLADE, cnt: 1, heroSid: '1' } });
  expect(worn).toEqual(['2', BLADE]);
  expect(getOrginCid('1')).toBe(HERO);
});

test('what lies in open activities counts too', () => {
  const activity = (held: number, isOpen: boolean) => {
    const [open, count] = [new DataSource(isOpen), new DataSource(held)];
    return { open, count, source: (path: string) => (path === `record.inveTimes.${TICKET}` ? count : undefined) };
  };
  const [first, second] = [activity(10, true), activity(200, false)];
  const bag = enter({ 1: { cid: TICKET, cnt: 1 } });
  // This must come before registerActCnt, which reads the activities of the type once, when it is
  // called.
  Object.assign(kuser.activityMan.activityTypeDict, { battleField: [first, second] });
  const gains = hearGains();
  bag.registerActCnt('battleField', TICKET);
  const counts = [bag.countItem(TICKET)];
  second.open.value = true;
  counts.push(bag.countItem(TICKET));
  first.count.value = 11;
  // The total goes from 211 to 212 with the activity and to 213 with this patch. Activities write
  // the total directly, so only the last step is heard as a gain.
  change({ 'inventory.1.cnt': 2 });
  expect([...counts, bag.countItem(TICKET)]).toEqual([11, 211, 213]);
  expect(gains).toEqual([{ [TICKET]: 1 }]);
});

test('boxes that open at once', () => {
  const opened: unknown[] = [];
  class PanelPackage {
    constructor(...args: unknown[]) {
      opened.push(args);
    }
  }
  // The bag looks this class up by name and opens no box as long as it is not registered.
  nameClass('inventory.PanelPackage', PanelPackage);
  pushView.fill(() => {});
  changeRow('item', 800_001, { clientUseType: 2 });
  changeRow('item', 800_002, { clientUseType: 1 });
  enter({ 5: { cid: 800_001, cnt: 1 } });
  change({ 'inventory.5.cnt': 4, 'inventory.6': { cid: 800_002, cnt: 2 }, 'inventory.7': { cid: 800_003, cnt: 1 } });
  pushView.fill();
  // Going from 1 to 4 is a gain of 3, passed to a single panel; the two of 800_002 get a panel
  // each, without a count. The box that was there at login opens nothing.
  expect(opened).toEqual([[800_001, 3], [800_002], [800_002]]);
});

test.each([
  ['a newcomer', 23, 4, '有道具可用'],
  ['who has nearly nothing to use', 23, 3, null],
  ['who knows the bag', 24, 4, null],
])('the hint on the button: %s', (_who, level, cnt, hint) => {
  enter({ 1: { cid: PURSE, cnt }, 2: { cid: TICKET, cnt: 50 } }, { level: 1 });
  // The change of level makes the bag work out the hint again. The 50 tickets must not count, or
  // the second case would get the hint too.
  change({ level });
  expect(kuser.hover.inventory?.value).toBe(hint);
});

test('a hundred sessions leave nothing behind', () => {
  watchLive(true);
  for (let i = 0; i < 100; i++) {
    const bag = enter({ 1: { cid: GOLD, cnt: 1 } });
    // This adds a Compose and a watch to the session, which have to end with it as well.
    bag.registerActCnt('battleField', GOLD);
    change({ 'inventory.1.cnt': 2 });
    logOut();
  }
  // The second argument is only the message shown when something is left over.
  expect(countLive(), describeLive()[0]).toEqual({});
  watchLive(false);
});
