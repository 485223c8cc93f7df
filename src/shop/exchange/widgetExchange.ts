/** @namespace exchange */
import { widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getCurrPrivilege } from '#player/privilege';
import { Armature } from '#ui/animation/armature';
import { ParticleEmitter } from '#ui/animation/particleEmitter';
import { checkItemCost } from '#ui/costs/checkCost';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { removeSelf } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { atCount, type Exchanged, type ExchangeId, freeOf, yields } from './records.ts';
import { WidgetExchangeToast } from './widgetExchangeToast.ts';

const COINS = 1;

/** Of each kind of exchange. */
const looks = {
  1: {
    ...{ ground: 'jinbiduihuan_jpg', title: 'act_title_06_png', icon: 'icon_cost_money_png' },
    ...{ vip: 'exchangeVipAddCount1', sound: 200216 },
  },
  2: {
    ...{ ground: 'jingyanduihuan_jpg', title: 'act_title_07_png', icon: 'icon_cost_totalexp_png' },
    ...{ vip: 'exchangeVipAddCount2', sound: 200217 },
  },
} as const;

/** Where the chest stands before the picture of the hoard, and how far a page that shrinks to nothing would raise each. */
const STAND = 366;
/**
 * At scale 1 nothing moves. At 0.9 the picture goes to -48 and the chest from 366 to 304.
 */
const RAISED = { picture: 480, chest: 620 };

const PUPIL = 'wujjj';
/** The first result stands here, the others above it. */
const FIRST_LINE = 450;
const LINE = 50;
/** The dot of the button for several at once waits for so many. */
const MANY = 5;

const coins = {
  sources: ['DHJS-TB01_png'],
  anchor: { x: 20, y: 20 },
  begin: { x: 0, y: 0 },
  beginDither: { x: 20, y: 20 },
  ivAngle: [45, 135],
  ivScale: [800, 1200],
  spin: [400, 800],
  life: [1.75, 2.25],
  scale: [1, 3],
  alpha: [1, 0.3],
  gravity: { x: 0, y: 3000 },
} as const;
const few = { duration: 0.8, rate: 20, max: 10 } as const;
const many = { duration: 1, rate: 40, max: 25 } as const;
const COINS_WAIT = 300;

/** Diamonds become gold, or experience for heroes. */
export class WidgetExchange extends widget('WidgetExchange') {
  private readonly agent = new ViewAgent(this);
  private readonly dotOne = new Redot(4, 4);
  private readonly dotMany = new Redot(4, 4);
  /** free ones that are left */
  private freeCount = 0;
  /** those for diamonds */
  private surplusCount = 0;
  /**
   * Price of the next one in diamonds, 0 as long as free ones are left.
   */
  private cost1time = 0;
  /**
   * Size of a round for both buttons that do several, taken from the benefits; 0 if they name
   * none.
   */
  private buyNtimes = 0;
  /**
   * Lines that have faded out by themselves stay listed here until the next clearLines.
   */
  private lines: WidgetExchangeToast[] = [];
  private pupil?: Armature;
  private burst?: ParticleEmitter;

  /**
   * Both buttons for a single one share a handler, which tells free from paid by the numbers that
   * onRefresh has set.
   */
  constructor(private readonly id: ExchangeId = COINS) {
    super();
    for (const button of [this.bnBuy1, this.bnFree1]) tap(button, this.exchangeOne, this);
    tap(this.bnBuyN, this.buyMany, this);
    tap(this.bnFreeN, this.takeMany, this);
    this.bnBuy1.text = getCStr('lbExhcnage1', '');
  }

  onCreate(): void {
    const scale = director.UIScale;
    for (const group of [this.gpTop, this.gpCenter, this.gpBottom]) {
      Object.assign(group, { scaleX: scale, scaleY: scale });
    }
    if (this.id === COINS) {
      this.imPageBg.top = (scale - 1) * RAISED.picture;
      Object.assign(this.gpCenter, { verticalCenter: undefined, top: STAND + (scale - 1) * RAISED.chest });
    }
    this.dotOne.install(this.bnFree1);
    this.dotMany.install(this.bnFreeN);
    // Has to exist before openTab, which may play it. The gold page needs it too, though hidden
    // there: the end of its animation brings the page back to rest in rewardToast.
    this.pupil ??= this.gpMc.addChild(new Armature(PUPIL));
    this.openTab();
    // also when an answer was lost: a button must not take diamonds for what it calls free
    this.agent.bindWithFunc(kuser.remote.source('counter.today.exchange', {}), () => this.onRefresh(), false);
  }

  /**
   * The burst is handed to the scene's container and not to this page, so it has to be ended by
   * hand.
   */
  onDestroy(): void {
    this.endBurst();
    this.clearLines();
  }

  // What stands there

  private openTab(): void {
    if (this.id === COINS) this.openTabCoin();
    else this.openTabHero();
  }

  openTabCoin(): void {
    this.dress();
    this.imGold.visible = true;
    this.gpMc.visible = false;
  }

  openTabHero(): void {
    this.dress();
    this.imGold.visible = false;
    this.gpMc.visible = true;
    this.pupil?.play('idle', 0);
  }

  /**
   * The dots are set here and not in onRefresh, so they change when a tab is opened and again when
   * the animation after an exchange has ended.
   */
  private dress(): void {
    const { ground, title, vip } = looks[this.id];
    this.imPageBg.source = ground;
    this.imTitle.source = title;
    this.lbVipAdd.text = str(vip);
    this.gpTab1Content.visible = true;
    this.onRefresh();
    const free = (this.id === COINS ? kuser.exchange.upCoin : kuser.exchange.upHero).value;
    this.dotOne.show = free > 0;
    this.dotMany.show = free >= MANY;
  }

  /**
   * Derives from the counts both what is shown and what the buttons check, so the two agree. It
   * reads exchangeDict, which Exchange must have filled before.
   */
  onRefresh(): void {
    const { id } = this;
    const { exchangeCount, freeCount } = kuser.exchange.exchangeDict[id];
    const { cost, extra } = table.get('exchange', id);
    const { limit, plus, base } = yields[id];
    const privilege = getCurrPrivilege();
    const free = freeOf({ cost });
    // With cost [0, 0, 10, 20, 40], two are free: a count of 1 still shows the free buttons, a
    // count of 2 the paid ones.
    const isPaid = exchangeCount >= free;
    const times = privilege.get('exchange1keyN') ?? 0;
    // The count of those done is the index of the next: after three it costs 20, and from the
    // fourth on 40.
    const price = atCount(cost, exchangeCount);
    // The limit includes the free ones. With a limit of 5 and two done, 3 are left; if it has
    // dropped to 3 after four, the result is 0 and not -1.
    const left = Math.max(0, (isPaid ? (privilege.get(limit) ?? 0) : free) - exchangeCount);

    this.gpBuy.visible = isPaid;
    this.gpFree.visible = !isPaid;
    this.buyNtimes = times;
    this.cost1time = isPaid ? price : 0;
    // At most one of surplusCount and freeCount is above 0, which is how the handlers know what
    // may be taken.
    this.surplusCount = isPaid ? left : 0;
    this.freeCount = isPaid ? 0 : left;
    if (isPaid) {
      this.lbCount.text = str('exchangeCount', left, (privilege.get(limit) ?? 0) - free);
      this.bnBuyN.text = str('exchangeBuyN', times);
      Object.assign(this.bnBuy1, { showIcon: def.ITEM_DIAMOND, tx: `${price}` });
      // The whole round is quoted at the price of the next one, the same sum that buyMany checks.
      Object.assign(this.bnBuyN, { showIcon: def.ITEM_DIAMOND, tx: `${times * price}` });
    } else {
      this.lbCount.text = str('exchangeFree2', left, free);
      this.bnFreeN.text = str('exchangeFreeN', times);
    }
    // Yield of the next one: 100 from the row of the player's level, no bonus, and a factor of 2
    // after two exchanges give 200.
    const amount = table.get('xp', kuser.remote.fetch('level', 1))[base] * (1 + (privilege.get(plus) ?? 0));
    this.lbGet.text = `${Math.round(exact(amount * atCount(extra, exchangeCount + freeCount)))}`;
    this.imItem.source = looks[id].icon;
  }

  // What the buttons do

  /** The limit may have sunk since: then fewer than none are left. */
  private exchangeOne(): void {
    if (this.freeCount < 1 && this.surplusCount < 1) showMessage(code.EXCHANGE_COUNT);
    else if (checkItemCost(def.ITEM_DIAMOND, this.cost1time)) this.exchange(1);
  }

  /**
   * The order decides the message: with none left the first test must answer, since the second
   * would be true as well. With 1 left and a round of 2, the second one refuses.
   */
  private buyMany(): void {
    const { surplusCount, buyNtimes } = this;
    if (surplusCount < 1) showMessage(code.EXCHANGE_COUNT);
    else if (surplusCount < buyNtimes) toast('exchangeCountNotEnough');
    else if (checkItemCost(def.ITEM_DIAMOND, buyNtimes * this.cost1time)) this.exchange(buyNtimes);
  }

  /**
   * Takes a full round or nothing: with 1 free one left and a round of 2, the player has to use
   * the button for a single one.
   */
  private takeMany(): void {
    if (this.freeCount < this.buyNtimes) toast('exchangeFreeNotEnough');
    else this.exchange(this.buyNtimes);
  }

  private exchange(count: number): void {
    kuser.exchange.doExchange(this.id, count, (reply) => {
      if (!this.onStage) return; // whoever has left hears of it as of any other reward
      // Runs before the code is looked at, so a refused exchange also brings the buttons up to
      // date.
      this.onRefresh();
      if (reply.code) return;
      // The lines on the page show the reward, and the general pop-up would show it a second time.
      // When the page has been left, the reward stays in the reply for that pop-up.
      delete reply.reward;
      sound.play(looks[this.id].sound);
      const { recordCoin, recordHero } = kuser.exchange;
      // The first records are the newest, so count of them are the results of this exchange,
      // provided the server's records were applied before its answer.
      this.rewardToast((this.id === COINS ? recordCoin : recordHero).value.slice(0, count));
    });
  }

  // What it brought

  rewardToast(records: readonly Exchanged[]): void {
    // A second exchange may come while lines are still rising; the new ones would start at the
    // same heights.
    this.clearLines();
    this.lines = records.map((record, i) => this.addChild(new WidgetExchangeToast(record, FIRST_LINE - LINE * i)));
    this.pupil?.play('Attack1', 1);
    // Opening the tab again returns the figure to idle and renews the dots, unless the player has
    // left meanwhile.
    this.pupil?.onceAnimComplete(() => this.onStage && this.openTab());
    if (this.id === COINS) this.throwCoins(records.length);
  }

  private clearLines(): void {
    for (const line of this.lines) removeSelf(line);
    this.lines = [];
  }

  private throwCoins(count: number): void {
    this.endBurst();
    const burst = new ParticleEmitter({ container: this.gpParticle, ...coins, ...(count > 1 ? many : few) });
    this.burst = burst;
    const fly = () => {
      // Within the wait, another exchange may have put its own burst here, or the page may have
      // closed and cleared it; then this one must not start.
      if (this.burst !== burst) return;
      director.scene.container.addEntity(burst);
      burst.start();
    };
    this.agent.setTimeout(fly, null, COINS_WAIT);
  }

  private endBurst(): void {
    this.burst?.stop();
    this.burst?.clear();
    this.burst?.finish();
    // Also tells a start that is still waiting in throwCoins to do nothing.
    this.burst = undefined;
  }
}
