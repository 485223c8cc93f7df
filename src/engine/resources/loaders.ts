/** How each type of resource is fetched and read. `loaders.image = …` replaces one of them. */
import { Assets, type Spritesheet, Texture } from 'pixi.js';
import { port } from '../port.ts';
import { refreshTexts } from '../text/style.ts';
import type { ResourceEntry, ResourceType } from './catalogue.ts';

export interface Loader {
  load(url: string, entry: ResourceEntry): Promise<unknown>;
  unload?(url: string, content: unknown): void | Promise<void>;
}

/** Turns the bytes of a sound into what the sound player plays. */
export const decodeSound = port((bytes: ArrayBuffer): Promise<unknown> => Promise.resolve(bytes));

async function get(url: string): Promise<Response> {
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`${url} answered ${reply.status}`);
  return reply;
}

const unload = (url: string) => Assets.unload(url);

const isBitmapFont = (url: string): boolean => /\.fnt(\?|$)/.test(url);

export const loaders: Record<ResourceType, Loader> = {
  image: {
    async load(url, { scale9grid }) {
      const texture = await Assets.load<Texture>({ src: url, parser: 'texture' });
      const { source } = texture;
      return scale9grid ? new Texture({ source, defaultBorders: bordersOf(scale9grid, texture) }) : texture;
    },
    unload,
  },
  sheet: { load: (url) => Assets.load<Spritesheet>({ src: url, parser: 'json' }), unload },
  json: { load: async (url) => (await get(url)).json() },
  text: { load: async (url) => (await get(url)).text() },
  binary: { load: async (url) => (await get(url)).arrayBuffer() },
  sound: { load: async (url) => decodeSound(await (await get(url)).arrayBuffer()) },
  font: {
    async load(url) {
      if (isBitmapFont(url)) return Assets.load({ src: url, parser: 'bitmap-font' });
      const family = url.replace(/^.*\/|\.[^/]*$/g, '');
      const font = new FontFace(family, `url(${JSON.stringify(url)})`);
      document.fonts.add(await font.load());
      refreshTexts();
      return font;
    },
    unload: (url, font) => (isBitmapFont(url) ? unload(url) : void document.fonts.delete(font as FontFace)),
  },
};

/** The middle piece "x,y,width,height" as distances from the edges. */
function bordersOf(grid: string, { width, height }: Texture): Texture['defaultBorders'] {
  const [x, y, w, h] = grid.split(',').map(Number);
  return { left: x, top: y, right: width - x - w, bottom: height - y - h };
}
