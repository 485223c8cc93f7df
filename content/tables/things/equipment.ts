/** What heroes wear: six pieces of each quality and series, and what makes them better. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { BASIC_PROPS } from '#items/propertyKeys';
import { apartYield, enhanceGold, LEVELS, refineGold, refineIron, strength } from '../curves.ts';
import { equipId, suitId } from '../ids.ts';
import { priceInShards } from '../shards.ts';
import { grouped, table } from '../table.ts';
import { pieces, series } from './names.ts';

const { ITEM_ARMOR_STUFF, ITEM_GOLD } = itemIds;
const QUALITIES = [2, 3, 4, 5, 6, 7, 8, 9, 10];
/** From this quality on pieces break through, and nobody spends one without being asked. */
const BREAKABLE = 8;

/** Of quality 5, by slot: weapon, helmet, armour, belt, boots, ring. */
const amounts: Record<string, number>[] = [
  { phyAtk: 90, magAtk: 90 },
  { phyDef: 36, magDef: 36 },
  { hpMax: 750, phyDef: 24 },
  { hpMax: 750, magDef: 24 },
  { phyDef: 30, hpMax: 400 },
  { phyAtk: 45, magAtk: 45, hpMax: 400 },
];

/** An enhance level adds three tenths of what the piece has. */
function lifts(quality: number, slot: number) {
  const own = Object.entries(amounts[slot - 1]).map(([prop, amount]) => [prop, amount * strength(quality)] as const);
  return Object.fromEntries(
    own.flatMap(([prop, amount]) => [
      [prop, Math.round(amount)],
      [`${prop}Eg`, Math.round(amount * 3) / 10],
    ]),
  );
}

const made = series.flatMap(({ quality, number, name }) =>
  pieces.map((piece, i) => ({
    id: equipId(quality, number, i + 1),
    name: name[0] + piece.name[0],
    class: ITEM_CLASS.EQUIP,
    quality,
    icon: `icon-${piece.icon}_png`,
    mIcon: `icon-${piece.icon}_png`,
    slot: i + 1,
    destroyAlert: quality >= BREAKABLE,
    cost: priceInShards(equipId(quality, number, i + 1)),
    apart: [[ITEM_ARMOR_STUFF, apartYield(quality)]] as const,
    score: Math.round(100 * strength(quality)),
    ...lifts(quality, i + 1),
  })),
);

const enhancing = (quality: number) =>
  Array.from({ length: LEVELS + 1 }, (_, level) => ({
    id: level,
    cost: [[ITEM_GOLD, enhanceGold(quality, level)]] as const,
  }));

/** Boots of a quality: whoever takes a step back gets them for the pieces that it took. */
const BOOTS = 5;
const bootsOf = (quality: number): number =>
  equipId(quality, series.find((made) => made.quality === quality)?.number ?? 0, BOOTS);

/** The material are untouched pieces of the quality below. */
const refining = (quality: number) =>
  Array.from({ length: quality }, (_, i) => {
    const cost = [
      [ITEM_GOLD, refineGold(quality, i + 1)],
      [ITEM_ARMOR_STUFF, refineIron(quality, i + 1)],
    ] as const;
    const pieces = i && quality > 3 ? Math.ceil(i / 3) : 0;
    return {
      id: i + 1,
      name: `+${i + 1}`,
      cost,
      costEquips: pieces ? ([quality - 1, pieces] as const) : undefined,
      backward: pieces ? [...cost, [bootsOf(quality - 1), pieces] as const] : cost,
      ratio: 1.06,
      allPropMul: (i + 1) / 200,
    };
  });

/** Each level adds a little more than the piece had at first. */
const breaking = (piece: number, quality: number, slot: number) =>
  Array.from({ length: 5 }, (_, i) => {
    const cost = [
      [ITEM_GOLD, refineGold(quality, quality + i)],
      [ITEM_ARMOR_STUFF, refineIron(quality, quality + i)],
    ] as const;
    return {
      id: i + 1,
      cost,
      bodyCost: 1,
      downGain: [...cost, [piece, 1] as const],
      effect: Object.fromEntries(
        Object.entries(amounts[slot - 1]).map(([prop, amount]) => [
          prop,
          Math.round(1.2 * amount * strength(quality) * (i + 1)),
        ]),
      ),
      allEffect: (i + 1) / 100,
    };
  });

/** What a hero gains when all six pieces have reached a level; nobody begins as a master. */
const mastery = (steps: number, every: number, value: number) =>
  Array.from({ length: steps + 1 }, (_, level) => {
    const all = Object.fromEntries(BASIC_PROPS.map((prop) => [prop, value * level * (prop === 'hpMax' ? 9 : 1)]));
    return { id: level, level, equipLevel: every * level, ...all, intSp: 20 * Math.floor(level / 3) };
  });

const suits = series.filter(({ number }) => number > 0);

export default [
  table('item', made),
  table(
    'armorSlot',
    pieces.map(({ icon }, i) => ({ id: i + 1, bgIcon: `icon-${icon}_png` })),
  ),
  grouped('enhanceCost', Object.fromEntries(QUALITIES.map((quality) => [quality, enhancing(quality)]))),
  grouped('refine', Object.fromEntries(QUALITIES.map((quality) => [quality, refining(quality)]))),
  grouped(
    'armorBreach',
    Object.fromEntries(
      made
        .filter(({ quality }) => quality >= BREAKABLE)
        .map((piece) => [piece.id, breaking(piece.id, piece.quality, piece.slot)]),
    ),
  ),
  grouped('armorMaster', { 1: mastery(LEVELS / 10, 10, 40), 2: mastery(10, 1, 60) }),
  table(
    'armorSuit',
    suits.map(({ quality, number, name }) => ({
      id: suitId(quality, number),
      name: name[0],
      equips: pieces.map((_, i) => equipId(quality, number, i + 1)),
      props: [
        [2, { hpMax: quality / 100 }],
        [4, { phyAtk: quality / 100, magAtk: quality / 100 }],
        [6, number === 1 ? { addDmg: quality / 200 } : { subDmg: quality / 200 }],
      ],
    })),
  ),
  table('const', {
    /** enhance levels that the red dot thinks ahead */
    ARMOR_ENHANCE_UP: { value: 5 },
    REDOT_ARMOR_MIN_QUALITY: { value: 5 },
    /** steps of a quick enhancement */
    ARMOR__ENHANCE_QUICE: { value: 50 },
  }),
];
