/** The eggs of the moon feast. */
import { goalName } from '../../tables/goals.ts';
import { eggGoals } from '../../tables/moonEggs.ts';

export default {
  ...Object.fromEntries(eggGoals.map(goalName)),
  '月兔金蛋\n一锤一枚，枚枚有礼': 'Moon Eggs\nA gift under every shell',
  月兔金蛋: 'Moon Eggs',
  小匣铁锤: 'Small box of hammers',
  中匣铁锤: 'Box of hammers',
  大匣铁锤: 'Great box of hammers',
  满车铁锤: 'A cart of hammers',
  砸蛋铁锤: 'Egg Hammer',
  '月兔金蛋壳硬，一锤只敲得开一枚。': 'Moon eggs have hard shells: one hammer, one egg.',
  '{0}敲出了{1}x{2}': '{0} found {1} x{2}',
  [`一把铁锤敲开一枚金蛋，蛋中必有一礼。
三枚都敲开后，月兔再添三枚新的。
铁锤来自任务与礼包，活动结束后不再保留。
锤子够多时，可以一键全敲，直到用完为止。`]: `One hammer breaks one egg, and each egg holds a gift.
When all three are broken, the moon hare lays new ones.
Hammers come from quests and packages, and are gone when the feast ends.
With enough of them, one tap breaks eggs until none is left.`,
  铁锤不足: 'No hammers left',
};
