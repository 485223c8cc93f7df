/*
 * Builds the assist views in their different conditions: the player's own panel, another player's,
 * the page of bonds, and the picker for a place without or with somebody in it. Each sample is a
 * function, so the records in `kuser` are read when it is called and not when the module loads.
 */
import { TOUCH, type Touch } from '#engine/touch';
import { kuser } from '#framework/kuser';
import { OtherPlayer } from '../lists/otherPlayer.ts';
import type { UserEmbattleRecord } from '../records.ts';
import { PanelAssist } from './panelAssist.ts';
import { PanelSelectAssist } from './panelSelectAssist.ts';

export const assists = () => new PanelAssist();

/** Somebody of level 42 whose second team fights. */
export const others = () => {
  const { otherEmbattles, otherAssist } = kuser.embattle;
  const record = {
    ...{ level: 42, title: 4, fetter: kuser.remote.fetch('fettEn', {}), talent: {}, embattleSlot: {} },
    assist: Object.fromEntries(Object.entries(structuredClone(otherAssist)).slice(0, 3)),
    embattle: { main_1: Object.fromEntries(structuredClone(otherEmbattles).entries()) },
    embattleLastSelect: { main: ['main_1', 1] },
  } as UserEmbattleRecord;
  return new PanelAssist(new OtherPlayer(record));
};

export const fetters = () => {
  const panel = new PanelAssist();
  // The button gets its handler in `onCreate`, so the tap is sent only once the panel is created.
  panel.byCreate(() => panel.bnAssist.emit(TOUCH.tap, {} as Touch));
  return panel;
};

export const choice = () => new PanelSelectAssist(8);
/**
 * The assists are recorded by hero id, so the first key is somebody who can be exchanged.
 */
export const exchange = () => new PanelSelectAssist(0, Object.keys(kuser.remote.fetch('assist.main_1', {}))[0]);

for (const sample of [assists, others, fetters]) Object.assign(sample, { seenAfter: 6000 });
