/** The abyss. */
export default {
  寒渊: 'Frost',
  炎狱: 'Ember',
  冥宫: 'Shades',
  '第{0}关': 'Stage {0}',
  '一关深过一关，囚徒等人来赎': 'Captives wait down there, stage by stage',
  先通过前一关: 'Clear the one before first',
  [`深渊共有三处，每处十关，逐关而下，胜者可得深渊晶。
每日可战十次，三处合计，胜败皆算一次。
有些关中囚着武将，只要付得起深渊晶，便可解开锁链，带他离开；这一关是否打过都无妨。
深渊晶也可在深渊铺里换取货物。
每周一，已打通的最深一处，末关守军会卷土重来。
开服第10日与第30日，炎狱与冥宫先后开启。`]: `There are three pits with ten stages each. Fight your way down: each victory pays abyss crystals.
You have ten fights a day for all of them together, won or lost.
Captives are kept on some stages. Pay enough crystals and their chains open, whether you have been there or not.
The abyss shop takes crystals for other goods.
Each Monday the last guards come back to the deepest pit that you have cleared.
Ember and Shades open on the realm's days 10 and 30.`,
};
