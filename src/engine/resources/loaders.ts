/** How each type of resource is fetched and read. `loaders.image = …` replaces one of them. */
import { type ImageSource, Spritesheet, Texture } from 'pixi.js';
import { port } from '../port.ts';
import { type GlyphFont, readFont } from '../text/glyphs.ts';
import { refreshTexts } from '../text/style.ts';
import type { ResourceEntry, ResourceType } from './catalogue.ts';
import { beside, get } from './get.ts';
import { PictureSource } from './pictureSource.ts';

export interface Loader {
  load(url: string, entry: ResourceEntry): Promise<unknown>;
  /** frees what `load` has made */
  unload?(url: string, content: unknown): void;
}

/** Turns the bytes of a sound into what the sound player plays. */
export const decodeSound = port((bytes: ArrayBuffer): Promise<unknown> => Promise.resolve(bytes));

/** `caocao@1.5x.webp` has 1.5 pixels for one of the design. */
const resolutionOf = (url: string): number => Number(/@([\d.]+)x/.exec(url)?.[1] ?? 1);

async function loadTexture(url: string, grid?: string): Promise<Texture> {
  // on a busy device the browser may never hand over a blob of its own, though all of it has come
  const file = new Blob([await (await get(url)).arrayBuffer()]);
  const source = new PictureSource(await createImageBitmap(file), file, resolutionOf(url));
  return new Texture({ source, label: url, defaultBorders: grid ? bordersOf(grid, source) : undefined });
}

/** The middle piece "x,y,width,height" as distances from the edges. */
function bordersOf(grid: string, { width, height }: ImageSource): Texture['defaultBorders'] {
  const [x, y, w, h] = grid.split(',').map(Number);
  return { left: x, top: y, right: width - x - w, bottom: height - y - h };
}

async function loadSheet(url: string): Promise<Spritesheet> {
  const data = await (await get(url)).json();
  const sheet = new Spritesheet({ texture: await loadTexture(beside(url, data.meta.image)), data });
  await sheet.parse();
  return sheet;
}

const isBitmapFont = (url: string): boolean => /\.fnt(\?|$)/.test(url);

async function loadBitmapFont(url: string): Promise<GlyphFont> {
  return readFont(await (await get(url)).text(), (file) => loadTexture(beside(url, file)));
}

async function loadDeviceFont(url: string): Promise<FontFace> {
  const family = url.replace(/^.*\/|\.[^/]*$/g, '');
  const font = new FontFace(family, `url(${JSON.stringify(url)})`);
  document.fonts.add(await font.load());
  refreshTexts();
  return font;
}

export const loaders: Record<ResourceType, Loader> = {
  image: {
    load: (url, { scale9grid }) => loadTexture(url, scale9grid),
    unload(url, texture) {
      // another picture may have been given in its place
      if ((texture as Texture | undefined)?.label === url) (texture as Texture).destroy(true);
    },
  },
  sheet: { load: loadSheet, unload: (_url, sheet) => (sheet as Spritesheet).destroy(true) },
  json: { load: async (url) => (await get(url)).json() },
  text: { load: async (url) => (await get(url)).text() },
  binary: { load: async (url) => (await get(url)).arrayBuffer() },
  sound: { load: async (url) => decodeSound(await (await get(url)).arrayBuffer()) },
  font: {
    load: (url) => (isBitmapFont(url) ? loadBitmapFont(url) : loadDeviceFont(url)),
    unload(url, font) {
      if (isBitmapFont(url)) (font as GlyphFont).destroy();
      else document.fonts.delete(font as FontFace);
    },
  },
};
