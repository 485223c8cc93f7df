/**
 * What events add to each daily task while they run:
 *
 *     withEachTask('smashEgg', (document) => [[hammer, 1]]);
 */
import type { PlayerDocument } from '#framework/protocol';
import type { ItemPair } from './bag.ts';

type Gift = (document: PlayerDocument) => readonly ItemPair[];

const gifts = new Map<string, Gift>();

export const withEachTask = (name: string, gift: Gift): unknown => gifts.set(name, gift);

export const taskGifts = (document: PlayerDocument): ItemPair[] =>
  [...gifts.values()].flatMap((gift) => [...gift(document)]);
