/**
 * Names of the events that cross features (see events.ts).
 *
 * @namespace global
 */
export const evtd = {
  /** the director is ready: the one moment for set-up that needs it */
  INIT: 'init',
  /** the login reply has been applied to the player model */
  LOGIN: 'login',
  /** right before the bus drops its listeners */
  LOGOUT: 'logout',
  /** asks the login agent to log out */
  DO_LOGOUT: 'doLogout',
  /** the old scene is gone, the new one not there yet */
  CHANGE_SCENE: 'changeScene',
  /** a result code that is not OK, its detail (text or record), its sub-code */
  ERROR: 'error',
  RECONN: 'reconn',
  RECONN_SUCCESS: 'reconnSuccess',
  /** any tap anywhere: the touch event */
  TAP: 'tap',
  /** after each update of the scene */
  POST_UPDATE: 'postUpdate',
  BATTLE_BEGIN: 'battleBegin',
  BATTLE_END: 'battleEnd',
  SET_EMBATTLE: 'setEmbattle',
  SUPPLY_TROOP: 'supplyTroop',
  SIEGE_WIN: 'siegeWin',
  /** opens the sources of an item: item id */
  SHOW_ITEM_FROM: 'showItemFrom',
  /** the same with a quantity purchase: item data */
  SHOW_ITEM_FROM2: 'showItemFrom2',
  VIP_UPDATE: 'vipUpdate',
  /** item data */
  ACQUIRE_ITEM: 'acquire_item',
  /** hero instance id */
  UPDATE_HERO: 'updateHero',
  UPDATE_MYHERO_LIST: 'updateMyHeroList',
  UPDATE_ITEM_TAGS: 'updateItemTags',
  CHANGE_AUTO_CHALLENGE: 'changeAutoChallenge',
  /** a few seconds after the server's midnight */
  SERVER_NEXT_DAY: 'serverNextDay',
  FRIEND_APPLY_CHANGE: 'friendApplyChange',
  FRIEND_LIST_CHANGE: 'friendListChange',
  FRIEND_BLACKLIST_CHANGE: 'friendBlackListChange',
  /** red-packet key */
  ZONE_REDPACKET_CHANGE: 'zoneRedPacketChange',
} as const;

export const EventCost = {
  /** a feature opens: unlock key, path of its widget, callback when the fly-in has ended */
  EventUnLock: 'EventUnLock',
  EventUnlockShow: 'EventUnlockShow',
  CORPSPVEREFRESH: 'CORPSPVEREFRESH',
  GLADIATORREFRESH: 'GLADIATORREFRESH',
  GLADIATORREADLOG: 'GLADIATORREADLOG',
  /** the player model's one-minute tick */
  updateTickMinus: 'updateTickMinus',
} as const;
