/**
 * The colours of 砚海星图. The interface is a shadow-puppet theatre: sheets of cut leather, gilt at the rim, dark at the
 * contour, dyed within, pierced where the lamp shines through.
 */
/** The tokens of the look: no tint is written anywhere else. */
export const color = {
  ink: '#0B1020', //      deepest ground, grooves, the dim behind dialogs
  night: '#141E38', //    panels
  dusk: '#24345E', //     raised ink: rows, tabs
  tide: '#3A5088', //     secondary buttons, edges of rows
  mist: '#AFBBD8', //     quiet text on ink
  slate: '#6D7791', //    switched off
  paper: '#F8EACB', //    lit ground of dialogs and of what is in hand; text on ink
  lamp: '#FFE3A6', //     light: titles, cuts, stars
  gold: '#E0B35E', //     rims and constellation lines
  amber: '#B96A35', //    leather with the lamp right behind it
  hide: '#8C5029', //     lit leather; quiet text on paper
  saddle: '#6B3620', //   leather at rest
  umber: '#3A1F15', //    leather in the dark; text on paper
  cinnabar: '#BE3826', // calls for a tap
  oxblood: '#561D1F', //  cannot be undone
  jade: '#3C9C74', //     done, on, full
  line: '#140C10', //     contour of every sheet
} as const;

/** Dyes of icons, bars and ribbons: lit middle, deep edge. */
export const dye = {
  gold: ['#FFE08A', '#D19A34'],
  red: ['#F4714F', '#B92D20'],
  jade: ['#8FD9A8', '#2F8B66'],
  blue: ['#8CC6F0', '#2F66AE'],
  plum: ['#C9A0E8', '#7443A6'],
  hide: ['#D99A58', '#8A4E28'],
  pale: ['#FFF4D8', '#E3C68F'],
  iron: ['#D6DEEA', '#8592AC'],
  lamp: ['#FFE9B0', '#FFC861'],
  ink: ['#2A2430', '#15111C'],
} as const;

export type Dye = keyof typeof dye;

/** Ten tiers, poorest first: name, lit tint (also its text on ink), deep tint. */
export const quality: readonly (readonly [name: string, lit: string, deep: string])[] = [
  ['白', '#E6E9F0', '#8D95A6'],
  ['绿', '#86DB8E', '#2F8748'],
  ['蓝', '#7DB8FA', '#2B62B8'],
  ['紫', '#C99BF7', '#7438B4'],
  ['橙', '#FFAA5C', '#C25A12'],
  ['红', '#FF8473', '#B3222B'],
  ['金', '#FFE07A', '#B98417'],
  ['霜', '#D5F6FF', '#3E7FD0'],
  ['霞', '#FFD08A', '#C42A6E'],
  ['极', '#B5FFD9', '#8A3FE0'],
];
