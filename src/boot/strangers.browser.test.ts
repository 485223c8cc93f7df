/** A newer server knows things that this client has no rows for: they are left out, and stop nobody. */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { LevelUpAnim } from '#city/levelUp/levelUpAnim';
import { heroNamed } from '#content/tables/cast';
import type { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { appendToConsole, consoleCreated } from '#framework/log';
import { LOG_ERROR } from '#framework/log/logLevels';
import type { PlayerDocument } from '#framework/protocol';
import { InventoryPage } from '#hero/bag/pages';
import { PanelInventory } from '#hero/bag/panelInventory';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelHeroOther } from '#hero/others/panelHeroOther';
import type { UserEmbattleRecord } from '#hero/records';
import type { HeroPanel } from '#hero/screen/heroPanel';
import { PanelHero } from '#hero/screen/panelHero';
import { FakeScreen } from '#player/fakeScreen';
import { PanelPlayer } from '#player/profile/panelPlayer';
import { PanelPlayerInfo } from '#player/profile/panelPlayerInfo';
import { dbUserBasic, dbUserEmbattle, type UserBasic } from '#player/records/playerRecords';
import { readyAccounts } from '#server/accounts/ready';
import { formationRecord } from '#server/records';
import type { Player } from '#server/world';
import { Recommend } from '#summon/lineUps/recommend';
import { PanelRecruitMain } from '#summon/panelRecruitMain';
import { PanelRecruitReward2 } from '#summon/panelRecruitReward2';
import { RecruitManager } from '#summon/recruitManager';
import type { View } from '#ui/view';

// Imported only for what loading them does; the result is not used. The second pattern leaves out
// their tests.
import.meta.glob(['../hero/**/tabHero*.ts', '!../hero/**/*.test.ts'], { eager: true }); // all pages

/**
 * Added to an id, not put in its place, so that different things keep different ids: 1001 would
 * become 99,001,001.
 */
const UNKNOWN = 99_000_000;
/**
 * The id under which the records of somebody else are stored for his card.
 */
const OTHER = '77';
/** Of three wishes the tables know one. */
const WISHES = ['hero', 'empty', 'empty'];

/**
 * Knows of no activity at all.
 */
class ActivityMan {
  activityTypeDict = {};
}

/**
 * Answers no to both questions, whoever is asked about.
 */
class Friends {
  isFriend = () => false;
  isBlack = () => false;
}

/** Every second thing of each kind, worn or not, and every second hero. */
function estrange(document: PlayerDocument): void {
  const seen: Record<string, number> = {};
  for (const record of Object.values(document.inventory)) {
    // The sorted field names tell the kinds apart, so a thing with an extra field is counted
    // separately from one without it. In each kind the first record stays as it is, the second
    // gets an unknown id, the third stays, and so on. Known and unknown things thus stand side by
    // side.
    const kind = Object.keys(record).sort().join();
    seen[kind] = (seen[kind] ?? 0) + 1;
    if (seen[kind] % 2 === 0) record.cid += UNKNOWN;
  }
  // Of these two only guanyu can be shown, and nothing is wished for in the third place: hence one
  // 'hero' and two 'empty' in `WISHES`.
  document.wishRecruit = { list: { [UNKNOWN]: 1, [heroNamed('guanyu')]: 0 } };
  document.subName = { subNameId: UNKNOWN, subNameExpire: -1 };
}

const account = () => {
  // `estrange` writes into the document, so it works on a copy and each call gives an account of
  // its own.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  estrange(document);
  return document;
};

let screen: FakeScreen;
/**
 * The lines logged as errors since the screen opened; a test passes only if there are none.
 */
let errors: string[];
beforeEach(async () => {
  errors = [];
  const managers = {
    'recommend.Recommend': Recommend,
    'recruit.RecruitManager': RecruitManager,
    'campaign.ActivityMan': ActivityMan,
    'friend.Friend': Friends,
  };
  screen = await FakeScreen.open(account(), { ...modelManagers, ...managers });
  // Filled after the screen has opened, so that only what the view itself logs is counted.
  consoleCreated.fill(() => true);
  appendToConsole.fill((text, level) => level === LOG_ERROR && errors.push(text));
});
afterEach(() => {
  // These records belong to the module, not to the screen, and would otherwise reach the next
  // test.
  for (const records of [dbUserBasic, dbUserEmbattle]) records.clear();
  consoleCreated.fill();
  appendToConsole.fill();
  screen.close();
});

/**
 * Selects each hero in turn and opens all his tabs. An entry's place in `_heroList` is also its
 * place among the children of `lsHero`; places without a hero are passed over.
 */
function visitPages(panel: HeroPanel): void {
  for (const [place, { hero }] of panel._heroList.entries()) {
    if (!hero) continue;
    screen.tap(panel.lsHero.children[place] as Group);
    for (const tab of panel.tabBars.children as Group[]) screen.tap(tab);
  }
}

/**
 * His formation is made from an estranged account too, so his heroes bring unknown things with
 * them.
 */
const someone = () => formationRecord({ document: account() } as Player) as unknown as UserEmbattleRecord;

// Each row has a title, a function that opens the view and, where opening is not enough, one that
// uses or checks it. Views are made by functions because the screen and its managers exist only
// once `beforeEach` has run.
test.each<[string, () => View, ((view: never) => unknown)?]>([
  ['his heroes', () => new PanelHero(), visitPages],
  ['heroes of somebody else', () => new PanelHeroOther(someone()), visitPages],
  ...Object.values(InventoryPage)
    .filter((page) => typeof page === 'number')
    .map((page): [string, () => View] => [`page ${page} of the bag`, () => new PanelInventory(page)]),
  ['himself', () => new PanelPlayerInfo()],
  [
    'the card of somebody else',
    () => {
      // With nothing but the id in the basic record, the card has to find its own values; it is
      // expected to show level 1.
      dbUserBasic.setData(OTHER, { userId: OTHER } as UserBasic);
      dbUserEmbattle.setData(OTHER, someone());
      return new PanelPlayer(OTHER);
    },
    ({ lbLevel, lsHero }: PanelPlayer) => expect([lbLevel.text, lsHero.rows.length]).toEqual(['1', 5]),
  ],
  [
    'the observatory',
    () => new PanelRecruitMain(),
    ({ lsWish }: PanelRecruitMain) => expect(lsWish.rows.map(({ currentState }) => currentState)).toEqual(WISHES),
  ],
  [
    'ten who have come',
    () => {
      // The odd places get unknown ids, so five of the ten heroes can be shown and `gpR10` ends
      // with five children.
      const come = Array.from({ length: 10 }, (_, i) => [heroNamed('guanyu') + (i % 2 ? UNKNOWN : 0), 1] as const);
      return new PanelRecruitReward2(come, [[UNKNOWN, 1]], true, 3, 4);
    },
    (panel: PanelRecruitReward2) => {
      // Long enough for the heroes to have appeared; after that the buttons have to take touches.
      screen.game.frames(1000);
      expect([panel.gpR10.children.length, panel.gpBn.touchChildren]).toEqual([5, true]);
    },
  ],
  [
    'a level that brings nothing',
    () => {
      // The row for level 30 stays but loses its reward. The last case, 9999, has no row at all.
      changeRow('xp', 30, { fixedReward: undefined });
      return new LevelUpAnim(30);
    },
    () => screen.game.frames(300),
  ],
  ['a level that no table has', () => new LevelUpAnim(9999), () => screen.game.frames(300)],
])('%s can be looked at, and left', (_what, open, look) => {
  const view = screen.push(open());
  look?.(view as never);
  // A view may have closed itself while it was looked at.
  if (!view.destroyed) view.close();
  screen.game.settle();
  expect(view.destroyed).toBe(true);
  expect(errors).toEqual([]);
  // Nothing may be left lying over the base view.
  expect(director.scene.topView === director.scene.baseView).toBe(true);
});
