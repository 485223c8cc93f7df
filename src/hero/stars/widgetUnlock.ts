/** @namespace hero2 */
import { row } from '#engine/skins/skinned';
import { sound } from '#framework/sound';
import { panel } from '#ui/panel';
import { getFetterDesc, type HeroFetter } from '../bonds/fetterDesc.ts';
import '../icons/heroIconBase.ts';
import { Hero } from '../model/hero.ts';
import { getHero } from '../model/newHeroes.ts';
import { Announcement } from './announcement.ts';

const BOUND = 200220;

/** Bonds that have just been switched on. */
export class WidgetUnlock extends panel('WidgetUnlock', {}, Announcement) {
  /**
   * `bonds` is assigned only once `super()` has returned, so it is read in `onCreate` and not
   * during the base constructor.
   */
  constructor(private readonly bonds: readonly HeroFetter[]) {
    super();
  }

  protected override get stage() {
    return this.effect;
  }
  protected override get words() {
    return [this.image, this.group, this.list];
  }

  override onCreate(): void {
    // The list has its rows before the base class's `onCreate` runs, so `words` then names a
    // filled list.
    this.list.itemRenderer = WidgetUnlockItem;
    this.list.data = this.bonds;
    super.onCreate();
    sound.play(BOUND);
  }
}

export class WidgetUnlockItem extends row<HeroFetter>()('WidgetUnlockItem') {
  override dataChanged(): void {
    const [cid, fid] = this.data;
    // When `getHero` finds nobody for the cid, a hero made from the cid alone gives the icon its
    // picture.
    this.hi.setHero(getHero(cid) ?? Hero.fromCid(cid));
    getFetterDesc(cid, fid, this.info);
  }
}
