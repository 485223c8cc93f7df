/*
 * Logs in a fake player for each case and checks the two numbers that Wintreasure derives: the
 * fights left and the signal built on them. Ten daily fights and three tickets make 13, so 4
 * fought leave 9.
 */
import { afterEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import { modelManagers } from '#hero/fakeHeroes';
import { logIn, logOut } from '#player/fakeLogin';
import { Wintreasure } from './wintreasure.ts';

afterEach(logOut);

// A waiting shrine gives -1 even with 13 fights left; unknown or emptied shrines give 0.
test.each([
  ['nothing is known yet', {}, 0, 0],
  ['a shrine waits', { 2: [2], 4: [1] }, 0, -1],
  ['one is still to be opened', { 2: [-1], 4: [1], 6: [1] }, 4, 9],
  ['the free fights are used up', { 2: [-1], 4: [1] }, 13, 0],
  ['all are empty', { 2: [-1], 4: [-1], 6: [-1] }, 4, 0],
])('what calls the player when %s', (_, questTreasure, freeTimes, up) => {
  const inventory = { 1: { cid: def.ITEM_WINTREASURE_TICKET, cnt: 3 } };
  const counter = { today: { battleForTreasure: { freeTimes } } };
  const managers = { ...modelManagers, 'wintreasure.Wintreasure': Wintreasure };
  const { wintreasure } = logIn({ remote: { level: 30, inventory, questTreasure, counter }, managers });
  expect([wintreasure.upCount.value, wintreasure.upDs.value]).toEqual([13 - freeTimes, up]);
});
