/*
 * Tests the panels for wishes, hero exchange, the handbook and line-ups against a fake screen
 * opened with a prepared account. The panels send requests, which `screen.asked` collects; a test
 * then applies the server's changes to `kuser.remote` and answers by hand. That separates the two
 * halves of each exchange, so double taps and refusals can be tried while a request is still open.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { wishActivityId } from '#content/tables/ids';
import { def } from '#framework/def';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { PanelIllustratedHandbook } from './handbook/panelIllustratedHandbook.ts';
import type { WgtIhHeroStar } from './handbook/sections.ts';
import { PanelRecommend } from './lineUps/panelRecommend.ts';
import { Recommend } from './lineUps/recommend.ts';
import type { WidgetArmyRecommend } from './lineUps/widgetArmyRecommend.ts';
import { RecruitManager } from './recruitManager.ts';
import { PanelRecruitExchangeHero, type WgtRehStar } from './wishes/panelRecruitExchangeHero.ts';
import { PanelRecruitWish } from './wishes/panelRecruitWish.ts';

/**
 * Stands in for the activities' manager, with no activity running.
 */
class ActivityMan {
  activityTypeDict = {};
}

const [zhaoyun, diaochan, machao, zhangfei, huangzhong] = [
  ...['zhaoyun', 'diaochan', 'machao', 'zhangfei', 'huangzhong'],
].map((name) => heroNamed(name));

let screen: FakeScreen;
// The account is cloned, so that the wishes written into it do not reach the document other tests
// start from.
beforeEach(async () => {
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  document.wishRecruit = { list: { [zhaoyun]: 0, [machao]: 1 }, rt: 1 };
  const managers = { 'recommend.Recommend': Recommend, 'recruit.RecruitManager': RecruitManager };
  screen = await FakeScreen.open(document, { ...modelManagers, ...managers, 'campaign.ActivityMan': ActivityMan });
});
afterEach(() => screen.close());

const tapItem = (list: { tapItem(index: number): void }, index: number) => list.tapItem(index);

// The player starts with two wishes, one of them with seven stars. A second with seven stars is
// refused, a third wish with six fits, and a fourth is refused.
test('three wishes, one of them with seven stars, are paid once', () => {
  const panel = screen.push(new PanelRecruitWish(table.getFromGroup('recruitWish', wishActivityId, 1)));
  const choose = (list: 'ls7' | 'ls6', id: number) => {
    // The list is tapped by index, so the hero's place is looked up first; the list may hold empty
    // entries, hence `choice?.cid`.
    tapItem(
      panel[list],
      (panel[list].data as { cid: number }[]).findIndex((choice) => choice?.cid === id),
    );
    return screen.toasts();
  };
  expect(panel.ids).toEqual([zhaoyun, machao]);
  expect(choose('ls7', diaochan)).toEqual(['32222']);
  expect(choose('ls6', zhangfei)).toEqual([]);
  expect(choose('ls6', huangzhong)).toEqual(['32221']);
  screen.tap(panel.bnConfirm);
  // The second tap comes while the first request is unanswered, and must not send another.
  screen.tap(panel.bnConfirm);
  expect(screen.asked.map(([to, payload]) => [to, payload])).toEqual([
    [route.resetWishRecruit, { ids: [zhaoyun, machao, zhangfei] }],
  ]);
  // A code other than 0 is a refusal, and the panel stays open for another try.
  screen.answer({ code: 1 });
  expect(panel.destroyed).toBe(false);
  screen.tap(panel.bnClear);
  // Without one of seven stars only two of six are accepted, so the third choice is refused. Two
  // wishes are too few to confirm, and nothing is sent.
  expect([choose('ls6', machao), choose('ls6', zhangfei), choose('ls6', huangzhong)].flat()).toEqual(['32223 2']);
  screen.tap(panel.bnConfirm);
  expect([screen.toasts(), screen.asked]).toEqual([['32220'], []]);
});

test('a hero is bought once for a double tap, and only with enough souls', () => {
  // The price is three and the player holds exactly three, so the test also covers the limit
  // itself.
  changeRow('recruitExchange', zhaoyun, { cost: [[def.ITEM_HERO_EXCHANGE_COIN, 3]] });
  kuser.openDay = 6;
  kuser.remote.apply({ 'inventory.9999': { cid: def.ITEM_HERO_EXCHANGE_COIN, cnt: 3 } });
  const panel = screen.push(new PanelRecruitExchangeHero());
  const [best] = panel.lsHero.children as unknown as WgtRehStar[];
  expect(best.data.star).toBe(7);
  const offers = best.ls.children as unknown as { data: number; bnExchange: WgtRehStar }[];
  // The button is there only for what can be paid, which leaves this one hero in the chapter.
  expect(offers.filter(({ bnExchange }) => bnExchange.visible).map(({ data }) => data)).toEqual([zhaoyun]);
  const offer = offers.find(({ data }) => data === zhaoyun);
  for (let i = 0; i < 2; i++) if (offer) screen.tap(offer.bnExchange);
  expect(screen.asked.map(([, payload]) => payload)).toEqual([{ cid: zhaoyun, count: 1, table: 'recruitExchange' }]);
});

test('a page of the handbook gives its reward, then tells of the hero', () => {
  kuser.openDay = 6;
  const panel = screen.push(new PanelIllustratedHandbook());
  const [best] = panel.lsStar.children as unknown as WgtIhHeroStar[];
  const pages = best.ls.children as unknown as { data: { id: number }; gpReward: { visible: boolean } }[];
  const lit = () => pages.filter(({ gpReward }) => gpReward.visible).map(({ data }) => data.id);
  // Only pages whose reward is waiting count as lit; the first is claimed alone, the others later
  // together.
  const [first, ...others] = lit();
  const at = pages.findIndex(({ data }) => data.id === first);
  tapItem(best.ls, at);
  tapItem(best.ls, at);
  expect(screen.asked.map(([, payload]) => payload)).toEqual([{ cid: first }]);
  // The mark in the player's document puts out the light, and is applied before the request is
  // answered.
  kuser.remote.apply({ [`nh.claimed.${first}`]: 1 });
  screen.answer();
  expect(lit()).toEqual(others);
  screen.tap(panel.btnGetAll);
  const [[, { cid }]] = screen.asked as unknown as [[string, { cid: number[] }]];
  // The button claims from all chapters, while `others` come from one, so the request may hold
  // more than these. The page already claimed must not be among them.
  expect([cid.includes(first), cid]).toEqual([false, expect.arrayContaining(others)]);
});

test('members of a line-up bring something one by one, and the chest once all are there', () => {
  const panel = screen.push(new PanelRecommend());
  // The tab at index 1 is faction 2, whose count is in `upCountry2`.
  tapItem(panel.lsTab, 1);
  screen.game.settle();
  const [brothers] = panel.lsArmy.children as unknown as WidgetArmyRecommend[];
  const before = kuser.recommend.upCountry2.value;
  expect(brothers.lbProgress.text).toBe('3/3');
  tapItem(brothers.lsHero, 0);
  tapItem(brothers.lsHero, 0);
  const [[, { heroCid }]] = screen.asked as unknown as [[string, { heroCid: number }]];
  expect(screen.asked).toHaveLength(1);
  // A member's claim is kept under the line-up's id and his own, and takes exactly one from the
  // count on the tab.
  kuser.remote.apply({ [`comb.21.${heroCid}`]: 1 });
  screen.answer();
  expect(kuser.recommend.upCountry2.value).toBe(before - 1);
  screen.tap(brothers.gpBox);
  // The server refuses the chest here, and the row must still show its three members.
  expect(screen.answer({ code: 1 })).toEqual([route.claimCombReward, { combId: 21 }]);
  expect(brothers.lsHero.data).toHaveLength(3);
});
