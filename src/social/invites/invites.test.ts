/*
 * Logs in with the invite model alone, feeds it quests and compares both of its flags. Each case
 * lists the quests, then whether the invitation shows, then whether the dot does. The player is
 * logged out after each case.
 */
import { afterEach, expect, test } from 'vitest';
import { kuser } from '#framework/kuser';
import { logIn, logOut } from '#player/fakeLogin';
import { InviteModel } from './inviteModel.ts';
import type { InviteQuests } from './records.ts';

afterEach(logOut);

test.each<[string, InviteQuests, shown: number, dot: number]>([
  ['nothing to invite for', {}, 0, 0],
  ['nobody has come', { 1: [0] }, 1, 0],
  ['a reward waits behind one that has been claimed', { 1: [-1], 2: [3] }, 1, 1],
  ['all are claimed', { 1: [-1], 2: [-1] }, 0, 0],
  ['one that no table knows', { 99: [50] }, 1, 0],
])('%s', (_, inviteQuest, shown, dot) => {
  logIn({ managers: { 'invite.InviteModel': InviteModel } });
  kuser.remote.receive({ inviteQuest });
  expect([kuser.open.dsShowInvite?.value, kuser.redot.inviteMain?.value]).toEqual([shown, dot]);
});
