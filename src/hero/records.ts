/**
 * Heroes as the property engine and all hero screens read them, and the formations they stand in. Records of the bag
 * become `OtherHeroData` by `convertOtherHeroData`; those of other players come in this form.
 */
import type { Prop } from '#items/propertyKeys';
import type { EquipRecord, HeroRecord, Places, RunicRecord } from '#items/records';
import type { ItemRow } from '#ui/rows/items';
import type { PlayerCard } from '#ui/rows/players';

declare module '#framework/protocol' {
  interface PlayerDocument {
    embattle: Embattle;
    embattleSlot: EmbattleSlot;
    embattleLastSelect: { main: SelectedTeam };
    assist: Assist;
    fettEn: EnabledFetters;
    talent: Talents;
  }
}

type Empty = '-1' | null;

/** What is worn is an object here, not an id. */
export interface OtherHeroData extends Partial<Omit<HeroRecord, 'armors' | 'gem' | 'treasure'>> {
  cid: number;
  level: number;
  star: number;
  armors?: Places<WornEquip | Empty>;
  gem?: Places<WornGem | Empty>;
  treasure?: Places<WornRunic | null>;
  /** 0 to 4, in a team */
  pos?: number;
}

export type WornEquip = Pick<EquipRecord, 'cid' | 'enhanceLevel' | 'refineLevel' | 'breachLv'> & Partial<EquipRecord>;
export type WornRunic = Pick<RunicRecord, 'cid' | 'level' | 'order'> & Partial<RunicRecord>;

export interface WornGem {
  cid: number;
  cdata?: ItemRow | null;
}

/** What a hero has in all, worked out by `calcHeroProp`. */
export interface PropVector extends Record<Prop, number> {
  atkSpd: number;
  intSp: number;
  power: number;
  /** troops; as long as nothing tells of them, they count as full */
  tpMax?: number;
}

/** A team by position, 0 to 4. */
export type OtherEmbattle = Record<string, OtherHeroData>;

/** Who assists, by item id. */
export type OtherAssist = Record<string, AssistHero>;

export interface AssistHero {
  cid: number;
  star: number;
  sid?: string;
  cnt?: number;
  level?: number;
  cdata?: ItemRow | null;
  /** 0 to 15 */
  slot?: number;
}

/** Formations in the player's document, each by its key: "main_1" is the only one. */
export type Formations<Member> = Record<string, Member>;
/** `embattle`: by team (0 and 1), the position of each hero's sid */
export type Embattle = Formations<Record<string, Record<string, number>>>;
/** `embattleSlot`: by team, the hero's sid in each slot */
export type EmbattleSlot = Formations<Record<string, Record<string, string>>>;
/** `assist`: the slot of each hero's sid, 0 to 15 */
export type Assist = Formations<Record<string, number>>;
/** `embattleLastSelect.main`: who fights when one team does */
export type SelectedTeam = [key: string, team: number];
/** `fettEn`: by base hero, the fetters that are switched on */
export type EnabledFetters = Record<string, Record<string, boolean> | undefined>;
/** `talent`: levels by talent */
export type Talents = Record<string, number>;

/** Another player's formation, as the side service gives it ("userEmbattle"). */
export interface UserEmbattleRecord extends PlayerCard {
  level: number;
  title: number;
  embattle: Formations<Record<string, OtherEmbattle>>;
  /** hero item ids */
  embattleSlot: Formations<Record<string, Record<string, number>>>;
  /** nobody has it who never changed teams */
  embattleLastSelect?: { main: SelectedTeam };
  fetter: EnabledFetters;
  talent: Talents;
  assist: OtherAssist;
}
