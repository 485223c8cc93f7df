/*
 * Builds guild panels and emblems in the states worth looking at, one function for each. Every
 * call makes a new view and returns it without putting it on a screen. A state other than the
 * first is reached by replacing a method on the instance or by a step that waits for the panel's
 * creation. Player and guild data are taken from kuser as it stands at the time.
 */
import { Group } from '#engine/display/group';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import {
  CorpsIcon,
  CorpsIcon3,
  WidgetCorpsLogo3,
  WidgetCorpsLogoMax,
  WidgetCorpsLogoMin2,
} from '../emblems/emblems.ts';
import { TYPE_APPLY } from './corps.ts';
import { PanelEditCorps, PanelEditCorpsNotice, PanelEditCorpsSetting } from './editors.ts';
import { PanelCorpsLearder } from './panelCorpsLearder.ts';
import { PanelCorpsList } from './panelCorpsList.ts';
import { PanelCorpsLog } from './panelCorpsLog.ts';
import { PanelCorpsMain } from './panelCorpsMain.ts';
import { PanelCorpsManage } from './panelCorpsManage.ts';
import { PanelCorpsRank } from './panelCorpsRank.ts';
import { PanelCreateCorps } from './panelCreateCorps.ts';

export const guildList = () => new PanelCorpsList();
export const guildListEmpty = () => {
  const panel = new PanelCorpsList();
  // Set on this instance alone, it hides the class's method and hands over an empty list, so no
  // request is needed to show the empty state.
  panel.getLatestCorps = () => panel.getCorps([]);
  return panel;
};
export const guildFounding = () => new PanelCreateCorps();
export const guildHall = () => new PanelCorpsMain();
export const guildLog = () => new PanelCorpsLog();
export const guildMembers = () => new PanelCorpsManage();
export const guildApplicants = () => {
  const panel = new PanelCorpsManage();
  // Selecting has to wait until the panel is created; right after the constructor it is too early.
  panel.byCreate(() => panel.select(TYPE_APPLY));
  return panel;
};
export const guildName = () => new PanelEditCorps();
export const guildNotice = () => new PanelEditCorpsNotice();
export const guildSettings = () => new PanelEditCorpsSetting();
export const guildsByPower = () => new PanelCorpsRank();
export const guildsByLevel = () => {
  const panel = new PanelCorpsRank();
  // Tabs count from 0, so this is the second. Tapping it takes the same way as a player would.
  panel.byCreate(() => panel.tbRank.tapItem(1));
  return panel;
};

export const guildNewLeader = () => {
  // The player stands in as the candidate, so his name can be found among the members of his own
  // guild.
  const row = { uid: kuser.remote.data.userId, pos: 2, build: 1440, todayBuild: 20, power: 0 };
  return new PanelCorpsLearder(row, getServerTime() + OneHour);
};

/** Emblems in all sizes. */
export const guildEmblems = () => {
  const row = Object.assign(new Group(), { flow: 'row', gap: 24 });
  const icon = new CorpsIcon();
  icon.setIcon('1_3');
  const rival = new CorpsIcon3();
  rival.setData({ cda: { name: '桃园义社', icon: '2_5' }, type: 1, win: true });
  const flags = [new WidgetCorpsLogoMax(), new WidgetCorpsLogo3(), new WidgetCorpsLogoMin2()];
  // Each flag gets another picture: 2_7, 3_8 and 4_9.
  for (const [i, flag] of flags.entries()) flag.data = { icon: `${i + 2}_${i + 7}`, isBd: true } as typeof flag.data;
  row.addChild(...flags, rival, icon);
  return row;
};

for (const sample of [guildHall, guildMembers, guildApplicants, guildsByPower, guildsByLevel, guildList])
  Object.assign(sample, { seenAfter: 2500 });
