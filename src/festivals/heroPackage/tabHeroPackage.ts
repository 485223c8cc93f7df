/** @namespace campaign */
import { PanelCoceral, ViewStackCoceral } from '#activity/hubs/panelCoceral';
import type { Activity } from '#activity/model/activity';
import type { Offer } from '#activity/offers/offers';
import { decode } from '#battle/record/decode';
import type { WireRecord } from '#battle/record/wire';
import { toCity } from '#battle/view/toCity';
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { openLackHeroDetail2 } from '#hero/details/openHeroDetail';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import type { Reply } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds, getPayCurrencyByRids } from '#ui/costs/prices';
import { getIcon } from '#ui/icons';
import { findAncestor, shrinkPage } from '#ui/placing';
import type { ItemRow } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { packagesOf } from '../packages/records.ts';
import { SceneBattleDisplay } from './sceneBattleDisplay.ts';

/**
 * Merged into Offer, so that packagesOf returns these fields typed; both armies may be missing,
 * and show then falls back to 0.
 */
declare module '#activity/offers/offers' {
  interface Offer {
    /** armies that show what the hero can do */
    attArmyId?: number;
    defArmyId?: number;
    /** of the fight in which he shows it */
    seed?: number;
  }
}

/**
 * Gives the request sent by preview its argument and reply types. The battle is optional, so show
 * has to check for it.
 */
declare module '#framework/protocol' {
  interface Requests {
    'game.handler.showHeroPackage': { ask: { actId: number; subId: number }; reply: { battle?: WireRecord } };
  }
}

const DRAWN = 940;

/**
 * The first hero among the rewards, or undefined if there is none. Each reward id must be in the
 * item table, since item.class is read without a check.
 */
const heroOf = ({ rewards = [] }: Offer): ItemRow | undefined =>
  rewards.map(([id]) => table.get('item', id)).find((item) => item.class === ITEM_CLASS.Hero);

export class TabHeroPackage extends widget('TabHeroPackage') {
  private readonly agent = new ViewAgent(this);
  private readonly offer: Offer;
  private readonly hero?: ItemRow;

  constructor(private readonly activity: Activity) {
    super();
    // The data must yield at least one package: the first is taken, and its fields are read
    // without a check from here on.
    [this.offer] = packagesOf(activity.cdata);
    this.hero = heroOf(this.offer);
  }

  onCreate(): void {
    const { activity, agent, hero, offer } = this;
    shrinkPage(this.gpUI, DRAWN);
    // The order of clientRes counts: title, portrait, ground. The ground fills all three
    // background images.
    const [title = '', portrait = '', ground = ''] = activity.cdata.clientRes ?? [];
    this.imgTitle.source = getIcon(title);
    this.imgHero.source = getIcon(portrait);
    for (const scene of [this.imgBg, this.imgBgLeft, this.imgBgRight]) scene.source = getIcon(ground);
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = offer.rewards ?? [];
    this.btnBuy.text = getPayCurrencyByRids(offer.chargeId ?? []);
    this.btnInfo.showing = !!hero;
    // The button shows only when there is a hero; the test inside also narrows the type for the
    // call.
    tap(this.btnInfo, () => hero && openLackHeroDetail2(hero.id, 0, hero));
    tap(this.btnBuy, this.buy, this);
    tap(this.btnLook, this.preview, this);
    // The binding follows the claim count of this offer, with 0 while nothing is recorded. At 0
    // the buy button shows, from 1 on the claimed mark takes its place.
    agent.bindWithFunc(activity.source(`record.claim.${offer.id}`, 0), (count) => {
      this.imgClaim.visible = count > 0;
      this.btnBuy.visible = !(count > 0);
    });
    agent.setInterval(this.countDown, this, OneSecond);
    // The interval first fires after a second, so the label is filled once by hand.
    this.countDown();
  }

  private countDown(): void {
    const rest = this.activity.endTime - getServerTime();
    this.lbTime.text = rest > 0 ? str('lbActivityShowTime', duration2hhmmss(rest, true)) : str('lbActivityEnd');
  }

  private buy(): void {
    const { activity, hero, offer } = this;
    const price = getPayCdataByIds(offer.chargeId ?? []);
    const entry = `HeroPackage_${activity.id}_${hero?.id ?? ''}`;
    // Without a price for the charge ids the tap does nothing. The entry ends in an empty part
    // when the package has no hero.
    if (price) doPay({ payId: price.id, chargeType: `${activity.id}_${offer.id}`, entry });
  }

  private preview(): void {
    const { activity, offer } = this;
    requestOnce(route.showHeroPackage, { actId: activity.id, subId: offer.id }, (reply) => this.show(reply));
  }

  /** Afterwards the player is back on this page, if it is one of the offers. */
  private show(reply: Reply & { battle?: WireRecord }): void {
    const { battle, code } = reply;
    const { attArmyId = 0, defArmyId = 0 } = this.offer;
    // The reply can arrive after the player has left this page, and changing the scene then would
    // tear him out of whatever he is doing. A nonzero code or a missing battle also ends it here.
    if (code || !battle || !this.onStage) return;
    const record = decode(battle);
    // The wire form is taken off the reply once it is decoded, so nothing after this point can
    // read it from there.
    delete reply.battle;
    const hub = findAncestor(this, PanelCoceral);
    // The hub and its selection are read now, not inside back: by then the scene has changed, and
    // this page may have no ancestors to ask.
    const [tab, page] = [hub?.getSelectedId(), findAncestor(this, ViewStackCoceral)?.getSelectedId()];
    // Inside a hub, the way back to the city ends by reopening that hub on the same tab and page.
    // Outside one, there is no further step.
    const back = () => toCity(hub ? () => dispatchEvent(def.OPEN_COCERAL, tab, page) : undefined);
    director.changeScene(new SceneBattleDisplay(attArmyId, defArmyId, record, back));
  }
}
