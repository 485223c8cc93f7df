/** @namespace kexSDK */

/** Where in the game an advert is offered; the channels keep a placement for each. */
export enum ADV_TYPE {
  levelShop = 1,
  food,
  seven,
  exchange,
  chapel,
  recruit_hero,
  recruit_equip,
  gladior,
  wintreasure,
  shop,
  adventure,
}
