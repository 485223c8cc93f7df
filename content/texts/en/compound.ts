/** Where spare heroes and pieces become better ones. */
export default {
  批量合成: 'Batch',
  一键放入: 'Fill in',
  一次合成许多: 'Many at once',
  选择重生: 'Begin anew',
  穿戴中的装备也可重生: 'Worn pieces can begin anew too',
  重生后返还: 'Comes back',
  分解后获得: 'What remains',
  分解: 'Break down',
  祈福: 'Bless',
  装备合成: 'Forge',
  灵蛋: 'Egg',
  青玉灵蛋: 'Jade Egg',
  碧霞灵蛋: 'Sunset Egg',
  紫云灵蛋: 'Cloud Egg',
  金乌灵蛋: 'Sun Egg',
  '孕育将星之蛋。武将升品时，可替代同品质的任意武将。':
    'A star sleeps in it. It stands in for any hero of its quality when another one rises.',
  祈福尚未开放: 'Blessings are not open yet',
  请先放入材料: 'Put something in first',
  '正在上阵、助战或已培养的武将不能消耗': 'Heroes who fight, assist or have stars stay',
  穿戴中或已培养的装备不能消耗: 'Pieces that are worn or refined stay',
  '{0}级后可批量合成': 'Batches open at level {0}',
  '选择{0}的品质与次数：每次用去五份，得到更高一品的一份。':
    '{0}: choose a quality and how often. Each time five become a better one.',
  '武将离去，留下武魂；他身上的培养，按八成返还。': 'Souls remain of him, and most of what he has learnt.',
  '{0}级前免费重生': 'Free up to level {0}',
  生命成长: 'HP per level',
  攻击成长: 'ATK per level',
  防御成长: 'DEF per level',
  升品成功: 'A new form',
  '升品后化为更高一品的形态，等级与星级不变。': 'He takes a better form, and keeps his level and his stars.',
  [`放入五名同品质的武将，合成一名更高一品的武将。
上阵、助战、升过星或觉醒过的武将不能放入。
一键放入时，不会选中锁定的武将。`]: `Five heroes of one quality become a better one.
Those who fight, assist, have stars or are awakened stay.
Filling in leaves locked heroes out.`,
  [`放入五枚同品质的灵蛋，合成一枚更高一品的灵蛋。
武将升品时，灵蛋可替代同品质的任意武将。`]: `Five eggs of one quality become a better one.
An egg stands in for any hero of its quality when another one rises.`,
  [`放入五件同品质的装备，合成一件更高一品的装备。
穿戴中、精炼过或突破过的装备不能放入。`]: `Five pieces of one quality become a better one.
Those that are worn, refined or broken through stay.`,
  [`重生后，武将回到初始状态，返还升级与技能花费的八成，以及升星所得的全部返还。
他会留在你的队伍里。`]: `The hero begins anew. Four fifths of what levels and skills have cost come back, and all that his stars return.
He stays with you.`,
  [`重生后，装备回到初始状态，返还强化花费的八成，以及精炼与突破的全部返还。
穿戴中的装备仍由原主穿着。`]: `The piece begins anew. Four fifths of what enhancing has cost come back, and all that refining and breakthroughs return.
Whoever wears it keeps it.`,
  [`分解后，武将离去，返还武魂与培养花费的八成。
上阵、助战或锁定的武将不能分解。`]: `The hero leaves souls behind, and four fifths of what he has cost.
Those who fight, assist or are locked stay.`,
  [`升品需要武将本人、同伴与材料。
主将可以正在上阵，也可以升过星；他的位置与等级都会保留。
作为材料的武将会离去，他们的培养按八成返还。`]: `A new form takes the hero himself, companions and things.
He may fight and have stars: he keeps his place and his level.
His companions leave, and four fifths of what they have cost come back.`,
};
