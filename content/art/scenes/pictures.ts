/** Every picture of the scenery by its name, such as `banner/arena`. */
import { banner, banners } from './banners.ts';
import { battlefield, fields } from './battlefields.ts';
import { type BuildingName, building, buildings } from './buildings.ts';
import { cityBack, cityBoat, cityBranch, cityCloud, cityLanternPair, cityLanterns, cityMiddle } from './city.ts';
import { worldMap } from './map.ts';
import { tile, tiles } from './tiles.ts';
import { loadingBackground, loginBackground } from './titles.ts';

const named = <Folder extends string, Name extends string>(
  folder: Folder,
  list: Record<Name, unknown>,
  draw: (name: Name) => string,
) =>
  Object.fromEntries((Object.keys(list) as Name[]).map((name) => [`${folder}/${name}`, () => draw(name)])) as Record<
    `${Folder}/${Name}`,
    () => string
  >;

export type SceneName = keyof typeof pictures;

export const pictures = {
  login: loginBackground,
  loading: loadingBackground,
  map: worldMap,
  'city/back': cityBack,
  'city/middle': cityMiddle,
  'city/lanterns': cityLanterns,
  'city/lantern-pair': cityLanternPair,
  'city/branch': cityBranch,
  'city/boat': cityBoat,
  'city/cloud': cityCloud,
  ...named('building', buildings, building),
  ...named('locked', buildings, (name: BuildingName) => building(name, true)),
  ...named('battlefield', fields, battlefield),
  ...named('banner', banners, banner),
  ...named('hex', tiles, (name) => tile(name, 'hex')),
  ...named('square', tiles, (name) => tile(name, 'square')),
};
