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
  '符文评分 {0}': 'Rune score {0}',
  套装: ' set',
  '同套符文越多，套中之力越强': 'The more runes of a set, the stronger its power',
  '{0}秒后关闭': 'Closes in {0} s',
  '评分 {0}': 'Score {0}',
  六星起的符文可以进阶: 'Runes of six stars can rise in rank',
};
