/*
 * Plays the regress panels on a fake screen: taps go in, the requests that were asked are looked
 * at, and answers are given by hand. As no real server changes the bag, each test applies the new
 * level itself through `kuser.remote`. Two mocks listen for the events that the panels send out.
 * Every test has to call `open` first, which sets the shared `screen` that is closed afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { PanelRegressEquip } from './panelRegressEquip.ts';
import { PanelRegressAwaken, PanelRegressHeroRank } from './panelRegressHero.ts';

let screen: FakeScreen;
const [sources, grown] = [vi.fn(), vi.fn()];
// The mocks live as long as the module, so calls of one test would otherwise count in the next.
beforeEach(() => {
  sources.mockReset();
  grown.mockReset();
});
afterEach(() => screen.close());

/**
 * Works on a copy of the midway account. `edit` changes it before the screen opens, so the player
 * starts with the change. Answers the sid in the first slot of the first team.
 */
async function open(edit: (document: PlayerDocument) => unknown = () => {}): Promise<string> {
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  edit(document);
  screen = await FakeScreen.open(document, modelManagers);
  addEventListener(evtd.SHOW_ITEM_FROM, sources);
  addEventListener(evtd.UPDATE_HERO, grown);
  return document.embattleSlot.main_1[0][0];
}

test('three stars in a row, each once however often he taps; the last one closes the panel', async () => {
  const sid = await open();
  kuser.remote.apply({ [`inventory.${sid}.star`]: 3 });
  const panel = screen.push(new PanelRegressHeroRank(sid));
  for (const left of [2, 1, 0]) {
    expect(panel.destroyed).toBe(false);
    screen.tap(panel.btnUpStar);
    // The second tap comes while the first request still waits for its answer, and must not ask
    // again.
    screen.tap(panel.btnUpStar);
    expect(screen.asked).toHaveLength(1);
    // The star goes down before the answer, because the reply makes the panel read its level from
    // the bag. At 0 it finds nothing left and closes.
    kuser.remote.apply({ [`inventory.${sid}.star`]: left });
    expect(screen.answer({ reward: [[itemIds.ITEM_GOLD, 5]] } as object)).toEqual([route.backward, { type: 1, sid }]);
  }
  expect(panel.destroyed).toBe(true);
  // The answers did carry a reward, but the panel takes it out of the reply after posting it, so
  // no pop-up may follow.
  expect(director.scene.findViews(PanelAlertReward)).toHaveLength(0);
});

test('whoever lacks the price sends nothing, and hears where to get it', async () => {
  const sid = await open(({ inventory }) => {
    for (const record of Object.values(inventory)) if (record.cid === itemIds.ITEM_GOLD) record.cnt = 1;
  });
  const panel = screen.push(new PanelRegressHeroRank(sid));
  screen.tap(panel.btnUpStar);
  expect([screen.asked, sources.mock.lastCall]).toEqual([[], [itemIds.ITEM_GOLD]]);
});

test('the wearer of a piece hears that it has less, also when the panel has closed before the answer', async () => {
  const hero = await open();
  const piece = Object.values(kuser.remote.fetch(`inventory.${hero}.armors`, {}))[0] as string;
  const panel = screen.push(new PanelRegressEquip(piece));
  screen.tap(panel.bnRegress);
  panel.close();
  screen.game.settle();
  // Forgets what was heard up to here, so that only the answer can satisfy the last check.
  grown.mockReset();
  expect(screen.answer()).toEqual([route.backward, { type: 2, sid: piece }]);
  expect(grown).toHaveBeenCalledWith(hero);
});

test('the first awakening has none before it, and somebody who never awoke sees no panel', async () => {
  const sid = await open();
  kuser.remote.apply({ [`inventory.${sid}.awakenLv`]: 1 });
  expect(screen.push(new PanelRegressAwaken(sid)).imAwaken2.visible).toBe(false);
  // With 0 the panel already closes while it is being created, after the message that
  // `onNothingLeft` shows.
  kuser.remote.apply({ [`inventory.${sid}.awakenLv`]: 0 });
  expect(screen.push(new PanelRegressAwaken(sid)).destroyed).toBe(true);
  expect(screen.toasts()).toEqual(['21021']);
});
