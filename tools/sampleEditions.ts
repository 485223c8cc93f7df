/** What `npm start` and the whole-game tests settle for the editions, so that all can be tried. */
import type { Config } from '#framework/config';
import { SDK_FILE } from './publisher-plugin.ts';

/** No address of anybody. */
const PAGES = 'https://publisher.example';
const CHAT = `${PAGES}/chat`;

export const sampleEditions: Config['editions'] = {
  BrelWeb: { script: SDK_FILE },
  caddo: { chatGroup: CHAT },
  caddoH5: { script: SDK_FILE },
  tessikAnd: { chatGroup: CHAT },
  tessikIOS: { chatGroup: CHAT },
  trallaH5: { script: SDK_FILE, testScript: SDK_FILE, sharePicture: `${PAGES}/share.png` },
};
