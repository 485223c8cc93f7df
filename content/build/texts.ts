/** The texts of each language, and who still has to translate what. */
import { dataAddress } from './embed.ts';
import type { Entries, Output } from './output.ts';
import type { Data, Texts } from './world.ts';

/** The language in which tables and skins are written. */
const NATIVE = 'zh_cn';

export interface Language {
  code: string;
  /** the text in this language; the Chinese one while nobody has translated it */
  say(text: string, where: string): string;
  /** Chinese texts without a translation, and where they occur */
  missing: Map<string, string>;
  /** texts with two translations, of which the first one counts */
  conflicts: string[];
  preload: Texts;
}

export function readLanguages(texts: Data['texts']): Language[] {
  return Object.entries(texts).map(([code, files]) => {
    const { preload = {}, ...others } = files;
    const dictionary = new Map<string, string>();
    const conflicts: string[] = [];
    for (const [file, words] of Object.entries(others)) {
      for (const [chinese, own] of Object.entries(words)) {
        const known = dictionary.get(chinese);
        if (known && known !== own) conflicts.push(`texts/${code}/${file}: "${chinese}" is "${known}" elsewhere`);
        else dictionary.set(chinese, String(own));
      }
    }
    const missing = new Map<string, string>();
    const say = (text: string, where: string) => {
      const own = dictionary.get(text);
      if (own === undefined && code !== NATIVE && /\p{Script=Han}/u.test(text)) missing.set(text, where);
      return own ?? text;
    };
    return { code, say, missing, conflicts, preload };
  });
}

/** Gives each text of the skins a number. */
export function skinTexts(): { idOf(text: string): number; texts: readonly string[] } {
  const ids = new Map<string, number>();
  const texts: string[] = [];
  const idOf = (text: string) => {
    const known = ids.get(text);
    if (known) return known;
    texts.push(text);
    ids.set(text, texts.length);
    return texts.length;
  };
  return { idOf, texts };
}

/** Lists and records are written as text, as the client expects them. */
const flat = (texts: Texts) =>
  Object.fromEntries(
    Object.entries(texts).map(([key, text]) => [key, typeof text === 'string' ? text : JSON.stringify(text)]),
  );

/**
 * "preload_json", and "skin_json" with those texts of the skins that the first screen shows: the catalogue holds them itself,
 * since the player waits for them. "skin_more_json" has the others.
 */
export async function makeTexts(
  { code, preload, say }: Language,
  skin: readonly string[],
  first: Set<number>,
  output: Output,
): Promise<Entries> {
  const all = skin.map((text, i) => [i + 1, say(text, 'skins')] as const);
  const part = (isFirst: boolean) => Object.fromEntries(all.filter(([id]) => first.has(id) === isFirst));
  const more = JSON.stringify(part(false));
  const url = await output.once(`text ${code} ${more}`, (write) => write(`text/${code}-skin.json`, more));
  return {
    preload_json: { type: 'json', url: dataAddress(JSON.stringify(flat(preload))) },
    skin_json: { type: 'json', url: dataAddress(JSON.stringify(part(true))) },
    skin_more_json: { type: 'json', url },
  };
}
