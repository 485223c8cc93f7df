/** Which pictures are loaded together. The first screens need `coms1` and nothing else, so it stays small. */
import { drawingNames } from '../art/drawings.ts';
import { everyone } from '../art/figures/heroes.ts';
import { birdRigs } from '../art/rigs/birds.ts';
import { buildingRigs } from '../art/rigs/buildings.ts';
import type { ImagePlan, SheetPlan } from './plan.ts';

const heroes = everyone.map(({ id }) => id);

export const sheets: SheetPlan[] = [
  {
    name: 'coms1',
    scale: 1.5,
    flat: true,
    pictures: [
      'window',
      'window-lit',
      'title-plate',
      'button-primary',
      'button-secondary',
      'button-disabled',
      'button-round',
      'button-close',
      'button-back',
      'tab-normal',
      'tab-selected',
      'row',
      'row-lit',
      'red-dot',
      'ribbon-red',
      'ribbon-jade',
      'bar-track',
      'bar-fill-jade',
      'bar-fill-gold',
      'check-off',
      'check-on',
      'input',
      'toast',
      'icon-notice',
      'icon-sound',
      'icon-hero',
      'icon-chat',
      'icon-refresh',
      'lamp-jade',
      'lamp-gold',
      'lamp-red',
      'lamp-blue',
      'lamp-iron',
    ],
  },
];

/** All of a kind that no sheet has taken yet. */
const rest = (...folders: string[]) => {
  const taken = new Set(sheets.flatMap(({ pictures }) => pictures));
  return folders.flatMap(drawingNames).filter((name) => !taken.has(name));
};

sheets.push(
  { name: 'icons', scale: 1.5, flat: true, pictures: rest('icon-') },
  { name: 'icons-grey', scale: 1.5, grey: true, pictures: drawingNames('icon-') },
  {
    name: 'coms2',
    scale: 1.5,
    pictures: rest(
      ...['button-', 'tab-', 'cell-', 'rim-', 'selected', 'star-', 'ribbon-', 'faction-', 'bar-', 'boss-bar', 'slider'],
      ...['toggle-', 'speech-bubble', 'tooltip', 'scroll-shadow', 'head-bar', 'bottom-bar', 'hem', 'rays', 'waves'],
      ...['glow-', 'dice-', 'pointer-', 'arrow-', 'mark-', 'disc', 'hole', 'ring', 'finger'],
    ),
  },
  { name: 'cdmask', pictures: rest('quarter', 'wedge-') },
  { name: 'heads', scale: 1.5, pictures: rest('head/') },
  { name: 'heads-grey', scale: 1.5, grey: true, pictures: drawingNames('head/') },
  { name: 'buildings', trim: true, pictures: rest('building/', 'locked/') },
  { name: 'city', trim: true, pictures: rest('city/lantern', 'city/branch', 'city/boat', 'city/cloud') },
  { name: 'banners', pictures: rest('banner/') },
  { name: 'tiles', trim: true, pictures: rest('hex/', 'square/') },
  { name: 'projectiles', trim: true, pictures: rest('projectile/') },
);

export const images: ImagePlan[] = [
  { kind: 'jpg', pictures: ['login', 'loading', 'map', 'chart', 'sky'], quality: 45 },
  { kind: 'jpg', pictures: ['wings'], quality: 90 },
  { kind: 'jpg', pictures: ['city/back', ...drawingNames('battlefield/')], quality: 75 },
  { kind: 'png', pictures: ['city/middle'], quality: 75 },
  { kind: 'png', pictures: ['logo'], flat: true },
  { kind: 'png', pictures: [...heroes.flatMap((id) => [`card/${id}` as const, `half/${id}` as const])] },
];

/** What is loaded together. The group "table" is made of the tables. */
export const groups: Record<string, string[]> = {
  preload: ['logo_png', 'coms1_json', 'preload_json', 'skin_json'],
  load: ['icons_json', 'coms2_json', 'heads_json'],
  mainTower: [
    ...['city-back_jpg', 'city-middle_png', 'city_json'],
    ...Object.keys({ ...buildingRigs, ...birdRigs }).flatMap((name) =>
      ['ske_json', 'tex_json', 'tex_png'].map((kind) => `${name}_${kind}`),
    ),
  ],
};
