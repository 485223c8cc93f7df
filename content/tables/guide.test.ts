/*
 * Holds the tutorial's tables against the things that they name by mere strings: functions, view
 * classes, parts of skins, stories, clips and translations. What exists is gathered once, when the
 * module loads, partly from the sources as text; the rows come from the finished tables. Most
 * tests collect the names that nobody knows and expect an empty list, so a failure shows the
 * culprits themselves. Two go further: one walks the steps of each group to its end, the other
 * tries out the names offered to newcomers.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { afterEach, expect, test } from 'vitest';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { nameFault } from '#player/profile/nameFault';
import { guideCallFunc } from '../../src/progress/guide/functions/actions.ts';
import { guideCheckFunc } from '../../src/progress/guide/functions/conditions.ts';
import { guidePosFixFunc } from '../../src/progress/guide/functions/positions.ts';
import { namedClasses, namespacedFiles } from '../../tools/namespaces.ts';
import { guideFinished } from './guide.ts';

/**
 * Full names with their namespace, such as `main.SceneMainTower`, because that is how the script
 * writes a view.
 */
const classes = new Set(
  namespacedFiles('src').flatMap(({ source }) => namedClasses(source).map(({ fullName }) => fullName)),
);
/**
 * The path is relative to the working directory, so the tests have to be started from the root of
 * the project.
 */
const skins = readdirSync('content/skins', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx'))
  .map((file) => readFileSync(`content/skins/${file}`, 'utf8'))
  .join();
const translations = Object.values(
  import.meta.glob<Record<string, unknown>>('../texts/en/*.ts', { eager: true, import: 'default' }),
);
/**
 * All files are merged into one record by the name of the cinematic; of two with the same name the
 * later one stays.
 */
const cinematics: Record<string, string> = Object.assign(
  {},
  ...Object.values(import.meta.glob('../cinematics/*.ts', { eager: true, import: 'default' })),
);

const groups = Object.entries(table.getAllGroup('guide') ?? {});
const steps = groups.flatMap(([, rows]) => Object.values(rows));
const hints = Object.values(table.getAllGroup('optional') ?? {}).flatMap((rows) => Object.values(rows));
const stories = Object.values(table.getAllGroup('guideStory') ?? {}).flatMap((rows) => Object.values(rows));

/** What stands in `found` and not in `known`. */
const strange = (found: unknown[], known: Iterable<string>) => {
  // `undefined` is let through below because most fields of a step are optional.
  const names = new Set<unknown>(known);
  return found.filter((name) => name !== undefined && !names.has(name));
};

test('the tutorial knows every function, view, story and clip that its script names', () => {
  const conditions = steps.flatMap(({ require = [], preCondition = [] }) => [...require, ...preCondition]);
  const actions = steps.flatMap(({ preAction, doneAction }) => [preAction?.[0], doneAction?.[0]]);
  expect(
    strange(
      conditions.map(([name]) => name),
      Object.keys(guideCheckFunc),
    ),
  ).toEqual([]);
  expect(strange(actions, Object.keys(guideCallFunc))).toEqual([]);
  expect(
    strange(
      steps.map(({ widgetParam }) => widgetParam?.[0]),
      Object.keys(guidePosFixFunc),
    ),
  ).toEqual([]);
  expect(
    strange(
      [...steps, ...hints].map(({ view }) => view),
      classes,
    ),
  ).toEqual([]);
  // A story counts as present when its row 1 is there.
  expect(steps.filter(({ story }) => story && !table.getFromGroup('guideStory', story, 1, null))).toEqual([]);
  // In a row of type 2, `name` is the cinematic and `content` the id of a clip in it: `firstFight`
  // must contain `<clip id="charge"`.
  const played = stories.filter(({ type }) => type === 2);
  // Without this the loop below would pass with nothing to look at.
  expect(played.length).toBeGreaterThan(0);
  for (const { name, content } of played) {
    expect(cinematics[`${name}`]).toContain(`<clip id="${content}"`);
  }
});

/** Names of parts; some are put together: `btn${way}`. */
const ids = [...skins.matchAll(/ id=(?:"(\w+)"|\{`([^`]+)`\})/g)].map(
  ([, name, made]) => new RegExp(`^${name ?? made.replace(/\$\{[^}]+\}/g, '\\w+')}$`),
);

test('every target is a part of some skin', () => {
  const paths = [...steps, ...hints, ...stories].flatMap(({ widget }) => widget ?? []);
  // In `~/main.WidgetMainBottom/tabbars/2` the class has to exist, `tabbars` has to be an id, and
  // 2 passes as a mere index, as does `{0}`. A path without `~` has ids and indexes only. An id
  // may come from any skin, not just from that of the step's view.
  const unknown = paths.filter((path) => {
    const [start, view, ...rest] = path.split('/');
    if (start === '~' && !classes.has(view)) return true;
    const parts = start === '~' ? rest : path.split('/');
    return parts.some((part) => !/^\d+$|^\{0\}$/.test(part) && !ids.some((id) => id.test(part)));
  });
  expect(unknown).toEqual([]);
});

test('each step leads on, and each group to its end', () => {
  for (const [group, rows] of groups) {
    const end = guideFinished()[`guide_${group}`];
    for (const { id, next, preGo, break: others = [] } of Object.values(rows)) {
      // A missing `preGo` is replaced by the end, which the filter below ignores. A missing `next`
      // is not, so each step must have one.
      const goals = [next, preGo ?? end, ...others];
      expect([group, id, goals.filter((goal) => goal !== end && !rows[`${goal}`])]).toEqual([group, id, []]);
      const passed = new Set([id]);
      // Follows `next` alone, from every step. Group 1 goes 3, 4, 5, 99; if 5 led back to 3, the
      // check inside would fail at once instead of letting the loop run for ever.
      for (let at = next; at !== end; at = rows[`${at}`].next) {
        expect([group, id, passed.has(Number(at))]).toEqual([group, id, false]);
        passed.add(Number(at));
      }
    }
  }
});

test('all that is said is said in English too', () => {
  // Cinematics are left out since their name and content are ids, not speech. Names of speakers do
  // need a translation.
  const said = [...steps, ...stories.filter(({ type }) => type !== 2)].flatMap(({ content, name, ...row }) => [
    ...[content, name, 'tips' in row ? row.tips : undefined],
  ]);
  expect(strange(said, translations.flatMap(Object.keys))).toEqual([]);
});

// Runs after a failed test too, so the language set below never reaches another test.
afterEach(() => {
  pub.language = 'default';
});

test('each name that a newcomer is offered is one that he may take', () => {
  pub.language = 'zh_cn';
  const [families, given] = (['nameFamily', 'nameMale'] as const).map((name) =>
    Object.values(table.getAll(name) ?? {}),
  );
  // Every family name is paired with every given name, so one bad entry shows up in many pairs.
  const names = families.flatMap((family) => given.map(({ NAME }) => `${family.NAME}·${NAME}`));
  expect(names.length).toBeGreaterThan(1000);
  expect(names.filter((name) => nameFault(name) !== undefined)).toEqual([]);
});
