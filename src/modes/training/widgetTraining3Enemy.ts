/** @namespace global */
import { fetchScenery } from '#battle/view/tileWorld2';
import type { Box } from '#engine/display/box';
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { dbUserBasic } from '#player/records/playerRecords';
import '#ui/heads/widgetUserHead';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { tap } from '#ui/tap';
import { showRival, showTeamOf } from '../rivals.ts';
import { rowOf } from './ladders.ts';
import { treasureResult } from './panelTraining3Win.ts';
import { attack, type Opponent } from './raid.ts';
import { rivalOf } from './records.ts';
import { SceneWintreature } from './sceneWintreature.ts';

/** How long the lamps of a taken boat still burn, and how long they take to go out. */
const [BURN, DIM] = [600, 500];

/** A boat with its treasure; a taken one has lost its light. */
export class WidgetTraining3Enemy extends row<Opponent>()('WidgetTraining3Enemy') {
  constructor() {
    super();
    // The rival is looked up at the tap, not here, so a row that has been given another one shows
    // the right team.
    tap(this.widgetAvatar, () => showTeamOf(this.data.uid));
    tap(this.btnAttack, this.onAttack, this);
  }

  override dataChanged(): void {
    const { uid, type, isNews } = this.data;
    const { score, dead } = rivalOf(type, uid);
    // A row may be given another rival while it is still going dark, so the old tween is ended and
    // the full alpha restored before anything else.
    removeTweens(this.imYijibai);
    this.imYijibai.alpha = 1;
    this.imYijibai.visible = !!dead;
    this.btnAttack.visible = !dead;
    // Only a fresh victory is played out; a boat that was taken earlier is dark at once.
    if (dead && isNews) this.goDark();
    this.lbScore.text = str('lbNumOneScore', score);
    this.updateUser();
  }

  updateUser(): void {
    showRival(this);
  }

  /** Once: the row may come into view again. */
  private goDark(): void {
    const { imYijibai, data } = this;
    // The mark is cleared on the data itself, which outlives this view of it, so the next
    // `dataChanged` does not start the dimming again.
    data.isNews = false;
    // The dark picture starts unseen, waits 600 and then comes up over 500, so the boat is fully
    // dark after 1100.
    imYijibai.alpha = 0;
    tween<Box>(imYijibai).wait(BURN).to({ alpha: 1 }, DIM);
    // If the row leaves the stage halfway, the end state is set at once, so the boat does not come
    // back half lit.
    this.once('leaveStage', () => {
      removeTweens(imYijibai);
      imYijibai.alpha = 1;
    });
  }

  private onAttack(): void {
    // The values are taken out now, because the row may hold another rival by the time the fight
    // is over.
    const { uid, season, type } = this.data;
    const user = dbUserBasic.get(uid);
    const { winScore } = rowOf(season, type);
    const field = getConst('WINTREASURE_BATTLE_MAP', 1);
    // Asked for before the attack, so the scenery can load while the answer is on its way.
    fetchScenery(field);
    const enemy = { userId: uid, icon: getAvatarSource(user), name: user.nickName, lv: user.level };
    attack(this.data, enemy, (record, reward) => ({
      // it leads back by itself
      scene: () => new SceneWintreature(field, user, reward, record, winScore),
      result: () => treasureResult(record, reward, winScore),
      // After a victory the light goes out only if the row still shows the rival who was fought.
      back: () => record.win && this.data?.uid === uid && this.goDark(),
    }));
  }
}
