/*
 * Plays the star and awakening pages of the hero panel on a fake screen. In each test `open`
 * prepares the player's document and assigns the shared `screen`; a panel is then pushed, its
 * buttons are tapped, and the requests sent are read from `screen.asked`. Nothing here plays the
 * server's part by itself: a test writes the new star or awakening with `kuser.remote.apply` and
 * then lets the answer arrive. That order counts, as the page reads the raised hero from `kuser`
 * when it is answered.
 */
import { afterEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import type { Group } from '#engine/display/group';
import { describeLive, watchLive } from '#engine/live';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { grant } from '#server/bag';
import { PanelAlert } from '#ui/messages/alert';
import { WgtHeroAwakenToast } from '../awakening/wgtHeroAwakenToast.ts';
import '../awakening/tabHeroAwaken.ts';
import type { TabHeroAwaken } from '../awakening/tabHeroAwaken.ts';
import { modelManagers } from '../fakeHeroes.ts';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import '../screen/tabHeroGeneral.ts';
import { PanelHeroUpStar } from './panelHeroUpStar.ts';
import './tabHeroRank.ts';
import type { TabHeroRank } from './tabHeroRank.ts';

const GUANYU = heroNamed('guanyu');

let screen: FakeScreen;
// Runs after a failed test too, so the watch that the last test turns on does not reach beyond it.
afterEach(() => {
  watchLive(false);
  screen.close();
});

/** Two of them lead, so many steps up; the bag pays for everything but heroes. */
async function open(star: number, edit: (document: PlayerDocument) => unknown = () => {}): Promise<void> {
  // Cloned before anything is written, so what a test grants or locks stays out of the object that
  // `readyAccounts` returned.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  grant(document, [
    [itemIds.ITEM_GOLD, 1e9],
    [itemIds.ITEM_HERO_SOUL, 1e6],
  ]);
  for (const sid of Object.values(document.embattleSlot.main_1[0]).slice(0, 2))
    Object.assign(document.inventory[sid], { star, awakenLv: 0 });
  // Comes after the grants and the stars, so a test has the last word, and before the screen opens
  // with the document.
  edit(document);
  screen = await FakeScreen.open(document, modelManagers);
}

const sidAt = (place: number) => kuser.remote.fetch('embattleSlot.main_1', {})[0][place];
/**
 * The number of a tab is also the index of its holder among the panel's children; the page is the
 * first thing inside.
 */
const pageOf = <Page>(panel: PanelHero, tab: HeroTab) => (panel.view.children[tab] as Group).children[0] as Page;
const push = (tab: HeroTab) => screen.push(new PanelHero(null, tab));
const copies = (cid: number) =>
  Object.values(kuser.heroManage.heroes)
    .filter((hero) => hero.cid === cid && hero.isCostItem())
    .map(({ sid }) => sid);

test('three taps pay once, and the gains are those of the hero who was paid for', async () => {
  await open(0);
  const panel = push(HeroTab.RANK);
  const page = pageOf<TabHeroRank>(panel, HeroTab.RANK);
  const paid = sidAt(0);
  // The first tap sends the request and lowers `isStar`; the other two find it lowered and send
  // nothing.
  for (let i = 0; i < 3; i++) screen.tap(page.btnUpStar);
  expect(screen.asked.map(([to, payload]) => [to, payload])).toEqual([
    [route.upgradeStar, { sid: paid, costSids: {} }],
  ]);
  // Another hero is selected while the answer is still out, so the result and the page must name
  // different heroes below.
  screen.tap(panel.lsHero.children[1] as Group);
  kuser.remote.apply({ [`inventory.${paid}.star`]: 1 });
  screen.answer();
  const [result] = director.scene.findViews(PanelHeroUpStar);
  expect(result.lbName2.text).toBe(kuser.heroManage.heroes[paid].getFullName());
  expect(page.lbName.text).toBe(kuser.heroManage.heroes[sidAt(1)].getFullName());
});

test('nobody gives up a rare hero unasked', async () => {
  await open(9);
  const page = pageOf<TabHeroRank>(push(HeroTab.RANK), HeroTab.RANK);
  screen.tap(page.btnUpStar);
  expect(screen.asked).toEqual([]);
  const [question] = director.scene.findViews(PanelAlert);
  screen.tap(question.bnOk);
  const [[, payload]] = screen.asked;
  expect(payload).toEqual({ sid: sidAt(0), costSids: { [copies(GUANYU)[0]]: 1 } });
});

test('who lacks a hero hears it, and sees where such heroes are found', async () => {
  await open(9, ({ inventory }) => {
    // The leaders stand at star 9, so `!record.star` spares them and locks only the copies that
    // could pay.
    for (const record of Object.values(inventory)) if (record.cid === GUANYU && !record.star) record.isLock = true;
  });
  const page = pageOf<TabHeroRank>(push(HeroTab.RANK), HeroTab.RANK);
  screen.tap(page.btnUpStar);
  expect([screen.toasts(), screen.asked]).toEqual([['350'], []]);
  screen.game.settle();
});

test('an awakening is paid once, and told of the hero who has awakened', async () => {
  await open(5);
  const panel = push(HeroTab.AWAKEN);
  const page = pageOf<TabHeroAwaken>(panel, HeroTab.AWAKEN);
  const paid = sidAt(0);
  screen.tap(page.bnUp);
  screen.tap(page.bnUp);
  // An awakening sends a plain list of sids, where a step in stars sends counts by sid.
  expect(screen.asked.map(([to, payload]) => [to, payload])).toEqual([
    [route.heroAwaken, { sid: paid, costSids: [copies(GUANYU)[0]] }],
  ]);
  kuser.remote.apply({ [`inventory.${paid}.awakenLv`]: 1 });
  screen.answer();
  screen.game.frames(60);
  expect(director.scene.findViews(WgtHeroAwakenToast)).toHaveLength(1);
  expect(page.lsProp.data).toHaveLength(3);
});

test('whenever he leaves, nothing is left behind, and nothing comes after him', async () => {
  await open(0);
  const { sid } = kuser.heroManage.heroes[sidAt(0)];
  // With `frames` above 0 the answer comes first and the panel closes that many frames later; with
  // 0 the panel is gone before the answer comes.
  const visit = (frames: number) => {
    kuser.remote.apply({ [`inventory.${sid}.star`]: 0 });
    const panel = push(HeroTab.RANK);
    screen.tap(pageOf<TabHeroRank>(panel, HeroTab.RANK).btnUpStar);
    kuser.remote.apply({ [`inventory.${sid}.star`]: 1 });
    const request = screen.asked.find(([to]) => to === route.upgradeStar);
    // Emptied so that the next visit cannot find this request again.
    screen.asked = [];
    const answer = () => request?.[2]({ code: 0 });
    if (frames) answer();
    screen.game.frames(frames);
    for (const result of director.scene.findViews(PanelHeroUpStar)) result.close();
    panel.close();
    screen.game.settle();
    if (!frames) answer();
    screen.game.frames(100);
    // `!!request` proves that the tap did send something; without it an empty list of results
    // could come from a step that never began.
    expect([!!request, director.scene.findViews(PanelHeroUpStar)]).toEqual([true, []]);
  };
  visit(60);
  watchLive(true);
  // Closes the panel after 0, 5, 10 and so on up to 95 frames, to catch it at different moments of
  // the animation.
  for (let round = 0; round < 20; round++) visit(round * 5);
  expect(describeLive()).toEqual([]);
});
