export default {
  武曲: 'Marshal Star',
  文曲: 'Scholar Star',
  巨门: 'Great Gate',
  天相: 'Minister Star',
  太阴: 'Moon',
  破军: 'Havoc',
  天府: 'Treasury Star',
  天同: 'Mercy Star',
  七杀: 'Seven Slayers',
  天梁: 'Roof Beam',
  贪狼: 'Greedy Wolf',
  左辅: 'Left Aide',
  右弼: 'Right Aide',
  星芒: 'Starlight',
  '祭坛上凝成的星光，可点亮天赋。': 'Light of the stars, caught on the altar. It raises talents.',
  '多余的武将装备，化作星芒': 'Turn spare heroes and gear into starlight',
  '全军所有属性 +{0}%': 'Team: all stats +{0}%',
  '全军生命 +{0}': 'Team: HP +{0}',
  '全军攻击 +{0}': 'Team: ATK +{0}',
  '全军防御 +{0}': 'Team: DEF +{0}',
  '战士与坦克生命 +{0}': 'Warriors and tanks: HP +{0}',
  '战士与坦克防御 +{0}': 'Warriors and tanks: DEF +{0}',
  '刺客攻击 +{0}': 'Assassins: ATK +{0}',
  '游侠与法师攻击 +{0}': 'Rangers and mages: ATK +{0}',
  '牧师攻击 +{0}': 'Priests: ATK +{0}',
  '牧师生命 +{0}': 'Priests: HP +{0}',
  '需要：': 'Needs ',
  '下一级：': 'Next: ',
  '请先提升「{0}」': 'Raise {0} first',
  [`点亮天赋，全军受益，无论谁上阵。
前面的天赋升到3级，后面的便会亮起。
天赋的等级不能超过它前面的天赋。
升级要用星芒，祭坛可将多余的武将、装备与符文化为星芒。`]: `Talents strengthen your whole army, whoever fights.
A talent at level 3 unlocks the ones after it.
A talent can't exceed the level of the ones before it.
They cost starlight. The altar turns spare heroes, gear and runes into it.`,
  [`献上不再需要的武将、装备与符文，换取星芒。
他们会永远离去。升级、强化的花费返还八成，升星、精炼、突破与进阶所得全部返还。
上阵、助战或锁定的武将，以及穿戴中的物品不能献祭。`]: `Sacrifice heroes, gear and runes you no longer need for starlight.
They are gone for good. You get back 80% of what levels and enhancing have cost, and everything that stars, refining, ascension and ranks return.
Heroes who fight, assist or are locked can't be sacrificed, nor can anything that is worn.`,
};
