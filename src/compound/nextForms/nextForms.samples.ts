/*
 * Builds the compound page on its tab for rising and the success panel for one hero, each with its
 * own `seenAfter`.
 */
import { heroNamed } from '#content/tables/cast';
import { CompoundTab, PanelCompound2 } from '../panelCompound2.ts';
import { PanelHeroUpQualitySuccess } from './panelHeroUpQualitySuccess.ts';

export const rises = () => new PanelCompound2(CompoundTab.upStar);
rises.seenAfter = 4000;
export const risen = () => new PanelHeroUpQualitySuccess(heroNamed('zhaoyun'), heroNamed('zhaoyun', 1));
risen.seenAfter = 3500;
