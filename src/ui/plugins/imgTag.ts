/**
 * A picture at a place of its host, such as "new" on a button.
 *
 * @namespace com
 */
import { Image } from '#engine/display/image';
import { toBool } from '#framework/helpers/conversions';
import type { AnySource } from '#framework/values/dataSource';
import { removeSelf } from '../placing.ts';
import { HostWatch } from './hostWatch.ts';
import { Ornament } from './ornament.ts';

/**
 * The picture is built the first time it has to show, so a tag that stays hidden adds no child to
 * its host.
 */
export class ImgTag extends Ornament {
  private readonly place: Pick<Image, 'top' | 'left' | 'bottom' | 'right'>;
  private image: Image | undefined;
  private readonly shownBy = new HostWatch();

  /** Distances from the host's edges; those that are left out decide nothing. */
  constructor(
    private source: string,
    top?: number | null,
    left?: number | null,
    bottom?: number | null,
    right?: number | null,
    private readonly scale?: number | null,
  ) {
    super();
    // Null becomes undefined, while 0 stays a real distance: (-12, null, null, -12) sets top and
    // right only.
    this.place = {
      top: top ?? undefined,
      left: left ?? undefined,
      bottom: bottom ?? undefined,
      right: right ?? undefined,
    };
  }

  get show(): boolean {
    return !!this.image?.visible;
  }
  set show(on: boolean) {
    // Without a host, switching on does nothing and is not remembered, so install has to come
    // first.
    if (on && !this.image && this.host) this.image = this.host.addChild(this.makeImage());
    if (this.image) this.image.visible = !!on;
  }

  get src(): string {
    return this.source;
  }
  set src(source: string) {
    // Kept even while there is no picture, since makeImage reads it later.
    this.source = source;
    if (this.image) this.image.source = source;
  }

  showBindWithDs(source: AnySource): void {
    this.shownBy.follow(this.host, source, (value) => {
      this.show = toBool(value);
    });
  }

  private makeImage(): Image {
    const scale = this.scale ?? 1;
    return Object.assign(new Image(), { source: this.source, ...this.place, scaleX: scale, scaleY: scale });
  }

  protected override onUninstall(): void {
    this.shownBy.drop();
    if (this.image) removeSelf(this.image);
    // With the field empty, the next install builds a new picture from the current source.
    this.image = undefined;
  }
}
