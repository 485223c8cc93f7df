/** @namespace battle */
import { decode } from '#battle/record/decode';
import { fetchScenery } from '#battle/view/tileWorld2';
import { tween } from '#engine/tween';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { clamp } from '#framework/helpers/numbers';
import { randomPick } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst } from '#framework/lookups';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { playOnce } from '#ui/animation/playOnce';
import { ScaleMode } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { tap } from '#ui/tap';
import { IrSecretMerchantItem } from './irSecretMerchantItem.ts';
import { GOODS, isOffered, LOWERED, offer, refreshesOf, SHOWN } from './offers.ts';
import { SceneSecretMerchantBattle } from './sceneSecretMerchantBattle.ts';

/** What he says when he has given in, when he has lost, and when he has won. */
const Mood = { granted: 11, beaten: 12, proud: 13 } as const;
const POSES = 3;
/** The edge of his counter, in the picture from below. */
const COUNTER = 900;

/** The travelling merchant: his price can be beaten down, and when he has heard enough, his guard. */
export class PanelSecretMerchant extends panel('PanelSecretMerchant', {
  scaleMode: ScaleMode.FULL_SCREEN,
  title: 'secretMerchant',
  bottom: 0,
}) {
  private readonly dbr = new Armature('djsr_1');
  /**
   * Shared by bargaining, refreshing and fighting, so that one of them blocks the others until its
   * reply has come.
   */
  private isBusy = false;
  /**
   * The timer of the next saying. There is at most one, since say clears the old one first.
   */
  private stid?: number;
  private timer?: number;

  override resize(): void {
    super.resize();
    const { UIScale: scale } = director;
    const { gp, gpStall, gpRole, gpArrival } = this;
    const counter = gpStall.bottom ?? 0;
    spanScreen(gp);
    // The place of gpRole is measured inside the stall and converted to offsets from the screen's
    // centre and bottom, times the scale. With a counter of 100, a stall 800 high, a role at y 300
    // and a scale of 0.5, bottom becomes (100 + 800 - 300) * 0.5 = 300.
    Object.assign(gpArrival, {
      ...{ scaleX: scale, scaleY: scale },
      horizontalCenter: (gpRole.x - gpStall.width / 2) * scale,
      bottom: (counter + gpStall.height - gpRole.y) * scale,
    });
    this.imGround.bottom = counter * scale - COUNTER;
  }

  override onCreate(): void {
    const { gp, gpDb, gpRole, gpSay, gpMask } = this;
    tap(this.bnClose, this.close, this);
    this.bnVip.visible = isAnswered(def.OPEN_VIP);
    tap(this.bnVip, () => dispatchEvent(def.OPEN_VIP));
    tap(this.bnBargain, this.bargain, this);
    tap(this.bnFight, this.fight, this);
    tap(this.bnRefresh, this.refresh, this);
    this.ls.itemRenderer = IrSecretMerchantItem;
    this.showGoods();
    // The timer is stored before the first countDown, because that call already clears it if the
    // offer has run out.
    this.timer = this.setInterval(this.countDown, this, OneSecond);
    this.countDown();
    gpRole.addChild(this.dbr);
    Object.assign(gpSay, { scaleX: 0, scaleY: 0 });
    const { lifeTs } = offer();
    // The time of leaving serves as the identity of an offer: a new offer has another lifeTs, and
    // his entrance is played again.
    if (Number(kuser.localData.get(SHOWN, 0)) === lifeTs) {
      gpDb.visible = false;
      this.play(false, true);
      return;
    }
    // Noted before the entrance starts, so closing the panel halfway does not bring it back for
    // the same offer.
    kuser.localData.set(SHOWN, lifeTs);
    gp.visible = false;
    // The panel's content stays hidden until he has arrived. Then the curtain, the fading in of
    // the controls and his first words all start together.
    playOnce(this, gpDb.addChild(new Armature('djsr')), 'born', () => {
      gpDb.visible = false;
      gp.visible = true;
      playOnce(this, gpMask.addChild(new Armature('diji_mubu')), 'idle', () => {
        gpMask.visible = false;
      });
      for (const part of [this.bnBargain, this.imTitle, this.bnClose, this.bnVip, this.lbTime]) {
        part.alpha = 0;
        tween(part).to({ alpha: 1 }, 300);
      }
      this.play(false, true);
    });
  }

  private showGoods(): void {
    const goods = Object.values(table.getGroup('hideShop', GOODS) ?? {});
    this.ls.data = goods.filter((row) => isOffered(row, offer()));
    const { left, limit } = refreshesOf(offer());
    this.bnRefresh.text = str('lbRefreshTimes', left, limit);
  }

  private countDown(): void {
    // The offer is read anew each second, so a changed lifeTs counts at once. At exactly 0 the
    // time is still shown; below that, or when the offer is gone and lifeTs is 0, the panel
    // closes.
    const rest = offer().lifeTs - getServerTime();
    if (rest >= 0) {
      str_t(this.lbTime, 'lbLeaveCountDown', duration2hhmmss(rest));
      return;
    }
    this.clearInterval(this.timer);
    this.close();
  }

  // The price

  /** Neither is asked while the other has no answer. */
  private get guard(): number {
    const guards = getConst<readonly number[]>('STAGE_MISTORY_BOSSIDS', []);
    // An index beyond the list falls back to the last guard, and an empty list gives 0.
    return guards[offer().bidx ?? 0] ?? guards.at(-1) ?? 0;
  }

  private bargain(): void {
    this.haggle(route.cutPrice);
  }

  /** Other goods for who has bought some. For the console: the button stays hidden. */
  refresh(): void {
    if (!Object.keys(offer().buyHis?.[GOODS] ?? {}).length) toast('lbHasntBuyAnything');
    else if (refreshesOf(offer()).left <= 0) toast('lbCanotRefresh');
    else this.haggle(route.refreshHideShop);
  }

  private haggle(wish: typeof route.cutPrice | typeof route.refreshHideShop): void {
    if (this.isBusy) return;
    this.isBusy = requestOnce(wish, {}, ({ code }) => {
      this.isBusy = false;
      if (code) return;
      // Goods come before play: the price animation ends on the text that the lines hold when it
      // starts, so they must already show the new prices.
      this.showGoods();
      this.play(true, false);
    });
  }

  private fight(): void {
    if (this.isBusy) return;
    // Read before the request, so the scene gets the guard who stood there when the button was
    // pressed, even if the reply changes the offer.
    const { guard } = this;
    this.isBusy = requestOnce(route.fightSeller, {}, ({ code, data }) => {
      this.isBusy = false;
      if (code || !data) return;
      const mapId = getConst('STAGE_MISTORY_BATTLE_SCENE', 1);
      director.changeScene(new SceneSecretMerchantBattle(mapId, decode(data), guard));
    });
  }

  // The merchant

  private play(talk: boolean, opening: boolean): void {
    const { discount = 1, bsucc = 0, cuts = 0 } = offer();
    this.bnBargain.visible = false;
    this.bnFight.visible = false;
    // A talk that is still running would otherwise finish by setting the idle pose of the former
    // state.
    this.dbr.removeAllCompleteListener();
    if (discount < 1) {
      const isBeaten = bsucc === 1;
      // Once beaten he talks when the panel opens or his pause is over, but not straight after a
      // request; otherwise talk decides.
      this.move(isBeaten ? 4 : 1, isBeaten ? opening : talk);
      this.lowerPrices();
      this.say(isBeaten ? Mood.beaten : Mood.granted);
      return;
    }
    const isTired = cuts >= getConst('STAGE_MISTORY_BARGAIN_LIMIT', 3);
    (isTired ? this.bnFight : this.bnBargain).visible = true;
    // Asked for as soon as the fight is on offer, so loading can begin before the button is
    // pressed.
    if (isTired) fetchScenery(getConst('STAGE_MISTORY_BATTLE_SCENE', 1));
    // Cuts of 0 and 1 both give pose 1, 2 gives pose 2, and 3 or more give pose 3. The words still
    // tell 0 from 1, since cuts is also the group of sayings.
    this.move(clamp(cuts, 1, POSES), talk);
    this.say(bsucc === 2 ? Mood.proud : cuts);
  }

  private move(pose: number, talk: boolean): void {
    const rest = () => this.dbr.play(`idle${pose}`, 0);
    if (!talk) {
      rest();
      return;
    }
    this.dbr.onceAnimComplete(rest);
    this.dbr.play(`talk${pose}`, 1);
  }

  /** Once for each offer. */
  private lowerPrices(): void {
    const lifeTs = String(offer().lifeTs);
    if (kuser.localData.get(LOWERED, '') === lifeTs) return;
    kuser.localData.set(LOWERED, lifeTs);
    this.setTimeout(
      () => {
        // The lines are looked up when the delay is over, so those on show at that moment are
        // animated.
        for (const item of this.ls.children as IrSecretMerchantItem[]) item.playDiscountChangeAnim();
      },
      null,
      300,
    );
  }

  private say(mood: number): void {
    this.clearTimeout(this.stid);
    const vip = kuser.remote.fetch('vip', 0);
    const sayings = Object.values(table.getGroup('hideNpcSay', mood) ?? {});
    // Both ends of the VIP range belong to it.
    const saying = randomPick(sayings.filter(({ vip: [from, to] }) => from <= vip && vip <= to));
    if (!saying) {
      error(`hideNpcSay has nothing for group ${mood} and VIP ${vip}`);
      // Group 0 is the fallback for any other mood. If it has nothing either, this ends here
      // without a new timer, and he stays silent until play is called again.
      if (mood) this.say(0);
      return;
    }
    const { gpSay } = this;
    this.lbSay.text = saying.tx;
    Object.assign(gpSay, { scaleX: 0, scaleY: 0 });
    tween(gpSay).to({ scaleX: 1, scaleY: 1 }, 300, 'backOut');
    const pause = getConst('STAGE_MISTORY_AUTO_SAY_DURATION', 6) * OneSecond;
    // Keeps him talking: play reads the offer again and ends in another say, which sets the next
    // timer.
    this.stid = this.setTimeout(() => this.play(true, true), null, pause);
  }
}
