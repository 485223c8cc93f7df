/**
 * Whether a hero wears a piece. Its `heroSid` names the hero; nobody is -1, as a number or a text.
 *
 * @namespace util
 */
type HeroSid = string | number | null | undefined;

export function checkNoWearing(heroSid: HeroSid): boolean {
  return !heroSid || String(heroSid) === '-1';
}

export const checkInWearing = (heroSid: HeroSid): boolean => !checkNoWearing(heroSid);

export const checkIsWear = (item: { heroSid?: HeroSid }): boolean => checkInWearing(item.heroSid);
