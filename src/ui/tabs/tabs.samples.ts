/*
 * Builds groups that show the tabs side by side. For each kind, bars puts a scrolling bar under a
 * TabPageManager of its own, which selects the second tab through the same path as a real panel.
 * The tabs of alone have no manager, so their states are set by hand.
 */
import { Component } from '#engine/display/component';
import { Group } from '#engine/display/group';
import type { RendererClass } from '#engine/lists/rowStock';
import { Scroller } from '#engine/lists/scroller';
import { TabBar } from '#engine/lists/tabBar';
import { ViewStack } from '#engine/lists/viewStack';
import { pub } from '#framework/pub';
import { changeStrByWords } from '../textBreaks.ts';
import { BtnTab } from './btnTab.ts';
import { BtnTabIr } from './btnTabIr.ts';
import { CampaignTab } from './campaignTab.ts';
import { ComTab } from './comTab.ts';
import { ComTabShort } from './comTabShort.ts';
import { ComTabShortIcon } from './comTabShortIcon.ts';
import { TabPageManager } from './tabPageManager.ts';

const CHINESE = ['强化', '日常任务', '战场奖励', '觉醒', '成长基金'];
const ENGLISH = ['Enhance', 'Daily Quests', 'Battle Rewards', 'Awaken', 'Growth Fund'];
/**
 * One more than there are names, so the last CampaignTab has no label and hides its text.
 */
const ICONS = ['icon-calendar', 'icon-gift', 'icon-scroll', 'icon-potion', 'icon-gold', 'icon-shop'];

/** A bar of each kind; the second tab is selected, and the first one has news. */
export function bars(): Group {
  const names = pub.language === 'en' ? ENGLISH : CHINESE;
  const column = Object.assign(new Group(), { flow: 'column', gap: 24 });
  const add = (itemRenderer: RendererClass, items: object[]) => {
    const scroller = Object.assign(new Scroller(), { horizontal: true, vertical: false, width: 720 });
    const bar = Object.assign(new TabBar(), { gap: 8, itemRenderer });
    scroller.addChild(bar);
    column.addChild(scroller);
    // This view stack is not added to the column: the manager needs one, but just the bar is to be
    // seen.
    const tabs = new TabPageManager(bar, new ViewStack());
    // An item's own members come last and would win over redotValue. The third argument marks the
    // second tab, and validNow then selects it.
    for (const [i, data] of items.entries()) tabs.addTabPage({ redotValue: !i, ...data }, Component, i === 1);
    tabs.validNow();
  };
  add(
    ComTab,
    names.map((name) => ({ name })),
  );
  add(
    ComTabShort,
    names.map((name) => ({ name })),
  );
  add(
    ComTabShortIcon,
    ['BB-TPWR-YX', 'BB-TPWR-ZB', 'BB-TPWR-DW'].map((icon) => ({ icon })),
  );
  add(
    CampaignTab,
    ICONS.map((icon, i) => ({ icon, label: names[i] })),
  );
  // BtnTabIr takes its state and dot from select and showDot in its data, so select has to name
  // the same tab as add does; redotValue has no effect on it.
  add(
    BtnTabIr,
    names.map((name, i) => ({
      text: changeStrByWords(name, ' '),
      skin: 'BtnTab2',
      select: i === 1,
      showDot: !i,
      lock: i === 2,
    })),
  );
  return column;
}

/** Tabs that stand alone: at rest, selected, and with something to claim. */
export function alone(): Group {
  const row = Object.assign(new Group(), { flow: 'row', gap: 24 });
  // The first tab is skipped, as its constructor has already put it at rest.
  const [, selected, achieved] = ['强化', '觉醒', '领取'].map((text) =>
    row.addChild(Object.assign(new BtnTab('BtnTab2'), { text })),
  );
  selected.select();
  achieved.achieve();
  achieved.showDot(true);
  return row;
}
