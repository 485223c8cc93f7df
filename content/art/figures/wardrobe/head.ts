/**
 * Faces, hair and beards.
 * A line is one piece of leather: material, dye, cut-out pattern or width, outline. "@part" says which part of the puppet
 * the next lines belong to; every part is drawn around its own joint at 0,0 and faces left. "% x,y a b c" after an
 * outline sets a copy at x,y for each of the angles a, b, c. "$" is the hero's own pattern.
 */
import type { Shelf } from './shelf.ts';

/** Nose length, nose drop, brow ridge, chin, jaw, smile. */
export const FACES: Record<
  string,
  [nose: number, drop: number, ridge: number, chin: number, jaw: number, smile: number]
> = {
  young: [0, 0, 0, 0, 0, 0.4],
  lady: [-6, -3, -1, -2, -4, 1],
  hero: [2, 1, 3, 2, 3, 0],
  fierce: [3, 3, 6, 5, 8, -1],
  sly: [7, 5, 0, 3, -3, 0.8],
  elder: [5, 6, 3, 6, -1, 0.6],
  broad: [-1, 2, 2, 0, 10, 0],
};
/** Drawn over every face: hair, ear, nostril. */
export const HEAD = `
  line pen 1.8 M-53-51Q-48-55-46-50
  leaf hair - M-41-108Q-22-116-8-100Q2-86-3-64Q-5-54-1-42Q6-52 12-46Q20-34 30-30Q54-48 50-92C46-138-28-140-41-108Z
  line shine 1.6 M-30-114Q10-118 22-72M-14-124Q30-124 36-72
  leaf skin - M3-74Q13-84 18-72Q20-58 10-51Q4-50 5-60Z
  line ink 2 M8-72Q14-72 11-60`;

export const EYES: Shelf = {
  phoenix: `
    wash #fffaf0 - M-50-70Q-38-83-12-80Q-28-66-50-70Z
    dot ink 5 -36,-74
    line ink 3.4 M-51-70Q-38-85-3-86
    line ink 1.5 M-46-68Q-30-63-15-76`,
  round: `
    wash #fffaf0 - M-51-71Q-46-88-32-88Q-18-86-13-75Q-24-61-36-61Q-47-62-51-71Z
    dot ink 5.5 -37,-75
    line ink 3.4 M-52-71Q-46-89-32-89Q-17-87-8-78
    line ink 1.5 M-50-69Q-44-60-34-60Q-22-61-14-72`,
  narrow: `
    wash #fffaf0 - M-50-70Q-32-79-12-82Q-28-68-50-70Z
    dot ink 3.8 -36,-73
    line ink 3.6 M-51-70Q-32-81-4-88
    line ink 1.5 M-46-68Q-30-66-16-77`,
  soft: `
    wash #fffaf0 - M-49-69Q-41-85-26-84Q-16-82-10-78Q-24-64-49-69Z
    dot ink 6.4 -34,-75
    line ink 3.6 M-50-68Q-41-87-26-86Q-14-84 0-90
    line ink 1.3 M-43-67Q-28-62-14-75
    wash #f0705a55 - M-32-54C-32-62-24-66-17-65C-8-64-4-58-6-52C-8-45-15-42-21-43C-28-44-32-48-32-54Z`,
  calm: `
    line ink 3.4 M-50-74Q-34-63-6-80
    line ink 1.5 M-44-82Q-28-88-10-84`,
  patch: `
    leaf ink - M-52-76Q-40-90-20-86Q-14-72-26-62Q-44-58-52-76Z
    line ink 4 M-46-92L10-62M-30-62L4-100
    ball metal 3 -35,-75`,
};

export const BROWS: Shelf = {
  sword: 'wash hair - M-53-85Q-34-101 0-105Q-6-98-20-95Q-40-91-50-80Z',
  worm: 'wash hair - M-55-84Q-44-99-28-95Q-14-91-2-106Q-2-90-18-86Q-32-86-50-79Z',
  flame: 'wash hair - M-57-86Q-48-97-40-93Q-38-105-28-99Q-24-110-14-104Q-8-112 4-112Q0-96-20-91Q-40-87-54-78Z',
  thin: 'wash hair - M-51-88Q-32-104-2-98Q-32-100-50-85Z',
  knit: 'wash hair - M-55-80Q-40-89-4-106Q-10-93-26-88Q-42-83-52-75Z',
  long: 'wash hair - M-55-88Q-36-101-12-93Q2-85 2-56Q-5-78-18-85Q-38-91-52-83Z',
};

/** Painted faces. */
export const PAINT: Shelf = {
  wing: 'wash light - M-56-68Q-40-50-14-56Q6-66 16-106Q0-114-20-109Q-44-106-56-88Z',
  blaze: 'wash accent - M-47-92Q-36-98-32-112Q-42-108-47-92Z',
  bloom: 'ball accent 3 -46,-94 -42,-99 -50,-99',
  moon: 'wash metal - M-42-108Q-32-106-34-96Q-42-94-46-99Q-38-98-42-108Z',
  lines: 'line ink 1.8 M-28-50Q-18-42-20-30M-36-104Q-26-108-14-106M-22-56Q-10-46-12-34',
};

export const HAIR: Shelf = {
  long: `
    @locks
    hide hair - M-24-24Q6-40 20-10Q34 50 22 112Q14 124 8 108Q2 122-6 106Q-10 60-18 26Z
    line shine 1.6 M0-10Q14 40 8 96M-10-6Q4 40 0 84`,
  wild: `
    @locks
    leaf hair - M-30-46Q4-62 30-40L58-52L44-24L74-16L46 0L70 22L38 20L50 52L20 32L16 58L0 30L-16 40L-20 8Z
    line shine 1.6 M0-30L40-22M4-14L44 2M2 2L34 26`,
  tail: `
    @plume
    leaf hair - M-14 4Q-10-26 22-28Q70-24 74 40Q76 90 50 122Q56 70 38 30Q24 4-14 4Z
    line shine 1.6 M12-14Q52-10 60 60
    strap accent 8 M4-24Q16-12 10 4`,
};

/** The beard hangs from the chin. */
export const BEARDS: Shelf = {
  short: `
    leaf hair - M-15-10Q-4-18 10-6Q0-8-6-4Z
    leaf hair - M-8 8Q6 22 22 12Q10 34-8 38Q-14 24-8 8Z`,
  tache: 'leaf hair - M-17-10Q-2-20 12-8Q24-6 30-22Q32 2 14 2Q-2 0-8-5Z',
  three: `
    leaf hair - M-14-10Q0-16 6-2Q14 26 2 58Q2 22-6-4Z
    leaf hair - M-10 8Q6 20 18 12Q10 56-6 84Q-14 46-10 8Z`,
  long: `
    hide hair - M-9 4Q8 22 36-6Q40 40 26 96Q20 120 10 132Q8 120 4 128Q-2 112-8 122Q-16 60-9 4Z
    leaf hair - M-16-11Q-2-18 8-4Q18 40 4 92Q6 30-8-4Z
    line shine 1.6 M12 18Q14 70 8 116M24 10Q26 60 16 108M0 18Q-4 70-4 106`,
  full: `
    hide hair - M-9 4Q8 22 40-18L48-16Q50 30 34 64Q10 84-12 66Q-16 30-9 4Z
    leaf hair - M-17-10Q-2-20 12-8Q22 4 20 18Q6 4-8-4Z
    line shine 1.6 M10 18Q12 46 8 66M26 8Q28 36 22 60M-2 16Q-6 40-4 62`,
  bush: `
    leaf hair - M-8 2Q8 18 40-20L60-30L56-8L78 0L54 14L66 36L40 34L40 60L20 44L8 66L0 42L-20 52L-14 26L-30 20Z
    leaf hair - M-18-10Q-4-22 14-8L28 4L10 2L16 14L-8-4Z
    line shine 1.6 M34 2L56 20M22 12L34 42M6 16L8 44`,
};
