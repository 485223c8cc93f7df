/*
 * Builds the dice views with made-up records, to be looked at without a server. `run` sets up the
 * quests' activity, their progress and the dice activity, and the samples that need a record call
 * it before they make their view. `filmDice` also answers a throw, so that a whole walk can be
 * seen.
 */
import { answerDraws, drawing } from '#activity/draws/drawSample';
import { PanelActivity } from '#activity/hubs/namedHubs';
import { runOffer } from '#activity/offers/offerSample';
import { questId } from '#content/tables/events';
import { drawIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import type { FlyDice } from './flyDice.ts';
import { PanelFlyDice } from './panelFlyDice.ts';
import { PanelDiceAward, PanelDiceTask } from './quests.ts';
import type { DiceRecord } from './records.ts';

const [[id], [quests]] = [drawIds.dice, drawIds.diceQuests];
/**
 * By place in the list: the first number goes to quest 1, so quest 1 has 20 and quest 4 has 30.
 */
const PROGRESS = [20, 6, -1, 30, 12, 0, 0];

function run(record: DiceRecord): FlyDice {
  runOffer(quests, {});
  kuser.remote.apply({
    questActivity: Object.fromEntries(PROGRESS.map((progress, i) => [questId(quests, i + 1), [progress]])),
  });
  return runOffer<FlyDice>(id, record as object);
}

export const diceInHub = () => {
  run({ pos: 9, lap: 2, freeTimes: 1 });
  return new PanelActivity(id);
};
export const diceAlone = () => run({}).onOpenPanel();

/** Through the gate, and on to the next lap. */
export const filmDice = () => {
  // 18 and a throw of 4 make 22, just the last square, so the hero leaves through the gate.
  const activity = run({ pos: 18, lap: 1, freeTimes: 1 });
  const throwFour = () => {
    // The record moves on before the answer is returned; the page still walks from 18, which it
    // noted when the button was tapped.
    kuser.remote.receive({ [`activity.${id}.record`]: { pos: 0, lap: 2 } });
    return { step: 4, reward: [[itemIds.ITEM_DIAMOND, 50]] };
  };
  const page = new PanelFlyDice(answerDraws(activity, { '': throwFour }));
  return drawing(page, page.btnGo);
};

export const diceQuests = () => {
  run({});
  return new PanelDiceTask(quests);
};
export const diceLaps = () => new PanelDiceAward();

for (const sample of [diceInHub, diceAlone, diceQuests, diceLaps]) Object.assign(sample, { seenAfter: 1500 });
