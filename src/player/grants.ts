/** Whatever a reply grants is shown, wherever the player has asked for it. */
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { network } from '#net/network';
import { postReward } from './settings/panelSettingBox.ts';

when(evtd.LOGIN, () => network.setPostHandler('reward', postReward));
