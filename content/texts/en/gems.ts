/** Gems and runes. */
export default {
  宝石合成: 'Merge gems',
  全部合成: 'Merge all',
  宝石袋: 'Gems',
  赤玉: 'Ruby',
  翠玉: 'Emerald',
  金珀: 'Topaz',
  碧玺: 'Sapphire',
  '宝石不足，无法合成': 'Not enough gems to merge',
  '宝石评分 {0}': 'Gem score {0}',
  '全属性提高 {0}': 'All properties +{0}',
};
