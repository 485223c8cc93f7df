/** Follows one source for a plug-in, until the host leaves the stage. A host that comes back follows nothing any more. */
import type { Box } from '#engine/display/box';
import { error } from '#framework/log';
import type { AnySource } from '#framework/values/dataSource';

export class HostWatch {
  private end: (() => void) | undefined;

  /** Lets go of the earlier source. `apply` gets the value now and after each change. */
  follow(host: Box | undefined, source: AnySource, apply: (value: unknown) => unknown): void {
    this.drop();
    if (!host) {
      error('plugin: only an installed plug-in can follow a source');
      return;
    }
    const watcher = (value: unknown) => apply(value);
    source.addWatch(watcher, false);
    host.on('leaveStage', this.drop, this);
    this.end = () => {
      source.removeWatch(watcher);
      host.off('leaveStage', this.drop, this);
    };
    apply(source.value);
  }

  drop(): void {
    const { end } = this;
    this.end = undefined;
    end?.();
  }
}
