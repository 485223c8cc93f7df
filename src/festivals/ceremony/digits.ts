/** The digits below the gold leaf: so many lie where the lucky number has them, all others differ from it. */
export interface Digit {
  digit: string;
  isLucky: boolean;
}

const TEN = 10;

const below = (count: number, random: () => number): number => Math.floor(random() * count);

export function scratchDigits(lucky: string, right: number, random = Math.random): Digit[] {
  const rest = [...lucky].map((_, place) => place);
  const places = Array.from({ length: right }, () => rest.splice(below(rest.length, random), 1)[0]);
  return [...lucky].map((digit, place) => {
    const isLucky = places.includes(place);
    // one of the nine others
    const other = (Number(digit) + 1 + below(TEN - 1, random)) % TEN;
    return { digit: isLucky ? digit : String(other), isLucky };
  });
}
