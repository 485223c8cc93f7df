/**
 * Helmets, caps and headdresses.
 * A line is one piece of leather: material, dye, cut-out pattern or width, outline. "@part" says which part of the puppet
 * the next lines belong to; every part is drawn around its own joint at 0,0 and faces left. "% x,y a b c" after an
 * outline sets a copy at x,y for each of the angles a, b, c. "$" is the hero's own pattern.
 */
import type { Shelf } from './shelf.ts';

export const HATS: Shelf = {
  // war helmets
  guard: 'hide trim plate M2-96L50-98Q62-60 58-14Q42-6 24-14Q22-48 2-62Z',
  dome: `
    hide main $ M-50-104Q-56-148-10-158Q2-160 14-157Q58-146 55-87Q2-124-50-104Z
    strap metal 9 M-52-103Q0-125 57-86`,
  spike: `
    leaf metal - M-8-156Q-4-166 2-190Q8-166 12-156Z
    ball metal 8 2,-160`,
  tassel: `
    @plume
    leaf accent - M-10-26Q8-46 34-30Q60-10 60 34Q46 26 44 40Q34 22 26 36Q22 4 8-8Q-6-10-10-26Z
    leaf metal - M-14-28Q-12-44-4-50Q4-42 4-28Z`,
  crest: `
    leaf metal - M-52-104Q-76-120-62-146Q-60-136-52-140Q-52-154-36-158Q-42-142-32-136Q-26-120-36-108Z
    ball accent 7 -47,-123`,
  wing: `
    leaf metal - M0 0Q24-20 78-24Q60-6 36 0Q20 12 0 8Z % 8,-92 -44 -24 -4
    ball accent 8 12,-92`,
  horns: `
    leaf #ecdcb4 - M-30-128Q-86-134-84-200Q-66-160-16-152Z
    leaf #ecdcb4 - M22-150Q74-154 80-212Q98-154 46-122Z
    line ink 2 M-56-150L-46-138M-70-166L-60-156M62-160L72-148M70-176L82-168`,
  balls: `
    ball accent 9 -48,-116 -14,-133 20,-130
    ball metal 9 -32,-126 4,-134 36,-122`,
  lion: `
    hide main curl M-60-100Q-80-118-64-134Q-62-160-20-164Q30-170 52-136Q64-106 54-84Q30-106 2-110Q-8-100-14-108Q-20-97-27-108Q-33-96-40-106Q-47-94-50-103Z
    leaf main - M2-158Q8-190 32-180Q40-158 26-148Z
    leaf metal - M-54-140Q-38-156-16-142Q-36-146-54-134Z
    wash light - M-50-130Q-36-142-22-130Q-36-120-50-130Z
    dot ink 5 -38,-131
    ball accent 6 -66,-118`,
  // caps
  coronet: `
    leaf metal - M-16-124Q-26-148-14-166L-2-152L6-176L14-152L28-164Q36-142 26-122Q4-132-16-124Z
    line ink 6 M-34-134L48-144
    line metal 3 M-34-134L48-144
    ball accent 6 6,-142`,
  knot: `
    leaf hair - M-6-124Q-22-158 6-164Q34-160 22-124Z
    strap accent 7 M-12-128Q6-136 28-126`,
  silk: `
    hide main - M-49-104L-56-158Q-50-176-30-172L40-178Q62-172 58-146L54-87Q2-124-49-104Z
    line light 3 M-32-118Q-38-146-34-168M-10-124Q-14-150-12-172M14-124Q14-152 12-174M36-114Q40-146 36-174
    strap trim 10 M-51-103Q0-125 56-86
    ball metal 7 -48,-110
    @plume
    hide main - M12 18Q30 8 40 20Q62 76 54 122Q40 112 30 124Q32 70 12 18Z`,
  hood: `
    hide main cloud M-50-103Q-60-150-22-164Q-6-176 10-164Q62-160 64-98Q66-44 78-4Q46 8 20-8Q24-40 14-64Q8-98-2-108Q-24-114-50-103Z
    strap metal 7 M-52-102Q-24-114 2-106Q16-94 16-60
    ball accent 12 -50,-120`,
  gauze: `
    leaf trim - M44-104Q94-118 134-102Q138-92 130-88Q88-98 46-90Z
    hide trim - M-49-104L-48-126Q-30-134-12-130L-14-164Q14-180 46-162Q60-130 54-87Q2-124-49-104Z
    strap metal 6 M-50-104Q0-125 56-87
    leaf accent - M-48-112Q-44-122-34-120L-32-108Q-40-106-48-112Z`,
  steps: `
    hide trim - M-48-104L-52-130L-24-134L14-186Q46-186 52-160L54-87Q2-124-48-104Z
    line light 3 M-44-124L-18-128L18-176M-12-122L28-170
    leaf metal - M-54-128L-50-150L-28-152L-24-132Z
    strap metal 6 M-50-104Q0-125 56-87
    line accent 4 M4-104Q-4-60-14-16`,
  wrap: `
    hide main $ M-50-103Q-52-150-8-162Q26-168 50-144Q60-118 55-86Q2-124-50-103Z
    leaf accent - M34-150Q40-190 74-204Q66-180 84-178Q76-150 44-138Z
    leaf accent - M44-140Q74-152 104-136Q88-130 94-116Q68-112 44-128Z
    ball metal 7 40,-140
    strap accent 8 M-51-102Q0-125 56-86
    @plume
    leaf main - M34 0Q62 16 66 70Q70 110 92 132Q72 134 62 146Q38 90 26 16Z`,
  kerchief: `
    hide accent $ M-50-102Q-52-146-8-156Q52-156 55-86Q2-124-50-102Z
    strap metal 6 M-51-102Q0-124 56-86
    leaf #e8e0d0 - M20-140Q40-206 86-214Q84-164 36-134Z
    line ink 1.6 M30-142Q48-186 78-206
    ball metal 7 12,-40 20,-30
    @plume
    leaf accent - M36 30Q76 26 104 56Q84 58 88 74Q60 58 38 46Z
    leaf accent - M36 36Q58 62 70 100Q56 94 50 104Q34 72 28 44Z`,
  veil: `
    hide trim - M-62-52Q-40-62-6-60L4-20Q-20 2-42-6Q-58-14-56-34Z
    hide main - M-50-102Q-54-150-8-158Q54-158 57-80L52-24Q30-20 26-40L16-92Q-10-118-50-102Z
    strap accent 8 M-51-102Q-8-118 18-90`,
  lobes: 'leaf skin - M5-62Q19-64 18-42Q16-22 9-24Q2-28 6-44Z',
  turban: `
    hide main - M-51-102Q-60-136-30-146Q-20-178 18-166Q34-176 50-190Q56-172 42-154Q60-130 55-86Q2-124-51-102Z
    line light 3 M-50-120Q-10-146 52-114M-32-142Q4-160 46-134
    strap trim 9 M-52-102Q0-125 57-86`,
  band: `
    strap accent 9 M-50-105Q0-125 54-90
    ball metal 7 -46,-110
    @plume
    leaf accent - M16 26Q50 8 92 22Q74 30 84 42Q46 30 18 36Z
    leaf accent - M16 30Q46 36 72 66Q54 62 56 76Q38 48 16 38Z`,
  board: `
    hide trim cloud M-45-106L-34-152H42L54-87Q2-124-45-106Z
    beads metal 3.4 M-88-150V-98M-78-151V-94M-68-152V-98M-58-153V-104
    beads metal 3.4 M66-164V-104M76-165V-100M86-166V-104
    hide main - M-98-160L96-180L98-164L-96-144Z
    ball metal 7 0,-126`,
  ridge: `
    hide metal - M-48-104L-54-128Q-40-176 10-184Q44-184 52-170Q36-160 40-140L54-87Q2-124-48-104Z
    line ink 2.4 M-38-112Q-34-160 14-180M-18-118Q-12-160 30-180M6-118Q10-150 44-174
    leaf accent - M-54-106Q-66-134-44-148Q-28-132-36-110Z
    ball light 5 -46,-124
    strap accent 8 M-50-103Q0-125 56-86`,
  lotus: `
    leaf metal - M0 4Q-14-18 0-44Q14-18 0 4Z % 6,-126 -44 44 -22 22 0
    strap accent 6 M-14-127Q6-135 26-126`,
  straw: `
    hide #cf9c48 weave M-104-92Q-40-150-2-184Q46-152 112-84Q0-128-104-92Z
    line ink 1.6 M-2-182L-62-108M-2-182L0-114M-2-182L66-104`,
  fur: `
    hide main $ M-46-108Q-50-154 2-160Q54-152 52-100Z
    leaf trim - M-12 4Q-14-12 0-26Q14-12 12 4Q0 10-12 4Z % -50,-98 -16
    leaf trim - M-12 4Q-14-12 0-26Q14-12 12 4Q0 10-12 4Z % -32,-106 -8
    leaf trim - M-12 4Q-14-12 0-26Q14-12 12 4Q0 10-12 4Z % -13,-110 0
    leaf trim - M-12 4Q-14-12 0-26Q14-12 12 4Q0 10-12 4Z % 7,-109 6
    leaf trim - M-12 4Q-14-12 0-26Q14-12 12 4Q0 10-12 4Z % 26,-103 12
    leaf trim - M-12 4Q-14-12 0-26Q14-12 12 4Q0 10-12 4Z % 44,-92 20
    leaf trim - M30-90Q56-92 58-60Q56-34 40-26Q24-50 30-90Z`,
  plumes: `
    leaf accent - M-8 0Q-18-36 0-76Q18-36 8 0Z % 0,-112 -44 4
    leaf main - M-8 0Q-18-36 0-76Q18-36 8 0Z % 0,-112 -28 20
    leaf metal - M-8 0Q-18-36 0-76Q18-36 8 0Z % 0,-112 -12 36
    strap trim 11 M-50-105Q0-126 56-88
    ball metal 5 -40,-111 -18,-116 6,-116 30,-108`,
  pheasant: `
    @plume
    hide #a8642a stripe M-14-6Q-18-66 30-80Q92-94 136-36Q158-2 158 48Q138-2 106-28Q66-62 32-52Q6-42 4-6Z
    hide #a8642a stripe M0-4Q2-40 34-44Q76-46 98 6Q110 40 106 84Q92 42 74 16Q52-16 32-16Q18-16 14-2Z`,
  // ladies
  rings: `
    @head
    line ink 20 M-6-122C-56-150-38-204-8-194C20-184 8-140 2-122M16-122C12-160 46-206 68-182C84-152 48-132 26-118
    line hair 15 M-6-122C-56-150-38-204-8-194C20-184 8-140 2-122M16-122C12-160 46-206 68-182C84-152 48-132 26-118
    strap metal 7 M-14-125Q6-134 32-120
    ball accent 6 -22,-120
    beads metal 3.4 M44-108V-60`,
  buns: `
    leaf hair - M-16-118Q-44-130-30-154Q-10-172 8-152Q14-130 0-116Z
    leaf hair - M22-116Q14-140 34-152Q60-156 60-130Q54-108 36-104Z
    ball accent 6 -14,-120 30,-112`,
  phoenix: `
    leaf metal - M-22-122Q-48-140-46-170Q-30-154-16-154Q-12-180 6-198Q12-172 20-156Q40-172 64-168Q50-140 36-118Q6-136-22-122Z
    ball accent 5 -18,-138 2,-148 22,-138
    beads metal 3.4 M-46-122L-56-84
    ball accent 5 -57,-80`,
  flower: `
    leaf accent - M0 0Q-12-10 0-22Q12-10 0 0Z % 30,-106 0 72 144 216 288
    ball metal 5 30,-106`,
};
