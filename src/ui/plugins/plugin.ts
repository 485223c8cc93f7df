/**
 * A small behaviour attached to something, most often to a button:
 *
 *     const dot = new Redot(4, 4);
 *     dot.install(this.btnMail);
 *     dot.bindHost(kuser.redot.mail);
 *     getPlugin(this.btnMail, Redot);   // dot
 *
 * A host carries at most one plug-in of each class.
 *
 * @namespace kstd
 */
import { getClassName, getFunctionName } from '#framework/helpers/classNames';
import { error } from '#framework/log';

type Plugins = Record<string, Plugin | undefined>;

interface Carrier {
  /** by registered class name */
  PLUGINS?: Plugins;
}

export abstract class Plugin<Host extends object = object> {
  private carrier: (Host & Carrier) | undefined;

  /** Nothing while the plug-in is not installed. */
  get host(): Host | undefined {
    return this.carrier;
  }

  /** False when the host does not suit, or carries one of this class already. */
  install(host: unknown): boolean {
    if (typeof host !== 'object' || host === null) {
      error('plugin: host类型错误');
      return false;
    }
    const name = getClassName(this);
    if ((host as Carrier).PLUGINS?.[name]) {
      error('plugin: 重复安装');
      return false;
    }
    const carrier = host as Host & Carrier;
    this.carrier = carrier;
    if (!this.onInstall(carrier)) {
      this.carrier = undefined;
      error('plugin: onInstall失败');
      return false;
    }
    carrier.PLUGINS ??= Object.create(null) as Plugins;
    carrier.PLUGINS[name] = this;
    return true;
  }

  uninstall(): void {
    const { carrier } = this;
    if (!carrier) return;
    this.onUninstall(carrier);
    delete carrier.PLUGINS?.[getClassName(this)];
    this.carrier = undefined;
  }

  /** Nobody has looked at the host yet: true accepts it. */
  protected abstract onInstall(host: Host): boolean;
  protected abstract onUninstall(host: Host): void;
}

type PluginClass<P extends Plugin> = abstract new (...args: never[]) => P;

export function getPlugin<P extends Plugin>(host: unknown, cls: PluginClass<P>): P | undefined {
  if (typeof host !== 'object' || host === null) return undefined;
  return (host as Carrier).PLUGINS?.[getFunctionName(cls)] as P | undefined;
}
