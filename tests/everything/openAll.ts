/**
 * Whatever the city holds is opened, with its tabs and what they lead to, and left as a player leaves it. Nothing is missing
 * there, nobody is caught, and what was taken is given back.
 */
import type { JSHandle } from 'playwright';
import { afterAll, expect, test } from 'vitest';
import { atNoon } from '../atNoon.ts';
import { type Game, openGame } from '../game.ts';
import { hasAllNames } from '../inPage.ts';
import { lookAround, type Surroundings } from '../lookAround.ts';

const CITY = 'main.SceneMainTower';
/** More taps than any way home takes. */
const WAY_HOME = 12;
/** What is left behind grows with each of them; what the city itself shows by now came once. */
const VISITS = 3;

class Visitor {
  private faults: string[] = [];

  constructor(
    private readonly game: Game,
    private readonly eye: JSHandle<Surroundings>,
  ) {
    game.page.on('console', (line) => line.type() === 'warning' && game.errors.push(line.text()));
    // pictures that nobody has drawn lie in a sheet of their own
    game.page.on('request', (request) => /stand-ins/.test(request.url()) && this.faults.push('a picture is missing'));
  }

  private rest(): Promise<string> {
    return this.eye.evaluate((eye) => eye.rest());
  }

  /** What was wrong on the way. */
  async visit(door: string): Promise<string[]> {
    const hub = await this.open(door);
    const doors = hub === CITY ? [] : await this.eye.evaluate((eye) => eye.doors());
    await this.lookAt(hub);
    for (const next of doors) {
      // what it opened may have closed the hub
      if ((await this.leave(hub, CITY)) === CITY) await this.open(door);
      await this.lookAt(await this.open(next));
    }
    await this.leave(CITY);
    return [...this.faults.splice(0), ...this.game.errors.splice(0)];
  }

  private async open(door: string): Promise<string> {
    await this.eye.evaluate((eye, door) => eye.open(door), door);
    return this.rest();
  }

  /** Each tab, and those on its page. */
  private async lookAt(view: string, known: string[] = []): Promise<void> {
    this.faults.push(...(await this.eye.evaluate((eye) => eye.missingTexts())));
    if (view === CITY) return;
    for (const [name, rows] of await this.eye.evaluate((eye) => eye.tabs())) {
      if (known.includes(name)) continue;
      known.push(name);
      for (let row = 0; row < rows; row++) {
        await this.eye.evaluate((eye, [name, row]) => eye.choose(name, row), [name, row] as const);
        if ((await this.leave(view, CITY)) !== view) return;
        await this.lookAt(view, known);
      }
    }
  }

  /** Until one of these views is on top: that is the answer. */
  private async leave(...goals: string[]): Promise<string> {
    const way: string[] = [];
    let top = await this.rest();
    for (; !goals.includes(top); top = await this.rest()) {
      const spot = await this.eye.evaluate((eye) => eye.wayOut());
      way.push(`${top} by ${spot?.name}`);
      expect(way.length, `there is no way out:\n${way.join('\n')}`).toBeLessThan(WAY_HOME);
      if (spot) await this.game.page.mouse.click(spot.x, spot.y);
    }
    return top;
  }
}

declare const kdbg: { watchLive(on: boolean): void; countLive(): Record<string, number>; describeLive(): string[] };

/**
 * Runs in the page: what is out by now beside what was out before, and where it was made. Birds and sounds come and go in the
 * city, so each kind only has to be back at its count once.
 */
async function findKept(before: Record<string, number>): Promise<string[]> {
  let kept = Object.keys(kdbg.countLive());
  for (const end = performance.now() + 20_000; kept.length && performance.now() < end; ) {
    const counts = kdbg.countLive();
    kept = kept.filter((kind) => (counts[kind] ?? 0) > (before[kind] ?? 0));
    await new Promise(requestAnimationFrame);
  }
  return kdbg.describeLive().filter((item) => kept.some((kind) => item.startsWith(kind)));
}

/** How the doors are shared out, so that files run side by side. */
export const BUILDINGS = /gpBuilding/;
export const BUTTONS = /gpBelowHead/;
export const BARS = /^(?!.*(gpBuilding|gpBelowHead))/;

interface Tour {
  /** all doors without it */
  part?: RegExp;
  /** opens each a second time, and counts what is left behind */
  counts?: boolean;
}

/** A test for each door. */
export async function openAll(user: string, language: string, { part = /./, counts }: Tour = {}): Promise<void> {
  const game = await openGame({ query: { user, language }, timeZone: 'Asia/Shanghai', server: { now: atNoon } });
  afterAll(() => game.close());
  await game.page.waitForFunction(hasAllNames);
  if (counts) await game.page.evaluate(() => kdbg.watchLive(true)); // from the beginning, or what the city renews would look new
  await game.enter();
  await game.speed(10);
  const eye = await game.page.evaluateHandle(lookAround);
  await eye.evaluate((eye) => eye.rest());
  const doors = await eye.evaluate((eye) => eye.doors());
  const visitor = new Visitor(game, eye);

  for (const door of doors.filter((door) => part.test(door))) {
    test(door, async () => {
      expect((await visitor.visit(door)).join('\n')).toBe('');
    });
    if (!counts) continue;
    // what is made once for all is there by now
    test(`${door} leaves nothing behind`, async () => {
      let kept: string[] = [];
      for (let visits = 0; visits === 0 || (kept.length && visits < VISITS); visits++) {
        const before = await game.page.evaluate(() => kdbg.countLive());
        expect((await visitor.visit(door)).join('\n')).toBe('');
        kept = await game.page.evaluate(findKept, before);
      }
      expect(kept.join('\n\n')).toBe('');
    });
  }
}
