/** How many units of each record. */
export function countSids(sids: readonly string[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const sid of sids) counts[sid] = (counts[sid] ?? 0) + 1;
  return counts;
}
