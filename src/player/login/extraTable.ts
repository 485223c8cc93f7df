/** Tables without what store-review builds must not show. */
import { def } from '#framework/def';
import { isAudit } from '#framework/plat/editions';
import { type Rows, table } from '#framework/table';
import { IsIOSPay } from '#ui/device/channels';

type EntryGroups = Rows<Rows>;

const none = () => false;
const only = (id: string) => (row: string) => row === id;
const without = (id: string) => (row: string) => row !== id;

/** Which buttons of a group stay; groups that are not here are complete. */
const kept: Record<string, (row: string) => boolean> = {
  topMain0: () => !IsIOSPay(),
  topMain: none,
  topMain2: none,
  myserious: none,
  coceral: only('1'),
  dailyTrading: only('1'),
  welfareTab: without('2'),
  battleTop2: without('1'),
};

/** Once a run, and only where it is needed. */
export function makeExtraTable(): void {
  if (def.ExtraTable || !(isAudit() || IsIOSPay())) return;
  def.ExtraTable = { entry: trim(table.getAllGroup('entry') ?? {}) };
}

function trim(groups: EntryGroups): Record<string, Rows> {
  const trimmed = Object.entries(groups).map(([group, rows]): [string, Rows] => {
    const isKept = Object.hasOwn(kept, group) ? kept[group] : undefined;
    return [group, isKept ? Object.fromEntries(Object.entries(rows).filter(([id]) => isKept(id))) : rows];
  });
  return Object.fromEntries(trimmed);
}
