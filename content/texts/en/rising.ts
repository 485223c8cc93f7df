/** Stars and awakening. */
export default {
  '每突破一次，三项属性都会提升；此阶圆满便可进阶。':
    'Each ascension raises all three stats. Complete a tier to evolve.',
  已到最高星级: 'Already at the highest star',
  '助战防御+{0}': 'Assist defence +{0}',
  '{0}秒后自动关闭': 'Closes in {0} s',
  '还没有觉醒过，无可回退': 'Not awakened yet',
  还缺少可以消耗的武将: 'Not enough heroes to use up',
  '选中的武将里有稀世之才，真的要舍弃吗？': 'Some of the chosen heroes are rare. Use them anyway?',
  舍弃: 'Use them',
  再想想: 'Not yet',
  突破成功: 'Ascended!',
  习得新技能: 'New skill',
  羁绊激活: 'Bond activated',
  ...Object.fromEntries([2, 3, 4, 5, 6, 7].map((quality) => [`品质${quality}的武将`, `Quality ${quality} hero`])),
  '这一品质的武将，谁都可以。': 'Any hero of this quality will do.',
  星使: 'Star Envoy',
  '观星而来，愿替任何武将助人觉醒。': 'Takes the place of any hero when another one awakens.',
};
