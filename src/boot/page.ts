/**
 * The page's own script: finds out what the client consists of, loads it, and starts the engine in the player element.
 * It runs before everything else, so it imports next to nothing.
 */
import settings from 'virtual:settings';
import { config } from '#framework/config';
import { chooseLayout } from '#framework/plat/device';
import { pub } from '#framework/pub';
import { readDevice } from '#framework/storage';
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
  /** what they want as soon as they run, whatever the player's language is */
  data?: string[];
}

async function loadClient(): Promise<void> {
  const reply = await fetch(`${__cdn_root}manifest.json?v=${Math.random()}`);
  if (!reply.ok) throw new Error(`manifest.json: ${reply.status}`);
  const { initial, game, data = [] }: Manifest = await reply.json();
  for (const path of data) askFor(__cdn_root + path);
  loadScript(
    [...initial, ...game].map((path) => __cdn_root + path),
    start,
  );
}

/** The line idles while a slow phone reads the scripts: what they will fetch comes meanwhile. */
function askFor(href: string): void {
  const link = { rel: 'preload', as: 'fetch', crossOrigin: 'anonymous', href };
  document.head.append(Object.assign(document.createElement('link'), link));
}

/** Should the player's language turn out to be another one (language.ts), only these bytes are lost. */
function askForCatalogue(): void {
  const { cdnRoot, resourceUrl } = { ...config, ...settings };
  const asked = /[?&]language=(\w+)/.exec(location.search)?.[1];
  askFor(cdnRoot + resourceUrl.replace('default', readDevice(pub.LS_LANGUAGE) || asked || pub.Language.zh_cn));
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
