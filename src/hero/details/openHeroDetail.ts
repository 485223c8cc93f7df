/**
 * Opens the details of a hero, wherever his picture is tapped: with "openHeroDetail", or by these functions.
 *
 * @namespace hero2
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { NOBODY } from '#items/records';
import type { ItemRow } from '#ui/rows/items';
import { openNewHeroDetail } from '#ui/tooltips/hoverItem';
import { HeroDetailType } from '../figures/heroIdle.ts';
import { OtherPlayer } from '../lists/otherPlayer.ts';
import { convertOtherHeroData } from '../model/otherHeroData.ts';
import type { OtherHeroData, UserEmbattleRecord } from '../records.ts';
import type { DetailContext } from './detailContext.ts';
import { PanelHeroDetail } from './panelHeroDetail.ts';

const PLACES = [1, 2, 3, 4, 5, 6];
/**
 * Null in all four places says that no team comes with the hero.
 */
const nobody = { otherEmbattle: null, otherAssist: null, otherFetter: null, otherTalent: null };
/**
 * A function, so that level and title are read anew at each opening.
 */
const mySelf = () => ({ playerLevel: kuser.remote.fetch('level', 1), title: kuser.remote.fetch('title', 1) });

/** Who is no hero of the tables opens nothing. */
function open(context: DetailContext): PanelHeroDetail | undefined {
  const { cid } = context.otherHero;
  // Both rows are needed, because `inForm` reads the skills from the unit and the quality from the
  // item. The null makes a missing row an answer that can be tested here.
  if (!table.get('unit', cid, null) || !table.get('item', cid, null)) return undefined;
  const panel = new PanelHeroDetail(context);
  director.scene.push(panel);
  return panel;
}

/** One of the player's own. */
export function openMyHeroDetail(heroSid: string): PanelHeroDetail | undefined {
  const hero = kuser.heroManage.heroes[heroSid];
  if (!hero) return undefined;
  const { embattle, remote } = kuser;
  // The main formation is looked up by sid, and one that is not there yet counts as empty, so
  // nobody fights in it.
  const fights = Object.hasOwn(embattle.dsMainEmbattle.value ?? {}, heroSid);
  // False for a hero who does not fight; the `||` below then puts the empty surroundings in its
  // place.
  const team = fights && {
    otherEmbattle: embattle.otherEmbattle,
    otherAssist: embattle.otherAssist,
    otherFetter: remote.fetch('fettEn', {}),
    otherTalent: remote.fetch('talent', {}),
  };
  const otherHero = convertOtherHeroData(hero.data);
  return open({ type: HeroDetailType.MyHero, ...mySelf(), otherHero, ...(team || nobody) });
}

/** Somebody as he comes, without anything. */
function newHero(cid: number, star: number, cdata: ItemRow | null): OtherHeroData {
  // Skills start at level 0. A cid without a unit row gets no skills instead of an error, and
  // `open` refuses it afterwards.
  const skills = Object.fromEntries((table.get('unit', cid, null)?.skills ?? []).map((id) => [id, 0]));
  // All six places get a key even though nothing is worn, so looking up place 4 finds `NOBODY`
  // among the armors and null among the treasures.
  const armors = Object.fromEntries(PLACES.map((place) => [place, NOBODY] as const));
  const treasure = Object.fromEntries(PLACES.map((place) => [place, null]));
  return { cid, level: 1, tp: 0, star, skills, treasure, armors, cdata };
}

/** A hero whom the player need not have. */
export function openLackHeroDetail(cid: number, star = 0): PanelHeroDetail | undefined {
  // The row may be null here; `open` looks it up again and returns undefined before a panel is
  // made.
  const otherHero = newHero(cid, star, table.get('item', cid, null));
  return open({ type: HeroDetailType.LackHero, ...mySelf(), otherHero, ...nobody });
}

/** The same for an item that is a hero with stars: `cid` is the hero, `row` the item. */
export function openLackHeroDetail2(cid: number, star: number, row: ItemRow): PanelHeroDetail | undefined {
  // Counts as somebody else's hero by its type, while level and title are still those of the
  // player.
  return open({ type: HeroDetailType.OtherHero, ...mySelf(), otherHero: newHero(cid, star, row), ...nobody });
}
// Filled in when this module is loaded, so it has to be imported before a tooltip can open a hero.
// The answer is whether a panel was opened: false for a cid that lacks its unit or item row.
openNewHeroDetail.fill((cid, star, row) => !!openLackHeroDetail2(cid, star, row));

/** A hero of another player, as his formation record has him. */
export function openOtherHeroDetail(otherHero: OtherHeroData, record: UserEmbattleRecord): PanelHeroDetail | undefined {
  // Level, title and team all come from the record, so nothing of the player himself gets into the
  // page of another's hero.
  const { level: playerLevel, title, otherEmbattle, otherAssist, otherFetter, otherTalent } = new OtherPlayer(record);
  const around = { otherEmbattle, otherAssist, otherFetter, otherTalent };
  return open({ type: HeroDetailType.OtherHero, playerLevel, title, otherHero, ...around });
}

type Shown =
  | [type: typeof HeroDetailType.MyHero, sid: string]
  | [type: typeof HeroDetailType.LackHero, cid: number, star?: number]
  | [type: typeof HeroDetailType.OtherHero, hero: OtherHeroData, player: UserEmbattleRecord];

// What the second and third values mean depends on the type: a sid alone, a cid with perhaps a
// star, or hero data with the record of its player. Another type opens nothing, and the sender
// gets no panel back either way.
when(def.OPEN_HERO_DETAIL, (...[type, hero, more]: Shown) => {
  if (type === HeroDetailType.MyHero) openMyHeroDetail(hero as string);
  else if (type === HeroDetailType.LackHero) openLackHeroDetail(hero as number, more as number | undefined);
  else if (type === HeroDetailType.OtherHero) openOtherHeroDetail(hero as OtherHeroData, more as UserEmbattleRecord);
});
