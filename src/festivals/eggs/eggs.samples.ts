/*
 * Builds the egg panels in fixed states for showing, without a server. A run puts made-up records
 * in place for the eggs and the two activities that feed them, and a panel is then built on the
 * result. What needs the panel's parts is put off with byCreate. The two films play a blow, the
 * others stand still and share one delay.
 */
import { answerDraws, drawing } from '#activity/draws/drawSample';
import { runOffer } from '#activity/offers/offerSample';
import { questId } from '#content/tables/events';
import { boxId, drawIds, moonEggIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import type { Announcement } from '#social/banners/records';
import { PanelSmashEgg } from './panelSmashEgg.ts';
import { PanelSmashEgg2 } from './panelSmashEgg2.ts';
import { PanelSmashEgg2From } from './panelSmashEgg2From.ts';
import type { EggRecord, GoldenEggRecord } from './records.ts';
import type { SmashEggActivity } from './smashEgg.ts';
import type { SmashEgg2Activity } from './smashEgg2.ts';

const { eggs, quests, packages } = moonEggIds;

/**
 * The quests and packages are started as well, because the panel of sources leaves out a tab whose
 * activity it can't find.
 */
function run(record: EggRecord): SmashEgg2Activity {
  runOffer(quests, {});
  // Package 1 has been bought three times and package 3 once, so both are listed behind those not
  // bought yet.
  runOffer(packages, { recharge: { 1: 3, 3: 1 } });
  // Quests count from 1, so quest 1 gets progress 1, quest 2 gets -1 and quest 5 gets 0, which
  // gives the rows different looks.
  kuser.remote.apply({
    questActivity: Object.fromEntries([1, -1, 9, 40, 0].map((progress, i) => [questId(quests, i + 1), [progress]])),
  });
  return runOffer(eggs, record as object);
}

const luck = (name: string): Announcement => ['lbEggLuck', name, `@#item_${boxId(3)}_name`, 1];

/**
 * Gives back a function, so the records are set only when the sample is called, and one sample
 * doesn't overwrite another beforehand.
 */
const hunt = (record: EggRecord) => () => {
  const panel = new PanelSmashEgg2(run(record));
  panel.byCreate(() => {
    for (const name of ['青梅煮酒', '云中客', '听雨楼']) panel.tell(luck(name));
  });
  return panel;
};
export const eggsWhole = hunt({ hcnt: 7, egg: [0, 0, 0] });
export const eggsBroken = hunt({ hcnt: 3, egg: [0, 1, 1] });
export const eggsWithoutHammer = hunt({ hcnt: 0, egg: [1, 0, 1] });

export const hammerQuests = () => new PanelSmashEgg2From(run({}));
export const hammerPackages = () => {
  const panel = new PanelSmashEgg2From(run({}));
  // The tabs are added in onCreate, so the second can't be tapped before that.
  panel.byCreate(() => panel.tabBar.tapItem(1));
  return panel;
};

/** A blow, and the shell is open. */
export const filmEgg = () => {
  const panel = new PanelSmashEgg2(run({ hcnt: 3, egg: [0, 0, 0] }));
  panel.byCreate(() => panel.setTimeout(() => panel.wgEgg1.playSmash(() => panel.wgEgg1.playRefresh()), null, 600));
  return panel;
};

// The golden eggs of the new year

const golden = (record: GoldenEggRecord) => runOffer<SmashEggActivity>(drawIds.eggs, record as object);

/**
 * Here 1 means whole, the reverse of the moon eggs above.
 */
export const goldenEggsWhole = () => new PanelSmashEgg(golden({ egg: [1, 1, 1], hammerGet: 1 }));
export const goldenEggsBroken = () => new PanelSmashEgg(golden({ egg: [0, 1, 0], hammerGet: 3 }));

/** The great gift: all three are laid anew. */
export const filmGoldenEgg = () => {
  const win = () => ({ win: true, reward: [[itemIds.ITEM_HERO_RECRUIT, 1]] });
  // The answer is filed under 1, the number that a tap on gpTouch1 sends. Egg 2 starts broken, so
  // its return can be seen.
  const panel = new PanelSmashEgg(answerDraws(golden({ egg: [1, 1, 0] }), { 1: win }));
  return drawing(panel, panel.gpTouch1);
};

for (const sample of [
  goldenEggsWhole,
  goldenEggsBroken,
  eggsWhole,
  eggsBroken,
  eggsWithoutHammer,
  hammerQuests,
  hammerPackages,
])
  Object.assign(sample, { seenAfter: 1500 });
