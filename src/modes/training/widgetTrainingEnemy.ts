/** @namespace ktrain */
import { BattleResultState, PanelBattleResult } from '#battle/results/panelBattleResult';
import { ScenePVPBattle } from '#battle/scenes/scenePVPBattle';
import { fetchScenery } from '#battle/view/tileWorld2';
import { toCity } from '#battle/view/toCity';
import type { Box } from '#engine/display/box';
import { createByName } from '#engine/registry';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { createUIDisplay } from '#hero/figures/figures';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import { dbUserBasic } from '#player/records/playerRecords';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { emptyBox } from '#ui/emptyBox';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { getHeroQuality, type ItemCount } from '#ui/rows/items';
import { getPower } from '#ui/rows/players';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { type LadderKind, rowOf } from './ladders.ts';
import { tableOf } from './panelRunicRobSuccess.ts';
import { attack, type Opponent } from './raid.ts';
import { rivalOf } from './records.ts';

/** seconds */
const FRESH = 600;
const FIGURE = 0.58;
/** How long a beaten rival's tent still stands, how long it falls, and from where. */
const [STANDS, FALLS, HEIGHT] = [600, 160, 40];
/** on which the cards will lie */
const TABLE = 'ladder-inside_jpg';

/** A rival before his tent, which is shut once he is beaten. */
export class WidgetTrainingEnemy extends widget('WidgetTrainingEnemy') {
  private item?: Opponent;
  /** the hero who stands there */
  private shown = '';

  constructor() {
    super();
    tap(this.gpClick, this.onTapAvatar, this);
    tap(this.btnFight, this.onFight, this);
  }

  setData(item: Opponent): void {
    const { uid } = item;
    const { score, dead } = rivalOf(item.type, uid);
    // Has to be set before `updateUser`, which reads the rival from here.
    this.item = item;
    this.lbScore.text = str('lbNumOneScore', score);
    this.imgFought.visible = !!dead;
    this.btnFight.visible = this.gpAvatar.visible = !dead;
    // Drawn at once with what is known of the player, and again when the request below is
    // answered.
    this.updateUser();
    // The answer may come late. It is dropped if the widget is destroyed or has been given another
    // rival meanwhile; the chain of `||` reaches `updateUser` only when neither holds.
    dbUserBasic.request([uid], FRESH, () => this.destroyed || this.item?.uid !== uid || this.updateUser());
  }

  updateUser(): void {
    const user = dbUserBasic.get(this.item?.uid ?? '');
    const { cid, star } = user.displayHero ?? {};
    this.lbName.text = user.nickName ?? '';
    this.lbPower.text = str('lbPower', num2str(getPower(user)));
    const shown = `${cid} ${star}`;
    // Name and power are written each time, but the figure is rebuilt only for another hero or
    // another number of stars. A player without a hero gives `undefined undefined`, which differs
    // from the empty start and so clears the box once.
    if (shown === this.shown) return;
    this.shown = shown;
    emptyBox(this.gpAvatar);
    if (cid) this.gpAvatar.addChild(createUIDisplay(cid, getHeroQuality(cid) ?? 0, FIGURE, star));
  }

  /** The player sees the tent of whom he has just beaten fall shut. */
  fall(): void {
    const { imgFought, gpAvatar } = this;
    gpAvatar.visible = true;
    // The tent starts unseen and 40 higher; it waits 600, drops in 160, and the hero vanishes at
    // 760, when it has landed.
    Object.assign(imgFought, { alpha: 0, y: -HEIGHT });
    tween<Box>(imgFought)
      .wait(STANDS)
      .to({ alpha: 1, y: 0 }, FALLS, 'quadIn')
      .call(() => {
        gpAvatar.visible = false;
      });
    // The tween must not go on working at a tent that has left the stage.
    this.once('leaveStage', () => removeTweens(imgFought));
  }

  onTapAvatar(): void {
    const { uid = '' } = this.item ?? {};
    // The player's own figure does not answer to a tap.
    if (uid !== kuser.remote.data.userId) showOthersEmbattle(uid);
  }

  onFight(): void {
    const { item } = this;
    if (!item) return;
    const { uid, season, type } = item;
    const { robBattleMapId = 1 } = rowOf(season, type);
    // The scenery and the table for the cards are asked for before the attack, so they can load
    // while the answer is on its way.
    fetchScenery(robBattleMapId);
    fetchAhead([TABLE]);
    const user = dbUserBasic.get(uid);
    const enemy = { name: user.nickName, icon: getAvatarSource(user), hid: user.displayHero?.cid };
    // The fight needs three steps made from its answer: the scene that plays it, the panel that
    // shows its result, and the way back. They use `item` and `uid` as they were at the tap, so
    // they hold even if this widget has changed or gone.
    attack(item, { userId: uid, ...enemy }, (record, reward, reply) => ({
      scene: (end) => new ScenePVPBattle(robBattleMapId, record, uid, end),
      // A victory leads to the table with the cards, a defeat to the plain result with whatever
      // reward came.
      result: () => (record.win ? tableOf(item, reward, reply) : lost(reward)),
      // The rival's id goes along only after a victory, so that the panel knows whose tent has to
      // fall.
      back: () => changeScene(season, type, record.win ? uid : undefined),
    }));
  }
}

const lost = (reward: readonly ItemCount[]) => new PanelBattleResult(BattleResultState.FailChallenge, reward);

/**
 * Goes back to the city and opens the ladder there. The panel is made by its registered name,
 * which spares this module an import of its class.
 */
function changeScene(season: number, type: LadderKind, beaten?: string): void {
  toCity(() => director.scene.push(createByName<View>('ktrain.PanelTraining', rowOf(season, type), beaten)));
}
