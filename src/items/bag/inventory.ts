/** @namespace inventory */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { ITEM_CLASS } from '#framework/def/items';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import type { View } from '#ui/view';
import type { EquipRecord, GemRecord, Held, HeroRecord, Listed, RunicRecord } from '../records.ts';
import { Inventory as Counts, type ItemClassEntry } from './counts.ts';
import { isUsable } from './lookups.ts';

declare module '#framework/kuser' {
  interface User {
    inventory: Inventory;
  }
}

/**
 * Both panels are found by name at run time, so this module needs no import of them.
 */
const PANEL = 'inventory.PanelInventory';
const BOX_PANEL = 'inventory.PanelPackage';

/** `clientUseType` of a box whose panel opens at once: for each one, or for all together. */
const OPEN_EACH = 1;
const OPEN_ALL = 2;

const WITH_BUTTONS = 2;

type List<T = unknown> = DataSource<readonly T[]>;

/** Filled anew in place after each change: who wants it in another order sorts a copy. */
const list = <T>(): List<T> => new DataSource<readonly T[]>([]);

/**
 * The array stays the same object and nobody is told; onChange dispatches once the lists are full
 * again.
 */
const clear = ({ value }: List): void => {
  (value as unknown[]).length = 0;
};
const add = <T>({ value }: List<T>, entry: T): void => {
  (value as T[]).push(entry);
};

/**
 * No expire, or 0, means that it stays. This is judged when the bag changes, so a thing that runs
 * out in between remains listed until the next change.
 */
const isShown = (record: Held): record is Listed =>
  record.cdata !== null && !(record.expire && record.expire < getServerTime());

/** The player's bag. */
export class Inventory extends Counts {
  readonly itemGeneralList = list<Listed>();
  readonly itemHeroList = list<Listed<HeroRecord>>();
  /**
   * Holds one entry for each item and not one for each record, so two stacks of the same box
   * appear once.
   */
  readonly itemChestList = list<ItemClassEntry>();
  readonly itemSubnameList = list<Listed>();
  readonly itemRunicList = list<Listed<RunicRecord>>();
  readonly itemRunicExpList = list<Listed>();
  readonly itemArmorList = list<Listed<EquipRecord>>();
  readonly itemGemList = list<Listed<GemRecord>>();

  /** how many things can be used now */
  readonly upProp = new DataSource(0);
  /** what the bag's button says to a newcomer */
  readonly upHover = new DataSource<string | null>(null);
  /** what heroes wear is hidden where things are listed */
  readonly flagNoShowWear = new DataSource<number | boolean>(0);

  /**
   * Must stand below the lists, since fields are set in the order in which they are written. A
   * class without an entry here, such as Box, is skipped when the lists are filled.
   */
  private readonly byClass: { [Class in ITEM_CLASS]?: List[] } = {
    [ITEM_CLASS.ITEM]: [this.itemGeneralList],
    [ITEM_CLASS.Hero]: [this.itemHeroList],
    [ITEM_CLASS.SubName]: [this.itemSubnameList],
    [ITEM_CLASS.Runic]: [this.itemRunicList],
    [ITEM_CLASS.RunicExp]: [this.itemGeneralList, this.itemRunicExpList],
    [ITEM_CLASS.EQUIP]: [this.itemArmorList],
    [ITEM_CLASS.Gem]: [this.itemGemList],
  };

  constructor() {
    super();
    // Called here and not in the base constructor, because the first update reaches onChange,
    // which needs the lists and byClass, and these are set only after super has returned.
    this.init();
    kuser.redot.inventory = this.upProp;
    kuser.hover.inventory = this.upHover;
    lastingWatch(kuser.remote.source('level', 1), () => this.updateHover());
    if (classByName(PANEL)) {
      addEventListener('openInventory', (...selected: unknown[]) => pushView(createByName<View>(PANEL, ...selected)));
    }
    addEventListener(evtd.ACQUIRE_ITEM, openGainedBoxes);
  }

  override onChange(): void {
    // itemGeneralList serves two classes; the set keeps it from being dispatched twice.
    const sources = new Set([...Object.values(this.byClass).flat(), this.itemChestList]);
    for (const source of sources) clear(source);
    const shown = this.records.filter(isShown);
    for (const record of shown) for (const source of this.byClass[record.cdata.class] ?? []) add(source, record);
    const boxes = shown.filter(({ cdata, cnt }) => cdata.class === ITEM_CLASS.Box && cnt > 0);
    for (const cid of new Set(boxes.map(({ cid }) => cid))) add(this.itemChestList, this.getItemClass(cid));
    // Only after all lists are filled, so that a listener of one list finds the others up to date.
    // The arrays are still the same objects, so the change has to be announced by hand.
    for (const source of sources) source.dispatch();
    const usable = shown.filter((record) => record.cdata.class === ITEM_CLASS.ITEM && isUsable(record));
    this.upProp.value = sum(usable.map(({ cnt = 0 }) => cnt));
  }

  private updateHover(): void {
    const isNewcomer = kuser.remote.fetch('level', 1) <= getConst('ENTRY_HOVER_LEVEL', 1);
    // The level may equal its limit, but the count must exceed its own: with limits of 23 and 3,
    // level 23 with 4 things gives the hint, while 3 things or level 24 give null.
    this.upHover.value =
      isNewcomer && this.countUsed() > getConst('ENTRY_HOVER_CHEST', 1) ? str('lbEntryHover3') : null;
  }

  /**
   * Goes through the table and not the bag, and countItem also includes what the server counts and
   * what lies in activities.
   */
  private countUsed(): number {
    const rows = Object.values(table.getAll('item') ?? {}).filter(({ tags, usage }) => tags && usage === WITH_BUTTONS);
    return sum(rows.map(({ id }) => this.countItem(id)));
  }
}

/**
 * Gains hold only totals that have risen, so count is above zero. The keys arrive as strings,
 * hence the conversion for the panel.
 */
function openGainedBoxes(gains: Readonly<Record<string, number>>): void {
  if (!classByName(BOX_PANEL)) return;
  for (const [id, count] of Object.entries(gains)) {
    const opens = table.get('item', id, null)?.clientUseType;
    if (opens === OPEN_ALL) pushView(createByName<View>(BOX_PANEL, Number(id), count));
    else if (opens === OPEN_EACH) for (let i = 0; i < count; i++) pushView(createByName<View>(BOX_PANEL, Number(id)));
  }
}
