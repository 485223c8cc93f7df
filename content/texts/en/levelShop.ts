/** The level shop, and the features that its tiers are about. */
export default {
  已过期: 'Expired',
  等级不足: 'Level too low',
  '等级还不够，再去历练一番': 'Your level is too low for these',
  这里的货已经收走了: 'This sale has ended',
  去升级: 'Level up',
  '武将升星，战力大增': 'Stars make heroes stronger',
  不上阵的武将也能出力: 'Heroes outside the team help too',
  '镶上宝石，攻守兼备': 'Gems for attack and defence',
  '成套佩戴，另有奇效': 'Full sets have extra powers',
  '百炼精钢，神兵更利': 'Refined weapons cut deeper',
  '招式精进，以一当百': 'Better skills win battles',
};
