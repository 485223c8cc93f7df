/** @namespace embattle */
import { widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { getHeroQuality } from '#ui/rows/items';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { OtherPlayer } from '../lists/otherPlayer.ts';
import { getActiveFetter } from '../properties/otherProps.ts';
import type { EnabledFetters } from '../records.ts';

/** The name of somebody who fights, and how many of his bonds are switched on. */
export class WidgetHeroAssist extends widget('WidgetHeroAssist') {
  private sid?: string;

  setHeroId(sid: string): void {
    const hero = kuser.heroManage.heroes[sid];
    // Kept even when no hero is found, so that updateFetterNum can count for him once he is there;
    // until then the old texts stay.
    this.sid = sid;
    if (!hero) return;
    this.showName(hero.getFullName(), hero.cid);
    this.updateFetterNum();
  }

  setOtherHero(cid: number, other: OtherPlayer): void {
    // Without the sid of an own hero, a later updateFetterNum does not write the user's bonds over
    // this count.
    this.sid = undefined;
    this.showName(other.getHero(cid).getFullName(), cid);
    this.count(cid, other.otherFetter);
  }

  updateFetterNum(): void {
    // No sid, or a hero who is gone, leaves the number as it was.
    const hero = kuser.heroManage.heroes[this.sid ?? ''];
    if (hero) this.count(hero.cid, kuser.remote.fetch('fettEn', {}));
  }

  private showName(name: string, cid: number): void {
    this.lbName.text = name;
    // A cid without a quality is coloured as quality 0.
    setItemQualityColor(this.lbName, getHeroQuality(cid) ?? 0);
  }

  private count(cid: number, fetters: EnabledFetters): void {
    this.lbAssist.text = String(getActiveFetter({ cid }, fetters).length);
  }
}
