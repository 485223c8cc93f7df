/*
 * Runs the publisher's web edition against a fake SDK and a fake channel whose mood decides
 * whether it agrees or refuses. Loading the script is mocked, so each test says whether it
 * arrives, and `start` brings the edition to the point where its SDK is ready. The tests then
 * follow the loading, the exchange of codes at login and the favours that depend on the login's
 * data.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { query } from '#framework/query';
import { loadOneScript } from '#ui/device/loadScripts';
import { FakeChannel } from '../fakeChannel.ts';
import { FakeTralla } from '../fakeTralla.ts';
import { FakeEdition } from './fakeEdition.ts';
import './trallaH5.ts';

vi.mock('#ui/device/loadScripts', () => ({ loadOneScript: vi.fn() }));

const channel = new FakeChannel('midway');
let edition: FakeEdition;

// The edition's constructor writes `document.title`, so a document must exist before it is made.
// The channel is shared by all tests and needs its mood put back.
beforeEach(() => {
  vi.stubGlobal('document', {});
  edition = new FakeEdition('trallaH5', 'web', { script: 'http://a.test/public.js', testScript: '//a.test/test.js' });
  channel.mood = 'willing';
});
afterEach(() => {
  edition.end();
  vi.unstubAllGlobals();
  vi.mocked(loadOneScript).mockReset();
});

/** The answer to an operation whose last argument hears it. */
const ask = (operation: string, ...args: unknown[]) =>
  new Promise<unknown[]>((resolve) => edition.adapter[operation](...args, (...answer: unknown[]) => resolve(answer)));

/**
 * The real script would leave its object on the global scope; here it is put there before `init`
 * looks for it.
 */
async function start(): Promise<void> {
  vi.stubGlobal('TrallaH5Sdk', new FakeTralla(channel));
  vi.mocked(loadOneScript).mockResolvedValue(true);
  expect(await ask('init', {}, null)).toEqual([0, { code: 0 }]);
}

test('a script that does not come is asked for again, over https', async () => {
  vi.mocked(loadOneScript).mockResolvedValue(false);
  expect(await ask('init', {}, null)).toEqual([-1]);
  // 106 is the public channel, so the second attempt asks for `script` instead of `testScript`.
  query.kec_id = '106';
  await start();
  expect(vi.mocked(loadOneScript).mock.calls.map(([address]) => address)).toEqual([
    'https://a.test/test.js',
    'https://a.test/public.js',
  ]);
});

test('the codes of the game and its channel change places; a refusal is heard', async () => {
  await start();
  expect(edition.adapter.get_game_code()).toBe('local');
  expect(await ask('login')).toEqual([0, expect.objectContaining({ gcp_code: 'yanhai', game_code: 'local' })]);
  channel.mood = 'refuses';
  const [refusal] = await ask('login');
  expect(refusal).not.toBe(0);
});

// The last column is the code of a refusal, which differs: -1 for following, 1 for the other two.
test.each([
  ['follow', 'support_follow', -1],
  ['send_to_desktop', 'support_send_to_desktop', 1],
  ['download_app', 'support_download_app', 1],
])('%s is offered after the login, and may be refused', async (operation, feature, refused) => {
  await start();
  const { adapter } = edition;
  expect([adapter[feature](), adapter.has_followed()]).toEqual([false, 0]);
  await ask('login');
  channel.mood = 'refuses';
  expect([adapter[feature](), await ask(operation)]).toEqual([true, [refused]]);
  channel.mood = 'willing';
  expect(await ask(operation)).toEqual([0]);
  // A favour stays supported once it is done; only `follow` changes `has_followed`.
  expect([adapter[feature](), adapter.has_followed()]).toEqual([true, Number(operation === 'follow')]);
});
