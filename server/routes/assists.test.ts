/*
 * Puts heroes among the assists and switches their bonds on and off, through requests of a guest.
 * Each test gets a visit of its own, so it may change teams, stars and equipment without harm to
 * the next. These changes are made in the document itself, and the server judges the following
 * request by them. Refusals are checked by their code and, where it matters, by what stayed the
 * same in the document.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { equipId } from '#content/tables/ids';
import type { PlayerDocument } from '#framework/protocol';
import type { HeroRecord } from '#items/records';
import { route } from '#net/route';
import { type Guest, type Visit, visitAs } from '#server/testing';

let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

/** Guan Yu and Zhang Fei fight beside each other, Liu Bei assists in the first place. */
beforeEach(async () => {
  visit = await visitAs('midway');
  ({ guest, document } = visit);
});

afterEach(() => visit.end());

/**
 * A hero can be in the bag more than once, and each copy has its own sid. `sidOf` takes the first.
 */
const allOf = (cid: number) => Object.keys(document.inventory).filter((sid) => document.inventory[sid].cid === cid);
const sidOf = (figure: string, form = 0) => allOf(heroNamed(figure, form))[0];
const assist = (sid: string, pos: number) => guest.ask(route.assistHero, { sid, pos, embattleType: 'main_1' });
const leave = (sid: string) => guest.ask(route.noAssistHero, { sid, embattleType: 'main_1' });
const bind = (figure: string, fid: number, st: 0 | 1 = 1) =>
  guest.ask(route.enableFetter, { cid: heroNamed(figure), fid, st });

test('who assists takes the place of another, and leaves again', async () => {
  const [liubei, xuchu, pangtong] = [sidOf('liubei'), sidOf('xuchu', 1), sidOf('pangtong')];
  await assist(xuchu, 3);
  // Place 0 was Liu Bei's. He is sent away without a request of his own, which is why his leaving
  // is refused below.
  await assist(pangtong, 0);
  expect(document.assist.main_1).toEqual({ [xuchu]: 3, [pangtong]: 0 });
  expect(await leave(liubei)).toMatchObject({ code: 1 });
  expect(await leave(pangtong)).toMatchObject({ code: 0 });
  expect(document.assist.main_1).toEqual({ [xuchu]: 3 });
  // Allowed only because the one he replaces is himself; in any other place he would count as
  // engaged.
  await assist(sidOf('xuchu', 2), 3); // himself, in another form
  expect(document.assist.main_1).toEqual({ [sidOf('xuchu', 2)]: 3 });
});

test('whoever is engaged cannot assist, nor can anybody in a place that is closed', async () => {
  // A copy, because the document changes in place and would otherwise be compared with itself.
  const before = structuredClone(document.assist);
  const free = sidOf('pangtong');
  const otherGuanyu = allOf(heroNamed('guanyu'))[1];
  const refused: [who: string, sid: string, pos: number, code: number][] = [
    ['fights in the second team', sidOf('lvbu'), 1, 1154],
    ['fights in another form', otherGuanyu, 1, 1154],
    ['assists elsewhere', sidOf('liubei'), 1, 1154],
    ['needs a higher level', free, 8, 1],
    ['no such place', free, 16, 1],
    ['a piece of equipment', allOf(equipId(5, 1, 1))[0], 1, 1],
  ];
  for (const [why, sid, pos, code] of refused) expect(await assist(sid, pos), why).toMatchObject({ code });
  expect(document.assist).toEqual(before);
});

test('a bond needs the partner in the same team or among the assists', async () => {
  const [peach, tigers] = [1, 2];
  const zhangfei = heroNamed('zhangfei');
  expect(await bind('zhangfei', peach)).toMatchObject({ code: 0 }); // with Liu Bei, who assists
  expect(await bind('zhangfei', tigers)).toMatchObject({ code: 1 }); // with Zhao Yun, whom he does not have
  expect(await bind('lvbu', 1)).toMatchObject({ code: 1 });
  await leave(sidOf('liubei'));
  // Switching off does not need the partner, switching on does.
  expect(await bind('zhangfei', peach, 0)).toMatchObject({ code: 0 });
  expect(await bind('zhangfei', peach)).toMatchObject({ code: 1 });
  // Switched off, a bond stays as `false`. The refused one with Zhao Yun has left no entry.
  expect(document.fettEn[zhangfei]).toEqual({ [peach]: false });
});

test('a bond with a weapon needs the weapon and the stars', async () => {
  const hero = document.inventory[sidOf('lvbu')] as HeroRecord;
  const weapon = 3;
  const [spear] = allOf(equipId(5, 1, 1));
  // Turns a piece he owns into the weapon that the bond asks for. It is not worn yet, so ten stars
  // alone are not enough.
  document.inventory[spear].cid = equipId(7, 1, 1);
  hero.star = 10;
  expect(await bind('lvbu', weapon)).toMatchObject({ code: 1 });
  hero.armors[1] = spear;
  // Now the weapon is there and one star is missing: each condition is tried without the other.
  hero.star = 9;
  expect(await bind('lvbu', weapon)).toMatchObject({ code: 1 });
  hero.star = 10;
  expect(await bind('lvbu', weapon)).toMatchObject({ code: 0 });
});
