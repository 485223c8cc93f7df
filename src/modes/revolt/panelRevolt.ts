/** @namespace revolt */
import { ActivityState } from '#activity/records';
import { decode } from '#battle/record/decode';
import { endBlows, showBlow } from '#battle/vis/blowWords';
import { showBossLife } from '#battle/vis/bossLife';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { DESIGN_HEIGHT, director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { postReward } from '#items/rewards/postReward';
import { followChannel } from '#net/followChannel';
import { requestPlaces } from '#player/boards/places';
import { MClip } from '#ui/animation/mclip';
import { PanelBuyCount } from '#ui/common/panelBuyCount';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { getArmyBossArmy } from '#ui/rows/armies';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { PanelRevoltBuyCount } from './panelRevoltBuyCount.ts';
import { PanelRevoltReward } from './panelRevoltReward.ts';
import { PanelRevoltRewardKill } from './panelRevoltRewardKill.ts';
import { type Blow, type BossRecord, FREE_COUNT, REVOLT_ACTIVITY_ID, spoilsOf } from './records.ts';
import { SceneRevoltBattle2 } from './sceneRevoltBattle2.ts';
import { WidgetRevoltRank } from './widgetRevoltRank.ts';

/**
 * Shows the world boss and lets the player spend attempts on him. Each new boss record from the
 * manager redraws name, life, figure, ranking and phase; in between, blows heard on the channel
 * lower the life in that same record. The fight buttons lead through the checks of the activity
 * and the attempts to one request, whose answer opens the battle scene. Only one such request runs
 * at a time, and answers that come after closing leave the panel's display alone.
 */
const MUSIC = 100008;
const BACK_BAR = -1;
const CHANNEL = 'revolt';
/** the market knows it by this name */
const SHOP = 'starCoinShop';
/** Below his feet. */
const LIFE_AT = 618;
const SMOKE = ['effect-boss-mh1', 'effect-boss-mh2'];
const SMOKE_SCALE = 2;
/** Attempts that one fight may take. */
const MOST_AT_ONCE = 5;
/**
 * Holds when the table of constants names no other level.
 */
const MANY_FROM_LEVEL = 80;

// messages
const NOT_BEGUN = 4206;
const NO_ATTEMPT = 32062;

/** The boss whom the whole realm fights: his life, who has hurt him most, and the way to the fight. */
export class PanelRevolt extends panel('PanelRevoltNar', {
  scaleMode: ScaleMode.FULL_SCREEN,
  title: 'revolt',
  bottom: BACK_BAR,
  sound: MUSIC,
  excludeKey: 'PanelRevolt',
}) {
  /** false while a fight is asked for */
  isBattle = true;
  private readonly manager = kuser.revoltManger;
  /**
   * Handle of the one running countdown, undefined when none runs; countTo clears it before it
   * starts another.
   */
  private countdown?: number;

  /**
   * Looked up at each use and possibly missing, so its readers either check it or fall back to
   * moment 0, which countTo takes as past.
   */
  private get activity() {
    return kuser.activityMan.getActivity(REVOLT_ACTIVITY_ID);
  }

  override onCreate(): void {
    const { manager, bnBattleCount } = this;
    const { timeCount, dsBoss, dsKillReward } = manager;
    followChannel(this, CHANNEL, { [CHANNEL]: (blow: Blow) => this.onBroadCast(blow) }, () => manager.updateData());
    this.lsData.itemRenderer = WidgetRevoltRank;
    this.bindWithFunc(timeCount.dsCounter, (count) => {
      this.lbBattleCount.text = str('revoltBattleCount', count, getConst(FREE_COUNT, 10));
    });
    this.bindTimerCountDown(timeCount.dsTimer, this.onTimer, this);
    this.bindWithFunc(dsKillReward, () => this.setKillRewardExp(), false);
    this.markNews();
    this.listen();
    // The source may hold no boss yet, and then nothing is drawn.
    this.bindWithFunc(dsBoss, (boss) => boss && this.updateView(boss));
    if (this.activity) this.bindWithFunc(this.activity.dataSource, () => this.showPhase(), false);
    // The full width is noted before the binding below can set it to 0; read later, it might be
    // lost and the button would come back without any width.
    const { width } = bnBattleCount;
    this.bindWithFunc(kuser.remote.source('level', 1), (level) => {
      bnBattleCount.visible = level >= getConst('REVOLE_BATTLES_LEVEL', MANY_FROM_LEVEL);
      // With the fallback of 80, level 79 hides the button and takes its width away, and level 80
      // gives it the noted width again.
      bnBattleCount.width = bnBattleCount.visible ? width : 0;
    });
  }

  /** On a short screen his life covers his feet, so that there is room for the first places. */
  override resize(): void {
    super.resize();
    // With a height 100 short of the design, the scene moves up by 30 and the lower part starts at
    // 618 - 60 = 558. A screen that is tall enough gives 0, and both keep their places.
    const lack = Math.max(0, DESIGN_HEIGHT - this.height);
    this.gpScene.y = -0.3 * lack;
    this.gpBelow.top = LIFE_AT - 0.6 * lack;
  }

  override onDestroy(): void {
    endBlows(this.gpHurt);
  }

  private markNews(): void {
    const [rewards, kills, shop] = [new Redot(), new Redot(), new Redot(10, 10)];
    rewards.install(this.bnReward);
    kills.install(this.bnKillReward);
    shop.install(this.bnShop);
    this.bind(this.manager.upMainReward, rewards, 'show');
    // The source holds a list of kills that wait to be claimed; an empty list shows no dot.
    this.bind(this.manager.upKillRewardArr, kills, 'show', (waiting) => waiting.length > 0);
    // The store may have no source for this shop, and then its dot stays unbound.
    const goods = above.storeManager.shopCanBuy[SHOP];
    if (goods) this.bind(goods, shop, 'show');
  }

  private listen(): void {
    tap(this.bnBattle, () => this.fight(1));
    // This is only an upper bound: fight lowers it to the attempts that are left.
    tap(this.bnBattleCount, () => this.fight(getConst('REVOLE_BATTLES_MAX_COUNT', MOST_AT_ONCE)));
    tap(this.bnAdd, () => this.buyMore());
    tap(this.bnShop, () => dispatchEvent(def.OPEN_STORE, SHOP));
    tap(this.bnHelp, () => director.scene.push(new PanelRule('revoltTitle')));
    tap(this.bnReward, () => director.scene.push(new PanelRevoltReward()));
    tap(this.bnKillReward, () => director.scene.push(new PanelRevoltRewardKill()));
  }

  // What it shows

  /** All that belongs to a boss: the next one has his own name and level. */
  private updateView(boss: BossRecord): void {
    const { cdata, worldLevel } = boss;
    this.lbName.text = cdata.name;
    // The world level goes first, then the level of the army's boss, then 1.
    this.lbLevel.text = str('revoltLevel', worldLevel ?? getArmyBossArmy(cdata.Army)?.level ?? 1);
    showBossLife(this, boss.hp, boss.maxHp);
    this.setHero(boss);
    this.setRank();
    this.setKillRewardExp();
    this.showPhase();
  }

  /**
   * Runs again with every new boss record, so both boxes are emptied first; otherwise figures and
   * smoke would pile up. The hero of the army goes before showHero.
   */
  private setHero({ cdata: { Army, showHero = 0 } }: BossRecord): void {
    emptyBox(this.gpHero);
    emptyBox(this.gpHeroVfx);
    this.gpHero.addChild(getHeroIdle(getArmyBossArmy(Army)?.heroId ?? showHero));
    for (const name of SMOKE) {
      const smoke = this.gpHeroVfx.addChild(new MClip(name));
      smoke.scaleX = smoke.scaleY = SMOKE_SCALE;
    }
  }

  private setRank(): void {
    requestPlaces(this.manager.board, (places, mine) => {
      // The places may arrive after the panel is gone, and its list and labels must not be touched
      // then.
      if (this.destroyed) return;
      this.lsData.data = places;
      // A player without a place sees the text for that, and a power of 0 below.
      this.lbMyRank.text = `${mine?.pos ?? getCStr('revoltRankNot')}`;
      this.lbMyPower.text = str('revoltPower1', num2str(Number(mine?.val ?? 0)));
    });
  }

  private setKillRewardExp(): void {
    this.lbKillExp.text = this.manager.killsText;
  }

  /** He is fought, or rests until the next round. */
  private showPhase(): void {
    const { activity } = this;
    if (!activity) return;
    // Three cases: open with life left shows the fight button, open with no life shows imYijibai,
    // and any other state shows imEnd whatever his life is. A boss record that has not come yet
    // counts as no life.
    const isFought = activity.data.state === ActivityState.OPEN;
    const isAlive = (this.manager.bossData?.hp ?? 0) > 0;
    this.imEnd.visible = !isFought;
    this.bnBattle.visible = isFought && isAlive;
    this.imYijibai.visible = isFought && !isAlive;
    if (isFought) this.setStartTime();
    else this.setEndTime();
  }

  /** Down to the end of the fighting … */
  private setStartTime(): void {
    this.countTo(this.activity?.showTime ?? 0, 'lbRevoltActivityTime', () => this.setEndTime());
  }

  /** … and to the next round. */
  private setEndTime(): void {
    this.countTo(this.activity?.beginTime ?? 0, 'lbRevoltActivityNextTime', () => this.setStartTime());
  }

  /**
   * Shows the time left until the moment, once a second, and then calls next. Any earlier
   * countdown is stopped first, so two never write to the same label.
   */
  private countTo(moment: number, key: string, next: () => unknown): void {
    this.clearInterval(this.countdown);
    this.countdown = undefined;
    const tick = () => {
      const rest = moment - getServerTime();
      if (rest > 0) this.lbTime.text = str(key, duration2hhmmss(rest));
      else next();
    };
    // A moment that has passed starts nothing and does not call next. Without this, setStartTime
    // and setEndTime would call each other without end once both their moments lie behind.
    if (moment <= getServerTime()) return;
    this.countdown = this.setInterval(tick, null, OneSecond);
    // The first tick comes at once, so that the label need not wait a second. It runs after the
    // handle is stored, because next may have to clear this very interval.
    tick();
  }

  private onTimer(seconds: number): void {
    // A negative number means that nothing is counted down, and hides the label.
    this.lbCd.visible = seconds >= 0;
    this.lbCd.text = str('lbRevoltCdTime', duration2hhmmss(seconds * OneSecond));
  }

  /** Somebody else has struck. */
  onBroadCast([userId, nickName, hp]: Blow): void {
    const { manager } = this;
    const { bossData: boss } = manager;
    // The player's own blows are passed over, and so is whatever is heard before a boss is known.
    if (!boss || userId === kuser.remote.data.userId) return;
    // The channel tells the life left, not the damage. From 1000 to 700 is a blow of 300; from 200
    // to 5000 gives -4800, which can't be a blow at the same boss.
    const damage = boss.hp - hp;
    if (damage < 0) {
      // it has hit the next one: his record is on its way, unless nobody has told of the fall
      if (boss.hp > 0) manager.updateData();
      return;
    }
    // Written into the manager's record itself, so that the next blow is measured from here and
    // showPhase sees the same life.
    boss.hp = hp;
    // He has fallen, so the record of the one after him is asked for.
    if (hp <= 0) manager.updateData();
    showBossLife(this, hp, boss.maxHp);
    // A blow that took nothing redraws the life but shows no words.
    if (damage > 0) showBlow(this.gpHurt, nickName, damage);
  }

  // What the player does

  private buyMore(): void {
    if (this.manager.goodsNum.value > 0) director.scene.push(new PanelRevoltBuyCount());
    else toast('revoltBattleCountBuyNot');
  }

  /**
   * The state is checked before the attempts, so nobody is offered more of them while the boss
   * can't be fought. With 3 attempts left and a bound of 5, 3 are used; with none left, the way
   * leads to buying.
   */
  private fight(most: number): void {
    const { activity, isBattle, manager } = this;
    if (!activity || !isBattle) return;
    const { state } = activity.data;
    const attempts = manager.timeCount.dsCounter.value;
    if (state === ActivityState.SHOW) showMessage(code.ACTIVITY_END);
    else if (state !== ActivityState.OPEN) showMessage(NOT_BEGUN);
    else if (attempts > 0) this.doBattleFun(Math.min(attempts, most));
    else this.buyMore();
  }

  doBattleFun(count: number): void {
    const { manager } = this;
    // The boss is held from before the request, so spoils and scene belong to the one who was
    // fought, even if the manager has moved on to the next by the time of the answer.
    const { bossData: boss } = manager;
    if (!boss) return;
    // Set only after the check for a boss, since a return after this point would leave the buttons
    // dead.
    this.isBattle = false;
    manager.battleRevolt(count, ({ code: failure, battle, damage, isTaken }) => {
      // Freed before anything else, so that a failed fight can be tried again.
      this.isBattle = true;
      // somebody else was quicker
      if (failure === code.WORLDBOSS_ISDEAD) manager.updateData();
      if (failure) return;
      // If the panel was closed in the meantime, no scene is forced on the player; the spoils,
      // reckoned from the boss's row, are posted instead.
      if (this.destroyed) postReward(spoilsOf(boss.cdata, count, isTaken));
      else director.changeScene(new SceneRevoltBattle2(boss.cdata.map, decode(battle), damage, isTaken, count, boss));
    });
  }

  /** The player says how many attempts one fight shall take. */
  doBattles(): void {
    const attempts = this.manager.timeCount.dsCounter.value;
    if (attempts <= 0) {
      showMessage(NO_ATTEMPT);
      return;
    }
    // The chosen number goes straight to doBattleFun, without the checks that fight makes.
    director.scene.push(
      new PanelBuyCount({
        title: getCStr('QUICK_BATTLE_NAME', '一键挑战'),
        content: getCStr('QUICK_BATTLE_DESC', '请选择要挑战的次数'),
        okText: str('lbChallengeP1', '挑战'),
        maxCount: Math.min(attempts, MOST_AT_ONCE),
        // The common panel asks for a price; here it is 0 diamonds whatever the number.
        costFn: () => [[def.ITEM_DIAMOND, 0]],
        buyFn: (count) => this.doBattleFun(count),
      }),
    );
  }
}
