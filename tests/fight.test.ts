import { afterEach, expect, test } from 'vitest';
import { Outcome } from '#battle/record/record';
import { route } from '#net/route';
import { type Game, LEVEL, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

/** The fight that is on the screen; it can still be asked when it has gone. */
const watch = () => game.page.evaluate<boolean>('!!(globalThis.seen ??= director.scene?.baseView?.battle)');
const ask = <T>(what: string) => game.page.evaluate<T>(`seen.${what}`);

test.each(['watched', 'skipped'])(
  'two armies whom a developer names fight it out: %s',
  async (way) => {
    const asked: string[] = [];
    game = await openGame({
      query: { user: 'midway', vs: '1,2,1' },
      server: { onHandled: (name) => asked.push(name) },
    });
    // another tap while the fight is on its way would log in anew, and ask for a second one
    await game.enter(async () => asked.includes(route.login));
    await expect.poll(watch).toBe(true);
    await game.speed(4);
    await expect.poll(() => ask('totalDamage.value')).toBeGreaterThan(0);
    if (way === 'skipped') await ask('skip()');
    await expect.poll(() => ask('brief.result')).toBeOneOf([0, 1]);
    const outcome = await ask<number>('brief.result');
    const fallen = await ask<number[]>('armies.map((army) => army.deadCount)');
    expect(fallen[outcome === Outcome.won ? 1 : 0]).toBe(5);
    if (outcome === Outcome.won) expect(fallen[0]).toBeLessThan(5); // defenders may fall with the last attacker
    await expect.poll(() => game.read(LEVEL)).toBeDefined();
    expect(game.errors).toEqual([]);
  },
  150_000,
);
