/**
 * Buttons that are as large as their picture, with a little room around it:
 *
 *     const button = new BtnScale();
 *     button.icon = 'icon-mail_png';          // or: button.setMovieClip('effect_circle_light')
 *
 * @namespace misc
 */
import { Button } from '#engine/display/button';
import type { Image } from '#engine/display/image';
import { MClip } from '../animation/mclip.ts';

const ROOM = 1.1;
const NOTHING = { width: 0, height: 0 };

abstract class PictureButton extends Button {
  private expected = NOTHING;

  /** So large will the picture be: until it has come the button keeps its place, and those beside it stay in theirs. */
  expectPicture(width: number, height: number): void {
    this.expected = { width, height };
    this.fit();
  }

  protected override skinned(): void {
    super.skinned();
    this.fit();
    this.iconDisplay?.once('load', this.fit, this);
  }

  protected get pictureSize(): { width: number; height: number } {
    return this.iconDisplay ?? NOTHING;
  }

  protected fit(): void {
    const { pictureSize, expected } = this;
    const { width, height } = pictureSize.width ? pictureSize : expected;
    this.setSize(Math.ceil(ROOM * width), Math.ceil(ROOM * height));
  }
}

export class BtnScale extends PictureButton {
  private clip?: MClip;

  constructor() {
    super('BtnScale');
  }

  /** An animated clip takes the place of the picture. */
  setMovieClip(name: string): void {
    this.iconDisplay?.destroy({ children: true });
    this.clip = this.addChildAt(new MClip(name), 0);
    this.clip.once('load', this.fit, this);
    this.iconDisplay = this.clip as unknown as Image; // the part is called so whatever it is
  }

  protected override get pictureSize() {
    return this.clip ? (this.clip.display?.clip.box ?? NOTHING) : super.pictureSize;
  }

  protected override fit(): void {
    super.fit();
    this.clip?.position.set(this.width / 2, this.height / 2);
  }
}

export class BtnScaleText extends PictureButton {
  lbSize = 20;
  lbColor = 0xffffff;
  lbBold = false;

  constructor() {
    super('BtnScale');
  }

  protected override skinned(): void {
    super.skinned();
    const { lbSize: size, lbColor: textColor, lbBold: bold } = this;
    if (this.labelDisplay) Object.assign(this.labelDisplay, { size, textColor, bold });
  }
}

/** Its caption is a picture too: the text is the picture's name. */
export class BtnScale2pic extends PictureButton {
  constructor() {
    super('BtnScale2pic');
  }

  override get text(): string {
    return `${this.words?.source ?? ''}`;
  }
  override set text(picture: string) {
    if (this.words) this.words.source = picture;
  }

  private get words(): Image | undefined {
    return this.labelDisplay as unknown as Image | undefined;
  }
}
