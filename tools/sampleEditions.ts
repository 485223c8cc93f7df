/** What `npm start` and the whole-game tests settle for the editions, so that all can be tried. */
import { buttons } from '#content/documents/sideBox';
import type { Config } from '#framework/config';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { SDK_FILE } from './publisher-plugin.ts';

/** No address of anybody. */
const PAGES = 'https://publisher.example';
const CHAT = `${PAGES}/chat`;
const links = { shareLink: `${PAGES}/share`, socialLink: `${PAGES}/social`, communityLink: CHAT };
/**
 * Only entries whose value is a number are kept, so the reverse pairs that a numeric TypeScript
 * enum also has at run time fall out: a name with the value 3 becomes `advert-3`, while a key '3'
 * that holds a name is dropped.
 */
const adverts = Object.fromEntries(
  Object.entries(ADV_TYPE).flatMap(([name, id]) => (typeof id === 'number' ? [[name, `advert-${id}`]] : [])),
);
const title = 'Inkstone Sea Star Chart';

/**
 * SDK_FILE is a path that the plugin in publisher-plugin.ts answers while the dev server runs.
 * mirow and mirowIOS hold the same `links` object, not copies: changing it in place for one
 * changes the other.
 */
export const sampleEditions: Config['editions'] = {
  Brel: { ...links, adverts: { android: adverts, ios: adverts } },
  BrelH5: { ...links, title, appKey: 'A0B1C2D3E4' },
  BrelH5UWP: { ...links, title },
  BrelWeb: { title, script: SDK_FILE },
  koreaAnd: { ...links, zoneId: '100001' },
  koreaAndTest: { ...links, zoneId: '100001' },
  koreaIOS: { ...links, zoneId: '100001' },
  mirow: links,
  mirowIOS: links,
  caddo: { chatGroup: CHAT },
  caddoH5: { script: SDK_FILE },
  tessikAnd: { chatGroup: CHAT },
  tessikIOS: { chatGroup: CHAT },
  trallaH5: { script: SDK_FILE, testScript: SDK_FILE, sharePicture: `${PAGES}/share.png` },
  qqGame: { shareList: 'share/share.json' },
  ombret: { sideBox: { domain: 'box', ...buttons } },
};
