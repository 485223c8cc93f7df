/** Names that are put together. The files of texts/en do the same with their English halves. */
export type Pair = readonly [chinese: string, english: string];
