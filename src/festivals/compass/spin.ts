/**
 * How a hand turns: it gains speed, runs on, and brakes so that it comes to rest where it should. Degrees and seconds.
 *
 *     const spin = new Spin(hand.angle, 3);        to the third of eight sectors
 *     hand.angle = spin.step(seconds);             once a frame, until `isOver`
 */
import { getConst } from '#framework/lookups';

export const SECTORS = 8;
const SECTOR = 360 / SECTORS;
const ROUNDS = 10;
const CRUISE = 1000;
/** While it brakes. */
const SLOWEST = 50;
/** A frame that comes late moves it no further. */
const LONGEST = 0.1;

export class Spin {
  private readonly endPosition: number;
  private readonly rises = getConst('TURNTABLE_ADDV_TIME', 1);
  private readonly gain = getConst('TURNTABLE_ADDV_AV', CRUISE);
  private readonly loss = getConst('TURNTABLE_LESSV_AV', (CRUISE - SLOWEST) / 4);
  /** how long it runs on */
  private readonly avgT: number;
  private lastPosition: number;
  private speed = 0;
  private difftime = 0;

  /** Sector 0 is the last one. */
  constructor(from: number, sector: number) {
    this.lastPosition = from % 360;
    this.endPosition = 360 * ROUNDS + SECTOR * (sector || SECTORS);
    const [most, least, brakes] = [
      getConst('MAX_V', CRUISE),
      getConst('MIN_V', SLOWEST),
      getConst('TURNTABLE_LESSV_TIME', 4),
    ];
    const way = this.endPosition - this.lastPosition - (this.rises * most) / 2 - ((least + most) * brakes) / 2;
    this.avgT = way / most;
  }

  /** It has passed its aim. */
  get isOver(): boolean {
    return this.lastPosition > this.endPosition;
  }

  step(seconds: number): number {
    const passed = Math.min(seconds, LONGEST);
    this.difftime += passed;
    if (this.difftime < this.rises) this.speed += this.gain * passed;
    else if (this.difftime < this.rises + this.avgT) this.speed = CRUISE;
    else this.speed = Math.max(SLOWEST, this.speed - this.loss * passed);
    this.lastPosition += this.speed * passed;
    return this.lastPosition;
  }
}
