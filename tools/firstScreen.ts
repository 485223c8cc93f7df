/** What the player's first screens load, weighed as it comes over the line. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Manifest } from '../src/boot/page.ts';
import type { Catalogue } from '../src/engine/resources/catalogue.ts';

/** In bytes. Lists of everything that the game has are left out, since they grow with it. */
export const LIMIT = 280_000;

const BACKGROUND = 'login_bg2_jpg';

export interface Weights {
  code: number;
  pictures: number;
  /** the catalogue, the skins and their texts */
  lists: number;
}

/** Weighs what lies in the folder of a built page. */
export function weighFirstScreen(folder: string): Weights {
  const read = (path: string) => readFileSync(join(folder, path));
  const json = (path: string) => JSON.parse(read(path).toString());
  const weigh = (...paths: string[]) =>
    paths.reduce((sum, path) => sum + (path.endsWith('.webp') ? read(path) : gzipSync(read(path))).length, 0);

  const { initial, game }: Manifest = json('manifest.json');
  const scripts = [
    ...read('index.html')
      .toString()
      .matchAll(/(?:src|href)="\.?\/?([^"]+\.js)"/g),
  ].map(([, path]) => path);
  const catalogue: Catalogue = json('resource/zh_cn.res.json');
  const files = [BACKGROUND, ...catalogue.groups.preload].flatMap((name) => {
    const { type, url } = catalogue.resources[name];
    const path = `resource/${url}`;
    return type === 'sheet' ? [path, path.replace(/[^/]*$/, json(path).meta.image)] : path;
  });
  const pictures = files.filter((path) => !path.includes('/text/'));
  const texts = files.filter((path) => !pictures.includes(path));
  return {
    code: weigh('index.html', 'manifest.json', ...new Set([...scripts, ...initial, ...game])),
    pictures: weigh(...pictures),
    lists: weigh('resource/zh_cn.res.json', 'resource/skin/default.thm.json', ...texts),
  };
}
