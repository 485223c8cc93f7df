/** Chooses the language of the interface. */
import { setFontFamily } from '#framework/fonts';
import { log } from '#framework/log';
import { pub } from '#framework/pub';
import { query } from '#framework/query';
import { readDevice } from '#framework/storage';
import { spokenLanguage } from './spokenLanguage.ts';

/**
 * The query must have been read before this runs. The flag and the font both follow from the
 * language that is settled here.
 */
export function initLanguage(): void {
  log('query.language=', query.language);
  log('LS_LANGUAGE=', readDevice(pub.LS_LANGUAGE));
  pub.language = spokenLanguage();
  pub.isLongLauage = pub.language === 'en';
  // The other languages keep the font that is already set.
  if (pub.language === 'vn') setFontFamily('cafeta');
}
