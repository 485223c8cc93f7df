/**
 * The page's own script: finds out what the client consists of, loads it, and starts the engine in the player element.
 * It runs before everything else, so it imports next to nothing.
 */
import settings from 'virtual:settings';
import { useBuild } from '#framework/build';
import { config } from '#framework/config';
import { chooseLayout } from '#framework/plat/device';
import { initQuery } from './parameters.ts';
import { spokenLanguage } from './spokenLanguage.ts';
import type { startEngine } from './startEngine.ts';

declare global {
  /** where the client's code lies; ends with a slash */
  var __cdn_root: string;
  /** the wide layout of desktop browsers is asked for */
  var __isFull: boolean;
  /** loads scripts one after another, then calls `done` */
  function loadScript(list: string[], done: () => void): void;
  /** the page; the game script defines it */
  var runEngine: typeof startEngine;
}

/** Scripts below the content root, in the order of loading. */
export interface Manifest {
  /** the engine and the libraries */
  initial: string[];
  game: string[];
  /** scripts and data that they want as soon as they run, whatever the player's language is */
  soon?: string[];
}

async function loadClient(): Promise<void> {
  const reply = await fetch(`${__cdn_root}manifest.json?v=${Math.random()}`);
  if (!reply.ok) throw new Error(`manifest.json: ${reply.status}`);
  const { initial, game, soon = [] }: Manifest = await reply.json();
  const scripts = [...initial, ...game].map((path) => __cdn_root + path);
  loadScript(scripts, start);
  // together they would hold up the engine, which a slow phone reads while the line has time for what comes next
  await Promise.all(scripts.map(askFor));
  for (const path of soon) void askFor(__cdn_root + path);
}

/** Has the browser fetch a file for whoever wants it in a moment, and waits until it is there. */
function askFor(href: string): Promise<unknown> {
  const link = document.createElement('link');
  const kind = /\.[jt]s$/.test(href) ? { rel: 'modulepreload' } : { rel: 'preload', as: 'fetch' };
  Object.assign(link, { href, crossOrigin: 'anonymous', ...kind });
  return new Promise((done) => {
    link.onload = link.onerror = done;
    document.head.append(link);
  });
}

function askForCatalogue(): void {
  useBuild(settings);
  initQuery();
  void askFor(config.cdnRoot + config.resourceUrl.replace('default', spokenLanguage()));
}

function start(): void {
  const player = document.querySelector<HTMLElement>('[data-entry-class]');
  if (!player) throw new Error('The page has no player element');
  const { scaleMode, orientation, contentWidth, contentHeight } = chooseLayout(__isFull);
  player.dataset.scaleMode = scaleMode;
  player.dataset.orientation = orientation;
  player.dataset.contentWidth = String(contentWidth);
  player.dataset.contentHeight = String(contentHeight);
  void runEngine(player);
}

askForCatalogue();
loadClient().catch((failure) => {
  console.error(failure);
  document.getElementById('retry')?.removeAttribute('hidden');
});
