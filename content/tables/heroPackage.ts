/** 马超 steps into the ring: who likes his fight takes him home. */
import { itemIds } from '#framework/def/items';
import { everyWeek } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { activityEntry, entry } from './doors.ts';
import { offers } from './events.ts';
import { lineUp } from './fights/lineUp.ts';
import { packageIds } from './ids.ts';
import { filled, payFor } from './packagePrices.ts';
import { grouped, table } from './table.ts';

const HERO = 'machao';
const [ATTACK, DEFENCE] = [7001, 7002];
const FIELD = 7;
/** Close enough that his great blow turns the fight. */
const [SEED, LEVEL, STAR] = [269, 40, 5];

const army = (names: readonly string[], power: number) =>
  lineUp(
    names.map((name, i) => ({
      ...{ heroId: heroNamed(name), level: LEVEL, star: STAR, power },
      isBoss: i ? undefined : 1,
    })),
  );

export default [
  table('activity', [
    {
      ...{ id: packageIds.hero, clientType: 'heroPackage', name: '名将礼包', data: packageIds.hero, runs: everyWeek },
      clientRes: ['hero_package_title', 'hero_package_machao', 'hero_package_ground'],
    },
  ]),
  offers(packageIds.hero, [
    {
      ...{ times: 1, chargeId: [payFor(98)], attArmyId: ATTACK, defArmyId: DEFENCE, seed: SEED },
      rewards: filled(98, [heroNamed(HERO), 1], [itemIds.ITEM_HERO_RECRUIT, 2], [itemIds.ITEM_HERO_SOUL, 32]),
    },
  ]),
  grouped('army', {
    [ATTACK]: army([HERO, 'huangzhong', 'pangtong', 'jiangwei', 'huangyueying'], 20_000),
    [DEFENCE]: army(['xuchu', 'zhangliao', 'xiahouyuan', 'guojia', 'zhenji'], 20_000),
  }),
  entry('dailyTrading', {
    ...{ ...activityEntry(packageIds.hero), id: 5, order: 5, icon: 'hub_hero_package', event: 'heroPackage' },
  }),
  table('const', { HeroPackageMap: { value: FIELD } }),
];
