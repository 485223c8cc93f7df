/** Every icon of a hero in each of its states, and the cells of equipment. */
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { NOBODY } from '#items/records';
import { HeroRankUpCostType } from '../costs/costSlot.ts';
import { AllHeroItems } from '../lists/heroManager.ts';
import type { MyHero } from '../own/myHero.ts';
import { type ArmorLook, h2WidgetArmor } from './h2WidgetArmor.ts';
import { HeroIcon1, HeroIcon3, HeroIcon4, HeroIcon6, HeroIcon7, HeroIconHp } from './heroIcons.ts';
import { HeroEmbattleIcon, HeroIcon, HeroIconLv, MonsterIcon } from './slotIcons.ts';

/** Data before the stage: an icon follows its hero from there on. */
function cell<Icon extends Box & { data: unknown }>(icon: Icon, data: Icon['data']): Icon {
  // Setting `data` before returning lets a cell be made and filled within one expression in the
  // lists below.
  icon.data = data;
  return icon;
}

/**
 * Five tiles to a row, so the order of the cells passed in decides which variants stand side by
 * side.
 */
function sheet(cells: Box[]): Group {
  const box = Object.assign(new Group(), { flow: 'tiles', columns: 5, gap: 24, width: 720 });
  box.addChild(...cells);
  return box;
}

export function icons(): Group {
  // At least one owned hero is needed, as `first` is taken apart at once. Without a second, the
  // cell made from it gets just its selection mark.
  const [first, second] = Object.values(kuser.heroManage.heroes) as MyHero[];
  const { sid, data } = first;
  // An id from the list of all heroes, used where an icon should be drawn from the tables and not
  // from the player's own heroes.
  const [{ id: cid }] = AllHeroItems;
  // The hero's record with its `sid` added, which is the shape that `HeroShown` asks for.
  const hd = { ...data, sid };
  // With nobody selected and `hasSelect` true, each `HeroIconLv` below shows its blinking plus.
  // The copies add `country` or `cid`, which their type reads.
  const heroData = { quality: 5, selectHeros: [], count: 1, hasSelect: true };
  return sheet([
    cell(new HeroIcon1(), { sid }),
    cell(new HeroIcon1(), { cid, unable: true }),
    cell(new HeroIcon3(), { hero: second, select: true }),
    cell(new HeroIcon3(), { heroData: hd }),
    cell(new HeroIcon4(), { hd }),
    cell(new HeroIcon4(), { id: cid }),
    cell(new HeroIcon6(), { hd }),
    cell(new HeroIcon6(), { emptyType: 1 }),
    cell(new HeroIcon6(), {}),
    cell(new HeroIcon7(), { cid, select: true }),
    cell(new HeroIcon7(), { cid, ok: true }),
    cell(new HeroIcon7(), { add: true }),
    cell(new HeroIcon7(), null),
    cell(new HeroIconHp(), { cid, hp: 60 }),
    cell(new HeroIconHp(), { cid, hp: 0 }),
    cell(new HeroIcon(), { hero: data, redotSrc: new DataSource(1) }),
    cell(new HeroIcon(), { lock: 12 }),
    cell(new HeroIcon(), {}),
    cell(new HeroEmbattleIcon(), { hero: data, redotSrc: new DataSource(1) }),
    cell(new HeroEmbattleIcon(), { lock: 12 }),
    cell(new HeroEmbattleIcon(), {}),
    cell(new MonsterIcon(), cid),
    cell(new HeroIconLv(), { type: HeroRankUpCostType.QUALITY, heroData }),
    cell(new HeroIconLv(), { type: HeroRankUpCostType.COUNTY, heroData: { ...heroData, country: 2 } }),
    cell(new HeroIconLv(), { type: HeroRankUpCostType.SAME, heroData: { ...heroData, cid } }),
  ]);
}

/**
 * The annotation makes a misspelt look a compile error, but a look newly added to the type has to
 * be entered here by hand.
 */
const LOOKS: ArmorLook[] = [
  ...(['normal', 'empty', 'preview', 'notArmor', 'enhance', 'refine'] as const),
  ...(['enhance_name', 'refine_name', 'lattice', 'select', 'allNotName', 'armorItem'] as const),
];

export function equipmentCells(): Group {
  // Takes the first piece of the inventory. If there is none, spreading it adds nothing, and the
  // cells have growth values but no picture.
  const [piece] = kuser.inventory.itemArmorList.value;
  // Each value is high enough to pass its check: refine 3 and breach 2 are above 0, and the level
  // is set. They stand after the spread to override the piece's own.
  const grown = { ...piece, heroSid: NOBODY, enhanceLevel: 20, refineLevel: 3, breachLv: 2, isSelect: true, slot: 1 };
  // One record goes through all looks, so the cells differ by `isShowType` alone.
  return sheet(LOOKS.map((isShowType) => cell(new h2WidgetArmor(), { ...grown, isShowType })));
}

// Stored on the functions themselves; calling a sample does not read it.
for (const sample of [icons, equipmentCells]) Object.assign(sample, { seenAfter: 4000 });
