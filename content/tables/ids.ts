/** Which ids belong to what, so that nobody takes those of others. docs/content.md lists the ranges. */

/** A hero's item and unit. His next forms lie 1000 apart: 630001, 631001, 632001. */
export const heroId = (index: number, form = 0): number => 630_001 + index + 1000 * form;

/**
 * The skills of a hero and of all his forms: 1 the normal attack, 2 the rage skill, from 3 to 9 what lifts his properties.
 */
export const heroSkillId = (baseHero: number, place: number): number => 10 * baseHero + place;

/** Units of soldiers, by class from 1. */
export const soldierIds = [1, 2, 3, 4, 5, 6].map((job) => 660_000 + job);
