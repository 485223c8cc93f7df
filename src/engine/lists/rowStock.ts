/** The renderers of a list by kind: class and skin. Those that are free wait here for the next item of their kind. */
import type { Size } from '../display/box.ts';
import { classByName } from '../registry.ts';
import { report } from '../report.ts';
import { ItemRenderer } from './itemRenderer.ts';

export type RendererClass = new () => ItemRenderer;

export interface RowKind {
  /** the class or its registered name */
  renderer: RendererClass | string;
  /** undefined: the one that the class gives itself */
  skin: string | undefined;
  make: RendererClass;
  free: ItemRenderer[];
  /** what a row of this kind takes, as far as is known */
  size?: Size;
  /** a row with data had that size */
  seen?: boolean;
}

/** The length of a row that is nothing without data: it must not look as if thousands had room. */
const UNKNOWN = 60;

export class RowStock {
  private kinds: RowKind[] = [];
  private readonly kindOfRow = new WeakMap<ItemRenderer, RowKind>();

  kind(renderer: RowKind['renderer'], skin: string | undefined): RowKind {
    let kind = this.kinds.find((known) => known.renderer === renderer && known.skin === skin);
    if (!kind) {
      kind = { renderer, skin, make: classOf(renderer), free: [] };
      this.kinds.push(kind);
    }
    return kind;
  }

  kindOf(row: ItemRenderer): RowKind {
    return this.kindOfRow.get(row) as RowKind;
  }

  take(kind: RowKind): ItemRenderer {
    const free = kind.free.pop();
    if (free) return free;
    const row = new kind.make();
    if (kind.skin) row.skin = kind.skin;
    this.kindOfRow.set(row, kind);
    return row;
  }

  giveBack(row: ItemRenderer): void {
    this.kindOf(row).free.push(row);
  }

  /** A row with data has its true size: the others of its kind will probably have the same. */
  see(row: ItemRenderer): void {
    const size = { width: row.width * row.scaleX, height: row.height * row.scaleY };
    Object.assign(this.kindOf(row), { size, seen: true });
  }

  /** What a row of this kind will take: as much as the first one seen, before that as one without data. */
  sizeOf(kind: RowKind): Size {
    if (!kind.size) {
      const row = this.take(kind);
      kind.size = { width: row.preferredWidth || UNKNOWN, height: row.preferredHeight || UNKNOWN };
      this.giveBack(row);
    }
    return kind.size;
  }

  destroy(): void {
    for (const { free } of this.kinds) for (const row of free) row.destroy({ children: true });
    this.kinds = [];
  }
}

function classOf(renderer: RowKind['renderer']): RendererClass {
  if (typeof renderer !== 'string') return renderer;
  const found = classByName(renderer) as RendererClass | undefined;
  if (!found) report.error(`No renderer is registered as ${renderer}`);
  return found ?? ItemRenderer;
}
