/**
 * Gives a plain component the life and the owned resources of a view: it lives from entering the stage to leaving it.
 * By convention the component keeps its agent in a field named `agent`:
 *
 *     private readonly agent = new ViewAgent(this);
 *
 *     onCreate(): void {
 *       this.agent.bind(kuser.remote.source('level', 1), this.lbLevel, 'text');
 *     }
 *
 * `onCreate` runs at each visit to the stage. What is bound in the constructor ends with the first visit. Rows of lists
 * bind in `dataChanged`, inside `agent.present`.
 *
 * @namespace kui
 */
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Label } from '#engine/text/label';
import { noop } from '#framework/helpers/shared';
import { error } from '#framework/log';
import { str } from '#framework/strings';
import type { DataSource, Watcher } from '#framework/values/dataSource';
import { ActCountdown } from './countdown.ts';
import { Owned } from './owned.ts';

/** What the agent calls on its component. */
interface Lived {
  onCreate?(): void;
  onDestroy?(): void;
  onUpdate?(time: number): unknown;
}

let lastTimeoutId = 0;

export class ViewAgent extends Owned {
  /** Hears the return value after the component has left the stage. */
  retCall: ((value: unknown) => unknown) | undefined;

  private isPresent = false;
  private insidePresent = false;
  private pending: (() => unknown) | undefined;
  private returnValue: unknown;
  private readonly actCountdown = new ActCountdown(this, (label, key, text) => {
    label.text = str(key, text);
  });

  constructor(private readonly component: Box & Lived) {
    super(() => ++lastTimeoutId);
    component.on('enterStage', this.create, this);
    component.on('leaveStage', this.destroy, this);
  }

  close(): void {
    this.component.removeFromParent();
  }

  create(): void {
    this.isPresent = true;
    const pending = this.pending;
    this.pending = undefined;
    if (pending) this.runPresent(pending);
    this.component.onCreate?.();
    if (this.component.onUpdate) clock.startTick(this.component.onUpdate, this.component);
  }

  destroy(): void {
    this.isPresent = false;
    this.component.onDestroy?.();
    this.release();
    if (this.retCall) clock.callLater(this.retCall, null, this.returnValue);
    if (this.component.onUpdate) clock.stopTick(this.component.onUpdate, this.component);
  }

  setRetVal(value: unknown): void {
    this.returnValue = value;
  }

  /** Runs now when the component is on the stage, else when it next comes there; a newer call replaces a waiting one. */
  present(call: () => unknown): void {
    if (this.isPresent) this.runPresent(call);
    else this.pending = call;
  }

  private runPresent(call: () => unknown): void {
    const outer = this.insidePresent;
    this.insidePresent = true;
    try {
      call();
    } finally {
      this.insidePresent = outer;
    }
  }

  /** List rows are given data while they are off the stage; a binding made then would outlive their visit. */
  checkPresent(): boolean {
    if (!(this.component instanceof ItemRenderer) || this.insidePresent) return true;
    error('MemoryLeakProtect: ItemRenderer绑定数据, 必须在agent.present回调中进行.');
    return false;
  }

  override bind<T, O extends object>(
    source: DataSource<T>,
    target: O,
    property?: (keyof O & string) | null,
    evaluate?: ((value: T) => unknown) | null,
  ): void {
    if (this.checkPresent()) super.bind(source, target, property, evaluate);
  }

  override bindWithFunc<T>(source: DataSource<T>, watcher: Watcher<T>, callNow = true): void {
    if (this.checkPresent()) this.watch(source, watcher, callNow);
  }

  /** Counts an activity's end down in a label and calls back when it is over. What has no end shows no label. */
  registerActTimer(
    end: number,
    label: Label,
    textKey: string | null = 'lbEndCountdown2',
    onEnd: () => unknown = noop,
    format?: (rest: number) => string,
  ): void {
    this.actCountdown.start({ end, label, textKey, onEnd, format });
  }

  onActTimer(): void {
    this.actCountdown.tick();
  }
}
