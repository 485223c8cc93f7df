/** Numbers of resident identity cards: 17 digits and a check character (ISO 7064 MOD 11-2). */

/** The first two digits, which name the region. */
const REGIONS =
  '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82 91'.split(' ');

const FORM = /^(\d{2})\d{4}(\d{4})(\d{2})(\d{2})\d{3}[\dx]$/i;

export function isIdNumber(text: string): boolean {
  const [, region, year, month, day] = FORM.exec(text) ?? [];
  return REGIONS.includes(region) && isDay(year, month, day) && checksum(text) === 1;
}

function isDay(year: string, month: string, day: string): boolean {
  const date = new Date(`${year}-${month}-${day}T00:00:00Z`);
  // the 30th of February becomes one in March
  return Number(year) >= 1000 && date.getUTCMonth() + 1 === Number(month) && date.getUTCDate() === Number(day);
}

function checksum(text: string): number {
  const worth = (character: string) => (/x/i.test(character) ? 10 : Number(character));
  return [...text].reduce((sum, character) => (sum * 2 + worth(character)) % 11, 0);
}
