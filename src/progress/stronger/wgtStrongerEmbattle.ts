/** @namespace stronger */
import { widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { type EmbattleSlot, HeroEmbattleIcon } from '#hero/icons/slotIcons';
import type { MyHero } from '#hero/own/myHero';
import { canRise } from '#hero/skills/skillPlan';
import { itemTap } from '#ui/tap';
import { IrStrongHero } from './irStrongHero.ts';
import type { Jump } from './rows.ts';

/** Ways to more power for a hero: rows of "forward". */
const way = { replace: 9, level: 30, skills: 31, star: 33, gems: 81, assists: 82, runes: 85, armour: 130, form: 308 };

const MARK = 'WYBQ-XZKuan_png';

/** What this hero could do, in the order of its weight. */
export function waysFor(hero: MyHero): Jump[] {
  // A record without a star counts as star 0, so the row looked for further down is that of star
  // 1.
  const { cid, level, star = 0, sid } = hero.data;
  const { quality, upTarget } = table.get('item', cid);
  const playerLevel = kuser.remote.fetch('level', 1);
  // The order here is the order on the page. A way whose condition fails leaves false in its
  // place, and the last four have no condition, so the list is never empty.
  const ways: (Omit<Jump, 'sid'> | false)[] = [
    !!hero.upReplace.value && { fid: way.replace, dotSrc: hero.upReplace },
    level < playerLevel && { fid: way.level, dotSrc: hero.upLevel },
    !!table.getFromGroup('heroStar', quality, star + 1, null) && { fid: way.star, dotSrc: hero.upStar },
    hero.skillList.some((skill) => canRise(skill, playerLevel)) && { fid: way.skills, dotSrc: hero.upSkill },
    !!upTarget && { fid: way.form, dotSrc: hero.upQuality },
    { fid: way.armour, dotSrc: hero.upArmor },
    { fid: way.gems, dotSrc: hero.upGemWear },
    { fid: way.runes, dotSrc: hero.upRunicWear },
    { fid: way.assists, dotSrc: kuser.embattle.upAssist },
  ];
  // Drops the places that hold false and gives the sid to the rest, so that a jump knows which
  // hero to open.
  return ways.flatMap((jump) => (jump ? [{ ...jump, sid }] : []));
}

/** The heroes who fight, and what each of them could do. */
export class WgtStrongerEmbattle extends widget('WgtStrongerEmbattle') {
  /**
   * The team is read once, when the page is built. A place in this list is also a place in lsHero,
   * and select relies on that.
   */
  private readonly heroes: readonly MyHero[];

  constructor() {
    super();
    const { dsMainEmbattleSlot } = kuser.embattle;
    // A slot whose sid has no hero yields an empty list, which flatMap leaves out, so no gap
    // arises between the icons.
    this.heroes = Object.values(dsMainEmbattleSlot.value).flatMap((sid) => kuser.heroManage.heroes[sid] ?? []);
    this.ls.itemRenderer = IrStrongHero;
    this.lsHero.itemRenderer = HeroEmbattleIcon;
    this.lsHero.data = this.heroes.map(
      (hero): EmbattleSlot => ({
        ...{ hero: hero.data, selectIm: MARK },
        ...{ dsLv: hero.dsLevel, dsStar: hero.dsStar, redotSrc: hero.upTotal },
      }),
    );
    itemTap(this.lsHero, ({ itemIndex }) => this.select(itemIndex));
    // The tap handler runs only on a tap, so the first hero is chosen here by hand.
    this.select(0);
  }

  /**
   * With an empty team place 0 has no hero: nothing is marked then, and the list of ways is
   * cleared.
   */
  private select(place: number): void {
    const hero = this.heroes[place];
    this.lsHero.selectedIndex = hero ? place : -1;
    this.ls.data = hero ? waysFor(hero) : [];
  }
}
