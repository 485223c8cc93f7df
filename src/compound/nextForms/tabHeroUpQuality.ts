/**
 * Heroes rise to their next form: who could, what it takes, and who is given up for it.
 *
 * @namespace compound
 */
import type { ItemTap } from '#engine/lists/list';
import { widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { above, kuser } from '#framework/kuser';
import { info } from '#framework/log';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { type CostSlot, HERO_FROMS, HeroRankUpCostType, type HeroSlot } from '#hero/costs/costSlot';
import { countSids } from '#hero/costs/countSids';
import { isHeroSlot, payersOf } from '#hero/costs/payers';
import { createUIDisplayStandard } from '#hero/figures/figures';
import { PanelSelectMutil, SelectType } from '#hero/picker/panelSelectMutil';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { postReward } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { emptyBox } from '#ui/emptyBox';
import { alert, showMessage } from '#ui/messages/prompts';
import { getItemIcon, type ItemCount, unitOf } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import '#ui/heads/heroFilters';
import '#ui/widgets/widgetHeroStar2';
import { showPrice } from '../showPrice.ts';
import { IrHeroUpQualityItem, type NextForm, WidgetItemBar4 } from './cells.ts';
import { candidatesOf, pickHeroes, slotsOf, takenBesides } from './formSlots.ts';
import { PanelHeroUpQualitySuccess } from './panelHeroUpQualitySuccess.ts';

/**
 * Shorter lists are filled up with empty cells.
 */
const LEAST_ROWS = 20;
const SIZE = 0.85;
const TALLEST = 250;
const FRAMES_MS = 34;

const NOBODY_CHOSEN = 350;
/**
 * Giving up a hero above this quality has to be confirmed.
 */
const USUAL = 6;
const GIFT = 11;

/** Ready ones first, then those who have come farthest. */
function listForms(): NextForm[] {
  const { heroes, upHeroes, upHeroesProgress } = kuser.heroManage.upQuality;
  const forms = Object.entries(heroes).map(([cid, cdata]): NextForm => ({ cid: Number(cid), star: 0, cdata }));
  // Compared from left to right, and the first difference decides. The first two are negated so
  // that more comes first: a ready hero's -1 stands before 0, however far the other has come. Full
  // ties keep their order.
  const ranks = ({ cid, cdata }: NextForm) => [
    -upHeroes[cid].value,
    -upHeroesProgress[cid].value,
    unitOf(cid).country ?? 0,
    cdata.quality,
  ];
  return forms
    .map((form) => ({ form, rank: ranks(form) }))
    .sort((a, b) => a.rank.map((rank, i) => rank - b.rank[i]).find(Boolean) ?? 0)
    .map(({ form }) => form);
}

/**
 * A choice in the list leads through `select` and `updateView` to `pick`, which builds new slots
 * and fills them. Taps on the costs change these slots, and `onUpQuality` sends them. Dialogs and
 * requests answer late, so their callbacks first check that the page and, where it matters, the
 * slots are still the same.
 */
export class TabHeroUpQuality extends widget('TabHeroUpQuality') {
  /**
   * Replaced as a whole by `pick`; callbacks compare it to notice that another form was chosen
   * meanwhile.
   */
  slots: readonly CostSlot[] = [];
  private readonly agent = new ViewAgent(this);
  /**
   * Listed and sorted once; the filters choose from it and a rise does not sort it again.
   */
  private readonly forms = listForms();
  private shown: readonly (NextForm | null)[] = [];
  /**
   * A position in `shown`, not in `forms`.
   */
  private index = 0;
  /** what came back, until it is shown */
  private held?: ItemCount[];

  /** `initSid`: a hero's sid, or a next form. `retCall` hears whether somebody was raised. */
  constructor(
    private readonly initSid?: string | number | null,
    retCall?: ((hasRaised?: boolean) => unknown) | null,
  ) {
    super();
    // Called through the agent with the value that `setRetVal` stores after a successful rise.
    if (retCall) this.agent.retCall = retCall as (value: unknown) => unknown;
    this.lbTips.text = str('lbUpQualityTips');
    this.lsHero.itemRenderer = IrHeroUpQualityItem;
    this.lsCost.itemRenderer = WidgetItemBar4;
    this.lsTarget.itemRenderer = WidgetItemExReward2Tips;
    itemTap(this.lsHero, ({ itemIndex }: ItemTap<NextForm | null>) => this.select(itemIndex));
    itemTap(this.lsCost, this.onTapCost, this);
    tap(this.btnHelp, () => director.scene.push(new PanelRule('lbHeroUpQualityRule')));
    tap(this.btnLook, () => this.form && hoverItem(null, this.form.cid));
    tap(this.btnSwitch, this.switchFilter, this);
    tap(this.btnUpQuality, () => this.onUpQuality());
    // Both filters start from the full list, so neither narrows what the other has left.
    for (const filter of [this.widgetCountry, this.widgetStarFilter]) {
      filter.setUpFliter(
        () => this.forms,
        (forms) => this.show(forms),
      );
    }
    this.gpRoom.on('resize', this.fitHero, this);
    this.show(this.forms);
  }

  /** Short screens leave him less room above the costs. */
  private fitHero(): void {
    // Shrinks but does not enlarge: a room of 300 for a height of 400 gives 0.75, a higher room
    // gives 1.
    const scale = Math.min(1, this.gpRoom.height / this.gpHero.height);
    Object.assign(this.gpHero, { scaleX: scale, scaleY: scale });
  }

  onSelect(): void {
    kuser.setData('quest_combine', 1);
  }

  // Who could rise

  private switchFilter(): void {
    // What is visible now tells which filter is in use; there is no other flag for it.
    const byStars = !this.widgetStarFilter.visible;
    this.widgetStarFilter.visible = byStars;
    this.widgetCountry.visible = !byStars;
    this.imSwitch.source = byStars ? 'SX-ZZSXuan_png' : 'SX-XJSXuan_png';
    // The filter that comes into view is run again, or the list would still show the choice of the
    // hidden one.
    (byStars ? this.widgetStarFilter : this.widgetCountry).updateFilter();
  }

  private show(forms: readonly NextForm[]): void {
    // Three forms get 17 empty cells, twenty or more get none.
    const missing = Math.max(0, LEAST_ROWS - forms.length);
    this.shown = [...forms, ...new Array<null>(missing).fill(null)];
    this.scHero.stop();
    this.lsHero.data = this.shown;
    this.scHero.scrollV = 0;
    const wanted = this.wantedForm();
    // `findIndex` gives -1 when the wanted form is filtered out, and then the first row is chosen.
    // With no forms at all that row is null.
    this.select(
      Math.max(
        0,
        forms.findIndex(({ cid }) => cid === wanted),
      ),
    );
    this.lsHero.scrollToRow(this.index, 'center');
  }

  /**
   * An own hero's sid leads to his next form. Otherwise the value is read as the form's cid;
   * without one it becomes NaN or 0, and the first row is taken.
   */
  private wantedForm(): number {
    const own = kuser.heroManage.heroes[this.initSid ?? ''];
    return own?.iData?.upTarget ?? Number(this.initSid);
  }

  private select(index: number): void {
    this.index = index;
    this.lsHero.selectedIndex = index;
    this.updateView();
  }

  private get form(): NextForm | null | undefined {
    return this.shown[this.index];
  }

  updateView(): void {
    const { form, gpAvatar, nameTag, widgetStar } = this;
    // Choosing an empty cell hides the hero and his costs, and the button does nothing.
    this.gpHero.visible = this.gpCost.visible = !!form;
    emptyBox(gpAvatar);
    if (!form) return;
    const { quality } = table.get('item', form.cid);
    gpAvatar.addChild(createUIDisplayStandard(form.cid, quality, SIZE, 1, TALLEST));
    nameTag.setHero(form.cid, null, 'tag');
    // One star fewer at first, so that the animation just below can add the last one.
    widgetStar.setStar(quality - 1);
    // By then another form may be chosen, or a rise may be playing its own star animation, so both
    // are checked.
    this.agent.setTimeout(() => this.form === form && !this.held && widgetStar.playStarAni(quality), null, FRAMES_MS);
    this.lsTarget.data = [[form.cid, 1]];
    this.pick(form);
  }

  // Who is given up

  private pick({ cid, cdata }: NextForm): void {
    const { upQuality } = kuser.heroManage;
    const gold = cdata.toCost?.find(([id]) => id === def.ITEM_GOLD)?.[1] ?? 0;
    this.slots = slotsOf(cdata);
    pickHeroes(this.slots, cdata.id);
    // The progress in the list is kept apart from the picks made here. If the numbers differ it
    // has gone stale and is worked out again.
    if (payersOf(this.slots).length !== upQuality.upHeroesProgress[cid].value) {
      info('进度不一致，刷新一次进度');
      upQuality.updateHeroList();
    }
    this.gpGold.visible = gold > 0;
    this.imCostIcon.source = getItemIcon(def.ITEM_GOLD, true);
    showPrice(this.lbCost, def.ITEM_GOLD, gold);
    this.showSlots();
  }

  private showSlots(): void {
    // The slots are changed in place, so the list gets a new array around them.
    this.lsCost.data = [...this.slots];
  }

  private onTapCost({ item: slot, itemRenderer }: ItemTap<CostSlot>): void {
    if (isHeroSlot(slot)) {
      this.changePayers(slot);
      return;
    }
    const { cid, need } = slot.itemData;
    // With enough of it the thing is described; otherwise the player is shown where it comes from,
    // and the page is refreshed afterwards.
    if (kuser.inventory.countItem(cid) >= need) hoverItem(itemRenderer, cid);
    else dispatchEvent(evtd.SHOW_ITEM_FROM, cid, null, need, () => this.refresh());
  }

  private changePayers(slot: HeroSlot): void {
    const { heroData } = slot;
    // The slot's own picks are left out, so they can be kept or taken back in the picker.
    const taken = takenBesides(slot, this.slots);
    const records = candidatesOf(slot, taken).map(({ sid }) => kuser.inventory.getItem(sid) as never);
    if (!records.length) {
      showMessage(code.NO_FREE_HERO);
      return;
    }
    const { hero } = SelectType;
    const picker = new PanelSelectMutil(hero, records, heroData.count, heroData.selectHeros, taken, true);
    picker.selectAsCost = true;
    picker.setRetCall((sids?: string[]) => {
      // No sids means nothing was chosen. If `pick` has built new slots meanwhile, this one is no
      // longer shown or sent, and the answer is dropped.
      if (!sids || !this.onStage || !this.slots.includes(slot)) return;
      heroData.selectHeros = sids;
      this.showSlots();
    });
    director.scene.push(picker);
  }

  // The rise

  onUpQuality(confirmed = false): void {
    const { form, slots } = this;
    // `held` is set from one success until its result is closed, which keeps a second rise from
    // starting in between.
    if (!form || this.held || !this.hasPayers(confirmed)) return;
    // Relies on `slotsOf` putting the raised hero first.
    const [main, ...others] = slots;
    const [sid] = payersOf([main]);
    const isPaid = judgeMaterialEnough(form.cdata.toCost ?? [], true, undefined, true, () => this.refresh());
    // Anything but a plain true ends it here; the check gets `refresh` to call later.
    if (isPaid !== true) return;
    // The price goes out as counts by sid: a, a and b become two of a and one of b.
    requestOnce(route.heroStarChange, { sid, costSids: countSids(payersOf(others)) }, (reply) => {
      if (reply.code) return;
      const { reward = [] } = reply;
      delete reply.reward; // shown last of all
      this.agent.setRetVal(true);
      above.eventTimeLimit?.createGift(GIFT, false, true);
      // With the page gone there is no animation to wait for, so the reward is told at once.
      if (this.onStage) this.celebrate(form, reward);
      else postReward(reward);
      kuser.embattle.updateEmbattle(true);
      // Announces the source without a new value; `Compound` watches it and works out its dots
      // again.
      kuser.embattle.dsMainAssist.dispatch();
    });
  }

  /** Enough stand in each slot, and the player knows whom he gives up. */
  private hasPayers(confirmed: boolean): boolean {
    const { slots } = this;
    for (const { type, heroData } of slots.filter(isHeroSlot)) {
      const { selectHeros, count, quality } = heroData;
      // Checked even after the confirmation, because it comes before the line that skips confirmed
      // heroes.
      if (selectHeros.length < count) {
        const from = HERO_FROMS[quality];
        if (from) dispatchEvent(evtd.SHOW_ITEM_FROM, from);
        showMessage(NOBODY_CHOSEN);
        return false;
      }
      // The first hero is raised, not given up, so he needs no warning.
      if (confirmed || type === HeroRankUpCostType.Main) continue;
      const payers = selectHeros.map((payer) => kuser.inventory.getItem(payer)?.cdata);
      // Quality 6 passes without a question, 7 asks, and so does a rare one of whatever quality.
      if (payers.some((payer) => payer?.rare || (payer?.quality ?? 0) > USUAL)) {
        // The consent holds for these slots only. If another form has been chosen since, other
        // heroes would be spent, so nothing happens.
        alert(() => this.onStage && this.slots === slots && this.onUpQuality(true), null, code.RARE_HERO_CHOSEN);
        return false;
      }
    }
    return true;
  }

  /** The new star falls into its place, then both forms stand side by side; what came back is told at the end. */
  private celebrate(form: NextForm, reward: ItemCount[]): void {
    // Set before anything plays, since it also blocks the button and the usual star animation.
    this.held = reward;
    if (form !== this.form) {
      this.showResult(form); // the star is not for whom the player looks at by now
      return;
    }
    // Keeps the player from choosing another form while the star falls. `onDestroy` reads the same
    // flag.
    this.touchChildren = false;
    this.widgetStar.playStarAddAni(table.get('item', form.cid).quality, () => {
      this.touchChildren = true;
      this.showResult(form);
    });
  }

  private showResult({ cid, cdata }: NextForm): void {
    // The form before comes first, then the one reached.
    const result = new PanelHeroUpQualitySuccess(cdata.id, cid);
    // The reward goes first, which also clears `held`, so the refreshed page can play its star and
    // start another rise.
    result.byDestroy(() => {
      this.tellReturned();
      this.refresh();
    });
    director.scene.push(result);
  }

  private tellReturned(): void {
    const { held } = this;
    // Cleared before it is told, so a second call finds nothing and the reward is not shown twice.
    this.held = undefined;
    if (held && kuser.isLoggedIn) postReward(held);
  }

  /** Whatever has closed above it: the page may be gone by then. */
  private refresh(): void {
    if (this.onStage) this.updateView();
  }

  /** The hub may close before the star has landed. */
  onDestroy(): void {
    // Touch is off only while the star falls, when no result panel exists yet to tell the reward.
    // Once that panel is there, its closing does so.
    if (!this.touchChildren) this.tellReturned();
  }
}
