/** @namespace corps */
import { Group } from '#engine/display/group';
import type { ItemTap } from '#engine/lists/list';
import { row, widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { callTwiceLater } from '#framework/plat/environment';
import { str } from '#framework/strings';
import { Armature } from '#ui/animation/armature';
import { Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { bagReward, rangeOf } from '../guild/bags.ts';
import { type GuildRecord, TYPE_OPTION } from '../guild/records.ts';
import { PanelCorpsLuckybagFail, PanelLuckybagDoubleReward } from './luckybagResults.ts';
import { PanelQuizLog } from './panelQuizLog.ts';
import { Wheel } from './wheel.ts';

/** What the server says of a guess. */
const [RIGHT, WRONG] = [0, 1];
/**
 * Used for two things: on how many visits the hint appears, and how often the finger moves on each
 * of them.
 */
const HINTS = 2;
const HINT_KEY = 'LuckyBagOpenTime';
/**
 * The finger moves down by way within ms; the tip hangs above the finger and is wider than its
 * text by room.
 */
const HINT = { way: 60, ms: 600, above: 50, room: 40 };

const tensOf = (number: number): number => Math.floor(number / 10);
/**
 * Both ends belong to it: 3 and 6 give 3, 4, 5, 6. If high lies below low the list is empty.
 */
const numbersFrom = (low: number, high: number): number[] =>
  Array.from({ length: Math.max(0, high - low + 1) }, (_, i) => low + i);

/** A number hides in the bag. Everybody has one guess, and wrong ones narrow it down for all. */
export class PanelCorpsLuckybag extends panel('PanelCorpsLuckybag', { zOrder: Z.FRONT }) {
  /** the guild as it was asked for last */
  cda?: Partial<GuildRecord>;
  /** the chosen tens and units */
  lNum = 0;
  rNum = 0;
  /**
   * With max, the range that is still possible, both ends included. The texts name the neighbours
   * outside instead: 21 to 40 is told as 20 and 41.
   */
  min = 0;
  max = 0;
  /** the bag that runs */
  guessIndex = 1;
  /** whose gifts come next */
  rewardIndex = 1;

  private tens!: Wheel;
  private units!: Wheel;
  /**
   * Movements of the finger on this visit. The visits themselves are counted under HINT_KEY.
   */
  private hints = 0;
  private hint?: ScrollHint;

  override onCreate(): void {
    const { corps } = kuser;
    // Both wheels must exist before the request, whose answer fills them. Turning the tens changes
    // which units are possible, while turning the units only stores the choice.
    this.tens = new Wheel(this.scLeft, this.lsLeft, (tens) => {
      this.lNum = tens;
      this.updateNumber();
    });
    this.units = new Wheel(this.scRight, this.lsRight, (units) => {
      this.rNum = units;
    });
    this.lsReward.itemRenderer = WidgetLuckybagReward;
    itemTap(this.lsReward, ({ item: [id] }: ItemTap<Gift>) => dispatchEvent(evtd.SHOW_ITEM_FROM, id));
    tap(this.bnInfo, () => director.scene.push(new PanelRule('lbCorpsLuckybagQuizExplain')));
    tap(this.bnDetail, () => director.scene.push(new PanelQuizLog()));
    tap(this.bnQuiz, this.guess, this);
    tap(this.bnClaim, this.claim, this);
    this.bindWithFunc(corps.upLuckybagQuiz, (guesses) => {
      this.imDot.visible = this.bnQuiz.visible = !!guesses;
      this.imFinish.visible = !guesses;
    });
    this.request();
    // The panel may be closed before this runs, hence the check.
    callTwiceLater(() => this.destroyed || this.teach());
  }

  /** `hasFailed`: the bag tells what is known after a wrong guess. */
  request(hasFailed = false): void {
    const { corps } = kuser;
    const { ownId } = corps;
    if (!ownId) return;
    corps.queryCorps(
      ownId,
      ([guild]) => {
        if (!guild || this.destroyed) return;
        // The order counts: updateCorps works out the range and both indexes, updateReward reads
        // the indexes, and the message after a wrong guess reads the narrowed range.
        this.cda = guild;
        this.updateCorps();
        this.updateReward();
        if (hasFailed) director.scene.push(new PanelCorpsLuckybagFail(this.min - 1, this.max + 1));
      },
      TYPE_OPTION,
      ['guess', 'todayLevel'],
    );
  }

  updateCorps(): void {
    const { guess = [] } = this.cda ?? {};
    // The last entry belongs to the bag that runs, and its number is the length of the list.
    // Before the first entry exists, bag 1 runs with its starting range.
    const [low, high] = guess.at(-1)?.range ?? rangeOf(1);
    this.guessIndex = Math.max(1, guess.length);
    Object.assign(this, { min: low, max: high });
    this.blNumLimit.text = str('lbCorpsLuckybagRewardNumLimit', low - 1, high + 1);
    this.lbIndex.text = str('lbCorpsLuckybagIndex', this.guessIndex);
    // The wheels start in the middle: 21 to 40 gives 30, so tens 3 and units 0. A choice the
    // player had turned to is replaced by this whenever an answer comes.
    const middle = Math.floor((low + high) / 2);
    this.lNum = tensOf(middle);
    this.rNum = middle % 10;
    // Many numbers share their tens, and the set keeps each once: 21 to 40 gives 2, 3 and 4.
    this.tens.fill([...new Set(numbersFrom(low, high).map(tensOf))], this.lNum);
    this.updateNumber();
    const own = kuser.remote.fetch('corps.guess', {});
    // The last claimed bag decides, and the one after it is next. Claims on 1 and 2 give 3, no
    // claim gives 1.
    const claimed = numbersFrom(1, this.guessIndex).findLast((bag) => own[bag]?.claim);
    this.rewardIndex = (claimed ?? 0) + 1;
  }

  /** The units that go with the chosen tens. */
  updateNumber(): void {
    const begin = 10 * this.lNum;
    // The ten is cut to the range. For 21 to 40, tens 2 allow units 1 to 9, tens 3 allow 0 to 9,
    // and tens 4 allow 0 alone.
    const units = numbersFrom(Math.max(begin, this.min), Math.min(begin + 9, this.max)).map((number) => number % 10);
    // Keeps the chosen unit if it goes with the new tens, and otherwise takes the first that does.
    if (!units.includes(this.rNum)) this.rNum = units[0] ?? 0;
    this.units.fill(units, this.rNum);
  }

  updateReward(): void {
    const { guess = [], todayLevel = 1 } = this.cda ?? {};
    const { isOwn, reward } = bagReward(todayLevel, guess, this.rewardIndex, kuser.remote.data.userId);
    // Every gift of the bag carries the same isOwn, which shows the double mark in its row.
    this.lsReward.data = reward.map(([id, count]): Gift => [id, count, 1, 1, isOwn]);
    this.lbRewardIndex.text = str('lbCorpsLuckybagRewardIndex', this.rewardIndex);
    // Only bags before the running one can be claimed: with bag 3 running, 2 is open and 3 is not.
    this.bnClaim.enabled = this.rewardIndex < this.guessIndex;
  }

  private guess(): void {
    const { corps } = kuser;
    if (!corps.upLuckybagQuiz.value) {
      toast('lbCorpsLuckybagQuiz1time');
      return;
    }
    // Tens 3 and units 7 send 37.
    corps.guessResult(10 * this.lNum + this.rNum, ({ guessResult }) => {
      if (guessResult === RIGHT) {
        toast('lbCorpsLuckybagQuizSuccess');
        director.scene.push(new PanelLuckybagDoubleReward());
      }
      // The guild is asked for again after every result, but only a wrong guess leads to the
      // message with the new limits.
      if (!this.destroyed) this.request(guessResult === WRONG);
    });
  }

  private claim(): void {
    kuser.corps.claimGuessReward(this.rewardIndex, () => {
      if (this.destroyed) return;
      // Moves on at once; the answer to the request works the index out anew from the stored
      // claims.
      this.rewardIndex++;
      this.request();
    });
  }

  // The first visits

  private teach(): void {
    const seen = kuser.getData(HINT_KEY, 0);
    if (seen >= HINTS) return;
    // Counted before the finger moves, so a visit that ends early is used up as well.
    kuser.setData(HINT_KEY, seen + 1);
    this.showHint();
  }

  private showHint(): void {
    this.hints++;
    const { scLeft } = this;
    const hint = new ScrollHint();
    // Put beside the wheel in its parent, so that it lies over the wheel and does not scroll
    // along.
    this.hint = scLeft.parent?.addChild(hint);
    hint.position.set(scLeft.x + scLeft.width / 2, scLeft.y + scLeft.height / 2);
    tween(hint)
      .to({ y: hint.y + HINT.way }, HINT.ms)
      .call(() => {
        // The old finger goes before the next one comes, and the showing ends after HINTS
        // movements.
        this.endHint();
        if (this.hints < HINTS) this.showHint();
      });
  }

  private endHint(): void {
    if (!this.hint) return;
    // The panel can close in the middle of a movement, and its tween must not go on with a
    // destroyed finger.
    removeTweens(this.hint);
    this.hint.destroy({ children: true });
    this.hint = undefined;
  }

  override onDestroy(): void {
    this.endHint();
    this.tens.end();
    this.units.end();
  }
}

class ScrollTip extends widget('GuideTips') {}

/** A finger that shows how a wheel is turned, and what it says. */
class ScrollHint extends Group {
  constructor() {
    super();
    // The finger lies over the wheel, and touches have to pass through to it.
    this.eventMode = 'none';
    const tip = this.addChild(new ScrollTip());
    const { lb_desc: label, img_arrow: arrow } = tip;
    arrow.visible = false;
    label.text = str('lbCorpsLuckybagQuizScroll');
    // Needs the text set first, as the width follows from it. A label of 160 makes a tip of 200,
    // which then begins 100 left of the finger's origin.
    tip.width = label.width + HINT.room;
    tip.position.set(-tip.width / 2, -HINT.above - tip.height);
    this.addChild(new Armature('guide_finger2')).play('up', 1);
  }
}

type Gift = readonly [item: number, count: number, star: number, level: number, isDoubled: boolean];

/** @namespace global */
export class WidgetLuckybagReward extends row<Gift>()('WidgetLuckybagReward') {
  override dataChanged(): void {
    const [id, count, , , isDoubled] = this.data;
    this.wi.setData(id, count);
    this.imDouble.visible = isDoubled;
  }
}
