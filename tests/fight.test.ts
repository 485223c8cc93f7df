import { afterEach, expect, test } from 'vitest';
import { type Game, LEVEL, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

/** What a fight on the screen says of itself. */
const look = <T>(what: string) => game.page.evaluate<T>(`director.scene?.baseView?.battle?.${what}`);

const PATIENCE = { timeout: 60_000 };

test.each(['watched', 'skipped'])(
  'two armies whom a developer names fight it out: %s',
  async (way) => {
    game = await openGame({ query: { user: 'midway', vs: '1,2,1' } });
    await game.speed(4);
    await game.enter(async () => (await look<number>('totalDamage.value')) > 0);
    expect(await look('isSkip')).toBe(false);
    if (way === 'skipped') await look('skip()');
    await expect.poll(() => look('brief.result'), PATIENCE).toBeOneOf([0, 1]);
    const left = await look<number[]>('armies.map((army) => army.liveCount)');
    expect(Math.min(...left)).toBe(0);
    expect(Math.max(...left)).toBeGreaterThan(0);
    await expect.poll(() => game.read(LEVEL), PATIENCE).toBeDefined();
    expect(game.errors).toEqual([]);
  },
  150_000,
);
