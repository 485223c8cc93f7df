/*
 * Drives the assist panel and its picker on a fake screen: a test pushes a panel, taps its parts,
 * and looks at what is visible, which view is on top and what was asked of the server. Requests
 * stay open until `screen.answer` is called, so a test can tap again while one is pending, refuse
 * it, or change the records before it succeeds.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { OtherPlayer } from '../lists/otherPlayer.ts';
import type { UserEmbattleRecord } from '../records.ts';
import type { HeroIconAssist } from './heroIconAssist.ts';
import { PanelAssist } from './panelAssist.ts';
import type { IrWidgetSelectAssist, PanelSelectAssist } from './panelSelectAssist.ts';

let screen: FakeScreen;

/** Liu Bei assists in the first place; nine are open. */
beforeEach(async () => {
  // Cloned, so that changes made during a test do not reach the prepared document.
  screen = await FakeScreen.open(structuredClone(readyAccounts(Date.now()).midway.document), modelManagers);
});
afterEach(() => screen.close());

/**
 * In the order taken, free, locked: [false, true, false] is a free place.
 */
const shows = ({ hi, gpAdd, gpLock }: HeroIconAssist) => [hi.visible, gpAdd.visible, gpLock.visible];
const rowsOf = (picker: PanelSelectAssist) => picker.lsCom.children as IrWidgetSelectAssist[];
const sidOf = (figure: string) => {
  const found = Object.values(kuser.heroManage.heroes).find(({ cid }) => cid === heroNamed(figure));
  return found?.sid as string;
};

test('somebody is called to a free place; after a refusal the same button asks again', () => {
  const panel = screen.push(new PanelAssist());
  expect([panel.hi0, panel.hi1, panel.hi9].map(shows)).toEqual([
    [true, false, false],
    [false, true, false],
    [false, false, true],
  ]);
  // A locked place opens nothing, because `choose` returns before it makes a picker.
  screen.tap(panel.hi9);
  expect(director.getTopView()).toBe(panel);

  screen.tap(panel.hi1);
  const picker = director.getTopView() as PanelSelectAssist;
  const [best] = rowsOf(picker);
  const ask = [route.assistHero, { sid: best.data.hero.sid, pos: 1, embattleType: 'main_1' }];
  screen.tap(best.bnEmbattle);
  screen.tap(best.bnEmbattle);
  // Two taps have sent a single request, since nothing is left in `asked` after the first answer.
  // Code 1 is a refusal, which keeps the picker open.
  expect([screen.answer({ code: 1 }), screen.asked]).toEqual([ask, []]);
  expect(picker.destroyed).toBe(false);
  screen.tap(best.bnEmbattle);
  // The record has to change before the answer comes: success closes the picker, and its end makes
  // the panel read the assists again.
  kuser.remote.apply({ [`assist.main_1.${best.data.hero.sid}`]: 1 });
  screen.answer();
  screen.game.settle();
  expect([picker.destroyed, shows(panel.hi1)]).toEqual([true, [true, false, false]]);
});

test('who stands there comes first and can be sent away; others follow by the bonds that they wake', () => {
  const panel = screen.push(new PanelAssist());
  screen.tap(panel.hi0);
  const picker = director.getTopView() as PanelSelectAssist;
  const [liubei, ...others] = rowsOf(picker);
  expect(liubei.data.hero.sid).toBe(sidOf('liubei'));
  // Whoever already assists carries the mark and lacks the button that calls him; the next row has
  // no mark.
  expect([liubei.gpisUp.visible, liubei.bnEmbattle.visible, others[0].gpisUp.visible]).toEqual([true, false, false]);
  const counts = others.map(({ lbActiveNum }) => Number(lbActiveNum.text));
  expect(counts[0]).toBeGreaterThan(0);
  // Compared with a sorted copy, since `sort` changes its list. The one who stands in the place is
  // left out, as he comes first whatever his count.
  expect(counts).toEqual([...counts].sort((a, b) => b - a));
  screen.tap(liubei.bnEmbattleDown);
  expect(screen.answer()).toEqual([route.noAssistHero, { sid: sidOf('liubei'), embattleType: 'main_1' }]);
  screen.game.settle();
  expect(picker.destroyed).toBe(true);
});

test("another player's assists are only looked at, and his level opens the places", () => {
  const { otherEmbattles, otherAssist } = kuser.embattle;
  // One bond is enabled, which gives the total of '1' below. Level 20 is what locks the second
  // place here, though it is free for the player himself.
  const record = {
    ...{ level: 20, title: 4, fetter: { [heroNamed('lvbu')]: { 1: true } }, talent: {}, embattleSlot: {} },
    assist: structuredClone(otherAssist),
    embattle: { main_1: Object.fromEntries(structuredClone(otherEmbattles).entries()) },
    embattleLastSelect: { main: ['main_1', 1] },
  } as UserEmbattleRecord;
  const panel = screen.push(new PanelAssist(new OtherPlayer(record)));
  expect([panel.blFetterNum.text, panel.wha0.lbAssist.text, panel.wha4.visible]).toEqual(['1', '1', false]);
  expect([panel.hi0, panel.hi1].map(shows)).toEqual([
    [true, false, false],
    [false, false, true],
  ]);
  // For another player the places get no tap handler, so neither a picker nor a request follows.
  screen.tap(panel.hi0);
  expect([director.getTopView(), screen.asked]).toEqual([panel, []]);
});
