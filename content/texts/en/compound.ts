/** Where spare heroes and pieces become better ones. */
export default {
  批量合成: 'Batch',
  符文材料: 'Rune jade',
  璞玉: 'Uncut Jade',
  和田玉: 'Hetian Jade',
  蓝田玉: 'Lantian Jade',
  一键放入: 'Fill in',
  一次合成许多: 'Many at once',
  选择重生: 'Choose for rebirth',
  穿戴中的也可选: 'Worn gear too',
  重生后返还: 'You get back',
  分解后获得: 'You get',
  分解: 'Recycle',
  祈福: 'Bless',
  装备合成: 'Forge',
  灵蛋: 'Eggs',
  青玉灵蛋: 'Jade Egg',
  碧霞灵蛋: 'Sunset Egg',
  紫云灵蛋: 'Cloud Egg',
  金乌灵蛋: 'Sun Egg',
  '孕育将星之蛋。武将升品时，可替代同品质的任意武将。':
    'A star sleeps inside. Replaces any hero of its quality in a promotion.',
  '时候未到，尚未开放': 'Not open yet',
  请先放入材料: 'Add materials first',
  '正在上阵、助战或已培养的武将不能消耗': "Heroes who fight, assist or have been trained can't be used",
  穿戴中或已培养的装备不能消耗: "Gear that is worn or has been trained can't be used",
  '{0}级后可批量合成': 'Batch unlocks at level {0}',
  '选择{0}的品质与次数：每次用去五份，得到更高一品的一份。':
    '{0}: choose a quality and an amount. Each time, five become one of the next.',
  '武将离去，留下武魂；他身上的培养，按八成返还。': 'Returns Hero Souls and 80% of the training cost.',
  '{0}级前免费重生': 'Free below level {0}',
  生命成长: 'HP per level',
  攻击成长: 'ATK per level',
  防御成长: 'DEF per level',
  升品成功: 'Promoted!',
  '升品后化为更高一品的形态，等级与星级不变。': 'Takes a form of higher quality. Level and stars are kept.',
  [`放入五名同品质的武将，合成一名更高一品的武将。
上阵、助战、升过星或觉醒过的武将不能放入。
一键放入时，不会选中锁定的武将。`]: `Combine five heroes of the same quality into one of the next quality.
Heroes who fight, assist, have gained stars or are awakened can't be used.
Auto-fill never picks locked heroes.`,
  [`放入五枚同品质的灵蛋，合成一枚更高一品的灵蛋。
武将升品时，灵蛋可替代同品质的任意武将。`]: `Combine five eggs of the same quality into one of the next quality.
An egg replaces any hero of its quality in a promotion.`,
  [`放入五件同品质的装备，合成一件更高一品的装备。
穿戴中、精炼过或突破过的装备不能放入。`]: `Combine five pieces of gear of the same quality into one of the next quality.
Gear that is worn, refined or ascended can't be used.`,
  [`重生后，武将回到初始状态，返还升级与技能花费的八成，以及升星所得的全部返还。
他会留在你的队伍里。`]: `Rebirth resets a hero. You get back 80% of what levels and skills have cost, and everything that stars return.
The hero stays with you.`,
  [`重生后，装备回到初始状态，返还强化花费的八成，以及精炼与突破的全部返还。
穿戴中的装备仍由原主穿着。`]: `Rebirth resets a piece of gear. You get back 80% of what enhancing has cost, and everything spent on refining and ascension.
Worn gear stays with its hero.`,
  [`分解后，武将离去，返还武魂与培养花费的八成。
上阵、助战或锁定的武将不能分解。`]: `The hero leaves for good. You get Hero Souls and 80% of the training cost.
Heroes who fight, assist or are locked can't be recycled.`,
  [`升品需要武将本人、同伴与材料。
主将可以正在上阵，也可以升过星；他的位置与等级都会保留。
作为材料的武将会离去，他们的培养按八成返还。`]: `A promotion takes the hero, other heroes and materials.
The hero may be in your line-up and have stars: place and level are kept.
The other heroes leave, and 80% of their training cost is returned.`,
};
