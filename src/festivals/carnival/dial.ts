/** The dial of a score: chests stand around it, and a light runs from one to the next as the score grows. */
import { Graphics } from 'pixi.js';
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';
import { emptyBox } from '#ui/emptyBox';
import { tap } from '#ui/tap';
import { IrSevenCarnival2ProgressReward } from './progressReward.ts';
import type { ProgressRow, ScoreRecord } from './records.ts';

const RADIUS = 125;
/** Degrees against the clock, from the right: the way begins at the lower left and ends at the upper right. */
const FROM = -120;
const WAY = 180;
const RUNS_MS = 400;

const angleOf = (share: number): number => ((share * WAY + FROM) * Math.PI) / 180;

export class Dial {
  private readonly light = new Graphics();
  private readonly run = { share: 0 };
  private readonly markers: IrSevenCarnival2ProgressReward[];
  readonly most: number;
  private isShown = false;

  constructor(
    private readonly image: Image,
    place: Group,
    chests: readonly ProgressRow[],
    open: (chest: ProgressRow) => unknown,
  ) {
    this.most = chests.at(-1)?.progress ?? 0;
    emptyBox(place);
    this.markers = chests.map((chest) => {
      const marker = place.addChild(new IrSevenCarnival2ProgressReward());
      const angle = angleOf(chest.progress / this.most);
      marker.x = Math.trunc(Math.cos(angle) * RADIUS);
      marker.y = Math.trunc(-Math.sin(angle) * RADIUS);
      marker.show(chest);
      tap(marker, () => open(chest));
      return marker;
    });
    image.parent?.addChild(this.light);
    image.mask = this.light;
    this.draw();
  }

  /** The first time at once, then the light runs there. */
  show(record: ScoreRecord): void {
    const share = this.most ? Math.min(1, (record.cnt ?? 0) / this.most) : 0;
    for (const marker of this.markers) marker.follow(record, this.isShown);
    removeTweens(this.run);
    if (this.isShown) {
      tween(this.run)
        .to({ share }, RUNS_MS, 'quadOut')
        .onChange(() => this.draw());
    } else {
      this.run.share = share;
      this.draw();
    }
    this.isShown = true;
  }

  destroy(): void {
    removeTweens(this.run);
    for (const marker of this.markers) removeTweens(marker.im);
  }

  private draw(): void {
    const { image, light, run } = this;
    const radius = image.width / 2;
    light.position.set(image.x + radius, image.y + image.height / 2);
    light.clear();
    image.visible = run.share > 0;
    if (!image.visible) return;
    light.moveTo(0, 0).arc(0, 0, radius, -angleOf(0), -angleOf(run.share), true).fill(0xffffff);
  }
}
