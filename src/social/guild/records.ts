/**
 * What the server tells of a guild, and what it is asked for.
 *
 * @namespace corps
 */
import type { WireRecord } from '#battle/record/wire';
import type { ItemCount } from '#ui/rows/items';

/** How much of a guild is asked for: its card, the attributes that are named, or everything. */
export const TYPE_NORMAL = 1;
export const TYPE_OPTION = 2;
export const TYPE_ALL = -1;

/** The attributes that make up a full refresh. */
export const Default_ATTR: readonly string[] = [
  'todayLevel',
  'todayContri',
  'buildExp',
  'exp',
  'packets',
  'members',
  'name',
  'guess',
  'tanhe',
  'icon',
  'level',
  'ccb',
  'dungeon',
  'txt',
  'setting',
];

export interface GuildMember {
  pos: number;
  nickName: string;
  /** all that he has given */
  contri: number;
  power: number;
  joinTime: number;
  /** now, for who is online */
  offlineTime: number;
}

export interface GuildSetting {
  /** whoever applies is a member at once */
  auto: boolean;
  /** least level of a new member */
  applyLv: number;
  /** for those who look for a guild */
  declaration: string;
  /** for the members */
  notice: string;
}

export interface GuildEvent {
  /** row of table "corpsLog" */
  id: number;
  time: number;
  args: readonly unknown[];
}

/** What a generous member lets the others grab. */
export interface RedPacket {
  uid: string;
  /** row of table "corpsDonate" */
  type: number;
  endTime: number;
  /** what is left */
  rewards: readonly (readonly ItemCount[])[];
  claims: Record<string, readonly ItemCount[]>;
}

/** A number to be guessed; wrong guesses narrow it down. */
export interface GuessBag {
  /** both included */
  range: readonly [low: number, high: number];
  /** 0 is right */
  log: readonly (readonly [userId: string, guess: number, result: number])[];
}

/** The vote on a leader who has gone silent; empty while there is none. */
export interface Impeachment {
  endTime?: number;
  /** true agrees */
  vote?: Record<string, boolean>;
  /** the members of whom a part has to agree */
  need?: number;
  nextLeaderId?: string;
}

export interface GuildBoss {
  hp: number;
  hpMax: number;
  /** who struck the last blow */
  topKiller?: string;
}

/** Attributes come only when they are asked for. */
export interface GuildRecord {
  cid: string;
  name: string;
  txt: string;
  /** dye and sign: "1_12" */
  icon: string;
  level: number;
  /** towards the next level */
  exp: number;
  /** the level on which the day's rewards rest */
  todayLevel: number;
  /** how far today's donations have come */
  buildExp: number;
  /** what members have given today */
  todayContri: Record<string, number>;
  members: Record<string, GuildMember>;
  memberCount: number;
  leaderName: string;
  totalPower: number;
  setting: GuildSetting;
  /** by applicant, until when */
  apply: Record<string, number>;
  packets: Record<string, RedPacket>;
  /** of this day, the oldest first; the last one runs */
  guess: GuessBag[];
  tanhe: Impeachment;
  dungeon: Record<string, GuildBoss>;
  log: GuildEvent[];
}

/** What everybody may know. */
export type CorpsCard = Pick<
  GuildRecord,
  'cid' | 'name' | 'txt' | 'icon' | 'level' | 'setting' | 'memberCount' | 'leaderName' | 'totalPower'
>;

/** A guild as a query tells of it: its card, or what was asked for. */
export type ToldGuild = CorpsCard & Partial<GuildRecord>;

/** What members hear while they play. */
export interface GuildNews {
  corps?: object;
  memberChange?: Record<string, GuildMember>;
  buildExp?: number;
  applyChange?: unknown;
  /** who has left */
  quitCorp?: string;
  tanhe?: Impeachment;
  luckyBag?: unknown;
  dungeon?: object;
}

interface GuildLevelRow {
  memberCount: number;
  groupExp: number;
  bagReward: readonly ItemCount[];
}

interface PositionRow {
  status: string;
  /** may write the notice and admit members */
  setJoin?: number;
  /** may give the guild another name */
  rename?: number;
}

export interface DonationRow {
  exp: number;
  /** how far it moves the day's bar */
  grade: number;
  contribution: number;
  /** so many can grab its red packet */
  packet?: number;
  vip?: number;
  /** in diamonds */
  gold?: number;
  /** in gold */
  coin?: number;
  name?: string;
  /** seconds */
  continuedTime?: number;
  /** row of table "reward" */
  reward?: number;
}

interface DonationBoxRow {
  grade: number;
  fixedReward: readonly ItemCount[];
}

interface GuildBossRow {
  Army: number;
  fixReward: readonly ItemCount[];
  map: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by level */
    corps: GuildLevelRow;
    corpsPosition: PositionRow;
    corpsLog: { text: string };
    corpsDonate: DonationRow;
    /** by the guild's level, and box */
    corpsDonateReward: DonationBoxRow;
    corpsDungeon: GuildBossRow;
  }
}

declare module '#player/records/playerRecords' {
  interface GuildCard extends Partial<CorpsCard> {}
}

type Told<Ask, Reply = object> = { ask: Ask; reply: Reply };

declare module '#framework/protocol' {
  interface OwnCorps {
    /** today's donation */
    build?: {
      /** row of table "corpsDonate" */
      id?: number;
      /** boxes that have been opened */
      claims?: Record<string, number | boolean>;
      /** red packets that have been grabbed, by their type */
      packets?: Record<string, number>;
    };
    /** by the number of the bag, from 1 */
    guess?: Record<string, { num?: number; claim?: number | boolean }>;
    /** heroes who are lent */
    mercenary?: Record<string, { time: number; isCallback?: boolean }>;
    /** until when the player cannot come back */
    quitlog?: [guildId: string, time: number][];
    /** until when he cannot join any guild */
    quitTime?: number;
    /** until when he waits for an answer, by guild */
    applys?: Record<string, number>;
  }
  interface PlayerDocument {
    /** chests of bosses that have been opened */
    dungeonChest?: Record<string, number | boolean>;
  }
  interface Requests {
    'game.handler.queryCorpsList': Told<object, { corps: string[] }>;
    'game.handler.searchCorp': Told<{ search: string }, { corps: string[] }>;
    'game.handler.createCorps': Told<{ name: string; icon: string; txt: string }>;
    'game.handler.joinCorps': Told<{ cid: string }>;
    'game.handler.quitCorp': Told<object>;
    'game.handler.dissolveCorp': Told<object>;
    'game.handler.corpRename': Told<{ name: string; txt: string }>;
    'game.handler.modifyCorpsSetting': Told<{ attr: 'setting'; args: GuildSetting }>;
    'game.handler.cleanCorpAllApplList': Told<object>;
    'game.handler.dealCorpApply': Told<{ uid: string; isAllow: boolean }>;
    'game.handler.kickCorp': Told<{ uid: string }>;
    'game.handler.changeCorpJobs': Told<{ uid: string; pos: number }>;
    'game.handler.corpChange': Told<{ cost: unknown }>;
    'game.handler.buildCorps': Told<{ id: number }, { reward?: ItemCount[]; corpChange?: { radio: number } }>;
    'game.handler.claimCorpBuildReward': Told<{ id: number }, { reward?: ItemCount[] }>;
    'game.handler.robPackets': Told<{ rid: string }>;
    'game.handler.guessCorpResult': Told<{ num: number }, { guessResult: unknown }>;
    'game.handler.claimCorpGuessReward': Told<{ index: number }, { reward?: ItemCount[] }>;
    'game.handler.tanheCorpLeader': Told<object>;
    'game.handler.tanheCorpVote': Told<{ vote: boolean }>;
    'game.handler.corpsDungeonBattle': Told<
      { id: number },
      { battle?: WireRecord; damage?: number; reward?: ItemCount[] }
    >;
    'game.handler.corpsDungeonChest': Told<{ id: number }, { reward?: ItemCount[] }>;
  }
}
