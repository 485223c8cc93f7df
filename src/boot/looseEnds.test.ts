/** What tables and sources name, somebody has to answer to: each row is held against a player for whom everything runs. */
import { readdirSync, readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findPage } from '#activity/hubs/hubTabs';
import { CAMPAIGN_DICT } from '#activity/hubs/pages';
import { NoopActivity } from '#activity/model/activity';
import { classByName } from '#engine/registry';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { kuser, type Sources } from '#framework/kuser';
import { table } from '#framework/table';
import { route } from '#net/route';
import { EDITION_OFFERS } from '#player/model/editionOffers';
import { loadRoutes } from '#server/answer';
import type { GameServer } from '#server/start';
import type { EntryRow } from '#ui/entries/entryRow';
import './features.ts';
import { closeRealm, enterRealm, eventually, openRealm } from './fakeSession.ts';

/** Only a publisher's edition answers these. */
const OF_EDITIONS: readonly unknown[] = [...EDITION_OFFERS, 'openInvite'];

/** A scene of which only the tutorial knows the name. */
const UNKNOWN_CLASSES = ['level.SceneStage'];

/** What the model could ask, though no screen has it do so. */
const UNSENT = [
  ...['claimSupplementReward', 'corpChange', 'dissolveCorp', 'recruitExchange', 'supplyTroop'],
  ...['gladiatorQueryOld', 'gladiatorTakeTopAward', 'gladiatorWatchVideo'],
  ...['claimCountyFixedReward', 'refreshHideShop', 'killGeneralReset'],
  ...['bindInviteCode', 'claimInviteQuest'], // invitations lead nowhere without a publisher
];

let server: GameServer;
beforeAll(async () => {
  // The realm is opened with the id of every row in the activity table, so that no row fails just
  // because its activity is not running.
  const runs = Object.values(table.getAll('activity') ?? {}).map(({ id }) => id);
  server = await openRealm({ runs });
  kuser.init(await enterRealm('rich'));
  // The condition holds at its eleventh call, when the counter has passed 9.
  let frames = 0;
  await eventually(() => frames++ > 9); // some of it is told at the end of a frame
});
afterAll(() => closeRealm(server));

type Fields = Record<string, unknown>;

/**
 * Fields that may hold the key of a text: the listed names, and whatever ends in Text with
 * something before it, such as titleText.
 */
const FIELD = /^(tips|rule|desc|lb|lbMe|conTx|\w+Text|clientBroadcost|helpStrId)$/;
/**
 * Tells a key from a text written out in the table: a small letter, then only letters and digits.
 * Numbers, empty strings and sentences with spaces drop out.
 */
const KEY = /^[a-z][a-zA-Z\d]+$/;

/** Every record of a table, however deep it lies, with the way to it. */
function* recordsOf(rows: unknown, path: string): Generator<[path: string, row: Fields]> {
  // Plain values and null end the descent. A list is not yielded itself, but its elements are,
  // with their index in the path, as in entry.3.0.
  if (!rows || typeof rows !== 'object') return;
  if (!Array.isArray(rows)) yield [path, rows as Fields];
  for (const [key, inner] of Object.entries(rows)) yield* recordsOf(inner, `${path}.${key}`);
}

const ROWS = ['entry', 'playWay', 'forward', 'functionOpen', 'questRoutine', 'rechargeReward'];
const allRows = () => ROWS.flatMap((name) => [...recordsOf(table.getAll(name), name)]);

/** It opens a panel, or is a tab with a page. */
function leadsSomewhere(row: Fields): boolean {
  // The order decides. A page or a tab class is enough; failing that, a row with an activity is
  // judged by that activity alone, which must have replaced the onOpenPanel that does nothing.
  // Only rows without an activity are judged by their event.
  const { page, activity } = findPage(row as unknown as EntryRow);
  if (page || activity?.getTabCreateClass()) return true;
  if (activity) return activity.onOpenPanel !== NoopActivity.prototype.onOpenPanel;
  return isAnswered(row.event as string) || OF_EDITIONS.includes(row.event) || row.event === def.BUY_QIUCK;
}

test('what a row opens is there', () => {
  const lost = allRows().filter(([, row]) => typeof row.event === 'string' && row.event && !leadsSomewhere(row));
  expect(lost.map(([path, { event }]) => `${path}: ${event}`)).toEqual([]);
});

test('every flag, dot and hint that a row follows is told by somebody', () => {
  const { open, redot, hover } = kuser;
  // exOpen names its flags from the same sources as open.
  const told: Record<string, Sources> = { open, exOpen: open, redot, hover };
  const silent = allRows().flatMap(([path, row]) =>
    Object.entries(told).flatMap(([field, sources]) => {
      const key = row[field];
      return typeof key === 'string' && key && !sources[key] ? `${path}: ${field} ${key}` : [];
    }),
  );
  expect(silent).toEqual([]);
});

test('every text that a row names by its key is there', () => {
  const known = new Set(Object.values(table.getAll('str') ?? {}).map(({ ID }) => ID));
  const rows = ['activity', 'leaderboard', 'training', 'talent'].flatMap((name) => [
    ...recordsOf(table.getAll(name), name),
  ]);
  const named = rows.flatMap(([path, row]) =>
    Object.entries(row).flatMap(([field, key]) => (FIELD.test(field) && KEY.test(`${key}`) ? [[path, `${key}`]] : [])),
  );
  // Without this the test would also pass if the two patterns no longer matched anything.
  expect(named.length).toBeGreaterThan(0);
  expect(named.filter(([, key]) => !known.has(key))).toEqual([]);
});

/**
 * The lookahead drops paths with fake, samples or test anywhere in them, in capitals or not, so
 * names used only by tests are not held against the game.
 */
const readAll = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /^(?!.*(fake|samples|test)).*\.tsx?$/i.test(file))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'));

const withoutComments = (source: string) => source.replace(/\/\*[\s\S]*?\*\/|\/\/ .*/g, '');

test('every class that is looked up by its name exists', () => {
  const sources = ['src', 'content/tables', 'content/skins'].flatMap(readAll).join('\n');
  // Namespaces are declared in comments, so they are collected from the full sources, while the
  // names are searched in the sources without comments.
  const namespaces = new Set([...sources.matchAll(/@namespace (\w+)/g)].map(([, name]) => name));
  // Finds names like 'kui.View' between quotes or slashes. The second group, kui, must be a
  // declared namespace, or the match is taken for something else, such as a file name.
  const named = [...withoutComments(sources).matchAll(/['"`/](([a-z]\w*)\.[A-Z]\w+)['"`/]/g)];
  const missing = named
    .filter(([, name, space]) => namespaces.has(space) && !classByName(name))
    .map(([, name]) => name);
  expect(missing.filter((name) => !UNKNOWN_CLASSES.includes(name))).toEqual([]);
  expect(Object.keys(CAMPAIGN_DICT).filter((event) => !CAMPAIGN_DICT[event])).toEqual([]);
});

test('every panel that a source opens by its event is there', () => {
  const code = withoutComments(readAll('src').join('\n'));
  // The source holds the constant's name, so def turns it into the event that is dispatched.
  const opened = [...code.matchAll(/\bdispatchEvent\(def\.(OPEN_\w+)/g)].map(([, name]) => def[name as 'OPEN_RANK']);
  expect(opened.length).toBeGreaterThan(0);
  expect(opened.filter((event) => !isAnswered(event))).toEqual([]);
});

test('the server knows every route that a screen sends', async () => {
  const answered: ReadonlyMap<unknown, unknown> = await loadRoutes();
  const code = withoutComments(readAll('src').join('\n'));
  // The word boundary at the end keeps a route from counting as sent when only a longer name that
  // begins with it occurs.
  const sent = Object.keys(route).filter((name) => new RegExp(`\\broute\\.${name}\\b`).test(code));
  // The server's map is keyed by the route's value, not by its name in the table.
  const unknown = sent.filter((name) => !answered.has(route[name as keyof typeof route]));
  expect(unknown.filter((name) => !UNSENT.includes(name))).toEqual([]);
});
