/**
 * The cards of a ladder: each shows a level with its packet, and the next one slides in when that is taken.
 *
 * @namespace vip
 */
import type { Group } from '#engine/display/group';
import { showShare } from '#engine/display/showShare';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { clamp } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { postReward } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { emptyBox } from '#ui/emptyBox';
import { getRareImgLabel2, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { findAncestor, shrinkPage } from '#ui/placing';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { endShowcase, showcase } from '../showcase.ts';
import { PanelVipPrivilege } from './panelVipPrivilege.ts';
import { missing, PAGE } from './progress.ts';
import { Ladder } from './vip.ts';

const LIGHT = 'VIP-TX01';

/**
 * The 0 makes a missing or empty table give 0; Math.max without arguments would be -Infinity.
 */
const highest = (levels: object | undefined): number => Math.max(0, ...Object.keys(levels ?? {}).map(Number));

/**
 * All that differs between the two ladders, so that the widget needs no branches for it. Tables
 * and player values stand behind functions because they must be read at the time of the call, not
 * when the module loads.
 */
const ladders = {
  [Ladder.free]: {
    claim: route.nvipClaimFreeGift,
    row: (level: number) => table.get('nvip', level, null),
    top: () => highest(table.getAll('nvip')),
    reached: () => kuser.remote.fetch('nvip', 0),
    // Gives the source and not its value: setType binds to it, and showState reads its present
    // value.
    taken: () => kuser.remote.source('nvipFreePackets', {}),
    ...{ ground: 'HD-FVIP-UID_png', title: 'title_fvip_png', light: 'MFVIP' },
    ...{ atTop: 'rechargeEndNvip', toNext: 'rechargeMoreNvip', way: 'lbGoAdv' },
    experience: () => kuser.remote.source('stat.nrexp', 0),
    go: () => dispatchEvent(def.OPEN_ADVENTURE),
  },
  [Ladder.paid]: {
    claim: route.vipClaimFreeGift,
    row: (level: number) => table.get('vip', level, null),
    top: () => highest(table.getAll('vip')),
    reached: () => kuser.remote.fetch('vip', 0),
    taken: () => kuser.remote.source('vipFreePackets', {}),
    ...{ ground: 'HD-SVIP-UID_png', title: 'title_svip_png', light: 'SVIP' },
    ...{ atTop: 'rechargeEnd', toNext: 'rechargeMore', way: undefined },
    experience: () => kuser.recharge.rexp,
    go: () => dispatchEvent(def.OPEN_RECHARGE),
  },
} as const;

const HERO_SCALE = 0.8;
/** of the size that the skin gives it */
const PULSE = [0.975, 1.025] as const;
/**
 * Kinds of item that get the pulse; for the others showLevel hands showcase undefined.
 */
const BREATHE: readonly ITEM_CLASS[] = [ITEM_CLASS.Currency, ITEM_CLASS.ITEM];
const SLIDE_MS = 1000;

export class WidgetVip extends widget('WidgetVip') {
  private readonly agent = new ViewAgent(this);
  private type = Ladder.free;
  /**
   * The level on the card, which need not be the player's. It is kept between `lowest` and
   * `vipMax`.
   */
  private level = 0;
  /**
   * The top of the ladder's table, not what the player has reached.
   */
  private vipMax = 0;

  /**
   * Taps are connected once, here, while setType runs again after every slide. The handlers
   * therefore look up ladder and level when tapped, and follow any later change.
   */
  constructor() {
    super();
    tap(this.bnUp, () => this.browse(-1));
    tap(this.bnNext, () => this.browse(1));
    for (const button of [this.bnRecharge, this.bnGoto]) tap(button, () => this.ladder.go());
    tap(this.gpCheck, () => director.scene.push(new PanelVipPrivilege(this.type, this.level)));
    tap(this.bnClaim, this.claim, this);
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsReward);
  }

  onDestroy(): void {
    endShowcase(this);
  }

  private get ladder() {
    return ladders[this.type];
  }

  /**
   * The order matters: `ladder` and `lowest` depend on `type`, and the clamp needs `vipMax`. A
   * level past the end is pulled back, so 11 becomes 10 on a ladder of ten. Old bindings go first,
   * else the card would still react to the other ladder or react twice.
   */
  setType(type: Ladder, level: number): void {
    this.type = type;
    const { ladder, agent } = this;
    this.imBg.source = ladder.ground;
    this.imTitle.source = ladder.title;
    if (ladder.way) this.bnRecharge.text = str(ladder.way);
    emptyBox(this.gpLight);
    this.gpLight.addChild(new Armature(LIGHT)).play(ladder.light, 0);
    this.vipMax = ladder.top();
    this.level = clamp(level, this.lowest, this.vipMax);
    agent.clearBind();
    agent.bindWithFunc(ladder.experience(), (spent) => this.showProgress(spent));
    agent.bindWithFunc(ladder.taken(), () => this.showState(), false);
    this.showLevel();
  }

  /** The free ladder begins with its first packet. */
  private get lowest(): number {
    return this.type === Ladder.free ? 1 : 0;
  }

  /**
   * Tells of the player's own level, whichever card is open, so browsing does not call it. At the
   * top there is no next row: the bar is full and the figures are hidden. With 300 of 1200 the bar
   * stands at a quarter.
   */
  private showProgress(spent: number): void {
    const { ladder, imProgress } = this;
    const reached = ladder.reached();
    const next = ladder.row(reached + 1);
    this.imVip.source = ladder.row(reached)?.licon;
    if (next) str_t(this.lbMore, ladder.toNext, missing(next.rexp, spent), reached + 1);
    else str_t(this.lbMore, ladder.atTop, reached);
    this.lbProgress.visible = !!next;
    if (next) this.lbProgress.text = str('rechargeExperience', spent, next.rexp);
    showShare(imProgress, next ? spent / next.rexp : 1);
  }

  private browse(step: number): void {
    this.level = clamp(this.level + step, this.lowest, this.vipMax);
    this.showLevel();
  }

  /**
   * A level without a row is treated like one without a packet: no icon and an empty reward list.
   */
  private showLevel(): void {
    const { level } = this;
    const { licon, freeReward = [] } = this.ladder.row(level) ?? {};
    // The way back ends at level 1 on both ladders. A paid card can open at level 0, but once it
    // has moved on to 1 there is no button to return.
    this.bnUp.visible = level > Math.max(1, this.lowest);
    this.bnNext.visible = level < this.vipMax;
    this.imVipn.source = this.imVipn0.source = licon;
    this.lsReward.data = freeReward;
    const [first] = freeReward;
    if (first) {
      const hero = showcase(this, first[0], HERO_SCALE, (kind) => (BREATHE.includes(kind) ? PULSE : undefined));
      this.imRare.source = hero ? getRareImgLabel2(first[0], RARE_LABEL_TYPE.FLAG) : undefined;
    } else {
      // showcase is not called for an empty packet, so box and stars are reset here and keep
      // nothing of the level shown before.
      this.imBox.visible = false;
      this.wHeroStar.setStar(0);
    }
    for (const part of [this.lbItemName, this.heroBox, this.imRare]) part.visible = !!first;
    this.showState();
  }

  /** A level without a packet has nothing to claim. */
  private showState(): void {
    // A level out of reach offers only the way to it. A reached one shows either the taken mark or
    // the claim button, and neither if it has no packet and is not marked as taken.
    const { ladder, level } = this;
    const isReached = level <= ladder.reached();
    const isTaken = !!ladder.taken().value[level];
    const hasPacket = !!ladder.row(level)?.freeReward?.length;
    this.bnGoto.visible = !isReached;
    this.imClaimed.visible = isReached && isTaken;
    this.bnClaim.visible = isReached && !isTaken && hasPacket;
  }

  /**
   * After a success the next card slides in, but only once the reward pop-up is closed; if none
   * was opened it slides at once. At the top level the card stays. A reply with an error code
   * leaves everything as it is.
   */
  private claim(): void {
    const { level, ladder } = this;
    requestOnce(ladder.claim, { id: level }, (reply) => {
      if (reply.code) return;
      this.showState();
      const shown = postReward(reply.reward);
      delete reply.reward; // else the general pop-up shows it again
      if (level >= this.vipMax) return;
      // The card can also stand outside a group, in which case nothing slides.
      const group = findAncestor(this, WidgetVipGroup);
      if (shown) shown.byDestroy(() => group?.move());
      else group?.move();
    });
  }
}

/**
 * Two cards in one moving box: `wgt0` is in view and `wgt1` waits one step to the right. After a
 * slide the box jumps back and both cards are filled anew, so two are enough for any number of
 * levels.
 */
export class WidgetVipGroup extends widget('WidgetVipGroup') {
  protected readonly agent = new ViewAgent(this);
  private type = Ladder.free;
  /** from one card to the next, which waits out of sight */
  private step = 0;

  onCreate(): void {
    shrinkPage(this, PAGE);
    // The scale is read after shrinkPage. Dividing by it turns the screen's width into this
    // widget's own units: 1280 at a scale of 0.8 makes 1600. A shorter step would leave the
    // waiting card partly in view.
    this.step = Math.max(this.gp.width, director.width / this.scaleX);
    this.wgt1.horizontalCenter = this.step;
  }

  /**
   * `showVipIdx` holds the first level whose packet waits, or else the one after the player's own.
   * The card behind gets the level above, which its own setType limits to the top.
   */
  setType(type: Ladder): void {
    this.type = type;
    const first = kuser.vip.showVipIdx[type];
    this.wgt0.setType(type, first);
    this.wgt1.setType(type, first + 1);
  }

  /** The next level slides in, before curtains that stand still. */
  move(): void {
    const gp: Group = this.gp;
    // The call can come from a pop-up that closes after this page has gone.
    if (!this.onStage) return;
    // A slide still under way is dropped, so that its end does not fill the cards in the middle of
    // the new one.
    removeTweens(gp);
    const { wgt0, wgt1, step } = this;
    // Shifts the box by x and the first card's background by as much the other way: at x = -400 it
    // gets left 400 and right -400, and so stands still. The second background is hidden while
    // sliding, else it would move in over the first.
    const place = (x: number) => {
      gp.horizontalCenter = x;
      Object.assign(wgt0.imBg, { left: -x, right: x });
      wgt1.imBg.visible = x === 0;
    };
    place(0);
    // No browsing during the slide; the setType at its end brings back the arrows that apply.
    for (const { bnUp, bnNext } of [wgt0, wgt1]) bnUp.visible = bnNext.visible = false;
    tween(gp)
      .to({ horizontalCenter: -step }, SLIDE_MS)
      .onChange(() => place(Number(gp.horizontalCenter)))
      .call(() => {
        // Jumping back and refilling happen in one call, so the old card is not seen again in
        // between.
        place(0);
        this.setType(this.type);
      });
  }
}
