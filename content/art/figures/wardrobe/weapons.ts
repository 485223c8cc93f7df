/**
 * A weapon is held at 0,0 and points up.
 * A line is one piece of leather: material, dye, cut-out pattern or width, outline. "@part" says which part of the puppet
 * the next lines belong to; every part is drawn around its own joint at 0,0 and faces left. "% x,y a b c" after an
 * outline sets a copy at x,y for each of the angles a, b, c. "$" is the hero's own pattern.
 */
import type { Shelf } from './shelf.ts';

/**
 * Only bow names its parts: the bow at rest on offhand, the same bow with its string pulled to x
 * 122 on drawn, and the arrow on weapon. Offhand and drawn share a joint in RIG and the angle -88
 * in STANCES, so both drawings line up; change one and the other must follow. Turns add up along
 * the chain from the chest: -4 + 44 + 48 - 88 = 0 keeps the bow upright, and -4 + 14 + 84 - 184 =
 * -90 lays the arrow level. The fan lists its outer leaves first, so the upright one at 0 ends on
 * top. GRIPS picks the hold by these same words, but has none for shield.
 */
export const WEAPONS: Shelf = {
  sabre: `
    leaf accent - M-3 28L-14 66L-2 58L4 72L10 56L4 28Z
    strap #5a2a1c 6 M0-4V28
    leaf #dfe7ea - M-6-14Q-18-90-6-150L20-176Q26-90 9-14Z
    line ink 1.5 M4-20Q12-90 10-152
    leaf metal - M-16-6Q0-22 18-8Q0-2-16-6Z`,
  sword: `
    leaf accent - M-3 30L-12 78L-2 68L4 82L9 66L4 30Z
    strap #5a2a1c 6 M0-4V28
    leaf #dfe7ea - M-7-12L-8-150L0-178L8-150L7-12Z
    line ink 1.5 M0-18V-160
    leaf metal - M-18-16Q0-4 18-16Q16 2 0 0Q-16 2-18-16Z
    ball metal 5 0,31`,
  spear: `
    strap #a03a22 6 M0-168V138
    leaf #dfe7ea - M0-252Q20-208 8-178H-8Q-20-208 0-252Z
    line ink 1.5 M0-240V-184
    leaf accent - M-9-180H9L22-136L10-146L4-130L-4-130L-10-146L-22-136Z`,
  serpent: `
    strap #2e2430 6 M0-160V138
    leaf #dfe7ea - M-7-164Q-22-178-10-196Q2-208-10-222Q-20-238-4-266Q0-250 10-244Q-6-232 6-218Q18-202 8-190Q0-178 9-164Z
    leaf accent - M-9-168H9L20-128L8-138L0-120L-8-138L-20-128Z`,
  halberd: `
    strap #7a2a3a 6 M0-168V138
    leaf #dfe7ea - M0-262Q16-222 7-176H-7Q-16-222 0-262Z
    leaf #dfe7ea - M-8-204Q-26-200-34-228Q-56-196-34-156Q-28-184-8-182Z
    leaf #dfe7ea - M8-204Q22-200 28-220Q42-194 28-164Q22-184 8-182Z
    leaf accent - M-8-172H8L18-128L8-138L0-122L-8-138L-18-128Z`,
  glaive: `
    strap #2f5a44 7 M0-140V138
    leaf #dfe7ea - M-8-146Q-44-178-40-232Q-34-262 2-282Q-8-256 10-240L26-246L20-226Q18-180 9-146Z
    line ink 1.6 M-2-154Q-28-186-26-230
    leaf metal - M-16-136Q-20-158 0-154Q20-158 16-136Q0-126-16-136Z
    leaf accent - M-8-134H8L20-92L8-102L0-86L-8-102L-20-92Z`,
  axes: `
    strap #6a3420 7 M0-110V42
    leaf #cdd6da - M-5-106Q-28-104-48-128Q-66-88-44-50Q-28-74-5-72Z
    line ink 1.6 M-40-116Q-52-88-38-62
    leaf #cdd6da - M6-102L26-112V-68L6-76Z
    ball metal 7 0,-112`,
  bow: `
    @offhand
    line light 1.8 M24-112V112
    strap #8a3a1e 8 M24-112Q14-104 2-84Q-26-44-8 0Q-26 44 2 84Q14 104 24 112
    strap metal 9 M-9-12Q-7 0-9 12
    @drawn
    line light 1.8 M46-98L122 0L46 98
    strap #8a3a1e 8 M46-98Q30-94 13-77Q-22-40-8 0Q-22 40 13 77Q30 94 46 98
    strap metal 9 M-9-12Q-7 0-9 12
    @weapon
    line ink 5 M0 8V-116
    line #d8a860 2.4 M0 8V-116
    leaf #dfe7ea - M0-142L9-112H-9Z
    leaf accent - M-2 14L-10 20V-2L0-12L10-2V20L2 14Z`,
  fan: `
    leaf #f6f0e2 - M0-12Q-19-54 0-98Q19-54 0-12Z % 0,0 -54 54 -36 36 -18 18 0
    leaf accent - M-4-24L-8-46L0-56L8-46L4-24Z % 0,0 -36 36 0
    strap #7a4a2a 7 M0-20V20
    line accent 3 M0 22Q-6 40 0 58`,
  staff: `
    strap #7a4a2a 7 M0-150V140
    leaf metal - M-6-150Q-34-164-28-194Q-16-222 12-212Q34-200 26-178Q16-164 4-174Q-2-184 8-190Q-8-198-12-182Q-12-166 8-150Z
    ball accent 7 4,-182`,
  mace: `
    strap #5a2a1c 7 M0-4V30
    leaf #9aa4b4 - M-7-12L-11-150L0-166L11-150L7-12Z
    line ink 3 M-8-34H8M-9-58H9M-9-82H9M-10-106H10M-10-130H10
    leaf metal - M-16-14Q0-4 16-14L12 0H-12Z`,
  brush: `
    strap #b5793a 9 M0-150V130
    strap metal 11 M0-150V-164
    leaf #f6f0e2 - M-10-164Q-24-192-4-226Q2-240 12-246Q10-232 16-216Q22-190 10-164Z
    wash ink - M-17-196Q-10-220-2-228Q2-238 12-246Q10-232 16-216Q18-206 17-196Q6-206 0-194Q-8-206-17-196Z`,
  lamp: `
    strap #7a4a2a 6 M0-150V110
    line metal 4 M0-148Q-22-166-44-148V-130
    leaf accent - M-60-126H-28Q-12-100-28-74H-60Q-76-100-60-126Z
    wash #ffe08a - M-44-118Q-28-100-44-82Q-60-100-44-118Z
    strap metal 5 M-58-127H-30M-58-73H-30
    line accent 3 M-44-70V-44`,
  moon: `
    strap #7a4a2a 6 M0-28V24
    leaf #f6ecd2 - M-38-66C-38-87-21-104 0-104C21-104 38-87 38-66C38-45 21-28 0-28C-21-28-38-45-38-66Z
    line metal 2.4 M-18-82L4-90L14-68L-6-58L8-44M-18-82L-6-58
    ball accent 4 -18,-82 4,-90 14,-68 -6,-58 8,-44
    strap metal 5 M-38-66C-38-87-21-104 0-104C21-104 38-87 38-66C38-45 21-28 0-28C-21-28-38-45-38-66Z
    line accent 3 M0 26Q-6 44 0 62`,
  shield: `
    hide main - M-34-58Q0-74 34-58Q42 0 26 58Q0 74-26 58Q-42 0-34-58Z
    ball metal 19 0,-6
    ball accent 10 0,-6
    line light 3 M-20-40Q0-50 20-40M-18 32Q0 42 18 32`,
  whisk: `
    strap #7a4a2a 6 M0 46V-54
    leaf #f6f0e2 - M8-56Q4-90-30-86Q-72-74-112 8L-101 5L-99 18L-88 7L-84 21L-74 7L-68 18L-60 2Q-40-38-18-50Z
    line ink 1.2 M-6-74Q-54-70-94-2M-6-66Q-48-56-80 2M-8-58Q-44-44-68 4
    strap metal 7 M-7-52H7`,
};
