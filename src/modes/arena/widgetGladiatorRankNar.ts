/** @namespace gladiator */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import { dbUserBasic } from '#player/records/playerRecords';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { getPower, type PlayerCard, shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import type { Opponent } from './opponents.ts';
import { challenge } from './road.ts';

/** seconds */
const FRESH = 120;
/** The first three have flags of their own. */
const DRAWN = 3;

/** A rung of the ladder: the player's own, or somebody whom he may challenge. */
export class WidgetGladiatorRankNar extends row<Opponent>()('WidgetGladiatorRankNar') {
  /**
   * The taps are set once here and not in dataChanged, which runs again for every new opponent.
   * The handlers look at this.data when tapped, so they act on whoever the row shows by then.
   */
  constructor() {
    super();
    tap(this.btnFight, this.fight, this);
    tap(this.btnEmbattle, this.openHeroes, this);
    tap(this.gpClick, () => this.isOwn || showOthersEmbattle(this.data.uid));
  }

  private get isOwn(): boolean {
    return this.data.uid === kuser.remote.data.userId;
  }

  override dataChanged(): void {
    const { isOwn, data } = this;
    const { uid, rank, isFast } = data;
    // The own row is tested first, so isFast has no say in its state.
    this.currentState = isOwn ? 'own' : isFast ? 'fast' : 'up';
    this.btnFight.visible = !isOwn;
    this.btnEmbattle.visible = isOwn;
    this.btnFight.text = getCStr(isFast ? 'QUICK_BATTLE_NAME' : 'lbChallengeP1', '');
    this.imgFlag.source = isOwn ? 'JJC-PMBiaoQ0_png' : 'JJC-PMBiaoQ4_png';
    // Rank 3 hides this flag and rank 4 shows it; the number itself goes to widgetRank1 in either
    // case.
    this.imgFlag.visible = Number(rank) > DRAWN;
    this.widgetRank1.setRank(Number(rank));
    if (isOwn) {
      // The player's own data is at hand, so nothing is requested for this row.
      this.showPlayer(kuser.remote.data as PlayerCard);
      return;
    }
    // Called at once with what the records hold, and again when the request is answered. By then
    // the row may be destroyed or show another opponent, so it compares the uid it was started for
    // with the present one.
    const show = () => this.destroyed || this.data.uid !== uid || this.showPlayer(dbUserBasic.get(uid));
    show();
    dbUserBasic.request([uid], FRESH, show);
  }

  private showPlayer(user: PlayerCard): void {
    const twoTeams = this.data.type === 2;
    const { dsEmbattlePower, dsEmbattlePower2team } = kuser.embattle;
    // The player's own power is taken from his formation for this kind of arena, with two teams
    // for type 2; others have theirs worked out from their card.
    const own = twoTeams ? dsEmbattlePower2team : dsEmbattlePower;
    this.widgetAvatar1.setUserBasic(user);
    this.lbName.text = shortName(user.nickName);
    this.blPower.text = str('lbPower', itoa(this.isOwn ? own.value : getPower(user, twoTeams)));
  }

  /** He may have changed his formation there. */
  private openHeroes(): void {
    dispatchEvent(def.OPEN_HERO);
    // The view on top after the event is the one to wait for. When it closes the row is drawn
    // again, so that a changed formation shows its new power.
    director.scene.topView?.byClose(() => this.destroyed || this.dataChanged());
  }

  private fight(): void {
    const { data } = this;
    const user = dbUserBasic.get(data.uid);
    // The name is taken from the label, so the fight shows it shortened as in the row; picture,
    // level and hero come from the player's record.
    const enemy = { name: this.lbName.text, icon: getAvatarSource(user), lv: user.level, hid: user.displayHero?.cid };
    challenge(data, { userId: data.uid, ...enemy });
  }
}
