/** @namespace adventure */
import { Group } from '#engine/display/group';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str, str_t } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { countUp } from '#ui/animation/countUp';
import { addInCost, type Cost } from '#ui/costs/costLists';
import { ScaleMode } from '#ui/layers';
import { OpeningScreen } from '#ui/openingScreen';
import { panel } from '#ui/panel';
import { doForward } from '#ui/rows/forward';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { LevelBar } from '../../levelUp/levelBar.ts';
import { bonusOf } from './cardBonus.ts';

/**
 * Two hours in milliseconds: 2 * 3600 * 1000.
 */
const FAST_MS = 7_200_000;
const COLUMNS = 5;
const ROW = 120;
const BELOW = 367;
/** From the upper edge of the open chest to the foot of the screen, and the height of the line above it. */
const [CHEST, LINE] = [330, 44];
/**
 * The wait before the first reward and the distance between two, in milliseconds.
 */
const POP = { first: 500, apart: 80 };
const COUNTS_MS = 700;
const OPENS_MS = 300;

/** Two cards add experience, each in a line of its own. */
const CARDS = [
  { card: 14, held: 'weekcard_png', missing: 'weekcard_grey_png' },
  { card: 3, held: 'monthcard_png', missing: 'monthcard_grey_png' },
];
const ADDED = { percent: 0xefeac7, value: 0x0df746 };
const MISSED = { percent: 0x8c9a9d, value: 0x8c9a9d };

/** What the heroes have gathered, and how far it has brought the player. The road's music goes on. */
export class PanelAdvReward extends panel(
  'PanelAdvReward',
  { scaleMode: ScaleMode.FULL_SCREEN, bottom: -2, sound: 0 },
  OpeningScreen,
) {
  readonly reward: Cost[] = [];
  /**
   * Undefined until showLevel has run; fill and onDestroy allow for that.
   */
  private levels?: LevelBar;
  private animOver = false;
  private expAnimStarted = false;

  constructor(
    private timeDiff: number,
    reward: readonly ItemCount[],
    private readonly preLv = 1,
    private readonly preXp = 0,
    private animFinish?: () => unknown,
    /** the loot of a fast run */
    readonly fastExplore = false,
  ) {
    super();
    addInCost(this.reward, reward);
  }

  /** Called once: when the bar has filled, or when the player has closed the panel before. */
  setAnimFinish(callback: () => unknown): void {
    // Once the bar has filled, the callback runs at once. Before that it takes the place of the
    // one given to the constructor.
    if (this.animOver) callback();
    else this.animFinish = callback;
  }

  /**
   * Called both when the bar has filled and when the panel is destroyed. The callback is cleared
   * before it runs, so the second call finds nothing and a callback that closes the panel cannot
   * run twice.
   */
  finish(): void {
    const { animFinish } = this;
    this.animFinish = undefined;
    animFinish?.();
  }

  override onCreate(): void {
    const { fastExplore } = this;
    if (fastExplore) {
      this.gpOnhookTime.visible = false;
      this.imgTitle.source = 'G-GJShuoYi-TPWR02_png';
      // Must be set before the time label and the cards are filled, since both read it.
      this.timeDiff = FAST_MS;
    }
    this.widgetAvatar.setUserBasic(kuser.remote.data);
    this.lbTime.text = duration2hhmmss(this.timeDiff, 'all');
    for (const close of [this.gpClose, this.lbCloseNotice]) tap(close, () => this.close());
    this.lowerGround(this, OPENS_MS);
    sound.play(sounds.coins);
    this.setTimeout(() => sound.play(sounds.reward), null, POP.first);
    this.layGrid();
    this.showLevel();
    this.showCards();
    this.reward.forEach((pair, i) => {
      // The first reward pops in after 500 ms, the third after 500 + 2 * 80 = 660 ms.
      this.setTimeout(() => this.popIn(pair), null, POP.first + POP.apart * i);
    });
  }

  private layGrid(): void {
    const { reward, gpReward, sc } = this;
    // Fewer than five rewards get just as many columns, and never less than one.
    if (reward.length < COLUMNS) gpReward.columns = Math.max(1, reward.length);
    const rows = Math.ceil(reward.length / COLUMNS);
    // Twelve rewards make three rows: 360 plus two gaps. Beyond maxHeight the window stops
    // growing.
    sc.height = Math.min(ROW * rows + (rows - 1) * gpReward.gap, sc.maxHeight);
    this.placeNotice();
  }

  /** Below the window. On a short screen the chest makes room for it. */
  private placeNotice(): void {
    const { lbCloseNotice, gpCom, armChest } = this;
    lbCloseNotice.y = gpCom.height + BELOW;
    // With gpCom 500 high the line stands at 867 and ends at 911. The chest then needs a screen of
    // at least 911 + 330 = 1241 and is hidden on a lower one.
    armChest.visible = lbCloseNotice.y + LINE <= director.height - CHEST;
  }

  private popIn(pair: Cost): void {
    // The group keeps the plain size of the icon, so the grid is laid out by that and not by the
    // effects around it.
    const place = new Group();
    const icon = new WidgetItemExReward2();
    icon.data = pair;
    place.setSize(icon.width, icon.height); // its lights shine beyond it
    place.addChild(icon);
    icon.playHitAnim();
    countUp(icon.widgetItem.lbCnt, pair[1], COUNTS_MS);
    tap(icon, () => setHover(icon, new HoverItem(pair[0])));
    this.gpReward.addChild(place);
    this.placeNotice();
    // The bar waits for the last reward: only when as many icons as rewards are in place is fill
    // scheduled.
    if (this.gpReward.children.length >= this.reward.length) this.setTimeout(this.fill, this, 280);
  }

  // The level

  private showLevel(): void {
    const { imgProgress, imProgressWhite, lbLevel, lbProgress, preLv } = this;
    const say = (level: number) => str('lbLevel', level);
    this.levels = new LevelBar(
      { bar: imgProgress, end: imProgressWhite, level: { label: lbLevel, say } },
      preLv,
      this.preXp,
    );
    // At the last level the label says so from the start, without waiting for the bar.
    if (preLv >= def.MAXLV) this.tellLast(lbProgress);
  }

  private tellLast(label: PanelAdvReward['lbProgress']): void {
    str_t(label, 'heroMaxLv');
    label.visible = true;
  }

  private fill(): void {
    const { levels } = this;
    // Lets the bar fill once only, and not before showLevel has made it.
    if (this.expAnimStarted || !levels) return;
    this.expAnimStarted = true;
    const { gain, now, before, progress } = levels;
    // Within one level the time follows the gain: 0.4 of a bar takes 400 ms. Across levels a gain
    // of 1.5 takes 1200 ms, and anything above 2 is held to 2000 ms, so a big jump does not drag
    // on.
    const ms = now === before ? 1000 * gain : gain > 2 ? 2000 : 800 * gain;
    levels.fill({
      to: progress + gain,
      ms,
      wait: 200,
      done: () => {
        if (now >= def.MAXLV) this.tellLast(this.lbProgress);
        // Set before finish, so that a callback handed over later through setAnimFinish runs at
        // once instead of being stored.
        this.animOver = true;
        this.finish();
      },
    });
  }

  // Cards that add experience

  private showCards(): void {
    const slots = [
      { icon: this.imC1, percent: this.lbAp1, value: this.lbAv1 },
      { icon: this.imC2, percent: this.lbAp2, value: this.lbAv2 },
    ];
    // Whether a card is held now, which may differ from isAdded: a card that ran out during the
    // span has the grey icon but the colours of an added bonus.
    const held = CARDS.map(({ card }) => kuser.card.hasCard(card));
    slots.forEach(({ icon, percent, value }, i) => {
      const { rate, bonus, isAdded } = bonusOf(CARDS[i].card, this.timeDiff);
      const colours = isAdded ? ADDED : MISSED;
      icon.source = held[i] ? CARDS[i].held : CARDS[i].missing;
      // A rate of 0.2 is shown as 20.
      percent.text = str('lbExpMonthCardAddPercent', Math.round(100 * rate));
      percent.textColor = colours.percent;
      value.text = `(+${num2str(bonus)})`;
      value.textColor = colours.value;
    });
    const isReviewed = config.useSdk && kex.is_available('is_aduit');
    // Shown as long as at least one of the two cards is missing.
    this.bnBuy.visible = !isReviewed && held.includes(false);
    tap(this.bnBuy, () => {
      this.close();
      // held[1] belongs to card 3, the second in CARDS. If it is held, the missing one is card 14,
      // and the button leads there; otherwise it leads to card 3 first, even when both are
      // missing.
      doForward(held[1] ? def.FORWARD_OPEN_CARD : def.FORWARD_OPEN_CARD_FOREVER);
    });
  }

  override onDestroy(): void {
    // The bar is stopped first, so its animation does not go on with labels of a destroyed panel.
    // finish then calls a callback that is still waiting, which keeps pop-ups from being held for
    // good when the player closes early.
    this.levels?.stop();
    this.finish();
  }
}
