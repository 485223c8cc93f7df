/**
 * Banned words in what players write for others. Names are refused for them, chat lines are masked.
 *
 * The list arrives soon after the start; until then, and when it cannot be had, every text passes.
 *
 * @namespace util
 */
import LZString from 'lz-string';
import { get } from '#engine/resources/get';
import { config } from '#framework/config';
import { once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { warn } from '#framework/log';
import { tURL } from '#framework/plat/addresses';

declare module '#framework/config' {
  interface Config {
    /** address of the list of banned words, for builds without a content root */
    badWordsUrl?: string;
  }
}

const FILE = 'badwords.lz';

/** Players put these between the letters of a word. Digits are none of them. */
const SEPARATORS = new Set(' _-&*?？!@#$%=+(){}<>,，。./\\~`');

const MOST_STARS = 6;

/** The words by their first character. */
let words = new Map<string, string[]>();

/** Takes one word from each line in place of the words before. */
export function setBadWords(list: string): void {
  words = new Map();
  for (const line of list.split('\n')) {
    const word = line.trim();
    if (!word) continue;
    const known = words.get(word[0]);
    if (known) known.push(word);
    else words.set(word[0], [word]);
  }
}

export async function loadBadWords(): Promise<void> {
  const url = config.cdnRoot ? config.cdnRoot + FILE : config.badWordsUrl;
  if (!url) return;
  try {
    const reply = await get(tURL(url));
    setBadWords(LZString.decompressFromUTF16(await reply.text()) ?? '');
  } catch (failure) {
    warn('No list of banned words: ', failure);
  }
}

once(evtd.INIT, loadBadWords);

export function containBadWord(text: string): boolean {
  return !!findBadWords(text);
}

/** Stars for everything from the first banned word to the last, at most six. */
export function correctBadWord(text: string): string {
  const found = findBadWords(text);
  if (!found) return text;
  const [start, end] = found;
  return text.slice(0, start) + '*'.repeat(Math.min(end - start, MOST_STARS)) + text.slice(end);
}

/** Where the first banned word begins and the last one ends. Each word counts where it occurs first. */
function findBadWords(text: string): [start: number, end: number] | undefined {
  const places = placesOf(text);
  const bare = places.map((at) => text[at]).join('');
  let start = text.length;
  let end = 0;
  for (const first of new Set(bare.split(''))) {
    for (const word of words.get(first) ?? []) {
      const at = bare.indexOf(word);
      if (at < 0) continue;
      start = Math.min(start, places[at]);
      end = Math.max(end, places[at + word.length - 1] + 1);
    }
  }
  return end ? [start, end] : undefined;
}

/** The places of all characters that separate nothing. */
function placesOf(text: string): number[] {
  const places: number[] = [];
  for (let at = 0; at < text.length; at++) if (!SEPARATORS.has(text[at])) places.push(at);
  return places;
}
