/**
 * Spare heroes, pieces and runes are taken apart, up to five at a time.
 *
 * @namespace recycle
 */

import type { ItemTap } from '#engine/lists/list';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import type { Thing } from '#hero/bag/pages';
import type { MyHero } from '#hero/own/myHero';
import { type Entry, recordOf } from '#hero/picker/kinds';
import { PanelSelectItem } from '#hero/picker/panelSelectItem';
import { unitsOf } from '#hero/picker/units';
import { sortArmor, sortHero } from '#items/bag/sorting';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { addInCost, type Cost } from '#ui/costs/costLists';
import { getIcon } from '#ui/icons';
import { alert, showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { getItemIcon } from '#ui/rows/items';
import { checkIsWear } from '#ui/rows/wearing';
import { itemTap, tap } from '#ui/tap';
import { showPrice } from './showPrice.ts';
import { PLACES, qualityOf, Slots, sidOf } from './slots.ts';

/**
 * What differs between heroes, pieces and runes. The panel reads these entries instead of
 * branching, so a new kind needs an entry here and a request type equal to its position plus one.
 */
interface Kind {
  tab: string;
  name: string;
  /** constant with the qualities that are offered, the lowest first */
  qualities: string;
  source(): readonly Entry[];
  /**
   * Decides what may be offered at all, for picking by hand as well as for auto-fill.
   */
  isSpare(entry: Entry): boolean;
  levelOf(thing: Thing): number;
  /** Auto-fill begins with the first. */
  order?(a: Thing, b: Thing): number;
}

const isUnworn = (entry: Entry): boolean => !checkIsWear(recordOf(entry));

/** In the order of their tabs. */
const kinds: readonly Kind[] = [
  {
    tab: 'lbHeroRecycle',
    name: 'lbHero',
    qualities: 'QUALITY_RECYEED',
    source: () => kuser.heroManage.dsHerosHadSorted.value as unknown as MyHero[],
    isSpare: (entry) => {
      const { dsIsEmbattle, dsIsAssist, data } = entry as MyHero;
      // A hero in a line-up, assisting, with a star or locked is never offered.
      return !dsIsEmbattle.value && !dsIsAssist.value && !data.star && !data.isLock;
    },
    levelOf: ({ level = 1 }) => level,
    // The arguments are swapped to turn the bag's sorting round: what the bag shows last is given
    // up first.
    order: (a, b) => sortHero(b, a),
  },
  {
    tab: 'lbArmorRecycle',
    name: 'lbEquip',
    qualities: 'EQU_RECYNEED',
    source: () => Object.values(kuser.armorManager.armorData) as Entry[],
    isSpare: (entry) => isUnworn(entry) && !recordOf(entry).refineLevel,
    levelOf: ({ enhanceLevel = 0 }) => enhanceLevel,
    order: (a, b) => sortArmor(b, a),
  },
  {
    tab: 'lbRunicRecycle',
    name: 'lbRune',
    qualities: 'RUNIC_RECYNEED',
    source: () => kuser.inventory.itemRunicList.value as unknown as Entry[],
    // Runes have no order function, so auto-fill takes them as refresh left them, in reverse of
    // their source.
    isSpare: (entry) => isUnworn(entry) && !recordOf(entry).order,
    levelOf: ({ level = 1 }) => level,
  },
];

/**
 * Keeps three things in step: the index of the kind, the list of what may go, and the slots with
 * what was chosen. Picking, filling and taking apart each call refresh first, so that they work on
 * the present bag and not on the one the panel opened with.
 */
export class PanelNewRecycle extends panel('PanelNewRecycle', { tapOutsideClose: true }) {
  /**
   * The price as last reckoned by cost; decompose checks the player's means against it.
   */
  costInt = 0;
  private index = 0;
  private itemList: Entry[] = [];
  private slots!: Slots;

  override onCreate(): void {
    this.tbType.data = kinds.map(({ tab }) => ({ name: getCStr(tab, '') }));
    this.tbType.selectedIndex = 0;
    // Made before the first selectType, which empties the slots at once. The callbacks read the
    // current kind when called, so the slots need not be made again for another tab.
    this.slots = new Slots(this, {
      levelOf: (thing) => this.kind.levelOf(thing),
      onPick: () => this.pick(),
      onEmptied: () => this.cost(),
    });
    itemTap(this.tbType, (_tapped: ItemTap) => this.selectType());
    tap(this.btnAdd, this.addAll, this);
    tap(this.btnDecompose, () => this.decompose());
    this.selectType();
  }

  private get kind(): Kind {
    return kinds[this.index];
  }

  /**
   * Reads the index from the tab list, so a caller has to set selectedIndex first. The slots are
   * emptied before the refresh because their things belong to the former kind.
   */
  protected selectType(): void {
    this.index = this.tbType.selectedIndex;
    this.slots.clear();
    this.refresh();
  }

  /** What has gone meanwhile leaves its place. */
  private refresh(): void {
    const { source, isSpare, qualities } = this.kind;
    // The constant lists qualities from the lowest, and its first is the limit: with 2, 3, 4
    // nothing below 2 is offered. Without the constant the limit is 0.
    const [lowest] = getConst<readonly number[]>(qualities, [0]);
    // The filter makes a new array, so turning it round here and sorting it in addAll leave the
    // source as it was.
    this.itemList = source()
      .filter((entry) => qualityOf(entry) >= lowest && isSpare(entry))
      .reverse();
    this.slots.keepOnly(this.itemList);
    this.cost();
  }

  private pick(): void {
    this.refresh();
    const { slots, itemList, index } = this;
    // Remembered now, because another slot may be selected by the time the picker answers.
    const place = slots.selectIndex;
    const picker = new PanelSelectItem((index + 1) as 1 | 2 | 3, itemList, null, null, slots.used);
    picker.setRetCall((unit?: Entry) => {
      // The answer counts only if something was picked, the player is still logged in, the panel
      // exists and the tab is the same. Otherwise a rune could land among heroes.
      if (!unit || !kuser.isLoggedIn || this.destroyed || index !== this.index) return;
      slots.putItem(place, unit);
      this.cost();
    });
    director.scene.push(picker);
  }

  /** Others of the same quality, or else the simplest ones. */
  addAll(): void {
    this.refresh();
    const { slots, kind, itemList } = this;
    const { order } = kind;
    const { placed, putItems } = slots;
    if (placed.length === PLACES) return;
    if (order) itemList.sort((a, b) => order(recordOf(a), recordOf(b)));
    const free = unitsOf(itemList, recordOf, slots.used);
    // The unit placed last sets the quality. If it has quality 3, only units of quality 3 are
    // added, whatever the others are.
    const last = placed.at(-1);
    const qualities = getConst<readonly number[]>(kind.qualities, []);
    const most = qualities.at(-1) ?? 0;
    // With empty slots, units up to the highest listed quality qualify, the lowest first. The sort
    // is stable, so within one quality the order from above remains.
    const more = last
      ? free.filter((unit) => qualityOf(unit) === qualityOf(last))
      : free.filter((unit) => qualityOf(unit) <= most).sort((a, b) => qualityOf(a) - qualityOf(b));
    // Filled slots keep their unit and each gap takes the next one. With two units for three gaps,
    // shift gives undefined for the third and it stays empty.
    if (more.length) slots.fill(putItems.map((unit) => unit ?? more.shift()));
    else showMessage(code.HAVENOT_ITEM, str(kind.name));
    this.cost();
  }

  /** Each has its own price; of what remains, the last one's first thing is told. */
  private cost(): void {
    const [price, left]: Cost[][] = [[], []];
    let named = 0;
    for (const { class: kind, quality, apart } of this.slots.placed.map((unit) =>
      table.get('item', recordOf(unit).cid),
    )) {
      addInCost(price, table.getFromGroup('apartConf', kind, quality, null)?.cost[0]);
      addInCost(left, apart?.[0]);
      // A unit that leaves nothing keeps the name found before it, so the thing shown comes from
      // the last unit that leaves something.
      named = apart?.[0]?.[0] ?? named;
    }
    // Empty slots have no price; gold and 0 then stand in, which also hides the output frame.
    const [id, count] = price.at(-1) ?? [def.ITEM_GOLD, 0];
    this.costInt = count;
    this.imCostIcon.source = getItemIcon(id, true);
    showPrice(this.lbCost, id, count);
    this.gpOutPutFrame.visible = count > 0;
    const row = table.get('item', named, null);
    this.imReward.source = row ? getIcon(row.icon) : undefined;
    this.lbName.text = row?.name ?? '';
    this.lbCount.text = num2str(left.find(([thing]) => thing === named)?.[1] ?? 0);
  }

  private decompose(): void {
    // Drops what has gone since it was placed, and reckons costInt anew before it is checked
    // below.
    this.refresh();
    const { placed } = this.slots;
    if (!placed.length) {
      showMessage(code.PUT_ITEM);
      return;
    }
    if (!checkItemCost(def.ITEM_GOLD, this.costInt, this)) return;
    // Taken before a possible question to the player, so that his yes sends the units that were
    // checked here.
    const selectIds = placed.map(sidOf);
    // One precious unit is enough for a question, and the first one found gives its name.
    const precious = placed.map((unit) => recordOf(unit).cdata).find((row) => row?.destroyAlert);
    const type = (this.index + 1) as 1 | 2 | 3;
    const send = () =>
      requestOnce(route.apart, { type, selectIds }, (reply) => {
        // After a refusal the slots stay filled for another try. After a success they are emptied
        // before the refresh, which then shows no price.
        if (reply.code || this.destroyed) return;
        this.slots.clear();
        this.refresh();
      });
    if (precious) alert(send, null, code.IS_PRECIOUS, precious.name, getCStr('lbRDecompose', '分解'));
    else send();
  }

  override onDestroy(): void {
    this.itemList = [];
  }
}

/** Of one kind only: 0 heroes, 1 pieces, 2 runes. */
export class PanelNewRecycle2 extends PanelNewRecycle {
  constructor(private readonly type = 0) {
    super();
  }

  /**
   * The parent's onCreate has to run first: it makes the slots and selects tab 0. Only then can
   * the wanted tab be set and selected; the hidden list still carries the index.
   */
  override onCreate(): void {
    super.onCreate();
    this.tbType.visible = false;
    this.tbType.selectedIndex = this.type;
    this.selectType();
  }
}
