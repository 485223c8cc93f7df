/** Ladders of heroes and factions, the sage's quests, the orders at the gate. */
export default {
  '登上八阶，集齐信物，赵云便随主公出征': 'Gather his tokens on eight steps, and he joins you',
  '登上八阶，集齐信物，吕布便听主公号令': 'Gather his tokens on eight steps, and he joins you',
  '登上八阶，集齐残片，重铸神兵': 'Gather its fragments on eight steps, and forge it anew',
  青龙刀: 'Dragon Blade',
  赵云信物: 'Token of Zhao Yun',
  吕布信物: 'Token of Lü Bu',
  青龙刀残片: 'Blade Fragment',
  '集齐八十枚，便可请他出山。': 'Eighty of them win him over.',
  '集齐八十枚，便可重铸此刀。': 'Eighty of them make the blade whole.',
  山门: 'Gate',
  石径: 'Stone Path',
  松涛亭: 'Pine Pavilion',
  断桥: 'Broken Bridge',
  云中台: 'Cloud Terrace',
  望月楼: 'Moon Tower',
  天阶: 'Sky Stairs',
  绝顶: 'Summit',
  初试: 'First Bout',
  比箭: 'Archery',
  角力: 'Wrestling',
  骑射: 'Riders',
  陷阵: 'Breach',
  夺旗: 'The Flag',
  会战: 'Battle',
  点将台: 'The Marshal',
  名将阶: 'Hero Stairs',
  神兵阶: 'Blade Stairs',
  '步步登阶，请名将出山': 'Step by step to a famous hero',
  '第{0}阵 {1}': '{0}. {1}',
  '第{0}阵': 'Step {0}',
  [`阶上八阵，一阵一阵往上闯，败了可再来，次数不限。
每过一阵，得名将信物；集齐之后，便可请他出山。`]: `Eight steps, one after the other. Whoever loses may try again, as often as he likes.
Each step brings tokens of the hero. With all of them you win him over.`,
  [`阶上八阵，一阵一阵往上闯，败了可再来，次数不限。
每过一阵，得神兵残片；集齐之后，便可重铸神兵。`]: `Eight steps, one after the other. Whoever loses may try again, as often as he likes.
Each step brings fragments of the blade. With all of them it is forged anew.`,
  [`四营各设擂台，每营八阵，败了可再来，次数不限。
每过一阵，得名将信物，可到名将阶请他出山。`]: `Four camps with eight bouts each. Whoever loses may try again, as often as he likes.
Each bout brings tokens of a famous hero, who waits on the Hero Stairs.`,
  '各营设下擂台，胜者得名将信物': 'Beat each camp and win tokens of famous heroes',

  通关第四十关: 'Clear stage 40',
  登千层塔二十次: 'Fight or sweep 20 floors',
  在名将阶上胜六阵: 'Win 6 steps of the stairs',
  三访皆成: 'All three visits',
  点击空白处关闭窗口: 'Tap outside to close',
  '剩余 {0}': '{0} left',

  通关第五关: 'Clear stage 5',
  通关第十关: 'Clear stage 10',
  武将升至十五级: 'Hero at level 15',
  通关第二十关: 'Clear stage 20',
  主公升至十八级: 'Reach level 18',
  通关第三十关: 'Clear stage 30',
};
