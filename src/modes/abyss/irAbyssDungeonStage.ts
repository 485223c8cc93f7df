/** @namespace global */
import { PanelEmbattleStage } from '#battle/prelude/panelEmbattleStage';
import { decode } from '#battle/record/decode';
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { getArmyPower } from '#hero/properties/power';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import { getArmyBossArmy } from '#ui/rows/armies';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { type AbyssStageRow, clearedIn, dailyFights, NO_FIGHT_LEFT } from './records.ts';
import { SceneAbyssDungeonBattle } from './sceneAbyssDungeonBattle.ts';

/** Where words are long. */
const SMALL = { words: 18, number: 19 };

/** A ledge on the way down, and who guards it. */
export class IrAbyssDungeonStage extends row<AbyssStageRow>()('IrAbyssDungeonStage') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsReward);
    tap(this.bnFight, this.prepareFight, this);
    // Everything below concerns long languages only; steps meant for every language belong above
    // this line.
    if (!pub.isLongLauage) return;
    this.lbRecommend.size = SMALL.words;
    this.lbPower.size = SMALL.number;
  }

  override dataChanged(): void {
    const { type, stage, army, stageReward } = this.data;
    const cleared = clearedIn(type);
    this.imType.source = `SYDL-GKBQ0${type}_png`;
    this.lbStage.text = str('lbStage1', stage);
    this.lbPower.text = num2str(getArmyPower(army));
    this.lsReward.data = stageReward;
    // With 7 stages cleared only stage 8 gets the button; 1 to 7 read as passed, and from 9 on the
    // row asks for the previous one.
    this.bnFight.visible = stage === cleared + 1;
    this.lbLock.visible = !this.bnFight.visible;
    this.lbLock.text = str(cleared >= stage ? 'lbPassed' : 'lbPassPrevious');
    const leader = getArmyBossArmy(army);
    // Cleared first, so that an army without a leader does not keep the face shown before.
    this.hi.reset();
    if (leader) this.hi.hib.setHeroData({ cid: leader.heroId });
  }

  private prepareFight(): void {
    const { stageReward, army } = this.data;
    // The button does not depend on the fights left, so the limit is checked here, at the tap:
    // with 10 allowed, the tap after the tenth fight ends in a message.
    if (kuser.remote.fetch('counter.today.abyssDungeon.challengeTimes', 0) >= dailyFights()) {
      showMessage(NO_FIGHT_LEFT);
      return;
    }
    // The fight is asked for only when the line-up panel calls back.
    const panel = new PanelEmbattleStage(() => this.fight());
    director.scene.push(panel);
    // The label may break over lines; the title of the line-up must not.
    panel.setStageContent(this.lbStage.text.replaceAll('\n', ''), stageReward, army);
  }

  /**
   * Sends only the abyss, not the stage. The reply carries the record of the fight, which is
   * decoded and played in a scene of its own.
   */
  private fight(): void {
    const { type, army } = this.data;
    requestOnce(route.abyssDungeonChallenge, { type }, (reply) => {
      const { data, reward } = reply;
      if (reply.code) return;
      // The reward has been read out above, so the scene still gets it after it is gone from the
      // reply.
      delete reply.reward; // the result shows it
      director.changeScene(new SceneAbyssDungeonBattle(decode(data), reward, type, army));
    });
  }
}
