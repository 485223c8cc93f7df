import { code } from '#framework/code';
import { drawGate } from '#framework/gate';
import { network } from '../network.ts';
import { type Answer, type Reply, replyError } from '../reply.ts';
import { route } from '../route.ts';
import { Effort } from './effort.ts';
import type { SdkStart } from './sdkStart.ts';
import { takeServerTime } from './serverClock.ts';
import type { TimerSlot } from './timerSlot.ts';

/** Between closing the connection to the gate and opening the one to the connector. */
const GATE_PAUSE = 100;

/** Opens the connection to the connector, which a gate names the first time. */
export class Connector {
  /** good for the whole run */
  private address?: { host: string; port: number };
  private effort?: Effort;

  constructor(
    private readonly sdk: SdkStart,
    private readonly slot: TimerSlot,
  ) {}

  /** Somebody is on the way. */
  get isBusy(): boolean {
    return this.effort !== undefined;
  }

  /** After a pause, in place of any other effort. `next` runs on the open connection and ends the effort. */
  open(pause: number, cb: Answer, next: (effort: Effort) => unknown): void {
    const effort = this.begin(cb);
    const onReady = () => (this.address ? this.connect(effort, next) : this.askGate(effort, next));
    this.slot.set(pause, () => this.sdk.init(effort.must(onReady)));
  }

  private begin(cb: Answer): Effort {
    const before = this.effort;
    const effort = new Effort((reply) => {
      if (this.effort === effort) this.effort = undefined;
      cb(reply);
    });
    this.effort = effort;
    before?.end(replyError(code.NETWORK_CLOSED));
    return effort;
  }

  /** Nobody is to arrive any more. */
  end(): void {
    this.slot.clear();
    this.effort?.end(replyError(code.NETWORK_CLOSED));
  }

  private connect(effort: Effort, next: (effort: Effort) => unknown): void {
    const { host, port } = this.address as { host: string; port: number };
    const onOpen = () => {
      this.slot.clear(); // a try that still waits would end this connection
      next(effort);
    };
    network.connect(host, port, effort.must(onOpen));
  }

  private askGate(effort: Effort, next: (effort: Effort) => unknown): void {
    const onReply = (reply: Reply) => {
      this.address = { host: String(reply.host), port: Number(reply.port) };
      takeServerTime(reply);
      network.disconnect();
      this.slot.set(GATE_PAUSE, () => this.connect(effort, next));
    };
    const onOpen = ({ code: failure }: Reply) => {
      if (failure) effort.end(replyError(code.BAD_NETWORK, 'connect gate failed'));
      else network.request(route.queryEntry, {}, effort.must(onReply));
    };
    network.connect(...drawGate(), effort.step(onOpen));
  }
}
