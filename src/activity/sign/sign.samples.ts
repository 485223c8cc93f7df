/*
 * Sets up the calendar for viewing, alone and within a hub, by writing the player's record before
 * the page is made, and shows another hub beside it.
 */
import { kuser } from '#framework/kuser';
import { PanelWarCollege, PanelWelfare } from '../hubs/namedHubs.ts';
import { PanelCampainEmpty } from '../hubs/panelCampainEmpty.ts';
import { PanelSign } from './panelSign.ts';

export const signAlone = () => {
  // Day 12 is the present one, its gift taken and the second one waiting for a recharge.
  kuser.remote.apply({ basicSignData: { group: 1, count: 11, state: 'claimed', r: 0 } });
  return new PanelCampainEmpty(new PanelSign());
};

export const signInHub = () => {
  kuser.remote.apply({ basicSignData: { group: 2, count: 4, state: 'ready', r: 0 } });
  return new PanelWelfare(1);
};

/** A hub whose locked tabs stay in sight. */
export const college = () => new PanelWarCollege();
college.seenAfter = 1500;
