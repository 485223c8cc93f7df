/*
 * Runs the feedback client against a network that only records requests. A test calls the client,
 * then plays the server with answer(), which takes the oldest matching request off `asked` and
 * runs its callback. Whatever stays in `asked` is therefore unanswered, and the tests count on
 * that. The client is a singleton, so it is reset after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser, setUser } from '#framework/kuser';
import { network } from '#net/network';
import type { Answer, Reply } from '#net/reply';
import { route } from '#net/route';
import { SuggestMessage } from './suggestMessage.ts';

const before = kuser;
let asked: [route: string, payload: object, answer: Answer][];

/** The server's answer to the oldest question of a kind. */
function answer(name: string, reply: Partial<Reply> = {}): Reply {
  const at = asked.findIndex(([route]) => route === name);
  const whole = { code: 0, ...reply };
  asked.splice(at, 1)[0][2](whole);
  // The client overwrites `code` in this same object, so returning it lets a test see the change.
  return whole;
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  // The client's constructor writes into `redot`, so this user must be set before the first
  // getInstance().
  setUser({ redot: {} } as typeof kuser);
  asked = [];
  vi.spyOn(network, 'request').mockImplementation((route, payload = {}, callback) => {
    asked.push([route, payload, callback as Answer]);
  });
});

afterEach(() => {
  SuggestMessage.reset();
  dispatchEvent(evtd.LOGOUT);
  clock.reset();
  setUser(before);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const written = (day: number, more: object = {}) => ({ date: `2021-12-0${day}T10:00:00Z`, userId: 'me', ...more });
const ids = () => SuggestMessage.getInstance().messageList.value.map(({ _id }) => _id);

test('an old conversation with a new answer comes first, and calls for the player until he has read it', () => {
  const client = SuggestMessage.getInstance();
  const dot = kuser.redot.suggest;
  client.requestMessage(false);
  const [said, answered] = [written(2), written(5, { userId: 'service' })];
  // Begun on day 1 but answered on day 5, it sorts ahead of the one from day 3. The reply without
  // a `userId` counts as the asker's.
  const old = { _id: 'old', ...written(1), isRead: 0, list: [{ ...said, userId: undefined }, answered] };
  answer(route.messageList, { list: [{ _id: 'new', ...written(3), isRead: 1 }, old] });
  expect([ids(), dot?.value]).toEqual([['old', 'new'], true]);
  expect(client.messages.get('old')?.list).toMatchObject([
    { userId: 'me', asker: 'me', isLast: false },
    { userId: 'service', asker: 'me', isLast: true },
  ]);

  client.readSuggestMessage();
  // The failure code 1 is turned into 0 to keep it quiet, yet the dot stays on because the client
  // checks the code before that.
  expect(answer(route.messageRead, { code: 1 }).code).toBe(0);
  expect(dot?.value).toBe(true);
  client.readSuggestMessage();
  answer(route.messageRead);
  expect([dot?.value, client.messages.get('old')?.isRead]).toEqual([false, 1]);
});

test('what is written before the login belongs to nobody, and a double tap sends it once', () => {
  const client = SuggestMessage.getInstance();
  const heard = vi.fn();
  client.doSuggestSend('hello', 'login', heard);
  client.doSuggestSend('hello', 'login', heard);
  answer(route.messageCreate, { mid: '7' });
  // One answer empties `asked`, so the second tap sent nothing, and its callback was not called
  // either.
  expect([asked, heard.mock.calls]).toEqual([[], [[{ code: 0, mid: '7' }]]]);
  expect(client.messageList.value).toMatchObject([{ _id: '7', userId: '', isRead: 1, list: [] }]);

  client.doSuggestReply('anybody?', '7', '', '', heard);
  answer(route.messageReply, { code: 1 });
  client.doSuggestReply('anybody?', '7', '', '', heard);
  answer(route.messageReply);
  // One call came from the send and one from the second reply; the failed reply does not reach the
  // callback.
  expect(heard).toHaveBeenCalledTimes(2);
  expect(client.messages.get('7')?.list).toMatchObject([{ content: 'anybody?', isLast: true }]);
});

test('the list is fetched a while after the first use, unless it is there', () => {
  const wait = () => {
    vi.advanceTimersByTime(5001);
    clock.advance();
  };
  SuggestMessage.getInstance();
  wait();
  expect(asked).toHaveLength(1);
  SuggestMessage.reset();
  SuggestMessage.getInstance().doSuggestSend('hello', 'login', () => {});
  answer(route.messageCreate, { mid: '1' });
  wait();
  // This is still the unanswered request from before the reset: the created conversation fills the
  // list, so the timer asks for nothing.
  expect(asked).toHaveLength(1);
});
