/** @namespace runic */

/** From this quality on runes rise in rank. */
export const RUNIC_RANK_LEVE = 6;
