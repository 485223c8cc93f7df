/**
 * What is worn below the head.
 * A line is one piece of leather: material, dye, cut-out pattern or width, outline. "@part" says which part of the puppet
 * the next lines belong to; every part is drawn around its own joint at 0,0 and faces left. "% x,y a b c" after an
 * outline sets a copy at x,y for each of the angles a, b, c. "$" is the hero's own pattern.
 */
import type { Shelf } from './shelf.ts';

/** Neck, trousers and hands; then what is on the feet. */
export const BODY = `
  @chest
  leaf skin - M-18-84L-12-122H20L22-84Z
  @legNear legFar
  hide trim - M-19-8Q0-20 19-8Q24 40 16 90Q0 102-15 90Q-24 40-19-8Z
  @foreNear foreFar
  leaf skin - M-11 40Q-19 55-9 67Q6 72 13 63Q19 52 11 40Z
  line ink 1.6 M-15 53H1M-13 60H1`;
/**
 * Both shoes name the two shins on one "@" line, so near and far foot share a drawing, and the toe
 * reaches into negative x because the puppet faces left. The shin joint lies 86 below the leg
 * joint, so a shoe top at y -8 falls at 78 on the leg, while the trousers in BODY reach past 90;
 * RIG lists each shin after its leg, so the shoe covers that hem. Keep the overlap or a gap opens
 * at the knee. With nothing turned, the boot sole ends at -188 + 6 + 86 + 90 = -6, just above the
 * root.
 */
export const SHOES: Shelf = {
  boots: `
    @shinNear shinFar
    hide #2c2233 - M-15-8Q0-18 15-8Q19 16 14 44L17 80H-42Q-54 72-46 60Q-22 62-14 44Q-20 16-15-8Z
    leaf #f3e2bd - M-48 77H19V90H-38Q-50 88-48 77Z
    strap metal 5 M-16 8Q0 15 17 8`,
  slippers: `
    @shinNear shinFar
    leaf light - M-12-8Q0-16 12-8Q14 30 9 66H-9Q-15 30-12-8Z
    leaf accent - M-10 62H11L14 84Q4 90-24 89Q-44 88-46 70Q-32 76-10 62Z
    ball metal 5 -42,68`,
};

/**
 * A record may wear several of these at once, as 'dress scarf' in KINDS does. Mail, gown, dress
 * and vest each cover chest, hip, apron, train and arms; pelt and drape add to the chest alone,
 * and cape, flags and scarf hang on the cape joint. BODY draws only hands on the forearms, so a
 * full garment must draw the arms itself: vest adds skin from y 34, under a sleeve ending at 36,
 * to leave no gap. In flags, four angles give four poles, and its lines must repeat the same
 * angles or pennants leave their poles. Unturned, a gown's front hem corner sits at -188 + 4 + 152
 * = -32.
 */
export const WEAR: Shelf = {
  mail: `
    @chest
    hide main $ M-38 14Q-56-24-52-58Q-46-84-16-92L18-94Q48-88 52-60Q54-22 38 14Z
    hide trim cloud M-52-56Q-46-84-16-92L18-94Q48-88 52-60Q34-40 0-38Q-34-40-52-56Z
    strap metal 5 M-51-54Q-34-39 0-37Q34-39 51-58
    strap accent 13 M-26-88Q-2-72 30-92
    @hip
    hide trim plate M-41-14H41Q49 16 47 42Q0 54-45 42Q-47 16-41-14Z
    strap metal 12 M-38-4Q0 5 38-4
    ball metal 13 -28,-2
    ball accent 7 -28,-2
    @apron
    hide main $ M-28-8Q4-16 28-8Q40 46 38 90L2 106L-36 90Q-38 46-28-8Z
    strap accent 6 M-36 90L2 106L38 90
    @train
    hide trim $ M-26-8Q6-16 28-8Q46 46 50 88L16 104L-24 90Q-32 46-26-8Z
    strap accent 6 M-24 90L16 104L50 88
    @armNear armFar
    hide main - M-16-10Q0-22 17-10Q23 22 14 58Q0 69-12 58Q-21 22-16-10Z
    hide main $ M-31 2Q-30-34 4-37Q37-35 37 2Q30 28 6 38Q-24 28-31 2Z
    strap metal 5 M-30 4Q-22 27 6 37Q29 28 36 4
    @foreNear foreFar
    hide accent plate M-14-8Q0-18 15-8Q19 20 13 44Q0 51-12 44Q-19 20-14-8Z
    strap metal 4 M-13 42Q0 49 14 42`,
  gown: `
    @chest
    hide main $ M-36 14Q-52-24-47-58Q-42-84-16-92L18-94Q44-88 47-60Q50-22 36 14Z
    strap light 10 M-17-92Q-24-78-30-62
    strap light 10 M20-94Q4-62-44-22
    @hip
    hide main - M-37-14H37Q42 10 40 34Q0 44-40 34Q-42 10-37-14Z
    strap accent 15 M-33-3Q0 5 33-3
    leaf metal - M-24 2Q-16-8-8 2L-10 14H-22Z
    line accent 4 M-18 14Q-22 50-16 86M-12 14Q-8 50-10 78
    @apron
    hide main $ M-30-8Q4-16 30-8Q46 76 48 152Q4 168-44 152Q-42 76-30-8Z
    strap light 8 M-44 150Q4 166 48 150
    @train
    hide trim - M-26-8Q6-16 30-8Q56 76 66 148Q22 168-26 152Q-34 76-26-8Z
    strap light 8 M-26 150Q22 166 66 146
    @armNear armFar
    hide main $ M-19-8Q0-24 21-8Q28 22 19 60Q0 72-15 60Q-25 22-19-8Z
    @foreNear foreFar
    hide main $ M-16-8Q0-22 18-10Q54 14 84 40Q70 78 28 68L-12 46Q-20 20-16-8Z
    strap light 9 M83 42Q68 76 28 66L-11 46`,
  dress: `
    @chest
    hide main $ M-27 14Q-40-14-42-44Q-38-82-14-90L16-92Q38-86 39-58Q40-22 29 14Z
    strap light 8 M-15-91Q-22-74-28-56
    strap light 8 M18-92Q4-62-38-28
    strap accent 9 M-33-14Q0-2 35-16
    @hip
    hide trim - M-29-14H30Q38 10 38 34Q0 44-36 34Q-36 10-29-14Z
    strap accent 12 M-27-5Q0 3 28-5
    leaf accent - M-6-4Q-30-22-32-4Q-28 12-6-4ZM-6-4Q14-22 18-4Q14 12-6-4Z
    line accent 5 M-8 0Q-18 40-10 84M-4 0Q4 40 0 72
    @apron
    hide trim $ M-26-8Q4-16 26-8Q50 76 52 158Q4 174-52 158Q-42 76-26-8Z
    strap main 9 M-51 155Q4 171 51 155
    @train
    hide main - M-22-8Q6-16 28-8Q62 76 78 154Q26 172-26 156Q-30 76-22-8Z
    strap light 8 M-26 154Q26 170 77 152
    @armNear armFar
    hide main $ M-14-8Q0-20 16-8Q22 22 15 58Q0 70-11 58Q-19 22-14-8Z
    @foreNear foreFar
    hide trim - M-13-8Q0-20 15-10Q50 24 92 62Q70 96 30 74L-11 46Q-17 20-13-8Z
    strap light 7 M91 64Q70 94 30 73L-10 46`,
  vest: `
    @chest
    hide main $ M-36 14Q-50-24-46-58Q-42-84-16-92L18-94Q44-88 46-60Q48-22 36 14Z
    strap trim 9 M-30-84L26 4
    strap accent 11 M-26-88Q-2-74 28-92
    @hip
    hide trim - M-38-14H38Q46 14 44 36Q0 46-42 36Q-44 14-38-14Z
    strap metal 8 M-36-6Q0 3 36-6
    @apron
    leaf main $ M-28-8Q4-16 28-8Q38 34 36 66Q2 78-34 66Q-36 34-28-8Z
    @train
    leaf main $ M-26-8Q6-16 28-8Q44 34 46 64Q12 78-26 66Q-32 34-26-8Z
    @armNear armFar
    leaf main - M-17-10Q0-23 18-10Q24 16 18 36L-15 36Q-22 16-17-10Z
    leaf skin - M-12 34H13L12 60Q0 68-10 60Z
    @foreNear foreFar
    leaf trim plate M-13-8Q0-17 14-8Q18 20 12 44Q0 50-11 44Q-18 20-13-8Z`,
  pelt: `
    @chest
    leaf #c98a3c stripe M-54-40L-58-58L-48-66L-50-82L-34-82L-26-96L-12-88L4-98L18-90L34-98L40-84L54-80L50-64L60-52L46-48L40-34L28-42L14-28L2-40L-12-28L-22-42L-38-32Z`,
  drape: `
    @chest
    hide accent cloud M-6-92L18-94Q48-88 52-60Q54-22 38 14H-20Q10-40-6-92Z
    strap metal 5 M-6-90Q10-40-19 13`,
  cape: `
    @cape
    hide accent cloud M-30-6Q6-20 36-2Q74 90 92 214Q70 206 58 222Q40 206 22 218Q6 202-12 208Q-6 90-30-6Z`,
  flags: `
    @cape
    line ink 6 M0 0V-150 % 0,0 -8 18 44 70
    line metal 3 M0 0V-150 % 0,0 -8 18 44 70
    leaf accent - M0-150L54-112L40-104L50-90L0-74Z % 0,0 -8 18 44 70
    leaf metal - M6-128L26-110L6-94Z % 0,0 -8 18 44 70`,
  scarf: `
    @cape
    leaf accent - M-46 26Q-70-60-30-130Q10-190 76-150Q118-110 96-30Q84 40 120 96Q96 90 92 106Q60 40 76-32Q96-96 64-128Q14-160-14-112Q-44-56-30 20Z
    line light 2 M-40 10Q-58-60-22-122Q14-174 70-140Q108-104 86-30Q74 40 106 94`,
};
