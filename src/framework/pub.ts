/** @namespace global */

/** Codes of the interface languages. */
const Language = {
  zh_cn: 'zh_cn',
  en: 'en',
  default: 'default',
  zh_os: 'zh_os',
  vn: 'vn',
  korea: 'korea',
  zh_tw: 'zh_tw',
} as const;

export type LanguageCode = keyof typeof Language;

/** Public values that every feature reads. */
export const pub = {
  BOSS_HP_TOP: 130,
  /** a boss's hit points are shown as so many bars on top of each other */
  BOSS_HP_STACK: 3,
  Language,
  /** the chosen language; start-up sets it */
  language: Language.default as LanguageCode,
  /** device-storage key of the player's own choice of language */
  LS_LANGUAGE: 'LS_LANGUAGE',
  /** the language needs so much room that views shrink their texts */
  isLongLauage: false,
};
