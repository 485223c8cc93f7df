/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { ViewAgent } from '#ui/viewAgent';

/** An egg that a hammer breaks. What is in it, and whether it is whole, the game around it knows. */
export class WidgetEgg extends widget('Egg') {
  private readonly agent = new ViewAgent(this);

  /** Which of the three it is, from 0. */
  setResId(index: number): void {
    const look = `zjd_egg_0${index + 1}`;
    this.imEggFull.source = `${look}_png`;
    this.imEggHalf.source = `${look}_break_png`;
  }

  setLive(): void {
    this.show(true, false, false);
  }

  setBreak(): void {
    this.show(false, true, false);
  }

  /** All of it is there, and the blow moves it. */
  setSmash(): void {
    this.show(true, true, true);
  }

  private show(isWhole: boolean, isBroken: boolean, isStruck: boolean): void {
    const { imEggFull, imEggHalf } = this;
    Object.assign(imEggFull, { visible: isWhole, alpha: 1 });
    Object.assign(imEggHalf, { visible: isBroken, alpha: 1 });
    for (const part of [this.imScar1, this.imScar2, this.imHammer]) part.visible = isStruck;
  }

  /** `done` is not called when the egg leaves the screen before its end. */
  playSmash(done: () => unknown): void {
    this.setSmash();
    this.agent.getTweenGroupControl(this.smash).play(0, (isOver) => {
      if (!isOver) return;
      this.setBreak();
      done();
    });
  }

  playRefresh(): void {
    this.setLive();
    this.agent.getTweenGroupControl(this.respawn).play();
  }
}
