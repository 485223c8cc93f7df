/** Which talents each one leads to. The screen draws a line for each way, two from a talent at most. */
export const leadsTo: Readonly<Record<number, readonly number[]>> = {
  1: [2, 3],
  2: [4, 5],
  3: [6, 7],
  4: [8],
  5: [9],
  6: [9],
  7: [10],
  8: [11],
  9: [12],
  10: [13],
  11: [14],
  12: [14, 15],
  13: [15],
  14: [],
  15: [],
};

export const talentIds = Object.keys(leadsTo).map(Number);

export const parentsOf = (id: number): number[] => talentIds.filter((other) => leadsTo[other].includes(id));
