/**
 * Mounts and monsters walk on four legs; a mount also carries a saddle.
 * A line is one piece of leather: material, dye, cut-out pattern or width, outline. "@part" says which part of the puppet
 * the next lines belong to; every part is drawn around its own joint at 0,0 and faces left. "% x,y a b c" after an
 * outline sets a copy at x,y for each of the angles a, b, c. "$" is the hero's own pattern.
 */
import type { Shelf } from './shelf.ts';

export const BEASTS: Shelf = {
  horse: `
    @tail
    leaf mane - M-14-10Q12-31 41-7Q74 36 60 125Q48 101 36 120Q31 74 17 41Q2 12-14-10Z
    line shine 1.6 M2-10Q43 12 48 101M-2-2Q29 29 36 89
    @trunk
    hide coat - M-101-17Q-106-60-55-58Q0-43 53-60Q108-62 110-10Q108 36 72 43Q0 62-60 48Q-98 38-101-17Z
    hide main $ M-36-53Q2-46 50-58Q65 0 60 58Q7 74-43 58Q-48 0-36-53Z
    strap accent 7 M-43 55Q7 72 60 55
    strap metal 5 M-96-24Q-72 5-41 7M58-5Q84-2 108-22
    ball accent 6.9 -70,-5 84,-7
    leaf trim - M-43-53Q-48-74-26-70Q5-55 36-70Q65-84 67-60Q5-36-43-53Z
    @foreLegNear foreLegFar
    leaf coat - M-22-17Q2-36 24-14Q24 26 12 58Q0 67-11 58Q-24 22-22-17Z
    @hindLegNear hindLegFar
    leaf coat - M-29-19Q5-41 34-14Q34 22 17 60Q5 70-8 60Q-34 19-29-19Z
    @foreHoofNear foreHoofFar hindHoofNear hindHoofFar
    leaf coat - M-11-7Q0-17 12-7Q12 17 8 41L12 50H-14L-10 38Q-14 17-11-7Z
    leaf ink - M-16 48H13L17 68H-24Z
    @neck
    leaf mane - M-26-130Q12-134 29-86Q48-48 50 5L34-7L36 17L17-5L-10-84Z
    hide coat - M-31 29Q-53-26-50-70Q-72-48-101-26Q-120-17-127-34Q-127-50-106-77Q-86-115-58-132L-55-154L-38-134Q-5-115 12-58Q26-14 31 22Q0 48-31 29Z
    wash #fffaf0 - M-89-91Q-79-106-62-98Q-72-84-89-91Z
    dot ink 5.2 -77,-95
    line ink 3 M-94-91Q-79-110-58-101
    line ink 2 M-120-43Q-115-50-110-46M-122-29Q-108-31-96-41
    strap accent 5 M-101-79Q-91-60-84-43M-60-130Q-55-96-50-70M-94-62Q-72-79-55-91
    strap metal 4 M-86-43Q-36-10 7-43
    ball accent 8.0 -60,-139
    leaf accent - M-60-142Q-79-180-53-199Q-46-175-55-142Z`,
  tiger: `
    @tail
    leaf coat - M-12-10Q36-24 60-67Q72-108 43-125Q79-134 89-84Q84-17 24 12Q0 17-12-10Z
    line ink 5 M28-14L40 0M52-38L70-28M62-66L84-66M58-96L74-108
    @trunk
    hide coat - M-106-12Q-110-65-55-62Q0-48 53-65Q110-67 113-7Q108 38 72 46Q0 53-60 50Q-103 43-106-12Z
    line ink 5 M-30-60Q-22-34-30-12M-2-54Q8-28-2-4M28-62Q38-34 28-8M58-66Q70-36 60-10M86-56Q98-30 90-6M10 42Q18 26 12 12M46 40Q54 24 48 10
    strap metal 6 M-79-55Q-86 0-65 48
    @foreLegNear foreLegFar
    leaf coat - M-31-22Q2-43 34-17Q34 26 19 58Q0 70-18 58Q-36 22-31-22Z
    line ink 4 M12-10Q22 0 26-8M10 14Q20 24 26 16M8 36Q16 44 22 38
    @hindLegNear hindLegFar
    leaf coat - M-36-22Q5-46 38-14Q38 22 22 60Q5 72-13 60Q-41 19-36-22Z
    line ink 4 M14-10Q24 0 32-8M12 14Q22 24 30 16M10 36Q18 44 26 38
    @foreHoofNear foreHoofFar hindHoofNear hindHoofFar
    leaf coat - M-18-7Q0-19 19-7Q19 17 17 46L19 67H-36Q-46 55-34 46Q-22 43-18 34Z
    line ink 2.4 M-31 67V55M-19 67V54M-7 67V55
    @neck
    leaf light - M-41-79L-70 24L-36 17L-24 48L2 22L29 41L31 5L53 0L34-36L43-67L12-79Z
    leaf #b3261e - M-114-40L-66-30L-70 0L-102 10Z
    hide coat - M-124-62Q-126-82-104-86Q-96-114-68-124Q-64-152-36-150Q-22-140-28-120Q8-100 4-50Q2-6-36 6Q-66 18-94 22Q-110 18-106 2Q-88 0-72-18Q-96-20-118-34Q-128-46-124-62Z
    leaf #fffaf0 - M-114-36L-108-12L-100-28ZM-90-26L-84-10L-78-22ZM-102 4L-98-14L-90 0Z
    leaf ink - M-128-66Q-122-80-108-74Q-110-62-122-58Z
    wash #ffe14a - M-98-84Q-82-98-58-82Q-76-68-98-84Z
    dot ink 5 -80,-83
    line ink 6 M-104-90Q-82-108-50-90
    line ink 4 M-78-120Q-72-110-60-110M-62-128Q-56-116-44-116M-52-138Q-46-132-38-134M-14-90Q-34-84-38-68M0-62Q-22-58-26-42M-8-26Q-28-28-36-14M-44-2Q-54-10-66-6
    line light 1.8 M-106-46L-144-40M-104-40L-140-26`,
  elephant: `
    @tail
    line ink 9 M0-12Q29 12 22 55
    line coat 5 M0-12Q29 12 22 55
    leaf ink - M14 50H29L34 79L22 72L10 79Z
    @trunk
    hide coat - M-110-12Q-115-89-43-96Q12-103 72-84Q125-67 120 0Q115 46 72 53Q0 65-65 55Q-108 43-110-12Z
    hide main $ M-41-101Q12-108 60-91Q77-24 70 58Q12 72-48 58Q-55-24-41-101Z
    strap accent 8 M-48 55Q12 70 70 55
    hide accent cloud M-48-103L-55-180H72L67-96Q12-113-48-103Z
    strap metal 7 M-60-180H77
    leaf main - M-46-182L-41-223L-19-206L7-238L34-206L55-223L62-182Z
    @foreLegNear foreLegFar
    leaf coat - M-34-22Q0-41 34-22Q34 26 24 60H-24Q-36 22-34-22Z
    @hindLegNear hindLegFar
    leaf coat - M-36-22Q0-43 38-22Q38 26 24 62H-22Q-38 22-36-22Z
    @foreHoofNear foreHoofFar hindHoofNear hindHoofFar
    leaf coat - M-23-7Q0-17 24-7L26 67H-26Z
    strap metal 5 M-25 24H25
    leaf light - M-24 67V58Q-17 53-10 58V67ZM-7 67V58Q0 53 7 58V67Z
    @neck
    hide coat - M24 31Q-29 48-53 10Q-70 0-74 31Q-79 74-110 84Q-139 89-144 65Q-127 74-118 60Q-106 41-106-5Q-110-62-70-86Q-24-110 17-79Q41-36 24 31Z
    leaf #fff4dc - M-72 2Q-101 29-149 17Q-168 7-168-10Q-134 0-89-19Z
    hide coat - M-41-70Q17-101 43-48Q55 12 14 48Q-12 24-36 0Q-50-36-41-70Z
    wash #fffaf0 - M-91-46Q-79-58-65-48Q-74-36-91-46Z
    dot ink 4.6 -79,-47
    line ink 3 M-94-50Q-79-65-60-53
    leaf accent $ M-98-74Q-72-103-36-96Q-43-72-79-60Z
    ball metal 6.9 -70,-82`,
  ox: `
    @tail
    line ink 8 M0-12Q36-5 41 36
    line coat 4 M0-12Q36-5 41 36
    ball accent 9.2 41,43
    @trunk
    hide coat weave M-108-67H110L120 29Q0 53-113 29Z
    strap metal 6 M-110-36H115M-113 5H118
    ball metal 5.8 -94,-50 -48,-50 48,-50 94,-50 -96,17 -48,22 48,22 98,17
    leaf trim - M0-31Q34-31 34 0Q34 34 0 34Q-34 34-34 0Q-34-31 0-31Z
    strap metal 5 M0-29V31M-31 1H31M-22-22L22 24M22-22L-22 24
    leaf accent - M-72-70L-62-115H65L74-70Z
    strap metal 5 M-70-115H72
    @foreLegNear foreLegFar hindLegNear hindLegFar
    leaf coat weave M-17-19H17L12 60H-12Z
    ball metal 9.2 0,0
    @foreHoofNear foreHoofFar hindHoofNear hindHoofFar
    leaf coat - M-11-10H11L13 48H-13Z
    leaf metal - M-19 46H19L24 68H-24Z
    ball metal 6.9 0,0
    @neck
    leaf coat weave M29 29H-24L-53-48L-12-72L36-24Z
    hide coat weave M-36-98L-7-79L-19-36L-101-10Q-120-14-120-34L-110-53Z
    leaf light - M-41-96Q-86-115-79-166Q-60-132-14-110L-19-86Z
    ball metal 10.3 -62,-60
    dot ink 5.8 -62,-60
    strap accent 5 M-103-53L-91-14
    line ink 2.4 M-118-26L-96-31
    ball accent 6.9 -110,-38`,
  qilin: `
    @tail
    leaf accent - M-12-7Q17-36 53-29Q41-53 72-79Q70-48 91-41Q74-24 86 10Q65-5 53 19Q24 31-12-7Z
    leaf metal - M0-5Q24-19 53-14Q62-31 70-48Q67-24 72-12Q55 10 24 10Z
    @trunk
    hide coat scale M-101-17Q-106-60-55-58Q0-43 53-60Q108-62 110-10Q108 36 72 43Q0 62-60 48Q-98 38-101-17Z
    leaf accent - M-72-53L-67-79L-50-58L-38-77L-24-53L-7-72L7-50L24-72L38-55L58-79L67-58L86-74L89-53Q0-31-72-53Z
    leaf metal - M-89 17Q0 43 89 24Q72 43 48 48Q0 60-60 48Q-82 38-89 17Z
    @foreLegNear foreLegFar
    leaf coat scale M-22-17Q2-36 24-14Q24 26 12 58Q0 67-11 58Q-24 22-22-17Z
    leaf accent - M17-10L48-26L34 0L55 7L17 24Z
    @hindLegNear hindLegFar
    leaf coat scale M-29-19Q5-41 34-14Q34 22 17 60Q5 70-8 60Q-34 19-29-19Z
    leaf accent - M24-10L58-24L43 2L62 12L22 29Z
    @foreHoofNear foreHoofFar hindHoofNear hindHoofFar
    leaf coat - M-11-7Q0-17 12-7Q12 17 8 41L12 50H-14L-10 38Q-14 17-11-7Z
    leaf metal - M-16 48H13L17 68H-24Z
    @neck
    leaf accent - M-24-125L12-156L10-120L48-125L29-96L65-79L36-62L62-31L31-29L48 7L12 5L-24-72Z
    hide coat scale M-31 29Q-53-26-48-62L-74-43L-84-26Q-108-14-110-36L-134-41Q-144-62-125-74L-106-77Q-91-118-53-127Q-5-115 12-58Q26-14 31 22Q0 48-31 29Z
    leaf metal - M-48-122Q-55-161-26-182L-31-199L-17-187L2-206L-5-180Q-29-163-26-125Z
    wash #ffe14a - M-98-86Q-86-103-65-94Q-74-77-98-86Z
    dot ink 5.2 -84,-90
    line ink 3.6 M-106-89Q-86-113-58-98
    leaf #fffaf0 - M-125-48L-120-34L-113-46ZM-98-46L-94-31L-86-48Z
    line accent 3 M-132-67Q-168-72-163-36M-115-36Q-125-5-101 7`,
};
