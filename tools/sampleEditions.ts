/** What `npm start` and the whole-game tests settle for the editions, so that all can be tried. */
import type { Config } from '#framework/config';
import { SDK_FILE } from './publisher-plugin.ts';

export const sampleEditions: Config['editions'] = {
  BrelWeb: { script: SDK_FILE },
  caddoH5: { script: SDK_FILE },
  trallaH5: { script: SDK_FILE },
};
