/** @namespace campaign */
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { showShare } from '#engine/display/showShare';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { clamp } from '#framework/helpers/numbers';
import { randomInt } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { doPay } from '#player/purchase/doPay';
import { Armature } from '#ui/animation/armature';
import { FlyTo } from '#ui/animation/flyTo';
import { getPayCdataByIds } from '#ui/costs/prices';
import { alert } from '#ui/messages/prompts';
import { align, spanPage } from '#ui/placing';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { scrollToRow } from '../milestones.ts';
import { Fund, GradeState, SubState } from './fundRebate.ts';
import { type Grade, gradesOf } from './grades.ts';
import { type GradeItem, IrFundRebateGroup } from './irFundRebate.ts';
import type { RebateRow } from './records.ts';

const LOOKS = {
  [Fund.stages]: {
    ...{ title: 'NSKZ-BT-RT_png', bar: 'NSKZ-JDT03_png', condition: 'NSKZ-BT-XCR-RT01_png' },
    ...{ rule: 'stageFundRule_2', until: 'lbStageUp2n' },
  },
  [Fund.levels]: {
    ...{ title: 'NSKZ-BT-RT2_png', bar: 'NSKZ-JDT04_png', condition: 'NSKZ-BT-XCR-RT02_png' },
    ...{ rule: 'growFundNewRule_2', until: 'lbLevelUp2n' },
  },
};
const SCROLL_AFTER = 100;
const LIGHT = 'btn-BBao00-TX';
const [YELLOW, RED] = [0xf9ec00, 0xf41d1d];
const COUNTING = 800;
const DIAMONDS_IN_FLIGHT = 'icon_cost_gold_big_png';
const FLIGHT = { speed: 600, size: 64, fewest: 5, most: 10, delay: 500, sound: 200205 };
/** Those that wait come first, then those ahead. */
const URGENCY = [SubState.waiting, SubState.ahead, SubState.claimed];

/** What a fund has in store, and the milestones that bring more. */
export class WidgetFundRebate extends widget('WidgetFundRebate') {
  private readonly agent = new ViewAgent(this);
  private readonly grades: Grade[];
  private readonly flying = new Map<Image, FlyTo>();
  /** the number that is shown while it runs up */
  private readonly counter = { value: 0 };
  private grade?: Grade;

  constructor(readonly type: Fund) {
    super();
    this.grades = gradesOf(type);
    const { title, bar, condition, rule } = LOOKS[type];
    this.imTitle.source = title;
    this.impb.source = bar;
    if (isEnglish()) this.imCondition.source = condition;
    this.imDiamond.source = this.imDiamond0.source = getItemIcon(this.storeId, true);
    this.gpClaimDb.addChild(new Armature(LIGHT)).play('newAnimation', 0);
    this.ls.itemRenderer = IrFundRebateGroup;
    this.ls.data = this.grades.map((grade): GradeItem => ({ type, grade, stored: (from) => this.store(from) }));
    tap(this.bnHelp, () => director.scene.push(new PanelRule(rule)));
    tap(this.bnBuy, this.buy, this);
    tap(this.bnClaim, this.claim, this);
  }

  onCreate(): void {
    spanPage(this.gp);
    this.agent.setTimeout(this.scroll, this, SCROLL_AFTER);
    this.update();
  }

  onDestroy(): void {
    for (const [icon, flight] of this.flying) {
      flight.finish();
      icon.destroy();
    }
    this.flying.clear();
    this.stopCounting();
  }

  private get storeId(): number {
    return this.grades[0].rows[0].storeId;
  }

  /** What the milestones of a grade put in store. */
  private sum({ rows }: Grade, isCounted: (row: RebateRow) => boolean = () => true): number {
    const { storeId } = this;
    const storedBy = ({ high }: RebateRow) => high.find(([id]) => id === storeId)?.[1] ?? 0;
    return rows.filter(isCounted).reduce((sum, row) => sum + storedBy(row), 0);
  }

  private scroll(): void {
    const rows = this.grades.flatMap(({ rows }) => rows);
    const states = rows.map(({ id }) => kuser.fundRebate.subStates[this.type][id]);
    const first = URGENCY.find((state) => states.includes(state));
    scrollToRow(this, first ? states.indexOf(first) : 0, rows.length, 0);
  }

  private update(): void {
    this.updateButtons();
    this.updateProgress();
  }

  private updateButtons(): void {
    const { agent, type } = this;
    const { gradeStates, cardLimit } = kuser.fundRebate;
    agent.clearBind();
    const current = this.grades.find(({ grade }) => gradeStates[type][grade].value !== GradeState.done);
    this.showGrade(current ?? this.grades[this.grades.length - 1]);
    this.imDiamond.visible = !!current;
    const source = current && gradeStates[type][current.grade];
    const state = source?.value;
    const isOpen = state === GradeState.forSale || state === GradeState.waiting;
    this.bnBuy.visible = state === GradeState.forSale;
    this.bnClaim.visible = state === GradeState.waiting;
    this.gpClaimDb.visible = isOpen;
    const card = current && cardLimit[type][current.grade];
    this.lbVipLimit.visible = isOpen && card !== undefined && !kuser.card.hasCard(card);
    if (card !== undefined) this.lbVipLimit.text = str('lbPleaseBuyXx', table.get('card', card).name);
    if (source && isOpen) agent.bindWithFunc(source, () => this.update(), false);
  }

  private showGrade(grade: Grade): void {
    if (grade === this.grade) return;
    this.grade = grade;
    this.imBanner2.source = grade.grade === 1 ? 'NSKZ-BT-XCR_png' : 'NSKZ-BT-XCR02_png';
    this.blDiamondNum.text = `${this.sum(grade)}`;
    const most = Math.max(...grade.rows.map(({ cnt }) => cnt));
    this.blCondition.text = isEnglish() ? `${most}` : str(LOOKS[this.type].until, most);
  }

  // What is in store

  private updateProgress(isAnimated = false): void {
    const { grade, grades, type, impw, impb, counter } = this;
    if (!grade) return;
    this.stopCounting();
    const { subStates, gradeStates } = kuser.fundRebate;
    const isClaimed = ({ id }: { id: number }) => subStates[type][id] === SubState.claimed;
    const stored = grades.slice(grades.indexOf(grade)).reduce((sum, one) => sum + this.sum(one, isClaimed), 0);
    const total = this.sum(grade);
    const share = total ? clamp(stored / total, 0, 1) : 0;
    const { width, height } = impb;
    showShare(impw, share);
    impb.clipRect ??= { x: 0, y: 0, width: 0, height };
    if (isAnimated) {
      tween(impb.clipRect)
        .to({ width: width * share }, COUNTING)
        .call(() => this.updateButtons());
      tween(counter)
        .to({ value: stored }, COUNTING)
        .onChange(() => this.showCount(total));
      return;
    }
    impb.clipRect.width = width * share;
    counter.value = stored;
    this.showCount(total);
    if (gradeStates[type][grade.grade].value !== GradeState.done) return;
    this.lbNum.text = getCStr('lbAllClaimed', '');
    this.lbNum.textColor = YELLOW;
  }

  private showCount(total: number): void {
    const stored = Math.floor(this.counter.value);
    this.lbNum.text = `${stored}/${total}`;
    this.lbNum.textColor = stored > total ? RED : YELLOW;
  }

  private stopCounting(): void {
    removeTweens(this.counter);
    if (this.impb.clipRect) removeTweens(this.impb.clipRect);
  }

  /** A milestone was claimed: what it has put in store flies into the counter. */
  private store(from?: Box): void {
    if (from) sound.play(FLIGHT.sound);
    if (!this.onStage) return;
    if (!from) this.update();
    const count = from ? randomInt(FLIGHT.fewest, FLIGHT.most) : 0;
    for (let i = 0; i < count; i++) this.fly(from as Box, randomInt(0, FLIGHT.delay), i === 0);
  }

  private fly(from: Box, delay: number, isFirst: boolean): void {
    const { gp, lbNum, storeId } = this;
    const icon = gp.addChild(new Image());
    const source = storeId === def.ITEM_DIAMOND ? DIAMONDS_IN_FLIGHT : getItemIcon(storeId);
    Object.assign(icon, { source, width: FLIGHT.size, height: FLIGHT.size });
    align(icon, from);
    const { x, y } = gp.toLocal({ x: Math.random() * lbNum.width, y: Math.random() * lbNum.height }, lbNum);
    const flight = FlyTo.flyToPos(icon, x, y, FLIGHT.speed);
    this.flying.set(icon, flight);
    const half = 500 * flight.time;
    tween(icon)
      .wait(half + delay)
      .to({ scaleX: 0.2, scaleY: 0.2, alpha: 0.4 }, half)
      .call(() => {
        this.flying.delete(icon);
        icon.destroy();
        if (isFirst) this.updateProgress(true);
      });
  }

  // Taking it out

  /** Says what is missing, and leads there. */
  private isEntitled({ grade }: Grade): boolean {
    const { vipLimit, cardLimit } = kuser.fundRebate;
    const [vip = 0, card] = [vipLimit[this.type][grade], cardLimit[this.type][grade]];
    if (kuser.remote.fetch('vip', 0) < vip) {
      alert(() => dispatchEvent(def.OPEN_RECHARGE), null, code.VIP_NOET_ENOUGH);
      return false;
    }
    if (card === undefined || kuser.card.hasCard(card)) return true;
    dispatchEvent(def.OPEN_BUY_CARD, card);
    return false;
  }

  private buy(): void {
    const { grade, type } = this;
    if (!grade || !this.isEntitled(grade)) return;
    const pay = getPayCdataByIds(grade.rids);
    const name = `${type}_${grade.grade}`;
    if (pay) doPay({ payId: pay.id, chargeType: `fundRebate_${name}`, entry: `fundRebate${name}` });
  }

  private claim(): void {
    const { grade, type } = this;
    if (!grade || !this.isEntitled(grade)) return;
    requestOnce(route.fundRebateClaimGrade, { type, grade: grade.grade }, ({ code }) => {
      if (!code && this.onStage) this.update();
    });
  }
}

const isEnglish = (): boolean => pub.language === pub.Language.en;

export class WidgetStageFund_2new extends WidgetFundRebate {
  constructor() {
    super(Fund.stages);
  }
}

export class WidgetLvFund_2new extends WidgetFundRebate {
  constructor() {
    super(Fund.levels);
  }
}
