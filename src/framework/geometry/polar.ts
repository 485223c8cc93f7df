/** @namespace global */

/** A vector by its length and angle. */
export class polar {
  constructor(
    public radius = 0,
    public theta = 0,
  ) {}

  copy(): polar {
    return new polar(this.radius, this.theta);
  }

  copyOut(out: polar): polar {
    return out.set(this.radius, this.theta);
  }

  set(radius: number, theta: number): this {
    this.radius = radius;
    this.theta = theta;
    return this;
  }
}
