/** Whatever changes, the dots say afterwards what a new login with the same document says. */
import { afterEach, expect, test } from 'vitest';
import { heroId } from '#content/tables/ids';
import { clock } from '#engine/clock';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import type { HeroRecord } from '#items/records';
import { logOut } from '#player/fakeLogin';
import { logInWithHeroes } from './fakeHeroes.ts';
import type { MyHero } from './own/myHero.ts';

/**
 * Checks that dots updated step by step equal dots built from nothing. Each case logs in with a
 * prepared document, applies one patch and takes a snapshot, then logs out, logs in with the
 * patched document and compares a second snapshot. This class decides which features count as open
 * in those logins. All state lives in the shared `kuser`, so every test has to end logged out. A
 * last test covers awakenings with an empty cost.
 */
class UnlockManager {
  constructor() {
    for (const key of ['heroAwaken', 'heroStar', 'gem', 'runic']) kuser.open[key] = new DataSource<unknown>(1);
    kuser.open.assist = new DataSource<unknown>(0); // who could assist would hide who could be replaced
  }
  /**
   * `??` keeps the 0 of `assist` as closed; `||` would turn it into open. A key without a source
   * counts as open.
   */
  getOpen = (key: string) => kuser.open[key]?.value ?? true;
}

const DOTS = [
  ...(['upLevel', 'upStar', 'upQuality', 'upSkill', 'upReplace', 'upArmorWear', 'upArmorMaster'] as const),
  ...(['upGemWear', 'upRunicWear', 'upAwaken', 'upFetter', 'upTotal'] as const),
];

afterEach(() => logOut());

/**
 * Snapshots are taken only after four frames, so that updates put off to a later frame, and those
 * they set off in turn, have run.
 */
function settle(): void {
  for (let frame = 0; frame < 4; frame++) clock.advance();
}

/**
 * `edit` changes the document before the login uses it, so nothing it does arrives as an update.
 */
function enter(edit: (document: PlayerDocument) => unknown): void {
  logInWithHeroes(edit, 'midway', { 'guide.UnlockManager': UnlockManager });
  settle();
}

/**
 * Power is included so that stale properties show up even where no dot changes. A tip that does
 * not exist becomes NaN, which `toEqual` treats as equal to NaN.
 */
function shown() {
  const { heroManage, redot } = kuser;
  const heroes = Object.values(heroManage.heroes) as MyHero[];
  const tips = ['failLv', 'failRank', 'failEquip', 'failGem', 'failRunic', 'hero', 'embattle', 'assist'] as const;
  return {
    heroes: Object.fromEntries(
      heroes.map((hero) => [
        hero.sid,
        { ...Object.fromEntries(DOTS.map((dot) => [dot, hero[dot].value])), power: hero.getProperty().power },
      ]),
    ),
    ...Object.fromEntries(tips.map((key) => [key, Number(redot[key]?.value)])),
  };
}

/** Souls that pay for stars, copies that awaken, and somebody who would be better than most. */
const BETTER = '9001';
const COPY = '54';
const PIECE = '9002';
/**
 * The order matters. Stars are cleared first, so the better hero copied from 36 also starts at 0.
 * He is added after the loop, which would otherwise delete him as a hero without a place.
 */
const crowded = (document: PlayerDocument) => {
  const { inventory, embattle } = document;
  for (const sid of ['36', '41', '45', '46']) inventory[sid].star = 0;
  const engaged = Object.values(embattle.main_1).flatMap((team) => Object.keys(team));
  for (const [sid, { cid }] of Object.entries(inventory)) {
    const isHero = table.get('item', cid, null)?.class === ITEM_CLASS.Hero;
    if (isHero && sid !== COPY && !engaged.includes(sid)) delete inventory[sid];
  }
  // Takes the first place of hero 36 and the sid of the piece in it.
  const [[place, worn]] = Object.entries((inventory['36'] as HeroRecord).armors);
  // The piece names its hero and the hero names the piece; both sides have to agree.
  inventory[PIECE] = { ...inventory[worn], heroSid: BETTER };
  inventory[BETTER] = { ...inventory['36'], cid: heroId(11), armors: { [place]: PIECE } };
  document.assist = { main_1: {} };
};

/**
 * Needs a logged-in inventory, which is why the patches in the table are functions called after
 * `enter`.
 */
const sidOf = (cid: number) => kuser.inventory.getAnyItem(cid)?.sid;
/**
 * `only('9002', { enhanceLevel: 70 })` gives `{ 'inventory.9002.enhanceLevel': 70 }`, so the other
 * fields of the record stay.
 */
const only = (sid: string, fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [`inventory.${sid}.${name}`, value]));

/** `told`: whose things have changed, which whoever asked for it says. */
test.each<[string, patch: () => object, told?: string]>([
  ['a better hero takes a place', () => ({ 'embattle.main_1.0': { 1: 0, 16: 1, 29: 2, 36: 3, [BETTER]: 4 } })],
  ['a better hero takes a place in the other team', () => ({ 'embattle.main_1.1': { 45: 0, [BETTER]: 1 } })],
  ['one place changes', () => ({ 'embattle.main_1.1.46': null, [`embattle.main_1.1.${BETTER}`]: 1 })],
  ['the partner of a bond leaves', () => ({ 'embattle.main_1.0': { 1: 0, 29: 2, 36: 3, 41: 4 } })],
  ['the partner of a bond assists', () => ({ 'assist.main_1': { [BETTER]: 0 } })],
  ['the other team fights', () => ({ 'embattleLastSelect.main': ['main_1', 1] })],
  ['souls are spent', () => only(sidOf(itemIds.ITEM_HERO_SOUL) ?? '', { cnt: 0 })],
  ['a copy goes', () => ({ [`inventory.${COPY}`]: null })],
  ['a copy assists', () => ({ 'assist.main_1': { [COPY]: 0 } })],
  ['a piece of a hero on the bench has grown', () => only(PIECE, { enhanceLevel: 70 }), BETTER],
])('after %s every dot tells the truth', (_what, patch, told) => {
  enter(crowded);
  const before = shown();
  kuser.remote.receive(patch());
  if (told) dispatchEvent(evtd.UPDATE_HERO, [told]);
  settle();
  const after = shown();
  // Without this a patch that moves nothing would pass, and the case would prove nothing.
  expect(after).not.toEqual(before);
  // Copied before logging out, so the second login gets the patched state as its own object.
  const document = structuredClone(kuser.remote.data);
  logOut();
  enter((other) => Object.assign(other, document));
  expect(after).toEqual(shown());
});

test('an awakening that takes nobody needs no copies', () => {
  const awakens = () => (Object.values(kuser.heroManage.heroes) as MyHero[]).filter(({ upAwaken }) => upAwaken.value);
  const origins = Object.keys(table.getAllGroup('heroAwaken') ?? {});
  const step = { cost: [], effect: {} };
  // Has to happen before the login, which works out the dots from the table. Every origin gets two
  // steps that cost nothing.
  replaceTable('heroAwaken', Object.fromEntries(origins.map((origin) => [origin, { 1: step, 2: step }])) as never);
  enter(({ inventory }) => {
    for (const record of Object.values(inventory)) if (record.awakenLv) record.awakenLv = 0;
  });
  expect(awakens()).not.toEqual([]);
});
