/** One direction of a scroller: where the content stands, between 0 and its end. */
import { Glide } from './glide.ts';

export interface AxisHost {
  /** the largest position that the content allows now */
  end(): number;
  moved(): void;
  /** a throw has come to rest */
  rested(): void;
}

export class ScrollAxis {
  at = 0;
  readonly glide = new Glide(
    (position) => this.move(position),
    () => this.host.rested(),
  );
  /** set while there was nothing to scroll yet */
  private wanted: number | undefined;

  constructor(private readonly host: AxisHost) {}

  /** Where it stands, or will when its content is there. */
  get position(): number {
    return this.wanted ?? this.at;
  }

  /** Ends a throw and goes to the place, as soon as there is something to scroll. */
  jump(position: number): void {
    if (position === this.position) return;
    this.glide.stop();
    this.wanted = position;
    this.move(position);
  }

  move(position: number): void {
    const end = this.host.end();
    if (end > 0) this.wanted = undefined;
    const at = Math.max(0, Math.min(position, end));
    if (at === this.at) return;
    this.at = at;
    this.host.moved();
  }

  /** Moves along with content that has grown before the view, also during a throw. */
  shift(way: number): void {
    this.glide.position += way;
    this.move(this.at + way);
  }
}
