/*
 * Plays the skills page on a fake screen, where taps on real buttons lead to requests that the
 * tests compare. `open` prepares a player document, shows the hero panel on its skills tab and
 * hands back the page; it also sets the shared `screen`, which is closed after each test. Changes
 * to table rows come before `open`, so that the page is built from them. An answer comes in two
 * steps: `kuser.remote.apply` puts the new levels into the player's data, then `screen.answer`
 * lets the waiting callback run.
 */
import { afterEach, expect, test } from 'vitest';
import type { Group } from '#engine/display/group';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import '../screen/tabHeroGeneral.ts';
import type { TabHeroSkill, WidgetHeroSkillItem } from './tabHeroSkill.ts';
import './tabHeroSkill.ts';

let screen: FakeScreen;
afterEach(() => screen.close());

const LEVEL = 10;
/** of one level */
const price = () => table.get('skillUp', LEVEL).cost[0][1];

/** All unlocked skills are at one level, and the purse pays so many of them. */
async function open(paid: number, edit: (document: PlayerDocument) => unknown = () => {}): Promise<TabHeroSkill> {
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  document.level = 42;
  // The gold is exactly `paid` times the price of the step from level 10, so `open(2)` pays two
  // skills one level each.
  for (const record of Object.values(document.inventory)) {
    if (record.cid === itemIds.ITEM_GOLD) record.cnt = paid * price();
    const { skills } = record as { skills?: Record<string, number> };
    // A level of 0 stays as it is, for that is what makes a skill locked.
    for (const [id, level] of Object.entries(skills ?? {})) if (skills && level) skills[id] = LEVEL;
  }
  edit(document);
  screen = await FakeScreen.open(document, modelManagers);
  const panel = screen.push(new PanelHero(null, HeroTab.SKILL));
  screen.game.settle();
  return (panel.view.children[HeroTab.SKILL] as Group).children[0] as TabHeroSkill;
}

const unlocked = ({ skills }: TabHeroSkill) => skills.filter(({ dsLevel }) => dsLevel.value);
const slip = ({ lsSkill }: TabHeroSkill) => lsSkill.children[0] as WidgetHeroSkillItem;
/**
 * A change to the player's data as a path and its value: this skill of the shown hero is at level
 * 11.
 */
const raised = (page: TabHeroSkill, id: number) => ({
  [`inventory.${page.getMainView().heroData?.sid}.skills.${id}`]: LEVEL + 1,
});

test('a short purse raises the first skills by a level each, and no locked one', async () => {
  const page = await open(2);
  const ids = unlocked(page).map(({ cid }) => cid);
  // With only two unlocked skills the test could not tell a short purse from a full one.
  expect(ids.length).toBeGreaterThan(2);
  screen.tap(page.bnUp);
  // `flagAnim` is set since the first tap, so this one asks nothing and a single request is
  // expected below.
  screen.tap(page.bnUp);
  const sid = page.getMainView().heroData?.sid;
  expect(screen.asked.map(([to, payload]) => [to, payload])).toEqual([
    [route.upgradeSkillLv, { sid, scids: ids.slice(0, 2), lvs: [1, 1] }],
  ]);
});

test('a level without a price ends the climb', async () => {
  changeRow('skillUp', LEVEL + 1, { cost: [] });
  const page = await open(1000);
  // `force` leaves the purse aside. Level 10 has a price and level 11 has none, so each climb
  // stops after one step, though `planLevels` goes round twenty times.
  expect(new Set(page.calcAllCost(true).upLvs)).toEqual(new Set([1]));
});

test('nothing is asked for a level that the player is too low for', async () => {
  // The player is at 42, one short of 43, so `canRise` is false and both buttons stop before any
  // request.
  changeRow('skillUp', LEVEL, { needLevel: 43 });
  const page = await open(1000);
  screen.tap(slip(page).bnUp);
  screen.tap(page.bnUp);
  expect(screen.asked).toEqual([]);
});

test('what a tap has raised belongs to the hero who was paid for', async () => {
  const page = await open(1000);
  const panel = page.getMainView() as PanelHero;
  const [first] = page.skills;
  const paid = raised(page, first.cid);
  screen.tap(slip(page).bnUp);
  screen.tap(slip(page).bnUp);
  // The other hero is chosen while the request waits. The callback must then leave the slip alone,
  // which now tells of another skill, and `onRaised` must see that the hero is no longer the shown
  // one.
  screen.tap(panel.lsHero.children[1] as Group);
  const before = slip(page).lbLevel.text;
  kuser.remote.apply(paid);
  expect(screen.answer()).toEqual([route.upgradeSkillLv, expect.objectContaining({ scids: [first.cid], lvs: [1] })]);
  expect(screen.asked).toEqual([]);
  expect(slip(page).lbLevel.text).toBe(before);
  screen.tap(panel.lsHero.children[0] as Group);
  expect(slip(page).lbLevel.text).toContain(`${LEVEL + 1}/`);
});

test('the panel is left while an answer is on its way', async () => {
  const page = await open(1000);
  screen.tap(page.bnUp);
  const paid = raised(page, page.skills[0].cid);
  (page.getMainView() as PanelHero).close();
  screen.game.settle();
  kuser.remote.apply(paid);
  // The callback of `upLevel` runs for a page that has left the stage; the test passes if nothing
  // throws.
  screen.answer();
});

test('the panel is left while the skills that were raised still shine', async () => {
  const page = await open(1000);
  const [first] = page.skills;
  page.selectWidgetSkill?.playUnlockAni();
  screen.tap(page.bnUp);
  kuser.remote.apply(raised(page, first.cid));
  screen.answer();
  // The answer has come, but the flag holds until the glow is over, so the next tap asks nothing.
  // Closing now leaves the timer and the fade unfinished.
  expect(page.flagAnim).toBe(true);
  screen.tap(page.bnUp);
  expect(screen.asked).toEqual([]);
  (page.getMainView() as PanelHero).close();
  screen.game.settle();
});

test('who has learnt nothing has an empty ring, and nothing to raise', async () => {
  const first = readyAccounts(Date.now()).midway.document;
  const { cid } = first.inventory[first.embattleSlot.main_1[0][0]];
  changeRow('item', cid, { upTarget: undefined });
  changeRow('unit', cid, { skills: [] });
  const page = await open(1000);
  expect([page.gpSkill.children.length, page.lsSkill.children.length]).toEqual([0, 0]);
  // Without skills neither shows, although nothing can grow: `onSelectSkill` asks for a list that
  // isn't empty first.
  expect([page.bnUp.visible, page.imMaxLv.visible]).toEqual([false, false]);
});
