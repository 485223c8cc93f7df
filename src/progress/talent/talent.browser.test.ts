/*
 * Plays through the talent tree and the altar on a fake screen, from taps to the requests that
 * they send. Each test starts from a cloned account with known talent levels, plenty of points and
 * a stack of three heroes. Pages are opened by the event that the game uses, and what the server
 * would push is fed in through kuser.remote.receive. Since asked, answer and toasts belong to the
 * screen, each test gets a new one and closes it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import type { Box } from '#engine/display/box';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelReborn } from '#hero/picker/panelReborn';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { addRecord, grant, newHero } from '#server/bag';
import { WarCollegeManager } from '../college/warCollegeManager.ts';
import type { PanelTalent } from './panelTalent.ts';
import { PanelTalentEntry } from './panelTalentEntry.ts';
import type { TabTalentAltar } from './tabTalentAltar.ts';

const XUCHU = heroNamed('xuchu');
let screen: FakeScreen;
let stack: string;

beforeEach(async () => {
  const document: PlayerDocument = structuredClone(readyAccounts(Date.now()).midway.document);
  // Three units under one record, so that the same id can be picked more than once.
  stack = addRecord(document, newHero(XUCHU, { cnt: 3 }));
  grant(document, [[itemIds.ITEM_TALENT, 1000]]);
  // Talents 1 and 2 are level with each other, and 3 is one behind; the test of the order between
  // talents rests on this.
  document.talent = { 1: 3, 2: 3, 3: 2 };
  screen = await FakeScreen.open(document, { ...modelManagers, 'warCollege.WarCollegeManager': WarCollegeManager });
  screen.game.settle();
});
afterEach(() => screen.close());

function open<Page extends Box>(tab: number): Page {
  dispatchEvent('openTalent', tab);
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelTalentEntry);
  return panel.viewStack.contentOf(tab) as Page;
}

const shown = ({ lbThisDesc, lbNextDesc, imLock, gpMyCost, bnBuy }: PanelTalent) => [
  lbThisDesc.text,
  lbNextDesc.text,
  ...[imLock, gpMyCost, bnBuy].map(({ visible }) => visible),
];

test('each talent says what it lifts, what it needs, and when it is at its top', () => {
  // A numeric allProp makes the text a percentage: 7 for each level, so 21 at level 3 and 28 at
  // the next.
  changeRow('talent', 1, { allProp: 0.07 });
  const page = open<PanelTalent>(0);
  expect(shown(page)).toEqual(['全军所有属性 +21%', '下一级：全军所有属性 +28%', false, true, true]);
  screen.tap(page.widSkill9);
  // Talent 9 has not been learnt. It shows the effect of level 1 and the levels it needs, with the
  // lock visible and no cost or button.
  expect(shown(page)).toEqual(['全军所有属性 +1%', '需要：天相 3级,天机 3级', true, false, false]);
  kuser.remote.receive({ 'talent.3': 10 });
  screen.tap(page.widSkill3);
  // Level 10 has no price for a next step, which hides the cost and the button. The lock is hidden
  // too, as the talent is learnt.
  expect(shown(page)).toEqual(['全军攻击 +300', '已满级', false, false, false]);
});

test('a double tap raises once, none outgrows those before it, and the way to the next star lights up', () => {
  const page = open<PanelTalent>(0);
  screen.tap(page.widSkill2);
  screen.tap(page.bnBuy);
  // Talent 2 stands at 3 and so does talent 1 before it, so the tap ends in a message and nothing
  // is sent.
  expect([screen.asked, screen.toasts()]).toEqual([[], ['请先提升「紫微」']]);
  screen.tap(page.widSkill3);
  screen.tap(page.bnBuy);
  screen.tap(page.bnBuy);
  expect(screen.answer()).toEqual([route.talentUpgrade, { cid: 3 }]);
  // After one answer nothing is left waiting, so the second tap sent nothing. The line of talent 6
  // is still dark, because only new levels light it.
  expect([screen.asked, page.gp_6_a.visible]).toEqual([[], false]);
  kuser.remote.receive({ 'talent.3': 3, 'talent.6': 1 });
  screen.game.frames(30);
  // A scale of 1 shows that the line has finished growing, and the big widget has followed the new
  // level of talent 3.
  expect([page.gp_6_a.visible, page.gp_6_a.scaleX, page.widSelectSkill.lbLevel.text]).toEqual([true, 1, '3']);
});

test('two of a stack go to the altar, once', () => {
  const page = open<TabTalentAltar>(1);
  screen.tap(page.btnRebornAdd);
  const [picker] = director.scene.findViews(PanelReborn);
  // An id stands once for each unit, so two units of one stack are the same id twice.
  picker.setRetVal([stack, stack]);
  picker.close();
  screen.game.settle();
  expect([page.choice.sids, page.btnRebornAdd.visible]).toEqual([[stack, stack], false]);
  screen.tap(page.bnReborn);
  screen.tap(page.bnReborn);
  // The two picks are added up into one entry.
  expect(screen.answer()).toEqual([route.talentAltar, { sid2Num: { [stack]: 2 } }]);
  // After the success the choice is empty, the button to add is back and the cost is 0 again.
  expect([screen.asked, page.choice.sids, page.btnRebornAdd.visible, page.lbCost.text]).toEqual([[], [], true, '0']);
});
