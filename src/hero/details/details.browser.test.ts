/*
 * Opens hero pages on a fake screen by event, by tap and by direct call, and checks what the panel
 * and its current page show. A rich account is loaded before each test, so the player has heroes
 * of his own. Most steps let the game settle or run a number of frames first, because panels and
 * pages come in over time.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import '../icons/heroNameTag.ts';
import { WidgetItemExReward2Rare } from '#items/cells/rewardCells';
import { HeroDetailType } from '../figures/heroIdle.ts';
import type { MyHero } from '../own/myHero.ts';
import type { UserEmbattleRecord } from '../records.ts';
import './openHeroDetail.ts';
import { openOtherHeroDetail } from './openHeroDetail.ts';
import { PanelHeroDetail } from './panelHeroDetail.ts';
import type { SkillIconSimple } from './skillIconSimple.ts';
import { WidgetHeroDetail } from './widgetHeroDetail.ts';

/** Frames until the next page has come. */
const SLIDE = 40;

let screen: FakeScreen;
beforeEach(async () => {
  // Cloned so that what a test does to the document does not reach the account it came from.
  const { document } = structuredClone(readyAccounts(Date.now()).rich);
  screen = await FakeScreen.open(document, modelManagers);
});
afterEach(() => screen.close());

const shown = () => director.scene.findViews(PanelHeroDetail);
/**
 * Gives undefined when nothing was opened, so tests of that case ask `shown` instead.
 */
function open(...hero: unknown[]): PanelHeroDetail {
  dispatchEvent(def.OPEN_HERO_DETAIL, ...hero);
  screen.game.settle();
  return shown()[0];
}
const pageOf = ({ page }: PanelHeroDetail) => page as NonNullable<typeof page>;
const arrows = ({ btnLeft, btnRight }: PanelHeroDetail) => [btnLeft.visible, btnRight.visible];

test('the forms of a hero slide past one by one, each with the stars that it can have', () => {
  const heroes = Object.values(kuser.heroManage.heroes) as MyHero[];
  const { sid, data } = heroes.find(({ cid }) => cid === heroNamed('zhaoyun', 2)) as MyHero;
  const panel = open(HeroDetailType.MyHero, sid);
  expect(arrows(panel)).toEqual([true, true]);
  screen.tap(panel.btnRight);
  // `turn` ignores taps while a page is leaving. If this one counted, the slide would not end on
  // the third form below.
  screen.tap(panel.btnLeft); // still on the way
  screen.game.frames(SLIDE);
  expect(pageOf(panel).myHero.cid).toBe(heroNamed('zhaoyun', 3));
  expect(arrows(panel)).toEqual([true, false]);
  // Going left ends at the first form, and a tap there finds no form to turn to.
  for (let i = 0; i < 3; i++) {
    screen.tap(panel.btnLeft);
    screen.game.frames(SLIDE);
  }
  const first = pageOf(panel).myHero;
  expect(first.cid).toBe(heroNamed('zhaoyun'));
  // A form cannot show more stars than its quality allows: with 9 stars and a limit of 5 the page
  // has 5.
  expect(first.data.star).toBe(Math.min(data.star, table.maxHeroStars[first.iData?.quality ?? 0]));
  // The page that slid out is destroyed on arrival, so repeated turning leaves one behind, not a
  // pile.
  expect(panel.gpContent.children.filter((child) => child instanceof WidgetHeroDetail)).toHaveLength(1);
  expect(arrows(panel)).toEqual([false, true]);
});

test('the panel is closed while the next form is on its way', () => {
  const panel = open(HeroDetailType.LackHero, heroNamed('guanyu'));
  screen.tap(panel.btnRight);
  // Closed in the middle of the slide, with two pages still moving; their tweens must end with the
  // panel and not call back into it.
  panel.close();
  screen.game.settle();
  expect(shown()).toEqual([]);
});

test('a hero in no list has one page, another one takes his place, and who is no hero opens nothing', () => {
  const guanyu = heroNamed('guanyu');
  // A copy of a known hero under a new id, without an origin, so that `formsOf` falls back to the
  // hero himself and neither arrow has anywhere to lead.
  changeRow('item', 990_001, { ...table.get('item', guanyu), id: 990_001, orginID: undefined, noShow: true });
  changeRow('unit', 990_001, { ...table.get('unit', guanyu), id: 990_001 });
  expect(arrows(open(HeroDetailType.LackHero, 990_001))).toEqual([false, false]);
  open(HeroDetailType.LackHero, guanyu);
  // The panel has an `excludeKey`, so the second opening replaces the first and one page remains.
  expect(shown().map((panel) => pageOf(panel).myHero.cid)).toEqual([guanyu]);
  const skills = pageOf(shown()[0]).lsSkills.children as SkillIconSimple[];
  // The skills are handed over with level 0 and yet read as 1.
  expect(new Set(skills.map(({ lbLevel }) => lbLevel.text))).toEqual(new Set(['1']));
  shown()[0].close();
  screen.game.settle();
  // Both are turned down before a panel is made: gold is no hero of the tables, and no record has
  // the sid 'nobody'.
  open(HeroDetailType.LackHero, def.ITEM_GOLD);
  open(HeroDetailType.MyHero, 'nobody');
  expect(shown()).toEqual([]);
});

test('a hero among the rewards of a card shows which star opens each of his skills', () => {
  const cell = director.scene.baseView.addChild(new WidgetItemExReward2Rare());
  cell.data = [heroNamed('guanyu'), 1];
  screen.game.settle();
  screen.tap(cell);
  screen.game.settle();
  const skills = pageOf(shown()[0]).lsSkills.children as SkillIconSimple[];
  // Takes the text of whichever is on view for a skill: its level if it is open, otherwise the
  // star that opens it.
  const told = skills.map(({ gpLevel, lbLevel, lbUnlockStar }) => (gpLevel.visible ? lbLevel : lbUnlockStar).text);
  expect(told[0]).toBe('1');
  expect(told).not.toContain('');
  expect(skills.some(({ gpUnlockStar }) => gpUnlockStar.visible)).toBe(true);
});

test('who has no assists of his own does not show those of the player', () => {
  const cid = heroNamed('guanyu');
  const hero = { cid, level: 30, star: 3, skills: {} };
  // Only some fields of a record, with one hero in the formation and no assists, hence the cast.
  const player = {
    level: 40,
    title: 1,
    embattle: { main_1: { 0: { 0: hero } } },
    embattleLastSelect: { main: ['main_1', 0] },
  };
  openOtherHeroDetail(hero, player as unknown as UserEmbattleRecord);
  screen.game.settle();
  const others = pageOf(shown()[0]).lbAssistMul.text;
  expect(others).toMatch(/\+0%$/);
  open(HeroDetailType.LackHero, cid);
  // The same hero opened for the player himself must read differently; if it were +0% here too,
  // the check above could not tell whose assists were counted.
  expect(pageOf(shown()[0]).lbAssistMul.text).not.toBe(others);
});
