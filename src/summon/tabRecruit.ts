/**
 * A page of the observatory: a simple pool, which takes its orders, and a great one. Both pages are this one; what sets
 * them apart stands below.
 *
 * @namespace recruit
 */
import type { Button } from '#engine/display/button';
import { Component } from '#engine/display/component';
import type { Group } from '#engine/display/group';
import { classByName, createByName } from '#engine/registry';
import type { Parts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { pushView } from '#framework/actions/actionView';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import type { GameView } from '#framework/director/types';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { AnySource } from '#framework/values/dataSource';
import { network } from '#net/network';
import { route } from '#net/route';
import { checkIsAdv, tryWatchAdvVideo } from '#ui/device/adverts';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { emptyBox } from '#ui/emptyBox';
import { toast } from '#ui/messages/toast';
import { Redot } from '#ui/plugins/redot';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { PanelRecruitReward2 } from './panelRecruitReward2.ts';
import { type AdvertRecord, costOf, RECRUIT_TYPE, tenLimits } from './pools.ts';
import { findDiscount, freePulls, paidPulls, poolRow } from './prices.ts';
import { RecruitPlugin } from './recruitPlugin.ts';

type Dot = 'upHeroItem' | 'upEquipItem' | 'upHero2Item' | 'upEquip2Item';

interface Page {
  skin: 'TabRecruitHero' | 'TabRecruitEquip';
  normal: {
    pool: number;
    skin: 'WidgetRecruitHero1' | 'WidgetRecruitEquip1';
    label: string;
    dot: Dot;
    advert: ADV_TYPE;
  };
  great: { pool: number; skin: 'WidgetRecruitHero2' | 'WidgetRecruitEquip2'; second?: number; dot: Dot; name: string };
  /** of previews and line-ups */
  kind: 1 | 2;
  lineUps: 'upHero' | 'upEquip';
}

const HEROES: Page = {
  skin: 'TabRecruitHero',
  normal: {
    ...{ pool: RECRUIT_TYPE.HERO1, skin: 'WidgetRecruitHero1', label: 'recruitCountHero' },
    ...{ dot: 'upHeroItem', advert: ADV_TYPE.recruit_hero },
  },
  great: {
    ...{ pool: RECRUIT_TYPE.HERO2, skin: 'WidgetRecruitHero2', second: RECRUIT_TYPE.HERO_SPECAIL },
    ...{ dot: 'upHero2Item', name: '英雄召唤' },
  },
  kind: 1,
  lineUps: 'upHero',
};

const EQUIPMENT: Page = {
  skin: 'TabRecruitEquip',
  normal: {
    ...{ pool: RECRUIT_TYPE.EQUIP1, skin: 'WidgetRecruitEquip1', label: 'recruitCountEquip' },
    ...{ dot: 'upEquipItem', advert: ADV_TYPE.recruit_equip },
  },
  great: { pool: RECRUIT_TYPE.EQUIP2, skin: 'WidgetRecruitEquip2', dot: 'upEquip2Item', name: '装备召唤' },
  kind: 2,
  lineUps: 'upEquip',
};

const SLIDE = 500;
const ASIDE = 1000;

/** What the simple pool wears, and the great one. Only heroes have a collection and an exchange. */
export interface NormalPool extends Parts<'WidgetRecruitHero1'> {}
/**
 * The equipment page uses this type too, so what only the hero skin has is optional here and must
 * be checked before use.
 */
export interface GreatPool
  extends Omit<Parts<'WidgetRecruitHero2'>, Extra>,
    Partial<Pick<Parts<'WidgetRecruitHero2'>, Extra>> {}
type Extra = 'bnHandbook' | 'bnExchangeHero' | 'lbHasHc';

/** A pool's parts. */
export class WidgetRecruitHero extends Component {
  constructor(
    skin: string,
    readonly pool: number,
  ) {
    super(skin);
  }
}

/** A panel of a feature that may not be there. */
const panelOf = (name: string, button: Button | undefined, ...args: unknown[]): void => {
  if (!button) return;
  // The button shows only if the panel's class is registered when the page is built. The view
  // itself is made at each tap, so every opening starts afresh with the same args.
  button.showing = !!classByName(name);
  tap(button, () => pushView(createByName<GameView>(name, ...args)));
};

export interface TabRecruit extends Parts<'TabRecruitHero'> {}

/**
 * The interface of the same name merges into this class and gives it the skin's parts, such as
 * gpCon, without declaring them. The skin itself comes from the page, so the equipment tab is
 * typed by the hero skin too.
 */
export abstract class TabRecruit extends Component {
  readonly agent = new ViewAgent(this);
  wr1!: WidgetRecruitHero & NormalPool;
  wr2!: WidgetRecruitHero & GreatPool;
  plugin!: RecruitPlugin;
  private countdown?: number;

  constructor(private readonly page: Page) {
    super(page.skin);
  }

  onCreate(): void {
    this.createNormalUI();
    this.createDiamondUI();
    this.agent.bindWithFunc(kuser.recruit.dsRecruit, (pools) => {
      for (const i of [2, 1, 0]) if (!pools[i]) error(`remote里不存在招募信息,i:${i}`);
    });
    // Listened for only once both halves exist, because the handler reaches straight for wr1 and
    // the plugin.
    addEventListener(def.RECUIT_DIAMOND, this.recuitHandler, this);
  }

  /**
   * Undoes what onCreate and the animations set going. The listener has to be removed with the
   * same function and the same this it was added with, or it would go on calling a dead page.
   */
  onDestroy(): void {
    removeEventListener(def.RECUIT_DIAMOND, this.recuitHandler, this);
    this.stopAdvertTimer();
    this.plugin.destroy();
    for (const content of this.contents) removeTweens(content);
  }

  /**
   * The halves sit in gpCon by number, 0 the simple pool and 1 the great one. The group is emptied
   * first so that the widget becomes its first child, which contents counts on when it reads
   * children[0].
   */
  private fill<T extends WidgetRecruitHero>(place: number, widget: T): T {
    const group = this.gpCon.children[place] as Group;
    emptyBox(group);
    return group.addChild(widget);
  }

  private dot(button: Button, source: AnySource): void {
    const dot = new Redot();
    dot.install(button);
    this.agent.bind(source, dot, 'value', Number);
  }

  // The simple pool

  createNormalUI(): void {
    const { pool, skin, label, dot } = this.page.normal;
    this.wr1 = this.fill(0, new WidgetRecruitHero(skin, pool) as WidgetRecruitHero & NormalPool);
    const { bnCall, bnPrev, lbBuy, lbCost, imCostIcon } = this.wr1;
    const [order] = costOf(poolRow(pool), 1);
    lbBuy.text = str(`recruitRewardExplain${pool}`);
    imCostIcon.source = getItemIcon(order, true);
    this.dot(bnCall, kuser.recruit[dot]);
    this.agent.bindWithFunc(kuser.inventory.getItemClass(order).cntSrc, (count) => {
      lbCost.text = num2str(count);
      // The label names at least one pull: if paidPulls gives 0, the button still reads 1, and
      // doRecuit turns the same 0 into 1 when it is tapped.
      bnCall.text = str(label, paidPulls(pool) || 1);
    });
    panelOf('recruit.PanelPreview', bnPrev, this.page.kind, pool);
    tap(bnCall, () => {
      bnCall.enabled = false;
      this.doRecuit(pool, 0, paidPulls(pool), () => this.enable(bnCall));
    });
    this.createAdverts();
  }

  /**
   * An answer may come after the page is gone, so destroyed buttons are passed over.
   */
  private enable(...buttons: Button[]): void {
    for (const button of buttons) if (!button.destroyed) button.enabled = true;
  }

  /** Of a simple pool, or once more of it. */
  doRecuit(pool: number, isUseItem: number, num = 1, done: () => unknown = noop, fail: () => unknown = done): void {
    const row = poolRow(pool);
    const pulls = num || 1;
    // Only a single pull can be free: with a free one left, 1 pull skips the check of orders
    // below, while 5 pulls are checked in full.
    const isFree = !!row.dailyFree && freePulls(pool) > 0 && pulls === 1;
    const [order, need] = costOf(row, pulls);
    // Stops before any request when a pool that has a replacement item is short of orders: with 10
    // needed and 9 held, the event for the missing item goes out and fail runs. With isUseItem
    // set, or without a replaceItemId, the request is sent however few orders there are.
    if (!isFree && !isUseItem && row.replaceItemId && kuser.inventory.countItem(order) < need) {
      dispatchEvent(evtd.SHOW_ITEM_FROM, order);
      fail();
      return;
    }
    kuser.recruit.doRecruit(pool, isUseItem, pulls, (reply) => this.showResult(reply, false, pool), fail);
  }

  private showResult(
    reply: { code: number; recruitReward?: ItemCount[]; reward?: ItemCount[] },
    isTen: boolean | number,
    pool: number,
  ): void {
    // reward is read before the field is deleted from the reply, so the panel still gets it, while
    // whoever reads the reply later finds none. An error code or a reply without recruits opens
    // nothing and leaves the reply as it was.
    const { recruitReward, reward } = reply;
    if (reply.code || !recruitReward) return;
    delete reply.reward;
    director.scene.push(new PanelRecruitReward2(recruitReward, reward, isTen, pool));
  }

  // A pull for an advert

  private get advert(): AdvertRecord {
    // A pool without a record counts as one with no pulls made and no wait. ts is the server time
    // from which the next pull is allowed, cnt is held against the maximum.
    return kuser.remote.fetch('adv.recruit', {})[this.page.normal.pool] ?? { ts: 0, cnt: 0 };
  }

  private createAdverts(): void {
    const { gpAdv, btnAdv } = this.wr1;
    gpAdv.showing = checkIsAdv();
    if (!checkIsAdv()) return;
    this.agent.bindWithFunc(kuser.remote.source('adv.recruit', {}), () => this.startAdvertTimer());
    tap(btnAdv, () => this.watchAdvert());
  }

  private watchAdvert(): void {
    const { pool, advert } = this.page.normal;
    const { btnAdv } = this.wr1;
    const num = getConst('RECRUIT_COUNT_ADV', 1);
    if (this.advert.cnt >= getConst('RECRUIT_MAX_ADV', 1)) toast('toastMaxAdvRecruitTimes');
    else if (this.advert.ts > getServerTime()) toast('toastAdvRecruitCD');
    else {
      // The button stays off through the video and the request after it: a video that ends with a
      // code gives it back at once and sends nothing, otherwise the reply does.
      btnAdv.enabled = false;
      tryWatchAdvVideo(advert, ({ code }) => {
        if (code) this.enable(btnAdv);
        else
          network.request(route.watchAdv, { type: 'recruit', args: { id: pool, num } }, (reply) => {
            this.enable(btnAdv);
            this.showResult(reply, num, pool);
          });
      });
    }
  }

  private startAdvertTimer(): void {
    // The old interval goes first, so there is one at most. onTimer then runs at once to fill the
    // label without a second's delay, and only after countdown is set, because it stops the timer
    // itself when no time is left.
    this.stopAdvertTimer();
    this.countdown = this.agent.setInterval(this.onTimer, this, OneSecond);
    this.onTimer();
  }

  private stopAdvertTimer(): void {
    this.agent.clearInterval(this.countdown);
    this.countdown = undefined;
  }

  onTimer(): void {
    const rest = this.advert.ts - getServerTime();
    this.wr1.lbNextTimes.text = rest > 0 ? str('lbActivityShowTime', duration2hhmmss(rest)) : '';
    if (rest <= 0) this.stopAdvertTimer();
  }

  // The great pool

  createDiamondUI(): void {
    const { great, kind, lineUps } = this.page;
    const { pool, skin, second, dot, name } = great;
    this.wr2 = this.fill(1, new WidgetRecruitHero(skin, pool) as WidgetRecruitHero & GreatPool);
    const { wr2, agent } = this;
    // The pool must have an entry in tenLimits, or this line throws. The entry names the counter
    // of today's pulls and the constant shown as their maximum.
    const { counter, most } = tenLimits[pool];
    const today = kuser.remote.source(`counter.today.${counter}`, 0);
    agent.bind(kuser.remote.source(`recruit.${pool}.whc2`, -1), wr2.lbRedCount, 'text', (n) => str('lbRedCount1', n));
    agent.bind(today, wr2.lbRecruitMax, 'text', (count) => str('lbRecruitMax', count, getConst(most, 0)));
    wr2.lbBuy.text = str(`recruitRewardExplain${pool}`);
    wr2.gpCount.visible = pool === RECRUIT_TYPE.EQUIP2;
    this.dot(wr2.bnCall1, kuser.recruit[dot]);
    this.dot(wr2.bnRecommend, kuser.recommend[lineUps]);
    panelOf('recommend.PanelRecommend', wr2.bnRecommend, kind);
    panelOf('recruit.PanelPreview', wr2.bnPrev, kind, pool);
    panelOf('handbook.PanelIllustratedHandbook', wr2.bnHandbook, 1);
    panelOf('recruit.PanelRecruitExchangeHero', wr2.bnExchangeHero);
    // Has to follow the panelOf calls, which set showing themselves and would undo this. The
    // equipment page has no bnHandbook, so its preview button is left alone.
    if (wr2.bnHandbook && config.useSdk && kex.is_available('is_aduit')) {
      wr2.bnHandbook.showing = wr2.bnPrev.showing = false;
    }
    if (wr2.lbHasHc) {
      const coins = kuser.inventory.getItemClass(def.ITEM_HERO_EXCHANGE_COIN).cntSrc;
      // Read once, after panelOf has settled whether the exchange button shows, so the coin count
      // is hidden where the exchange cannot be opened.
      wr2.lbHasHc.showing = !!wr2.bnExchangeHero?.showing;
      agent.bind(coins, wr2.lbHasHc, 'text', (count) => num2str(count));
    }
    const parts = {
      ...{ lbFree: wr2.lbFree, lbCount: wr2.lbCount, lbCost1: wr2.lbCost1, lbCost10: wr2.lbCost10 },
      ...{ imgIcon1: wr2.imCostIcon1, imgIcon10: wr2.imCostIcon10, bnCall1: wr2.bnCall1, bnCall10: wr2.bnCall10 },
      discount: { activity: findDiscount(pool), comps: wr2.widgetDiscount },
    };
    this.plugin = new RecruitPlugin(parts, pool, agent, name, second);
    this.plugin.create();
  }

  setButtonEnable(on: boolean): void {
    for (const button of [this.wr2.bnCall1, this.wr2.bnCall10]) if (!button.destroyed) button.enabled = on;
  }

  /** The result asks for more. The pool waits for its answer, as it does after a tap. */
  recuitHandler(type: number, num: number, isTen: boolean): void {
    // The event carries a pool's number, and the page answers only to its own two; any other
    // number does nothing here. A repeat on the great pool goes to the plugin, one on the simple
    // pool takes the same way as a tap.
    const { normal, great } = this.page;
    if (type === great.pool) this.plugin.doRecuitAgain(num, isTen);
    if (type !== normal.pool) return;
    const { bnCall } = this.wr1;
    bnCall.enabled = false;
    this.doRecuit(type, 0, num, () => this.enable(bnCall));
  }

  // Coming and going

  private get contents(): Group[] {
    return this.gpCon.children.map((group) => group.children[0] as Group);
  }

  private slide(from: number, to: number, done: () => unknown = noop): void {
    // The first half moves on the minus side, the other on the plus side: opening runs from -1000
    // and 1000 to 0, closing back again. Older tweens are removed, or two would pull at the same
    // x. done hangs on the first half alone, where i is 0, so it runs once and not twice.
    this.contents.forEach((content, i) => {
      const side = i ? 1 : -1;
      removeTweens(content);
      content.x = from * side;
      tween(content)
        .to({ x: to * side }, SLIDE, 'backInOut')
        .call(() => i || done());
    });
  }

  playOpenAni(): void {
    this.slide(ASIDE, 0);
  }

  playCloseAni(done: () => unknown): void {
    this.slide(0, ASIDE, done);
  }
}

export class TabRecruitHero extends TabRecruit {
  constructor() {
    super(HEROES);
  }
}

export class TabRecruitEquip extends TabRecruit {
  constructor() {
    super(EQUIPMENT);
  }
}
