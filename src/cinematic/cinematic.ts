/**
 * A scripted scene on the battlefield of the moment. The script is the resource `<name>_xml`; what it may say is told in
 * docs/cinematics.md.
 *
 *     const story = new Cinematic('firstFight');
 *     director.scene.container.addEntity(story);
 *     story.play('charge', 1, () => story.finish());
 *
 * @namespace cnm
 */
import { EventEmitter } from 'pixi.js';
import { resources } from '#engine/resources/resources';
import { Entity } from '#framework/entities/entity';
import { EntityContainer } from '#framework/entities/entityContainer';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { assert, error } from '#framework/log';
import { parseMarkup } from '#framework/text/markup';
import { Clip } from './clip.ts';
import { type CinematicObject, deleteObj, INST_PERSIST } from './objClasses.ts';

type Listener = (data?: unknown) => unknown;

export class Cinematic extends Entity {
  /** the parsed script; none while it loads, or when it is broken */
  data: Document | undefined;
  /** by name; none while the script loads */
  clips: ReadonlyMap<string, Clip> | undefined;
  currClipName: string | undefined;
  currLoop = 1;
  currClip: Clip | undefined;
  readonly container = new EntityContainer();
  /** events that only this cinematic and its host hear */
  readonly dispatch = new EventEmitter();
  private clipCall: (() => unknown) | undefined;
  private loadCall: (() => unknown) | undefined;
  private readonly pos = new vec2();
  private readonly mul = new vec2(1, 1);

  constructor(
    readonly res: string,
    /** what scripts call by name; one that another one plays has the same */
    readonly objIndex = new Map<string, CinematicObject>(),
  ) {
    super();
    const name = `${res}_xml`;
    assert(resources.has(name), `Cinematic: no script found(${res})`);
    const script = resources.get<string>(name);
    if (script === undefined) void this.load(name);
    else this.parse(script);
  }

  // The script

  private async load(name: string): Promise<void> {
    let script: string | undefined;
    try {
      script = await resources.getAsync<string>(name);
    } catch (reason) {
      error(`Cinematic: ${name} cannot be loaded`, reason);
    }
    this.parse(script);
  }

  /** A script that is missing or broken has no clips, so whoever waits for one goes on. */
  private parse(script: string | undefined): void {
    const clips = new Map<string, Clip>();
    if (script !== undefined) this.readClips(script, clips);
    this.clips = clips;
    const { loadCall } = this;
    this.loadCall = undefined;
    loadCall?.();
    if (this.isStart && !this.isFinished) this.startClip();
  }

  private readClips(script: string, clips: Map<string, Clip>): void {
    const document = parseMarkup(script);
    const broken = document.querySelector('parsererror');
    if (broken || document.documentElement.tagName !== 'cinematic') {
      error('动画: <cinematic>标签不存在.', this.res, broken?.textContent ?? '');
      return;
    }
    this.data = document;
    for (const element of document.documentElement.children) {
      const id = element.getAttribute('id');
      if (id) clips.set(id, new Clip(this, element));
      else error('动画: <clip>标签必须包含id属性.');
    }
  }

  get clipNames(): string[] {
    return [...(this.clips?.keys() ?? [])];
  }

  onceLoad(fn: () => unknown): void {
    if (this.clips) fn();
    else this.loadCall = fn;
  }

  // Playing

  /** Plays a clip so many times; below 1 for ever. `callback` hears once: at the end, or when another clip is asked for. */
  play(clip: string, loop = 1, callback?: () => unknown): void {
    this.clipFinish();
    this.clipCall = callback;
    this.currClipName = clip;
    this.currLoop = loop;
    if (this.isStart) this.startClip();
  }

  /** Tells nobody. */
  stop(): void {
    this.currClip?.stop();
    this.currClip = undefined;
    this.currClipName = undefined;
    this.currLoop = 1;
  }

  clipFinish(): void {
    const { clipCall } = this;
    this.clipCall = undefined;
    clipCall?.();
  }

  /** Once it is created, its script is there and a clip is chosen; one that does not exist ends at once. */
  private startClip(): void {
    const { clips, currClipName: name } = this;
    if (!clips || name === undefined) return;
    this.currClip?.stop();
    this.currClip = clips.get(name);
    if (this.currClip) this.currClip.play(this.currLoop);
    else {
      error(`动画: <clip>(${name} in ${this.res}) 不存在.`);
      this.clipFinish();
    }
  }

  /** Plays a clip of another script beside this one; it knows the same objects. */
  playOther(res: string, clip: string, loop: number): void {
    if (!this.manager) return;
    const other = new Cinematic(res, this.objIndex);
    this.manager.addEntity(other);
    other.play(clip, loop);
  }

  protected override onCreate(): void {
    this.startClip();
  }

  protected override onUpdate(): void {
    this.currClip?.update();
    this.container.update();
  }

  protected override onDestroy(): void {
    this.stop();
    this.cleanObj();
  }

  // Placement: where the script's coordinates lie on the battlefield

  get position(): vec2 {
    return this.pos;
  }
  set position(position: Point) {
    vec2.fromObjectOut(position, this.pos);
  }

  get scale(): vec2 {
    return this.mul;
  }
  set scale(scale: Point) {
    vec2.fromObjectOut(scale, this.mul);
  }

  transX(x: number): number {
    return x * this.mul.x + this.pos.x;
  }

  transY(y: number): number {
    return y * this.mul.y + this.pos.y;
  }

  /** In place. */
  transPos(v: vec2): vec2 {
    return v.set(this.transX(v.x), this.transY(v.y));
  }

  /** In place. */
  transDir(v: vec2): vec2 {
    return v.set(v.x * this.mul.x, v.y * this.mul.y);
  }

  // Objects

  /** Who is in no container yet lives in the cinematic's own. */
  addObj(id: string, obj: CinematicObject): void {
    this.objIndex.set(id, obj);
    if (obj instanceof Entity && !obj.manager) this.container.addEntity(obj);
  }

  getObj(id: string): CinematicObject | undefined {
    return this.objIndex.get(id);
  }

  /** What was only borrowed from the fight stays there. */
  removeObj(id: string): void {
    const obj = this.objIndex.get(id);
    this.objIndex.delete(id);
    if (obj instanceof Entity && !(obj as CinematicObject)[INST_PERSIST]) obj.finish();
  }

  cleanObj(): void {
    for (const id of [...this.objIndex.keys()]) deleteObj(this, id);
    this.container.destroy();
  }

  // Events of its own

  addEventListener(type: string, fn: Listener, self?: unknown): void {
    this.dispatch.on(type, fn, self);
  }

  removeEventListener(type: string, fn: Listener, self?: unknown): void {
    this.dispatch.off(type, fn, self);
  }

  once(type: string, fn: Listener, self?: unknown): void {
    this.dispatch.once(type, fn, self);
  }

  hasEventListener(type: string): boolean {
    return this.dispatch.listenerCount(type) > 0;
  }

  dispatchEvent(type: string, data?: unknown): void {
    this.dispatch.emit(type, data);
  }
}
