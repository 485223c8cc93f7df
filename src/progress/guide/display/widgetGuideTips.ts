/** @namespace guide */
import { widget } from '#engine/skins/skinned';
import { Typewriter } from './typewriter.ts';

/** A story's own words, on the whole screen. */
export class WidgetGuideTips extends widget('WidgetGuideTips2') {
  private readonly typewriter = new Typewriter(this.lbDesc, () => {
    this.lbTips.visible = true;
  });

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, eventMode: 'none' });
  }

  get playing(): boolean {
    return this.typewriter.playing;
  }

  setSpeak({ content = '' }: { content?: string }): void {
    const { lbDesc } = this;
    this.lbTips.visible = false;
    lbDesc.text = content;
    lbDesc.height = undefined;
    const { height } = lbDesc;
    lbDesc.height = height; // the first line stands where it will stay
    this.typewriter.write(content);
  }

  /** Shows all at once. */
  setTalkCompetle(): void {
    this.typewriter.complete();
  }

  resetTimer(): void {
    this.typewriter.stop();
  }
}
