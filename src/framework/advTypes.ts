/** @namespace kexSDK */

/** Where the game offers a reward for an advert. */
export const ADV_TYPE = {
  levelShop: 1,
  food: 2,
  seven: 3,
  exchange: 4,
  chapel: 5,
  recruit_hero: 6,
  recruit_equip: 7,
  gladior: 8,
  wintreasure: 9,
  shop: 10,
  adventure: 11,
} as const;
