/*
 * Checks how one login is shared by several callers, and how progress is turned into events. The
 * login tests never reach a real channel: open() collects the done callbacks in asked, and a test
 * answers them by hand, in the order and at the moment it wants. The length of asked thus tells
 * how many logins were really begun.
 */
import { expect, test, vi } from 'vitest';
import type { TokenDone } from '../adapter.ts';
import { GuildMembership, Milestone, passes, steps } from './milestones.ts';
import { SharedLogin } from './sharedLogin.ts';

function open() {
  const asked: TokenDone[] = [];
  const shared = new SharedLogin((done) => asked.push(done));
  const heard = vi.fn();
  const join = (who: string) => shared.join((code, token) => heard(who, code, token));
  // The live list of calls, so it can be taken out here and still fills up later.
  return { shared, asked, heard: heard.mock.calls, join };
}

test('one login serves all who wait; the token is for the first', () => {
  const { shared, asked, heard, join } = open();
  shared.start();
  join('a');
  join('b');
  expect([asked.length, heard]).toEqual([1, []]);
  asked[0](0, { id: 1 });
  expect(heard).toEqual([
    ['a', 0, { id: 1 }],
    ['b', 0, undefined],
  ]);
});

test('a refusal is told once, and who asks again has a new try', () => {
  const { shared, asked, heard, join } = open();
  // Joins again from within the refusal. That must begin a second login, asked[1], and not hear
  // the old 7 once more.
  shared.join((code) => {
    if (code) join('again');
  });
  join('b');
  asked[0](7);
  expect(heard).toEqual([['b', 7, undefined]]);
  asked[1](0, { id: 2 });
  expect(heard[1]).toEqual(['again', 0, { id: 2 }]);
});

test('a token waits for its caller, but not for another account', () => {
  const { shared, asked, heard, join } = open();
  shared.start();
  // Nobody waits yet, so the token is kept. After forget it must not reach the next caller, who
  // begins a login of his own.
  asked[0](0, { id: 1 });
  shared.forget();
  join('new');
  join('impatient');
  // Both who wait hear -1 at once. The late answer to asked[1] is then dropped, and the last
  // caller gets a third login.
  shared.forget();
  asked[1](0, { id: 1 });
  join('last');
  asked[2](0, { id: 2 });
  expect(heard).toEqual([
    ['new', -1, undefined],
    ['impatient', -1, undefined],
    ['last', 0, { id: 2 }],
  ]);
});

test('milestones: the first value is remembered, each crossing told once', () => {
  const level = new Milestone();
  // A fall gives no steps but becomes the new start: after 7 and then 5, the value 6 is told
  // again.
  expect([4, 7, 7, 5, 6].map((value) => steps(level.next(value)))).toEqual([[], [5, 6, 7], [], [], [6]]);
  const rise = { from: 19, to: 25 };
  // The start is left out and the end counts: 19 is not passed, 25 is.
  expect([19, 20, 25, 26].filter((mark) => passes(rise, mark))).toEqual([20, 25]);
});

test('who joins a guild is told when he is known to have had none', () => {
  const guild = new GuildMembership();
  expect([undefined, 12, undefined, 34, 56].filter((id) => guild.joins(id))).toEqual([12, 56]);
  const member = new GuildMembership();
  expect([12, 12].map((id) => member.joins(id))).toEqual([false, true]);
});
