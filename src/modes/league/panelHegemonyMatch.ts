/** @namespace hegemonyArea */
import { decode } from '#battle/record/decode';
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult } from '#battle/results/panelBattleResult';
import { SceneBattle10V10Common } from '#battle/scenes/multiplayer';
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { postReward } from '#items/rewards/postReward';
import { isLineLost } from '#net/lostLine';
import { network } from '#net/network';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { dbUserBasic } from '#player/records/playerRecords';
import { WidgetUserHead1 } from '#ui/heads/widgetUserHead';
import { ScaleMode } from '#ui/layers';
import { alert, showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { type PlayerCard, shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { leaguePanel } from './currentPanel.ts';
import { PanelHegemonyBattleResult } from './panelHegemonyBattleResult.ts';
import { type FoughtInPairs, type Invitation, landOf } from './records.ts';
import { SceneHegemonyBattleSingle } from './sceneHegemonyBattleSingle.ts';
import { showLandName } from './titles.ts';
import './wgtHegemonyStage.ts'; // the skin has one

/**
 * Finds an opponent and leads into the fight. On creation it takes one of three ways: an answer
 * that is already there, a wait for the invited friend, or a search of random length. Requests for
 * a fight go through one method, which hides the cancel button and passes the reply to the step
 * that shows the opponents and then changes the scene. The reward of a reply is held in a field
 * until that change; if the panel is destroyed earlier, it is posted from there.
 */
const [FOUND, NOT_COMING, NO_ANSWER] = [21951, 21952, 21961];
/**
 * Names of the messages that are listened for while a friend is awaited. Whatever is registered
 * under them must also be removed when the panel goes.
 */
const [CALLED_OFF, COMES] = ['hegemonyTeamCancel', 'hegemonyBattle'];
const FRESH_SEC = 600;
/** Two heads have room beside each other. */
const SIDE_BY_SIDE = 0.8;
const [LIGHTS, LIGHT] = [[1, 2, 3], 400];
/** The player reads who it is. */
const SEEN = 1500;
/**
 * Battle fields for a land whose row is not found or names none.
 */
const FIELDS = { single: 11, pair: 200 };

/**
 * The fight itself needs no team, so replies for one player and for pairs both fit.
 */
type Fought = Omit<FoughtInPairs, 'hegemonyTeam'>;

/**
 * An opponent is looked for: for the player alone, for him and whoever is found (`friend` is 0), or a friend who is asked
 * first. Who has accepted an invitation comes with it and with its answer.
 */
export class PanelHegemonyMatch extends panel('PanelHegemonyMatch', {
  ...{ scaleMode: ScaleMode.AUTO, bottom: 0, excludeKey: 'PanelHegemonyMatch' },
}) {
  /**
   * How many lights burn at the next tick, from 0 to 3.
   */
  private lit = 0;
  /**
   * The timer that gives up on the friend; both of his possible answers must clear it.
   */
  private waiting?: number;
  /**
   * The notice that nobody answered, kept so that a late acceptance can take it away.
   */
  private question?: View;
  /** won in a fight that is not shown yet */
  private kept: readonly ItemCount[] = [];

  constructor(
    private readonly friend?: string | 0,
    private readonly invitation?: Invitation,
    private readonly answer?: FoughtInPairs,
  ) {
    super();
  }

  /**
   * Compared with undefined because 0 also stands for a pair; a plain truth test would turn a
   * search for any partner into a fight alone.
   */
  private get isPair(): boolean {
    return this.friend !== undefined || !!this.invitation;
  }

  override onCreate(): void {
    const { area, remoteSeason } = kuser.hegemonyAreaManager;
    // Has its counterpart in onDestroy, which shows the box again.
    leaguePanel()?.hideBox();
    showLandName(this, area, remoteSeason);
    this.wgtStage.setArea(area);
    tap(this.bnCancel, this.giveUp, this);
    for (const group of [this.gp1, this.gp2]) {
      if (this.isPair) group.scaleX = group.scaleY = SIDE_BY_SIDE;
      // headAt finds heads by their index among the children, so the empty ones must be there, and
      // come first in their group, before anyone is put into them.
      for (let i = 0; i < (this.isPair ? 2 : 1); i++) group.addChild(new WidgetUserHead1()).setEmpty();
    }
    this.headAt(this.gp1, 0).setUserBasic(kuser.remote.data as PlayerCard);
    this.showLights();
    this.setInterval(this.showLights, this, LIGHT);
    const { friend, invitation, answer } = this;
    // The answer already carries the fight, so no request goes out. The team is taken from the
    // invitation, for meetPair looks for the partner there. A friend of 0 is falsy and falls
    // through to the search.
    if (invitation && answer) this.meetPair({ ...answer, hegemonyTeam: { uids: invitation.uids } });
    else if (friend) this.waitFor(friend);
    else this.search();
  }

  /** Who leaves before the fight sees what it has brought. */
  override onDestroy(): void {
    // Only a panel that waited for a named friend has registered these handlers, so other panels
    // leave them alone.
    for (const field of [CALLED_OFF, COMES]) if (this.friend) network.removePostHandler(field);
    leaguePanel()?.showBox();
    if (this.kept.length && kuser.isLoggedIn) postReward(this.kept);
  }

  private headAt(group: { children: unknown[] }, place: number): WidgetUserHead1 {
    return group.children[place] as WidgetUserHead1;
  }

  /**
   * Shows the lights up to the current number, then moves on: none, one, two, three, and none
   * again, four ticks a round.
   */
  private showLights(): void {
    for (const [number, light] of numberedParts<Image>(this, 'imp', LIGHTS)) light.visible = number <= this.lit;
    this.lit = (this.lit + 1) % (LIGHTS.length + 1);
  }

  private giveUp(): void {
    // Only a pair has something to call off on the server. Alone, the button can be tapped only
    // before the request is out or after it was refused.
    if (this.isPair) network.request(route.hegemonyTeamCancel, {});
    this.close();
  }

  // Somebody is found

  private search(): void {
    const [least, most] = getConst('HEGEMONY_MATCH_TIME', [5, 10]);
    // The upper bound is not reached: with 5 and 10, the product is below 5, so the wait is 5 to 9
    // whole seconds.
    const seconds = least + Math.floor(Math.random() * (most - least));
    this.setTimeout(() => (this.isPair ? this.askForPair() : this.askAlone()), null, seconds * OneSecond);
  }

  private askAlone(): void {
    this.ask(route.hegemonyChallenge, (fought) => {
      const [enemy] = fought.hegemonyEnemyUids;
      showMessage(FOUND);
      this.headAt(this.gp2, 0).setUserId(enemy, FRESH_SEC);
      this.setTimeout(() => this.fightAlone(fought), null, SEEN);
    });
  }

  private askForPair(): void {
    this.ask(route.hegemonyTeamAuto, (fought) => this.meetPair(fought));
  }

  /** Once it is out the fight takes place, so nobody can leave until it is refused. */
  private ask(
    from: typeof route.hegemonyChallenge | typeof route.hegemonyTeamAuto | typeof route.hegemonyBattle,
    meet: (fought: FoughtInPairs) => unknown,
  ): void {
    this.bnCancel.visible = false;
    const isSent = requestOnce(from, {}, (reply) => {
      // A reply that comes after the panel is gone is dropped as a whole, its reward included in
      // what is not kept.
      if (this.destroyed) return;
      // Only this request is repeated when the line is lost, once a second for as long as that
      // lasts; the button stays hidden meanwhile. Any other code brings it back.
      if (from === route.hegemonyBattle && isLineLost(reply.code)) {
        // it is fought already, and the server keeps it for him
        this.setTimeout(() => this.ask(from, meet), null, OneSecond);
        return;
      }
      if (reply.code) {
        this.bnCancel.visible = true;
        return;
      }
      this.kept = reply.reward ?? [];
      delete reply.reward; // the result shows it
      meet(reply);
    });
    // If the request did not go out, no reply will come to bring the button back.
    if (!isSent) this.bnCancel.visible = true;
  }

  // A friend is asked

  private waitFor(friend: string): void {
    this.im.source = 'dengdaitex_png';
    this.headAt(this.gp1, 1).setUserId(friend, FRESH_SEC);
    // Without an answer in time, the invitation is called off first and then the player is told;
    // the panel closes when he dismisses the notice.
    this.waiting = this.setTimeout(
      () => {
        network.request(route.hegemonyTeamCancel, {});
        this.question = alert(() => this.close(), null, NO_ANSWER) as View | undefined;
      },
      null,
      getConst('HEGEMONY_INVITE_TIME', 30) * OneSecond,
    );
    // Clearing the timer keeps the notice about a missing answer from following the refusal.
    network.setPostHandler(CALLED_OFF, () => {
      this.clearTimeout(this.waiting);
      // The name may not be known yet; a general word for a friend stands in for it.
      const { nickName } = dbUserBasic.get(friend);
      showMessage(NOT_COMING, nickName ? shortName(nickName) : str('lbYourFriend'));
      this.close();
    });
    network.setPostHandler(COMES, () => {
      this.clearTimeout(this.waiting);
      this.question?.close(); // he came in the last moment
      this.im.source = 'sousuotex_png';
      this.ask(route.hegemonyBattle, (fought) => this.meetPair(fought));
    });
  }

  // The fight

  private meetPair(fought: FoughtInPairs): void {
    const { hegemonyTeam, hegemonyEnemyUids } = fought;
    const uids = hegemonyTeam?.uids ?? [];
    // The partner is the first id that is not the player's own: of [me, friend] it is friend, in
    // whichever order they come.
    const partner = uids.find((id) => id !== kuser.remote.data.userId) ?? '';
    this.bnCancel.visible = false;
    this.headAt(this.gp1, 1).setUserId(partner, FRESH_SEC);
    // Two pauses follow each other: the partner is seen for 1500, then the opponents for another
    // 1500, and the fight starts after 3000.
    this.setTimeout(
      () => {
        showMessage(FOUND);
        // The opposing group has two heads for a pair, so there may be no more than two ids here.
        for (const [i, id] of hegemonyEnemyUids.entries()) this.headAt(this.gp2, i).setUserId(id, FRESH_SEC);
        this.setTimeout(() => this.fightInPairs(fought, uids, partner), null, SEEN);
      },
      null,
      SEEN,
    );
  }

  private fightAlone({ data, hegemonyEnemyUids, hegemonyFixedReward = [], hegemonyNewBoxIdx }: Fought): void {
    const { area, remoteSeason } = kuser.hegemonyAreaManager;
    const field = landOf(area, remoteSeason)?.battleScene1 ?? FIELDS.single;
    // Must be emptied before the scene changes. If the panel were destroyed with it still full,
    // the reward would be posted ahead of the fight that is to show it.
    this.kept = [];
    director.changeScene(
      new SceneHegemonyBattleSingle(decode(data), hegemonyEnemyUids, hegemonyFixedReward, hegemonyNewBoxIdx, field),
    );
  }

  private fightInPairs(fought: Fought, uids: string[], partner: string): void {
    const { area, remoteSeason } = kuser.hegemonyAreaManager;
    const field = landOf(area, remoteSeason)?.battleScene2 ?? FIELDS.pair;
    const { data, hegemonyEnemyUids } = fought;
    const record = decode(data);
    this.kept = [];
    // The result is handed over as a callback, unlike the fight alone, whose scene builds its own
    // result panel.
    director.changeScene(
      new SceneBattle10V10Common(field, record, uids, hegemonyEnemyUids, () => showPairResult(record, fought, partner)),
    );
  }
}

/**
 * Works from its arguments only and needs nothing of the panel that started the fight.
 */
function showPairResult(battleData: BattleRecord, fought: Fought, partner: string): void {
  const { hegemonyFixedReward = [], hegemonyNewBoxIdx, hegemonyEnemyUids } = fought;
  const panel = new PanelHegemonyBattleResult(
    getBattleResult(battleData, true, false),
    hegemonyFixedReward,
    hegemonyNewBoxIdx,
  );
  // The order matters: the partner first, then the opponents. With a single opponent def2 stays
  // undefined.
  const [teammate, def1, def2] = [partner, ...hegemonyEnemyUids].map((id) => dbUserBasic.get(id));
  panel.ibsd = { battleData, win: battleData.win, teammate, def1, def2 };
  director.scene.push(panel);
}
