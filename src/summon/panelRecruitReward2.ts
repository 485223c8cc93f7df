/**
 * Who has come: the sky opens, one card after the other lands in its last light, and the row halts for whoever is new.
 * Who has seen enough of it lets all come at once, from the next time on.
 *
 * @namespace recruit
 */
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getNewHeroList } from '#hero/model/newHeroes';
import { loadReveal } from '#hero/reveal/loadReveal';
import { type NewHero, PanelNewHero } from '#hero/reveal/panelNewHero';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { MClip } from '#ui/animation/mclip';
import { reformReward } from '#ui/common/awards';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap, tapAloud } from '#ui/tap';
import { costOf, pullText, RECRUIT_ACTIVITYID_TYPE, RECRUIT_TYPE } from './pools.ts';
import { factorOf, findDiscount, freePulls, greatPull, greatTen, type Price, paidPulls, poolRow } from './prices.ts';
import { WidgetRecruitReward } from './widgetRecruitReward.ts';
import { WidgetRRAddItem } from './widgetRRAddItem.ts';

const SOUND = { opening: 200213, card: 200218 };
const SKIP = 'skipRecruitAnim';
const TEN = 10;

const IN_ROW = 4;
const PLACE = { width: 146, height: 210, top: 20 };
/** All at once, rows are so far apart. */
const BETWEEN = 31;
const HEIGHT = { one: 504, more: 319 / 2 };
/** The places of a row that is shown at once, in their order. */
const COLUMNS = [1, 2, 0, 3];
const FADE = 200;
/** So far above the middle of the sky are its rings, in which everything happens. */
const RINGS = 211;

export class PanelRecruitReward2 extends panel('PanelRecruitReward2', {
  scaleMode: ScaleMode.SCALE, // or on short screens the buttons would lie below the edge
  bottom: 0,
  sound: -1,
}) {
  readonly type: number;
  readonly newHeros: NewHero[];
  recruitNum = 1;
  indexCount = 0;
  maxLineCount = 0;
  private readonly rest: ItemCount[];
  private readonly skips = !!kuser.localData.get(SKIP, 0);
  private hasOpened = false;
  /** nobody else comes while it closes */
  private hasLeft = false;
  /** its last light, as long as it fades */
  private sky?: MClip;

  /** who has come, as far as the tables know them */
  readonly recruitReward: readonly ItemCount[];

  constructor(
    come: readonly ItemCount[],
    readonly reward: readonly ItemCount[] = [],
    readonly isTen: boolean | number = false,
    readonly recruitId: number = RECRUIT_TYPE.HERO1,
    readonly recruitId2?: number,
  ) {
    super();
    this.type = poolRow(recruitId).type;
    this.recruitReward = come.filter(([id]) => table.get('item', id, null));
    this.rest = [...this.recruitReward];
    this.newHeros = getNewHeroList(this.recruitReward);
  }

  isEquip(): boolean {
    return this.type === RECRUIT_TYPE.EQUIP1 || this.type === RECRUIT_TYPE.EQUIP2;
  }

  isDiamond(): boolean {
    return this.type === RECRUIT_TYPE.HERO2 || this.type === RECRUIT_TYPE.EQUIP2;
  }

  isActivity(): boolean {
    return RECRUIT_ACTIVITYID_TYPE.includes(this.type);
  }

  /** However small the rest is on a short screen, the sky fills it. */
  override resize(): void {
    super.resize();
    const { UIScale: scale } = director;
    Object.assign(this.imSky, { scaleX: 1 / scale, scaleY: 1 / scale, verticalCenter: RINGS * (1 / scale - 1) });
  }

  override onCreate(): void {
    sound.play(SOUND.opening);
    loadReveal(this.newHeros); // while the sky opens
    this.lsItemAdd.itemRenderer = WidgetRRAddItem;
    this.lsItemAdd.data = reformReward(this.reward);
    this.gpReward.visible = this.reward.length > 0;
    const rows = Math.ceil(this.recruitReward.length / IN_ROW);
    this.gpContent.height = HEIGHT.one + HEIGHT.more * Math.max(rows - 1, 0);
    if (this.recruitReward.length === 1) this.currentState = 'alone';
    this.lockButtons();
    this.lbGift.text = str(this.isEquip() ? 'recruitResultTipsEquip' : 'recruitResultTipsHero');
    this.updateCost();
    tap(this.bnReturn, () => this.close());
    tap(this.bnAgain, () => this.callAgain());
    this.imSkipCheck.visible = this.skips;
    tapAloud(this.gpSkip, () => this.toggleSkip());
    this.playOpening();
  }

  /** Nothing can be done before everybody is there. */
  private lockButtons(): void {
    for (const part of [this.gpBn, this.gpSkip]) {
      part.alpha = 0;
      part.touchEnabled = false;
      part.touchChildren = false;
    }
  }

  private toggleSkip(): void {
    const { imSkipCheck } = this;
    imSkipCheck.visible = !imSkipCheck.visible;
    kuser.localData.set(SKIP, imSkipCheck.visible);
  }

  private callAgain(): void {
    this.gpBn.visible = false;
    this.close();
    const event = this.isActivity() ? def.RECUIT_ACTIVITY : def.RECUIT_DIAMOND;
    dispatchEvent(event, this.type, this.recruitNum, !!this.isTen);
  }

  // The sky

  private playOpening(): void {
    const sky = new MClip('action', 'effect_light_begin', 1);
    sky.scaleX = sky.scaleY = 2;
    const begin = () => {
      if (this.hasOpened || this.hasLeft) return;
      this.hasOpened = true;
      // its last light is that out of which the first card comes
      this.sky = sky;
      tween(sky)
        .to({ alpha: 0 }, FADE)
        .call(() => {
          this.sky = undefined;
          sky.destroy({ children: true });
        });
      if (this.skips) this.showReward(this.recruitReward);
      else this.getOneReward();
    };
    sky.onceAnimComplete(begin);
    this.gpEffect.addChild(sky);
    this.setTimeout(begin, this, LOAD_TIMEOUT_SEC * 1000); // it may never come
  }

  // One by one

  getOneReward(): void {
    if (this.destroyed || this.hasLeft) return;
    const next = this.rest.shift();
    if (!next) {
      this.finish();
      return;
    }
    this.indexCount++;
    this.getChip(...next);
  }

  getChip(itemId: number, count: number): void {
    const { gpR10 } = this;
    const slot = gpR10.children.length;
    const column = slot % IN_ROW;
    if (!column) this.maxLineCount = Math.min(this.rest.length + 1, IN_ROW);
    const left = (gpR10.width - this.maxLineCount * PLACE.width) / 2;
    const chip = new WidgetRecruitReward(itemId, count);
    chip.alpha = 0;
    gpR10.addChild(chip);
    const land = () => {
      if (chip.destroyed || this.hasLeft) return;
      this.normalAnim(chip, left + column * PLACE.width, PLACE.top + Math.floor(slot / IN_ROW) * PLACE.height);
    };
    const known = this.newHeros.findIndex(({ cid }) => cid === itemId);
    if (known < 0) land();
    else this.reveal(this.newHeros.splice(known, 1), land);
  }

  private reveal(heroes: NewHero[], then?: () => unknown): void {
    const scene = new PanelNewHero(heroes);
    if (then) scene.byDestroy(then);
    director.scene.push(scene);
    const { sky } = this;
    // until he is there the light stays where it is, or the sky would be dark for a moment
    if (sky) scene.once('enterStage', () => sky.destroyed || this.takeLight(scene, sky));
  }

  /** Whoever comes first and is new steps out of the light of the sky. */
  private takeLight(scene: PanelNewHero, sky: MClip): void {
    const place = scene.toLocal(sky.getGlobalPosition());
    const scale = (sky.scaleX * this.scaleX) / scene.scaleX;
    scene.addChild(Object.assign(sky, { x: place.x, y: place.y, scaleX: scale, scaleY: scale }));
    scene.byDestroy(() => removeTweens(sky));
  }

  /** Lands like a seal. */
  normalAnim(chip: WidgetRecruitReward, x: number, y: number): void {
    this.place(chip, x, y);
    sound.play(SOUND.card);
    chip.flare();
    tween(chip)
      .set({ alpha: 0, scaleX: 0.7, scaleY: 0.7 })
      .to({ alpha: 1, scaleX: 1.1, scaleY: 1.1 }, 200)
      .to({ scaleX: 0.9, scaleY: 0.9 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 50)
      .call(() => chip.showXanim(this.getOneReward, this));
  }

  /** By its upper left corner; it grows from its middle. */
  private place(chip: WidgetRecruitReward, x: number, y: number): void {
    const { width, height } = chip;
    Object.assign(chip, { anchorX: width / 2, anchorY: height / 2, x: x + width / 2, y: y + height / 2 });
  }

  // All at once

  showReward(items: readonly ItemCount[]): void {
    const { gpR10 } = this;
    const chips = items.map(([id, count]) => gpR10.addChild(new WidgetRecruitReward(id, count)));
    const [{ width = 0, height = 0 } = {}] = chips;
    const step = (gpR10.width - width) / (IN_ROW - 1);
    const isRow = chips.length <= IN_ROW;
    const middle = (gpR10.width - width) / 2;
    chips.forEach((chip, i) => {
      // from the middle to both sides
      const aside =
        chips.length % 2 ? Math.ceil(i / 2) * (i % 2 ? -1 : 1) : (Math.floor(i / 2) + 0.5) * (i % 2 ? 1 : -1);
      const row = Math.floor(i / IN_ROW);
      if (isRow) this.place(chip, middle + aside * step, (gpR10.height - height) / 2);
      else this.place(chip, COLUMNS[i % IN_ROW] * step, row * (height + BETWEEN));
      chip.flare();
      chip.showXanim(() => undefined);
    });
    this.finish();
    if (this.newHeros.length) this.reveal(this.newHeros.splice(0));
  }

  private finish(): void {
    this.getTweenGroupControl(this.tg10bn).play(0, () => {
      for (const part of [this.gpBn, this.gpSkip]) part.touchChildren = true;
      this.gpSkip.touchEnabled = true;
    });
  }

  // Once more

  updateCost(): void {
    const { item, text, num } = this.priceOfNext();
    const { bnAgain, isTen } = this;
    this.recruitNum = num;
    bnAgain.imCostIcon.source = getItemIcon(item ?? 0, true);
    bnAgain.lbCostNum.text = text;
    if (this.isActivity()) bnAgain.text = isTen ? str('lbRecruitActivityBtn10') : str('lbRecruitActivityBtnN', num);
    else bnAgain.text = isTen && this.isDiamond() ? str('recruitAgain10') : str(pullText(this.recruitId), num);
  }

  private priceOfNext(): Price {
    const { recruitId, isTen } = this;
    const row = poolRow(recruitId);
    const free = freePulls(recruitId);
    const [item, price] = costOf(row, 1);
    if (this.isDiamond() && row.replaceItemId) {
      if (isTen) return greatTen(recruitId, factorOf(findDiscount(this.type)), (price) => Math.round(exact(price)));
      return greatPull(recruitId, this.recruitId2, free);
    }
    if (this.isDiamond() || this.isActivity()) {
      if (isTen) return { item, text: String(costOf(row, TEN)[1]), num: TEN };
      return { item, text: free ? str('recruitFreeCount', free) : String(price), num: 1 };
    }
    const paid = paidPulls(recruitId);
    return { item, text: String(paid), num: paid || 1 };
  }

  override close(): void {
    this.hasLeft = true;
    super.close();
  }

  override onDestroy(): void {
    for (const chip of this.gpR10.children as WidgetRecruitReward[]) chip.onDestroy();
    for (const sky of this.gpEffect.children) removeTweens(sky);
  }
}
