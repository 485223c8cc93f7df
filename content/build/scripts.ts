/** The scripts of cinematics: `firstFight` is the resource `firstFight_xml`. What somebody says in them is translated. */
import type { Entries, Output } from './output.ts';
import type { Language } from './texts.ts';

/**
 * Matches only whole values in double quotes after `=` that hold a Chinese character. The quotes
 * stay outside the match, so replacing it leaves them in place.
 */
const CHINESE = /(?<==")[^"]*\p{Script=Han}[^"]*(?=")/gu;
const ESCAPES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '"': '&quot;' };
/**
 * One pass over the text, so the `&` of a fresh `&lt;` is not escaped again: `a<b` becomes
 * `a&lt;b`.
 */
const escaped = (text: string): string => text.replace(/[&<"]/g, (sign) => ESCAPES[sign]);

export async function makeScripts(
  scripts: Record<string, string>,
  { say }: Language,
  output: Output,
): Promise<Entries> {
  const entries = Object.entries(scripts).map(async ([name, script]) => {
    const said = script.trim().replace(CHINESE, (text) => escaped(say(text, `cinematic ${name}`)));
    const url = await output.once(`cinematic ${name} ${said}`, (write) => write(`cinematic/${name}.xml`, said));
    return [`${name}_xml`, { type: 'text', url }] as const;
  });
  return Object.fromEntries(await Promise.all(entries));
}
