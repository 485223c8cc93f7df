/** Assists and bonds. */
export default {
  激活羁绊: 'Active bonds',
  选择助战: 'Choose an assist',
  [`上阵武将之外，还可请其他武将助战，主公升级后助战位随之增多。

助战的武将不上场，却会把自己的一份力量分给所有上阵武将；品质与星级越高，分得越多。

助战武将也算同在：上阵武将与其结有羁绊时，即可激活。`]: `Besides the heroes in your line-up, others can assist. More places open as you level up.

Assists stay off the field, but share part of their strength with the whole line-up. Higher quality and more stars share more.

Assists also count for bonds: heroes in your line-up can activate their bonds with them.`,
  '{0@colorQ} 结成 {1@color}，{2@color}': '{0@colorQ} gains {1@color}: {2@color}',
  基础属性: 'Basic stats',
  点击激活: 'Activate',
  '与{0}同在：{1}': 'With {0}: {1}',
  '佩戴{0}：{1}，{2}': 'Wearing {0}: {1}, {2}',
};
