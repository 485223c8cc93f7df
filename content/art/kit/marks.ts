/** Item cells and the small marks that lie on or beside them. */
import { bothEnds, box, curl, disc, expand, fill, fourfold, line, mix, ramp, sheet, starPath, svg } from './pens.ts';
import { color, type Dye, dye, quality } from './tints.ts';

/** Factions: dye, shape of the seal and the outlined character, the same on every phone. */
export const factions = {
  wei: [
    'blue',
    'M18 5h28l13 27-13 27H18L5 32Z',
    'M28.1 15.5C25.2 16.3 20.2 16.9 15.9 17.1C16.3 18 16.8 19.3 16.9 20C18.4 20 20 19.9 21.6 19.8V21.4H15.6V24.8H20C18.6 26.7 16.6 28.6 14.8 29.6C15.5 30.3 16.5 31.6 17 32.5C18.6 31.4 20.2 29.8 21.6 28V31.7H25.2V27.6C26.5 28.9 27.8 30.3 28.4 31.1L30.7 28.3C30.1 27.8 27.7 26 26.1 24.8H30.7V21.4H25.2V19.4C27.1 19.1 29 18.8 30.6 18.3ZM42.4 42.7C42.9 42.5 43.6 42.3 46.6 41.8L46.8 42.9L48.9 42.2C48.7 40.8 48.1 38.7 47.3 37.1L45.4 37.8C45.8 36.9 46.1 35.9 46.3 34.9L43.4 34.1C43.3 36.2 42.6 38.4 42.4 38.9C42.2 39.4 42 39.8 41.7 39.9V35.2H39.8L40.1 33.8H47.3V18.9H40.6L41.9 15.7L37.3 15.1C37.1 16.2 36.8 17.6 36.4 18.9H31.3V33.8H36.2C35.1 38.1 32.9 42.6 28.5 46.2C29.5 46.8 30.9 48.1 31.6 48.8C34.9 46 37.1 42.6 38.5 39.2V44.5C38.5 47.5 39.2 48.5 42.2 48.5C42.7 48.5 44.7 48.5 45.4 48.5C47.6 48.5 48.5 47.4 48.8 43.8C47.9 43.6 46.6 43.1 45.9 42.6C45.9 45.1 45.7 45.5 45 45.5C44.5 45.5 43 45.5 42.7 45.5C41.8 45.5 41.7 45.4 41.7 44.5V40.6C42 41.3 42.3 42.3 42.4 42.7ZM45.4 38 46 39.8 44.5 40C44.8 39.4 45.1 38.7 45.4 38ZM34.8 27.9H37.2C37.1 28.7 37 29.5 36.9 30.3H34.8ZM41 27.9H43.7V30.3H40.7ZM34.8 22.3H37.4V23.6V24.7H34.8ZM41.1 22.3H43.7V24.7H41.1V23.7ZM15.8 33.9V37.4H18.8C18.1 38.7 17.4 40 16.7 40.9C18.2 41.6 19.9 42.4 21.6 43.2C19.8 44.4 17.7 45.3 15.3 45.9C16.2 46.5 17.5 47.9 18.1 48.7C20.7 47.9 23 46.8 25 45.2C25.9 45.8 26.7 46.3 27.3 46.8L29.7 44.3C29 43.8 28.3 43.3 27.4 42.7C29 40.6 30.2 38 31 34.7L28.7 33.9L28 33.9H24.4L24.8 32.8L21.2 32.1L20.5 33.9ZM21.5 39.7 22.7 37.4H26.3C25.8 38.8 25 40 24.2 41Z',
  ],
  shu: [
    'jade',
    'M32 3l11 8h10v10l8 11-8 11v10H43l-11 8-11-8H11V43L3 32l8-11V11h10Z',
    'M37.8 19.8H42V22.5H37.8ZM29.7 19.8H33.9V22.5H29.7ZM21.8 19.8H25.8V22.5H21.8ZM17.8 43.5 18.2 47.3C23.2 46.9 30.1 46.3 36.7 45.7L37.2 46.7L37.6 46.4C37.9 47.2 38.1 48.1 38.1 48.8C39.8 48.8 41.3 48.8 42.3 48.7C43.3 48.5 44.2 48.2 45 47.1C46 45.7 46.5 41.5 46.9 29.5C47 29 47 27.7 47 27.7H25.8L26.8 26.4L25.6 26H46.3V16.3H17.7V26H22.1C20.3 28 17.6 30 15.1 31.4C15.9 32.1 17.3 33.8 17.9 34.6C18.6 34.2 19.3 33.7 20 33.2V41.6H23.8V40.7H27.6V43ZM27.6 31.5V33.1H20.1C20.8 32.6 21.4 32.1 22.1 31.5ZM31.6 31.5H42.5C42.2 40.6 41.8 44 41.1 44.8C40.8 45.3 40.5 45.4 40 45.4L39.1 45.4L40.1 44.6C39.6 43.5 38.4 42 37.3 40.7H39.4V33.1H31.6ZM23.8 35.9H27.6V37.9H23.8ZM31.6 35.9H35.5V37.9H31.6ZM33.8 41.6 34.6 42.6 31.6 42.8V40.7H35.2Z',
  ],
  wu: [
    'red',
    '@32,32,28',
    'M23.8 20.2H39.8V23.8H23.8ZM19.5 16.4V27.6H44.3V16.4ZM18.1 30V33.7H29.2C29.2 34.7 29 35.5 28.9 36.4H15.8V40.1H27.5C25.8 42.8 22.3 44.3 15.3 45.3C16.1 46.2 17.1 47.8 17.4 49C26 47.6 30.1 45 32 41C34.4 45.8 38.5 48.1 46.1 48.9C46.6 47.7 47.6 45.9 48.5 45C42.1 44.7 38.2 43.2 36 40.1H48.1V36.4H33.4C33.5 35.5 33.6 34.7 33.7 33.7H45.9V30Z',
  ],
  qun: [
    'plum',
    'M6 6h52v52H6Z',
    'M43.6 15C43.2 17 42.2 19.6 41.5 21.3L44.5 22H36.6L38.9 21.2C38.5 19.5 37.5 17.1 36.4 15.3L33 16.5C33.9 18.2 34.8 20.4 35.1 22H32.9V25.9H38.3V29.2H33.4V33.2H38.3V36.9H32.1V41H38.3V48.9H42.4V41H49V36.9H42.4V33.2H47.6V29.2H42.4V25.9H48.2V22H45.1C45.9 20.4 46.9 18.2 47.8 16ZM26.8 26.3V28.6H23.6L24 26.3ZM17.1 16.8V20.4H20.5L20.3 22.7H15.2V26.3H20L19.6 28.6H17V32.2H18.7C17.8 34.9 16.6 37.3 14.7 39C15.5 39.8 17 41.5 17.5 42.4C18 41.9 18.4 41.4 18.9 40.8V48.9H22.7V47.2H31.4V35H22C22.3 34.1 22.6 33.2 22.9 32.2H30.8V26.3H32.5V22.7H30.8V16.8ZM26.8 22.7H24.4L24.5 20.4H26.8ZM22.7 38.7H27.2V43.4H22.7Z',
  ],
} as const;

/** Item cell of a quality tier. Grander tiers have richer upper corners; the lower right stays free for a count. A hollow one lies over a picture. */
export const cell = (tier = 0, size = 128, hollow = false): string => {
  const [, lit, deep] = quality[tier];
  const grade = [0, 0, 0, 1, 1, 1, 2, 3, 3, 3][tier];
  const corner = (['round', 'bite', 'plaque', 'plaque'] as const)[grade];
  const [rim, dyed] = [box(size, size, 14, corner, 5), ramp('r', lit, deep)];
  const crest = [
    '',
    '',
    sheet('M5 5H38A10 10 0 0 1 25 14 14 14 0 0 1 14 25 10 10 0 0 1 5 38Z', dyed) + fill(disc(13, 13, 3), color.line),
    sheet('M5 5H52A10 10 0 0 1 36 15 16 16 0 0 1 15 36 10 10 0 0 1 5 52Z', dyed) +
      line(curl(19, 18, 7), color.line, 2.5),
  ][grade];
  return svg(size, size, [
    line(rim, grade > 1 ? lit : color.gold, 7),
    hollow ? '' : fill(rim, ramp('r', mix(deep, color.night, 0.35), mix(deep, color.ink, 0.72))),
    line(rim, color.line, 3),
    line(box(size, size, 12, corner, 10), ramp('v', lit, deep), 5),
    line(box(size, size, 10, corner, 14), color.line),
    grade ? fourfold(size, size, sheet(disc(13, 13, 4.5), lit)) : '',
    bothEnds(size, crest),
  ]);
};

export const selected = (size = 140): string => {
  const bracket = 'M6 40V18L18 6H40';
  return svg(
    size,
    size,
    fourfold(
      size,
      size,
      line(bracket, color.line, 11) + line(bracket, color.lamp, 6) + fill(disc(20, 20, 4), color.lamp),
    ),
  );
};

/** Star of tier 1 to 5; 0 is an empty place. */
export const star = (tier = 1, size = 48): string => {
  const tint = [
    ramp('r', color.dusk, color.night),
    ...(['hide', 'iron', 'gold', 'red', 'plum'] as const).map((name) => ramp('r', ...dye[name])),
  ][tier];
  return svg(
    size,
    size,
    [
      sheet(starPath(32, 34, 26, 0.52), tint, tier ? color.gold : color.slate),
      tier ? fill(starPath(32, 34, 11, 0.52), color.lamp) : '',
    ],
    '0 0 64 64',
  );
};

export const redDot = (size = 32): string =>
  svg(size, size, [fill(disc(16, 16, 15), color.paper), fill(disc(16, 16, 11.5), color.cinnabar)], '0 0 32 32');

/** Pennant with forked ends: building names, tags such as "new". */
export const ribbon = (name: Dye = 'red', w = 132, h = 48): string => {
  const [lit, deep] = dye[name];
  const pennant = `M5 5H${w - 5}L${w - 17} ${h / 2} ${w - 5} ${h - 5}H5L17 ${h / 2}Z`;
  return svg(w, h, [
    sheet(pennant, ramp('v', mix(lit, deep, 0.6), mix(deep, color.ink, 0.2))),
    bothEnds(w, fill(disc(26, h / 2, 2.5), color.lamp)),
  ]);
};

/** Seal of a faction: wei, shu, wu or qun. */
export const factionMark = (name: keyof typeof factions = 'wei', size = 64): string => {
  const [tint, seal, character] = factions[name];
  const [lit, deep] = dye[tint];
  return svg(
    size,
    size,
    [sheet(expand(seal), ramp('r', mix(lit, deep, 0.8), mix(deep, color.ink, 0.4))), fill(character, color.lamp)],
    '-1 -1 66 66',
  );
};
