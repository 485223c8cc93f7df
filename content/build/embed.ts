/** What is smaller than the way to it lies in the catalogue itself: a player on a phone waits for each request. */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Entries } from './output.ts';

/** In bytes. Most skeletons have less, and the city shows twenty. */
const SMALL = 1200;

export const dataAddress = (json: string): string =>
  `data:application/json,${json.replace(/[%#]/g, encodeURIComponent)}`;

/** Entries with their small JSON files embedded. */
export async function embedSmall(entries: Entries, folder: string): Promise<Entries> {
  const embedded = Object.entries(entries).map(async ([name, entry]) => {
    if (entry.type !== 'json') return [name, entry];
    const json = await readFile(join(folder, entry.url), 'utf8');
    return [name, json.length > SMALL ? entry : { ...entry, url: dataAddress(json) }];
  });
  return Object.fromEntries(await Promise.all(embedded));
}
