/** Which language the interface speaks. The page asks too, before anything else is there, so this imports next to nothing. */
import { type LanguageCode, pub } from '#framework/pub';
import { query } from '#framework/query';
import { readDevice } from '#framework/storage';

/** Some publishers' editions exist in few languages. */
const EDITIONS = new Map<string | undefined, LanguageCode[]>([
  ['Brel', ['en']],
  ['pashet', ['en', 'zh_os']],
  ['varidi', ['en']],
  ['tralla', ['zh_cn']],
]);

/** The player's own choice, else what the page asks for; the edition has the last word. */
export function spokenLanguage(): LanguageCode {
  const stored = readDevice(pub.LS_LANGUAGE);
  const wanted = (stored !== null && Object.hasOwn(pub.Language, stored) ? stored : askedFor()) as LanguageCode;
  const allowed = EDITIONS.get(query.sdk) ?? [wanted];
  return allowed.includes(wanted) ? wanted : allowed[0];
}

/** Phones name the Chinese languages in ways of their own. */
function askedFor(): string {
  const { language = '', plat, oversea } = query;
  const chinese =
    (plat === 'ios' && language.includes('zh-Hans')) ||
    (plat === 'android' && language.includes('zh_') && language !== 'zh_tw');
  if (chinese) return oversea === '1' ? 'zh_os' : 'zh_cn';
  // it becomes part of an address
  return /^[\w-]+$/.test(language) ? language : 'zh_cn';
}
