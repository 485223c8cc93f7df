/** Chooses the language of the interface. */
import { setFontFamily } from '#framework/fonts';
import { log } from '#framework/log';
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
export function initLanguage(): void {
  log('query.language=', query.language);
  const stored = readDevice(pub.LS_LANGUAGE);
  log('LS_LANGUAGE=', stored);
  const wanted = (stored !== null && Object.hasOwn(pub.Language, stored) ? stored : askedFor()) as LanguageCode;
  const allowed = EDITIONS.get(query.sdk) ?? [wanted];
  pub.language = allowed.includes(wanted) ? wanted : allowed[0];
  pub.isLongLauage = pub.language === 'en';
  if (pub.language === 'vn') setFontFamily('cafeta');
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
