/** The chest that the heroes fill while they skirmish, and while nobody looks. */
import { ActionFunc } from '#framework/actions/actionFunc';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str_t } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneMinute, OneSecond } from '#framework/time/serverTime';
import { postReward } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getCurrPrivilege } from '#player/privilege';
import { ADPRIORITY, addAnimation } from '#ui/addAnimation';
import { Armature } from '#ui/animation/armature';
import { playOnce } from '#ui/animation/playOnce';
import { toast } from '#ui/messages/toast';
import type { ItemCount } from '#ui/rows/items';
import { holdPopUps } from '../../levelUp/holdPopUps.ts';
import type { SceneAdventure } from '../sceneAdventure.ts';
import { PanelAdvEvent } from './panelAdvEvent.ts';
import { PanelAdvReward } from './panelAdvReward.ts';

const FULLEST = 3;

export class IdleChest {
  private readonly arm = new Armature('GJ-BaoX');
  /** last shown */
  private minus?: number;
  private timer?: number;
  /**
   * True from the request until its reply, and again from the opening of the lid until the reward
   * panel is destroyed; open does nothing meanwhile.
   */
  private isOpening = false;
  private hasLeft = false;
  /** what the player is still owed when he leaves while the lid is opening */
  private owed?: () => unknown;

  constructor(private readonly scene: SceneAdventure) {
    scene.gpSumAni.addChild(this.arm);
    scene.byDestroy(() => this.leave());
    this.run();
  }

  private run(): void {
    this.timer = this.scene.setInterval(this.updateSumAni, this, OneSecond);
    this.updateSumAni();
  }

  /**
   * Runs when the scene is destroyed. If the lid is just opening, the reward is paid out through
   * owed; otherwise there is nothing to settle.
   */
  private leave(): void {
    this.hasLeft = true;
    this.owed?.();
    this.owed = undefined;
  }

  private get step(): number {
    const marks = getConst('ADV_TIMERANGE', [2, 4, 6, 8]);
    // Takes the first mark above the minutes passed. With the fallback marks, 5 minutes give index
    // 2 because 6 is the first mark above 5. From 8 minutes on no mark is left and FULLEST
    // applies.
    const step = marks.findIndex((mark) => mark > (this.minus ?? 0));
    return step < 0 ? FULLEST : step;
  }

  updateSumAni(): void {
    const now = getServerTime();
    // Without an earlier claim the time passed is 0, not the whole time since the epoch.
    const passed = now - (kuser.remote.fetch('claimLootTs', 0) || now);
    const minutes = Math.floor(passed / OneMinute);
    // The timer ticks each second, but the animation is started anew only when the minute changes,
    // or it would jump back to its beginning at each tick.
    if (minutes !== this.minus) {
      this.minus = minutes;
      this.arm.play(`BaoX-0${this.step}-DJ`, 0);
    }
    const pairs = getCurrPrivilege().get<readonly [number, number][]>('offlineReward') ?? [];
    // Each pair is multiplied and gives seconds: [3600, 8] allows 28800 seconds, or 8 hours. Pairs
    // with a zero or negative part are left out, and with no pairs the chest reads as full at
    // once.
    const cap = pairs.reduce((sum, [a, b]) => (a > 0 && b > 0 ? sum + a * b : sum), 0);
    const rest = cap * OneSecond - passed;
    if (rest > 0) str_t(this.scene.lbSumTimes, 'lbAdvSumTimes', duration2hhmmss(rest));
    else str_t(this.scene.lbSumTimes, 'lbAdvSumFull');
  }

  open(): void {
    const { scene } = this;
    if (this.isOpening) return;
    // Within a battle that has no reward flagged, the server is not even asked.
    if (scene.battle && !scene.battle.flagReward) {
      toast('toastAdvEmptyReward');
      return;
    }
    // Kept from before the request, so that the panel can let the level bar grow from the old
    // state.
    const { level, xp } = kuser.remote.data;
    this.isOpening = requestOnce(route.claimFarmReward, { type: scene.sttype, boss: false }, (reply) => {
      this.isOpening = false;
      const { code, reward, farmTime } = reply;
      if (code || this.hasLeft) return; // whoever has left hears of it as of any other reward
      if (!reward?.length) {
        toast('toastAdvEmptyReward');
        return;
      }
      delete reply.reward;
      // A missing or zero farmTime counts as one second. The function from holdPopUps goes to the
      // panel, which calls it once the bar has filled or the panel is destroyed.
      const panel = new PanelAdvReward((farmTime || 1) * OneSecond, reward, level, xp, holdPopUps());
      this.lift(panel, reward, () => this.tell(reply));
    });
  }

  /** The lid opens, then the player sees what was below it. */
  private lift(panel: PanelAdvReward, reward: readonly ItemCount[], then: () => unknown): void {
    const { scene } = this;
    this.isOpening = true;
    if (scene.battle) scene.battle.flagReward = false;
    // The timer must rest here, or a change of the minute would replace the opening animation. It
    // starts again when the panel is gone.
    scene.clearInterval(this.timer);
    // Until the lid is open the panel is not on the screen and its onDestroy cannot be counted on,
    // so finish has to be called by hand to release the pop-ups.
    this.owed = () => {
      panel.finish();
      showLater(reward);
    };
    sound.play(sounds.open);
    playOnce(scene, this.arm, `BaoX-0${this.step}-open`, () => {
      // From here on the panel settles everything itself, so leaving the scene must not pay the
      // reward out a second time.
      this.owed = undefined;
      director.scene.push(panel);
      panel.byDestroy(() => {
        this.isOpening = false;
        // Forgetting the minute makes run play the idle animation again, even if the number is the
        // same as before the opening.
        this.minus = undefined;
        if (this.hasLeft) return;
        this.run();
        then();
      });
    });
  }

  /** Whom the heroes have caught, and what has turned up. */
  private tell({ capture = [], mysterious }: { capture?: number[]; mysterious?: number[] }): void {
    // An offer list opens the panel even without a captive, and a captive without an offer.
    const caught = [...capture, ...shownByTutorial()];
    if (caught.length || mysterious) director.scene.push(new PanelAdvEvent(mysterious, caught));
  }
}

/** The tutorial's script may let the player meet a captive. */
function shownByTutorial(): number[] {
  // Only the first id of the script's list is used, and anything that is not a number is ignored.
  const held = kuser.guide?.getTempData('capture');
  return Array.isArray(held) && typeof held[0] === 'number' ? [held[0]] : [];
}

/** In the next scene, when no other pop-up is on the screen. */
function showLater(reward: readonly ItemCount[]): void {
  const show = new ActionFunc((done) => {
    const panel = postReward(reward);
    // done has to be called on both paths: if no panel comes back and it were left out, the queued
    // action would never end.
    if (panel) panel.byDestroy(() => done());
    else done();
  });
  addAnimation(show, ADPRIORITY.FIVE, true);
}
