/**
 * Another player's heroes, as his formation record has them.
 *
 * @namespace hero
 */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import type { GameView } from '#framework/director/types';
import { noop } from '#framework/helpers/shared';
import { table } from '#framework/table';
import { addGrowth } from '#items/bag/order';
import { showOthersEmbattle as shownFromCard } from '#player/profile/cardButtons';
import { dbUserEmbattle } from '#player/records/playerRecords';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import { Hero, type HeroData } from '../model/hero.ts';
import type { OtherAssist, OtherEmbattle, OtherHeroData, SelectedTeam, UserEmbattleRecord } from '../records.ts';

const MAIN = 'main_1';
const MAX_AGE_SEC = 60;
/** The kind of rule that asks for a level of the player. */
const BY_LEVEL = 1;
const PANEL = 'hero2.PanelHeroOther';

const rowOf = (cid: number) => table.get('item', cid, null);

/** Records of others come without the rows of their items. What has none, since only a newer server knows it, goes. */
function addRows(places: Record<string, unknown> = {}): void {
  for (const [place, thing] of Object.entries(places as Record<string, OtherHeroData | string | null>)) {
    if (typeof thing !== 'object' || !thing) continue;
    thing.cdata = rowOf(thing.cid);
    if (thing.cdata) addGrowth(thing, thing.cdata.class);
    else delete places[place];
  }
}

type Place = Pick<OtherPlayer, 'level' | 'title' | 'otherAssist' | 'otherFetter' | 'otherTalent'>;

/** A hero with the strength that he has where he stands. */
export function changeOtherHeroData2Hero(
  data: HeroData,
  playerLevel: number,
  title: number,
  embattle: OtherEmbattle | null,
  assist: OtherAssist | null,
  fetter: Place['otherFetter'] | null,
  talent: Place['otherTalent'] | null,
): Hero {
  const context = { otherEmbattle: embattle, otherAssist: assist, otherFetter: fetter, otherTalent: talent };
  return Object.assign(new Hero(data), { playerLevel, title, ...context });
}

export class OtherPlayer {
  private readonly known = new Map<number, Hero>();

  constructor(readonly userEmbattle: UserEmbattleRecord) {
    for (const team of [...Object.values(this.otherEmbattles), this.otherAssist]) addRows(team);
    for (const { armors, treasure, gem } of this.heroes()) for (const worn of [armors, treasure, gem]) addRows(worn);
  }

  get level(): number {
    return this.userEmbattle.level;
  }
  get title(): number {
    return this.userEmbattle.title;
  }
  get embattleLastSelectMain(): SelectedTeam {
    return this.userEmbattle.embattleLastSelect?.main ?? [MAIN, 0];
  }
  get otherEmbattles(): Record<string, OtherEmbattle> {
    return this.userEmbattle.embattle[MAIN] ?? {};
  }
  /** the team that he has chosen */
  get otherEmbattle(): OtherEmbattle {
    const [key, team] = this.embattleLastSelectMain;
    return this.userEmbattle.embattle[key]?.[team] ?? {};
  }
  get otherFetter(): UserEmbattleRecord['fetter'] {
    return this.userEmbattle.fetter ?? {};
  }
  get otherTalent(): UserEmbattleRecord['talent'] {
    return this.userEmbattle.talent ?? {};
  }
  get otherAssist(): OtherAssist {
    return this.userEmbattle.assist ?? {};
  }
  get embattleSlot(): UserEmbattleRecord['embattleSlot'] {
    return this.userEmbattle.embattleSlot;
  }
  /** hero item ids of the chosen team, by slot */
  get curEmbattleSlot(): Record<string, number> {
    return this.embattleSlot[MAIN]?.[this.embattleLastSelectMain[1]] ?? {};
  }

  private heroes(): OtherHeroData[] {
    return Object.values(this.otherEmbattles).flatMap((team) => Object.values(team));
  }

  getHeroData(cid: number): OtherHeroData | null {
    return this.heroes().find((hero) => hero.cid === cid) ?? (this.otherAssist[cid] as OtherHeroData) ?? null;
  }

  /** Also somebody whom he does not lead: as he would be among his heroes. */
  getHero(cid: number): Hero {
    const known = this.known.get(cid);
    if (known) return known;
    const data = this.getHeroData(cid) ?? Hero.fromCid(cid).data;
    const { level, title, otherEmbattle, otherAssist, otherFetter, otherTalent } = this;
    const hero = changeOtherHeroData2Hero(data, level, title, otherEmbattle, otherAssist, otherFetter, otherTalent);
    this.known.set(cid, hero);
    return hero;
  }

  getEmbattlePosCid(): Record<string, number> {
    return Object.fromEntries(Object.entries(this.otherEmbattle).map(([position, { cid }]) => [position, cid]));
  }

  getEmbattleCids(): number[] {
    return Object.values(this.getEmbattlePosCid());
  }

  /** In the first of his teams that has the hero. */
  getHeroSlotId(cid: number): number | null {
    const slots = Object.values(this.embattleSlot[MAIN] ?? {}).flatMap((team) => Object.entries(team));
    const found = slots.find(([, hero]) => hero === cid);
    return found ? Number(found[0]) : null;
  }

  /** Whether his level has opened a feature to him. */
  checkIsOpen(key: string): boolean {
    const rule = getFuncOpenByKey(key);
    return rule?.type !== BY_LEVEL || rule.count <= this.level;
  }
}

/** Calls back once his formation is known, and never when it cannot be had. */
export function fetchFormation(
  userId: string,
  maxAgeSec: number,
  done: (record: UserEmbattleRecord) => unknown,
  failed: () => unknown = noop,
): void {
  dbUserEmbattle.request([userId], maxAgeSec, () => {
    const record = dbUserEmbattle.get(userId, false);
    if (record) done(record as UserEmbattleRecord);
    else failed();
  });
}

/** Shows the heroes of another player, once they are known. */
export function showOthersEmbattle(userId: string, extra: unknown = null): void {
  fetchFormation(userId, MAX_AGE_SEC, (record) => {
    if (classByName(PANEL)) pushView(createByName<GameView>(PANEL, record, extra));
  });
}
shownFromCard.fill(showOthersEmbattle);
