/**
 * A slip under the lucky number. A coin rubs the gold leaf off, and digits in their places glow.
 *
 * @namespace global
 */
import { Draw, type DrawReply } from '#activity/draws/draw';
import { fireworks } from '#activity/draws/fireworks';
import { IrGemTurntableProb } from '#activity/draws/odds';
import { PanelRecruitActivityLog } from '#activity/logs/panelLog';
import { Component } from '#engine/display/component';
import type { Image } from '#engine/display/image';
import { numberedParts, type Parts, type Skins } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import { playOnce } from '#ui/animation/playOnce';
import { checkItemCost } from '#ui/costs/checkCost';
import { getIcon } from '#ui/icons';
import { findAncestor } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { type Digit, scratchDigits } from './digits.ts';
import type { MonthEndCeremonyManager } from './monthEndCeremony.ts';
import type { CeremonyRecord, Tier } from './records.ts';

/**
 * These index both the lbN labels and the digits from scratchDigits, so that result needs an entry
 * for each of the five places; showDigits takes each entry apart without a check.
 */
const PLACES = [0, 1, 2, 3, 4];
const [LUCKY, PLAIN] = [0xff6600, 0x7d8895];
const [ENOUGH, SHORT] = [0xffffff, 0xff0000];

const RUB = 'guaka';
/** The digits are read before the prize comes. */
const READ = 500;
/** From so many digits on it is a great prize. */
const GREAT = 3;
const TEN = 10;

/**
 * The constant may be a number or a text in the tables; scratchDigits and the label both get it as
 * text.
 */
const luckyNumber = (): string => String(getConst<string | number>('luckyNum', ''));

export interface WidgetMecLuckScratch extends Parts<'WidgetMecLuckScratch'> {}

export class WidgetMecLuckScratch extends Component {
  protected readonly agent = new ViewAgent(this);
  protected readonly draw = new Draw(this);
  private readonly rub = new Armature(RUB);

  constructor(
    protected readonly activity: MonthEndCeremonyManager,
    skin: keyof Skins = 'WidgetMecLuckScratch',
  ) {
    super(skin);
  }

  /**
   * Both showCost and canPay read the price through this getter, so a subclass that overrides it
   * changes what is shown and what is checked together.
   */
  protected get cost(): ItemCount {
    return this.activity.cost;
  }

  onCreate(): void {
    const { activity, agent, rub } = this;
    this.blLuckyNum.text = luckyNumber();
    this.gpDb.addChild(rub);
    rub.visible = false;
    tap(this.bnRecord, () => director.scene.push(new PanelRecruitActivityLog(activity)));
    tap(this.bnDo, () => this.scratch());
    this.showOdds();
    this.showCost(this.imCost, this.lbCost, 1);
    const dot = new Redot();
    dot.install(this.bnDo);
    agent.bind(activity.up, dot, 'show');
    // An absent record counts as an empty one, and a record without a score shows 0.
    agent.bindWithFunc(activity.source<CeremonyRecord>('record', {}), ({ score = 0 }) => {
      this.lbScore.text = str('totalScore', score);
    });
  }

  /**
   * Chances are weights and need not add up to 100: each is divided by the sum of them all. With
   * weights 1 and 2, the first gives 3333.33, rounded to 3333 and shown as 33.33. Each share is
   * rounded by itself, so the column may miss 100 by a little.
   */
  private showOdds(): void {
    const { bnProb, gpProb, lsProb, activity } = this;
    const { tiers } = activity;
    const all = tiers.reduce((sum, { chance }) => sum + chance, 0);
    lsProb.itemRenderer = IrGemTurntableProb;
    lsProb.data = tiers.map(({ stage: name, quality, chance }) => ({
      ...{ name, quality },
      chance: Math.round(exact((chance / all) * 10_000)) / 100,
    }));
    // The whole page listens, so a tap anywhere but on the button closes the odds, while the
    // button itself toggles them. A tap may land on a part inside the button, hence the look at
    // its ancestor.
    tap(this, ({ target }) => {
      const isButton = target === bnProb || findAncestor(target, Component) === bnProb;
      gpProb.visible = isButton && !gpProb.visible;
    });
  }

  /** For so many slips at once. */
  protected showCost(icon: Image, label: Label, times: number): void {
    const [slip, count] = this.cost;
    icon.source = getIcon(table.get('item', slip).mIcon);
    // The label follows the bag. At a price of 2 for ten slips with 15 held it reads "15/20", and
    // isEnough is false.
    this.agent.bindWithFunc(kuser.inventory.getItemClass(slip).cntSrc, (held) => {
      label.text = `${held}/${count * times}`;
      this.colourCost(label, held >= count * times);
    });
  }

  /**
   * Does nothing here, so the label keeps the colour of its skin; the tab version overrides it.
   */
  protected colourCost(_label: Label, _isEnough: boolean): void {}

  protected canPay(times: number): boolean {
    const [slip, count] = this.cost;
    return checkItemCost(slip, count * times);
  }

  /**
   * The mask goes up when the request is made, and rubOff takes it away once the new digits are in
   * place. An unaffordable slip is stopped by canPay.
   */
  scratch(): void {
    this.draw.begin({
      may: () => this.canPay(1),
      ask: (done) => {
        this.imMask.visible = true;
        return this.activity.requestOnce({ type: 'drop' }, done);
      },
      play: (reply, end) => this.rubOff(reply, end),
    });
  }

  /**
   * Takes the first id in the reply's list as the drawn tier. A reply without a list, or with an
   * id that no tier has, returns false and leaves end uncalled; true means that end follows later,
   * after the animation and the pause.
   */
  private rubOff({ index }: DrawReply & { index?: unknown }, end: () => void): boolean {
    const [drawn] = Array.isArray(index) ? index : [];
    const tier = this.activity.tiers.find(({ id }) => id === drawn);
    if (!tier) return false;
    const { agent, rub } = this;
    // The digits must be written before the mask is lifted, or those of the slip before would show
    // for a moment.
    this.showDigits(scratchDigits(luckyNumber(), tier.rightCnt));
    this.imMask.visible = false;
    rub.visible = true;
    playOnce(agent, rub, RUB, () => {
      rub.visible = false;
      this.celebrate(tier);
      agent.setTimeout(end, null, READ);
    });
    return true;
  }

  private showDigits(digits: readonly Digit[]): void {
    for (const [place, label] of numberedParts<Label>(this, 'lbN', PLACES)) {
      const { digit, isLucky } = digits[place];
      Object.assign(label, { text: digit, textColor: isLucky ? LUCKY : PLAIN });
    }
  }

  /**
   * Two right digits pass quietly, three or more bring fireworks. On a ground 500 wide they stand
   * at 250, 100 and 400, all at half its height.
   */
  private celebrate({ rightCnt }: Tier): void {
    if (rightCnt < GREAT) return;
    const { width, height } = this.gpDb;
    const sky = { sky: this.gpDb, y: height / 2 };
    fireworks(this.agent, [
      { ...sky, clip: 'effect_fireworks_4', x: width / 2 },
      { ...sky, clip: 'effect_fireworks_3', x: width / 5, at: 100 },
      { ...sky, clip: 'effect_fireworks_3', x: (width / 5) * 4, at: 200 },
    ]);
  }
}

export interface TabtMecLuckScratch extends Parts<'TabtMecLuckScratch'> {}

/** Ten slips can be scratched at once: what they bring is shown together. */
export class TabtMecLuckScratch extends WidgetMecLuckScratch {
  constructor(activity: MonthEndCeremonyManager) {
    super(activity, 'TabtMecLuckScratch');
  }

  /**
   * A cost in the settings of the activity goes before that of the manager, and is read as one
   * pair of id and count.
   */
  protected override get cost(): ItemCount {
    return (this.activity.cdata.customCfg?.cost as ItemCount | undefined) ?? super.cost;
  }

  /**
   * The base sets up the single slip first; the price for ten is then a second label with its own
   * binding, coloured by the same colourCost.
   */
  override onCreate(): void {
    super.onCreate();
    this.showCost(this.imCost10, this.lbCost10, TEN);
    tap(this.bnDo10, () => this.scratchTen());
  }

  protected override colourCost(label: Label, isEnough: boolean): void {
    label.textColor = isEnough ? ENOUGH : SHORT;
  }

  private scratchTen(): void {
    this.draw.begin({
      may: () => this.canPay(TEN),
      ask: (done) => {
        this.imMask.visible = true;
        return this.activity.requestOnce({ type: 'drop', times: TEN }, done);
      },
      // There is no single slip to rub here, so false is returned and no armature plays.
      play: () => false,
    });
  }
}
