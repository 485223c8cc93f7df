/** Stars and awakening. */
export default {
  '每突破一次，三项属性都会提升；此阶圆满便可进阶。': 'Each step lifts all three. A full tier leads to the next one.',
  已到最高星级: 'He has reached the highest star',
  '助战防御+{0}': 'Assist defence +{0}',
  '{0}秒后自动关闭': 'Closes in {0}',
  '还没有觉醒过，无可回退': 'He has not awakened yet',
  还缺少可以消耗的武将: 'Heroes to give up are missing',
  '选中的武将里有稀世之才，真的要舍弃吗？': 'Some of the chosen heroes are rare. Give them up?',
  舍弃: 'Give up',
  再想想: 'Not yet',
  突破成功: 'Stronger!',
  习得新技能: 'New skill',
  羁绊激活: 'Bond formed',
  ...Object.fromEntries([2, 3, 4, 5, 6, 7].map((quality) => [`品质${quality}的武将`, `Hero of quality ${quality}`])),
  '这一品质的武将，谁都可以。': 'Anybody of this quality will do.',
  星使: 'Star Envoy',
  '观星而来，愿替任何武将助人觉醒。': 'He read it in the stars: he stands in for any hero when another one awakens.',
};
