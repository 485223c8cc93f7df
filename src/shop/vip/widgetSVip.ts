/**
 * The paid ladder: its levels side by side, each with a free packet.
 *
 * @namespace vip
 */
import { row, widget } from '#engine/skins/skinned';
import { findSkin } from '#engine/skins/theme';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { clamp } from '#framework/helpers/numbers';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import type { Edition } from '#framework/plat/editionNames';
import { checkKexSDKName } from '#framework/plat/editions';
import { pub } from '#framework/pub';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { IsIOSPay } from '#ui/device/channels';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getRareImgLabel2, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import type { VipRow } from '#ui/pictures/playerImages';
import { removeSelf, shrinkPage } from '#ui/placing';
import type { ItemRow } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import { endShowcase, showcase } from '../showcase.ts';
import { PanelVipPrivilege } from './panelVipPrivilege.ts';
import { missing, PAGE } from './progress.ts';

type Level = VipRow & { id: number };

interface Tab {
  cdata: Level;
  isEnd: boolean;
}

/**
 * Width of one tab in the strip; onCreate multiplies it by the chosen index to find where to
 * scroll.
 */
const TAB = 170;
const KOREAN = 'korea';
/** Koreans see it, too, where there is one. */
const ENGLISH_SKIN = 'WidgetSVip_en';
const HERO_SCALE = 0.85;
/** of the size that the skin gives it */
const PULSE = [0.92, 0.95] as const;
const LIGHT = 'VIP-TX01';
/**
 * Best item's quality from which the light plays 'SVIP'; 6 still plays 'MFVIP'.
 */
const BRIGHT_FROM = 7;
/** Their goal is the level that is looked at. */
const EDITIONS: readonly Edition[] = ['ruvo', 'ruvoIOS'];

/**
 * Below quality 3 there is no frame. Qualities 3 and 4 share the picture of 5, and anything above
 * 8 takes that of 8, so 4 gives HD-CZFL-DanW05_png.
 */
const frameOf = (quality: number): string | undefined =>
  quality < 3 ? undefined : `HD-CZFL-DanW0${clamp(quality, 5, 8)}_png`;

/**
 * The first reward of a level stands for the whole packet. The level must have at least one, which
 * the filter in onCreate ensures; an empty list would throw here.
 */
const bestOf = ({ freeReward = [] }: Level): ItemRow => table.get('item', freeReward[0][0]);
const isTaken = (level: number): boolean => !!kuser.remote.fetch('vipFreePackets', {})[level];
const reached = (): number => kuser.remote.fetch('vip', 0);

/** @namespace global */
export class IrVipGift extends row<Tab>()('WidgetAccumulativeGift') {
  private readonly agent = new ViewAgent(this);

  /**
   * Bindings of the former data are cleared before new ones are made, else a row that gets another
   * level would still have its dot set for the old one.
   */
  override dataChanged(): void {
    const { cdata, isEnd } = this.data;
    const { quality } = bestOf(cdata);
    this.imgIcon.source = getIcon(cdata.freeIcon);
    this.lbName.text = cdata.freeTitle ?? '';
    setItemQualityColor(this.lbName, quality, Ground.picture); // the chosen tab is light, the others are dark
    this.lbDesc.text = '';
    this.imgArrow.visible = !isEnd;
    this.imgFrame.source = frameOf(quality);
    this.agent.clearBind();
    this.agent.present(() => {
      // The dot marks a packet that can be claimed now. It depends on both the player's level and
      // the taken packets, hence the two bindings. With level 3 reached, an untaken level 2 has a
      // dot and level 4 has none.
      const showDot = () => {
        this.imgDot.visible = reached() >= cdata.id && !isTaken(cdata.id);
      };
      this.agent.bindWithFunc(kuser.remote.source('vipFreePackets'), showDot);
      this.agent.bindWithFunc(kuser.remote.source('vip', 0), showDot, false);
    });
  }
}

export class WidgetSVip extends widget('WidgetSVip') {
  private readonly agent = new ViewAgent(this);
  private levels: Level[] = [];

  constructor() {
    super();
    if (pub.language === KOREAN && findSkin(ENGLISH_SKIN)) this.skin = ENGLISH_SKIN;
  }

  /**
   * Levels without a free packet are left out, so an index in the list is not a level: use
   * `shown.id` wherever a level is meant. The list must have its data and its selected index
   * before showLevel runs at the end, since `shown` reads both.
   */
  onCreate(): void {
    const { agent, lsItem, sc, gpCheck } = this;
    const { remote, recharge } = kuser;
    shrinkPage(this, PAGE);
    const rows = Object.entries(table.getAll('vip') ?? {}) as [string, VipRow][];
    this.levels = rows.map(([id, row]) => ({ ...row, id: Number(id) })).filter(({ freeReward }) => freeReward?.length);
    lsItem.itemRenderer = IrVipGift;
    lsItem.data = this.levels.map((cdata, i) => ({ cdata, isEnd: i === this.levels.length - 1 }));
    // Opens on the first level that is either not reached or not taken. With level 3 reached and 1
    // and 2 taken that is level 3; once 3 is taken, too, it is 4. When nothing is left findIndex
    // gives -1, and the last level is chosen.
    const waiting = this.levels.findIndex(({ id }) => id > reached() || !isTaken(id));
    lsItem.selectedIndex = waiting < 0 ? this.levels.length - 1 : waiting;
    // the strip has its length by then
    director.setFrameOut(2, () => {
      // Scrolls the chosen tab to the left edge, but not past the end of the strip. Ten levels in
      // a view 600 wide allow at most 1700 - 600 = 1100: index 3 scrolls to 510, index 8 would
      // need 1360 and stops at 1100.
      const most = Math.max(0, this.levels.length * TAB - sc.width);
      sc.scrollH = clamp(TAB * lsItem.selectedIndex, 0, most);
    });
    itemTap(lsItem, () => this.showLevel());

    this.lbLook.runs = [{ text: str('lbLookVipRight'), style: { underline: true } }];
    tap(gpCheck, () => director.scene.push(new PanelVipPrivilege(0, this.shown.id)));
    tap(this.btnClaim, this.claim, this);
    tap(this.btnRecharge, () => dispatchEvent(def.OPEN_RECHARGE));
    if (pub.language === KOREAN) removeSelf(this.lbTips);
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    // These three change only the buttons and the text about the next goal, so showState is enough
    // and the hero need not be built again.
    for (const source of [remote.source('vip', 0), remote.source('vipFreePackets'), recharge.rexp]) {
      agent.bindWithFunc(source as typeof recharge.rexp, () => this.showState(), false);
    }
    this.showLevel();
  }

  onDestroy(): void {
    endShowcase(this);
  }

  /**
   * Derived from the list's selection each time, so there is no second record of the chosen level
   * to keep in step.
   */
  private get shown(): Level {
    return this.levels[this.lsItem.selectedIndex];
  }

  /**
   * Draws what depends on the chosen level alone, then leaves to showState what also depends on
   * the player.
   */
  private showLevel(): void {
    const { licon, freeReward = [], freeName, freePic } = this.shown;
    const best = bestOf(this.shown);
    this.lsReward.data = freeReward;
    this.imVipn.source = licon;
    this.imgName.source = freeName;
    this.imgPic.source = freePic;
    // Without this each look at another level would add one more light on top of the last.
    emptyBox(this.gpAni);
    this.gpAni.addChild(new Armature(LIGHT)).play(best.quality < BRIGHT_FROM ? 'MFVIP' : 'SVIP', 0);
    // The flag and the rarity label need a hero's id, so both are hidden when showcase returns
    // none.
    const hero = showcase(this, best.id, HERO_SCALE, () => PULSE);
    this.imFlag.visible = this.imgRare.visible = hero !== undefined;
    if (hero !== undefined) {
      this.imFlag.source = getCountryFlagByHid(hero);
      this.imgRare.source = getRareImgLabel2(hero, RARE_LABEL_TYPE.FLAG);
    }
    this.showState();
  }

  /**
   * At most one of the three shows: the taken mark, the claim button for a reached level, or the
   * recharge button for a higher one. Where IsIOSPay holds, a level not yet reached shows none of
   * them, and the text stays empty.
   */
  private showState(): void {
    const { id } = this.shown;
    const [level, isHidden, taken] = [reached(), IsIOSPay(), isTaken(id)];
    this.imgClaim.visible = taken;
    this.btnClaim.visible = !taken && id <= level;
    this.btnRecharge.visible = !taken && id > level && !isHidden;
    // The goal is normally the level after the player's own. In the listed editions it is the
    // level looked at if that lies further on: at level 3, looking at 6, the text counts towards 6
    // there and towards 4 elsewhere.
    const goal = EDITIONS.some(checkKexSDKName) && id > level + 1 ? id : level + 1;
    const next = table.get('vip', goal, null);
    if (isHidden) this.lbMore.text = '';
    else if (next) str_t(this.lbMore, 'rechargeMore', missing(next.rexp, kuser.recharge.rexp.value), goal);
    else str_t(this.lbMore, 'rechargeEnd', level);
  }

  /**
   * The id is kept from before the request, so the SDK hears of the level that was claimed even if
   * another tab is chosen meanwhile. Nothing is redrawn here: the binding to `vipFreePackets` does
   * that.
   */
  private claim(): void {
    const { id } = this.shown;
    requestOnce(route.vipClaimFreeGift, { id }, ({ code }) => {
      if (!code && config.useSdk) kex.invoke_inst('on_claim_vip', id);
    });
  }
}
