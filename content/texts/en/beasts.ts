/** The beasts of the new year. */
export default {
  三兽闹春: 'Three Beasts',
  '可战 {0}/{1}': 'Fights {0}/{1}',
  '伤害累计{0}': '{0} damage in all',
  '累计伤害 {0}': 'My damage {0}',
  '{0} 造成{1}伤害': '{0}: {1} damage',
  '{1049|{0}}给了猛兽最后一击，它退回山中！': '{1049|{0}} struck the last blow: the beast is gone!',
  '第{0}只退去后，它才现身': 'Beast {0} has to fall first',
  '三只猛兽轮流下山，全境共同迎战，前一只退去，后一只才现身。\n每人每日可迎战三次；速战一次用完余下的次数。\n猛兽退去后，人人可领击退礼；自己的伤害累计到数，可领伤害礼。':
    'Three beasts come down from the hills, one after the other. The whole realm fights them.\nYou may fight three times a day; Quick uses up all fights that are left.\nWhen a beast has fallen, everybody gets its gifts. Your own damage brings you more.',
};
