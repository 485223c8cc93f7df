/** The daily sign-in. */

import type { SignRow } from '#activity/sign/records';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { countDeeds, did } from '#server/deeds';
import { eachMorning } from '#server/today';

const monthsOf = (): Record<string, Record<string, SignRow>> => table.getGroup('basicSign', 1) ?? {};

/** The next day is there for who has taken the last one; after the last day comes the next calendar. */
eachMorning('sign', (document) => {
  const { group = 1, count, state } = document.basicSignData ?? { count: 0, state: 'ready' };
  const next = state === 'claimed' ? count + 1 : count;
  const isOver = next >= Object.keys(monthsOf()[group] ?? {}).length;
  const following = monthsOf()[group + 1] ? group + 1 : 1;
  document.basicSignData = isOver
    ? { group: following, count: 0, state: 'ready', r: 0 }
    : { group, count: next, state: 'ready', r: 0 };
});

countDeeds('sign', ({ basicSignData: sign }, deed) => {
  if (deed === 'recharge' && sign?.r === 0) sign.r = 1;
});

export default {
  /** Once a day, and once more on a day with a recharge. */
  [route.signReward]: answer({}, ({ document }) => {
    const { basicSignData: sign, vip } = document;
    const day = sign && monthsOf()[sign.group ?? 1]?.[sign.count + 1];
    const isAgain = sign?.state === 'claimed';
    if (!day || (isAgain && !((sign.r ?? 0) > 0))) return { code: code.CANT_CLAIM };
    if (isAgain) sign.r = -1;
    else {
      sign.state = 'claimed';
      did(document, 'sign');
    }
    const times = day.doubleVip && vip >= day.doubleVip ? 2 : 1;
    const reward = day.reward.map(([cid, count]): ItemPair => [cid, count * times]);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
