/*
 * Sets up the campaign's views in chosen states, so that each can be looked at by itself. Every
 * exported function writes the state it needs when it is called and then returns a panel, except
 * the two fights, which change the scene and return nothing. win() and river() prepare the map,
 * fought() makes a simulated record for the fights and results, and the loops at the end attach a
 * seenAfter value to each function.
 */
import { simulated } from '#battle/fakeSimulation';
import { BattleResultState } from '#battle/results/panelBattleResult';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { SceneHdunBattle, SceneHdunBattle2team } from './campaignScenes.ts';
import { PanelHdBoard } from './panelHdBoard.ts';
import { PanelHdResult } from './panelHdResult.ts';
import { PanelHdShop } from './panelHdShop.ts';
import { PanelHdunResult } from './panelHdunResult.ts';
import { PanelHistoryDungeon } from './panelHistoryDungeon.ts';
import { PanelHistoryDungeon2teamSelect } from './panelHistoryDungeon2teamSelect.ts';
import { battlesOf, type Line, MOST_STARS, recordKeys, stageOf } from './rows.ts';

/** So many battles are won, the last one with so many stars. */
function win(type: Line, battles: number, stars = MOST_STARS): void {
  // Only the last of the won battles gets the given stars: for 5 battles and 1 star the first four
  // have MOST_STARS and the fifth has 1. The result is stored under the key of the line, so the
  // two lines do not mix.
  const won = battlesOf(type)
    .slice(0, battles)
    .map(({ id }, i) => [id, [i + 1 === battles ? stars : MOST_STARS]]);
  kuser.remote.apply({ [recordKeys[type]]: Object.fromEntries(won) });
}

/**
 * Returns a function, so the stars are written when a sample is called and not when the module
 * loads. The samples share one player, and writing at load would leave them all with the last
 * state.
 */
const river = (type: Line, battles: number, stars?: number, preStar?: number) => () => {
  win(type, battles, stars);
  // battles is a count of at least 1; the last one won is at index battles - 1 and decides which
  // difficulty opens.
  const { difficulty, id } = battlesOf(type)[battles - 1];
  return new PanelHistoryDungeon(type, difficulty, id, preStar);
};

export const riverFoot = river(1, 2, 2);
export const riverMiddle = river(1, 19, 1);
export const riverTop = river(1, 36);
export const riverOfTwo = river(2, 6, 2);
export const riverHeights = () => {
  const panel = river(1, 13, 2)();
  // The parts of the panel are there only once it is created, so the list of difficulties is
  // opened from byCreate.
  panel.byCreate(() => {
    panel.gpDfSelect.visible = true;
  });
  return panel;
};
/** `npm run film riverStarsFly 0 30 120` */
export const riverStarsFly = river(1, 5, 3, 1);
/** The last battle has its third star, and the next difficulty opens. */
export const riverRises = river(1, 12, 3, 2);
export const riverLines = () => new PanelHistoryDungeon2teamSelect();

/**
 * Here battle is an index from 0, unlike the count that river() takes: fought(1, 8) is the ninth
 * battle.
 */
const fought = (type: Line, battle: number) => {
  const row = battlesOf(type)[battle];
  const { Army: armies } = stageOf(row);
  return { row, record: simulated(type === 1 ? [1] : [1, 2], [...armies]) };
};
export const riverFight = () => {
  const { row, record } = fought(1, 8);
  director.changeScene(new SceneHdunBattle(record, row, null, 0), true);
};
export const riverFightOfTwo = () => {
  const { row, record } = fought(2, 4);
  director.changeScene(new SceneHdunBattle2team(record, row, null, 0), true);
};

const ended = (result: BattleResultState, stars: number) => () => {
  const row = battlesOf(1)[4];
  // The fixed rewards are grouped, one group for each star: 2 stars join the first two groups into
  // one list, and 0 stars give an empty one.
  const reward = stageOf(row).fixedReward.slice(0, stars).flat();
  const panel = new PanelHdunResult(result, stars, reward, row, null, 0, undefined);
  // The data of the fight is set by hand here, since no scene has run before this panel.
  panel.ibsd = { battleData: fought(1, 4).record, win: stars > 0, def: { name: '孙策', lv: 23 } };
  return panel;
};
export const riverWon = ended(BattleResultState.Win, 2);
export const riverLost = ended(BattleResultState.Fail, 0);

/**
 * Without stars tpLost stays empty; otherwise the number of stars is part of the text key.
 */
const plain = (star: number) => () =>
  new PanelHdResult({
    star,
    tpLost: star ? str(`lbHistoryDungeonSituation${star}`) : '',
    lostCause1: str('lbHistoryDungeonSituation0'),
    lostCause2: '',
    reward: stageOf(battlesOf(1)[4]).fixedReward.flat().slice(0, 3),
  });
export const riverPlainWon = plain(2);
export const riverPlainLost = plain(0);

export const starBoard = () => new PanelHdBoard(1);
export const starShop = () => {
  win(1, 15);
  // Indices 0 to 3 become items 1 to 4 of group 1, and index 4 becomes item 1 of group 2. The
  // second item has a count of 0, so that state is seen as well.
  const goods = [0, 1, 2, 3, 4].map((i) => ({ group: Math.floor(i / 4) + 1, id: (i % 4) + 1, count: i === 1 ? 0 : 2 }));
  kuser.remote.apply({ 'shop.hdShop': { goods } });
  return new PanelHdShop(1);
};

// The value is hung on the function itself, after all of them are defined. The fights get the
// highest one, the results less, and the maps and lists the lowest.
for (const sample of [riverFight, riverFightOfTwo]) Object.assign(sample, { seenAfter: 6000 });
for (const sample of [riverWon, riverLost, riverPlainWon, riverPlainLost]) Object.assign(sample, { seenAfter: 4000 });
for (const sample of [
  ...[riverFoot, riverMiddle, riverTop, riverOfTwo, riverHeights, riverStarsFly, riverRises, riverLines],
  ...[starBoard, starShop],
]) {
  Object.assign(sample, { seenAfter: 3000 });
}
