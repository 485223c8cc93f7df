/**
 * What the war college tells while a player is there.
 *
 * @namespace warCollege
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { warn } from '#framework/log';
import { Compose } from '#framework/values/compose';
import { lasting } from '#player/lasting';
import { getEntrys } from '#ui/entries/entryLists';
import { checkIsOpen } from '#ui/locks';
import { PanelTalentEntry } from '../talent/panelTalentEntry.ts';

declare module '#framework/kuser' {
  interface User {
    warCollege: WarCollegeManager;
  }
}

const GROUP = 'warCollege';

export class WarCollegeManager {
  constructor() {
    // The lock is asked at each event, so a talent panel that opens later in the session needs no
    // new listener.
    addEventListener(def.OPEN_TALENT, (tab?: number) => {
      if (checkIsOpen(def.OpenKey.talent, true)) director.scene.push(new PanelTalentEntry(tab));
    });
    // The sources are gathered at login, so a dot put into kuser.redot after that is not followed.
    addEventListener(evtd.LOGIN, this.followDots, this);
  }

  /** One dot for everything that the college leads to. */
  private followDots(): void {
    const { redot } = kuser;
    // An entry without a redot, or with a name that has no source, yields an empty array, which
    // flatMap drops.
    const dots = Object.values(getEntrys(GROUP) ?? {}).flatMap(({ redot: name }) => {
      if (name && !redot[name]) warn('redot not found =>', name);
      return (name && redot[name]) || [];
    });
    // Sources carry booleans or counts: true and 3 are lit; false, 0 and undefined are not, as NaN
    // > 0 is false.
    const isLit = (value: unknown) => value === true || Number(value) > 0;
    redot.upWarCollege = lasting(new Compose<number, typeof dots>(dots, (all) => Number(all.some(isLit))));
  }
}
