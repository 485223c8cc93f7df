/*
 * Opens the panel of another player's heroes on a fake screen and taps through it as a user would.
 * The record shown comes from the server's own formationRecord, applied to a rich account, while
 * the one who looks is the midway account. The tests compare the places of the list and the chosen
 * hero with that record, and check that looking asks the server for nothing. Each test opens a
 * screen of its own and closes it afterwards.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import { def } from '#framework/def';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { formationRecord } from '#server/records';
import type { Player } from '#server/world';
import '../awakening/tabHeroAwaken.ts';
import { modelManagers } from '../fakeHeroes.ts';
import '../gems/tabHerolGem.ts';
import '../runes/tabHeroRunic.ts';
import type { UserEmbattleRecord } from '../records.ts';
import '../screen/tabHeroGeneral.ts';
import type { TabHeroGeneral } from '../screen/tabHeroGeneral.ts';
import '../skills/tabHeroSkill.ts';
import { View } from '#ui/view';
import { PanelHeroOther } from './panelHeroOther.ts';

let screen: FakeScreen;

beforeEach(async () => {
  // The document is cloned, so whatever the screen changes in it stays within this test.
  screen = await FakeScreen.open(structuredClone(readyAccounts(Date.now()).midway.document), modelManagers);
});
afterEach(() => screen.close());

/** Somebody with two full teams, as the server tells of him. */
function record(edit: (record: UserEmbattleRecord) => unknown = () => {}): UserEmbattleRecord {
  const { document } = readyAccounts(Date.now()).rich;
  // Cloned again, because the edits below delete and replace parts of the record.
  const told = structuredClone(formationRecord({ document } as Player)) as unknown as UserEmbattleRecord;
  edit(told);
  return told;
}
/**
 * One entry for each place: the cid of its hero, the level that opens a locked place, or "free".
 */
const places = ({ _heroList }: PanelHeroOther) => _heroList.map(({ hero, lock }) => hero?.cid ?? lock ?? 'free');
const pageOf = (panel: PanelHeroOther, tab = 0) => (panel.view.children[tab] as Group).children[0] as TabHeroGeneral;

test('shows the hero who was asked for, and the other team; no tap asks the server for anything', () => {
  // The third hero is asked for, not the first, so that a panel ignoring the wish would fail.
  const { 2: third, 0: first } = record().embattleSlot.main_1[0];
  const panel = screen.push(new PanelHeroOther(record(), third));
  expect(panel.heroData?.cid).toBe(third);
  screen.tap(panel.lsHero.children[0] as Group);
  expect(panel.heroData?.cid).toBe(first);
  screen.tap(pageOf(panel).btnTeam);
  // Integer keys are listed in ascending order, so the values line up with the places.
  expect(places(panel)).toEqual(Object.values(record().embattleSlot.main_1[1]));
  const tapped: string[] = [];
  for (const tab of panel.tabBars.children as Group[]) {
    screen.tap(tab);
    const page = pageOf(panel, panel.view.selectedIndex);
    for (const [name, part] of Object.entries(page)) {
      // Only what a finger could reach is tapped: touchable boxes that are on the stage. Nested
      // views are passed over.
      if (!(part instanceof Box) || !part.touchEnabled || !part.onStage || part instanceof View) continue;
      tapped.push(name);
      screen.tap(part);
    }
  }
  // Without this the empty list of requests could also mean that nothing had been tapped.
  expect(tapped).toContain('btnScore');
  expect(screen.asked).toEqual([]);
});

// Each row holds a name, an edit of the record, the places expected, and the cid chosen when
// nobody was asked for.
test.each<[string, (record: UserEmbattleRecord) => unknown, (number | string)[], number | undefined]>([
  [
    'whose first place is free, of a low level',
    (told) => {
      // At level 6 four places are open, so the empty ones among them read "free", while the fifth
      // shows 12, the level that opens it.
      told.level = 6;
      told.embattleSlot.main_1[0] = { 2: told.embattleSlot.main_1[0][2] };
    },
    ['free', 'free', record().embattleSlot.main_1[0][2], 'free', 12],
    record().embattleSlot.main_1[0][2],
  ],
  [
    'that was never changed for the other one',
    (told) => delete told.embattleLastSelect,
    Object.values(record().embattleSlot.main_1[0]),
    record().embattleSlot.main_1[0][0],
  ],
  [
    'that is empty',
    (told) => Object.assign(told, { embattle: {}, embattleSlot: {} }),
    Array(5).fill('free'),
    undefined,
  ],
])('a team %s', (_team, edit, shown, chosen) => {
  const panel = screen.push(new PanelHeroOther(record(edit)));
  expect([places(panel), panel.heroData?.cid]).toEqual([shown, chosen]);
  // With nobody chosen, a tap on the second tab must leave the first page in place.
  if (!chosen) screen.tap(panel.tabBars.children[1] as Group);
  expect(panel.view.selectedIndex).toBe(0);
});

test('his assists and his line-up are asked for with him', () => {
  const asked: unknown[] = [];
  // The listeners have to exist before the panel is created, since it decides then, by isAnswered,
  // whether the two buttons are visible.
  for (const event of [def.OPEN_ASSIST, def.OPEN_EMBATTLE]) addEventListener(event, (other) => asked.push(other));
  const panel = screen.push(new PanelHeroOther(record()));
  for (const button of [panel.btnAssist, panel.btnEmbattle]) screen.tap(button);
  expect(asked).toEqual([panel.otherPlayer, panel.otherPlayer]);
  // The own line-up still has its five heroes; the other player's was handed along, not put in its
  // place.
  expect(kuser.embattle.embattleHeroSids).toHaveLength(5);
});
