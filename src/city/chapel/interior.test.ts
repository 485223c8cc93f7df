/*
 * Logs a player in and checks what InteriorManger makes of the server's captives: their order, who
 * is left out, and when the chapel calls. The network is replaced by a mock that answers
 * queryPoachHero at once from captives and leaves other requests unanswered. As the manager asks
 * for its list while it is being made, captives must be set before enter() is called.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { clock } from '#engine/clock';
import { itemIds } from '#framework/def/items';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { table } from '#framework/table';
import { getServerTime, OneHour, OneMinute } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { network } from '#net/network';
import { route } from '#net/route';
import { logIn, logOut } from '#player/fakeLogin';
import { Title } from '#progress/title/title';
import { InteriorManger } from './interiorManger.ts';

const [PROUD, PLAIN] = ['caocao', 'huanggai'].map((name) => heroNamed(name));
let captives: Record<string, { cid: number }> = {};

beforeEach(() => {
  // A fixed time keeps the differences to getServerTime() exact.
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  vi.spyOn(network, 'request').mockImplementation((asked, _payload, answer) => {
    if (asked === route.queryPoachHero) (answer as (reply: object) => void)({ code: 0, poachHeroInfo: captives });
  });
});
afterEach(() => {
  logOut();
  clock.reset();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const enter = (remote: object) => {
  const managers = { ...modelManagers, 'title.Title': Title, 'interior.InteriorManger': InteriorManger };
  return logIn({ remote: { level: 60, titleData: {}, ...remote }, managers }).interiorManger;
};

test.each([
  ['after ten minutes', 10, 1, 70],
  ['an hour later', 70, 1, 70],
  ['when he has been asked twice', 10, 2, undefined],
])('the first captive of all comes first: %s', (_, minutes, times, left) => {
  // Quality goes before id: 7 leads with the better hero, then 9 comes before 5 as the later one
  // to leave.
  captives = { 5: { cid: PLAIN }, 9: { cid: PLAIN }, 7: { cid: PROUD } };
  const ctime = getServerTime() - minutes * OneMinute;
  const [first, ...others] = enter({ firstNPoach: { times, ctime, cid: PROUD } }).upSd.value;
  // He leaves at now + (time since ctime % 1 hour) + 1 hour. After 10 minutes that is 10 + 60 =
  // 70, and after 70 minutes the remainder is again 10, so 70 as well. Asked twice, he has used up
  // his calls and is not listed.
  expect((first.special && (first.id - getServerTime()) / OneMinute) || undefined).toBe(left);
  expect((left ? others : [first, ...others]).map(({ id }) => id)).toEqual([7, 9, 5]);
});

test('whom only a newer server knows is not among the captives', () => {
  captives = { 5: { cid: PLAIN }, 9: { cid: 999_999 } };
  // With times at 0 he could still be asked, so it is his unknown cid alone that keeps him out.
  const firstNPoach = { times: 0, ctime: getServerTime(), cid: 999_999 };
  expect(enter({ firstNPoach }).upSd.value.map(({ id }) => id)).toEqual([5]);
});

test('captives whose list was lost with the line are there when it is back', () => {
  captives = {};
  const { upSd } = enter({});
  captives = { 7: { cid: PROUD } };
  // The empty list came with the login; the new one is asked for because of this event.
  dispatchEvent(evtd.RECONN_SUCCESS);
  expect(upSd.value.map(({ id }) => id)).toEqual([7]);
});

const titleLv = 8;
test.each([
  ['he listens to this office', titleLv, -24 * OneHour, 1],
  ['he wants a higher one', titleLv - 1, -24 * OneHour, 0],
  ['prestige is still on its way', titleLv, OneHour, 0],
])('the chapel calls when all prestige is there and somebody listens: %s', (_, title, wait, calls) => {
  captives = { 7: { cid: PROUD } };
  // The cases rest on this table value: should it change, the test stops here and not at a
  // puzzling count.
  expect(table.get('poachHero', PROUD).titleLv).toBe(titleLv);
  const interior = enter({ title, timer: { [`itemRecovery_${itemIds.ITEM_PERSTIGE}`]: getServerTime() + wait } });
  // A timer begun 24 hours ago has brought back all 200, one that lies an hour ahead nothing.
  // Office 7 has the full 200 too, but is below the 8 he wants.
  expect([interior.upCapture.value, interior.upPrestige.dsCounter.value]).toEqual([calls, wait < 0 ? 200 : 0]);
});
