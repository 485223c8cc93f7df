/** @namespace guide */

/** How a step is shown. */
export const GUIDE_TYPE = {
  /** the player can do nothing else */
  FORCE: 1,
  OPTIONAL: 2,
  /** talk, without a target */
  SPECAIL: 3,
} as const;

/** What the manager shows: nothing, a step of one of the types, or a side hint. */
export const GUIDE_STATE = {
  FIND: 0,
  FORCE: 1,
  OPTIONAL: 2,
  SPECAIL: 3,
  OTHEROPTIONAL: 3,
} as const;

export const GUIDE_ITEM_STATE = {
  /** the player has not reached what the step asks for */
  WAITING: 0,
  GOING: 1,
  FINISH: 2,
} as const;

/** What a row of "guideStory" plays. */
export const GUIDE_STORY_TYPE = {
  TALK: 1,
  /** a cinematic */
  CNM: 2,
  TIPS: 3,
} as const;
