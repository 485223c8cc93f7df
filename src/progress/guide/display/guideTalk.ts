/** @namespace guide */
import { widget } from '#engine/skins/skinned';
import { getIcon } from '#ui/icons';
import type { Speech } from '../rows.ts';
import { Typewriter } from './typewriter.ts';

export const DEFAULT_HEAD = 'guide_girl_png';
/** above the text, and below it where the hint stands */
const ROOM = 14 + 42;

/** Somebody speaks, and his words are written as he does. */
export class GuideTalk extends widget('GuideTalk') {
  private readonly typewriter = new Typewriter(this.lb_content, () => {
    this.lb_continue.visible = this.hasHint;
  });

  /** The hint says that a tap goes on. */
  constructor(private readonly hasHint = true) {
    super();
    this.lb_continue.visible = false;
  }

  get playing(): boolean {
    return this.typewriter.playing;
  }

  setSpeak({ name = '', content = '', head, scale, pos = [0, 0] }: Speech): void {
    this.currentState = scale ? 'right' : 'left';
    this.showFace(getIcon(head || DEFAULT_HEAD));
    this.lb_name.text = name;
    this.lb_continue.visible = false;
    this.lb_content.text = content;
    this.gpContent.height = this.lb_content.height + ROOM;
    [this.horizontalCenter, this.verticalCenter] = pos;
    this.typewriter.write(content);
  }

  /** As long as his own is on its way, nobody speaks with the face of the one before. */
  private showFace(face: string): void {
    const { img_head } = this;
    if (img_head.source !== face) img_head.source = undefined;
    img_head.source = face;
  }

  /** Shows all at once. */
  setTalkCompetle(): void {
    this.typewriter.complete();
  }

  resetTimer(): void {
    this.typewriter.stop();
  }
}
