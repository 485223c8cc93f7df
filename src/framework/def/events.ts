/** Events of the view stack and the tutorial. */
export const viewEvents = {
  TOP_VIEW_CHANGE: 'TOP_VIEW_CHANGE',
  TOP_FULL_VIEW_CHANGE: 'TOP_FULL_VIEW_CHANGE',
  TOP_VIEW_STATE_CHANGE: 'TOP_VIEW_STATE_CHANGE',
  GUIDE_ACTIVIE: 'GUIDE_ACTIVIE',
  GUIDE_UNLOCK: 'GUIDE_UNLOCK',
  GUIDE_SETLOCK: 'GUIDE_SETLOCK',
  GUIDE_PLUGIN_UNLOCK: 'GUIDE_PLUGIN_UNLOCK',
  GUIDE_PLUGIN_LOCK: 'GUIDE_PLUGIN_LOCK',
} as const;

/** Events between parts of one feature. */
export const events = {
  /** the selection in the history dungeon */
  hdunSelectChange: 'hdunSelectChange',
  /** the player's guild data: the new data */
  CorpsChange: 'CorpsChange',
  /** the shop's goods */
  UpdateGoods: 'UpdateGoods',
  /** a formation screen cleared its tutorial finger */
  GuideComplete: 'GuideComplete',
  /** a festival hero exchange was made */
  ExchangeHero: 'ExchangeHero',
} as const;
