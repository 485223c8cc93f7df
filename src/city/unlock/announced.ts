import { table } from '#framework/table';

/** The player's setting that remembers that a feature was announced to him. */
export const announcedKey = (feature: string): string => `unlock_${feature}`;

/** Settings of somebody who was there when each feature that he can use opened. */
export const allAnnounced = (): Record<string, number> =>
  Object.fromEntries(Object.values(table.getAll('functionOpen') ?? {}).map(({ key }) => [announcedKey(key), 1]));
