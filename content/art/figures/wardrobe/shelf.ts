/** A shelf of the wardrobe: drawings by the word that a hero's record uses for them. */
export type Shelf = Record<string, string>;
