import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from './config.ts';
import { crashShell } from './debug/crash.ts';
import { getStr, objStr } from './log/logText.ts';
import { Secret } from './log/secret.ts';
import { appendToConsole, consoleCreated, error, info, log, logGroup, logLocally } from './log.ts';

const lines: string[] = [];
const crumbs: unknown[] = [];

beforeEach(() => {
  lines.length = 0;
  crumbs.length = 0;
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => lines.push(text));
  crashShell.fill(() => (_message, payload) => crumbs.push(payload));
});

afterEach(() => {
  consoleCreated.fill();
  appendToConsole.fill();
  crashShell.fill();
  config.debug = false;
  vi.restoreAllMocks();
});

const twice = { b: 'x' };
const circular: Record<string, unknown> = { a: 1 };
circular.self = circular;

// A comma follows each printed element, functions are left out, and undefined gives no text at
// all. The set of seen objects is not unwound, so `twice` shows as {circular} the second time
// although it holds no cycle. The record without a prototype has no toString and is printed as
// JSON.
test.each([
  ['values in a row', ['a', 1, null, [2, 3], undefined], 'a1null[2,3,]'],
  ['a record', [{ a: 1, b: 'x', f() {} }], '{a:1,b:x,}'],
  ['a record that comes again', [[twice, twice]], '[{b:x,},{circular},]'],
  ['a record that holds itself', [circular], '{a:1,self:{circular},}'],
  ['outside data', [Object.assign(Object.create(null), { a: [1] })], '{"a":[1]}'],
  ['a value with a text of its own', [new Error('no')], 'Error: no'],
  [
    'a value that cannot be read',
    [
      {
        toString: () => {
          throw new Error('no');
        },
      },
    ],
    '[object Object]',
  ],
])('text of %s', (_what, values, text) => {
  expect(getStr(...values)).toBe(text);
});

test('a long line is cut, its mark in the in-game console is not counted', () => {
  info('x'.repeat(2000));
  expect(lines).toEqual([`[INFO]${'x'.repeat(1024)}`]);
  expect(crumbs).toEqual([{ message: 'x'.repeat(1024), level: 'info' }]);
  // The walk may visit 1024 values: the array itself and 1023 zeros, each printed as "0,", so 2 *
  // 1023 + 2 = 2048 characters.
  expect(objStr(Array(1e6).fill(0)).length).toBeLessThan(4096);
});

test('the engine console is for debug builds', () => {
  const written = vi.spyOn(console, 'log').mockImplementation(() => {});
  log('quiet');
  config.debug = true;
  log('loud', { a: 1 });
  expect(written.mock.calls).toEqual([['loud', { a: 1 }]]);
});

test('a bridge that logs what it sends does not answer each line with another one', () => {
  // `logLocally` ends at the consoles; `log` here would capture a new breadcrumb from inside the
  // current one.
  crashShell.fill(() => (message, payload) => {
    logLocally('jsToNative', message);
    crumbs.push(payload);
  });
  log('once');
  expect(crumbs).toHaveLength(1);
});

test('no secret reaches a log line', () => {
  const written: unknown[] = [];
  for (const method of ['log', 'error', 'group'] as const) {
    vi.spyOn(console, method).mockImplementation((...args: unknown[]) => written.push(...args));
  }
  config.debug = true;
  // The quote, comma and brace would each end a carelessly matched value early, so the check below
  // looks for the tail "ER, 1" as well as the head.
  const marker = 'MARK"ER, 1}';
  const login = { zone: 3, token: marker, user: { password: marker, kf_session: { id: marker } } };
  logGroup('REQUEST(1)');
  log('login', login, [login]);
  log(Object.assign(Object.create(null), login));
  log(`jsToNative ${JSON.stringify(login)}`);
  // JSON within JSON: the inner quotes carry backslashes, and the mask has to find the closing
  // quote of the same depth.
  log(JSON.stringify({ text: JSON.stringify({ receipt: marker }), after: 1 }));
  error('?user=me&token=MARKER%201&plat=ios');
  log(new Secret(marker), { held: new Secret(marker) }, `${new Secret(marker)}`);
  const all = JSON.stringify([lines, crumbs, written]);
  expect(all).not.toMatch(/MARK|ER, 1/);
  // The number under `zone` is no secret, so its name must survive; this fails if whole records
  // are dropped.
  expect(all).toContain('zone');
  expect(lines).toContain('[ERROR]?user=me&token=***&plat=ios');
  // Masking works on a copy, so the caller's record keeps its token.
  expect(login.token).toBe(marker);
});
