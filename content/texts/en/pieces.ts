/** Equipment in detail, steps taken back, and what is exchanged. */
export default {
  返还: 'Returned',
  星级回退: 'Undo a Star',
  觉醒回退: 'Undo Awakening',
  精炼回退: 'Undo Refining',
  突破回退: 'Undo Ascension',
  装备详情: 'Gear',
  '装备的品质和精炼等级越高，评分越高': 'Higher quality and refining raise the score',
  '{0} {1}件套': '{0}: {1} pieces',
  '获得{0} {1}': '{0} +{1}',
  '暴击×{0}': 'Crit ×{0}',
};
