/**
 * A skill as a star on the ring round its hero's lamp.
 *
 * @namespace hero2
 */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { Armature } from '#ui/animation/armature';
import { loadArmatureRes } from '#ui/animation/armatureRes';
import { emptyBox } from '#ui/emptyBox';
import type { Skill } from '../model/skill.ts';
import { bounceArrow, hideArrow, playRaised } from './raised.ts';
import { levelText, skillImages, unlockText } from './skillLooks.ts';

const UNLOCKING = 'YX-TPJN-TX';
const FADE_MS = 200;
/**
 * In milliseconds: two frames at 60 a second take about 33.
 */
const TWO_FRAMES = 33;

/**
 * `gpOld` holds the picture for the present state; `gpUnlockAni` holds a lit one that is visible
 * only during the fade in `unlock`.
 */
export class WidgetHeroSkill extends widget('WidgetHeroSkill') {
  skill?: Skill;
  /** its place in the list, from 1 */
  slot = 0;
  /** he has it already, but its light has not come yet */
  private waits = false;

  setSkill(skill: Skill): void {
    this.skill = skill;
    this.onRefresh();
  }

  /**
   * Draws everything from the skill and undoes a fade too: `gpOld` is opaque again and the lit
   * copy hidden. Calling it repeatedly does no harm.
   */
  onRefresh(): void {
    const { skill, gpOld, gpUnlockAni } = this;
    if (!skill) return;
    // While it waits it counts as level 0: grey pictures, the lock and the text on how to open it.
    const level = this.waits ? 0 : skill.dsLevel.value;
    const images = skillImages(skill.cdata, !level);
    gpUnlockAni.visible = false;
    gpOld.alpha = 1;
    this.gpLv.visible = level > 0;
    this.gpLock.visible = !level;
    this.imIcon.source = images.icon;
    this.imgType.source = images.type;
    if (level) this.lbLv.text = levelText(skill);
    else this.lbUnlockStar.text = unlockText(skill);
  }

  onSelect(): void {
    this.imgSelect.visible = true;
  }

  unSelect(): void {
    this.imgSelect.visible = false;
  }

  /** It stays dark until `playUnlockAni`. */
  awaitLight(): void {
    this.waits = true;
    this.onRefresh();
  }

  /** A star has opened it: the dark picture fades into the lit one. */
  playUnlockAni(): void {
    loadArmatureRes(UNLOCKING, () => {
      // Loading may take longer than the cell stands on the stage.
      if (this.onStage) this.unlock();
    });
  }

  private unlock(): void {
    const { skill, gpOld, gpUnlockAni, gpAni } = this;
    // Must be cleared before the fade ends, or the closing `onRefresh` would draw the dark picture
    // again.
    this.waits = false;
    const images = skillImages(skill?.cdata);
    this.imIconAni.source = images.icon;
    this.imgTypeAni.source = images.type;
    emptyBox(gpAni);
    const light = gpAni.addChild(new Armature(UNLOCKING));
    light.onceAnimComplete(() => emptyBox(gpAni));
    light.play('newAnimation');
    // Ends a fade from an earlier call, so that two of them don't pull at the same alpha.
    for (const part of [gpOld, gpUnlockAni]) removeTweens(part);
    Object.assign(gpUnlockAni, { visible: true, alpha: 0 });
    tween(gpUnlockAni).to({ alpha: 1 }, FADE_MS);
    // At the end `onRefresh` swaps the lit copy for `gpOld`, by then drawn lit as well, provided
    // the skill has a level.
    tween(gpOld)
      .set({ alpha: 1 })
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.onRefresh());
  }

  playUlAnim(): void {
    bounceArrow(this.imArrow, TWO_FRAMES);
  }

  playClip(): void {
    hideArrow(this.imArrow);
    playRaised(this.gpClip);
  }

  /**
   * Stops the looping arrow and an unfinished fade, whose last step would otherwise still refresh
   * the cell.
   */
  protected override leaveStage(): void {
    super.leaveStage();
    for (const part of [this.imArrow, this.gpOld, this.gpUnlockAni]) removeTweens(part);
  }
}
