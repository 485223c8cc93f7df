/**
 * A source tied to a property of a widget.
 *
 * @namespace kval
 */
import { getClassName } from '../helpers/classNames.ts';
import { toBool, toStr } from '../helpers/conversions.ts';
import type { AnySource, Watcher } from './dataSource.ts';

type Convert = (value: unknown) => unknown;

/**
 * Without `convert` the value is written as it is.
 */
interface Shown {
  property: string;
  convert?: Convert;
}

const TEXT: Shown = { property: 'text', convert: toStr };

/** What shows a value in widgets of exactly these classes, when no property is named. */
const SHOWN: Record<string, Shown | undefined> = {
  'ui.Label': TEXT,
  'ui.BitmapLabel': TEXT,
  'ui.Button': TEXT,
  'ui.CheckBox': { property: 'selected', convert: toBool },
  'ui.Image': { property: 'source', convert: toStr },
  'ui.Collection': { property: 'items' },
};

export class Bind {
  private boundSource?: AnySource;
  private boundTarget?: object;
  private property?: string;
  private watcher?: Watcher<unknown>;
  private readonly convert?: Convert;

  constructor(
    source: AnySource,
    target: object,
    property?: string | null,
    convert?: ((value: never) => unknown) | null,
  ) {
    // A named property bypasses the table: any class is accepted then, and no default conversion
    // applies. An empty name counts as none.
    const shown: Shown | undefined = property ? { property } : SHOWN[getClassName(target)];
    if (!shown) throw new Error('Bind: unknown type of target.');
    // Chosen once: a later `bind` to another target or property keeps this conversion.
    this.convert = (convert as Convert | null | undefined) ?? shown.convert;
    this.bind(target, shown.property, source);
  }

  get source(): AnySource | undefined {
    return this.boundSource;
  }

  get target(): object | undefined {
    return this.boundTarget;
  }

  get prop(): string | undefined {
    return this.property;
  }

  /** Lets go of the earlier source, if there is one. */
  bind(target: object, property: string, source: AnySource): void {
    // Must come before the fields change, since removing the old watcher needs the old source.
    this.unbind();
    this.boundTarget = target;
    this.property = property;
    this.boundSource = source;
    this.watcher = source.addWatch((value) => {
      // Writes to the target and property passed to this call, not to the current fields.
      // `Reflect.set` returns false instead of throwing where a property is read-only.
      Reflect.set(target, property, this.convert ? this.convert(value) : value);
    });
  }

  /**
   * May be called repeatedly, as the watcher is cleared. `source` still gives the last source
   * afterwards, while `target` and `prop` are undefined.
   */
  unbind(): void {
    if (this.watcher) this.boundSource?.removeWatch(this.watcher);
    this.boundTarget = undefined;
    this.property = undefined;
    this.watcher = undefined;
  }
}
