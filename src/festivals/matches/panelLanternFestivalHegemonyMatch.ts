/** @namespace campaign */
import { decode } from '#battle/record/decode';
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { postReward } from '#items/rewards/postReward';
import type { ReplyTo } from '#net/reply';
import type { route } from '#net/route';
import { fetchCard } from '#player/boards/boardRow';
import { ScaleMode } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import type { PlayerCard } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { SceneLanternHegemonyBattle } from './sceneLanternHegemonyBattle.ts';

const FOUND = 21951;
/** Somebody is looked for as long as so many of these. */
const TURN = 500;
/**
 * Numbers of the lantern parts, and the time between two changes of them.
 */
const [LANTERNS, LANTERN] = [[1, 2, 3], 400];
/** The player reads who it is. */
const SEEN = 1500;

/**
 * Lets lanterns run for a random while, then asks the server for a battle, whose reply already
 * holds the enemy, the record and the reward. The enemy is shown for a moment before the fight's
 * scene takes over.
 */
export class PanelLanternFestivalHegemonyMatch extends panel('PanelLanternFestivalHegemonyMatch', {
  ...{ scaleMode: ScaleMode.AUTO, bottom: 0 },
}) {
  /**
   * How many lanterns the next change lights. It runs through 0, 1, 2, 3 and starts again at 0.
   */
  private lit = 0;
  /** won in a fight that is not shown yet */
  private kept: readonly ItemCount[] = [];

  constructor(private readonly activityId: number) {
    super();
  }

  override onCreate(): void {
    tap(this.bnCancel, () => this.close());
    this.wgtMe.setUserBasic(kuser.remote.data as PlayerCard);
    this.wgtEnemy.setEmpty();
    this.showLanterns();
    this.setInterval(this.showLanterns, this, LANTERN);
    const [least, most] = getConst('HEGEMONY_MATCH_TIME', [5, 10]);
    // The upper bound is left out: with 5 and 10 it makes 5 to 9 turns, a wait of 2500 to 4500.
    const turns = least + Math.floor(Math.random() * (most - least));
    this.setTimeout(() => this.ask(), null, turns * TURN);
  }

  /** Who leaves before the fight sees what it has brought. */
  override onDestroy(): void {
    super.onDestroy();
    // Something is left in kept just between the reply and the change of scene. After a logout
    // nothing is posted.
    if (this.kept.length && kuser.isLoggedIn) postReward(this.kept);
  }

  private showLanterns(): void {
    for (const [number, lantern] of numberedParts<Image>(this, 'imp', LANTERNS)) lantern.visible = number <= this.lit;
    this.lit = (this.lit + 1) % (LANTERNS.length + 1);
  }

  private ask(): void {
    const activity = kuser.activityMan.getActivity(this.activityId);
    activity?.requestOnce({ opt: 'battle' }, (reply) => {
      // A reply that comes after the panel has closed is left untouched, with its reward still in
      // it.
      if (!reply.code && !this.destroyed) this.meet(reply);
    });
  }

  private meet(reply: ReplyTo<typeof route.claimActivity>): void {
    const { reward = [], uid, data } = reply;
    const enemy = String(uid);
    delete reply.reward; // the result shows it
    this.kept = reward;
    showMessage(FOUND);
    // The battle is already decided, so the search can no longer be called off.
    this.bnCancel.visible = false;
    // The card is fetched separately and may come when the panel has gone.
    fetchCard(enemy, (card) => this.destroyed || this.wgtEnemy.setUserBasic(card));
    this.setTimeout(
      () => {
        // Emptied before the scene changes, because that can destroy this panel, and onDestroy
        // would then post a reward that the result is going to show as well.
        this.kept = [];
        director.changeScene(new SceneLanternHegemonyBattle(decode(data), enemy, reward, this.activityId));
      },
      null,
      SEEN,
    );
  }
}
