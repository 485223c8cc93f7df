/** The training ladders: seasons, cards, boxes. */
const ladders = { 夺玉: 'Jade Hunt', 夺符: 'Rune Hunt', 夺宝: 'Treasure Hunt' };

/**
 * Calls make once for each ladder and merges the results into one object. A key that leaves out zh
 * would be the same for all three, and only the last ladder's text would remain.
 */
const each = (make: (zh: string, en: string) => Record<string, string>): Record<string, string> =>
  Object.assign({}, ...Object.entries(ladders).map(([zh, en]) => make(zh, en)));

const SEASON = '一季十四日，对手、战绩与礼物到期更新。';
/**
 * Ends up inside keys below, so a changed character or line break here makes another key, and a
 * lookup by the old wording no longer finds its translation.
 */
const ROAD = (zh: string) => `胜场越多，路上的礼物越丰；持${zh}特权卡者，路下那一份也归您。\n${SEASON}`;
const raid = (zh: string) =>
  `三位对手在帐前守夜，胜一场，得30分，并可在他案上翻牌取物：首张不费分文，再翻则付元宝。\n${ROAD(zh)}`;

const road = (en: string) => `Your victories fill the road of gifts. The ${en} Card brings those below it, too.
A season lasts 14 days. Then rivals, victories and gifts are new.`;
const raided = (
  en: string,
) => `Three rivals guard their tents by night. A victory brings 30 points and the spoils on the table:
the first card is free, others cost ingots.
${road(en)}`;

/**
 * Five templates for three ladders give 15 entries; {0} has no dollar sign, so it stays in the
 * text as a placeholder. 夺宝 joins ROAD directly, without raid, because its rules tell of boats and
 * turn no cards.
 */
export default {
  ...each((zh, en) => ({
    [`${zh}令`]: `${en} Pass`,
    [`持此令者，可再战一场${zh}。`]: `Good for one more fight in the ${en}.`,
    [`${zh}赛季奖`]: `${en}: season prize`,
    [`本季${zh}已经收场，你名列第{0}。赏赐随信送到，请查收。`]: `The season of the ${en} is over. You came in at rank {0}, and your prize is enclosed.`,
    [`持${zh}特权卡，每日多战十场，并可领本季特权礼物`]: `The ${en} Card brings ten more fights a day, and the lower gifts of each season`,
  })),
  [raid('夺玉')]: raided(ladders.夺玉),
  [raid('夺符')]: raided(ladders.夺符),
  [`六艘宝船顺流而下，胜一场，得30分与船中之物。\n${ROAD('夺宝')}`]: `Six treasure boats come down the river. A victory brings 30 points and what is on board.\n${road(ladders.夺宝)}`,
  '本季已胜 {0} 场': 'Victories: {0}',
  '再翻一张 {0}': 'One more card: {0}',
  请翻一张牌: 'Turn a card',
  '赛季结束，奖励随书信送达': 'Prizes come by mail when the season ends',
};
