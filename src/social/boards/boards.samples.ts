/*
 * Builds views of the boards in chosen states, each export being a function that returns something
 * ready to be shown. Most just open PanelRank at a key. Where a certain answer is needed,
 * answering first replaces the request of a board that kuser holds, and the panel made afterwards
 * finds it there.
 */
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { PanelRank } from './panelRank.ts';
import { PanelRankWorship } from './panelRankWorship.ts';
import type { TabRankPower } from './tabRankPower.ts';
import { WidgetRankNull } from './widgetRankNull.ts';

/** As the server answers for this board. */
function answering(board: LeaderBoard, top: readonly Ladder[], mine: readonly Ladder[] = []): LeaderBoard {
  // Calls done at once, with the lists and hasFirst already set, because the page reads them in
  // that callback. The replacement stays on the shared board until another one is put there.
  board.requestRank = (_age, done) => {
    board.topLadders = top;
    board.myLadders = mine;
    board.hasFirst.value = top.length > 0;
    done();
  };
  return board;
}

export const boardLevel = () => new PanelRank();
export const boardPower = () => new PanelRank('power');
export const boardTitle = () => new PanelRank('title');
export const boardArena = () => new PanelRank('gladiator2');
export const boardStage = () => new PanelRank('stage');
export const boardHero = () => new PanelRank('heroPower');

export const boardHeroVacant = () => {
  answering(kuser.bestHeroBoard, []);
  return new PanelRank('heroPower');
};
export const boardVacant = () => {
  answering(kuser.powerBoard, []);
  return new PanelRank('power');
};

export const worship = () => {
  // The board is pushed first so that the worship panel has its opener beneath it.
  director.scene.push(new PanelRank('power'));
  return new PanelRankWorship(kuser.powerBoard);
};

export const boardLadder = () => new PanelRank('training1');

export const vacantPlaces = () => {
  const column = Object.assign(new Group(), { flow: 'column', gap: 8 });
  // The index is set by hand, as no list does it here.
  for (const itemIndex of [0, 1, 2, 9]) {
    column.addChild(Object.assign(new WidgetRankNull(), { itemIndex, data: null }));
  }
  return column;
};

/** Somebody has just bowed: smoke rises, then the number does. */
export const worshipped = () => {
  const { userId } = kuser.remote.data;
  // One uid in both answers, since smoke rises only if the leader stays the same.
  const entry = { uid: userId, pos: 1, val: 2_430_000 };
  answering(kuser.powerBoard, [{ ...entry, worshipNum: 41 }]);
  const panel = new PanelRank('power');
  panel.byCreate(() => {
    // The page must have shown 41 before 42 comes, or there is no lower count to compare with.
    // Hence the second answer waits for the panel's creation.
    answering(kuser.powerBoard, [{ ...entry, worshipNum: 42 }]);
    const { viewStack } = panel;
    (viewStack.contentOf(viewStack.selectedIndex) as TabRankPower).onSelect();
  });
  return panel;
};
