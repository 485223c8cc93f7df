/** @namespace campaign */
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import { alert } from '#ui/messages/prompts';
import { scrollToRow } from '../milestones.ts';
import { Fund } from './fundRebate.ts';
import type { Grade } from './grades.ts';
import { type GradeItem, IrFundRebateGroup } from './irFundRebate.ts';
import { RebatePage } from './rebatePage.ts';

const banners = ['NSKZ-BT-XCR_png', 'NSKZ-BT-XCR02_png'] as const;
const LOOKS = {
  [Fund.stages]: {
    ...{ title: 'NSKZ-BT-RT_png', bar: 'NSKZ-JDT03_png', condition: 'NSKZ-BT-XCR-RT01_png' },
    ...{ rule: 'stageFundRule_2', banners },
  },
  [Fund.levels]: {
    ...{ title: 'NSKZ-BT-RT2_png', bar: 'NSKZ-JDT04_png', condition: 'NSKZ-BT-XCR-RT02_png' },
    ...{ rule: 'growFundNewRule_2', banners },
  },
};
const LIGHT = 'btn-BBao00-TX';
const STORED_SOUND = 200205;

export interface WidgetFundRebate extends Parts<'WidgetFundRebate'> {}

/**
 * What a fund has in store, and the milestones that bring more.
 *
 * @namespace global
 */
export class WidgetFundRebate extends RebatePage {
  constructor(type: Fund) {
    const look = LOOKS[type];
    super('WidgetFundRebate', type, look);
    this.imTitle.source = look.title;
    this.impb.source = look.bar;
    // Goes together with conditionOf: in English this picture is swapped in and the label holds
    // just the number, in other languages the label holds the full sentence.
    if (isEnglish()) this.imCondition.source = look.condition;
    this.gpClaimDb.addChild(new Armature(LIGHT)).play('newAnimation', 0);
    this.ls.itemRenderer = IrFundRebateGroup;
    // One list entry stands for a whole grade, not for a milestone. Each carries the callback by
    // which its claims reach store() below.
    this.ls.data = this.grades.map((grade): GradeItem => ({ type, grade, stored: (from) => this.store(from) }));
  }

  protected override scrollTo(index: number, count: number): void {
    scrollToRow(this, index, count, 0);
  }

  protected override showOffer(grade: Grade | undefined): void {
    // Without a grade on offer the card is undefined as well, so both the light and the hint about
    // the card disappear.
    const card = grade && kuser.fundRebate.cardLimit[this.type][grade.grade];
    this.gpClaimDb.visible = !!grade;
    this.lbVipLimit.visible = card !== undefined && !kuser.card.hasCard(card);
    if (card !== undefined) this.lbVipLimit.text = str('lbPleaseBuyXx', table.get('card', card).name);
  }

  protected override conditionOf(most: number): string {
    return isEnglish() ? `${most}` : super.conditionOf(most);
  }

  protected override store(from?: Box): void {
    // The sound belongs to the flight, so a claim that names no starting place only refreshes the
    // page.
    if (from) sound.play(STORED_SOUND);
    super.store(from);
  }

  /** Says what is missing, and leads there. */
  protected override isEntitled({ grade }: Grade): boolean {
    const { vipLimit, cardLimit } = kuser.fundRebate;
    // A grade without a VIP limit counts as asking for 0, which any level meets; one without a
    // card limit skips the card check.
    const [vip = 0, card] = [vipLimit[this.type][grade], cardLimit[this.type][grade]];
    // VIP comes before the card, and both must be met. With a limit of 3 and a level of 2, the
    // prompt appears and the card is not looked at.
    if (kuser.remote.fetch('vip', 0) < vip) {
      alert(() => dispatchEvent(def.OPEN_RECHARGE), null, code.VIP_NOET_ENOUGH);
      return false;
    }
    if (card === undefined || kuser.card.hasCard(card)) return true;
    // Here the card shop opens without a prompt, and the false keeps buy() and claim() from going
    // on.
    dispatchEvent(def.OPEN_BUY_CARD, card);
    return false;
  }
}

/**
 * Being a const, it exists only once the module has run to this point. The methods above may use
 * it because they are called later. The language is read on each call.
 */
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
