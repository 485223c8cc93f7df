/**
 * A figure on the battlefield. Units, the view and stories tell it what to show; it decides nothing about the fight.
 * Without a unit it stands for itself.
 *
 * @namespace battle
 */
import type { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { randomFloat } from '#framework/helpers/random';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import type { ItemCount } from '#ui/rows/items';
import { ActorAct, ActorAnim, type BattleActor, DieStyle } from '../contracts/actor.ts';
import { VELO_DASH, VELO_WALK } from '../contracts/army.ts';
import type { ActCallback, BattleUnit } from '../contracts/unit.ts';
import { fetchProjectile } from '../skill/projectile.ts';
import { die, dieAt } from './dying.ts';
import { Wearer } from './wearer.ts';

export const BOSSCIRCLE_SIZE = Object.freeze(new vec2(96, 48));
/** Rows of "vfx" around the worst of bosses. */
const BOSS_EFFECTS = [700_001, 700_002];

const { ACT_IDLE, ACT_ANIM, ACT_MOVE, ACT_FOLLOW, ACT_ATTACK, ACT_DEAD, ACT_HITBACK, ACT_BREAK } = ActorAct;
const { ANIM_IDLE, ANIM_RUN, ANIM_ATTACK, ANIM_SKILL, ANIM_ATTACKED } = ActorAnim;

/** Names that tables and stories may use. */
const ALIASES = new Map<string, string>([
  ['attack', ANIM_ATTACK],
  ['skill', ANIM_SKILL],
]);
/** What a skeleton plays in place of a movement that it lacks. */
const STAND_INS = new Map<string, string>([
  [ANIM_SKILL, ANIM_ATTACK],
  [ANIM_ATTACKED, ANIM_IDLE],
]);

/**
 * BACKING slides to the place behind, WAITING counts down, and COMMING runs back to the unit until
 * another act begins.
 */
enum HitBack {
  BACKING,
  WAITING,
  COMMING,
}
const HIT_BACK_VELO = 200;

/** Who is farther than this from his place in the unit hurries. */
const FAR = 50;
/**
 * A figure with a velo of 100 covers 150 a second while it is far off.
 */
const HURRY = 1.5;

/** A runner kicks up dust about so often, at full speed twice as often. */
const DUST_SEC = 0.5;

/** Shared by all figures, so that no frame allocates anything. */
const goal = new vec2();
/**
 * Both hold a value only within one call; whatever must last is copied into a vector of the
 * figure.
 */
const way = new vec2();

/**
 * Each act is started by a set method that refuses the dead, calls begin and then puts its own
 * step into updateFunc, which runs in every frame. The steps change only vPos, vDir and the wanted
 * movement. updateDisplay brings movement and facing to the skeleton, and onUpdate the position.
 */
export class Actor extends Wearer implements BattleActor {
  /**
   * Nothing in this class takes it back once beginDying has set it.
   */
  dead = false;
  targetedCount = 0;
  /** where the next animation begins; -1 where it likes */
  frame = -1;
  timeScale = 1;
  autoIdle = true;
  animEnd = false;
  velo = VELO_WALK;
  fixScale = 1;
  readonly vTarPos = new vec2();
  readonly vTarDir = new vec2(1, 0);
  readonly off = new vec2();
  hitBackState = HitBack.BACKING;
  hitBackWait = 0;
  runDirt = 0;
  anim: string = ANIM_IDLE;
  /** 0 and -1 are for ever */
  loop = -1;
  /** skeleton of the figure */
  res = '';
  /** where it is shown outside of a fight */
  layer: Group | undefined;
  target: BattleActor | null | undefined;
  /**
   * Seconds to the next blow. attackTimer counts those until its missile leaves, and at 0 or below
   * none is due.
   */
  attackInterval = 0;
  attackTimer = -1;
  bossCircle: Image | undefined;
  /** A tween decides where it is seen. */
  carried = false;
  /** It dies as its skeleton does, if that can. */
  readonly hasOwnFall: boolean = true;

  constructor(
    public unit: BattleUnit | null,
    modelId: number,
    scale?: number,
  ) {
    super(modelId, scale);
    // The skeleton is made here, but it is put on a layer only in onCreate, when the scene is
    // known.
    this.updateDisplay();
    for (const id of this.cdata.vfx ?? []) this.addVFX(id, this, 'initVfx');
  }

  protected override onCreate(): void {
    const layer = this.layer ?? this.scene?.layerUnit;
    if (layer && this.display) {
      // Placed before it is added, it is not seen for a moment where it does not belong.
      vec2.toPointOut(this.vPos, this.display);
      layer.addChild(this.display);
      return;
    }
    error(`Actor: not in a SceneBattle yet no layer specified. model=${this.modelId}`);
    this.finish();
  }

  protected override onDestroy(): void {
    const { display } = this;
    // Tweens go first, as they would otherwise go on changing a display that is destroyed.
    removeTweens(this.vPos);
    if (display) removeTweens(display);
    display?.removeFromParent();
    display?.destroy();
    this.display = undefined;
    this.takeOffAll();
    this.clearBossCircle();
  }

  protected override onPause(): void {
    this.display?.pause();
  }

  protected override onResume(): void {
    this.display?.resume();
  }

  protected override onUpdate(): void {
    // The act's step comes first, so that the display gets this frame's position. The effects
    // follow the display, not vPos, and so stay with a figure that a tween carries.
    super.onUpdate();
    this.kickUpDust(director.tickSec);
    const { display, vPos, bossCircle } = this;
    if (display) {
      if (!this.carried) vec2.toPointOut(vPos, display);
      this.carryVFX(display);
    }
    if (bossCircle) vec2.toPointOut(vPos, bossCircle);
  }

  // Looks

  get direction(): vec2 {
    return this.vDir;
  }
  set direction(dir: vec2) {
    // The values are copied, so the caller keeps his vector. The getter, however, hands out vDir
    // itself.
    dir.copyOut(this.vDir);
    this.updateDisplay();
  }

  get isPlaying(): boolean {
    return !!this.display?.isPlaying;
  }

  get isAttackAni(): boolean {
    return this.anim.includes('Attack');
  }

  /** Shows what has changed: its movement, where it looks, how fast it is. */
  updateDisplay(): void {
    // From here on the way of dying alone decides how it looks.
    if (this.currAct === ACT_DEAD) return;
    if (this.display) this.updateAnim(this.display);
    else if (this.isFinished) return;
    else this.display = this.makeDisplay();
    const { display } = this;
    const facing = this.vDir.x > 0 ? -1 : 1; // figures are drawn looking to the left
    // The absolute value keeps repeated calls from turning it back and forth. At a scale of 0.6 a
    // look to the right gives -0.6, to the left or straight up 0.6.
    display.contentScaleX = Math.abs(display.contentScaleX) * facing;
    display.timeScale = this.timeScale;
    // A start frame holds for one call only, so it has to be set anew before each updateDisplay
    // that needs it.
    this.frame = -1;
  }

  private makeDisplay(): Armature {
    const display = new Armature(this.cdata.atlas);
    this.res = this.cdata.atlas;
    // A scale given to the constructor goes before that of the table.
    display.contentScale = this.scale ?? this.cdata.scale ?? 1;
    display.play(this.anim, this.loop);
    display.byAnimComplete(this.onAnimComplete, this);
    return display;
  }

  private updateAnim(display: Armature): void {
    const { frame, loop } = this;
    this.aim(display);
    const standIn = STAND_INS.get(this.anim);
    const anim = standIn && display.display && !display.hasAnimationName(this.anim) ? standIn : this.anim;
    // one that has ended is played again when it is asked for
    const ended = frame >= 0 && !this.isPause && !display.isPlaying;
    // A loop of 0 becomes -1 here, since both mean for ever.
    if (ended) display.play(anim, loop || -1, frame);
    else display.setAnim(anim, loop || -1, frame);
  }

  /** Turns the joint that holds the weapon towards the enemy. */
  private aim(display: Armature): void {
    const bone = this.cdata.bone && this.isAttackAni ? display.getBone(this.cdata.bone) : undefined;
    if (!bone) return;
    const { x, y } = vec2.normalizeOut(this.vDir, way);
    const { origin, offset } = bone;
    // The joint is swung around at its own distance. With an origin.x of 10 and a look of (0.6,
    // 0.8) the offset is (-4, -8), which puts it at (6, -8), again 10 away.
    offset.x = origin.x * Math.abs(x) - origin.x;
    offset.y = -origin.x * y;
    // The offset was changed in place, so the bone must be told to work out its position again.
    bone.invalidate();
  }

  private onAnimComplete(): void {
    this.animEnd = true;
    // who fights by himself goes on to his next blow
    if (this.autoIdle && this.currAct !== ACT_ATTACK) this.setIdle();
  }

  private kickUpDust(dt: number): void {
    if (this.anim !== ANIM_RUN) {
      this.runDirt = 0;
      return;
    }
    // At VELO_DASH the half second is full after a quarter.
    this.runDirt += this.velo >= VELO_DASH ? 2 * dt : dt;
    if (this.runDirt <= DUST_SEC) return;
    this.runDirt = 0;
    // Every other puff, on average, is left out, which keeps the dust irregular.
    if (Math.random() >= 0.5) return;
    this.scene?.dirt.run({ x: this.vPos.x + randomFloat(-20, 20), y: this.vPos.y + randomFloat(-20, 20) });
  }

  // Places

  setPos(pos: Point, dir: Point): void {
    // Only place and look change. A walk under way goes on from the new place.
    vec2.fromObjectOut(pos, this.vPos);
    vec2.fromObjectOut(dir, this.vDir);
    this.updateDisplay();
  }

  setVelo(velo: number): void {
    this.velo = velo;
  }

  /** One step towards a place; true when it is reached. */
  private step(to: Point, length: number): boolean {
    const { vPos } = this;
    const distance = vec2.distance(to, vPos);
    // A distance of 0 ends here too, so the division below never meets it. The last step lands
    // exactly on the place and does not overshoot.
    if (distance <= length) {
      vec2.fromObjectOut(to, vPos);
      return true;
    }
    // With 100 to go and a length of 6 it moves 0.06 of the way.
    vec2.lerpOut(vPos, to, length / distance, vPos);
    return false;
  }

  // Acts

  private begin(act: number, anim: string, loop = -1, callback?: ActCallback): void {
    this.anim = anim;
    this.loop = loop;
    // The old step is dropped before the new act begins. Callers must therefore set their own
    // updateFunc after begin, not before.
    this.updateFunc = undefined;
    this.beginAct(act, callback);
  }

  /**
   * After its end an act has no step left here, although the base class would let one run on.
   */
  protected override endAct(done: boolean): void {
    super.endAct(done);
    this.updateFunc = undefined;
  }

  setIdle(): void {
    if (this.dead) return;
    this.begin(ACT_IDLE, ANIM_IDLE);
    this.updateDisplay();
  }

  setAnim(name: string, loop = -1, autoIdle = true): void {
    if (this.dead) return;
    this.begin(ACT_ANIM, ALIASES.get(name) ?? name, loop);
    // Beginning at frame 0 lets the same movement be played again when it has already ended.
    this.frame = 0;
    this.animEnd = false;
    // With false the figure stays in the last picture of a movement that ends, until another order
    // comes.
    this.autoIdle = autoIdle;
    this.updateDisplay();
  }

  setBreak(): void {
    if (this.dead) return;
    // A skeleton without this movement plays its idle one once instead, and then goes on to
    // setIdle like the others.
    this.begin(ACT_BREAK, ANIM_ATTACKED, 1);
    this.frame = 0;
    this.autoIdle = true;
    this.updateDisplay();
  }

  setAttacked(): void {}

  setMove(pos: Point, dir: Point, callback?: ActCallback): void {
    if (this.dead) return;
    vec2.fromObjectOut(pos, this.vTarPos);
    vec2.fromObjectOut(dir, this.vTarDir);
    // This tells the callback of the act before that it was cut off, before the new walk starts.
    this.begin(ACT_MOVE, ANIM_RUN, -1, callback);
    // The look is the whole way, not a unit vector. Facing needs only its sign, and aim and
    // setHitBack normalize it themselves.
    vec2.subOut(this.vTarPos, this.vPos, this.vDir);
    this.updateFunc = this.move;
    this.updateDisplay();
  }

  private move(dt: number): void {
    if (!this.step(this.vTarPos, this.velo * dt)) return;
    this.vTarDir.copyOut(this.vDir);
    this.anim = ANIM_IDLE;
    // The figure is shown at rest before the act ends. Its callback hears true only afterwards,
    // through the clock.
    this.updateDisplay();
    this.endAct(true);
  }

  /** Runs to its place in the unit and on with it. */
  setFollow(offset: Point = { x: 0, y: 0 }): void {
    if (this.dead) return;
    vec2.fromObjectOut(offset, this.off);
    this.begin(ACT_FOLLOW, ANIM_RUN);
    this.unit?.vDir.copyOut(this.vDir);
    this.updateFunc = this.follow;
    this.updateDisplay();
  }

  private follow(dt: number): void {
    const { unit, vPos, vDir } = this;
    if (!unit) return;
    vec2.addOut(unit.vPos, this.off, goal);
    // On the very spot the difference would be zero and give no direction, so the old look is
    // kept.
    if (!vec2.equal(goal, vPos)) vec2.subOut(goal, vPos, vDir);
    const hurry = vec2.distance(goal, vPos) > FAR ? HURRY : 1;
    if (this.step(goal, this.velo * dt * hurry)) {
      unit.vDir.copyOut(vDir);
      // The act is done but not ended: the step stays in place, so the figure runs on as soon as
      // the unit moves.
      this.actDone = true;
    } else this.anim = ANIM_RUN;
    this.updateDisplay();
  }

  /** Thrown back by a blow, it comes again after a while. */
  setHitBack(): void {
    if (this.dead) return;
    this.begin(ACT_HITBACK, ANIM_IDLE);
    const { x, y } = vec2.normalizeOut(this.vDir, way);
    // A negative distance along the look leads backwards. Looking right from x 300, -100 gives
    // 200.
    const distance = randomFloat(-200, -80);
    this.vTarPos.set(this.vPos.x + x * distance, this.vPos.y + y * distance);
    this.hitBackWait = randomFloat(0.5, 1);
    this.hitBackState = HitBack.BACKING;
    this.updateFunc = this.hitBack;
    this.updateDisplay();
  }

  private hitBack(dt: number): void {
    switch (this.hitBackState) {
      case HitBack.BACKING:
        if (!this.step(this.vTarPos, HIT_BACK_VELO * dt)) return;
        // It already turns to the running movement here, before the wait is over.
        this.anim = ANIM_RUN;
        this.updateDisplay();
        this.hitBackState = HitBack.WAITING;
        break;
      case HitBack.WAITING:
        this.hitBackWait -= dt;
        if (this.hitBackWait < 0) this.hitBackState = HitBack.COMMING;
        break;
      default:
        // The way back uses the offset of the last setFollow, or none if there was no such call. A
        // figure without a unit stays where it was thrown.
        this.follow(dt);
    }
  }

  // Fighting by itself: soldiers, and figures of a story

  setAttackTarget(target: BattleActor | null): void {
    this.target = target;
  }

  setAttack(): void {
    if (this.dead) return;
    const { hitInterval = 0 } = this.cdata;
    // An interval of 0 or less is only reported; the attack still begins.
    if (hitInterval <= 0) error(`模型表：无效的HIT_INTERVAL(ID=${this.modelId})`);
    this.begin(ACT_ATTACK, ANIM_IDLE);
    // A random first wait keeps soldiers who begin together from striking in step.
    this.attackInterval = randomFloat(0, hitInterval);
    this.attackTimer = -1;
    this.updateFunc = this.attack;
    // In a unit this replaces a target that was set before. A figure without one keeps what
    // setAttackTarget gave it.
    this.findTarget();
    this.updateDisplay();
  }

  private findTarget(): void {
    const { unit, cdata } = this;
    if (!unit) return;
    // Those with a projectile may hit anyone whom the enemy unit picks, the others go for its
    // hero. Without an enemy the target is empty, and the search is repeated in the next frame.
    this.target = cdata.projectile ? unit.target?.pickTarget() : unit.target?.hero;
  }

  private attack(dt: number): void {
    const { target, cdata } = this;
    // The search takes up this frame. Both counters stand still meanwhile, so a missile that was
    // due leaves later, for the new target.
    if (!target || target.dead) {
      this.findTarget();
      return;
    }
    this.attackInterval -= dt;
    // The timer is set further down, after this check, and so starts to run in the next frame.
    // With a hitInterval of 0.5 and a hitTime of 0.2 the missile leaves 0.2 after the blow begins,
    // and the next blow follows 0.3 later.
    if (this.attackTimer > 0 && cdata.projectile) {
      this.attackTimer -= dt;
      if (this.attackTimer <= 0) this.shoot(cdata.projectile, target);
    }
    if (this.attackInterval < 0) {
      this.attackInterval = cdata.hitInterval ?? 0;
      this.attackTimer = cdata.hitTime ?? 0;
      this.anim = ANIM_ATTACK;
      this.loop = 1;
      this.frame = 0;
      this.updateDisplay();
    } else if (!this.isPlaying) {
      this.anim = ANIM_IDLE;
      this.loop = -1;
      this.updateDisplay();
    }
  }

  private shoot(projectileId: number, target: BattleActor): void {
    const { scene } = this;
    if (!scene) return;
    const missile = fetchProjectile(projectileId);
    // The path is set before the missile joins the container and begins to be updated.
    missile.setPath(this, target, scene.layerVFX);
    scene.container.addEntity(missile);
  }

  // The end

  setDead(style: number, loot?: readonly ItemCount[]): void {
    // What die gives back becomes the step of every further frame, as no act can replace it any
    // more.
    if (this.beginDying()) this.updateFunc = die(this, style, loot);
  }

  setDeadPos(_style: number, pos: Point): void {
    if (this.beginDying()) dieAt(this, pos);
  }

  /**
   * True only the first time, so that whoever calls carries out one death and no second. Whoever
   * waited for the act before hears false.
   */
  private beginDying(): boolean {
    if (this.dead) return false;
    this.removeVFXByTag('initVfx');
    this.dead = true;
    this.updateFunc = undefined;
    this.beginAct(ACT_DEAD);
    return true;
  }

  // A boss stands in a circle

  setBossCircle(kind: number): void {
    const { scene, scale = 1, cdata } = this;
    // Only kind 2 gets the effects; the circle is drawn for every kind.
    if (kind === 2) for (const id of BOSS_EFFECTS) this.addVFX(id);
    // An earlier circle goes first, as only one is remembered and could be removed later.
    this.clearBossCircle();
    const size = scale * (cdata.vfxScale ?? 1);
    const circle = Object.assign(new Image(), {
      source: 'red_circle_png',
      width: BOSSCIRCLE_SIZE.x,
      height: BOSSCIRCLE_SIZE.y,
      anchorX: BOSSCIRCLE_SIZE.x / 2,
      anchorY: BOSSCIRCLE_SIZE.y / 2,
      scaleX: size,
      scaleY: size,
    });
    // It shrinks to 0.8 of its size and grows back, three seconds a round. The tween has no end of
    // its own, so clearBossCircle has to remove it.
    tween(circle)
      .to({ scaleX: 0.8 * size, scaleY: 0.8 * size }, 1500)
      .to({ scaleX: size, scaleY: size }, 1500)
      .loop();
    this.bossCircle = scene?.layerBase.addChild(circle);
  }

  clearBossCircle(): void {
    const { bossCircle } = this;
    if (!bossCircle) return;
    removeTweens(bossCircle);
    bossCircle.destroy();
    this.bossCircle = undefined;
  }

  // A story gives it to another unit

  changeUnit(unit: BattleUnit, modelId?: number): void {
    // The hero has a place besides the pawns: with room for 4 pawns a fifth figure still gets in
    // and a sixth is refused. A refusal changes nothing, not even the model.
    if (unit.actorList.length >= 1 + unit.getMaxPawnCount()) return;
    const old = this.unit?.actorList;
    // Without a unit, or missing from its list, it gives -1. The check below is needed because
    // splice would take that as the last figure.
    const at = old?.indexOf(this) ?? -1;
    if (at >= 0) old?.splice(at, 1);
    if (modelId !== undefined) {
      this.cdata = table.get('model', modelId);
      if (this.display) this.display.contentScale = this.scale ?? this.cdata.scale ?? 1;
      this.currAct = ACT_IDLE;
      this.updateDisplay();
    }
    this.unit = unit;
    unit.actorList.push(this);
  }
}

// The constants can then be read from the class itself while the program runs, though its type
// does not list them.
Object.assign(Actor, ActorAct, ActorAnim, DieStyle);
