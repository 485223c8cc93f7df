/**
 * The shared vocabulary of the client, its tables and the server.
 *
 * @namespace global
 */
import { events, viewEvents } from './def/events.ts';
import { ITEM_CLASS, itemIds } from './def/items.ts';
import { OpenKey } from './def/openKeys.ts';
import { panelEvents } from './def/panels.ts';
import { table } from './table.ts';

const limits = {
  /** `typeDisplay` of a skill without upgrades */
  SKILL_TYPE_NOT_UPDATE: 5,
  MAX_QUALITY: 7,
  MAX_PAWN: 6,
  WORLD_CHANNEL: 1,
  COUNTRY_CHANNEL: 2,
  /** a request without a reply shows the wait indication after so many milliseconds */
  NETWORK_TIME_DELAY: 1500,
  /** and has given up its time budget after so many */
  NETWORK_TIME_OUT: 25000,
} as const;

const keys = {
  // rows of table "msg": tax collection
  LEVY_GET: 29101,
  LEVY_COIN_GET: 29102,
  // rows of table "forward": where the stage screens lead to buy a card
  FORWARD_OPEN_CARD: 100,
  FORWARD_OPEN_CARD_FOREVER: 219,
  FORWARD_OPEN_EXPLORE_CARD: 220,
  // what the side service is asked about other players
  USER_BASIC: 'userBasic',
  USER_EMBATTLE: 'userEmbattle',
  FRIEND_BASIC: 'friendBasic',
  // a scene keeps one open view for each of these
  EXCLUDE_PANEL: 'excludePanel',
  EXCLUDE_FRONT: 'excludeFront',
  EXCLUDE_POP: 'excludePop',
} as const;

export const def = {
  ...itemIds,
  ITEM_CLASS,
  ...limits,
  ...keys,
  ...panelEvents,
  ...viewEvents,
  events,
  OpenKey,
  FILTER_ANNOUNCE: {},
  FILTER_REALM: {},
  getFilter: (..._args: unknown[]): string => '*',
  /** the highest level; 0 until the config tables are loaded */
  get MAXLV(): number {
    return table.playerMaxLevel;
  },
  /** tables that replace the loaded ones in store-review builds: a trimmed "entry" */
  ExtraTable: null as { entry: Record<string, unknown> } | null,
};
