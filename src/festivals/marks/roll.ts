/**
 * Bubbles that tumble in a globe. After a while each heads for a place to rest as soon as it has bounced once more, and the one
 * that is drawn for the way out.
 *
 *     const roll = new Roll(tokens, drawn, 2);
 *     roll.step(director.tickSec);      once a frame; true when all lie still
 */
type Place = readonly [x: number, y: number];

/** Round the globe's middle. */
export const STOPS: readonly Place[] = [
  [-39, 149],
  [68, 149],
  [-134, 149],
  [158, 149],
  [-200, 90],
  [-108, 61],
  [207, 66],
  [8, 57],
  [120, 57],
  [-178, -2],
  [-59, -34],
  [60, -38],
  [170, -38],
  [-150, -90],
  [10, -120],
  [120, -110],
];
/** Below it. */
export const EXIT: Place = [4, 325];

const RADIUS = 220;
/** It swings between both, once a second. */
const [SLOWEST, FASTEST] = [600, 1000];

export interface Token {
  readonly id: number;
  readonly radius: number;
  x: number;
  y: number;
  /** where it goes; both are 0 when it lies still */
  dx: number;
  dy: number;
  target?: Place | undefined;
}

/** Upwards. */
export function newToken(id: number, radius: number, [x, y]: Place, chance = Math.random): Token {
  const angle = Math.PI * (1 + chance());
  return { id, radius, x, y, dx: Math.cos(angle), dy: Math.sin(angle) };
}

const speedAt = (seconds: number): number => {
  const phase = seconds % 1;
  return SLOWEST + 2 * (FASTEST - SLOWEST) * Math.min(phase, 1 - phase);
};

export class Roll {
  private rollTimer = 0;
  private nextStop = 0;

  constructor(
    private readonly tokens: readonly Token[],
    private readonly drawn: Token,
    private readonly rollTime: number,
    private readonly chance = Math.random,
  ) {}

  step(seconds: number): boolean {
    this.rollTimer += seconds;
    const length = speedAt(this.rollTimer) * seconds;
    const isOver = this.rollTimer > this.rollTime;
    let isMoving = false;
    for (const token of this.tokens) {
      if (token.target) approach(token, length);
      else if (this.tumble(token, length) && isOver) {
        token.target = token === this.drawn ? EXIT : STOPS[this.nextStop++ % STOPS.length];
      }
      if (token.dx || token.dy) isMoving = true;
    }
    return isOver && !isMoving;
  }

  /** True when it has bounced. */
  private tumble(token: Token, length: number): boolean {
    const { x, y, dx, dy, radius } = token;
    const [nextX, nextY] = [x + dx * length, y + dy * length];
    const reach = RADIUS - radius;
    const isOut = nextX * nextX + nextY * nextY > reach * reach;
    if (!isOut) {
      token.x = nextX;
      token.y = nextY;
      return false;
    }
    const distance = Math.hypot(x, y) || 1;
    const [outX, outY] = [x / distance, y / distance];
    const turn = ((this.chance() - 0.5) * Math.PI) / 2;
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    token.x = outX * reach;
    token.y = outY * reach;
    token.dx = -outX * cos + outY * sin;
    token.dy = -outX * sin - outY * cos;
    return true;
  }
}

function approach(token: Token, length: number): void {
  if ((!token.dx && !token.dy) || !token.target) return;
  const [x, y] = token.target;
  const distance = Math.hypot(x - token.x, y - token.y);
  if (distance < length) {
    token.x = x;
    token.y = y;
    token.dx = token.dy = 0;
    return;
  }
  token.dx = (x - token.x) / distance;
  token.dy = (y - token.y) / distance;
  token.x += token.dx * length;
  token.y += token.dy * length;
}
