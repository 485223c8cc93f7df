/*
 * Tests the choice of head frames, late answers about a player, rank badges, hero filters and the
 * title button. Each test runs on a newly opened fake game with the same three frame variants;
 * afterwards the hooks are emptied and the former user is set again, so that they do not carry
 * over to the next test. The widgets are driven by their methods or by changes of the fake
 * player's data, and judged by what their parts show.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clearTheme } from '#engine/skins/theme';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser, setUser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { FakeGame, useSkins } from '../fakeGame.ts';
import { fakePlayer } from '../fakePlayer.ts';
import type { PlayerCard } from '../rows/players.ts';
import { findHeadFrame } from './headFrame.ts';
import { WidgetHeroCountyFiliter, WidgetHeroStarFiliter } from './heroFilters.ts';
import { WidgetRankFlag } from './widgetRankFlag.ts';
import { questGotReward, WidgetTitleBtn } from './widgetTitleBtn.ts';
import { fetchUserBasic, WidgetUserHead2 } from './widgetUserHead.ts';

/**
 * `setUser` changes what `kuser` gives, so the first value is held here for the clean-up.
 */
const before = kuser;
let game: FakeGame;

beforeEach(async () => {
  await useSkins();
  game = await FakeGame.open();
  changeRow('headFrame', [1, 1], { icon: 'plain' });
  changeRow('headFrame', [1, 2], { icon: 'super', vip: 3, nvip: undefined });
  changeRow('headFrame', [1, 3], { icon: 'vip', nvip: 5, vip: undefined });
});

afterEach(() => {
  game.close();
  clearTheme();
  fetchUserBasic.fill();
  questGotReward.fill();
  setUser(before);
});

// Without levels only the plain variant is allowed. An `nvip` of 6 reaches 5; with a `vip` of 4 as
// well both demands are met, and the later row wins. Frame 99 has no rows, so group 1 stands in,
// where 4 reaches 3 but 2 misses 5.
test.each([
  [{}, 'plain'],
  [{ vip: 0, nvip: 6 }, 'vip'],
  [{ vip: 4, nvip: 6 }, 'vip'],
  [{ vip: 4, nvip: 2, headFrameId: 99 }, 'super'],
])('of the frames that %o may have the last one counts', (user, icon) => {
  expect(findHeadFrame(user).icon).toBe(icon);
});

test('an answer that comes when the row shows somebody else is dropped', () => {
  fakePlayer({});
  const answers: Record<string, (user: PlayerCard) => unknown> = {};
  // The callbacks are only kept, so the test can answer for bob first and for ann, who was asked
  // for earlier, last.
  fetchUserBasic.fill((id, maxAge, done) => {
    expect(maxAge).toBe(600);
    answers[id] = done;
  });
  const head = new WidgetUserHead2();
  head.data = 'ann';
  head.data = 'bob';
  answers.bob({ userId: 'bob', nickName: 'Bob' });
  answers.ann({ userId: 'ann', nickName: 'Ann' });
  expect([head.userId, head.lbName?.text]).toEqual(['bob', 'Bob']);
});

test('a badge that shows one place after the other is drawn for the first three, and a number for the rest', () => {
  const badge = new WidgetRankFlag();
  // The 4 between two drawn places makes the badge switch both ways, so a part left over from the
  // place before would be noticed.
  const seen = [3, 4, 1].map((rank) => {
    badge.setRank(rank);
    const { imFlag, imRank, blRank } = badge;
    return [imFlag, imRank, blRank].map((part) => part.visible && ('text' in part ? part.text : part.source));
  });
  expect(seen).toEqual([
    ['JJC-PMBiaoQ3_png', 'JJC-PMWR3_png', false],
    [false, false, '4'],
    ['JJC-PMBiaoQ1_png', 'JJC-PMWR1_png', false],
  ]);
});

test('a filter keeps its choice when it gets another list, and shows it with the next filtering', () => {
  changeRow('unit', 1, { country: 1 });
  changeRow('unit', 2, { country: 2 });
  const heroes = [
    { cid: 1, cdata: { quality: 7 } },
    { cid: 2, cdata: { quality: 6 } },
    { cid: 3, cdata: { quality: 7 } },
    null,
  ];
  const kept: number[][] = [];
  const setUp = (filter: WidgetHeroCountyFiliter | WidgetHeroStarFiliter) =>
    filter.setUpFliter(
      () => heroes,
      (list) => kept.push(list.map((hero) => hero?.cid ?? 0)),
    );
  const [factions, stars] = [new WidgetHeroCountyFiliter(), new WidgetHeroStarFiliter()];
  const mark = () => factions.imHeroTypeSelected.horizontalCenter;
  for (const filter of [factions, stars]) setUp(filter);
  // The second 1 is no change and is not applied; 0 gives the whole list with its empty place,
  // recorded as 0; 2 leaves hero 2. Star mark 2 means quality 2 + 5 = 7, which heroes 1 and 3
  // have.
  for (const value of [1, 1, 0, 2]) factions.onSelectHeroType(value);
  stars.onSelectHeroType(2);
  // `splice(0)` empties the record as it is read, so the later checks see new calls only.
  expect(kept.splice(0)).toEqual([[1], [1, 2, 3, 0], [2], [1, 3]]);
  setUp(factions);
  // The mark stands at (0 - 2) * 84 = -168, the place for all, though 2 is still chosen; the next
  // filtering moves it to (2 - 2) * 84 = 0.
  expect([mark(), kept]).toEqual([-168, []]);
  expect(factions.updateFilter(true)).toEqual([heroes[1]]);
  expect([mark(), kept]).toEqual([0, []]);
});

test('the title button shows a hero who waits, else a promotion', () => {
  changeRow('questTarget', 1, { count: 3 });
  const quests = new DataSource<[number, number] | null>([0, 0]);
  const upSd = new DataSource([{ cdata: { icon: 'hero', quality: 5 } }]);
  const player = fakePlayer({ title: 4, questTarget: { 1: [2] } });
  Object.assign(player, {
    title: { upQuest: quests, upGradeup: new DataSource(true) },
    interiorManger: { upOutSide: new DataSource(2), upSd },
  });
  const button = director.scene.baseView.addChild(new WidgetTitleBtn());
  const shown = () => [button.gpBuble.visible, button.gpBuble2.visible];
  expect([button.lbTitle.text, button.gpDb.visible, button.gpMission.visible]).toEqual(['0/0', true, true]);
  quests.value = null;
  expect([button.lbTitle.text, button.gpDb.visible]).toEqual(['', false]);

  // A count of 2 out of 3 is not enough for the hero's bubble, so the promotion shows; 3 out of 3
  // brings the hero.
  expect(shown()).toEqual([false, true]);
  player.remote.apply({ 'questTarget.1': [3] });
  expect(shown()).toEqual([true, false]);
  player.remote.apply({ 'questTarget.1': [-1] }); // claimed: whoever knows the quests decides
  expect(shown()).toEqual([false, true]);
  questGotReward.fill((name, id) => name === 'questTarget' && id === 1);
  // Filling the hook changes no source, so one is made to report again and the button asks anew.
  upSd.dispatch();
  expect(shown()).toEqual([true, false]);
  upSd.value = [];
  expect(shown()).toEqual([false, true]);
});
