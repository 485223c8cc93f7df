/**
 * What the player can call (`kuser.recruit`): the pools, their red dots, and what he has ever collected.
 *
 * @namespace recruit
 */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import type { GameView } from '#framework/director/types';
import { addEventListener } from '#framework/events';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { getOrginCid } from '#hero/origin';
import { network } from '#net/network';
import type { Answer, ReplyTo } from '#net/reply';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { type PoolRecord, RECRUIT_TYPE, tenLimits } from './pools.ts';

/**
 * This gives `kuser.recruit` its type and creates nothing.
 */
declare module '#framework/kuser' {
  interface User {
    recruit: RecruitManager;
  }
}

/**
 * The id is the key under which the server keeps the record, turned into a number.
 */
export type Pool = PoolRecord & { readonly id: number };

const { HERO1, HERO2, HERO_SPECAIL, EQUIP1, EQUIP2 } = RECRUIT_TYPE;
const TEN = 10;
/**
 * The group of the `handBook` table in which `updateHandbookUp` looks for rewards.
 */
const HEROES = 1;
const WISH = 'recruitWish';

/**
 * Both panels are found by their registered names, so this code needs no import of them.
 */
const MAIN = 'recruit.PanelRecruitMain';
const EXCHANGE = 'recruit.PanelRecruitExchangeHero';

/**
 * Null or a missing record gives an empty list. Keys come out as strings and are made numbers, to
 * match the cids of the bag.
 */
const keysOf = (record: object | null | undefined) => Object.keys(record ?? {}).map(Number);

/**
 * Watches on the remote data and the bag write into plain sources, and the sums built on these
 * feed the red dots. The fields depend on their order: `costCidDIct` must come first, because
 * `ordersOf` and `hasTen` read it while later fields are being set, and each sum needs its parts
 * before it.
 */
export class RecruitManager {
  /** the orders that a pool takes */
  readonly costCidDIct: Record<number, number> = Object.fromEntries(
    Object.values(RECRUIT_TYPE).map((id) => [id, table.get('recruit', id).recruitCost[0][0]]),
  );
  /**
   * Sorted by id, and a new array on each update.
   */
  readonly dsRecruit = new DataSource<readonly Pool[]>([]);
  readonly upHeroFree = new DataSource(0);
  readonly upEquipFree = new DataSource(0);
  /**
   * A yes or no, which counts as 1 in a sum, however many orders there are.
   */
  readonly upHeroItem = this.hasTen(HERO1);
  readonly upEquipItem = this.hasTen(EQUIP1);
  readonly recruitHeroItemCnt = this.sumOf(this.ordersOf(HERO2), this.ordersOf(HERO_SPECAIL));
  /**
   * `kuser.recommend` is read while this field is set, so that manager has to exist before this
   * one. Example: 2 free pulls, twelve simple orders and 3 great ones give 2 + 1 + 3 = 6, plus
   * what `recommend` adds.
   */
  readonly upHero = this.sumOf(
    ...[this.upHeroFree, this.upHeroItem, this.ordersOf(HERO2), this.ordersOf(HERO_SPECAIL)],
    kuser.recommend.upHero,
  );
  readonly upEquip = this.sumOf(
    ...[this.upEquipFree, this.upEquipItem, this.ordersOf(EQUIP2)],
    kuser.recommend.upEquip,
  );
  readonly up = this.sumOf(this.upHero, this.upEquip);
  /**
   * Free pulls and orders of the great pool alone, without the special pool or the simple one.
   */
  readonly upHero2Item = this.sumOf(this.upHeroFree, this.ordersOf(HERO2));
  readonly upEquip2Item = this.sumOf(this.upEquipFree, this.ordersOf(EQUIP2));
  /** heroes whose first coming still brings something */
  readonly upHandbook = new DataSource(0);
  /** the wishes that are open, or were last */
  readonly dsWishActId = new DataSource(0);
  /** everybody whom the player has ever had, and their first forms */
  orginDict: Record<number, true> = {};

  constructor() {
    Object.assign(kuser.redot, { recruit: this.up, failRecruit: this.upHero });
    lastingWatch(kuser.remote.source('recruit', {}), () => this.updatePools());
    lastingWatch(kuser.remote.source('nh.had', {}), () => this.updateOrigins());
    // This watch also covers `nh.claimed`: once a reward is claimed, the count has to go down.
    lastingWatch(kuser.remote.source('nh', {}), () => this.updateHandbookUp());
    // A hero in the bag counts as met too, so changes there need the same update.
    kuser.inventory.addClassWatch(ITEM_CLASS.Hero, this.updateHandbookUp, this);
    kuser.setCallLater(this.followWishes, this); // activities come later
    this.listen();
  }

  /**
   * `Number` lets flags and counts mix: 2, true and 3 make 6.
   */
  private sumOf(...sources: AnySource[]): DataSource<number> {
    return lasting(new Compose(sources, (values) => values.reduce<number>((sum, value) => sum + Number(value), 0)));
  }

  private ordersOf(pool: number): DataSource<number> {
    return kuser.inventory.getItemClass(this.getCostCid(pool)).cntSrc;
  }

  private hasTen(pool: number): DataSource<boolean> {
    return lasting(new Translate(this.ordersOf(pool), (count) => count >= TEN));
  }

  /**
   * There is an entry for the pools in `RECRUIT_TYPE` and for no others.
   */
  getCostCid(pool: number): number {
    return this.costCidDIct[pool];
  }

  // Pools

  private updatePools(): void {
    const records = Object.entries(kuser.remote.fetch('recruit', {}));
    // Entries that are no objects are dropped. The spread copies each record, so the remote data
    // stays untouched, and `id` comes last so that the key wins over an id inside the record.
    const pools = records.flatMap(([id, record]) =>
      record && typeof record === 'object' ? { ...record, id: Number(id) } : [],
    );
    const freeOf = (pool: number) => pools.find(({ id }) => id === pool)?.freeCount ?? 0;
    this.upEquipFree.value = freeOf(EQUIP2);
    this.upHeroFree.value = freeOf(HERO2);
    // Sorting in place is fine here, as `flatMap` has just made this array. The free counts are
    // set before it, so whoever watches the list finds them up to date.
    this.dsRecruit.value = pools.sort((a, b) => a.id - b.id);
  }

  private followWishes(): void {
    const wishes = kuser.activityMan.activityTypeDict[WISH] ?? [];
    const flags = wishes.map((wish) => wish.open);
    // The first open wish wins; -1 means that none is open.
    const open = lasting(new Compose(flags, (values) => values.findIndex(Boolean)));
    lastingWatch(open, () => {
      // With none open the old id stays, so the last wish can still be shown after its end.
      if (open.value >= 0) this.dsWishActId.value = wishes[open.value].id;
    });
  }

  /** `isUseItem`: one of `payment`. `done` comes whatever has happened, `callback` only with a reply. */
  doRecruit(
    id: number,
    isUseItem: number,
    num = 1,
    callback: Answer<ReplyTo<typeof route.recruit>> = noop,
    done: () => unknown = noop,
  ): void {
    // Exactly ten pulls are limited, and just in pools listed in `tenLimits`; any other number
    // skips the check.
    const limit = num === TEN ? tenLimits[id] : undefined;
    // Reaching the limit is enough to refuse: with a limit of 20, a counter of 19 passes and 20
    // does not. A missing constant means no limit.
    if (
      limit &&
      kuser.remote.fetch(`counter.today.${limit.counter}`, 0) >= getConst(limit.most, Number.POSITIVE_INFINITY)
    ) {
      showMessage(code.RECRUIT_MAX);
      // No request goes out here, so `callback` stays silent and `done` is the caller's one sign
      // that it is over.
      done();
      return;
    }
    network.request(route.recruit, { id, num, isUseItem }, (reply) => {
      callback(reply);
      done();
    });
  }

  doExchange(gid: number, id: number, callback: () => unknown): void {
    // A reply with a code other than 0 ends here, and the callback is not called.
    network.request(route.recruitExchange, { gid, id }, (reply) => reply.code || callback());
  }

  // What was ever collected

  private updateOrigins(): void {
    const had = keysOf(kuser.remote.fetch('nh.had', {}));
    // Each id brings itself and its first form, so having had a risen hero also marks the form he
    // came from. The whole record is built anew each time.
    this.orginDict = Object.fromEntries(had.flatMap((id) => [id, getOrginCid(id)]).map((id) => [id, true]));
  }

  hasHeroHandbook(itemId: number): boolean {
    return kuser.heroManage.hasHero(itemId) || !!this.orginDict[itemId];
  }

  /**
   * Unlike heroes, equipment is looked up by its exact id, without regard to first forms.
   */
  hasEquipHandbook(itemId: number): boolean {
    return kuser.inventory.countItem(itemId) > 0 || Object.hasOwn(kuser.remote.fetch('nh.had', {}), itemId);
  }

  updateHandbookUp(): void {
    const claimed = kuser.remote.fetch('nh.claimed', {});
    const met = [
      ...keysOf(kuser.remote.fetch('nh.had', {})),
      ...kuser.inventory.itemHeroList.value.map(({ cid }) => cid),
    ];
    // An id without a row in the handbook, or with a row that has no reward, does not count.
    const brings = (id: number) =>
      !Object.hasOwn(claimed, id) && !!table.getFromGroup('handBook', HEROES, id, null)?.reward;
    // Somebody who is in `had` and also in the bag, or twice in the bag, is in `met` more than
    // once; the set counts him once.
    this.upHandbook.value = new Set(met.filter(brings)).size;
  }

  // Panels

  private listen(): void {
    // Where the panel is not registered nobody listens, so the event does nothing instead of
    // failing on an unknown name.
    if (classByName(MAIN)) {
      addEventListener(def.OPEN_RECRUIT, (tab = 0) => {
        // Whether summoning is open is asked at each event, since it can change after login.
        if (checkIsOpen(def.OpenKey.Summon, true)) pushView(createByName<GameView>(MAIN, tab));
      });
    }
    if (classByName(EXCHANGE)) {
      addEventListener(def.OPEN_RECRUIT_EXCHANGE_HERO, () => pushView(createByName<GameView>(EXCHANGE)));
    }
  }
}
