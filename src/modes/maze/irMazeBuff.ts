/** @namespace maze */
import { Image } from '#engine/display/image';
import { row } from '#engine/skins/skinned';
import { exact } from '#framework/helpers/numbers';
import { emptyBox } from '#ui/emptyBox';
import { CountryFlagType, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { getJobImage } from '#ui/pictures/heroImages';
import type { BlessingLine } from './blessings.ts';

/**
 * Indexed by `prop`, in the order in which sumBlessings adds up: life, attack, defence.
 */
const PROPERTIES = ['W-YX-ICHP_png', 'W-YX-ICAT_png', 'W-YX-ICFY_png'];
const ICON = 26;

/** What blessings have brought so far: for whom, and how much of what. */
export class IrMazeBuff extends row<BlessingLine>()('IrMazeBuff') {
  override dataChanged(): void {
    const { country, job, prop, v } = this.data;
    // A job of 0 stays 0 and is filtered out, as is an empty flag. If nothing remains, the group
    // is hidden.
    const icons = [job && getJobImage(job), getHeroCountryFlag(country, CountryFlagType.ROUND)].filter(Boolean);
    // The row may be given other data, and icons of the former line would stay beside the new
    // ones.
    emptyBox(this.gpIcon);
    for (const source of icons) this.gpIcon.addChild(Object.assign(new Image(), { source, width: ICON, height: ICON }));
    this.gpIcon.showing = icons.length > 0;
    this.imProp.source = PROPERTIES[prop];
    // The value is a fraction: 0.15 becomes +15%.
    this.lbValue.text = `+${exact(100 * v)}%`;
  }
}
