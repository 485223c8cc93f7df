/**
 * The whole game for a test: the built page in a real browser, and a server of its own (docs/game-tests.md).
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';
import { type Browser, chromium, type Page } from 'playwright';
import { expect, vi } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import type { Misbehaviour } from '#server/faults';
import { type GameServer, type ServerOptions, startServer } from '#server/start';
import type { Player } from '#server/world';
import { findChromium, leaveDrawingOut, leavePicturesOut } from '../tools/chromium.ts';
import { publisherScript, SDK_FILE, SDK_SCRIPT } from '../tools/publisher-plugin.ts';
import { atNoon, beginAtNoon } from './atNoon.ts';
import { PAGE } from './build.ts';
import {
  aim,
  fewFrames,
  hasAllNames,
  isFound,
  isMet,
  isOpen,
  middleOf,
  placeOf,
  read,
  sentDocument,
  setSpeed,
  topView,
} from './inPage.ts';

export interface GameOptions {
  /** Nobody has named a new player yet, and the tutorial leads him. Otherwise both are done. */
  isNewcomer?: boolean;
  /** Offers come up by themselves in the city and after a lost fight, as they do in the game. */
  isGreeted?: boolean;
  /** page parameters; with `sdk` and `plat` a publisher is played */
  query?: Record<string, string>;
  server?: ServerOptions;
  /** addresses that fail to load, until `page.unroute` */
  blocked?: string;
  /** addresses that have no answer until `game.arrive` */
  late?: RegExp;
  width?: number;
  height?: number;
  /** device pixels in a pixel of the page */
  ratio?: number;
  /** of the device; the machine's own without it */
  timeZone?: string;
}

const PATIENCE = 60_000;

/** The player of the account `midway`. */
const MIDWAY = '100001';

/** It is there as soon as the player is in the game, whatever stands over it. */
export const LEVEL = '~/main.SceneMainTower/lbLevel/text';

/** How the page logs a request that was on its way as the line broke. */
const LINE_LOST = '错误(104):';

/** No offer comes between a test and its next tap: said before the login, or one may be on its way already. */
const GREET_NOBODY = 'kuser.hasShowAct = true';
const OFFER_NOTHING = `{
  kuser.firstRecharge.isShowAct = true;
  kuser.localData.set('firstRechargePop', 1);
  kuser.eventTimeLimit.createGift = () => undefined; // those that come with a great hero
}`;

/** A newcomer is in the game when he has a name. */
const HAS_NAME = "kuser.remote?.fetch('counter.changeName', 0) > 0";

/** Tries again until it is true; a text says what is the matter. */
async function until(wish: string, isTrue: () => Promise<true | string>): Promise<void> {
  const end = Date.now() + PATIENCE;
  for (let answer = await isTrue(); answer !== true; answer = await isTrue()) {
    if (Date.now() > end) throw new Error(`${wish}: ${answer}`);
    await sleep(50);
  }
}

export class Game {
  /** what has gone wrong in the page */
  readonly errors: string[] = [];
  /** the views that have been on top since the last tap */
  private seen: string[] = [];
  private isCut = false;
  /** lets come what the test has kept waiting */
  arrive = (): void => {};

  constructor(
    readonly server: GameServer,
    readonly page: Page,
    private readonly browser: Browser,
    private readonly isGreeted = false,
  ) {
    page.on('pageerror', (error) => this.errors.push(`${error.stack}`));
    page.on('console', (message) => {
      const text = message.text();
      if (message.type() === 'error' && !(this.isCut && text.startsWith(LINE_LOST))) this.errors.push(text);
      const [, view] = /^topViewName-+> (.+)/.exec(text) ?? [];
      if (view) this.seen.push(view);
    });
  }

  /** Clicks at the middle of the widget, as soon as it stands still and a click reaches it. */
  tap(path: string): Promise<void> {
    return until(`tap ${path}`, () => this.tryTap(path));
  }

  /** Clicks if it can be clicked now; a text says why not. */
  async tryTap(path: string): Promise<true | string> {
    const before = await this.page.evaluate(middleOf, path);
    await this.page.evaluate(fewFrames);
    const place = await this.page.evaluate(middleOf, path);
    if (typeof place === 'string') return place;
    if (!isDeepStrictEqual(place, before)) return 'it moves';
    await this.page.evaluate(aim, path);
    this.seen = [];
    await this.page.mouse.click(place.x, place.y);
    return (await this.page.evaluate(isMet).catch(() => true)) || 'the tap went elsewhere';
  }

  /** Takes what stands at the middle of one part of the top view to the middle of another, as soon as both stand still. */
  async drag(from: string, to: string): Promise<void> {
    const ends = [from, to];
    const findPlaces = () => Promise.all(ends.map((path) => this.page.evaluate(placeOf, path)));
    await until(`drag ${from}`, async () => {
      if ((await this.read('scaleX')) !== 1) return 'the view is opening';
      for (const path of ends) if (!(await this.page.evaluate(isFound, path))) return `${path} is not there`;
      const before = await findPlaces();
      await this.page.evaluate(fewFrames);
      return isDeepStrictEqual(await findPlaces(), before) || 'it moves';
    });
    const [start, end] = await findPlaces();
    const { mouse } = this.page;
    await mouse.move(start.x, start.y);
    await mouse.down();
    await mouse.move(end.x, end.y, { steps: 5 });
    await mouse.up();
  }

  /** Types into a field in place of what it holds. */
  async type(path: string, text: string): Promise<void> {
    await this.tap(path);
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.type(text);
  }

  /** Skips the fight on the screen, up to the view with its result. A tap before both sides stand there does nothing. */
  async skipFight(result: string): Promise<void> {
    await until(`see ${result}`, async () => {
      const top = await this.page.evaluate(topView);
      if (top === result) return true;
      return `${top} is on top, and the fight: ${await this.tryTap('widgetSkip/bnSkip')}`;
    });
  }

  /** What a path leads to, when that is a plain value: `lbName/text`. */
  read(path: string): Promise<unknown> {
    return this.page.evaluate(read, path);
  }

  /** The page holds the player's document as the server does, as soon as nothing of it is on its way. */
  async agree(userId = MIDWAY): Promise<void> {
    const isSame = async () => {
      const held = await this.page.evaluate(sentDocument);
      expect(held).toEqual(JSON.parse(JSON.stringify(this.server.world.players.get(userId)?.document)));
    };
    await vi.waitFor(isSame, PATIENCE);
  }

  /** Waits until a view is on top, by its registered name. */
  async see(view: string): Promise<void> {
    await until(`see ${view}`, async () => {
      const top = await this.page.evaluate(topView);
      return top === view || `${top} is on top`;
    });
  }

  /** Waits until a view that goes by itself has come; on a busy machine it may be gone again already. */
  async glimpse(view: string): Promise<void> {
    await until(`glimpse ${view}`, async () => this.seen.includes(view) || `there were ${this.seen}`);
  }

  /** Breaks the line. What was on its way may say so: that is no error. */
  cutLine(way: Pick<Misbehaviour, 'drop' | 'offline'> = { drop: true }): void {
    this.isCut = true;
    this.server.misbehave(way);
  }

  /** The same for one player, where others stay in the game. */
  cutLineOf({ connection }: Player): void {
    this.isCut = true;
    connection?.drop();
  }

  /** Waits until the login screen is back; the notice may greet there already. */
  async seeLogin(): Promise<void> {
    await until('see the login screen', async () => {
      const isBack = await this.page.evaluate('director.scene.baseView instanceof login.SceneLogin');
      return !!isBack || `${await this.page.evaluate(topView)} is on top`;
    });
  }

  /** Closes whatever is open, also what still opens by itself, until the player stands in the city. */
  async goHome(): Promise<void> {
    await until('the city', async () => {
      await this.page.evaluate("director.scene.closeAllPanel(), kstd.dispatchEvent('MainTower')");
      await this.page.evaluate(fewFrames);
      const top = await this.page.evaluate(topView);
      return top === 'main.SceneMainTower' || `${top} is on top`;
    });
  }

  private readonly isInCity = async () =>
    (await this.read(LEVEL)) !== undefined && !!(await this.page.evaluate(HAS_NAME));

  /** From the login screen into the city, newcomers with the name that they are offered, or until something else is there, in the realm that is chosen already. */
  async enter(isThere = this.isInCity): Promise<void> {
    await until('the game', async () => {
      if (await isThere()) return true;
      const top = await this.page.evaluate(topView);
      if (top === 'login.PanelLoginNotice') await this.tryTap('btnOK');
      if (top === 'guide.PanelGuidedecree') await this.tryTap('bnOk');
      if (top === 'login.SceneLogin') {
        await this.page.waitForFunction(hasAllNames);
        if (!this.isGreeted) await this.page.evaluate(GREET_NOBODY);
        await this.tryTap((await this.read('flagSelect')) ? 'bnLogin' : 'gpCheck');
      }
      return `${top} is on top`;
    });
    if (isThere === this.isInCity && !this.isGreeted) await this.page.evaluate(OFFER_NOTHING);
  }

  /** How much faster than real time the client's clock runs. */
  async speed(factor: number): Promise<void> {
    await this.page.waitForFunction(hasAllNames);
    await this.page.evaluate(setSpeed, factor);
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.server.close();
  }
}

function nameHim(document: PlayerDocument): void {
  document.nickName = '无名';
  document.counter.changeName = 1;
}

export async function openGame(options: GameOptions = {}): Promise<Game> {
  const { isNewcomer, width = 400, height = 711, ratio = 1, timeZone: timezoneId } = options;
  const query = isNewcomer ? options.query : { skip: '1', ...options.query };
  beginAtNoon();
  const server = await startServer({
    page: PAGE,
    now: atNoon,
    welcome: isNewcomer ? undefined : nameHim,
    ...options.server,
  });
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: ratio, timezoneId });
  page.setDefaultTimeout(PATIENCE);
  const game = new Game(server, page, browser, options.isGreeted);
  if (options.late) {
    const arrival = new Promise<void>((arrive) => {
      game.arrive = arrive;
    });
    await page.route(options.late, (route) => arrival.then(() => route.continue()));
  }
  await page.route(`**/${SDK_FILE}`, (route) => route.fulfill({ contentType: 'text/javascript', body: SDK_SCRIPT }));
  if (options.blocked) await page.route(options.blocked, (route) => route.abort());
  await page.addInitScript(leaveDrawingOut);
  await page.addInitScript(leavePicturesOut);
  if (query?.sdk) await page.addInitScript(await publisherScript());
  const gate = { host: server.host, port: String(server.port) };
  await page.goto(`http://${server.host}:${server.port}/?${new URLSearchParams({ ...gate, ...query })}`);
  await until('the first screen', async () => (await page.evaluate(isOpen)) || `it is not there ${game.errors}`);
  return game;
}
