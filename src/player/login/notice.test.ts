/*
 * Checks how the login notice is found, shared and retried, with fetch, the channel and the clock
 * replaced. The notice module keeps its answer, its queue and its count of failures between calls,
 * so the teardown resets them along with the login agent and the settings.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { config } from '#framework/config';
import { type Kex, setKex } from '#framework/kex';
import { getLoginAgent, resetLoginAgent } from '#net/loginAgent';
import { fetchNoticeData, resetNotice } from './notice.ts';

const document = [{ type: 'title', text: '公告' }];
const fetched = vi.fn();

beforeEach(() => {
  vi.stubGlobal('fetch', fetched);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  resetNotice();
  resetLoginAgent();
  setKex(undefined);
  config.useSdk = false;
  clock.reset();
  fetched.mockReset();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const notice = () => new Promise((answer) => fetchNoticeData(answer));

test('the file is read once for all who ask, and again after a failure', async () => {
  fetched.mockRejectedValueOnce(new Error('offline'));
  expect(await notice()).toBeUndefined();
  fetched.mockImplementation(async () => Response.json(document));
  // Both ask before the file has arrived: the first starts the fetch and the second only joins the
  // queue.
  expect(await Promise.all([notice(), notice()])).toEqual([document, document]);
  expect(await notice()).toEqual(document);
  // One call failed and one succeeded; the notice after that came from the stored copy.
  expect(fetched).toHaveBeenCalledTimes(2);
  expect(fetched.mock.lastCall?.[0]).toMatch(/^\.\/resource\/notice\/default\.notice\.json\?v=0\.\d+$/);
});

test('the channel is asked three times, then the file serves', async () => {
  config.useSdk = true;
  const fetchNotice = vi.fn(async () => Promise.reject(new Error('busy')));
  setKex({ is_available: () => true, fetchNotice } as unknown as Kex);
  vi.spyOn(getLoginAgent(), 'whenSdkInited').mockImplementation((call) => call(''));
  // The pause between tries is run as a microtask, so the test does not wait two seconds for each.
  vi.spyOn(clock, 'setTimeout').mockImplementation((call) => {
    queueMicrotask(() => call.call(null as never));
    return 0;
  });
  fetched.mockImplementation(async () => Response.json(document));
  expect(await notice()).toEqual(document);
  // Three failures reach the limit, and the fourth round goes to the file instead.
  expect(fetchNotice).toHaveBeenCalledTimes(3);
});
