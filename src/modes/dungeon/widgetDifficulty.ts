/** @namespace dungeon */
import { decode } from '#battle/record/decode';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { postReward2 } from '#items/rewards/postReward';
import { showRewards } from '#ui/common/showRewards';
import { showMessage } from '#ui/messages/prompts';
import { tap, tapAloud } from '#ui/tap';
import type { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { battlefieldOf } from './grades.ts';
import { newMergeReward } from './loot.ts';
import type { GradeRow } from './panelDifficulty.ts';
import { PanelDungeonBox } from './panelDungeonBox.ts';
import { PanelSweep } from './panelSweep.ts';
import type { GradeRecord } from './rows.ts';
import { SceneDungeon } from './sceneDungeon.ts';

/** One picture of a chest is in the list, another one beside it. */
const CHEST = 12;

/** A grade: to fight, to sweep, and the chest of its first victory. */
export class WidgetDifficulty extends row<GradeRow>()('WidgetDifficulty') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tap(this.bnFight, this.fight, this);
    tap(this.bnSweep, this.sweep, this);
    tapAloud(this.gpChest, this.openChest, this);
  }

  /** As it is now; nothing for who has never fought there. */
  private get record(): GradeRecord | undefined {
    // Read afresh at each call, so a refresh after a reply sees what the server has changed. A
    // missing dungeon and a missing grade both give undefined.
    const { id, degree } = this.data;
    return kuser.dailyDungeon.dungeonRecord.value[id]?.recordData?.[degree];
  }

  override dataChanged(): void {
    const { record } = this;
    const { id, degree } = this.data;
    const { gradeIcon, showReward, gradeLevel, chestIcon } = table.getFromGroup('dailyDungeon', id, degree);
    // The level of the grade itself is enough: 30 enters a grade of level 30, 29 does not.
    const mayEnter = kuser.remote.fetch('level', 1) >= gradeLevel;
    // Both flags also need the level, so a grade out of reach shows neither sweep nor a waiting
    // chest, whatever its record says.
    const isWon = mayEnter && record?.progress === 1;
    const isTaken = mayEnter && !!record?.isFirstClaim;
    this.imLevel.source = gradeIcon;
    // The first 12 characters stay and the rest gives way to the other picture's ending:
    // 'abcdefghijkl1_png' becomes 'abcdefghijkl2_png'.
    this.imChest.source = `${chestIcon.slice(0, CHEST)}2_png`;
    showRewards(this.lsReward, showReward);
    this.blOpen.visible = !mayEnter;
    this.blOpen.text = str('dungeonLevel', gradeLevel);
    // Fight and sweep exclude each other. Below the level both are hidden and the text with the
    // needed level stands instead.
    this.bnFight.visible = mayEnter && !isWon;
    this.bnSweep.visible = this.imProgress.visible = isWon;
    this.imDone.visible = isTaken;
    this.shake(isWon && !isTaken);
  }

  /** A chest that waits. Rows are filled before they are seen. */
  private shake(isWaiting: boolean): void {
    // The dot can be set at once, but the tween has to wait until the row is present.
    this.dot.visible = isWaiting;
    this.agent.present(() => {
      const shaking = this.agent.getTweenGroupControl(this.tween1);
      if (isWaiting) {
        shaking.loop();
        return;
      }
      shaking.stop();
      // The swing may be broken off at any angle, so the chest is set upright again.
      this.gpShake.angle = 0;
    });
  }

  private fight(): void {
    const { id, degree } = this.data;
    const { dailyDungeon } = kuser;
    // Closed before the attempts are counted, so the panel goes away even when the player is only
    // offered more attempts.
    (director.scene.findLastViewByName('dungeon.PanelDifficulty') as View | undefined)?.closeAll();
    if (dailyDungeon.leftOf(id) <= 0) {
      dailyDungeon.onDungeonBuyCount(id);
      return;
    }
    dailyDungeon.onDungeonBattle(id, degree, false, ({ code, battleReport }) => {
      if (code) return;
      const loot = newMergeReward(kuser.remote.fetch('dailyDungeon.recordData.reward', {}));
      // New arrays, so that taking from a pile leaves the lists in loot whole. A kind without loot
      // gives an empty pile.
      const piles = { bossReward: [...(loot.boss ?? [])], soldierReward: [...(loot.soldier ?? [])] };
      const record = decode(battleReport?.reps[0]);
      director.changeScene(new SceneDungeon(battlefieldOf(id), record, { rewardDict: loot, ...piles }, id, degree));
    });
  }

  private sweep(): void {
    const { id, degree } = this.data;
    const { dailyDungeon } = kuser;
    // The order matters: without a record the hint comes first, even if no attempts are left. With
    // a record but no attempts, the sweep panel opens with an empty reward.
    if (!this.record) showMessage(code.DUNGEON_SWEEP_TIPS);
    else if (dailyDungeon.leftOf(id) <= 0) director.scene.push(new PanelSweep(id, degree, []));
    else {
      dailyDungeon.onDungeonBattle(id, degree, true, (reply) => {
        const { code, reward } = reply;
        if (code || !reward) return;
        // The reward is held in its own constant by now. Taking it off the reply keeps a later
        // reader from finding it a second time.
        delete reply.reward;
        postReward2(reward);
        director.scene.push(new PanelSweep(id, degree, reward));
        // The row keeps the same data object, so nothing else here would refill it after the
        // sweep.
        this.dataChanged();
      });
    }
  }

  private openChest(): void {
    const { record } = this;
    const { id, degree } = this.data;
    // A claim is sent just for a chest that is won and not yet taken. In the other cases, no
    // record among them, the tap shows the box.
    if (record?.progress !== 1 || record.isFirstClaim) {
      director.scene.push(new PanelDungeonBox(id, degree));
      return;
    }
    kuser.dailyDungeon.doDungeonFirstReward(id, degree, (reply) => {
      if (reply.code) return;
      postReward2(reply.reward);
      delete reply.reward;
      // Reads the record again, which stops the shaking once the claim is noted there.
      this.dataChanged();
    });
  }
}
