/** @namespace interior */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { duration2hhmmss, duration2text } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { toast } from '#framework/toasts';
import { openLackHeroDetail } from '#hero/details/openHeroDetail';
import { getCurrPrivilege } from '#player/privilege';
import { checkItemCost } from '#ui/costs/checkCost';
import { getJobImage } from '#ui/pictures/heroImages';
import { findAncestor } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import type { PoachEntry } from '../interiorManger.ts';
import { TabChapelCallUp } from './tabChapelCallUp.ts';

/**
 * Merged into the row type that interiorManger.ts declares, so table.get('poachHero', cid) knows
 * these columns too.
 */
declare module '../interiorManger.ts' {
  interface PoachHeroRow {
    /** for each try; the first pair counts */
    cost: readonly ItemCount[];
    /** as it is told */
    textChance: number;
  }
}

/**
 * Sent as the key of the special captive: his id is worked out on this side from ctime, so it is
 * no key of the server's list.
 */
const FIRST_CALL = -1;

/** A captive; without data the empty camp. */
export class WidgetChapelCallUpItem extends row<PoachEntry | null>()('WidgetChapelCallUpItem') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    str_t(this.lbCd, 'lbChapelCallCD');
    // A resting captive is not asked by this button, whereas btnCallAll goes through callAll()
    // without looking at the rest.
    tap(this.btnCall, () => this.rests() || this.call(0));
    tap(this.btnCallAll, this.callAll, this);
    tap(this.widgetHero, () => this.data && openLackHeroDetail(this.data.cid));
  }

  onCreate(): void {
    this.agent.setInterval(this.tick, this, OneSecond);
  }

  /**
   * Runs again whenever the list is set anew, so whatever depends on the captive, the office or
   * the rest is written afresh. With null nothing below the two visibility lines is touched, and
   * the old texts stay hidden in gpHas.
   */
  override dataChanged(): void {
    const { data } = this;
    this.gpHas.visible = !!data;
    this.imgEmpty.visible = !data;
    if (!data) return;
    const { cid, cdata } = data;
    const { cost, textChance, titleLv } = table.get('poachHero', cid);
    const { name, job } = table.get('unit', cid);
    this.lbCost.text = `x${cost[0][1]}`;
    str_t(this.lbRate, 'lbCaptureTextChance', toPercent(textChance));
    this.imgJob.source = getJobImage(job);
    this.widgetHero.setHeroSpecial(cid);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, cdata.quality, Ground.paper);
    this.widgetStar.setStar(cdata.quality);
    // The office itself is enough: with titleLv 8, office 8 may call and office 7 sees the lock
    // with the name of the office needed.
    const mayCall = kuser.remote.fetch('title', 1) >= titleLv;
    this.gpButton.visible = mayCall;
    this.lbLock.visible = !mayCall;
    if (!mayCall) str_t(this.lbLock, 'lbCaptureLockStr', table.get('title', titleLv).name);
    // Sets button and times at once, instead of leaving those of the row's former captive until
    // the next interval.
    this.tick();
  }

  private rests(): boolean {
    // Someone who has not refused has no cdTime and counts as 0, which is long past.
    return (this.data?.cdTime ?? 0) > getServerTime();
  }

  private tick(): void {
    const { data, btnCall } = this;
    if (!data) return;
    const now = getServerTime();
    const rests = this.rests();
    btnCall.enabled = !rests;
    btnCall.text = rests ? duration2text((data.cdTime ?? 0) - now) : getCStr('lbBeckon', '征 召');
    this.lbCd.visible = rests;
    this.gpCost.visible = !rests;
    // The id is also the time at which he leaves, so it serves for the countdown; once it has
    // passed, the text is empty.
    this.lbTime.text = data.id < now ? '' : str('lbSurrenderTime', duration2hhmmss(data.id - now));
  }

  private callAll(): void {
    if (getCurrPrivilege().get<boolean>('CaptureOneClick')) this.call(1);
    else toast('lbCaptureOneClickUnlock');
  }

  private call(onekey: number): void {
    const { data, itemIndex } = this;
    // The page is needed for its main view and for setLog(); a row outside of it asks nobody.
    const page = findAncestor(this, TabChapelCallUp);
    if (!data || !page) return;
    const [[item, count]] = table.get('poachHero', data.cid).cost;
    const { interiorManger, inventory } = kuser;
    // the bag does not know what time has brought back
    const held = item === def.ITEM_PERSTIGE ? interiorManger.upPrestige.dsCounter.value : inventory.countItem(item);
    // With a price of 20 and 15 held, 5 are missing and checkItemCost() decides whether to go on;
    // with 20 or more held it is not consulted.
    const missing = count - held;
    if (missing > 0 && !checkItemCost(item, count, page.getMainView() ?? undefined, true, missing)) return;
    // itemIndex must be the place in upSd, where poachHero() looks up the entry to mark;
    // showHeroes() keeps that order. For somebody already won it returns without calling back, so
    // neither log nor toast follows.
    interiorManger.poachHero(data.special ? FIRST_CALL : data.id, itemIndex, onekey, (hasCome) => {
      if (hasCome) page.setLog();
      else toast('lbCaptureFail');
    });
  }
}
