/**
 * The player's equipment (`kuser.armorManager`).
 *
 * @namespace hero
 */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { def } from '#framework/def';
import type { GameView } from '#framework/director/types';
import { addEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { sortArmor } from '#items/bag/sorting';
import { NOBODY } from '#items/records';
import type { Answer, ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import { toast } from '#ui/messages/toast';
import { checkIsWear } from '#ui/rows/wearing';
import type { View } from '#ui/view';
import { isBreach } from './breach.ts';
import { checkArmorWear } from './checks.ts';
import { type EnhancePlan, getEnhanceLevelCount } from './enhancePlan.ts';
import type { Piece } from './orders.ts';
import { Suits } from './suits.ts';

/**
 * Keeps an index of the player's pieces and sends the requests that enhance, refine, break
 * through, put on and take off. A change of the bag list rebuilds the index and then the counts
 * drawn from it. Requests do not touch that index themselves: they call back the asker, and those
 * that grow a piece also announce the heroes wearing it. Two events open the training panel on one
 * of its pages, with a given piece or one that is being worn.
 */
declare module '#framework/kuser' {
  interface User {
    armorManager: ArmorManager;
  }
}

/**
 * The two lists of an enhancement run in parallel: `lvs[i]` is the number of levels that `sids[i]`
 * rises, not the level it reaches.
 */
declare module '#framework/protocol' {
  interface Requests {
    'game.handler.heroWearArmor': { ask: { eSids: string[]; hSid: string }; reply: object };
    'game.handler.heroWearOffArmor': { ask: { eSids: string[]; hSid: string }; reply: object };
    /** the reply has the gain of each step under the sid of its piece */
    'game.handler.armorEnhanceLevels': {
      ask: { sids: string[]; lvs: number[] };
      reply: { [sid: string]: unknown };
    };
    'game.handler.armorRefineLevels': { ask: { sid: string; costSids: string[] }; reply: object };
    'game.handler.armorBreach': { ask: { sid: string; costSids: string[] }; reply: object };
  }
}

type Enhanced = ReplyTo<'game.handler.armorEnhanceLevels'>;
/** `suit` is the pop-up that tells of a suit, when what he has put on brings one to life. */
type Dressed = (reply: Parameters<Answer>[0], suit?: View) => unknown;

const TRAINING = 'hero2.PanelArmorTrain';
const SUIT = 'hero2.PanelEquipSuit';
/** Pages of the training panel. */
const REFINE_TAB = 1;
const BREACH_TAB = 2;

/**
 * Pieces in the bag have no hero to refresh and are left out. A hero appears once for each of his
 * pieces passed in.
 */
const wearers = (pieces: readonly Piece[]) => pieces.filter(checkIsWear).map(({ heroSid }) => heroSid);
/**
 * Read from the document and not from `armorData`, with empty places dropped, so that two calls
 * can be compared as before and after.
 */
const wornBy = (heroSid: string) =>
  Object.values(kuser.remote.fetch(`inventory.${heroSid}.armors`, {})).filter((sid) => sid !== NOBODY);
/**
 * A sid that is no longer in the inventory drops out silently.
 */
const cidsOf = (sids: readonly string[]) => sids.flatMap((sid) => kuser.inventory.getItem(sid)?.cid ?? []);

export class ArmorManager extends Suits {
  /** by sid */
  armorData: Record<string, Piece> = {};
  /** by quality, how many records of untouched pieces lie in the bag */
  refineCostData: Record<number, number> = {};

  constructor() {
    super();
    const { itemArmorList } = kuser.inventory;
    // The order is fixed: the counts are taken from `armorData`, which has to be fresh by then.
    const rebuild = () => {
      this.initArmor();
      this.initRefineCostData();
    };
    lastingWatch(itemArmorList, rebuild);
    // Where the training panel is not registered, the data is still kept up to date but the two
    // open events go unheard.
    if (!classByName(TRAINING)) return;
    addEventListener(def.OPEN_BREACH, (sid?: string | null, onClose?: () => unknown) => this.openBreach(sid, onClose));
    addEventListener(def.OPEN_ARMORREFINE, (sid?: string | null) => this.openRefine(sid));
  }

  /**
   * Replaces the whole record, so a reference kept from before does not follow. Entries with a
   * count of 0 are left out.
   */
  initArmor(): void {
    const pieces = kuser.inventory.itemArmorList.value.filter(({ cnt }) => cnt > 0);
    this.armorData = Object.fromEntries(pieces.map((piece) => [piece.sid, piece]));
  }

  /**
   * Starts from nothing each time, so a quality whose last piece is gone has no key; readers must
   * take a missing key as 0.
   */
  initRefineCostData(): void {
    this.refineCostData = {};
    for (const piece of Object.values(this.armorData)) {
      if (checkIsWear(piece) || piece.refineLevel) continue;
      const quality = piece.cdata?.quality ?? 0;
      this.refineCostData[quality] = (this.refineCostData[quality] ?? 0) + 1;
    }
  }

  // Growing

  enhanceFun(pieces: readonly Piece[], levels: number[], done: Answer<Enhanced> = noop): void {
    const sids = pieces.map(({ sid }) => sid);
    requestOnce(route.armorEnhanceLevels, { sids, lvs: levels }, (reply) => {
      if (reply.code) return;
      done(reply);
      // Comes after `done`, so the asker has handled the reply before listeners refresh the
      // heroes.
      dispatchEvent(evtd.UPDATE_HERO, wearers(pieces));
    });
  }

  /** Raises the lowest pieces as far as it goes, in one request; `done` hears the plan. */
  enhanceQuickFun(pieces: readonly (Piece | null | undefined)[], done: (plan: EnhancePlan) => unknown = noop): void {
    const plan = getEnhanceLevelCount(pieces, getConst('ARMOR__ENHANCE_QUICE', 50));
    // Nothing is sent for a plan that failed or is empty, as with no pieces at all. `done` still
    // hears it, without `requestData`.
    if (plan.code || plan.cost <= 0) {
      done(plan);
      return;
    }
    const sids = [...new Set(plan.data)];
    // The plan has one sid for each step: `[a, b, a]` becomes the sids `[a, b]` with the levels
    // `[2, 1]`.
    const lvs = sids.map((sid) => plan.data.filter((raised) => raised === sid).length);
    requestOnce(route.armorEnhanceLevels, { sids, lvs }, (reply) => {
      done({ ...plan, requestData: reply });
      dispatchEvent(evtd.UPDATE_HERO, wearers(pieces.filter((piece) => !!piece)));
    });
  }

  /** False: another piece is still being refined, and nothing was sent. */
  refineFun(piece: Piece, costSids: string[], success: () => unknown = noop, answered: Answer = noop): boolean {
    return this.grow(route.armorRefineLevels, piece, costSids, success, answered);
  }

  breachFun(piece: Piece, costSids: string[], success: () => unknown = noop, answered: Answer = noop): boolean {
    return this.grow(route.armorBreach, piece, costSids, success, answered);
  }

  /**
   * Shared by refining and breaking through, which differ only in route. On success `success` runs
   * first, then the heroes are refreshed; `answered` comes last and also hears a failure. The
   * result tells whether the request was sent.
   */
  private grow(
    to: 'game.handler.armorRefineLevels' | 'game.handler.armorBreach',
    piece: Piece,
    costSids: string[],
    success: () => unknown,
    answered: Answer,
  ): boolean {
    return requestOnce(to, { sid: piece.sid, costSids }, (reply) => {
      if (!reply.code) {
        success();
        dispatchEvent(evtd.UPDATE_HERO, wearers([piece]));
      }
      answered(reply);
    });
  }

  /** What may be spent to refine, the cheapest first. */
  getCostArmors(quality?: number | null, used: Readonly<Record<string, number>> = {}): Piece[] {
    return Object.values(this.armorData)
      .filter((piece) => {
        const isUntouched = !checkIsWear(piece) && !piece.refineLevel && !piece.breachLv;
        // `used` holds how many of each sid are already chosen: a record with a count of 1 drops
        // out once 1 is used. Without a quality, or with 0, all qualities pass.
        return isUntouched && (!quality || piece.cdata?.quality === quality) && piece.cnt > (used[piece.sid] ?? 0);
      })
      .sort((a, b) => sortArmor(b, a));
  }

  // Wearing

  setArmorWear(pieces: readonly Piece[], heroSid: string, done: Dressed = noop): void {
    this.wear(
      pieces.map(({ sid }) => sid),
      heroSid,
      done,
    );
  }

  /** Puts on all that is better than what he wears; false when nothing is. */
  setArmorWearQuick(heroSid: string, done: Dressed = noop): boolean {
    // Also false when there is something better but the request was not sent.
    const sids = checkArmorWear(heroSid);
    return sids.length > 0 && this.wear(sids, heroSid, done);
  }

  private wear(eSids: string[], hSid: string, done: Dressed): boolean {
    // Has to be read before sending, since the comparison in the reply needs what he wore until
    // now.
    const before = wornBy(hSid);
    return requestOnce(route.heroWearArmor, { eSids, hSid }, (reply) => {
      if (reply.code) return;
      sound.play(sounds.wear);
      // A refused request never gets here, so `done` and the sound belong to success alone. The
      // suit view is already pushed when `done` receives it.
      done(reply, this.checkArmorSuitActive(before, wornBy(hSid)));
    });
  }

  setArmorWearOff(pieces: readonly Piece[], hSid: string, done: Answer = noop): void {
    requestOnce(route.heroWearOffArmor, { eSids: pieces.map(({ sid }) => sid), hSid }, (reply) => {
      if (reply.code) return;
      sound.play(sounds.takeOff);
      done(reply);
    });
  }

  /**
   * Compares kinds of pieces, not single ones, as the sids are turned into cids first. Returns
   * nothing when no suit is reached or its pop-up is not registered; otherwise it opens the pop-up
   * as well as returning it.
   */
  checkArmorSuitActive(before: readonly string[], after: readonly string[]): View | undefined {
    const reached = this.suitReached(cidsOf(before), cidsOf(after));
    if (!reached || !classByName(SUIT)) return undefined;
    const suit = createByName<View>(SUIT, ...reached);
    pushView(suit);
    return suit;
  }

  // Panels

  private lastWorn(fits: (piece: Piece) => boolean = () => true): string | undefined {
    // Looks at the pieces of all heroes. Whole-number keys of an object come in ascending order,
    // so this finds the highest such sid that fits, not the piece put on last.
    return Object.values(this.armorData).findLast((piece) => checkIsWear(piece) && fits(piece))?.sid;
  }

  /**
   * A given piece has to be in `armorData` and able to break through; without one, a worn piece
   * that can is chosen. The two messages tell these failures apart, and neither of them calls
   * `onClose`.
   */
  private openBreach(given: string | null | undefined, onClose: () => unknown = noop): void {
    const piece = given ? this.armorData[given] : undefined;
    const sid = given ?? this.lastWorn(isBreach);
    if (given && !(piece && isBreach(piece))) toast('errorBreach1');
    else if (!sid) toast('errorBreach2');
    else if (checkIsOpen('armorBreach', true)) this.openBreachTab(sid, onClose);
  }

  private openBreachTab(sid: string, onClose: () => unknown): void {
    const panel = createByName<GameView & { byDestroy(call: () => unknown): void }>(TRAINING, BREACH_TAB, sid);
    // Registered before the panel is pushed, so `onClose` is in place however soon it is closed.
    panel.byDestroy(onClose);
    pushView(panel);
  }

  /**
   * Unlike breaking through, any worn piece will do when none is given, and a given sid goes to
   * the panel as it is.
   */
  private openRefine(given: string | null | undefined): void {
    const sid = given ?? this.lastWorn();
    if (sid) pushView(createByName<GameView>(TRAINING, REFINE_TAB, sid));
    else toast('errorRefine1');
  }
}
