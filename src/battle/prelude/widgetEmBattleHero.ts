/** @namespace embattle */
import { widget } from '#engine/skins/skinned';
import { table } from '#framework/table';
import type { OtherHeroData } from '#hero/records';
import { drawFace } from '#items/cells/thing';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { setHeroStarRankAnim, setRareEffect } from '#ui/animation/heroEffects';
import { CountryFlagType, getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getHeroIcon, getUnitConfig } from '#ui/rows/items';
import { getHeroRankTx2 } from '#ui/texts/starWords';
import { figureFiles } from '../unit/unitModel.ts';
import type { Enemy } from './enemies.ts';

/** How much health is left, in percent: of heroes by `cid`, of an army's units by `seq`. Who is not listed has all. */
export type HealthLeft = Readonly<Record<string, number>>;

/** A hero of a player, a unit of an army, or an empty place. */
export interface CardData extends Partial<Enemy> {
  /**
   * Goes before the unit when both are given.
   */
  heroData?: OtherHeroData;
  /**
   * Travels with the data for units, while the health of heroes comes as the second argument of
   * setData.
   */
  armyHps?: HealthLeft;
}

/**
 * What heroes and units have in common once they are looked up, so that draw need not know which
 * of the two it shows.
 */
interface Shown {
  cid: number;
  icon: string;
  star: number;
  level: number;
  isBoss?: boolean;
  /**
   * Undefined hides the bar, while 0 shows an empty one.
   */
  health?: number;
}

const WIDTH = 120;
/**
 * The usual 120 times the boss's scale of 1.1.
 */
const BOSS_WIDTH = 132;
const BOSS_SCALE = 1.1;

export class WidgetEmBattleHero extends widget('WidgetEmBattleHero') {
  data: CardData = {};

  /**
   * May be called again on the same card. Visibility, width and scale are set each time, also for
   * an empty place, so nothing of an earlier boss remains.
   */
  setData(data: CardData, healthLeft?: HealthLeft): void {
    this.data = data;
    const shown = heroOf(data, healthLeft) ?? enemyOf(data);
    this.gpBody.visible = !!shown;
    this.imgEmpty.visible = !shown;
    this.hud.visible = shown?.health !== undefined;
    this.markBoss(!!shown?.isBoss);
    if (shown) this.draw(shown);
  }

  private markBoss(isBoss: boolean): void {
    this.imgBoss.visible = isBoss;
    this.width = isBoss ? BOSS_WIDTH : WIDTH;
    this.scaleX = this.scaleY = isBoss ? BOSS_SCALE : 1;
  }

  private draw({ cid, icon, star, level, health }: Shown): void {
    // A unit without a quality counts as 0 in everything that follows.
    const quality = getUnitConfig(cid, 'quality') ?? 0;
    const rare = getUnitConfig(cid, 'rare');
    const rank = getHeroRankTx2(quality, star);
    drawFace(this, { icon, quality, rare });
    this.imFlag.source = getCountryFlagByHid(cid, CountryFlagType.LABEL);
    this.widgetStar.setStar(quality);
    setHeroStarRankAnim(this.gpMc, quality, star);
    setRareEffect(this.gpMcRare, { rare });
    this.gpRank.visible = !!rank;
    this.lbRank.text = rank;
    fetchAhead(figureFiles(star, cid, quality)); // he will fight in a moment
    // Level 0 stands for an unknown one and is not shown.
    this.lbLevel.visible = level > 0;
    this.lbLevel.text = String(level);
    if (health !== undefined) this.hud.value = health;
  }
}

function heroOf({ heroData }: CardData, healthLeft?: HealthLeft): Shown | undefined {
  if (!heroData) return undefined;
  const { cid, star, level } = heroData;
  // Without a list there is no health and so no bar. With one, a hero it does not name has 100,
  // while a listed 0 stays 0.
  return { cid, star, level, icon: getHeroIcon(heroData), health: healthLeft && (healthLeft[cid] ?? 100) };
}

/** Units that the tables do not know have no card. */
function enemyOf({ enmey, level, star, isBoss, armyHps }: CardData): Shown | undefined {
  const unit = enmey && table.get('unit', enmey.heroId, null);
  if (!unit) return undefined;
  const cid = enmey.heroId;
  // Stars are cut to the most that the unit's quality allows: 7 with a highest of 5 shows 5. A
  // quality without an entry allows none.
  const highest = table.maxHeroStars[getUnitConfig(cid, 'quality') ?? 0] ?? 0;
  return {
    cid,
    isBoss,
    icon: getHeroIcon({ cid }),
    star: Math.min(star || 0, highest),
    level: level ?? enmey.level ?? 0,
    health: armyHps && (armyHps[enmey.seq ?? ''] ?? 100),
  };
}
