/** Which items of a ring are seen, and where each one stands. */
export interface Slot {
  /** the place beside the selected item: -1, 0, 1 … */
  viewPos: number;
  /** from the middle of the carousel to the middle of the item */
  ox: number;
  oy: number;
  /** what else the item looks like there, such as its scale */
  prop?: Readonly<Record<string, number>>;
}

/** The indices of the items between two places, each one once. */
export function itemsBetween(first: number, last: number, length: number): Set<number> {
  const items = new Set<number>();
  if (length)
    for (let place = Math.ceil(first); place <= last; place++) items.add(((place % length) + length) % length);
  return items;
}

/** The shorter way round from the selected item. */
export function nearestWay(place: number, length: number): number {
  const half = length / 2;
  let way = place;
  while (way > half) way -= length;
  while (way < -half) way += length;
  return way;
}

/** The look of an item at a place that may lie between two slots. */
export function lookAt(slots: ReadonlyMap<number, Slot>, place: number): Slot | undefined {
  const from = slots.get(Math.floor(place));
  const to = slots.get(Math.ceil(place));
  if (!from || !to) return from ?? to;
  const t = place - from.viewPos;
  const blend = (a: number, b: number) => a + (b - a) * t;
  const names = Object.entries(from.prop ?? {});
  const prop = Object.fromEntries(names.map(([name, value]) => [name, blend(value, to.prop?.[name] ?? value)]));
  return { viewPos: place, ox: blend(from.ox, to.ox), oy: blend(from.oy, to.oy), prop };
}
