/**
 * All that a hero has, worked out from data alone: the client and the local server rate heroes with it.
 *
 * @namespace hero2
 */
import { table } from '#framework/table';
import { BASIC_PROPS, RATIO_PROPS } from '#items/propertyKeys';
import type { UnitRow } from '#ui/rows/items';
import { getOrginCid } from '../origin.ts';
import type { EnabledFetters, OtherAssist, OtherHeroData, PropVector, Talents } from '../records.ts';
import { wornArmors } from './armorProps.ts';
import { getAllHeroAssistPro } from './assistProps.ts';
import { awakeningOf, calcHeroLevelAdd, calcHeroStarAdd, calcHeroStarScale } from './growth.ts';
import {
  calcFetterBasicMul,
  calGemPropery,
  getActiveFetter,
  getTitleAddConst,
  getTitleMulConst,
  talentsFor,
} from './otherProps.ts';
import { calcHeroPower } from './power.ts';
import { wornRunics } from './runicProps.ts';
import { learnedSkills } from './skillProps.ts';
import { traceSteps } from './trace.ts';
import {
  addProp,
  addPropByNumber,
  genProp,
  getProp,
  mulProp,
  normalizeMul,
  scaleProp,
  type Vector,
} from './vectors.ts';

/**
 * The running sum is both the first operand and the target of addProp, so everything gathers in
 * one fresh object and no vector passed in is written to.
 */
const sumOf = (keys: readonly string[], ...vectors: (Readonly<Vector> | null | undefined)[]): Vector =>
  vectors.reduce<Vector>((sum, vector) => addProp(sum, vector, keys, sum), {});

/** Nothing is known of a unit that the tables lack. */
const NOBODY = { skills: [], job: 0 } as unknown as UnitRow;

/**
 * A hero among those who stand by him. `assist` is null for one outside the formation, whom nobody assists. The player's
 * level, the team and the flag change nothing.
 */
export function calcHeroEmbattleProp(
  playerLevel: number,
  title: number,
  heroData: OtherHeroData,
  _embattle: unknown,
  assist: OtherAssist | null | undefined,
  fettEn: EnabledFetters | null | undefined,
  talent: Talents | null | undefined,
  _flag?: unknown,
): PropVector {
  const fetter = calcFetterBasicMul(heroData.cid, getActiveFetter(heroData, fettEn));
  // A unit that the table lacks gets job 0, which FOR_CLASS does not list.
  const talents = talentsFor(table.get('unit', heroData.cid, null)?.job ?? 0, talent);
  const { base, rate } = assist ? getAllHeroAssistPro(assist, 1) : { base: {}, rate: 0 };
  const talentMul = genProp(talents.all, BASIC_PROPS);
  return calcHeroProp(heroData, playerLevel, title, fetter, base, rate, talents.adds, talentMul);
}

export function calcHeroProp(
  heroData: OtherHeroData,
  _playerLevel: number,
  title: number,
  fetter?: Vector | null,
  assistBase?: Vector | null,
  assistRate = 0,
  talentAdd?: Vector | null,
  talentMul?: Vector | null,
): PropVector {
  const { cid, level, star, awakenLv } = heroData;
  const unit = table.get('unit', cid, null) ?? NOBODY;
  const quality = table.get('item', cid, null)?.quality ?? 0;
  const awakening = awakeningOf(getOrginCid(cid), awakenLv);
  const skills = learnedSkills(unit, heroData.skills);
  // wornRunics also adds the skills of the rune sets to `skills`, so it has to run after
  // learnedSkills and before skills.fractions, skills.adds and skills.ratios are read.
  const runes = wornRunics(heroData.treasure, skills);
  const armors = wornArmors(heroData);
  const gems = calGemPropery(heroData);

  // The unit's base amounts come in only through calcHeroStarAdd, multiplied by starGrow or
  // starGrowHp; without a heroStar row they count as 0.
  const grown = sumOf(BASIC_PROPS, calcHeroLevelAdd(unit, level), calcHeroStarAdd(unit, quality, star));
  // The awakening is added after the star scale, so stars do not multiply it, but the fractions
  // below do.
  const own = addProp(scaleProp(grown, calcHeroStarScale(quality, star), BASIC_PROPS), awakening?.effect, BASIC_PROPS);
  const fractions = sumOf(BASIC_PROPS, fetter, talentMul, getTitleMulConst(title), runes.fractions);
  // Fractions add up before they multiply: 0.2 from `fractions`, 0.1 from gems.all and 0.05 from
  // assistRate make one factor of 1.35, so 1000 becomes 1350.
  const forAll = 1 + (awakening?.allEffect ?? 0) + gems.all + assistRate;
  const multiplied = mulProp(own, addPropByNumber(fractions, forAll, BASIC_PROPS), BASIC_PROPS);
  // These amounts miss the factor above and are raised only by the skill fractions: 1350 with 150
  // added and a skill fraction of 0.1 becomes 1650.
  const lifted = sumOf(
    BASIC_PROPS,
    multiplied,
    getTitleAddConst(title),
    assistBase,
    gems.adds,
    talentAdd,
    armors.adds,
    runes.adds,
  );
  // normalizeMul gets a copy, so the `skills` handed to traceSteps still hold plain fractions.
  const trained = mulProp(lifted, normalizeMul({ ...skills.fractions }, BASIC_PROPS), BASIC_PROPS);
  const basics = addProp(trained, skills.adds, BASIC_PROPS);
  // Ratios are only ever added up. `fetter` serves here as well as above, because it holds
  // fractions under the basic keys and ratios under the ratio keys.
  const ratios = sumOf(
    RATIO_PROPS,
    getProp(unit, RATIO_PROPS),
    awakening?.effect,
    fetter,
    skills.ratios,
    armors.ratios,
    gems.adds,
    runes.adds,
  );
  const result = {
    ...basics,
    ...ratios,
    atkSpd: unit.atkSpd ?? 0,
    intSp: (unit.intSp ?? 0) + armors.intSp,
    power: 0,
  } as PropVector;
  // Power comes last because it weighs the finished properties.
  result.power = calcHeroPower(heroData, result);
  traceSteps(cid, { awakening, skills, runes, armors, gems, grown, own, multiplied, lifted, trained, result });
  return result;
}
