/** Portraits and frames that the player can choose, or could if he had what they need. */
import { ITEM_CLASS } from '#framework/def/items';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { type Rows, table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import { getLoginChannel } from '#ui/device/channels';
import type { HeadFrameRow } from '#ui/heads/headFrame';
import type { HeadIconRow } from '#ui/pictures/playerImages';
import type { PlayerCard } from '#ui/rows/players';

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** until when the player may wear a head frame that he was given */
    hadFrame?: Record<string, number>;
  }
}

/** What a variant of a portrait or frame needs, beside levels of the super VIP (`vip`) and the VIP (`nvip`). */
interface Needs {
  nvip?: number;
  /** it is lent: the player's document says until when */
  getByReward?: number | boolean;
  /** the only login channel in which it is offered */
  channel?: string;
  /** what the player hears while he lacks it */
  desc?: string;
}

declare module '#ui/pictures/playerImages' {
  interface HeadIconRow extends Needs {}
}

declare module '#ui/heads/headFrame' {
  interface HeadFrameRow extends Needs {}
}

declare module '#ui/rows/items' {
  interface ItemRow {
    /** the hero that this one is a form of */
    orginID?: number;
    /** it stands in no list */
    noShow?: number | boolean;
  }
}

export type HeadRow = HeadIconRow | HeadFrameRow;

export interface HeadChoice {
  id: number;
  /** the variant, in the tables of portraits and frames */
  subId?: string;
  isHero?: boolean;
  /** it can be used now */
  achieve: boolean;
  /** the portrait of the account */
  url?: string;
}

const player = (): PlayerCard => kuser.remote.data;

export function portraits(): HeadChoice[] {
  const { avatarId, avatarUrl } = player();
  const own: HeadChoice[] = avatarUrl ? [{ id: 0, url: avatarUrl, achieve: true }] : [];
  return inOrder([...heroPortraits(), ...own, ...fromTable(table.getAllGroup('headIcon'))], avatarId);
}

export function frames(): HeadChoice[] {
  return inOrder(fromTable(table.getAllGroup('headFrame')), player().headFrameId);
}

/** The one in use comes first, then those that can be used. */
function inOrder(choices: HeadChoice[], current: number | undefined): HeadChoice[] {
  const rank = ({ id, achieve }: HeadChoice) => (id === current ? 0 : achieve ? 1 : 2);
  return choices.sort((a, b) => rank(a) - rank(b) || a.id - b.id);
}

/** One for each hero, whatever forms it has. */
function heroPortraits(): HeadChoice[] {
  const fromStart = getConst<readonly number[]>('DEFAULT_AVATAR_ID', []);
  const seen = new Set<number>();
  return Object.values(table.getAll('item') ?? {}).flatMap(({ id, class: kind, noShow, orginID = id }) => {
    if (kind !== ITEM_CLASS.Hero || noShow || seen.has(orginID)) return [];
    seen.add(orginID);
    return { id, isHero: true, achieve: fromStart.includes(id) || above.recruit.hasHeroHandbook(orginID) };
  });
}

function fromTable(groups: Rows<Rows<HeadRow>> = {}): HeadChoice[] {
  const { vip = 0, nvip = 0 } = player();
  return Object.entries(groups).flatMap(([group, variants]) => {
    const id = Number(group);
    const [subId, row] = variantFor(variants, vip, nvip);
    const isHeld = !row.getByReward || kuser.remote.fetch(`hadFrame.${id}`, 0) > getServerTime();
    if (row.channel && row.channel !== getLoginChannel() && !isHeld) return [];
    return { id, subId, achieve: isHeld && (row.vip ?? 0) <= vip && (row.nvip ?? 0) <= nvip };
  });
}

/** The last one that the player's levels allow, else the first. */
function variantFor(variants: Rows<HeadRow>, vip: number, nvip: number): [subId: string, row: HeadRow] {
  const entries = Object.entries(variants);
  const allowed = ([, row]: [string, HeadRow]) =>
    (row.vip && vip >= row.vip) || (row.nvip && nvip >= row.nvip) || (!row.vip && !row.nvip);
  return entries.findLast(allowed) ?? entries[0];
}
