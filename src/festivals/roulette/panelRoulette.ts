/** @namespace campaign */
import { runLight, slowing } from '#activity/draws/runLight';
import type { Activity } from '#activity/model/activity';
import { StateEnum } from '#activity/model/activityTimes';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { randomInt } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { postReward4 } from '#items/rewards/postReward';
import type { ReplyTo } from '#net/reply';
import type { route } from '#net/route';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import type { ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { change, tap, tapAloud } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { PanelRouletteMall } from './mall/panelRouletteMall.ts';
import {
  ROULETTE_COIN,
  ROULETTE_FREE_ITEM,
  ROULETTE_MALL,
  ROULETTE_SCORE,
  ROULETTE_TYPE,
  type RouletteCell,
} from './records.ts';
import type { RouletteManage } from './rouletteManage.ts';
import { wayTo } from './way.ts';
import { WidgetRouletteItem } from './widgetRouletteItem.ts';

const SKIP = 'PanelRouletteSkip';
const DOUBLE = 'luckyDouble';
const STATES = { [ROULETTE_TYPE.NORMAL]: 'normal', [ROULETTE_TYPE.SENIOR]: 'senior' };

/** From cell to cell; right, down, left and up, a quarter of them each. */
const APART = 112;
/**
 * Each pair is a step in x and y, and y grows downwards.
 */
const SIDES = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
] as const;

/** How long the light runs before it begins to look for its place. */
const RUNS = 1300;
const SLOWER = 150;
const LEAST = 3;
const POP_UP = 90;
/** They show where they are kept, and not among what was won. */
const COUNTED: readonly number[] = [ROULETTE_SCORE, ROULETTE_COIN];

/**
 * A tap on the button locks the drum and asks the server. The reply names the cell, and then the
 * light runs freely, slows down towards that cell and gives the buttons back before the prize pops
 * up. Whoever skips gets cell and prize at once. The kind of beat chosen by the tabs decides cost,
 * countdown and cells.
 */
export class PanelRoulette extends panel('PanelRoulette', { tapOutsideClose: true }) {
  rouletteType = ROULETTE_TYPE.NORMAL;
  readonly minAniDura = 80;
  /** the cell that the light has passed last */
  blingIndex = 0;
  rewardList: RouletteCell[] = [];
  offeredAward: WidgetRouletteItem[] = [];
  isDouble = false;
  private readonly doubleActivity?: Activity = kuser.activityMan.getActivityByClientType(DOUBLE);
  /** the light runs on until then */
  private waiting?: number;
  private running?: number;
  /** the server has been asked for a free beat that is due */
  private isAsked = false;

  constructor(private readonly manager: RouletteManage) {
    super();
  }

  override onCreate(): void {
    const { manager, cbSkip, doubleActivity } = this;
    tap(this.btnHelp, () => director.scene.push(new PanelRule('rouletteRule')));
    tapAloud(this.tab0, () => this.setViewState(ROULETTE_TYPE.NORMAL));
    tapAloud(this.tab1, () => this.setViewState(ROULETTE_TYPE.SENIOR));
    tap(this.bnMall, () => director.scene.push(new PanelRouletteMall(ROULETTE_MALL.SCORE, manager)));
    tap(this.bnLucky, this.doLucky, this);
    cbSkip.selected = !!kuser.localData.get(SKIP, '');
    // Kept as '1' or an empty string, so that `!!` above reads it back as a yes or no.
    change(cbSkip, () => kuser.localData.set(SKIP, cbSkip.selected ? '1' : ''));
    this.imCostIcon.source = getIcon(table.get('item', ROULETTE_COIN).mIcon);
    this.gpDesc.visible = false;

    const held = (item: number) => kuser.inventory.getItemClass(item).cntSrc;
    const dot = new Redot(-7, -3);
    dot.install(this.bnMall);
    // The dot depends on the points held and on the roulette's data, so it is bound to both.
    const showDot = () => {
      dot.show = manager.checkScoreExchangeAble();
    };
    this.bind(held(ROULETTE_COIN), this.lbMine, 'text', (count) => num2str(count));
    this.bind(held(ROULETTE_SCORE), this.lbScore, 'text', (count) => num2str(count));
    this.bindWithFunc(held(ROULETTE_SCORE), showDot);
    this.bindWithFunc(manager.dataSource, showDot);
    for (const item of Object.values(ROULETTE_FREE_ITEM)) this.bindWithFunc(held(item), () => this.updateUI(), false);
    if (doubleActivity) {
      this.bindWithFunc(doubleActivity.open, () => {
        this.isDouble = doubleActivity.state === StateEnum.ACTIVE;
        this.updateUI();
      });
    }
    this.setInterval(this.timerFunc, this, OneSecond);
    // Comes last: it fills cost, countdown and cells for the first time and needs everything set
    // above.
    this.setViewState(ROULETTE_TYPE.NORMAL);
  }

  setViewState(type: ROULETTE_TYPE): void {
    this.rouletteType = type;
    this.currentState = STATES[type];
    this.updateUI();
    this.timerFunc();
    this.refreshRewardList();
  }

  // What a beat takes

  updateUI(): void {
    const { manager, rouletteType: type, isDouble } = this;
    const [, score] = manager.getScoreEach(type);
    // A kind without a cost counts as costing 0 instead of failing.
    const [[, price] = [0, 0]] = manager.getRouletteCost(type);
    this.lbCost.text = manager.getFreeCount(type) > 0 ? getCStr('lbRouletteFree', '') : itoa(price);
    this.gpDoubleDesc.visible = this.imDouble.visible = isDouble;
    this.lbDesc.visible = !isDouble;
    this.lbDesc.text = str('lbScoreGet', score);
    this.lbOldNum.text = `${score}`;
    // With 10 points for a beat the doubled line shows 10 and 20.
    this.lbNewNum.text = `${2 * score}`;
  }

  /**
   * Runs each second and on each change of tab. While a free beat is in hand no countdown shows,
   * whatever the time says.
   */
  timerFunc(): void {
    const { manager, rouletteType: type } = this;
    const rest = manager.getFreeCount(type) > 0 ? 0 : manager.getFreeTime(type) - getServerTime();
    if (rest > 0) {
      const key = type === ROULETTE_TYPE.NORMAL ? 'rouletteFreeTime' : 'lbScoreFreeTime';
      this.lbFreeTime.text = str(key, duration2dhms(rest));
      // A countdown that runs again means the last request is settled, so the next end may ask
      // once more.
      this.isAsked = false;
      return;
    }
    // the server brings what is due when it hears of the player
    if (this.lbFreeTime.text && !this.isAsked) {
      // Text in the label means that a countdown showed until now. The flag is set before asking,
      // so the ticks that follow do not ask again.
      this.isAsked = true;
      kuser.syncServer();
    }
    this.lbFreeTime.text = '';
    this.updateUI();
  }

  refreshRewardList(): void {
    const { gpReward, manager } = this;
    emptyBox(gpReward);
    this.rewardList = manager.getList(this.rouletteType) ?? [];
    // Rounded up, so that the side never goes past the fourth: 22 cells give 6 a side, and the
    // last, 21, falls on side 3. Rounded down to 5 it would fall on side 4, which does not exist.
    const quarter = Math.ceil(this.rewardList.length / SIDES.length);
    let [x, y] = [0, 0];
    this.offeredAward = this.rewardList.map(({ reward }, i) => {
      const [right, down] = SIDES[Math.floor(i / quarter)];
      // The step comes before the placing, so with 24 cells the first stands at 112, 0 and the
      // last comes back to 0, 0.
      x += right * APART;
      y += down * APART;
      return gpReward.addChild(Object.assign(new WidgetRouletteItem(reward), { x, y }));
    });
  }

  // The beat

  private set isBeating(beats: boolean) {
    // The tabs are locked too, since a change of tab would replace the cells while the light runs
    // over them.
    for (const button of [this.bnMall, this.bnLucky, this.tab0, this.tab1]) button.enabled = !beats;
  }

  doLucky(): void {
    const { manager, rouletteType: type } = this;
    if (!manager.checkVipOpen(type)) {
      showMessage(code.VIP_NOET_ENOUGH_ROULETTE);
      return;
    }
    this.isBeating = true;
    this.stopTimers();
    for (const cell of this.offeredAward) cell.bling();
    // If no request was made, no reply will come, so the buttons must be given back here.
    if (!manager.doRoulette(type, (reply) => this.onReply(reply))) this.endBeat();
  }

  /** Who has closed the drum finds everything in his bag. */
  private onReply(reply: ReplyTo<typeof route.claimActivity>): void {
    // Has to come before the next line, which takes the reward out of a successful reply; whoever
    // reads that reply later finds none to show.
    const won = (reply.reward ?? []).filter(([id]) => !COUNTED.includes(id));
    if (!reply.code) delete reply.reward;
    if (this.destroyed) return;
    // A missing index becomes NaN and finds no cell. The prize is then shown without a run, so the
    // player is not left waiting.
    const target = Number(reply.index);
    if (reply.code) this.endBeat();
    else if (this.cbSkip.selected || !this.offeredAward[target]) {
      this.offeredAward[target]?.lightUp();
      this.endBeat();
      this.showWon(won);
    } else this.run(target, won);
  }

  private endBeat(): void {
    this.stopTimers();
    this.isBeating = false;
  }

  private stopTimers(): void {
    this.clearTimeout(this.waiting);
    this.clearInterval(this.running);
    // Only timers kept in the two fields are stopped; the one for the pop-up is not among them.
    this.running = undefined;
  }

  private showWon(won: readonly ItemCount[]): void {
    postReward4(won);
    this.updateUI();
  }

  /** To its place, as the server has said. */
  run(target: number, won: readonly ItemCount[]): void {
    const cells = this.offeredAward.length;
    let next = randomInt(0, cells);
    // The next cell wraps round: after 23 of 24 comes 0. `blingIndex` keeps the cell just lit,
    // from which `land` goes on.
    const pass = () => {
      this.offeredAward[next].bling();
      this.blingIndex = next;
      next = (next + 1) % cells;
    };
    pass();
    // At 80 ms a cell the light passes about 17 cells, the first one included, before it begins to
    // land.
    this.running = this.setInterval(pass, null, this.minAniDura);
    this.waiting = this.setTimeout(() => this.land(target, won), null, RUNS);
  }

  private land(target: number, won: readonly ItemCount[]): void {
    // The free run must end first, or two lights would go round at once.
    this.stopTimers();
    // The way starts at the cell lit last, so the light does not jump. The random part varies how
    // far it still goes, but not where it stops.
    runLight(this, {
      path: wayTo(target, this.blingIndex, this.offeredAward.length, LEAST + randomInt(0, 3)),
      pace: slowing(this.minAniDura, SLOWER),
      light: (place, isLast) => {
        this.blingIndex = place;
        if (isLast) this.offeredAward[place].lightUp();
        else this.offeredAward[place].bling();
      },
      done: () => {
        // The buttons are free 90 ms before the pop-up. Its timer is not kept in a field, so a
        // beat begun meanwhile does not cancel it, and `won` belongs to this beat alone.
        this.endBeat();
        // the next beat may begin meanwhile: each pop-up shows what it was made for
        this.setTimeout(() => this.showWon(won), null, POP_UP);
      },
    });
  }
}
