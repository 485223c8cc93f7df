/** @namespace global */
import type { Activity } from '#activity/model/activity';
import { skinned } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2dhms } from '#framework/time/durations';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemIm } from '#items/cells/widgetItem';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { alert } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { CountryFlagType, getCountryFlagByHid, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { doForward } from '#ui/rows/forward';
import { BtnTab } from '#ui/tabs/btnTab';
import { tap, tapAloud } from '#ui/tap';
import '#ui/widgets/widgetHeroStar'; // the skin has one

/** @namespace campaign */
export class BtnFetterHero extends skinned(BtnTab, 'BtnFetterHero') {
  /**
   * The portrait goes by the picture's number, the flag by the hero's id, so the two arguments
   * have to belong to the same slot.
   */
  setHero(hero: number, picture: number): void {
    this.imHero.source = `JBYXLB-RKAN0${picture}_png`;
    this.imRace.source = getCountryFlagByHid(hero, CountryFlagType.HEXAGO);
  }
}

/** The numbers of their pictures. */
const PICTURES = [2, 1, 3, 4];
const RECHARGE = 24;
const FOR_GOOD = 22300;
const APPEARS = 200;

interface Offered extends Activity {
  readonly firstOpen: DataSource<boolean>;
}

export class PanelFetterHero extends panel('PanelFetterHero') {
  /**
   * At -1 no button is chosen yet. So the first `select(0)` passes the check for an unchanged
   * slot, and `buttons[-1]` is undefined, which leaves nothing to unselect.
   */
  private slot = -1;

  constructor(private readonly activity: Offered) {
    super();
  }

  /**
   * The position in this list is the slot. It also picks the button, the picture, the texts and
   * constants and the argument of the claim, so the order must stay as configured.
   */
  private get heroes(): readonly number[] {
    return this.activity.cdata.customCfg?.hids ?? [];
  }

  private get buttons(): BtnFetterHero[] {
    return [this.bn0, this.bn1, this.bn2, this.bn3];
  }

  override onCreate(): void {
    const { activity, buttons, heroes } = this;
    activity.firstOpen.value = false;
    this.ls1.itemRenderer = this.ls2.itemRenderer = WidgetItemIm;
    for (const [slot, button] of buttons.entries()) {
      // Slot and picture differ: slot 0 shows picture 2, slot 2 shows picture 3.
      button.setHero(heroes[slot], PICTURES[slot]);
      tapAloud(button, () => this.select(slot));
    }
    tap(this.bnClose, () => this.close());
    tap(this.bnRecharge, () => doForward(RECHARGE));
    tap(this.bnClaim, () => alert(() => this.claim(), null, FOR_GOOD));
    this.select(0);
    // A record without a count is treated as 0, so the whole sum is still asked for.
    this.bindWithFunc(activity.source('record.count', 0), (count) => this.showMissing(count));
    this.registerActTimer(activity.endTime, this.lbTime, null, true, (rest) => duration2dhms(rest, true));
  }

  private select(slot: number): void {
    // Tapping the chosen hero again changes nothing, so the background does not fade in a second
    // time.
    if (slot === this.slot) return;
    // This needs the former slot and must therefore run before `slot` is overwritten.
    this.buttons[this.slot]?.unSelect();
    this.buttons[slot].select();
    this.slot = slot;
    const hero = this.heroes[slot];
    const picture = PICTURES[slot];
    this.imBg.source = `JBYXLB-YXXC0${picture}_png`;
    tween(this.imBg).set({ alpha: 0 }).to({ alpha: 1 }, APPEARS);
    this.imName.source = `JBYXLB-MZRT0${picture}_png`;
    // The same id is looked up in two tables: `unit` knows the country, `item` the quality that
    // becomes the stars.
    this.imRace.source = getHeroCountryFlag(table.get('unit', hero).country, CountryFlagType.HEXAGO);
    this.wgtStar.setStar(table.get('item', hero).quality);
    this.lbFetter.text = str(`lbFetterHeroDesc${slot}`);
    // These names carry the slot, counted from 0, and not the picture's number. A constant that is
    // not there leaves its list empty.
    this.ls1.data = getConst<readonly number[]>(`FETTER_HERO_HIDS${slot}_LEFT`, []);
    this.ls2.data = getConst<readonly number[]>(`FETTER_HERO_HIDS${slot}_RIGHT`, []);
  }

  /** To two decimals: what binary fractions leave behind keeps nobody from his hero. */
  private showMissing(count: number): void {
    const { recharge = 0 } = this.activity.cdata.customCfg ?? {};
    // Ten payments of 0.1 add up to 0.9999999999999999; of a sum of 1 that leaves about 1e-16,
    // which is rounded to 0 and lets the player claim. Without a configured sum nothing is missing
    // either.
    const missing = Number((recharge - count).toFixed(2));
    this.bnClaim.visible = missing <= 0;
    // Exact opposite of the condition for claiming, so one of the two buttons shows, and never
    // both.
    this.bnRecharge.visible = this.lbDesc.visible = missing > 0;
    this.lbDesc.text = str('lbFetterHeroRecharge', missing);
  }

  /** One of them, however quickly another one is chosen. */
  private claim(): void {
    const { activity, slot } = this;
    // Any other result leaves the panel open, with the choice as it was.
    const claimed = ({ code: result }: { code: number }) => result === code.OK && this.close();
    // The server is told the slot, not the hero's id. It is read when the claim is sent, after the
    // question was answered.
    requestOnce(route.claimActivity, { actId: activity.id, args: slot }, claimed, undefined, activity.key);
  }
}
