/**
 * One websocket that carries packages. A link that was closed says nothing more, so a new one can take its place at
 * once.
 */
import { steadyClock } from '#engine/clock';
import { getErrorString } from '#framework/debug/errors';
import { def } from '#framework/def';
import { error, log } from '#framework/log';
import { ByteArray } from './byteArray.ts';
import { Package, type PackageRecord } from './package.ts';

/** What the owner of a link hears. After a close or an error the link is of no more use. */
export interface LinkOwner {
  onConnect(): void;
  processPackage(received: PackageRecord): void;
  /** all complete packages of one data event have been processed */
  onPass(): void;
  onClose(): void;
  onError(): void;
}

export class Link {
  readonly buffer = new ByteArray();
  readonly packages = new Package();
  private socket?: WebSocket;
  /** runs while the server owes a package: its greeting, or the rest of one that has begun */
  private packageTimer?: number;

  constructor(private readonly owner: LinkOwner) {}

  get connected(): boolean {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  initWebSocket(host: string, port: number | string): void {
    const address = `${host}:${port}`;
    log(`** connect socket ${address}`);
    this.attempt(() => {
      const socket = new WebSocket(address.includes('://') ? address : `ws://${address}`);
      socket.binaryType = 'arraybuffer';
      socket.onopen = () => this.owner.onConnect();
      socket.onmessage = ({ data }) => this.onSocketData(data);
      socket.onerror = () => this.owner.onError();
      socket.onclose = () => this.owner.onClose();
      this.socket = socket;
      this.awaitPackage(); // who changes networks may wait for minutes otherwise
    });
  }

  send(bytes: Uint8Array<ArrayBuffer>): void {
    this.attempt(() => this.socket?.send(bytes));
  }

  close(): void {
    const { socket } = this;
    this.socket = undefined;
    this.stopWaiting();
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
  }

  private attempt(step: () => void): void {
    try {
      step();
    } catch (failure) {
      error(getErrorString(failure));
      this.owner.onError();
    }
  }

  private onSocketData(data: ArrayBuffer | string): void {
    if (typeof data === 'string') return;
    this.buffer.append(new Uint8Array(data));
    this.recvPackage();
  }

  private recvPackage(): void {
    for (const received of this.packages.unpackAll(this.buffer)) {
      this.stopWaiting();
      this.owner.processPackage(received);
      if (!this.socket) return;
    }
    if (this.buffer.bytesAvailable) {
      log('** incomplete package');
      this.awaitPackage(); // a rest that never comes would swallow everything that comes instead, without an end
    }
    this.owner.onPass();
  }

  private awaitPackage(): void {
    this.packageTimer ??= steadyClock.setTimeout(this.owner.onError, this.owner, def.NETWORK_TIME_OUT);
  }

  private stopWaiting(): void {
    steadyClock.clearTimer(this.packageTimer);
    this.packageTimer = undefined;
  }
}
