/** Cells from where the light is to where it stops, both included: three steps at least. */
export function wayTo(target: number, start: number, cells: number, extra: number): number[] {
  const distance = target > start ? target - start : cells - start + target;
  const steps = distance < extra ? distance + cells : distance;
  return Array.from({ length: steps + 1 }, (_, i) => (start + i) % cells);
}
