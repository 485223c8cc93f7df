/** Flat pictures need six numbers: a point x, y goes to a·x + c·y + tx, b·x + d·y + ty. Pixi's matrices fit as well. */

export interface Affine {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/** A place: angles in radians, x and y axes turned by `rotation`, the y axis by `skew` more. */
export interface Transform {
  x: number;
  y: number;
  rotation: number;
  skew: number;
  scaleX: number;
  scaleY: number;
}

export const still = (): Affine => ({ a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 });

export function setTransform(out: Affine, { x, y, rotation, skew, scaleX, scaleY }: Transform): Affine {
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  out.a = cos * scaleX;
  out.b = sin * scaleX;
  out.c = -(skew ? Math.sin(rotation + skew) : sin) * scaleY;
  out.d = (skew ? Math.cos(rotation + skew) : cos) * scaleY;
  out.tx = x;
  out.ty = y;
  return out;
}

/** First `inner`, then `outer`. `out` may be one of them. */
export function multiply(out: Affine, outer: Affine, inner: Affine): Affine {
  const { a, b, c, d, tx, ty } = outer;
  const { a: e, b: f, c: g, d: h, tx: x, ty: y } = inner;
  out.a = a * e + c * f;
  out.b = b * e + d * f;
  out.c = a * g + c * h;
  out.d = b * g + d * h;
  out.tx = a * x + c * y + tx;
  out.ty = b * x + d * y + ty;
  return out;
}

export function invert({ a, b, c, d, tx, ty }: Affine): Affine {
  const area = a * d - b * c;
  return {
    a: d / area,
    b: -b / area,
    c: -c / area,
    d: a / area,
    tx: (c * ty - d * tx) / area,
    ty: (b * tx - a * ty) / area,
  };
}

export const affineOf = ([a, b, c, d, tx, ty]: number[]): Affine => ({ a, b, c, d, tx, ty });
