/**
 * Other players of the realm, who strike at the same boss: figures that change nothing in the fight.
 *
 * @namespace worldBoss
 */
import { startParallel } from '#framework/actions/tasks';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { randomFloat, randomPick } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import type { LadderEntry } from '#player/boards/records';
import { dbUserBasic } from '#player/records/playerRecords';
import type { BattleArmy } from '../contracts/army.ts';
import { AttackAI } from '../unit/attackAI.ts';
import { Unit } from '../unit/unit.ts';
import type { SceneBattle } from '../view/sceneBattle.ts';
import { NameTag } from '../vis/nameTag.ts';

/** They stand around these. */
const ANCHORS: readonly Point[] = [
  { x: 400, y: 400 },
  { x: 800, y: 800 },
  { x: 1800, y: 1800 },
];
/**
 * Full width of the spread, so a figure lands at most 200 to either side: around 400 that is
 * between 200 and 600.
 */
const SCATTER = 400;

/** As old as it may be. */
const ANY_AGE = -1;

export class OtherPlayer {
  unit?: Unit;
  attackAI?: AttackAI;

  constructor(readonly uid: string) {}

  /** False when nobody knows him. */
  create({ container }: SceneBattle, bossArmy: BattleArmy, position: Point): boolean {
    // Reads only what a request has already brought; a player without a hero to show counts as
    // unknown too.
    const user = dbUserBasic.get(this.uid);
    if (!user?.displayHero) return false;
    // No army, so the unit belongs to neither side and its health is a mere 1 of 1.
    const unit = new Unit(null, { sid: 0, hid: user.displayHero.cid, pos: 1, hp: 1, hpMax: 1, tp: 100, tpMax: 100 });
    unit.setPos(vec2.fromObject(position), vec2.direction(bossArmy.vPos, position));
    container.addEntity(unit);
    const attackAI = new AttackAI(unit);
    attackAI.setTarget(bossArmy.getRandomUnit());
    container.addEntity(attackAI);
    container.addEntity(new NameTag(unit, user));
    Object.assign(this, { unit, attackAI });
    return true;
  }
}

export class OtherPlayerMgr {
  /**
   * By user id. Nobody is taken out again, so its size is also the number that the limit is held
   * against.
   */
  private readonly players = new Map<string, OtherPlayer>();
  /** at each anchor */
  private readonly counts = ANCHORS.map(() => 0);
  /**
   * Kept from the latest board; until there is one, nobody can be added.
   */
  private bossArmy?: BattleArmy;

  constructor(private readonly scene: SceneBattle) {}

  /** Who is new on the board comes; who has left it stays. */
  updateRank({ top }: { top: readonly Pick<LadderEntry, 'uid'>[] }, bossArmy: BattleArmy): void {
    this.bossArmy = bossArmy;
    const own = kuser.remote.data.userId;
    // The player himself is left out, since he fights here already, and so is everybody who has a
    // figure.
    const uids = top.map(({ uid }) => uid).filter((uid) => uid !== own && !this.players.has(uid));
    // The figures wait for the answer because `create` looks the users up without asking for them.
    startParallel([(done) => dbUserBasic.request(uids, ANY_AGE, () => done())], () => {
      for (const uid of uids) this.addOtherPlayer(uid);
    });
  }

  addOtherPlayer(uid: string): void {
    const isFull = this.players.size >= getConst('WORLD_BOSS_MAX_OTHER_PLAYER', 10);
    // Asked again here: two boards may come before the first answer, and both would then name the
    // same newcomer.
    if (isFull || this.players.has(uid) || !this.bossArmy) return;
    const anchor = this.pickPos();
    const around = (centre: number) => centre + randomFloat(-SCATTER / 2, SCATTER / 2);
    const player = new OtherPlayer(uid);
    const { x, y } = ANCHORS[anchor];
    // Whoever could not be created uses up neither the limit nor a place at the anchor, and a
    // later board may try him again.
    if (!player.create(this.scene, this.bossArmy, { x: around(x), y: around(y) })) return;
    this.players.set(uid, player);
    this.counts[anchor]++;
  }

  /** One of the anchors with the fewest figures. */
  pickPos(): number {
    const fewest = Math.min(...this.counts);
    // With counts of 1, 0, 0 the choice is between anchors 1 and 2. The minimum comes from the
    // counts themselves, so there is at least one candidate.
    return randomPick(ANCHORS.flatMap((_, i) => (this.counts[i] === fewest ? [i] : []))) ?? 0;
  }
}
