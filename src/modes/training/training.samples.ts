/*
 * Builds ready-made screens of the training ladders and their spoils, so that a state can be
 * looked at without playing up to it. Each export is a function with the number `seenAfter`
 * attached to it by `seen`; calling it makes the panel or starts the scene. The raid and boat
 * samples first have `fought` write a made-up record into the shared `kuser.remote` data and then
 * build the panel, so that order must stay. The spoils and treasure samples hand their rewards
 * straight to what they open.
 */
import { simulated } from '#battle/fakeSimulation';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay } from '#framework/time/serverTime';
import { dbUserBasic } from '#player/records/playerRecords';
import type { ItemCount } from '#ui/rows/items';
import { type LadderKind, rowOf, stepsOf } from './ladders.ts';
import { PanelRunicRobSuccess, PanelRunicRobSuccess2 } from './panelRunicRobSuccess.ts';
import { PanelTraining } from './panelTraining.ts';
import { PanelTraining3 } from './panelTraining3.ts';
import { treasureResult } from './panelTraining3Win.ts';
import { PanelTrainingRankReward } from './panelTrainingRankReward.ts';
import { PanelTraningBuyCount } from './panelTraningBuyCount.ts';
import { SceneWintreature } from './sceneWintreature.ts';

/**
 * Object.assign puts the number on the function itself, so a sample can still be called like any
 * other function.
 */
const seen = <T>(sample: () => T, seenAfter = 2500) => Object.assign(sample, { seenAfter });

/** So many victories, whose free boxes are empty up to `claimed`, and so many of his rivals are beaten. */
function fought(type: LadderKind, winNum: number, claimed: number, beaten: number): void {
  const record = kuser.remote.data.training?.[type];
  const enemies = Object.entries(record?.enemyDict ?? {});
  // Rivals are taken in key order: with `beaten` 2 the first two get `dead` 1 and the rest 0. Each
  // rival is copied, so the stored ones are not changed in place.
  const enemyDict = Object.fromEntries(enemies.map(([id, rival], i) => [id, { ...rival, dead: Number(i < beaten) }]));
  const freeCliamsDict = Object.fromEntries(
    stepsOf(1, type)
      .slice(0, claimed)
      .map(({ id }) => [id, 1]),
  );
  // An end six days ahead keeps the season running whenever the sample is called, and the empty
  // dictionary leaves every paid box untaken.
  const more = { season: 1, endTime: getServerTime() + 6 * OneDay, privilegeCliamsDict: {} };
  kuser.remote.apply({ [`training.${type}`]: { ...more, winNum, enemyDict, freeCliamsDict } });
}

/**
 * The record is written before the panel is made, and both speak of season 1.
 */
const raid = (type: LadderKind, winNum: number, claimed: number, beaten: number) =>
  seen(() => {
    fought(type, winNum, claimed, beaten);
    return new PanelTraining(rowOf(1, type));
  });

export const ladderFresh = raid(1, 0, 0, 0);
/**
 * Twelve victories on ladder 2, with the first two free boxes empty and the first two rivals
 * beaten.
 */
export const ladderHalf = raid(2, 12, 2, 2);
export const ladderBeaten = raid(1, 50, 8, 3);
/** `npm run film tentFalls 0 24 100` */
export const tentFalls = seen(() => {
  fought(1, 5, 1, 1);
  // `fought` marks rivals from the front, so with one beaten the first key is that rival.
  const [beaten] = Object.keys(kuser.remote.data.training?.[1]?.enemyDict ?? {});
  return new PanelTraining(rowOf(1, 1), beaten);
});
export const ladderBoats = seen(() => {
  fought(3, 12, 2, 2);
  return new PanelTraining3(1, 3);
});
/** `npm run film boatDims 0 18 100` */
export const boatDims = seen(() => {
  fought(3, 12, 2, 1);
  const panel = new PanelTraining3(1, 3);
  const [taken] = Object.keys(kuser.remote.data.training?.[3]?.enemyDict ?? {});
  panel.byCreate(() => panel.showTaken(taken));
  return panel;
});

export const ladderPrizes = seen(() => new PanelTrainingRankReward(1, 1));
export const ladderMoreFights = seen(() => new PanelTraningBuyCount(1, 1));

const shown: ItemCount[] = [
  [720101, 1],
  [1, 12_800],
  [3, 2400],
];
/**
 * Every panel gets its own copy of the rewards, so whatever it does to them cannot reach the list
 * that the other samples share.
 */
const cards = () => new PanelRunicRobSuccess2(structuredClone(shown), [[1, 12_800]], 30, 1, rowOf(1, 1).selectCost);

export const spoilsShown = seen(cards, 1000);
/** `npm run film spoilsShuffled 0 40 100` */
export const spoilsShuffled = seen(cards, 6000);
/** Two of them are turned. */
export const spoilsChosen = seen(() => {
  const panel = cards();
  let next = 0;
  panel.byCreate(() =>
    panel.setTimeout(
      () => {
        // `slice` takes a copy of the first two cards, so the loop does not depend on the order of
        // the children while it opens them. The first card gets `shown[0]`, the second `shown[1]`.
        for (const card of panel.gpCards.children.slice(0, 2)) panel.open(card as never, shown[next++]);
      },
      null,
      6000,
    ),
  );
  return panel;
}, 8000);
/** Of other editions. */
export const spoilsDecided = seen(
  () => new PanelRunicRobSuccess(structuredClone(shown), shown, [[1, 12_800]], 30),
  6000,
);

/**
 * A function rather than a value, so the fight is simulated when the sample is called and not when
 * the module loads.
 */
const fight = () => simulated([1], [2]);
export const treasureWon = seen(() => treasureResult({ win: true }, shown, 30), 5000);
/**
 * Only the middle entry, 12,800 of item 1, is handed over, and no score is given.
 */
export const treasureLost = seen(() => treasureResult({ win: false }, shown.slice(1, 2)), 5000);
export const treasureFight = seen(
  () => director.changeScene(new SceneWintreature(9, dbUserBasic.get('100001'), shown, fight(), 30), true),
  4000,
);
