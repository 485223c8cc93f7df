/*
 * Puts the war's screens into fixed states that can be looked at without a server. `open` prepares
 * a map whose replies are made up on the spot, `show` makes it the scene, and `above` and `push`
 * lay something over a blue map once that is created. Samples built on these show themselves and
 * return nothing, while the others return a view for the caller to show. Whatever differs from the
 * usual map has to be set between `open` and `show`.
 */
import { BattleResultState } from '#battle/results/panelBattleResult';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { BattlefieldAct } from './battlefieldAct.ts';
import { HoverBattlefieldRevenge, PanelBattlefieldBuyInspire } from './courage.ts';
import { PanelBattlefieldFail, PanelBattlefieldFinish } from './ends.ts';
import { beginWar, people, warId, warMap } from './fakeWar.ts';
import { HoverBattlefieldAction } from './hoverBattlefieldAction.ts';
import { PanelBattlefield } from './panelBattlefield.ts';
import { PanelBattlefield3grade } from './panelBattlefield3grade.ts';
import { PanelBattlefieldCamp } from './panelBattlefieldCamp.ts';
import { PanelBattlefieldInfo, PanelBattlefieldPlayerList } from './panelBattlefieldInfo.ts';
import { PanelBattlefieldLog } from './panelBattlefieldLog.ts';
import { PanelBattlefieldMonster } from './panelBattlefieldMonster.ts';
import { PanelBattlefieldPlayer } from './panelBattlefieldPlayer.ts';
import { PanelBattlefieldRanking } from './panelBattlefieldRanking.ts';
import { CAMP, WarState } from './records.ts';
import { PanelBattlefieldResult } from './sceneBattlefieldBattle.ts';

const { BLUE, RED } = CAMP;

/**
 * `change` overrides fields of the fake map, such as its state or winner, and `place` is the tile
 * handed to the panel; without it row and column are undefined.
 */
function open(camp: number, change: object = {}, place?: { row: number; col: number }): PanelBattlefield {
  beginWar();
  const view = new PanelBattlefield(warId, place?.row, place?.col);
  if (view.act) view.act.calcFullHpTime = () => {}; // its timer outlives the map
  // Replaced before the view is shown, as an opening map asks for its data. Each request is then
  // answered at once with the same map.
  view.requestMap = () => view.showMap({ ...warMap(camp), ...change });
  view.byCreate(() => view.updateLog({ atkUid: people[3], defUid: people[7], row: 6, col: 4 }));
  return view;
}
/**
 * Hands the view back, so that a sample can go on working with it after it has become the scene.
 */
const show = (view: PanelBattlefield) => {
  director.changeScene(view, true);
  return view;
};

/**
 * `void` drops the view, which is already on show and must not be taken for one still to be shown.
 */
export const warBlue = () => void show(open(BLUE));
export const warRed = () => void show(open(RED));
export const warOver = () => void show(open(BLUE, { state: WarState.ENDED, winCamp: BLUE, reason: 1 }));
export const warTileTaken = () => void show(open(BLUE, {}, { row: 7, col: 7 }));
warTileTaken.seenAfter = 800;
export const warBegins = () => {
  const view = open(BLUE);
  // This has to follow `open`, which itself begins a war with the default time and would undo it.
  beginWar(-5);
  show(view);
};

export const warTruce = () => {
  const view = open(BLUE);
  // The panel's own tick would write over the mask and the text, so the replacement sets both each
  // time, with a clock that stands at 00:07:42.
  view.onTimer = () => {
    view.gpMask.visible = true;
    view.lbOpenTime.text = str('lbBattlefieldTruce', '00:07:42');
  };
  show(view);
};

/** What the camp says to each other: nothing opens it yet. */
export const warChat = () => {
  const view = show(open(BLUE));
  view.byCreate(() => {
    view.gpChat.visible = true;
    for (const [i, message] of ['我守六行四列，谁去拔那座岗哨？', '我去，稍后会合。', '红军退了，跟上！'].entries()) {
      // Adding the index gives the three messages rising times, even when they are made within the
      // same millisecond.
      const msg = { type: 1, message, from: people[i], time: Date.now() + i };
      view.hearChat({ chat: { camp: BLUE, msg } });
    }
  });
};

/** A pop-up of the map, which lies below it. */
const above = (make: (view: PanelBattlefield) => unknown) => () => {
  const view = show(open(BLUE));
  view.byCreate(() => make(view));
};
/**
 * The parameter type is taken from `director.scene.push`, so a sample can return whatever that
 * accepts.
 */
const push = (make: (view: PanelBattlefield) => Parameters<typeof director.scene.push>[0]) =>
  above((view) => director.scene.push(make(view)));

/**
 * Shared by several samples below. Only the second of the four defenders has an attack time,
 * twenty seconds back, so lists show both kinds; the damage has one entry for each camp.
 */
const detail = {
  defenders: people.slice(0, 4).map((uid, i) => ({
    uid,
    heroDict: {},
    attackTime: i === 1 ? getServerTime() - 20 * OneSecond : undefined,
  })),
  monsterDict: { 1: 100, 2: 64, 3: 38, 5: 12 },
  damageDict: { [people[0]]: { damage: 1_286_000, camp: BLUE }, [people[1]]: { damage: 962_000, camp: RED } },
};

/**
 * The three callbacks do nothing: the buttons can be seen, but a tap on them leads nowhere.
 */
export const warTileActs = push(
  () =>
    new HoverBattlefieldAction(
      7,
      1,
      RED,
      '岗哨',
      () => {},
      () => {},
      () => {},
    ),
);
export const warGarrison = push((view) => new PanelBattlefieldMonster(4, 2, true, detail, view, false));
/**
 * The empty detail shows the panel with neither defenders, monsters nor damage to list.
 */
export const warFieldGarrison = push((view) => new PanelBattlefieldMonster(5, 3, true, {}, view, false));
export const warCamp = push((view) => new PanelBattlefieldCamp(RED, 6, 5, true, detail, view));
/**
 * No defender is given here, only the monsters; the next sample turns this round and passes a
 * defender without monsters.
 */
export const warBeforeGarrison = push((view) => new PanelBattlefieldPlayer(7, 1, undefined, view, detail.monsterDict));
export const warBeforePlayer = push((view) => new PanelBattlefieldPlayer(6, 5, detail.defenders[2], view));
export const warInfo = push((view) => new PanelBattlefieldInfo(view));
export const warMembers = push(() => new PanelBattlefieldPlayerList(warId, people, 21));
export const warInspire = push((view) => new PanelBattlefieldBuyInspire(view));
export const warLastStand = push(() => new HoverBattlefieldRevenge());
export const warRanking = push(() => new PanelBattlefieldRanking(warId, 1, 1));
export const warRankRewards = push(() => {
  const panel = new PanelBattlefieldRanking(warId, 1, 1);
  // The second tab can be tapped only when the panel has been created, hence the wait.
  panel.byCreate(() => panel.tbRankName.tapItem(1));
  return panel;
});
export const warLog = push(() => {
  const panel = new PanelBattlefieldLog(warId, true);
  // The log is handed over directly instead of being asked for. Its first entry has no `defUid`,
  // its second has one, so both forms of a line appear.
  panel.showLog({
    1: { atkUid: people[0], row: 6, col: 4 },
    2: { atkUid: people[2], defUid: people[5], row: 7, col: 2 },
  });
  return panel;
});
export const warLost = () => new PanelBattlefieldFail(520, 930, RED, 2, BLUE);
export const warWon = () => new PanelBattlefieldFinish(930, 520, BLUE, 1, BLUE);
warWon.seenAfter = 1500;
/**
 * Equal scores, with 0 where the two samples above name a camp.
 */
export const warDrawn = () => new PanelBattlefieldFinish(725, 725, 0, 2, RED);
warDrawn.seenAfter = 1500;

export const warGrades = () => {
  beginWar();
  const act = kuser.activityMan.getActivity(warId) as BattlefieldAct;
  // The grade is set before the panel is made, which gets the act itself and not a copy of its
  // fields.
  act.grade = 2;
  return new PanelBattlefield3grade(act);
};

/**
 * Both results share this list; the lost fight has nothing besides it, while the won one adds
 * twelve of the same item.
 */
const merit = [[itemIds.ITEM_EXPLOIT, 3]] as const;
export const warFightWon = () => new PanelBattlefieldResult(BattleResultState.Win, [[itemIds.ITEM_EXPLOIT, 12]], merit);
warFightWon.seenAfter = 4000;
export const warFightLost = () => new PanelBattlefieldResult(BattleResultState.Fail, [], merit);
warFightLost.seenAfter = 4000;
