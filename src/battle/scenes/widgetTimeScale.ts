/**
 * How fast a fight runs. The player's choice is kept on the device.
 *
 * @namespace battle
 */
import { widget } from '#engine/skins/skinned';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { toast } from '#ui/messages/toast';
import { tap } from '#ui/tap';
import { Gate } from './gate.ts';

const STORED = 'battleSpeed';
const SPEEDS = [1.2, 1.7, 2.7];

/** ×1, ×2, ×4 */
type Pace = 0 | 1 | 2;

/** Who may watch at the highest speed, and what the others lack. */
export type SpeedGate = Pick<Gate, 'isOpen' | 'condition'>;

export class WidgetTimeScale extends widget('WidgetTimeScale') {
  timeScaleList: readonly number[] = SPEEDS;
  private gate?: SpeedGate;
  private apply: (speed: number) => unknown = noop;

  constructor() {
    super();
    tap(this.btnTimeScale1, () => this.setPace(1));
    tap(this.btnTimeScale2, () => this.tryFastest());
    tap(this.btnTimeScale4, () => this.setPace(0));
  }

  setKey(key: string | undefined, apply: (speed: number) => unknown): void {
    this.gate = key ? this.gateFor(key) : undefined;
    this.apply = apply;
    this.refresh();
  }

  protected gateFor(key: string): SpeedGate {
    return new Gate(key);
  }

  refresh(): void {
    this.timeScaleList = getConst('BattleSpeeds', SPEEDS);
    const stored = kuser.localData.get<Pace>(STORED, 0);
    const isAllowed = stored < 2 || this.gate?.isOpen;
    this.setPace(isAllowed ? stored : 1, !!isAllowed);
  }

  private tryFastest(): void {
    if (this.gate?.isOpen) {
      this.setPace(2);
      return;
    }
    if (this.gate) toast('lbBattleTimeScale4', this.gate.condition);
    this.setPace(0);
  }

  /** What is not allowed now may be so again: the choice stays. */
  private setPace(pace: Pace, keep = true): void {
    [this.btnTimeScale1, this.btnTimeScale2, this.btnTimeScale4].forEach((button, i) => {
      button.visible = i === pace;
    });
    this.apply(this.timeScaleList[pace]);
    if (keep && kuser.localData.get(STORED, 0) !== pace) kuser.localData.set(STORED, pace);
  }
}
