/*
 * Builds the mark pages in chosen states, to be looked at without a server. Each sample first lays
 * a record under the second mark activity through run, and then makes the page that reads it. All
 * of them share that one activity, so a record holds until the next run. One sample is a film that
 * answers its own draw; the others are stills.
 */
import { answerDraws, drawing } from '#activity/draws/drawSample';
import { PanelActivity } from '#activity/hubs/namedHubs';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import { drawIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { PanelSixMark } from './panelSixMark.ts';
import { PanelSixMarkCharge, PanelSixMarkReward } from './panels.ts';
import type { MarkRecord } from './records.ts';
import type { SixMark } from './sixMark.ts';

const [, id] = drawIds.marks;
const { ITEM_HERO_RECRUIT } = itemIds;

/**
 * Sends the group after the offer is set up, because the panels look up their marks by it. Call
 * this before a panel is made.
 */
function run(record: MarkRecord): SixMark {
  const activity = runOffer<SixMark>(id, record as object);
  kuser.remote.receive({ [`activity.${id}.data`]: id });
  return activity;
}

export const marksInHub = () => {
  // Put in by hand, as no broadcast arrives here to fill the news line.
  run({}).lines.push(['chaojidajiang2', '青梅煮酒', '招贤令', 1]);
  return new PanelActivity(id);
};
export const marksHalfDrawn = () =>
  new PanelCampainEmpty(
    new PanelSixMark(
      run({
        secretDiamondCount: 10,
        secretCount: 2,
        rewardClaim: Object.fromEntries([1, 3, 4, 7, 9, 10, 11].map((k) => [k, 1])),
      }),
    ),
  );

/** From the tap to the pop-up. */
export const filmMarks = () => {
  const page = new PanelSixMark(
    answerDraws(run({ rewardClaim: { 5: 1 } }), {
      // The index has to name a mark that is not claimed, or the page finds no bubble and leaves
      // out the roll.
      secretReward: () => ({ index: 1, reward: [[ITEM_HERO_RECRUIT, 1]] }),
    }),
  );
  return drawing(page, page.bnGold);
};

export const marksPool = () => {
  run({ rewardClaim: { 2: 1, 6: 1, 13: 1 } });
  return new PanelSixMarkReward(id);
};
/**
 * One record serves both modes: the marks go by rewardClaim, the milestones by count and
 * rechargeClaim.
 */
const list = (mode: 'recharge' | 'reward') => () => {
  run({ rewardClaim: { 2: 1, 6: 1 }, count: 98, rechargeClaim: { 1: 1 } });
  return new PanelSixMarkCharge(id, mode);
};
export const marksMilestones = list('recharge');
export const marksList = list('reward');

// The film is left out, as it runs from a tap.
for (const sample of [marksInHub, marksHalfDrawn, marksPool, marksMilestones, marksList])
  Object.assign(sample, { seenAfter: 1500 });
