/*
 * Shows each kind of tooltip beside a cell of its own, placed where the tooltip has to stand in a
 * different way: mid-screen, in a corner, at an edge or near the top.
 */
import { Image } from '#engine/display/image';
import { director } from '#framework/director';
import { HoverCountry, HoverItemHero } from './hoverHero.ts';
import { HoverItem, HoverItemOther, TYPE_REWARD } from './hoverItem.ts';
import type { HoverPanel } from './hoverPanel.ts';
import { HoverNotice } from './noticePanel.ts';
import { setHover } from './setHover.ts';

/** Beside a cell that stands there. */
function show(panel: HoverPanel, x: number, y: number, noPointer = false): void {
  const cell = Object.assign(new Image(), { source: 'cell-3_png', x, y, width: 112, height: 112 });
  director.scene.baseView.addChild(cell);
  setHover(cell, panel, noPointer);
}

export const item = () => show(new HoverItem(128), 344, 640);
export const reward = () => show(new HoverItem(128, TYPE_REWARD), 344, 640, true);
/**
 * The cell's middle is at 736; on a screen 800 wide, a panel wider than 128 is held at the right
 * margin.
 */
export const itemInCorner = () => show(new HoverItemOther(2), 680, 1290);
export const hero = () => show(new HoverItemHero(630011, null, true, 58), 24, 640);
export const notice = () => show(new HoverNotice('lbtWinTreasureAdvTimes', []), 664, 640);
export const factions = () => show(new HoverCountry(), 344, 24);
