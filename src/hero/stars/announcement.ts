/**
 * Announces something great: an effect plays alone, then the words come out of its light, stay for three seconds and go.
 * Only then can they be tapped away.
 */
import type { Box } from '#engine/display/box';
import type { TweenGroup } from '#engine/display/tweenGroup';
import type { Label } from '#engine/text/label';
import { noop } from '#framework/helpers/shared';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { loadMovieClipRes } from '#ui/animation/clipRes';
import { playMclipEffect } from '#ui/animation/playMclipEffect';
import { tap } from '#ui/tap';
import { View } from '#ui/view';

const EFFECT = 'JH-JHTX01';
/** Who knows that one comes loads it before. */
export const loadAnnouncement = (): void => loadMovieClipRes(EFFECT, noop);

const ALONE_MS = 500;
const STAYS = 3;

export interface Announcement {
  desc: Label;
  born: TweenGroup;
}

export class Announcement extends View {
  /** where the effect plays */
  protected get stage(): Box {
    return this;
  }
  /** what comes out of the light */
  protected get words(): readonly Box[] {
    return [];
  }
  private mayClose = false;

  override onCreate(): void {
    this.desc.visible = false;
    this.showWords(false);
    playMclipEffect(EFFECT, this.stage);
    tap(this, () => this.mayClose && this.close());
    this.setTimeout(this.bear, this, ALONE_MS);
  }

  private showWords(visible: boolean): void {
    for (const part of this.words) part.visible = visible;
  }

  private bear(): void {
    this.showWords(true);
    this.getTweenGroupControl(this.born).play(0, (isOver) => isOver && this.countDown());
  }

  private countDown(): void {
    let left = STAYS;
    const tell = () => {
      this.desc.text = str('lbAutoClose', left);
    };
    this.mayClose = true;
    this.config.tapOutsideClose = true;
    this.desc.visible = true;
    tell();
    this.setInterval(
      () => {
        left--;
        if (left) tell();
        else this.close();
      },
      null,
      OneSecond,
    );
  }
}
