/** Names that are put together. The files of texts/en do the same with their English halves. */
export type Pair = readonly [chinese: string, english: string];

/** With a number filled in: "Set {0} gem(s)" is about one gem or several. */
export const counted = ([chinese, english]: Pair, count: number): Pair => [
  chinese.replace('{0}', `${count}`),
  english.replace('{0}', `${count}`).replace('(s)', count === 1 ? '' : 's'),
];
