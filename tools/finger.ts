/**
 * `npm run finger`: taps whatever can be tapped, for as long as it is let, while the line is cut now and then. It tells of
 * errors, of places that nobody can leave, and of a client that holds another document than the server (docs/game-tests.md).
 *
 *     npm run finger rich 20 7     as `rich`, for 20 minutes, with the random numbers of 7
 */
import { appendFileSync, mkdirSync, writeFileSync } from 'node:fs';
import type { JSHandle } from 'playwright';
import { OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { type Chance, chanceOf } from '#server/fight/chance';
import type { Player } from '#server/world';
import { setup } from '../tests/build.ts';
import { type Game, openGame } from '../tests/game.ts';
import { isOpen, reconnectAtOnce, sentDocument } from '../tests/inPage.ts';
import { lookAround, type Spot, type Surroundings } from '../tests/lookAround.ts';

const LOG = 'build/finger';
/** So many taps lie between two cuts of the line, and between two ways home. */
const CUT = 23;
const HOME = 40;
const WAY_HOME = 40;
const CITY = 'main.SceneMainTower';
const LOGIN = 'login.SceneLogin';
/**
 * What follows when the line is cut: that of a request, and of what the login asks. A view that two close at once says so,
 * and so does the graphics card where pictures are left out.
 */
const EXPECTED = /\(104\)|^\[BLOCK\]|view not found in viewList|^\[\.WebGL/;

/** Paths at which two documents differ. */
function differences(ours: unknown, theirs: unknown, path = ''): string[] {
  if (Object.is(ours, theirs)) return [];
  if (typeof ours !== 'object' || typeof theirs !== 'object' || !ours || !theirs) {
    return [`${path}: ${JSON.stringify(ours)}, and on the server ${JSON.stringify(theirs)}`];
  }
  const keys = new Set([...Object.keys(ours), ...Object.keys(theirs)]);
  return [...keys].flatMap((key) => differences(ours[key as never], theirs[key as never], `${path}/${key}`));
}

class Finger {
  private readonly chance: Chance;
  /** how often each place was tapped, by its name without the numbers of rows */
  private readonly taps = new Map<string, number>();
  private readonly found = new Set<string>();
  private eye!: JSHandle<Surroundings>;
  private count = 0;
  private told = 0;

  constructor(
    private readonly game: Game,
    private readonly user: string,
    seed: number,
    /** what the server has heard last */
    private readonly heard: string[],
  ) {
    this.chance = chanceOf(seed);
  }

  private note(line: string): void {
    appendFileSync(`${LOG}/${this.user}.log`, `${line}\n`);
  }

  private find(what: string): void {
    this.note(`FOUND ${what}`);
    if (this.found.has(what)) return; // the rest is in the log
    this.found.add(what);
    console.log(`${this.user}, after ${this.count} taps: ${what}`);
  }

  private async begin(): Promise<void> {
    await this.game.page.waitForFunction(isOpen);
    await this.game.enter();
    await this.game.speed(10);
    await this.game.page.evaluate(reconnectAtOnce);
    this.eye = await this.game.page.evaluateHandle(lookAround);
  }

  async play(end: number): Promise<void> {
    let isPlaying = false;
    while (Date.now() < end) {
      try {
        if (!isPlaying) await this.begin();
        isPlaying = true;
        await this.tapSomething();
        if (this.count % CUT === 0) this.cut();
        if (this.count % HOME === 0) await this.goHome();
      } catch (fault) {
        // the page may have been left for another one, or for the login
        this.note(`begins again: ${fault}`);
        isPlaying = false;
        await this.game.page.reload().catch(() => {}); // it may be loading anew already
      }
      this.tellErrors();
    }
    console.log(`${this.user}: ${this.count} taps at ${this.taps.size} places`);
  }

  private tellErrors(): void {
    const { errors } = this.game;
    for (; this.told < errors.length; this.told++) if (!EXPECTED.test(errors[this.told])) this.find(errors[this.told]);
  }

  private async rest(): Promise<string> {
    const top = await this.eye.evaluate((eye) => eye.rest());
    if (top === LOGIN) throw new Error('logged out');
    return top;
  }

  /** What was tapped least, and any of these. */
  private choose(spots: Spot[]): Spot | undefined {
    const placed = spots.map((spot) => ({ spot, place: spot.name.replace(/\d+/g, '#') }));
    placed.sort((a, b) => (a.spot.name < b.spot.name ? -1 : 1));
    const least = Math.min(...placed.map(({ place }) => this.taps.get(place) ?? 0));
    const rare = placed.filter(({ place }) => (this.taps.get(place) ?? 0) === least);
    const chosen = this.chance() < 0.7 ? rare : placed;
    const { spot, place } = chosen[Math.floor(this.chance() * chosen.length)] ?? {};
    if (place) this.taps.set(place, (this.taps.get(place) ?? 0) + 1);
    return spot;
  }

  private async tapSomething(): Promise<void> {
    const top = await this.rest();
    const { width, height } = this.game.page.viewportSize() ?? { width: 0, height: 0 };
    const anywhere = { x: width * this.chance(), y: height * this.chance(), name: 'anywhere' };
    const spots = await this.eye.evaluate((eye) => eye.spots());
    const spot = (this.chance() < 0.9 && this.choose(spots)) || anywhere;
    this.count++;
    this.note(`${this.count} ${top}: ${spot.name}`);
    await this.click(spot);
    const isTyping = await this.game.page.evaluate('/INPUT|TEXTAREA/.test(document.activeElement?.tagName)');
    if (isTyping) await this.game.page.keyboard.type(`${Math.floor(this.chance() * 100)}`);
  }

  private click({ x, y }: Spot): Promise<void> {
    return this.game.page.mouse.click(x, y);
  }

  private cut(): void {
    const name = this.heard[Math.floor(this.chance() * this.heard.length)];
    const wish = [{ drop: true }, { loseRequest: name }, { loseReply: name }][Math.floor(this.chance() * 3)];
    this.note(`CUT ${JSON.stringify(wish)}`);
    this.game.server.misbehave(wish);
  }

  /** As a player leaves; in the city both documents are compared. */
  private async goHome(): Promise<void> {
    const way: string[] = [];
    let patience = 200;
    for (let top = await this.rest(); top !== CITY; top = await this.rest()) {
      const spot = await this.eye.evaluate((eye) => eye.wayOut());
      if (!spot && patience-- > 0) {
        await this.game.page.waitForTimeout(500); // a fight lasts
        continue;
      }
      way.push(`${top} by ${spot?.name}`);
      if (way.length > WAY_HOME) {
        this.find(`no way home:\n  ${way.slice(-6).join('\n  ')}`);
        throw new Error('no way home');
      }
      if (spot) await this.click(spot);
    }
    await this.compare();
  }

  private async compare(): Promise<void> {
    let found: string[] = [];
    for (let tries = 0; tries < 20; tries++) {
      await this.rest();
      const players = [...this.game.server.world.account(this.user).players.values()] as Player[];
      const { document } = players.find(({ connection }) => connection) ?? players[0];
      const sent = await this.game.page.evaluate(sentDocument);
      found = differences(sent, JSON.parse(JSON.stringify(document)));
      if (!found.length) return;
      await this.game.page.waitForTimeout(250);
    }
    this.find(`the documents differ:\n  ${found.slice(0, 8).join('\n  ')}`);
    this.game.server.misbehave({ drop: true }); // the next login mends it
  }
}

async function playAs(user: string, minutes: number, seed: number): Promise<void> {
  const heard: string[] = [];
  const onHandled = (name: string) => {
    if (name === route.reconnect) return;
    heard.push(name);
    if (heard.length > 20) heard.shift();
  };
  const game = await openGame({ query: { user }, server: { onHandled, seed } });
  await game.page.addInitScript('globalThis.__name = (named) => named');
  await game.page.evaluate('globalThis.__name = (named) => named');
  game.page.on('console', (line) => line.type() === 'warning' && game.errors.push(line.text()));
  game.page.context().on('page', (other) => other.close());
  writeFileSync(`${LOG}/${user}.log`, '');
  try {
    await new Finger(game, user, seed, heard).play(Date.now() + minutes * OneMinute);
  } finally {
    await game.close();
  }
}

const [user, minutes = '20', seed = '1'] = process.argv.slice(2);
mkdirSync(LOG, { recursive: true });
if (!process.env.BUILT) setup();
for (const each of user ? [user] : ['newcomer', 'midway', 'rich']) await playAs(each, Number(minutes), Number(seed));
process.exit(0);
