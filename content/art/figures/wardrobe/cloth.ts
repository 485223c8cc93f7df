/** Dyes, cut-out patterns, and what a hero wears unless the record says otherwise. */
import type { Figure } from '../figure.ts';

/** What a hero is unless the record says otherwise. */
export const KINDS: Record<string, Partial<Figure>> = {
  male: { face: 'young', eye: 'phoenix', brow: 'sword', wear: 'mail', cut: 'scale', skin: '#ffe0ae', hair: '#2b1a1c' },
  female: {
    face: 'lady',
    eye: 'soft',
    brow: 'thin',
    wear: 'dress scarf',
    cut: 'bloom',
    skin: '#fff0da',
    hair: '#2b1a1c',
  },
  elder: {
    face: 'elder',
    eye: 'calm',
    brow: 'long',
    beard: 'long',
    wear: 'gown',
    cut: 'cloud',
    skin: '#ffe0ae',
    hair: '#d6cec0',
  },
};

/** Cut-out patterns: tile width, tile height, holes. */
export const CUTS: Record<string, [width: number, height: number, holes: string]> = {
  scale: [
    18,
    14,
    'M2 1Q9 12 16 1Q14 10 9 10Q4 10 2 1ZM-7 8Q0 19 7 8Q5 17 0 17Q-5 17-7 8ZM11 8Q18 19 25 8Q23 17 18 17Q13 17 11 8ZM11-6Q18 5 25-6Q23 3 18 3Q13 3 11-6ZM-7-6Q0 5 7-6Q5 3 0 3Q-5 3-7-6Z',
  ],
  plate: [14, 22, 'M2 1H6V8Q4 12 2 8ZM9 12H13V19Q11 23 9 19Z'],
  mount: [20, 18, 'M10 2L17 6V8L10 5L3 8V6ZM9 6H11V13H9ZM0 11L7 15V17L0 14L-7 17V15ZM20 11L27 15V17L20 14L13 17V15Z'],
  cloud: [
    44,
    34,
    'M4 14Q4 5 13 5Q21 5 22 12Q30 9 32 16Q24 13 21 17Q20 9 13 9Q8 9 8 14Q8 18 12 18Q15 18 14 14Q19 18 14 21Q5 22 4 14ZM28 30Q28 23 35 23Q42 23 42 30Q39 26 35 26Q32 26 31 30Z',
  ],
  wave: [28, 16, 'M0 14Q4 2 14 2Q24 2 28 14Q22 6 14 6Q6 6 0 14ZM6 14Q9 9 14 9Q19 9 22 14Q18 12 14 12Q10 12 6 14Z'],
  fret: [20, 20, 'M2 2H18V16H6V7H13V12H10V10H11V9H8V14H16V4H4V18H2Z'],
  coin: [
    24,
    24,
    'M12 2Q20 4 22 12Q16 10 12 2ZM22 12Q20 20 12 22Q14 16 22 12ZM12 22Q4 20 2 12Q8 14 12 22ZM2 12Q4 4 12 2Q10 8 2 12Z',
  ],
  bloom: [
    30,
    30,
    'M15 8Q19 2 22 7Q23 12 16 13Q24 11 25 16Q24 21 17 16Q21 23 16 25Q11 24 14 17Q8 22 6 17Q6 12 13 14Q6 11 9 7Q13 4 15 8Z',
  ],
  star: [28, 28, 'M7 0Q7 7 14 7Q7 7 7 14Q7 7 0 7Q7 7 7 0ZM21 16Q21 21 26 21Q21 21 21 26Q21 21 16 21Q21 21 21 16Z'],
  curl: [22, 20, 'M2 9Q2 2 9 2Q15 2 15 8Q15 13 10 13Q6 13 6 9Q10 11 11 8Q9 4 2 9ZM14 18Q14 13 20 13Q17 15 18 19Z'],
  weave: [12, 12, 'M0 0H6V2H0ZM6 6H12V8H6ZM2 3H4V9H2ZM8 9H10V12H8ZM8 0H10V3H8Z'],
  stripe: [34, 26, 'M2 4Q14 8 28 2Q16 14 2 4ZM14 18Q24 22 34 16Q26 26 14 18Z'],
};

/** Main, trim and accent dyes of the factions 魏 蜀 吴 群; metals by quality. */
export const DYES = [
  [],
  ['#2f62b0 #1d2a4e #c8972c', '#5f4a9e #232650 #3fa3a8', '#2a86a0 #1c3552 #d0503a', '#4a5068 #7a2a34 #d0a04a'],
  ['#2f8a56 #17403a #c8281e', '#86962c #2c4a34 #b83a22', '#2a8a84 #1c3a4a #d0503a', '#4a4a58 #2c5a40 #b8281e'],
  ['#c8381e #5a1c24 #e8b03a', '#d8742a #6a2a1c #2f7a74', '#a8263e #3c1c34 #e0a83e', '#b85a3a #2c4a52 #f0c45a'],
  ['#7d46a0 #35224a #e07a28', '#b8862c #4a3020 #8a3a7c', '#54485c #2c2030 #c8381e', '#c8508a #5a2a68 #f0b04a'],
];
/**
 * Each quality maps to one single colour, unlike a DYES entry, which packs main, trim and accent
 * into one string parted by spaces. Qualities run from 3 to 7 and nothing is held below or above
 * them: METALS[5] gives '#dca03c', while METALS[2] gives undefined, and the Record type accepts
 * such a lookup without complaint. A new quality therefore needs its own key here before a figure
 * can use it. DYES differs in this too, since it is indexed from 0 and keeps an empty list in that
 * first place.
 */
export const METALS: Record<number, string> = { 3: '#b07a48', 4: '#b4b8bc', 5: '#dca03c', 6: '#f0b440', 7: '#ffcc4e' };
