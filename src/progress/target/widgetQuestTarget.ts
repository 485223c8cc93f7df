/**
 * The quest at hand, on a slip of paper at the edge of the screen.
 *
 * @namespace quest
 */

import { widget } from '#engine/skins/skinned';
import { TOUCH } from '#engine/touch';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { postReward } from '#items/rewards/postReward';
import { network } from '#net/network';
import { route } from '#net/route';
import { getQuestState, QuestState } from '#player/quests/questState';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { showArmature } from '#ui/widgets/showArmature';
import { goToTask } from '../quests.ts';

const NONE = -1;
const SLIDE = 276;
const SLIDE_MS = 200;
const PRESSED = 1.05;
const FONT = 1403;
const [UNDONE, DONE] = [1401, 1402];

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.claimQuestTarget': { ask: { id: number }; reply: { reward?: ItemCount[] } };
  }
}

export class WidgetQuestTarget extends widget('WidgetQuestTarget') {
  private readonly agent = new ViewAgent(this);
  /**
   * The quest whose text is on the slip. It lags behind the manager's `showQuest` until the old
   * slip has slid out.
   */
  wishId = NONE;
  /** it slides, or waits for a reward: taps do nothing */
  playing = false;

  constructor() {
    super();
    tap(this.gp_content, this.onTap, this);
    this.gp_content.on(TOUCH.begin, () => this.press(PRESSED));
    // A touch can end in three ways; the slip has to shrink back after whichever comes.
    for (const end of [TOUCH.end, TOUCH.outside, TOUCH.cancel]) this.gp_content.on(end, () => this.press(1));
  }

  onCreate(): void {
    const { questTarget } = kuser;
    showArmature(this.gp_ani, 'GQ-XSZY-GXiao');
    this.wishId = NONE;
    this.playing = true;
    this.playAni(questTarget.showQuest.value);
    // what slides out stays as it was: the progress is that of the next one by then
    this.agent.bindWithFunc(questTarget.showQuestProgress, () => this.playing || this.refresh());
  }

  onDestroy(): void {
    removeTweens(this.gp_content);
  }

  private press(scale: number): void {
    Object.assign(this.gp_big, { scaleX: scale, scaleY: scale });
  }

  private onTap(): void {
    if (this.playing) return;
    sound.play(sounds.tap);
    const id = kuser.questTarget.showQuest.value;
    const state = getQuestState(id, 'questTarget');
    if (state === QuestState.ACHIEVED) this.claim(id);
    else if (state === QuestState.NOACHIEVE) goToTask(table.get('questTarget', id));
  }

  /**
   * `playing` is set before the request, so a second tap can't claim twice. It stays set through
   * the slide that follows the reply.
   */
  private claim(id: number): void {
    this.playing = true;
    dispatchEvent(def.GUIDE_SETLOCK);
    network.request(route.claimQuestTarget, { id }, (reply) => {
      // Unlocks before the code is looked at, so a refused claim doesn't leave the guide locked.
      dispatchEvent(def.GUIDE_UNLOCK);
      if (!reply.code) {
        postReward(reply.reward);
        reply.reward = undefined;
      }
      // The reply may come when the slip has left its parent. Then nothing slides, and `playing`
      // is reset here because no `finish` will do it. After a refusal the same quest slides out
      // and in again.
      if (this.parent) this.playAni(kuser.questTarget.showQuest.value);
      else this.playing = false;
    });
  }

  /** What was shown slides out, and the quest slides in. */
  private playAni(id: number): void {
    const { gp_content: content } = this;
    // Drops a slide still under way, so that its steps don't mix with those of the new one.
    removeTweens(content);
    const slide = tween<{ right?: number }>(content);
    // Progress that changed during the slide was held back by `playing`; this refresh catches up
    // with it.
    const finish = () => {
      this.playing = false;
      this.refresh();
    };
    // With nothing on the slip there is nothing to slide out: the quest is set at once and starts
    // 276 beyond the right edge. Otherwise the text changes between the two slides, while the slip
    // is out.
    if (this.wishId === NONE) {
      this.setQuest(id);
      slide.set({ right: -SLIDE });
    } else {
      slide.to({ right: -SLIDE }, SLIDE_MS, 'quadIn').call(() => this.setQuest(id));
    }
    // Without a quest the slip stays out, but `finish` still runs and frees `playing`.
    if (id !== NONE) slide.to({ right: 0 }, SLIDE_MS, 'quadOut');
    slide.call(finish);
  }

  private setQuest(id: number): void {
    this.wishId = id;
    this.gp_content.visible = id !== NONE;
    this.refresh();
  }

  /**
   * Pairs the row of `wishId` with the progress of the manager's quest, so both must mean the same
   * quest when it runs. Without a quest or progress the old text stays.
   */
  private refresh(): void {
    const progress = kuser.questTarget.showQuestProgress.value;
    if (this.wishId === NONE || progress === undefined) return;
    const { desc, count, showProgress } = table.get('questTarget', this.wishId);
    const isDone = progress >= count;
    const word = isDone ? getCStr('lbFinish', '(已完成)') : getCStr('lbUndone', '(未完成)');
    const rest = showProgress ? `(${progress}/${count})` : word;
    // With progress 3 of 3 and `showProgress` set, "first" gives "first\n{1402|(3/3)}". With 0 of
    // 5 and `showProgress` 0, "second" takes style 1401 and the word for undone.
    str_ts(this.lb_desc, FONT, `${desc}\n{${isDone ? DONE : UNDONE}|${rest}}`);
    this.imDot.visible = this.gp_ani.visible = isDone;
  }
}
