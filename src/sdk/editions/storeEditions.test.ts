/** Editions that sell through the device's store, show adverts or have the player choose his account. */
import { afterEach, expect, test, vi } from 'vitest';
import { steadyClock } from '#engine/clock';
import { nameClass } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import type { Edition } from '#framework/plat/editionNames';
import type { PlatName } from '#framework/platform';
import { OneMinute, OneSecond } from '#framework/time/serverTime';
import { getLoginAgent } from '#net/loginAgent';
import { ADV_TYPE } from '#ui/device/advertTypes';
import type { Message } from '../adapter.ts';
import './brel.ts';
import { FakeEdition } from './fakeEdition.ts';
import './korea.ts';
import './mirow.ts';

/**
 * Each `open` replaces it, and `afterEach` ends the one that was opened last, so a test works with
 * one edition at a time.
 */
let edition: FakeEdition;
/**
 * The platform is android unless a test says otherwise, even for an edition with an iOS name. The
 * 30 for `stat.rexp` turns up again as `rexp` in the Korea test.
 */
const open = (name: Edition, plat: PlatName = 'android', settings = {}) => {
  edition = new FakeEdition(name, plat, settings, { 'stat.rexp': 30 });
  return edition.adapter;
};

// Clock, spies, globals and the `pushView` handler are shared by the whole process; what one test
// has replaced would otherwise reach the next.
afterEach(() => {
  edition.end();
  pushView.fill();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * The inside of a JSON object without its braces, so that tests can append fields such as
 * `levelTime`. Messages are compared as text, therefore the order of the fields counts.
 */
const PROFILE =
  '"balance":60,"armyName":"","ID":5,"level":20,"zoneId":"s3","zoneName":"桃园","name":"常山","vip":0,"createTime":1700000000999';
/**
 * The order in the service's words; `payMessage` renames each field, for example `cost` 6 to
 * `money` 6 and `pid` to `productId`.
 */
const ORDER = { id: 'bill', cost: 6, itemName: 'n', pid: 'd', itemDesc: 't' };
/**
 * Android proves a purchase by `purchase` and `signature`, iOS by `receipt` and `transaction_id`.
 */
const SOLD = { code: 0, action: 'buy', orderId: 'bill', productId: 'd', purchase: 'p', signature: 's' };
const SOLD_IOS = { code: 0, action: 'buy', orderId: 'bill', receipt: 'r', transaction_id: 't' };
/**
 * Address and body of the request to the account service: app id 101 and channel 100 in the path,
 * then the proof, with the shell's `orderId` sent as `billno`.
 */
const CHECK =
  'pay/101/100 {"action":"buy","purchase":"p","signature":"s","billno":"bill","app_id":"101","session":"session"}';
const CHECK_IOS =
  'pay/101/100 {"action":"buy","receipt":"r","transaction_id":"t","billno":"bill","app_id":"101","session":"session"}';
/**
 * On android the product id is enough to finish a purchase; iOS wants the transaction, the receipt
 * and the role.
 */
const FINISHED = 'sdkPayComplete {"productId":"d"}';
const FINISHED_IOS = `sdkPayComplete {"transaction_id":"t","receipt":"r","orderId":"bill","roleData":{${PROFILE}}}`;

// After the description come the shell's answer, the service's code (undefined when it is away),
// the requests expected, the finishing messages expected and the code that `done` hears. Code 246
// finishes the purchase although `done` still gets 246, because it has been credited already. With
// 242 or no service nothing is finished, so the store can give the purchase again. A cancelled
// one, 101, does not reach the service at all. For mirowIOS the closing brace is cut off to add
// the `money` of the service's answer.
test.each<[Edition, PlatName, string, Message, number | undefined, string[], string[], number]>([
  ['Brel', 'android', 'is verified', SOLD, 0, [CHECK], [FINISHED], 0],
  ['Brel', 'ios', 'is verified', SOLD_IOS, 0, [CHECK_IOS], [FINISHED_IOS], 0],
  ['Brel', 'android', 'was settled before', SOLD, 246, [CHECK], [FINISHED], 246],
  ['Brel', 'android', 'is refused', SOLD, 242, [CHECK], [], 242],
  ['Brel', 'android', 'cannot be checked', SOLD, undefined, [CHECK], [], 401],
  ['Brel', 'android', 'is cancelled', { code: 101 }, 0, [], [], 101],
  ['mirow', 'android', 'is verified', SOLD, 0, [CHECK], [FINISHED], 0],
  ['mirowIOS', 'ios', 'is verified', SOLD_IOS, 0, [CHECK_IOS], [`${FINISHED_IOS.slice(0, -1)},"money":6}`], 0],
])('a purchase in %s on %s that %s', async (name, plat, _, purchase, code, checked, finished, result) => {
  const adapter = open(name, plat);
  // An undefined code stands for a service that cannot be reached; `done` then hears 401.
  edition.service.isAway = code === undefined;
  edition.service.answers['pay/101/100'] = { code, money: 6 };
  const done = vi.fn();
  adapter.pay({ args: ORDER }, { amount: 60, pay: 6 }, done);
  // The 6 is the order's `cost`; the amount of 60 in the price does not show up in the message.
  expect(edition.told('sdkPay')).toEqual([
    `sdkPay {"roleData":{${PROFILE}},"payData":{"orderId":"bill","money":6,"productName":"n","productId":"d","productDesc":"t"}}`,
  ]);
  // `doPay` runs on this answer and asks the service, so the checks below have to wait until that
  // has settled.
  edition.shell.reply('sdkPay', purchase);
  await edition.settled();
  expect([edition.asked, edition.told('sdkPayComplete')]).toEqual([checked, finished]);
  // One call exactly: the buyer must not hear twice of the same purchase.
  expect(done.mock.calls).toEqual([[expect.objectContaining({ code: result })]]);
});

// `onLogin` ends with `sdkPayPre`, upon which the shell may give back what was not finished.
test('a purchase that was left open is settled after the next login, without anybody who has asked for it', async () => {
  const adapter = open('Brel');
  adapter.onLogin();
  expect(edition.told()).toEqual([
    `sdkUpload {"roleData":{${PROFILE},"levelTime":"now"},"event":"sdkLogin","type":"sdkLogin"}`,
    'sdkPayPre {}',
  ]);
  // `tell` speaks without a question before it, so the purchase arrives at the listener that the
  // `StorePlatform` constructor has set. It goes through the same `doPay`, with a `done` that does
  // nothing.
  edition.shell.tell('sdkPay', SOLD);
  await edition.settled();
  expect([edition.asked, edition.told('sdkPayComplete')]).toEqual([[CHECK], [FINISHED]]);
});

// The pay type follows the device and not the edition's name: mirowIOS is opened on android here
// and gets `google`. A failed login passes two arguments in Brel, the second undefined, and one in
// mirowIOS.
test.each([
  ['Brel', { code: 0, token: { account: 'a' } }, [0, { account: 'a', payType: 'google' }]],
  ['Brel', { code: 7 }, [7, undefined]],
  ['mirowIOS', { code: 0, token: { account: 'a' } }, [0, { account: 'a', payType: 'google' }]],
  ['mirowIOS', { code: 7 }, [7]],
] as const)('the login of %s hears %j once', (name, answer, heard) => {
  const done = vi.fn();
  open(name).login(done);
  edition.shell.reply('sdkLogin', answer);
  expect(done.mock.calls).toEqual([heard]);
});

// Adverts

const ADVERTS = { android: { shop: 'a-shop', recruit_hero: 'a-hero', food: '', seven: 'a-seven' } };

/**
 * Only `performance` and `Date` are faked, so moving them fires nothing by itself;
 * `steadyClock.advance()` has the engine take note of the new time.
 */
function passTime(ms: number): void {
  vi.advanceTimersByTime(ms);
  steadyClock.advance();
}

/**
 * The time is faked before the edition is opened, so all that it measures begins on the fake
 * clock. `watch` returns a live array: codes that come later are still added to it.
 */
function openAdverts(): { watch(placement: ADV_TYPE): (number | undefined)[]; told(): string[] } {
  vi.useFakeTimers({ toFake: ['performance', 'Date'] });
  const adapter = open('Brel', 'android', { adverts: ADVERTS });
  return {
    watch(placement) {
      const heard: number[] = [];
      adapter.watchAdvVideo(placement, ({ code }: { code: number }) => heard.push(code));
      return heard;
    },
    told: () => edition.told().splice(0),
  };
}

/**
 * The shell's word that an advert has been loaded, or with a code other than 0 that loading has
 * failed.
 */
const loaded = (aduitID: string, code = 0) => edition.shell.tell('sdkLoadWatchAdv', { code, aduitID });

// The first watcher starts a load, which fails with 3, and hears nothing. Of the next two the
// later one takes the place; its advert is broken off with -1, and the third is free to try again
// and gets 0.
test('an advert is rewarded when it was watched to the end, and the button works again otherwise', () => {
  const { watch, told } = openAdverts();
  const first = watch(ADV_TYPE.shop);
  loaded('a-shop', 3);
  expect([first, told()]).toEqual([[], ['sdkLoadWatchAdv {"id":"a-shop","force":0}']]);

  watch(ADV_TYPE.shop); // its place is taken by the next one
  const second = watch(ADV_TYPE.shop);
  loaded('a-shop');
  // No second press is needed: the advert is shown as soon as it is loaded, because somebody is
  // waiting for it.
  expect(edition.told('sdkWatchAdv')).toEqual(['sdkWatchAdv {"id":"a-shop"}']);
  edition.shell.reply('sdkWatchAdv', { code: -1 });
  const third = watch(ADV_TYPE.shop);
  loaded('a-shop');
  edition.shell.reply('sdkWatchAdv', { code: 0 });
  expect([second, third]).toEqual([[-1], [0]]);
});

// After 45 minutes the loaded advert no longer counts, so `watch` asks for a load instead of
// showing it. On -100 the watcher hears that code, a load with `force` 1 goes out, and the advert
// that comes is shown to the same watcher, who then hears 0.
test('an advert that has run out is loaded anew, and one that the network takes back is shown again', () => {
  const { watch } = openAdverts();
  loaded('a-seven');
  passTime(45 * OneMinute);
  const heard = watch(ADV_TYPE.seven);
  expect(edition.told()).toEqual(['sdkLoadWatchAdv {"id":"a-seven","force":0}']);
  loaded('a-seven');
  edition.shell.reply('sdkWatchAdv', { code: -100 });
  loaded('a-seven');
  edition.shell.reply('sdkWatchAdv', { code: 0 });
  expect(heard).toEqual([-100, 0]);
  expect(edition.told('sdkLoadWatchAdv').at(-1)).toBe('sdkLoadWatchAdv {"id":"a-seven","force":1}');
});

// The second `initAdvLoad` adds no loads. The ids come in the order hero, shop, seven, while
// `food` is listed in ADVERTS but is not among them.
test('adverts come ahead of time, once in a run; a placement without one has none', () => {
  const { watch } = openAdverts();
  edition.adapter.initAdvLoad();
  edition.adapter.initAdvLoad();
  passTime(30 * OneSecond);
  passTime(11 * OneMinute);
  const ids = () => edition.shell.heard('sdkLoadWatchAdv').map(({ id }) => id);
  expect(ids()).toEqual(['a-hero', 'a-shop', 'a-seven']);
  loaded('');
  expect(watch(ADV_TYPE.food)).toEqual([]);
  loaded('a-hero');
  watch(ADV_TYPE.recruit_hero);
  edition.shell.reply('sdkWatchAdv', { code: 0 });
  passTime(25 * OneMinute);
  // Three loads came ahead of time; one more has followed since the hero's advert was watched.
  expect(ids()).toHaveLength(4);
  passTime(45 * OneMinute);
  edition.adapter.updateAdv();
  expect(ids()).toHaveLength(4); // the hero's was used up
});

// The choice of an account

class Chooser {
  /**
   * It is not emptied between the rows, so a test takes the newest with `at(-1)`.
   */
  static opened: Chooser[] = [];
  isClosed = false;
  /**
   * `chosen` is the adapter's own callback; the test calls it with a type of account as a click in
   * the panel would.
   */
  constructor(readonly chosen: (type: string) => void) {
    Chooser.opened.push(this);
  }
  close(): void {
    this.isClosed = true;
  }
}

/**
 * The token as the game gets it. The shell's `token` has become `Token`, and `Port` and `MAC` have
 * been added to what it answered.
 */
const CHOSEN = { Token: 't', userId: 'u', Port: 8006, UN: 'n', MAC: '', ADID: 'd' };

// A refused login opens the panel, and refused choices leave it open. Only an accepted account
// closes it and calls `done`.
test.each<[Edition, PlatName, panel: string]>([
  ['koreaAnd', 'android', 'kexSDK.PanelKoreaLogin'],
  ['koreaIOS', 'ios', 'kexSDK.PanelKoreaLoginIOS'],
  ['mirow', 'android', 'kexSDK.PanelMirowaLogin'],
])('%s has the player choose until the shell accepts an account', async (name, plat, panel) => {
  nameClass(panel, Chooser);
  pushView.fill(() => {});
  // The logout is only counted, not carried out.
  const leaves = vi.spyOn(getLoginAgent(), 'logoutSdk').mockImplementation(() => {});
  const adapter = open(name, plat);
  const done = vi.fn();
  adapter.login(done);
  // The first login asks with an empty type; its refusal is what brings up the panel.
  edition.shell.reply('sdkLogin', { code: -1 });
  await edition.settled();
  const chooser = Chooser.opened.at(-1) as Chooser;
  chooser.chosen('Guest');
  edition.shell.reply('sdkLogin', { code: -1 });
  chooser.chosen('Google');
  chooser.chosen('Google');
  expect([done.mock.calls, chooser.isClosed]).toEqual([[], false]);
  const answer = { code: 0, token: 't', userId: 'u', UN: 'n', ADID: 'd' };
  edition.shell.reply('sdkLogin', answer);
  // The -2 picks the earlier of the two Google requests. Both are accepted, yet `done` may hear of
  // one login only.
  edition.shell.reply('sdkLogin', answer, -2);
  await edition.settled();
  expect([done.mock.calls, chooser.isClosed]).toEqual([[[0, CHOSEN]], true]);

  // The type chosen last is used again without a panel, hence the third Google below. After
  // `changeAccount` it is forgotten and the type is empty once more.
  adapter.login(done);
  adapter.changeAccount(true, () => {});
  adapter.login(done);
  const types = edition.shell.heard('sdkLogin').map(({ type }) => type);
  expect(types).toEqual(['', 'Guest', 'Google', 'Google', 'Google', '']);
  expect(leaves).toHaveBeenCalledOnce();
});

// Receipts reach the service by two ways, the check after the login and the answer to a payment,
// and both end in the same `channelOp` request.
test('Korea reports a role, and brings the receipts of its shell to the account service', async () => {
  const adapter = open('koreaAnd', 'android', { zoneId: '100001' });
  // Reports carry more of the role than orders do: the order below adds only `rexp` to the
  // profile.
  const role = `${PROFILE.replace('s3', '100001')},"levelTime":"now","armyId":"0","power":0,"rexp":30`;
  adapter.onRegister();
  adapter.onLogin();
  const upload = (event: string) => `sdkUpload {"roleData":{${role}},"event":"${event}","type":"${event}"}`;
  const mark = (event: string) => `sdkMarkEvent {"adjust":"${event}"}`;
  expect(edition.told()).toEqual([
    ...[upload('sdkRegister'), mark('login_complete')],
    ...[upload('sdkLogin'), 'sdkCheckPay {}', 'sdkCafe {}', mark('create_nickname')],
  ]);
  edition.shell.reply('sdkCheckPay', { code: 0, receipts: ['old'] });
  const done = vi.fn();
  const reply = { extra: 'e', money: 8, pname: 'p', pid: 'd', pdes: 't' };
  // `money` 8 comes from the reply and `amount` 60 and `pay` 9 from the price; the shell gets all
  // three.
  adapter.pay(reply, { amount: 60, pay: 9 }, done);
  expect(edition.told('sdkPay')).toEqual([
    `sdkPay {"roleData":{${PROFILE.replace('s3', '100001')},"rexp":30},"payData":{"orderId":"e","money":8,"productName":"p","productId":"d","productDesc":"t","amount":60,"pay":9}}`,
  ]);
  edition.shell.reply('sdkPay', { code: 0, receipts: ['new'] });
  // A failed check carries receipts too, but with code 1 they must not be sent on; `none` is
  // missing from the requests below.
  edition.shell.reply('sdkCheckPay', { code: 1, receipts: ['none'] });
  expect(done).toHaveBeenCalledWith(expect.objectContaining({ code: 0 }));
  expect(edition.asked).toEqual([
    'preRegister {"uid":"z","name":"常山","serverIdNum":"100001","session":"session"}',
    'channelOp/101/100/bill {"receipts":["old"]}',
    'channelOp/101/100/bill {"receipts":["new"]}',
  ]);
});

// Milestones

const NO_GUILD = undefined;

// The values of a row go one after another to the same adapter, and for most operations the first
// only sets the starting point: 30 alone reports no level. From 4 to 12 the marks passed on the
// way, 6 and 11, are both reported, and from 0 to 3 each VIP level is. An unchanged value is
// silent, as the second 2 of `on_title_change` shows, and a first purchase or first battle is
// reported once.
test.each<[Edition, operation: string, values: unknown[], events: string[]]>([
  ['koreaAnd', 'on_level_change', [4, 12], ['level_006', 'level_011']],
  ['koreaAnd', 'on_nvip_change', [0, 3], ['VIP_01', 'VIP_02', 'VIP_03']],
  ['koreaAnd', 'on_vip_change', [9, 10], ['SVIP_10']],
  ['koreaAnd', 'on_title_change', [2, 2, 3], ['class_003']],
  ['koreaAnd', 'on_battleBegin', [1, 5, 16], ['dungeon_001_start', 'dungeon_016_start']],
  ['koreaAnd', 'on_battleEnd', [1, 5], ['dungeon_001_end']],
  ['koreaAnd', 'on_corps_change', [NO_GUILD, 'g'], ['join_guild']],
  ['koreaAnd', 'on_corps_change', ['g', NO_GUILD, 'h'], []],
  ['koreaAnd', 'on_mooncard_Buy', [3, 14, 1], ['BP_premium', 'BP_standard']],
  ['koreaAnd', 'markEvent', ['create_player'], []],
  ['mirow', 'on_level_change', [19, 26], ['af_level_achieved_20', 'af_level_achieved_25']],
  ['mirow', 'on_level_change', [30], []],
  ['mirow', 'on_recharge_change', [0, 60, 120], ['af_first_purchase']],
  ['mirow', 'on_damond_recrit_hero', [0, 10, 20], ['af_first_gacha']],
  ['mirow', 'on_claim_100_hero', [0, 3, -1, -1], ['af_tutorial_end']],
  ['mirow', 'on_battleEnd', [1, 2], ['af_first_battle']],
])('%s hears of %s with %j', (name, operation, values, events) => {
  const adapter = open(name);
  for (const value of values) adapter[operation](value);
  const told = edition.shell.heard('sdkMarkEvent').map(({ adjust }) => adjust);
  // `af_app_opened` belongs to none of these operations and is left out of the comparison.
  expect(told.filter((event) => event !== 'af_app_opened')).toEqual(events);
});
