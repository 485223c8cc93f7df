/** What a tier of a ladder shows besides its rewards. */
import type { Offer } from '#activity/offers/offers';
import { table } from '#framework/table';
import type { ItemRow } from '#ui/rows/items';

declare module '#activity/offers/offers' {
  interface Offer {
    title?: string;
    /** pictures: on its button, its name, and what it promises */
    icon?: string;
    name?: string;
    pic?: string;
  }
}

/** The first of its gifts is its best. */
export const bestOf = ({ rewards }: Offer): ItemRow => table.get('item', rewards?.[0]?.[0] ?? 0);
